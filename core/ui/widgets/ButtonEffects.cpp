// What a layout can add to any button.
#include "core/res/ResourceManager.h"
#include "core/res/SoundManager.h"
#include "core/ui/widgets/Swing.h"

// + UI_ButtonSound sound=PageSound
class UI_ButtonSound : public Component {
    void Bind(Binder& bind) override { bind("sound", _soundData); }
    void Created() override { object.Get<Button>()->click += {this, &UI_ButtonSound::PlaySound}; }
    void PlaySound() {
        if (auto sound = ResourceManager::Load<SoundData>(_soundData)) SoundManager::instance->PlaySound(*sound);
    }
    string _soundData = "UI_MenuChange";
};
COMPONENT(UI_ButtonSound);

// It gives way for a moment when it is clicked.
class ButtonScaleTween : public Component {
    void Created() override { object.Get<Button>()->click += {this, &ButtonScaleTween::PushButton}; }
    void PushButton() { Swing(object); }
};
COMPONENT(ButtonScaleTween);
