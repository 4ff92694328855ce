#include "screens/skill/UI_SkillListPanel.h"

#include "battle/skills/PlayerSkillManager.h"
#include "battle/stage/StageManager.h"
#include "battle/stats/PlayerStat.h"
#include "core/res/SoundManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/NumberToString.h"
#include "records/skill/UserSkill.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"
#include "screens/shared/UI_StatChange.h"
#include "screens/skill/SkillCards.h"

COMPONENT(UI_SkillListPanel);

class UI_SkillRecommend;
using SkillBook::Skill, SkillBook::Type;

static vector<const Skill*> SkillsOf(Type type) {
    vector<const Skill*> skills;
    for (auto& skill : Chart::PlayerSkill->List())
        if (skill.SkillType == type) skills.push_back(&skill);
    return skills;
}

void UI_SkillListPanel::Show(Type type) {
    if (std::exchange(_type, type) != type) _list->box.scrolled = 0;
    if (!nowSelectSkillNum) SelectFirst(type);
    RefreshUI();
}

void UI_SkillListPanel::SelectFirst(Type type) { nowSelectSkillNum = SkillsOf(type).at(0)->SkillID; }

void UI_SkillListPanel::RefreshUI() {
    _uiCreatedEquipList.Fill(SkillsOf(_type), [this](auto& cell, const Skill* skill) {
        cell.SetItem(*skill, skill->SkillID == nowSelectSkillNum);
    });
    _allEnchantButton->isOff = !UserSkill->IsPossibleLevelUp(_type);
    _allEnchantAlarm->OnOffPointImage(!_allEnchantButton->isOff);
    ShowDetail(Selected());
    SetQuickSlotSkillUI();
    PointToEquip();
}

void UI_SkillListPanel::ShowDetail(const Skill& skill) {
    int level = UserSkill->GetSkillLevel(skill.SkillID);
    _detailCard->SetSkill(skill.SkillID);
    ShowGrade(*_gradeText, skill.SkillGrade);
    _gradeText->text += skill.SkillType == Type::Active ? " <#F4E8CB>액티브" : " <#F4E8CB>패시브";
    _skillTitleText->text = skill.SkillName;
    _skillDetailText->text = SkillBook::Describe(skill, level);
    float coolTime = skill.CoolTime * (1 - (PlayerStat::Current() ? PlayerStat::Current()->SkillCoolTime : 0));
    _skillCoolTimeText->text = coolTime > 0 ? Text("대기시간 {0}초", ToFixed(coolTime, 1)) : "";
    ShowGrowth(skill, level);

    _missingPanel->SetActive(level == 0);
    _equipButton->SetActive(level > 0);
    _equipButton->text = UserSkill->IsNowEquipSkill(skill.SkillID) ? "해제" : "장착";
    bool hasCopies = SetItemCountPanel(*_slider, skill);
    _enchantButton->SetActive(level > 0 && level < skill.MaxLevel);
    _enchantButton->isOff = !hasCopies;
    _enchantButton->text =
        Text("강화\n<sprite={0}> <#{1}>{2}", skill.SkillID, hasCopies ? "00FF00" : "FF0000", _slider->text);
    _enchantAlarm->OnOffPointImage(hasCopies);
}

// A level raises all values of a skill alike: the first stands for them.
void UI_SkillListPanel::ShowGrowth(const Skill& skill, int level) {
    auto effects = [&](int step) { return skill.BuffType.empty() ? skill.GetDebuffs(step) : skill.GetBuffs(step); };
    bool hasEffect = !Contains(skill.SkillDetail, "DAMAGE") && !effects(level).empty();
    auto at = [&](int step) {
        return ToFixed(100 * (hasEffect ? std::abs(effects(step)[0].value) : skill.GetValue(step)), 1) + "%";
    };
    _growth->SetTexts(hasEffect                                                         ? "효과"
                      : skill.SkillRealType0 == SkillBook::Skill::SkillRealType::Attack ? "치명 위력"
                                                                                        : "위력",
                      at(level), level > 0 && level < skill.MaxLevel ? at(level + 1) : "");
}

