#include "records/Amounts.h"
#include "records/Goods.h"
#include "records/Rewards.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/profile/UserData.h"
#include "server/data/ContentLock.h"
#include "tables/stages/StageInfo.h"

namespace BackendData::GameData {

static bool IsCurrency(int itemID) {
    return itemID >= Goods::Gold && itemID <= Goods::Dice && itemID != Goods::EnchantStone;
}
static bool IsEventTicket(int itemID) { return itemID == Goods::PuzzleTicket || itemID == Goods::BingoTicket; }

void UserData::AddGood(int itemID, float count) {
    MarkChanged();
    if (itemID == Goods::Exp) return UpdateUserData(0, count);
    if (IsCurrency(itemID)) return AddItem(itemID, count);
    if (!IsEventTicket(itemID)) return ChangeGood(itemID, count);
    if (itemID == Goods::PuzzleTicket) ::UserFamiliyEvent->AddPuzzleTicket(count);
    else ::UserFamiliyEvent->AddBingoTicket(count);
    HandleGoodChange(itemID, GetGoodCount(itemID));
}

void UserData::RemoveGood(int itemID, float count) {
    MarkChanged();
    if (IsCurrency(itemID)) return AddItem(itemID, -count);
    if (itemID == Goods::PuzzleTicket) return ::UserFamiliyEvent->RemovePuzzleTicket(count);
    if (itemID == Goods::BingoTicket) return ::UserFamiliyEvent->RemoveBingoTicket(count);
    ChangeGood(itemID, -count);
}

void UserData::ChangeGood(int itemID, float count) {
    float& amount = GoodsDicts[itemID];
    Gain(amount, count);
    HandleGoodChange(itemID, amount);
    if (itemID >= Goods::FirstSpawnTicket && itemID <= Goods::LastSpawnTicket) HandleChangeFreeSpawnItem();
    if (itemID == Goods::PartnerBatch) HandleJustPartnerBatchItemChange();
}

void UserData::AddGoods(const Map<int, float>& goods) {
    MarkChanged();
    for (auto [itemID, count] : goods)
        if (itemID == Goods::EnchantStone || itemID == Goods::PartnerBatch || itemID == Goods::AdFree)
            Rewards::Grant(itemID, count);  // in GoodsDicts they would be of no use
        else if (itemID == Goods::Exp || IsCurrency(itemID) || IsEventTicket(itemID)) AddGood(itemID, count);
        else Gain(GoodsDicts[itemID], count);
}

void UserData::AddItem(int itemID, float count) {
    MarkChanged();
    switch (itemID) {
        case Goods::Diamond: return AddDiamond(Truncate<int64_t>(count));
        case Goods::Honor: return AddHonor(Truncate<int64_t>(count));
        case Goods::Crystal: return AddCrystal(count);
        case Goods::Dice: return UpdateUserDice(count);
        case Goods::Gold: return Earn(Money, count, HandleMoneyChange, HandleJustMoneyChange);
    }
}

template <class T> void UserData::Earn(T& amount, T count, const Event<T>& withTotal, const Event<>& plain) {
    MarkChanged();
    Gain(amount, count);
    withTotal(amount);
    plain();
}
void UserData::AddDiamond(int64_t count) { Earn(Jewel, count, HandleJewelChange, HandleJustJewelChange); }
void UserData::AddHonor(int64_t count) { Earn(Honor, count, HandleHonorChange, HandleJustHonorChange); }
void UserData::AddCrystal(float count) { Earn(Crystal, count, HandleCrystalChange, HandleJustCrystalChange); }
void UserData::UpdateUserDice(float dice) { Earn(Dice, dice, HandleDiceChange, HandleJustDiceChange); }

float UserData::GetGoodCount(int itemID) const {
    switch (itemID) {
        case Goods::Gold: return Money;
        case Goods::Diamond: return float(Jewel);
        case Goods::Honor: return float(Honor);
        case Goods::Crystal: return Crystal;
        case Goods::Dice: return Dice;
        case Goods::PuzzleTicket: return ::UserFamiliyEvent->PuzzleTicketCount;
        case Goods::BingoTicket: return ::UserFamiliyEvent->BingoTicketCount;
        default: return GoodsDicts.Get(itemID);
    }
}

float UserData::GetDungeonKeyCount(EnumDungeonType type) const {
    auto dungeon = Chart::StageInfo->GetItemByDungeonType(ToText(type));
    return dungeon ? GoodsDicts.Get(dungeon->NeedItem) : 0;
}

}
