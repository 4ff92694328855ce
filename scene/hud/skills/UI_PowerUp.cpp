#include "scene/hud/skills/UI_PowerUp.layout.h"

#include "battle/skills/PlayerSkillManager.h"

// The gauge of the lord's rage. A touch lets it loose.
class UI_PowerUp : public layout::UI_PowerUp {
    static PowerUpSkill& Skill() { return PlayerSkillManager::instance->powerUpSkill; }

    void Started() override {
        Skill().OnChange += {this, &UI_PowerUp::Show};
        Show();
    }

    void Clicked() override { Skill().StartSkill(); }

    void Show() {
        bool isRunning = Skill().IsUsed;
        fillAmount->fillAmount = isRunning ? 1 : std::min(Skill().appendGage, 1.f);
        _percentText->text = isRunning ? "" : Text("{0}%", int(fillAmount->fillAmount * 100 + 0.01f));
        powerImage->sprite = {isRunning ? "PowerOnImage" : "PowerOffImage"};
        _rays->SetActive(isRunning);
    }
};
COMPONENT(UI_PowerUp);
