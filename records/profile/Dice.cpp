/*
 * Keeps the dice of every slot and the choice of the slot in use. Locks and stats refer to the
 * slot in NowDiceSlotNum, while SetDiceList writes to whichever slot it is given.
 */
#include "core/Above.h"
#include "records/Build.h"
#include "records/profile/UserData.h"

namespace BackendData::GameData {

// Fills only the slots that are missing, so existing dice stay and a repeated call changes
// nothing.
void UserData::AddSlots(size_t dice) {
    for (int slot = 0; slot < SlotCount; ++slot) {
        if (DiceDict.Contains(slot)) continue;
        MarkChanged();
        DiceDict[slot].assign(dice, {.Grade = "D"});
    }
}

void UserData::SetDiceList(int slot, const vector<DiceData>& dice) {
    MarkGrown();
    // Writes positions 0 to Rank at most: at rank 2 the first three dice are replaced and the rest
    // keep their values.
    if (auto* stored = GetDiceList(slot))
        for (int i = 0, count = int(std::min(dice.size(), stored->size())); i < count && i <= Rank; ++i)
            (*stored)[i] = dice[i];
    Above::AddQuestValue(Define::QuestType::DiceSet01, 1);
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
    // A negative position turns into a huge size_t, so this one test covers both ends.
    if (!dice || size_t(position) >= dice->size()) return;
    (*dice)[position].IsLock = isLock;
    ActionLockChange();
}

float UserData::GetDiceStat(Define::StatType type) const {
    return Build::DiceStat(DiceDict.Find(NowDiceSlotNum), type);
}

bool UserData::IsEverythingNoDiceStat() const {
    auto* dice = DiceDict.Find(NowDiceSlotNum);
    // A slot that does not exist counts as having no stats.
    return !dice || All(*dice, [](auto& die) { return die.DiceNum == 0; });
}

}
