#pragma once
#include "core/defs/Items.h"
#include "core/defs/Stats.h"
#include "records/PresetData.h"
#include "records/SearchQuestItems.h"
#include "records/partner/UserPartnerRow.h"
#include "server/data/GameData.h"
#include "server/data/Item.h"
#include "tables/partners/Partner.h"

namespace BackendData::GameData {

// The lord's officers: whom he owns, where they serve, and what they have grown.
class UserPartner : public Base::Record<UserPartnerRow> {
public:
    using Country = Define::PartnerCountryType;
    using Copies = Map<int, int64_t>;  // by partner
    static constexpr int MaxRankUp = 4, MaxBrotherLevel = 25, MaxBrotherStats = 4, MaxDungeonPartners = 5;

    float RemainHelperTime = 0;  // seconds; not saved

    Event<> OnPartnerFriendlyChange, OnPartnerCountChange, OnPartnerLevelChange, OnPartnerBatchChange;
    Event<> OnChangeCountryEnchantLevel;

    Found<PartnerData> GetItem(int partnerID) { return FindRow(PartnerList, partnerID); }
    Found<const PartnerData> GetItem(int partnerID) const { return FindRow(PartnerList, partnerID); }
    bool IsHaveItem(int partnerID) const { return GetItem(partnerID); }

    // Collection.cpp
    // True when he is new. A count below 0 takes spare copies; isChange is for an exchange; isLog announces a legend.
    bool AddPartner(int partnerID, int64_t count, bool isChange = false, bool isLog = true);
    void AddPartner(const Copies& copies);
    void AddSummonedPartners(const vector<int>& partnerIDs);  // counts them, and recommends only the best newcomer
    void AddPartnerSpawnCount(int64_t count);
    bool CanLevelUp(int partnerID) const;
    bool LevelUpParnter(int partnerID);  // pays in his country's good
    static int GetNeedEnchantItemNum(const Chart::Partner::Item& row) { return 6011 + 5 * int(row.CountryType); }
    bool TryRankUp(int partnerID);  // pays in copies
    float GetPartnerHaveAbil() const;
    int GetTotalPartnerRankUp() const;
    int GetPartnerDogamLevel(const vector<int>& partnerIDs) const;
    Map<Define::StatType, float> DogamAbils;  // of all collections, as they were last added up
    float GetPartnerRankUpCoolTime(Country country) const;
    float GetPartnerReduceDamage(Country country) const;
    float GetPartnerElementStat(Define::StatType type) const;

    // Fusion.cpp
    int64_t GetFusionPossibleCount(string_view grade, Country country) const;
    Copies GetAllFusionDict(string_view grade, Country country) const;  // empty below four copies
    void AddPartnerFromFuse(const Copies& successes, const Copies& failures, const Copies& consumed);
    void AddPartnerFailFusionCount(Country country, string_view grade, int64_t count);
    void AddPartnerFailRewardCount(Country country, string_view grade, int64_t count);
    int64_t GetPartnerFailFusionCount(Country country, string_view grade) const;
    int64_t GetPartnerGetFusionCount(Country country, string_view grade) const;  // rewards claimed

    // Deployment.cpp
    void UpdatePartnerBatchNum(int partnerID, int slot);  // slot 0 takes him out
    void AllRemovePartnerBatch();
    int GetNowTotalBatchCount() const;
    int GetPartnerBatchCount(Country country) const;
    bool IsPartnerBatchOK() const;   // whether the lord's rank allows one more
    bool IsPartnerNotBatch() const;  // whether any is left to deploy
    bool IsBatchItem(int partnerID) const;
    bool IsUpGradePartner(int partnerID) const;  // whether one of a lower grade is deployed
    vector<int> GetNowHavePartner(Define::PartnerRandomCountryType page) const;
    bool GetIsOnCountrySkill(Country country, bool isBrotherEnough) const;
    float GetPartnerBatchAttack() const;
    float GetPartnerBatchHp() const;
    float GetTotalPartnerBatchRangeTime() const;
    float GetTotalPartnerBatchRangePlusRatio() const;
    int GetNowPartnerCostValue() const;
    float GetNowPartnerCostAbil() const;
    int GetPartnerLevelSumPoint(Country country) const;
    bool IsRemainHelper() const { return RemainHelperTime > 0; }
    void AddHelperTime(float seconds);  // dropped while some remains
    void RemoveHelperTime(float seconds);

