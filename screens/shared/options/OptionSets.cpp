#include "screens/shared/options/OptionSets.h"

#include "core/Above.h"
#include "core/PlayerOptionManager.h"
#include "draws/RandomManager.h"
#include "records/account/UserServerData.h"
#include "records/equipment/UserEquipment.h"
#include "records/profile/UserData.h"
#include "tables/draws/CostumeOption.h"
#include "tables/draws/DiceRandom.h"
#include "tables/draws/EquipOptionRandom.h"
#include "tables/equipment/Costume.h"
#include "tables/growth/Rank.h"

using BackendData::GameData::ItemOptionData;

static OptionLine LineOf(const auto& table, int optionID, float value, bool isLock) {
    auto row = table->GetItem(optionID);
    return row ? OptionLine{row->Grade, row->StatType, value, isLock, ""} : OptionLine{};
}

static ItemOptionData* Numbered(const vector<ItemOptionData*>& stored, int number) {
    auto line = std::ranges::find(stored, number, &ItemOptionData::OptionNum);
    return line == stored.end() ? nullptr : *line;
}

static OptionLine LineOf(const auto& table, const ItemOptionData* stored) {
    return stored ? LineOf(table, stored->OptionID, stored->OptionValue, stored->IsLock) : OptionLine{};
}

static OptionOdds OddsOf(const auto& table, string_view topGrade = "SSS") {
    OptionOdds odds;
    for (auto stat : table->GetStatTypes())
        odds.stats.push_back({stat, table->GetStatMinValue(stat), table->GetStatMaxValue(stat)});
    for (auto* grade : {"D", "C", "B", "A", "S", "SS", "SSS"}) {
        odds.grades[grade] = table->GetGradePer(grade);
        if (grade == topGrade) break;
    }
    return odds;
}

DiceOptions::DiceOptions(int page)
    : OptionSet({.price = 5,
                 .getStopGrade = &PlayerOptionManager::GetDiceStartOption,
                 .setStopGrade = &PlayerOptionManager::SetDiceStarOption,
                 .isDice = true}),
      _page(page) {}

vector<OptionLine> DiceOptions::Lines() const {
    vector<OptionLine> lines(7);
    auto* dice = UserData->GetDiceList(_page);
    for (int index = 0; auto& line : lines) {
        if (UserData->Rank <= index)
            line.condition = Text("<#ff0000>{0} 진급 시 잠금 해제", Chart::Rank->GetItem(index + 1)->RankName);
        else if (!dice) line.condition = "슬롯 잠금";
        else if (index >= std::ssize(*dice)) line.condition = "슬롯 미개방";
        else line = LineOf(Chart::DiceRandom, (*dice)[index].DiceNum, (*dice)[index].DiceValue, (*dice)[index].IsLock);
        ++index;
    }
    return lines;
}

OptionOdds DiceOptions::Odds() const { return OddsOf(Chart::DiceRandom); }
void DiceOptions::SetLock(int line, bool isLock) { UserData->SetSlotLock(line, isLock); }
bool DiceOptions::Draw() { return RandomManager::instance->GetDiceRandomList(_page); }

EquipOptions::EquipOptions(int itemID)
    : OptionSet({.price = 5,
                 .getStopGrade = &PlayerOptionManager::GetEquipOptionStartOption,
                 .setStopGrade = &PlayerOptionManager::SetEquipOptionStarOption,
                 .stopGrades = {"B", "A", "S"},
                 .oddsWindow = "UI_DiceEquipAndAbilOption"}),
      _itemID(itemID) {}

vector<OptionLine> EquipOptions::Lines() const {
    vector<OptionLine> lines;
    auto stored = UserEquipment->GetItemOption(_itemID);
    for (int number = 1; number <= Chart::Equipment->GetItem(_itemID)->OptionCount; ++number) {
        lines.push_back(LineOf(Chart::EquipOptionRandom, Numbered(stored, number)));
        if (!UserEquipment->IsHaveItem(_itemID)) lines.back().condition = "장비 획득 시 해금";
    }
    return lines;
}

OptionOdds EquipOptions::Odds() const { return OddsOf(Chart::EquipOptionRandom, "S"); }
bool EquipOptions::Draw() { return RandomManager::instance->GetEqiupOptionRandomList(_itemID); }

bool EquipOptions::LacksWantedStat() const {
    return Chart::EquipOptionRandom->IsEmptyStat([this](auto stat) { return IsWanted(stat); });
}

void EquipOptions::SetLock(int line, bool isLock) {
    Numbered(UserEquipment->GetItemOption(_itemID), line + 1)->IsLock = isLock;
    UserEquipment->SetEquipOptionIsLock();
}

void EquipOptions::CountMissions(int cost, bool isAuto) const {
    OptionSet::CountMissions(cost, isAuto);
    Above::AddMission(Define::MissionContentType::ChangeOptionEquip, 1);
}

CostumeOptions::CostumeOptions(int costumeID)
    : OptionSet({.price = 50,
                 .getStopGrade = &PlayerOptionManager::GetCostumeOptionStartOption,
                 .setStopGrade = &PlayerOptionManager::SetCostumeOptionStarOption}),
      _costumeID(costumeID) {}

vector<OptionLine> CostumeOptions::Lines() const {
    vector<OptionLine> lines;
    auto costume = UserServerData->GetCostumeData(_costumeID);
    auto stored = UserServerData->GetCostumeOptions(_costumeID);
    for (int level : Chart::Costume->GetUnlockAbilLevels(_costumeID)) {
        lines.push_back(LineOf(Chart::CostumeOption, Numbered(stored, int(lines.size()))));
        if (!costume || costume->CostumeLevel < level) lines.back().condition = Text("LV.{0} 달성 시 해금", level);
    }
    return lines;
}

OptionOdds CostumeOptions::Odds() const { return OddsOf(Chart::CostumeOption); }
bool CostumeOptions::Draw() { return RandomManager::instance->GetCostumeOptionRandomList(_costumeID); }

bool CostumeOptions::LacksWantedStat() const {
    return Chart::CostumeOption->IsEmptyStat([this](auto stat) { return IsWanted(stat); });
}

bool CostumeOptions::IsWanted(Define::StatType stat) const {
    return PlayerOptionManager::instance->GetCostumeOptionOption(stat);
}

void CostumeOptions::SetWanted(Define::StatType stat, bool isWanted) {
    PlayerOptionManager::instance->SetCostumeOptionOption(stat, isWanted);
}

void CostumeOptions::SetLock(int line, bool isLock) {
    Numbered(UserServerData->GetCostumeOptions(_costumeID), line)->IsLock = isLock;
    UserServerData->MarkChanged();
}

void CostumeOptions::CountMissions(int cost, bool isAuto) const {
    if (isAuto) OptionSet::CountMissions(cost, isAuto);
}
