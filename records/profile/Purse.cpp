/*
 * Changes and reads what the player owns. Goods in GoodsDicts are changed in ChangeGood, while
 * currencies with a field of their own go through Earn. Both change the amount first, then raise
 * the events, and call Goods::OnChange last, so listeners see the new total. A negative count
 * takes away, as the dungeon sweep does with its keys.
 */
#include "records/Amounts.h"
#include "records/Goods.h"
#include "records/Rewards.h"
#include "records/profile/UserData.h"
#include "server/data/ContentLock.h"
#include "tables/stages/StageInfo.h"

namespace BackendData::GameData {

void UserData::AddGood(int itemID, float count) {
    MarkChanged();
    Goods::Add(itemID, count);
}

void UserData::RemoveGood(int itemID, float count) {
    MarkChanged();
    Goods::Take(itemID, count);
}

void UserData::ChangeGood(int itemID, float count) {
    MarkChanged();
    // A reference into the dictionary, so the gain is stored in place and the event below carries
    // the new total.
    float& amount = GoodsDicts[itemID];
    Gain(amount, count);
    HandleGoodChange(itemID, amount);
    // Both ends of each range belong to it, so the constants must stay in ascending order for
    // these events to fire.
    if (itemID >= Goods::FirstSpawnTicket && itemID <= Goods::LastSpawnTicket) HandleChangeFreeSpawnItem();
    if (itemID >= Goods::FirstCountryBatch && itemID <= Goods::PartnerBatch) HandleJustPartnerBatchItemChange();
    Goods::OnChange(itemID);
}

void UserData::AddGoods(const Map<int, float>& goods) {
    for (auto [itemID, count] : goods)
        if (itemID == Goods::PartnerBatch || itemID == Goods::AdFree)
            Rewards::Grant(itemID, count);  // in GoodsDicts they would be of no use
        else AddGood(itemID, count);
}

void UserData::AddItem(int itemID, float count) {
    MarkChanged();
    // EnchantStone has an ID between Gold and Dice but is left out here. An ID outside the range
    // changes no amount.
    if (itemID >= Goods::Gold && itemID <= Goods::Dice && itemID != Goods::EnchantStone) AddGood(itemID, count);
}

// Works on the currency's own field by reference. T ties the field, the count and the event
// together: float for money, crystal and dice, int64_t for jewels and honor. The item ID serves
// only the last call.
template <class T>
void UserData::Earn(int itemID, T& amount, T count, const Event<T>& withTotal, const Event<>& plain) {
    MarkChanged();
    Gain(amount, count);
    withTotal(amount);
    plain();
    Goods::OnChange(itemID);
}
void UserData::AddMoney(float count) { Earn(Goods::Gold, Money, count, HandleMoneyChange, HandleJustMoneyChange); }
void UserData::AddDiamond(int64_t count) {
    Earn(Goods::Diamond, Jewel, count, HandleJewelChange, HandleJustJewelChange);
}
void UserData::AddCrystal(float count) {
    Earn(Goods::Crystal, Crystal, count, HandleCrystalChange, HandleJustCrystalChange);
}
void UserData::UpdateUserDice(float dice) { Earn(Goods::Dice, Dice, dice, HandleDiceChange, HandleJustDiceChange); }
void UserData::AddHonor(int64_t count) {
    Earn(Goods::Honor, Honor, count, HandleHonorChange, HandleJustHonorChange);
    // Honor is also the number of free stat points, so whoever shows the stats must hear of it
    // too.
    HandleStatChange(float(Honor));
    HandleJustStatChange();
}

void UserData::RemovePartnerSoulStone(int itemID, int64_t count) {
    float* amount = GoodsDicts.Find(itemID);
    // All or nothing: asking for 7 while holding 5 changes nothing, and 5 of 5 leaves an entry of
    // 0. The test for a count below 1 keeps a negative one from adding stones.
    if (count < 1 || !amount || *amount < float(count)) return;
    *amount -= float(count);
    MarkChanged();
    Goods::OnChange(itemID);
}

float UserData::GetGoodCount(int itemID) const { return float(Goods::Owned(itemID)); }

bool UserData::IsHaveGood(int itemID, double count) const {
    const float* amount = GoodsDicts.Find(itemID);
    // A good without an entry gives false even for a count of 0.
    return amount && *amount >= count;
}

float UserData::GetDungeonKeyCount(EnumDungeonType type) const {
    auto dungeon = Chart::StageInfo->GetItemByDungeonType(ToText(type));
    // Without a chart row for the dungeon the answer is 0 keys.
    return dungeon ? GetGoodCount(dungeon->NeedItem) : 0;
}

// Each kind of spawn has two tickets with neighbouring IDs, and one of either is enough: 5072
// stands for 5072 and 5073. The first IDs must therefore stay two apart. With None there is no
// lock to ask about.
bool UserData::HasSpawnTicket(int firstTicket, ContentLockType lock) const {
    return (lock == ContentLockType::None || Chart::ContentLock->GetIsConditionOK(lock)) &&
           (IsHaveGood(firstTicket, 1) || IsHaveGood(firstTicket + 1, 1));
}
bool UserData::GetIsHaveFreeWeaponSpawn() const { return HasSpawnTicket(5070, ContentLockType::None); }
bool UserData::GetIsHaveFreeAmulletSpawn() const { return HasSpawnTicket(5072, ContentLockType::Amullet); }
bool UserData::GetIsHaveFreeRingSpawn() const { return HasSpawnTicket(5074, ContentLockType::Ring); }
bool UserData::GetIsHaveFreeSkillSpawn() const { return HasSpawnTicket(5076, ContentLockType::SkillMenu); }
bool UserData::GetIsHaveFreePartnerSpawn() const { return HasSpawnTicket(5078, ContentLockType::PartnerMenu); }
bool UserData::GetIsHaveFreeBraceletSpawn() const { return HasSpawnTicket(5080, ContentLockType::ArmletMenu); }
bool UserData::GetIsHaveFreeSpawnItem() const {
    return GetIsHaveFreeWeaponSpawn() || GetIsHaveFreeAmulletSpawn() || GetIsHaveFreeRingSpawn() ||
           GetIsHaveFreeSkillSpawn() || GetIsHaveFreePartnerSpawn() || GetIsHaveFreeBraceletSpawn();
}

}
