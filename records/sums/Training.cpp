/*
 * Tells whether a training stat can be raised now: it must be open, below its cap and affordable.
 */
#include "records/sums/Training.h"

#include "records/profile/UserData.h"
#include "server/data/Formulas.h"

namespace BackendData::Chart::Training {

// "Rank" asks for a player's rank, "Max" for another stat trained to its cap. Other conditions
// count as open.
static bool IsOpen(const Item& item) {
    if (item.Condition == "Rank") return UserData->Rank >= item.ConditionID;
    if (item.Condition != "Max") return true;
    auto before = Chart::Training->GetItem(item.ConditionID);
    auto trained = UserData->GetTrainingStatData(item.ConditionID);
    return before && trained && trained->StatLevel >= before->MaxLevel;
}

bool IsStatLevelUpPossible(int itemID) {
    auto item = Chart::Training->GetItem(itemID);
    if (!item || !IsOpen(*item)) return false;
    auto trained = UserData->GetTrainingStatData(itemID);
    int64_t level = trained ? trained->StatLevel : 0;
    // A MaxLevel of 0 means no cap.
    if (item->MaxLevel > 0 && level >= item->MaxLevel) return false;
    // The price is that of the level to be reached: at level 9 it is asked for 10.
    float need = Define::Util::GetTrainingNeedValue(itemID, float(level + 1));
    return need >= 0 && need <= UserData->Money;
}

bool IsStatLevelUpPossibleAnything() {
    return Any(Chart::Training->List(), [](const Item& item) { return IsStatLevelUpPossible(item.StatID); });
}

}
