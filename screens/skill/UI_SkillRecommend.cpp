#include "screens/skill/UI_SkillRecommend.layout.h"

#include "records/skill/UserSkill.h"
#include "screens/skill/SkillCards.h"

class RecommendedSkill : public layout::RecommendedSkill {
public:
    void SetSkill(int skillID) {
        auto skill = Chart::PlayerSkill->GetItem(skillID);
        _card->SetSkill(skillID);
        _nameText->text = skill ? skill->SkillName : "";
        _stateText->text = UserSkill->IsNowEquipSkill(skillID) ? "<#FFE25A>장착"
                           : UserSkill->IsHaveSkill(skillID)   ? "보유"
                                                               : "<#FFB09C>미보유";
    }
};
COMPONENT(RecommendedSkill);

// A good page of skills, equipped by one touch as far as the player has them.
class UI_SkillRecommend : public layout::UI_SkillRecommend {
public:
    void EquipSkill() {
        SkillBook::EquipRecommended();
        Shown();
    }

private:
    void Shown() override {
        auto show = [](RecommendedSkill& cell, int skillID) { cell.SetSkill(skillID); };
        _active.Fill(SkillBook::Recommended(SkillBook::Type::Active), show);
        _passive.Fill(SkillBook::Recommended(SkillBook::Type::Passive), show);
    }
};
COMPONENT(UI_SkillRecommend);