void UI_SkillListPanel::SetQuickSlotSkillUI() {
    if (_uiSlotLists->GetNowToggleIndex() != UserSkill->NowSkillSlot)
        _uiSlotLists->HandleToggle(UserSkill->NowSkillSlot);
    for (Type type : {Type::Active, Type::Passive})
        for (auto& cell : type == Type::Active ? _activeItem : _passiveItem) {
            cell->SetSkillType(type);
            cell->SetSkill(SkillBook::Slots(type)[cell->slotNum]);
            if (!IsEquipping() || type != _type) continue;
            cell->SetEquipSkillID(nowSelectSkillNum);
            cell->OnEquipSlot();
        }
}

// The hand leads from the first skill of the list, by the button, to the first slot. If he lacks that skill, from the
// first that he has.
void UI_SkillListPanel::PointToEquip() {
    auto goal = _type == Type::Active ? Define::QuestType::EquipSkill : Define::QuestType::EquipPassiveSkill;
    auto point = [goal](UI_TutorialIndicator& pointer, bool isOn) {
        pointer.SetQuestTypes(isOn ? vector{goal} : vector<Define::QuestType>{});
    };
    int guided = 0;
    for (auto* cell : _uiCreatedEquipList.InUse()) {
        if (!guided && UserSkill->IsHaveSkill(cell->_itemID)) guided = cell->_itemID;
        point(*cell->_pointer, cell->_itemID == guided);
        if (cell->_itemID == guided && guided != nowSelectSkillNum && _type == Type::Active)
            cell->_pointer->SetQuestTypes({goal, Define::QuestType::EnchantSkill});
    }
    point(*_equipPointer, nowSelectSkillNum == guided);
    point(*_activeItem[0]->_pointer, IsEquipping() && _type == Type::Active);
    point(*_passiveItem[0]->_pointer, IsEquipping() && _type == Type::Passive);
}

void UI_SkillListPanel::SelectSkillItem(int skillID) {
    if (!Chart::PlayerSkill->GetItem(skillID)) return;
    if (std::exchange(nowSelectSkillNum, skillID) != skillID) _skillEquipPanelBack->SetActive(false);
    SoundManager::instance->PlaySound("UI_MenuChange");
    RefreshUI();
}

void UI_SkillListPanel::LevelUpSkill() {
    if (!UserSkill->LevelUpSkill(nowSelectSkillNum)) return;
    SoundManager::instance->PlaySound("LevelUpSound");
    Tween::Punch(_detailCard->object);
}

void UI_SkillListPanel::LevelUpAllSkill() {
    vector<UI_SkillItem*> rising;
    for (auto* cell : _uiCreatedEquipList.InUse())
        if (cell->_canRise) rising.push_back(cell);
    if (!UserSkill->LevelUpAllSkill(_type)) return;
    SoundManager::instance->PlaySound("LevelUpSound");
    for (auto* cell : rising) Tween::Punch(cell->_card->object);
}

void UI_SkillListPanel::EquipmentStartSkill() {
    if (StageManager::instance->RefuseUnlessNormal()) return;
    if (UserSkill->IsNowEquipSkill(nowSelectSkillNum))
        UserSkill->RemoveSkillSlot(UserSkill->NowSkillSlot, nowSelectSkillNum);
    else _skillEquipPanelBack->SetActive(true);
    SoundManager::instance->PlaySound("UI_MenuChange");
    RefreshUI();
}

void UI_SkillListPanel::EquipmentEndSkill() {
    _skillEquipPanelBack->SetActive(false);
    RefreshUI();
}

void UI_SkillListPanel::OnSkillButton(bool isActive, int slotNum) {
    UI_EquipSkillItem& cell = *(isActive ? _activeItem : _passiveItem)[slotNum];
    bool isArmed = IsEquipping() && isActive == (_type == Type::Active);
    if (!isArmed) return SelectSkillItem(cell._skillId);
    if (!cell.EquipSkill()) return;
    SoundManager::instance->PlaySound("EquipmentChange");
    EquipmentEndSkill();
}

void UI_SkillListPanel::SlotChange() {
    int page = _uiSlotLists->GetNowToggleIndex();
    if (page == UserSkill->NowSkillSlot) return;
    LogDebug(Text("slotNum : {0}", page));
    if (!StageManager::instance->RefuseUnlessNormal()) PlayerSkillManager::instance->SkillSlotChange(page);
    SoundManager::instance->PlaySound("UI_MenuChange");
    EquipmentEndSkill();
}

void UI_SkillListPanel::OpenRecommendPanel() { UI->ShowPopupNewUI<UI_SkillRecommend>(); }
