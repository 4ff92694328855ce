#pragma once
#include "core/defs/Kinds.h"
#include "core/defs/Locks.h"
#include "core/defs/Stages.h"
#include "core/defs/Stats.h"
#include "records/profile/UserDataRow.h"
#include "server/data/GameData.h"

namespace BackendData::GameData {

// The lord's profile: his purse, his progress and all that he has grown.
// Nothing here checks whether he can afford something, unless it says so: the windows ask first.
class UserData : public Base::Record<UserDataRow> {
public:
    static constexpr int G_FlagCount = 6, G_FlagMarkCount = 12;
    static constexpr int SlotCount = 5, DiceCount = 7;

    float MaxExp = 0;  // what the next level needs, from SetMaxExp() or the first gain on
    // A DG02 level that the stage has reached and the leaderboard has yet to accept: the rank row carries it.
    std::optional<double> NowDG02Level, NowDG02WeekLevel;

    double attackAdsRemainTime = 0, hpAdsRemainTime = 0, goldAdsRemainTime = 0, expAdsRemainTime = 0;  // the display's

    // Those with a value tell the new total; HandleGetExp tells the gain.
    Event<float> HandleMoneyChange, HandleStatChange, HandleCrystalChange, HandleDiceChange, HandleGetExp;
    Event<int64_t> HandleJewelChange, HandleHonorChange;
    Event<int, float> HandleGoodChange;
    Event<> HandleJustMoneyChange, HandleJustStatChange, HandleJustCrystalChange, HandleJustDiceChange;
    Event<> HandleJustJewelChange, HandleJustHonorChange, HandleJustPartnerBatchItemChange, HandleChangeFreeSpawnItem;
    Event<> HandleJustTrainingChange, HandleRankStatChange, HandleHorseRankChange, HandleHorseLevelChange;
    Event<> HandleChangeLevelUp, HandleChangeStageNum, HandleChangeStageLevelUp, HandleClearDG;
    Event<> ActionLockChange, ActionSlotChange, ActionStatChange;  // of the dice

    // UserData.cpp
    Json GetParam() const override { return RowWith({}, {}); }
    std::optional<Json> GetRankParam() const override;
    bool SetLocalDataToLocal() override;  // only looks for the file
    void SetFlagRandom();
    void SetFlagAndMark(int flagNum, int flagMarkNum);
    void RefreshOtherDay();

    // Purse.cpp
    void AddGood(int itemID, float count);
    void ChangeGood(int itemID, float count);  // of one that lies in GoodsDicts: Goods knows which do
    void AddItem(int itemID, float count);     // one of the five currencies with a field of its own
    void AddMoney(float count);
    void AddDiamond(int64_t count);
    void AddCrystal(float count);
    void AddHonor(int64_t count);
    void UpdateUserData(int64_t jewel) { AddDiamond(jewel); }
    void UpdateUserDice(float dice);
    float GetGoodCount(int itemID) const;
    bool IsHaveGood(int itemID, double count) const;  // asks GoodsDicts alone: not for the currencies
    float GetDungeonKeyCount(EnumDungeonType type) const;
    bool GetIsHaveFreeWeaponSpawn() const;
    bool GetIsHaveFreeAmulletSpawn() const;
    bool GetIsHaveFreeRingSpawn() const;
    bool GetIsHaveFreeSkillSpawn() const;
    bool GetIsHaveFreePartnerSpawn() const;
    bool GetIsHaveFreeBraceletSpawn() const;
    bool GetIsHaveFreeSpawnItem() const;

    // Progress.cpp
    void UpdateUserData(float money, float exp);
    void SetMaxExp();
    void SetLevel(int level);
    bool IsChoboBuff() const;
    void UpdateUserClearStage(int64_t stageLevel);
    void UpdateUserMoveStage(int64_t stageLevel);
    void MoveNowStage(int64_t stageLevel) { UpdateUserMoveStage(stageLevel); }
    void SetDungeonLevel(EnumDungeonType type, double level);
    void AddDungeonCount(EnumDungeonType type, int64_t count);
    // Spends the keys, and leaves the granting to the caller. Empty when there is nothing to sweep.
    Map<int, float> GetDungeonSweepClearReward(EnumDungeonType type, int64_t count, bool isAds);
    // The leaderboard has accepted this level.
    void UpdateDG02RankValue(double level) { AcceptRankValue(DG02_LEVEL, NowDG02Level, level); }
    void UpdateDG02WEEK_RankValue(double level) { AcceptRankValue(DG02_WEEK_LEVEL, NowDG02WeekLevel, level); }
    void DropEndedScores();  // of leaderboards whose period has ended: the service has set them to 0
    // To 0, on the service too.
    Later<bool> RefreshDG02RankValue() { return ResetRankValue("DG02_LEVEL"); }
    Later<bool> RefreshDG02WeekRankValue() { return ResetRankValue("DG02_WEEK_LEVEL"); }

