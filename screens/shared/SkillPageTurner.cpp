#include "screens/shared/SkillPageTurner.layout.h"

#include "battle/skills/PlayerSkillManager.h"
#include "records/skill/UserSkill.h"

// Chooses the page of skills before a fight in which it cannot be changed.
class SkillPageTurner : public layout::SkillPageTurner {
public:
    void Turn(int steps) {
        constexpr int pages = 5;
        PlayerSkillManager::instance->SkillSlotChange((UserSkill->NowSkillSlot + steps + pages) % pages);
        ShowPage();
    }

private:
    void Enabled() override { ShowPage(); }
    void ShowPage() { skillSlotText->text = std::to_string(UserSkill->NowSkillSlot + 1); }
};
COMPONENT(SkillPageTurner);