    // Errands.cpp: the partner dungeon and the search quests
    vector<int>* GetDungeonList(Country country);
    vector<int> GetDungeonWaitList(Country country) const;
    bool AddDungeonPartner(int partnerID);
    void RemoveDungeonPartner(int partnerID);
    void ClearAllDungeonPartner(Country country);
    vector<int> SetAutoDungeonPartner(Country country);
    bool IsPossibleDungeonPartnerBatch(Country country) const;
    std::optional<vector<int>> GetSearchQuestPartner(vector<SearchQuestNeedItem> needs) const;
    bool SetSearchQuestPartner(const vector<NowBatchingItem>& partners, int slot);  // all or none
    void CompleteSearchQuestPartner(int slot);
    vector<int> GetSearchQuestBatch(int slot) const;

    // Appointments.cpp
    bool IsHaveAppointPartnerItem(int post) const;
    vector<const Chart::Item::Item*> GetAppointPartnerItem(int post) const;
    int GetBatchAppointNum(int post) const;
    bool IsBatchAppointment(int post) const { return GetBatchAppointNum(post) > 0; }
    bool IsPossibleBatch(int partnerID) const;  // whether he holds no post
    void StartBatchAppointment(int post, int partnerID);
    bool IsCompleteAppointment(int post) const;
    string GetCompleteAppointmentTime(int post) const;
    bool CompleteAppointment(int post);
    void CancleBatchAppointment(int post);

    // Troops.cpp: friendliness and troop enhancement
    void UpdateMonsterKill(float count = 1);  // for every deployed partner
    int64_t GetKillCount(Country country) const;
    int64_t GetLevel(Country country) const;
    static double GetNowCount(int64_t level);  // kills in all
    static double GetNeedCount(int64_t level) { return GetNowCount(level + 1) - GetNowCount(level); }
    bool IsPossibleLevelUpAnyFriendly() const;
    void UpdateFriendlyLevel(Country country);
    int GetPartnerCountryLevel(int statID) const { return CountryEnchantLevels.Get(statID); }
    float GetStatAbilValueByStatType(Define::StatType type) const;
    float GetPVPStatAbilValueByStatType(Define::StatType type) const;  // each ...PVP... asks the opponent's snapshot
    float GetNeedEnchantItemCount(int statID) const;
    static int GetNeedItemNum(int statID);
    void LevelUpPartnerBatchEnchant(int statID);
    bool IsLevelUpByCountry(Country country) const;

    // Brothers.cpp
    int GetBrotherSlotEquipNum(Country country) const;  // 0 while the slot is empty
    bool GetIsBrotherSlotEquip(int partnerID) const;
    int GetBrotherLevel(int partnerID) const;
    int GetBrotherTotalLevel(Country country) const;
    int GetBestBrotherLevel() const;
    bool EquipBrotherSlot(int partnerID);  // whether he holds the slot afterwards
    void EquipBrotherPreset(const PresetData& preset);
    void BrotherLevelUpPartner(int partnerID);
    void MakeBrotherStat(int partnerID);
    void AddPartnerBrotherStat(int partnerID, int option);
    void ResetBrotherStat(int partnerID);
    vector<int> GetBrotherPartnerChangeCountryList(Country country, int fromID) const;
    bool ChangeBrotherStat(int fromID, int toID);  // pays the fee
    float GetPartnerBrotherStatValue(Define::StatType type) const;
    float GetPVPPartnerBrotherStatValue(Define::StatType type) const;
    static int DuplicateCount(const PartnerData* partner, int option);
    static bool EqualLastStat(const PartnerData* partner, int option);  // it is his fourth
    void UpdateAllLevelUpPartner();

    // Nothing in the game calls these yet.
    Found<const PartnerData> GetPVPItem(int partnerID) const;
    void UpdateUserData() { MarkChanged(); }
    void ChangeEquipment() {}  // partners wear nothing
    bool IsAnyPartnerLevelUp() const;
    float GetPartnerChowalPer() const { return GetPartnerElementStat(Define::StatType::ChowalPer); }
    float GetPartnerChowalRatio() const { return GetPartnerElementStat(Define::StatType::ChowalRatio); }
    float GetPartnerStunPer() const { return GetPartnerElementStat(Define::StatType::StunPer); }
    vector<int> GetBatchList() const;
    vector<int> GetNowBatchPartner() const;
    bool IsHaveItemCount(const vector<SearchQuestNeedItem>& needs) const { return bool(GetSearchQuestPartner(needs)); }
    string GetStartAppointmentTime(int post) const;  // empty while the post is free
    void UpdateMonsterKillOf(int partnerID, int64_t count = 1);
    float GetCountryStatAbill(int /*statID*/) const { return 0; }  // troops give by stat, not by row
    int GetPVPBrotherSlotEquipNum(Country country) const;
    float GetPartnerBrotherLevelAbil(Define::StatType) const { return 0; }  // a bond's level alone gives nothing

private:
    void SetServerDataToLocal(const Json& row) override;
    void Loaded() override;
    vector<string_view> LocalColumns() const override;
};

}
inline Ref<BackendData::GameData::UserPartner> UserPartner;
