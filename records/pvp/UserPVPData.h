#pragma once
#include "core/defs/Items.h"
#include "core/defs/Kinds.h"
#include "core/defs/Skills.h"
#include "core/defs/Stats.h"
#include "records/account/UserServerData.h"
#include "records/partner/UserPartnerRow.h"
#include "records/profile/UserData.h"
#include "records/skill/UserSkill.h"

namespace BackendData::GameData {

ROW(UserPVPDataRow,
    double Combat = 1;
    int Level = 1;
    int Rank = 1;
    int HorseRank = 0;
    int BookRank = 0;
    Live<UserDataRow::TrainingStatData> TrainingStatList = {};
    Live<UserDataRow::TrainingStatData> LevelUpStatList = {};
    Live<UserDataRow::RankStatData> RankStatList = {};
    Live<UserDataRow::HorseStatData> HorseStatList = {};
    Live<UserDataRow::RankStatData> PagiStatList = {};
    Live<UserDataRow::RankStatData> BookStatList = {};
    vector<DiceData> DiceDict = {};  // of one slot
    int AttackAdsLevel = 0;
    int HpAdsLevel = 0;
    Live<ItemData> EquipmentList = {};
    Live<ItemOptionData> ItemOptions = {};
    Live<SoleRuneData> SoleRuneDatas = {};
    Live<PartnerData> PartnerList = {};
    int64_t WeeFriendlyLevel = 0;
    int64_t ChokFriendlyLevel = 0;
    int64_t OhFriendlyLevel = 0;
    int64_t GunFriendlyLevel = 0;
    Map<int, int> CountryEnchantLevels = {};
    int CostumeEquipNum = -1;
    Live<CostumeData> CostumeList = {};
    int NowCostumeSlotNum = 0;
    Map<int, vector<CostumeOptionData>> CostumeOptionDict = {};
    Live<ItemOptionData> CostumeOptions = {};
    vector<int> ActiveSkillSlotDict = {};  // of one preset
    vector<int> PassiveSkillSlotDict = {};
    Map<int, int> SkillCollectLevel = {};
    Map<int, int> PagiSkill = {};
    Live<SkillData> SkillList = {};
    int64_t NowPrayPoint = 0;
);

// The build of an opponent. It is no part of GameDataList: nothing loads it, and no save takes it along.
// SetData() shares the player's entries, dice, sockets and skill slots: what he changes in them shows here, what he
// gains does not. The design tables' sums over it are the GetPVP... of records/sums/.
class UserPVPData : public Base::Record<UserPVPDataRow> {
public:
    using Country = Define::PartnerCountryType;
    using StatType = Define::StatType;
    using TrainingStatData = UserDataRow::TrainingStatData;
    using RankStatData = UserDataRow::RankStatData;
    using HorseStatData = UserDataRow::HorseStatData;

    UserPVPData();
    Json GetParam() const override;
    bool SetLocalDataToLocal() override;  // it has no file: true for whoever has a nickname
    void SetData(double combat);          // from the player's records, and his combat power

    Found<const TrainingStatData> GetTrainingStatData(int statID) const { return FindRow(TrainingStatList, statID); }
    Found<const TrainingStatData> GetLevelUpStatData(int statID) const { return FindRow(LevelUpStatList, statID); }
    Found<const RankStatData> GetRankStatData(int statID) const { return FindRow(RankStatList, statID); }
    int GetPagiStatLevel(int statID) const;
    HorseStatData* GetHorseStatData(int statID);  // these two are made at level 0 when they are missing
    RankStatData* GetBookStatData(int statID);
    float GetHorseRankStat() const;
    float GetAdsBuffAbilValue(AdsType type) const;  // his attack and health buffs always run
    float GetDiceStat(StatType type) const;

    Found<const ItemData> GetItem(int itemID) const { return FindRow(EquipmentList, itemID); }
    bool IsEquipItem(int itemID) const;
    float GetEquipEquipStat(StatType type) const;
    float GetGetEquipStat(StatType type) const;
    float GetRuneStatValue(StatType type) const;  // a factor; his runes need no points
    float GetOptionStat(StatType type) const;

    Found<const CostumeData> GetCostumeData(int costumeID) const { return FindRow(CostumeList, costumeID); }
    float GetCostumeOptionStat(StatType type) const;

    Found<const PartnerData> GetPartnerItem(int partnerID) const { return FindRow(PartnerList, partnerID); }
    int64_t GetLevel(Country country) const;
    int GetNowTotalBatchCount() const;
    // These five value his partners at the player's levels.
    float GetPartnerBatchAttack() const;
    float GetPartnerBatchHp() const;
    float GetPartnerHaveAbil() const;
    float GetTotalPartnerBatchRangeTime() const;
    float GetTotalPartnerBatchRangePlusRatio() const;
    int GetBrotherTotalLevel(Country country) const;
    float GetPartnerRankUpCoolTime(Country country) const;
    float GetPartnerReduceDamage(Country country) const;
    float GetPartnerChowalPer() const;
    float GetPartnerChowalRatio() const;
    int GetPartnerDogamLevel(const vector<int>& partnerIDs) const;
    Map<Define::StatType, float> DogamAbils;  // of all collections, as they were last added up

    Found<const SkillData> GetSkill(int skillID) const { return FindRow(SkillList, skillID); }
    int GetSkillLevel(int skillID) const;
    const vector<int>& GetActiveSkillSlot() const;
    const vector<int>& GetPassiveSkillSlot() const;
    float GetSkillCollectStatType(StatType type) const;
    bool IsEquipPagiSkill(Define::PagiSkillType type) const;
    float GetEquipPagiSkillValue(Define::PagiSkillType type) const;
    float GetEquipPagiSkillPerValue(Define::PagiSkillType type) const;

    // Nothing in the game calls these yet.
    void ChangePVPData() { ClearChanged(); }
    bool IsEquipCostumeItem(int costumeID) const;
    int GetPartnerCountryLevel(int statID) const { return CountryEnchantLevels.Get(statID); }
    bool IsNowEquipSkill(int skillID) const;

private:
    void Clear() override {}  // its first row is what it holds
    void SetServerDataToLocal(const Json& row) override;
    const vector<DiceData>& Dice() const;
    const vector<CostumeOptionData>* Sockets() const;

    // Where the plain lists are shared from. Without these records, the columns are what there is.
    struct Source {
        Ref<UserData> profile;
        Ref<UserServerData> account;
        Ref<UserSkill> skills;
        int diceSlot = 0, skillPreset = 0;
    } _source;
};

}
inline Ref<BackendData::GameData::UserPVPData> UserPVPData;