    // Growth.cpp
    void UpdateUserTrainingStat(int statID, int count);
    Found<const TrainingStatData> GetTrainingStatData(int statID) const { return FindRow(TrainingStatList, statID); }
    int GetTrainingLevel(int statID) const;
    void UpdateUserLevelUpStat(int statID, int count);  // spends the stat points
    void UpdateUserStatReset();
    Found<const TrainingStatData> GetLevelUpStatData(int statID) const { return FindRow(LevelUpStatList, statID); }
    int64_t GetNowPossibleStatCount() const { return Honor; }
    bool UpdateUserRankStat(int statID);
    Found<const RankStatData> GetRankStatData(int statID) const { return FindRow(RankStatList, statID); }
    int GetRankTotalStatLevel() const;
    bool IsOkCheckRankUp() const;
    bool UpdateRank(int rankLevel);  // false when there is no such rank
    bool UpdateUserPagiStat(int statID);
    int GetPagiStatLevel(int statID) const;
    int GetTotalPagiStatLevel() const;
    void LevelUpBooksStat(int statID);
    RankStatData* GetBookStatData(int statID);  // made at level 0 when it is missing
    int GetAllBookStatLevel() const;
    bool IsOkCheckBookRankUp() const;
    bool TryBookRankUp();

    // Horse.cpp
    void LevelUpHorseStat(int statID);
    HorseStatData* GetHorseStatData(int statID);  // made at level 0 when it is missing; none before the first horse
    int GetAllHorseStatLevel() const;
    float GetHorseRankStat() const;
    bool IsOkCheckHorseRankUp() const;
    bool TryHorseRankUp();
    bool IsHorseAwakeLevelUpOk() const { return GetAllHorseStatLevel() >= 2400; }
    bool IsHorseAwakeChowalLevelUpOk() const { return GetAllHorseStatLevel() >= 3000; }
    bool TryHorseAwakeningRankUp() { return IsHorseAwakeLevelUpOk() && AwakenHorse(); }
    void ResetHorseRank();

    // Dice.cpp. The first adds the slots that are missing, of seven empty dice.
    void InitDiceDict() { AddSlots(DiceCount); }
    vector<DiceData>* GetDiceList(int slot) { return DiceDict.Find(slot); }
    void SetDiceList(int slot, const vector<DiceData>& dice);  // a roll, which the guide quest counts
    void SetChangeSlotNum(int slot);
    void SetSlotLock(int position, bool isLock);
    float GetDiceStat(Define::StatType type) const;
    bool IsEverythingNoDiceStat() const;

    // AdsBuffs.cpp
    void UpdateAdsOn(AdsType type);
    void PurchaseAds();
    bool GetIsAdsBuffOn(AdsType type) const { return IsAdsPurchase || GetAdsBuffRemainTime(type) > 0; }
    double GetAdsBuffRemainTime(AdsType type) const;  // seconds; below 0 once it has run out
    float GetAdsBuffStrength(AdsType type) const;     // whether it runs or not
    float GetAdsBuffAbilValue(AdsType type) const { return GetIsAdsBuffOn(type) ? GetAdsBuffStrength(type) : 0; }
    int GetAdsBuffLevel(AdsType type) const;
    int GetAdsBuffViewCount(AdsType type) const;
    double GetAdsKillCount(AdsType type) const;
    int64_t GetNeedMonsterCount(AdsType type) const { return 1000 + 500 * int64_t(GetAdsBuffLevel(type)); }
    void AddAdsKillCount(float count = 1);
    void UpdateTryAdsLevelUp(AdsType type);

    // Nothing in the game calls these yet.
    void AddGoods(const Map<int, float>& goods);  // a batch of rewards
    void RemoveGood(int itemID, float count);
    void RemovePartnerSoulStone(int itemID, int64_t count);  // if there are enough
    void UpdateUserStatStat(int statID);                     // one level for free
    bool TryHorseAwakeningChowalRankUp() { return IsHorseAwakeChowalLevelUpOk() && AwakenHorse(); }
    void AddDiceData() { AddSlots(1); }  // of one die

private:
    void InitializeData() override;
    void SetServerDataToLocal(const Json& row) override;
    void Loaded() override;
    Json RowWith(std::optional<double> dayLevel, std::optional<double> weekLevel) const;
    template <class T> void Earn(int itemID, T& amount, T count, const Event<T>& withTotal, const Event<>& plain);
    bool HasSpawnTicket(int firstTicket, ContentLockType lock) const;
    void LevelUp(double& exp);  // takes off what the level needs
    Routine UploadStageScore();
    void AddSlots(size_t dice);
    void AcceptRankValue(double& score, std::optional<double>& waiting, double level);
    Later<bool> ResetRankValue(string column);  // whether the service has taken it
    bool AwakenHorse();

    DateTime _scoresAsOf = Clock::KoreaNow();
};

}
inline Ref<BackendData::GameData::UserData> UserData;
