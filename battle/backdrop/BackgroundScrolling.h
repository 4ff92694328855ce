#pragma once
#include "battle/backdrop/BackgroundScrolling.layout.h"

// The place where the fight is, with its weather. It fills the camera's view wherever that goes along x.
class BackgroundScrolling : public layout::BackgroundScrolling {
public:
    // World heights: the ground begins at the horizon, and feet look right between the two rows.
    static constexpr float horizon = -0.43f, backRow = -0.7f, frontRow = -2.8f;

    void Init(string_view name);  // "Stage_01", "Stage_DG03"; an unknown one is logged and shows nothing
    const string& Shown() const { return _shown; }

protected:
    void Bind(Binder& bind) override;

private:
    void Created() override;
    string _shown;
};
