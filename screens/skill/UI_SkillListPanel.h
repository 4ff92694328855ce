#pragma once
#include "screens/skill/SkillBook.h"
#include "screens/skill/UI_SkillListPanel.layout.h"

// The skills of one type, the chosen one beside them, and the slots of the page below.
class UI_SkillListPanel : public layout::UI_SkillListPanel {
public:
    void Show(SkillBook::Type type);
    void SelectFirst(SkillBook::Type type);
    void RefreshUI() override;
    bool IsEquipping() const { return _skillEquipPanelBack->object.IsActiveSelf(); }

    void SelectSkillItem(int skillID);
    void LevelUpSkill();
    void LevelUpAllSkill();
    void EquipmentStartSkill();
    void EquipmentEndSkill();
    void OnSkillButton(bool isActive, int slotNum);
    void SlotChange();
    void OpenRecommendPanel();

private:
    void Disabled() override { _skillEquipPanelBack->SetActive(false); }
    const SkillBook::Skill& Selected() const { return *Chart::PlayerSkill->GetItem(nowSelectSkillNum); }
    void ShowDetail(const SkillBook::Skill& skill);
    void ShowGrowth(const SkillBook::Skill& skill, int level);
    void SetQuickSlotSkillUI();
    void PointToEquip();

    SkillBook::Type _type = SkillBook::Type::Active;
    int nowSelectSkillNum = 0;
};
