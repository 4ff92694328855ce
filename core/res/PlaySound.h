#pragma once
#include "core/res/SoundManager.h"

// A sound that comes with its object's showing or hiding: + PlaySound soundName=PageSound soundTime=Always
class PlaySound : public Component {
public:
    ENUM(SoundTime, OnEnable, Disable, Always);
    SoundTime soundTime = SoundTime::OnEnable;
    SoundName soundName = SoundName::BGM;

private:
    void Bind(Binder& bind) override;
    void Enabled() override { PlayAt(SoundTime::OnEnable); }
    void Disabled() override { PlayAt(SoundTime::Disable); }
    void PlayAt(SoundTime now) const;
};
