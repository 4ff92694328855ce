/*
 * Keeps the skills the player owns, the presets they are equipped in and the collections they
 * raise. Copies come in through AddSkill and are spent either by Rise, for a level, or by
 * PraySkillPointUp, for prayer points. Changes mark the record first, then alter it, and those
 * that affect levels, slots or offerings raise their event last. Rise relies on CanRise having
 * been true just before.
 */
#include "records/skill/UserSkill.h"

#include "core/Above.h"
#include "records/Amounts.h"
#include "records/Build.h"
#include "records/Notices.h"

namespace BackendData::GameData {

void UserSkill::InitializeData() {
    SkillList = {{.SkillID = 50001, .SkillLevel = 1}};
    FillPresets();
}

// The presets are filled after the row is read, so lists that it lacks or holds too short are
// completed.
void UserSkill::SetServerDataToLocal(const Json& row) {
    Record::SetServerDataToLocal(row);
    FillPresets();
}

void UserSkill::FillPresets() {
    // Presets 0 to 4 get an entry in both maps. Short lists grow with empty slots, so {7, 9}
    // becomes {7, 9, 0, 0}; longer ones keep their length.
    for (auto* presets : {&ActiveSkillSlotDict, &PassiveSkillSlotDict})
        for (int preset = 0; preset < PresetCount; ++preset)
            if (auto& slots = (*presets)[preset]; slots.size() < SlotCount) slots.resize(SlotCount);
}

void UserSkill::Loaded() { CheckRows(Chart::PlayerSkill, SkillList, &SkillData::SkillID); }

vector<string_view> UserSkill::LocalColumns() const {
    return {"SkillList", "ActiveSkillSlotDict", "PassiveSkillSlotDict", "SkillCollectLevel", "NowSkillSlot"};
}

void UserSkill::AddSkill(int skillID, int count) {
    if (count < 1) return;
    MarkChanged();
    CheckRow(Chart::PlayerSkill, skillID);
    // The first copy becomes the skill itself: 5 copies of a new skill give level 1 and 4 spare
    // ones, while an owned skill gains all 5.
    if (auto skill = FindRow(SkillList, skillID)) Gain(skill->SkillCount, count);
    else SkillList.Add({skillID, 1, count - 1});
}

int64_t UserSkill::GetSkillCount(int skillID) const {
    auto skill = GetSkill(skillID);
    return skill ? skill->SkillCount : 0;
}

int UserSkill::GetSkillLevel(int skillID) const {
    auto skill = GetSkill(skillID);
    return skill ? skill->SkillLevel : 0;
}

bool UserSkill::IsAnySkillLevelUp() const {
    return Any(SkillList, [](auto& skill) { return skill.SkillLevel > 1; });
}

// A level costs copies of the skill itself.
static bool CanRise(const SkillData& skill, std::optional<UserSkill::SkillType> type = {}) {
    // A skill without a table row cannot rise, nor can one at its top level. Without a type,
    // skills of both kinds pass.
    auto row = Chart::PlayerSkill->GetItem(skill.SkillID);
    return row && (!type || row->SkillType == type) && skill.SkillLevel < row->MaxLevel &&
           skill.SkillCount >= row->GetNeedCount(skill.SkillLevel);
}

void UserSkill::Rise(SkillData& skill) {
    MarkChanged();
    // The cost is that of the level being left, so it is taken before the level goes up.
    skill.SkillCount -= Chart::PlayerSkill->GetItem(skill.SkillID)->GetNeedCount(skill.SkillLevel);
    ++skill.SkillLevel;
    // Quest and mission count levels, not calls: a skill that rises three times in LevelUpAllSkill
    // adds 3.
    Above::AddQuestValue(Define::QuestType::EnchantSkill, 1);
    Above::AddMission(Define::MissionContentType::EnchantSkill, 1);
}

bool UserSkill::IsPossibleLevelUp(SkillType type) const {
    return Any(SkillList, [=](auto& skill) { return CanRise(skill, type); });
}

bool UserSkill::LevelUpSkill(int skillID) {
    auto skill = FindRow(SkillList, skillID);
    if (!skill || !CanRise(*skill)) return false;
    Rise(*skill);
    HandleSkillLevelChange();
    return true;
}

bool UserSkill::LevelUpAllSkill(SkillType type) {
    bool hasRisen = false;
    // A skill rises until its copies run out or it is at the top. With 7 copies and costs of 2, 3
    // and 4 it rises twice and keeps 2.
    for (auto& skill : SkillList)
        while (CanRise(skill, type)) {
            Rise(skill);
            hasRisen = true;
        }
    // One event for the whole batch, after the last rise.
    if (hasRisen) HandleSkillLevelChange();
    return hasRisen;
}

void UserSkill::SetSkillSlot(int preset) {
    MarkChanged();
    NowSkillSlot = preset;
}

void UserSkill::ChangeEquipment() {
    MarkChanged();
    HandleSkillEquipChange();
}

void UserSkill::EquipSkill(int skillID, int slot) {
    // The skill must have a row in the table, as its type decides between the active and the
    // passive slots.
    bool isActive = Chart::PlayerSkill->GetItem(skillID)->SkillType == SkillType::Active;
    auto& slots = (isActive ? ActiveSkillSlotDict : PassiveSkillSlotDict)[NowSkillSlot];
    if (slots.size() < SlotCount) slots.resize(SlotCount);
    // The skill leaves its old slot first, so that it is never in two. Equipping 5 in slot 2 of
    // {5, 0, 8, 0} gives {0, 0, 5, 0}, and 8 is no longer equipped.
    std::ranges::replace(slots, skillID, 0);
    slots.at(slot) = skillID;
    ChangeEquipment();
    Above::AddQuestValue(isActive ? Define::QuestType::EquipSkill : Define::QuestType::EquipPassiveSkill, 1);
}

void UserSkill::RemoveSkillSlot(int preset, int skillID) {
    // The active slots are searched first, and the search ends at the first hit. When the skill is
    // in neither list, nothing is marked or told.
    for (auto* slots : {GetActiveSkillSlot(preset), GetPassiveSkillSlot(preset)}) {
        if (!slots) continue;
        auto slot = std::ranges::find(*slots, skillID);
        if (slot == slots->end()) continue;
        *slot = 0;
        return ChangeEquipment();
    }
}

// A preset without a list counts as empty.
static bool AnySlot(const vector<int>* slots, auto is) { return slots && Any(*slots, is); }
static bool IsFilled(int skillID) { return skillID > 0; }

bool UserSkill::IsNowEquipSkill(int skillID) const {
    auto isIt = [=](int id) { return id == skillID; };
    return AnySlot(ActiveSkillSlotDict.Find(NowSkillSlot), isIt) ||
           AnySlot(PassiveSkillSlotDict.Find(NowSkillSlot), isIt);
}

bool UserSkill::IsEquipAnySkill() const {
    return AnySlot(ActiveSkillSlotDict.Find(NowSkillSlot), IsFilled) || IsEquipAnyPassiveSkill();
}

bool UserSkill::IsEquipAnyPassiveSkill() const { return AnySlot(PassiveSkillSlotDict.Find(NowSkillSlot), IsFilled); }

bool UserSkill::IsPossibleLevelUpSkillCollect(const Collection& row) const {
    int level = SkillCollectLevel.Get(row.ItemID);
    // A collection at level 2 needs all its skills at level 3 or higher. A skill that is not owned
    // has level 0 and so holds back even the first level.
    return level < row.MaxLevel && All(row.NeedSkillID, [&](int skillID) { return GetSkillLevel(skillID) > level; });
}

bool UserSkill::IsPossibleLevelUpCollect() const {
    return Any(Chart::PlayerSkillCollection->List(), [this](auto& row) { return IsPossibleLevelUpSkillCollect(row); });
}

bool UserSkill::LevelUpSkillCollect(const Collection& row) {
    if (!IsPossibleLevelUpSkillCollect(row)) return false;
    MarkGrown();
    ++SkillCollectLevel[row.ItemID];
    Above::AddQuestValue(Define::QuestType::EnchantSkillCollect, 1);
    HandleSkillLevelChange();
    return true;
}

bool UserSkill::IsAlreadySkillCollectLevelUp() const {
    return Any(SkillCollectLevel, [](auto& collection) { return collection.second > 0; });
}

float UserSkill::GetSkillCollectStatType(Define::StatType type) const {
    return Build::SkillCollectStat(SkillCollectLevel, type);
}

static bool IsAtTop(const SkillData& skill, string_view grade) {
    auto row = Chart::PlayerSkill->GetItem(skill.SkillID);
    return row && skill.SkillLevel >= row->MaxLevel && row->SkillGrade == grade;
}

int64_t UserSkill::GetRemainSkillCountByGrade(string_view grade) const {
    return Sum(SkillList, [=](auto& skill) { return IsAtTop(skill, grade) ? skill.SkillCount : 0; });
}

bool UserSkill::GetIsMaxLevelByGrade(string_view grade) const {
    return Any(SkillList, [=](auto& skill) { return IsAtTop(skill, grade); });
}

bool UserSkill::PraySkillPointUp(string_view grade, int points, int64_t copies) {
    // The total is checked before anything is taken, so a refused offering leaves the record as it
    // was.
    if (copies < 1 || GetRemainSkillCountByGrade(grade) < copies) return false;
    MarkGrown();
    for (auto& skill : SkillList) {
        if (copies == 0 || !IsAtTop(skill, grade)) continue;
        // Copies are taken in the order of the list: 5 from skills that have 3 and 4 leave 0 and
        // 2.
        int64_t taken = std::min(copies, skill.SkillCount);
        skill.SkillCount -= taken;
        copies -= taken;
    }
    // The points are for the offering as a whole, not for each copy.
    Gain(NowPrayPoint, points);
    HandleSkillCountChange();
    return true;
}

}
