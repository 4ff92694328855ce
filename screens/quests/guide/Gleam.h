#pragma once
#include "screens/quests/guide/Gleam.layout.h"
#include "screens/quests/guide/Waiting.h"

// Light behind a sign, for what no red dot tells of.
class Gleam : public layout::Gleam {
public:
    bool IsOn() const { return _glow->object.IsActiveSelf(); }
    void WaitFor(Waiting::Thing thing) { _waits = {thing}, Watch(); }
    void Show(bool isOn) { _glow->SetActive(isOn); }  // of one that waits for nothing itself

private:
    void Bind(Binder& bind) override;
    void Created() override;
    void Enabled() override { Watch(); }
    Routine Watch();

    vector<Waiting::Thing> _waits;
};
