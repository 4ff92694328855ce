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
};

// A slot of the page: locked by rank, empty, or a skill. Armed, it pulses and waits for the touch that fills it.
class UI_EquipSkillItem : public layout::UI_EquipSkillItem {
public:
    void SetSlot(SkillBook::Type type, int slotNum, bool isArmed);

private:
    void Update() override;
};

void ShowGrade(Label& label, string_view grade);
bool ShowCopies(Slider& bar, const SkillBook::Skill& skill);  // against the next level's cost; whether they meet it
