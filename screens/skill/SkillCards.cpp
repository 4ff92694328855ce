#include "screens/skill/SkillCards.h"

#include "core/defs/Display.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/NumberToString.h"
#include "records/skill/UserSkill.h"
#include "tables/growth/Rank.h"

COMPONENT(SkillCard);
COMPONENT(UI_SkillItem);
COMPONENT(UI_EquipSkillItem);

void SkillCard::SetSkill(int skillID) {
    auto skill = Chart::PlayerSkill->GetItem(skillID);
    int level = UserSkill->GetSkillLevel(skillID);
    object.box.frame = {skill ? "Frame_" + skill->SkillGrade : "card"};
    _skillImage->sprite = skill ? skill->ItemSprite : Sprite{};
    _lockPanel->SetActive(skill && level == 0);
    _levelText->SetActive(bool(skill));
    if (skill) _levelText->text = level >= skill->MaxLevel ? "<#7CF59A>LV.MAX" : Text("LV.{0}", level);
}

void UI_SkillItem::SetItem(const SkillBook::Skill& skill, bool isSelected) {
    _itemID = skill.SkillID;
    object.name = Text("Skill{0}", _itemID);
    _card->SetSkill(_itemID);
    ShowGrade(*_gradeText, skill.SkillGrade);
    _equipPanel->SetActive(UserSkill->IsNowEquipSkill(_itemID));
    _selectedImage->SetActive(isSelected);
    _canRise = ShowCopies(*_countSlider, skill);
    _alarmPoint->OnOffPointImage(_canRise);
}

void UI_EquipSkillItem::SetSlot(SkillBook::Type type, int slotNum, bool isArmed) {
    bool isOpen = SkillBook::IsOpen(type, slotNum);
    int skillID = isOpen ? SkillBook::Slots(type)[slotNum] : 0;
    object.name = Text("{0}Slot{1}", ToText(type), slotNum + 1);
    _card->SetSkill(skillID);
    _card->_levelText->SetActive(false);
    _emptyPanel->SetActive(isOpen && !Chart::PlayerSkill->GetItem(skillID));
    _lockPanel->SetActive(!isOpen);
    if (auto rank = Chart::Rank->GetItem(SkillBook::RankFor(type, slotNum))) _lockText->text = rank->RankName;
    _armedFrame->SetActive(isArmed && isOpen);
}

void UI_EquipSkillItem::Update() {
    float scale = _armedFrame->IsActiveSelf() ? 1.05f + 0.05f * std::sin(2 * Pi * float(Time::realNow)) : 1;
    _parentTransform->scale = {scale, scale, 1};
}

void ShowGrade(Label& label, string_view grade) {
    label.text = Define::GradeNameDict[grade];
    label.color = Lerp(Define::GradeNameColorDict[grade], White, 0.4f);  // to be read on lacquer
}

bool ShowCopies(Slider& bar, const SkillBook::Skill& skill) {
    int level = UserSkill->GetSkillLevel(skill.SkillID), cost = skill.GetNeedCount(level);
    auto copies = double(UserSkill->GetSkillCount(skill.SkillID));
    bool isAtTop = level >= skill.MaxLevel;
    string count = Extension::ToMoneyStringCount(copies);
    bar.text = isAtTop ? count : Text("{0} / {1}", count, cost);
    bar.value = isAtTop || copies >= cost ? 1 : float(copies / cost);
    bar.filling = {isAtTop ? "filling-amber" : copies >= cost ? "filling-jade" : "filling-azure"};
    return !isAtTop && copies >= cost;
}
