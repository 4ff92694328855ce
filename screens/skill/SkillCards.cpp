#include "screens/skill/SkillCards.h"

#include "core/defs/Display.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/NumberToString.h"
#include "records/skill/UserSkill.h"
#include "screens/shared/Attention.h"
#include "tables/growth/Rank.h"

COMPONENT(SkillCard);
COMPONENT(UI_SkillItem);
COMPONENT(UI_EquipSkillItem);

void SkillCard::SetSkill(int skillID) {
    auto skill = Chart::PlayerSkill->GetItem(skillID);
    int level = UserSkill->GetSkillLevel(skillID);
    object.box.frame = {skill ? "Frame_" + skill->SkillGrade : "card"};
    static const Lookup<string_view, Color> grounds = {{"C", Define::SKILL_C_RANK_COLOR},
                                                       {"B", Define::SKILL_B_RANK_COLOR},
                                                       {"A", Define::SKILL_A_RANK_COLOR},
                                                       {"S", Define::SKILL_S_RANK_COLOR},
                                                       {"SS", Define::SKILL_SS_RANK_COLOR}};
    _rankBackImage->SetActive(skill);
    if (skill) _rankBackImage->color = grounds[skill->SkillGrade];
    _skillImage->sprite = skill ? skill->ItemSprite : Sprite{};
    _lockPanel->SetActive(skill && level == 0);
    _levelText->SetActive(bool(skill));
    if (skill) _levelText->text = level >= skill->MaxLevel ? "<#00ff00>LV.MAX" : Text("LV.{0}", level);
}

void UI_SkillItem::SetItem(const SkillBook::Skill& skill, bool isSelected) {
    _itemID = skill.SkillID;
    object.name = Text("Skill{0}", _itemID);
    _card->SetSkill(_itemID);
    ShowGrade(*_gradeText, skill.SkillGrade);
    _selectedImage->SetActive(isSelected);
    _canRise = SetItemCountPanel(*_countSlider, skill);
    _alarmPoint->OnOffPointImage(_canRise);
}

void UI_EquipSkillItem::SetSkill(int skillID) {
    bool isOpen = SkillBook::IsOpen(_skillTypeEnum, slotNum);
    _skillId = isOpen ? skillID : 0;
    object.name = Text("{0}Slot{1}", ToText(_skillTypeEnum), slotNum + 1);
    _card->SetSkill(_skillId);
    _card->_levelText->SetActive(false);
    _emptyPanel->SetActive(isOpen && !Chart::PlayerSkill->GetItem(_skillId));
    _lockPanel->SetActive(!isOpen);
    if (auto rank = Chart::Rank->GetItem(SkillBook::RankFor(_skillTypeEnum, slotNum))) _lockText->text = rank->RankName;
    SetArmed(false);
}

void UI_EquipSkillItem::OnEquipSlot() { SetArmed(SkillBook::IsOpen(_skillTypeEnum, slotNum)); }

void UI_EquipSkillItem::SetArmed(bool isArmed) {
    _armedFrame->SetActive(isArmed);
    SetPulsing(*_parentTransform, isArmed);
}

bool UI_EquipSkillItem::EquipSkill() {
    if (!SkillBook::IsOpen(_skillTypeEnum, slotNum)) return !Refuse("해당 슬롯은 아직 사용할 수 없습니다.");
    if (Chart::PlayerSkill->GetItem(_skillId)->SkillType != _skillTypeEnum)
        return !Refuse("해당 슬롯에 장착할 수 있는 타입이 아닙니다.");
    UserSkill->EquipSkill(_skillId, slotNum);
    return true;
}

void ShowGrade(Label& label, string_view grade) {
    label.text = Define::GradeNameDict[grade];
    label.color = Define::GradeNameColorDict[grade];
}

bool SetItemCountPanel(Slider& bar, const SkillBook::Skill& skill) {
    int level = UserSkill->GetSkillLevel(skill.SkillID), cost = skill.GetNeedCount(level);
    auto copies = double(UserSkill->GetSkillCount(skill.SkillID));
    bool isAtTop = level >= skill.MaxLevel;
    string count = Extension::ToMoneyStringCount(copies);
    bar.text = isAtTop ? count : Text("{0} / {1}", count, cost);
    bar.value = isAtTop || copies >= cost ? 1 : float(copies / cost);
    bar.filling = {isAtTop ? "filling-amber" : copies >= cost ? "filling-jade" : "filling-azure"};
    return !isAtTop && copies >= cost;
}
