/*
 * Rolls the unlocked lines of dice, equipment and costumes anew. A Roll takes its odds from one
 * table's Percent column, turns a draw into a line with a grade and a value, and remembers whether
 * a line met the player's stop rule. The three methods look up what the player has, let a Roll
 * draw, store the result and only then call Complete, so OnComplete already finds the new lines in
 * the records.
 */
#include "core/Above.h"
#include "core/PlayerOptionManager.h"
#include "core/defs/Display.h"
#include "core/ui/AlarmManager.h"
#include "draws/RandomManager.h"
#include "records/account/UserServerData.h"
#include "records/equipment/UserEquipment.h"
#include "records/profile/UserData.h"
#include "tables/draws/CostumeOption.h"
#include "tables/draws/DiceRandom.h"
#include "tables/draws/EquipOptionRandom.h"
#include "tables/equipment/Costume.h"

using BackendData::GameData::ItemOptionData;

namespace {

// One roll of some lines, which watches for the player's stop rule.
template <class Table, class Row> class Roll {
public:
    using IsChosen = bool (*)(Define::StatType);
    struct Line {
        int id;
        string grade;
        float value;
    };

    Roll(const Table& table, int Row::* id, string_view stopGrade, IsChosen isChosen)
        : _table(table),
          _odds(RandomData::Of(table.List(), id, &Row::Percent)),
          _stopGrade(Define::GradeByInt[stopGrade]),
          _isChosen(isChosen) {}

    Line Next() {
        int id = _odds.Draw();
        auto row = _table.GetItem(id);
        // One match is enough: nothing sets the flag back, so a poor line drawn later does not
        // hide an earlier hit. Grade and stat must fit in the same line, and a grade with a higher
        // number than the stop grade fits too.
        if (Define::GradeByInt[row->Grade] >= _stopGrade && _isChosen(row->StatType)) _goesOn = false;
        return {id, row->Grade, Random::Range(row->MinValue, row->MaxValue)};
    }

    // The unlocked lines of an item anew, after it has got as many lines as it has room for.
    vector<ItemOptionData> Options(int itemNum, const vector<ItemOptionData*>& stored, int room, int firstNum) {
        vector<ItemOptionData> rolled;
        // A line's number comes from its place, so the stored lines must be in order and without
        // gaps. With room 3, firstNum 1 and two stored lines, the first of them locked, place 0 is
        // skipped and lines numbered 2 and 3 come back.
        for (int i = 0; i < std::max(int(stored.size()), room); ++i) {
            if (i < int(stored.size()) && stored[i]->IsLock) continue;
            Line line = Next();
            rolled.push_back(
                {.ItemNum = itemNum, .OptionNum = firstNum + i, .OptionID = line.id, .OptionValue = line.value});
        }
        return rolled;
    }

    bool Complete(const Action<>& OnComplete) const {
        if (OnComplete) OnComplete();
        return _goesOn;
    }

private:
    const Table& _table;
    RandomData _odds;
    int _stopGrade;
    IsChosen _isChosen;
    bool _goesOn = true;
};

// Stands outside the methods because the lambdas that use it must turn into plain function
// pointers, and so can capture nothing.
constexpr PlayerOptionManager::Instance options;

bool NothingToRoll() {
    LogDebug("모두 잠금상태");
    return false;
}

}

bool RandomManager::GetDiceRandomList(int index, Action<> OnComplete) const {
    auto* stored = UserData->GetDiceList(index);
    if (!stored) return false;
    if (stored->empty()) return NothingToRoll();
    Roll roll(*Chart::DiceRandom, &Chart::DiceRandom::Item::DiceRandomID, options->GetDiceStartOption(),
              [](Define::StatType stat) { return options->GetDiceOption(stat); });
    // The roll works on a copy, so a throw halfway leaves the stored dice as they were.
    auto dice = *stored;
    // Rank caps how many dice roll: of five dice at Rank 3, the last two keep their values.
    for (int i = 0; i < std::min(int(dice.size()), UserData->Rank); ++i) {
        if (dice[i].IsLock) continue;
        auto line = roll.Next();
        dice[i] = {.DiceNum = line.id, .Grade = line.grade, .DiceValue = line.value};
    }
    UserData->SetDiceList(index, dice);
    return roll.Complete(OnComplete);
}

bool RandomManager::GetEqiupOptionRandomList(int itemNum, Action<> OnComplete) const {
    if (!UserEquipment->IsHaveItem(itemNum)) return false;
    Roll roll(*Chart::EquipOptionRandom, &Chart::EquipOptionRandom::Item::OptionID,
              options->GetEquipOptionStartOption(),
              [](Define::StatType stat) { return options->GetEquipOptionOption(stat); });
    int room = Chart::Equipment->GetItem(itemNum)->OptionCount;
    auto lines = roll.Options(itemNum, UserEquipment->GetItemOption(itemNum), room, 1);
    if (lines.empty()) return NothingToRoll();
    for (auto& line : lines) UserEquipment->SetEquipOption(itemNum, line);
    // The quest advances by the lines that were rolled, so locked ones do not count.
    Above::AddQuestValue(Define::QuestType::RefineWeapon, int64_t(lines.size()));
    return roll.Complete(OnComplete);
}

bool RandomManager::GetCostumeOptionRandomList(int itemNum, Action<> OnComplete) const {
    auto costume = UserServerData->GetCostumeData(itemNum);
    if (!costume) return false;
    // Room is the number of unlock levels reached: with levels 10, 20 and 30, a costume at level
    // 25 has room for two lines.
    int room = int(std::ranges::count_if(Chart::Costume->GetUnlockAbilLevels(itemNum),
                                         [&](int level) { return level <= costume->CostumeLevel; }));
    if (room == 0) {
        Announce("옵션을 변화할 수 없습니다.");
        return false;
    }
    Roll roll(*Chart::CostumeOption, &Chart::CostumeOption::Item::DiceRandomID, options->GetCostumeOptionStartOption(),
              [](Define::StatType stat) { return options->GetCostumeOptionOption(stat); });
    auto lines = roll.Options(itemNum, UserServerData->GetCostumeOptions(itemNum), room, 0);
    if (lines.empty()) return NothingToRoll();
    for (auto& line : lines) UserServerData->SetCostumeOption(itemNum, line);
    return roll.Complete(OnComplete);
}
