#pragma once
#include "core/defs/Items.h"
#include "core/defs/Stats.h"
#include "records/PresetData.h"
#include "records/SearchQuestItems.h"
#include "records/equipment/UserEquipmentRow.h"
#include "server/data/GameData.h"
#include "tables/draws/RandomReward.h"
#include "tables/equipment/Equipment.h"
#include "tables/equipment/SetItem.h"

namespace BackendData::GameData {

// The lord's equipment, its options and runes, and his enchant stones.
// Costs are paid in spare copies: what he has once held, he holds for good.
class UserEquipment : public Base::Record<UserEquipmentRow> {
public:
    using Kind = Define::EnumEquipmentType;
    using RandomType = Chart::RandomReward::RandomType;
    static constexpr int StartWeaponID = 1, StartAmulletID = 201, StartRingID = 401;
    static constexpr int CombineCount = 5;  // copies for one of the next step
    static constexpr int CopiesForZ = 5;    // of each ingredient

    Event<float> HandleEnchantStoneChange;
    Event<> OnEquipChange, OnEquipStateChange;

    // UserEquipment.cpp
    Found<ItemData> GetItem(int itemID) { return FindRow(EquipmentList, itemID); }
    Found<const ItemData> GetItem(int itemID) const { return FindRow(EquipmentList, itemID); }
    bool IsHaveItem(int itemID) const { return GetItem(itemID); }
    bool IsEquipItem(int itemID) const;
    int GetEquipID(Kind kind) const;       // 0 for none
    float GetItemCount(int itemID) const;  // spare copies, or enchant stones
    int GetEquipLevel(Kind kind) const;    // the highest among the kind
    void AddStone(float count);
    bool AddItem(int itemID, int64_t count);  // true when it is new
    bool RemoveItem(int itemID, int64_t count);
    bool LevelUpItem(int itemID);
    void EquipItem(int itemID, Kind kind);
    void EquipPresetItem(const PresetData& preset);

    // Spending.cpp: combining, and search quests
    bool GetIsPossibleAnyCombineEquipment(Kind kind) const;
    bool CombineItem(int itemID, int64_t count);
    bool CombineItemLastGrade(int itemID, int64_t count);  // takes the copies; the caller draws what they give
    // What was made, by item; none when nothing of the kind had copies enough.
    std::optional<Map<int, float>> AllCombineItem(Kind kind, Action<> beforeTelling = nullptr);
    std::optional<vector<NowBatchingItem>> GetSearchQuestEquipment(vector<SearchQuestNeedItem> needs) const;
    bool SetSearchQuestEquipment(const vector<NowBatchingItem>& items);  // one copy of each, or nothing

    // SummonLevels.cpp
    void ChangeSpawnCount(int weapon, int amullet, int ring);
    void PlusBaraceletSpawnCount(int count);
    int64_t GetSpawnCount(RandomType type) const;
    int GetClaimedLevel(RandomType type) const;
    int NowGetRewardLevel(RandomType type) const;
    bool GetSpawnReward(RandomType type, int level) const;  // whether that level's bonus can be claimed
    void UpdateRewardLevel(RandomType type);

    // Refining.cpp: options, awakening, runes, top items and sets
    vector<ItemOptionData*> GetItemOption(int itemID);
    void SetEquipOption(int itemID, const ItemOptionData& option);
    void SetEquipOptionIsLock() { MarkChanged(); }
    int GetChowalLevel(int itemID) const;
    bool UpdateChowalLevelItem(int itemID);
    void ResetChowalLevel(int itemID);  // back to 1; the copies that it took return
    int GetTotalSolePoint() const;
    const SoleRuneData* GetSoleRune(int runeID) const;
    bool LevelUpRuneItem(int runeID);
    bool IsHaveSSSEquipment() const;
    int GetSSSEquipment(int itemID) const;  // another of its kind and grade, by chance; 0 for none
    static std::array<int, 4> IngredientsOf(const Chart::Equipment::Item& row);
    bool IsMakeZItem(const Chart::Equipment::Item* row) const;
    bool MakeZItem(const Chart::Equipment::Item* row);
    bool IsHaveSetItem(int setID) const;
    bool IsDarkSpritSetAllEquip() const { return IsHaveSetItem(5); }

    // Stats.cpp
    float GetGetEquipStat(Define::StatType type) const;    // for holding items
    float GetEquipEquipStat(Define::StatType type) const;  // for wearing them
    float GetOptionStat(Define::StatType type) const;
    float GetRuneStatValue(Define::StatType type) const;  // a factor
    bool AutoBetterEquipment(Kind kind);
    bool IsHaveBetterEquipment(Kind kind) const { return BetterItem(kind); }
    bool IsHaveBetterWeapon() const { return BetterItem(Kind::Weapon); }
    bool IsHaveBetterAmullet() const { return BetterItem(Kind::Amullet); }
    bool IsHaveBetterRing() const { return IsOpen(Kind::Ring) && BetterItem(Kind::Ring); }
    bool IsHaveBetterBracelet() const { return IsOpen(Kind::Bracelet) && BetterItem(Kind::Bracelet); }

    // Nothing in the game calls these yet.
    bool IsAnyLevelUp() const;
    void ChangeEquipment() { MarkChanged(); }
    void UpdateUserData() { MarkChanged(); }
    bool IsHaveItemCount(const vector<SearchQuestNeedItem>& needs) const {
        return bool(GetSearchQuestEquipment(needs));
    }
    int64_t GetUseSpawnCount(RandomType type) const;
    int GetOtherSSSEquipment(int itemID) const;  // one that is not fully awakened yet
    bool IsHaveGetOtherSSSEquipment(int itemID) const;
    int GetEquipSetCount(const Chart::SetItem::Item* set) const;

private:
    void InitializeData() override;
    void Loaded() override;
    vector<string_view> LocalColumns() const override;
    static bool IsOfKind(const ItemData& item, Kind kind);
    static bool IsOpen(Kind kind);
    bool AddCopies(int itemID, int64_t count, int chowalLevel);  // true when it is new
    void Recommend(int itemID) const;
    bool Combine(ItemData& source, int64_t count);
    vector<int> AlikeItems(int itemID, int belowChowalLevel) const;
    const ItemData* BetterItem(Kind kind) const;
};

}
inline Ref<BackendData::GameData::UserEquipment> UserEquipment;
