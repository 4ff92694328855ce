#include "scene/hud/skills/UI_PowerUp.layout.h"

#include "battle/skills/PlayerSkillManager.h"

// The gauge of the lord's rage. A touch lets it loose.
class UI_PowerUp : public layout::UI_PowerUp {
public:
    void OnSkillButton() { Skill().StartSkill(); }

private:
    static PowerUpSkill& Skill() { return PlayerSkillManager::instance->powerUpSkill; }

    void Started() override {
        Skill().OnChange += {this, &UI_PowerUp::Show};
        Show();
    }

    void Show() {
        bool isRunning = Skill().IsUsed;
        fillAmount->fillAmount = std::min(Skill().appendGage, 1.f);
        powerImage->sprite = {isRunning ? "PowerOnImage" : "PowerOffImage"};
        ui_particle->SetActive(isRunning);
    }
};
COMPONENT(UI_PowerUp);
