#pragma once
#include "battle/backdrop/Backdrop.layout.h"

// The place where the fight is, with its weather. It fills the camera's view wherever that goes along x.
class Backdrop : public layout::Backdrop {
public:
    // World heights: the ground begins at the horizon, and feet look right between the two rows.
    static constexpr float horizon = -0.43f, backRow = -1.0f, frontRow = -2.2f;

    void Show(string_view name);  // "Stage_01", "Stage_DG03"; an unknown one is logged and shows nothing
    const string& Shown() const { return _shown; }

protected:
    void Bind(Binder& bind) override;

private:
    void Created() override;
    string _shown;
};
