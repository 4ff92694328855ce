/*
 * Shows a skill at the player's current level and reads the chart and the records at each update.
 */
#include "screens/dormant/UI_SkillDetailPanel.h"

#include "core/util/NumberToString.h"
#include "records/skill/UserSkill.h"
#include "screens/skill/SkillBook.h"

COMPONENT(UI_SkillDetailPanel);

void UI_SkillDetailPanel::UpdateUI(SkillMenu, int skillID) {
    _nowSkillID = skillID;
    // While dismantling, only the ID is remembered and the old texts stay.
    if (_skillDetailMenu != SkillDetailMenu::Dismantle) UpdateEnchantDetail();
}

void UI_SkillDetailPanel::UpdateEnchantDetail() {
    auto skill = Chart::PlayerSkill->GetItem(_nowSkillID);
    int level = UserSkill->GetSkillLevel(_nowSkillID);
    _skillImage->sprite = skill->ItemSprite;
    _skillNameText->text = skill->SkillName;
    _skillDetailText->text = Text("{0}\n\n<#888888FF>스킬 재사용 시간 : {1}초</color>",
                                  SkillBook::Describe(*skill, level), ToFixed(skill->CoolTime, 1));
    _skillLevelText->text = Text("LV.{0}", level);
    // A level below 1 hides its label, though the description is still made for that level.
    _skillLevelText->SetActive(level >= 1);
}

void UI_SkillDetailPanel::EquipItem(Define::EnumEquipmentType type, const BackendData::GameData::ItemData* itemData) {
    if (!itemData) return;
    UserEquipment->EquipItem(itemData->ItemID, type);
    // Raised after the change, so listeners read the new equipment.
    EquipEvent();
}
