#include "core/Above.h"
#include "records/profile/UserData.h"
#include "tables/draws/DiceRandom.h"

namespace BackendData::GameData {

void UserData::AddSlots(size_t dice) {
    for (int slot = 0; slot < SlotCount; ++slot) {
        if (DiceDict.Contains(slot)) continue;
        MarkChanged();
        DiceDict[slot].assign(dice, {.Grade = "D"});
    }
}

void UserData::SetDiceList(int slot, const vector<DiceData>& dice) {
    MarkGrown();
    if (auto* stored = GetDiceList(slot))
        for (int i = 0, count = int(std::min(dice.size(), stored->size())); i < count && i <= Rank; ++i)
            (*stored)[i] = dice[i];
    ActionStatChange();
}

void UserData::SetChangeSlotNum(int slot) {
    MarkGrown();
    NowDiceSlotNum = slot;
    ActionSlotChange();
}

void UserData::SetSlotLock(int position, bool isLock) {
    MarkChanged();
    auto* dice = GetDiceList(NowDiceSlotNum);
    if (!dice || size_t(position) >= dice->size()) return;
    (*dice)[position].IsLock = isLock;
    ActionLockChange();
}

float UserData::GetDiceStat(Define::StatType type) const {
    float sum = 0;
    if (auto* dice = DiceDict.Find(NowDiceSlotNum))
        for (auto& die : *dice) {
            auto row = Chart::DiceRandom->GetDiceItem(die.DiceNum);
            if (!row || row->StatType != type) continue;
            sum += die.DiceValue;
            Above::AddQuestValue(Define::QuestType::DiceSet01, 1);
        }
    return sum;
}

bool UserData::IsEverythingNoDiceStat() const {
    auto* dice = DiceDict.Find(NowDiceSlotNum);
    return !dice || All(*dice, [](auto& die) { return die.DiceNum == 0; });
}

}
