#pragma once
#include "screens/skill/SkillBook.h"
#include "screens/skill/SkillCards.layout.h"

// A skill in the frame of its grade, with the player's level. Dark while he lacks it.
class SkillCard : public layout::SkillCard {
public:
    void SetSkill(int skillID);  // without a row: an empty frame
};

// A cell of the skill list.
class UI_SkillItem : public layout::UI_SkillItem {
public:
    int _itemID = 0;
    bool _canRise = false;

    void SetItem(const SkillBook::Skill& skill, bool isSelected);

    // Nothing in the game calls these yet.
    void ToggleEquipStateText(bool isOn) { _equipPanel->SetActive(isOn); }
};

// A slot of the page: locked by rank, empty, or a skill. Armed, it pulses and waits for the touch that fills it.
class UI_EquipSkillItem : public layout::UI_EquipSkillItem {
public:
    int slotNum = 0;
    int _skillId = 0;  // that it shows; while it is armed, that it would take

    void SetSkillType(SkillBook::Type type) { _skillTypeEnum = type; }
    void SetSkill(int skillID);  // and disarms it
    void SetEquipSkillID(int skillID) { _skillId = skillID; }
    void OnEquipSlot();
    bool EquipSkill();  // else it warns

private:
    void SetArmed(bool isArmed);

    SkillBook::Type _skillTypeEnum = SkillBook::Type::None;
};

void ShowGrade(Label& label, string_view grade);
bool SetItemCountPanel(Slider& bar,
                       const SkillBook::Skill& skill);  // against the next level's cost; whether they meet it
