#pragma once
#include "core/defs/Items.h"
#include "core/defs/Stats.h"
#include "records/equipment/UserEquipmentRow.h"
#include "server/data/GameData.h"
#include "tables/guild/GuildContent.h"

namespace BackendData::GameData {

ROW(CostumeData,
    int CostumeID = 0;
    int CostumeLevel = 0;
    bool CostumeEquip = false;
    int CostumeUpgrade = 0;  // its step of awakening
);

ROW(CostumeOptionData,  // a socket
    int SlotNum = 0;
    int CostumeNum = 0;  // 0: empty
);

ROW(DragonData,
    Define::DragonType DragonType = {};
    int NowStep = 0;
    int NowLevel = 0;
    int NowTryEnchant = 0;  // failed evolutions at this step
);

// The stored row has three more columns, which are the login's: a save leaves them as they are.
ROW(UserServerDataRow,
    string DeviceID;
    string LastSaveTime = Clock::KoreaNow().ToString();
    string LastLogTime = DateTime().ToString();
    bool IsPushAlarm;
    bool IsForceLoadData;
    string GuildExitTime = DateTime().ToString();
    string GuildDG01Time = DateTime().ToString();
    Map<Chart::GuildContent::Item::EnumGuildContent, int> GuildContents = {};  // done in their period
    bool IsEndFirstScene = false;

    int CostumeEquipNum = -1;  // 0 or less: that of the lord's rank
    Live<CostumeData> CostumeList = {};
    Live<ItemOptionData> CostumeOptions = {};
    Map<int, vector<CostumeOptionData>> CostumeOptionDict = {};  // by page
    int NowCostumeSlotNum = 0;
    Live<DragonData> DragonDatas = {};
);

// The account's bookkeeping and guild timers, and the lord's costumes and dragons. It goes with every save.
class UserServerData : public Base::Record<UserServerDataRow> {
public:
    using EnumGuildContent = Chart::GuildContent::Item::EnumGuildContent;

    static inline bool FirstPushAlarm = false;  // chosen before the account has a row
    double DungeonClearLevel = 0;               // of the guild raid; not stored

    // UserServerData.cpp
    Json GetParam() const override;
    bool SetLocalDataToLocal() override { return true; }                      // it has no file to wait for
    void UpdateTime();                                                        // a save begins
    void UpdateLastSaveTime(string time) { LastSaveTime = std::move(time); }  // it has failed: back to the one before
    void UpdateLogData(string lastLogTime);
    void UpdatePushAlarm(bool isPushAlarm);
    void EndFirstStage();
    void UpdateGuildExitTime();         // and saves
    bool IsOkJoinTime() const;          // a day has passed since he left a guild
    bool IsOkNowJoinGuildDG() const;    // the raid is open at this hour
    bool IsOkTodayJoinGuildDG() const;  // his last raid was on an earlier guild day
    void RefreshGuildDGTime();
    int GetGuildContentsCount(EnumGuildContent content) const { return GuildContents.Get(content); }
    void AddGuildContentsCount(EnumGuildContent content);
    void RefreshOtherDay() { ResetGuildContents(Chart::GuildContent::Item::EnumDoLimited::Day); }
    void RefreshOtherWeek() { ResetGuildContents(Chart::GuildContent::Item::EnumDoLimited::Week); }

    // Costumes.cpp
    Found<const CostumeData> GetCostumeData(int costumeID) const { return FindRow(CostumeList, costumeID); }
    bool IsHaveCostume(int costumeID) const { return GetCostumeData(costumeID); }
    bool AddCostume(int costumeID);  // false: he has it, and gets its price in feathers
    void UpdateCostumeLevel(int costumeID) { RaiseCostume(costumeID, &CostumeData::CostumeLevel); }
    void UpdateCostumeUpgradeLevel(int costumeID) { RaiseCostume(costumeID, &CostumeData::CostumeUpgrade); }
    bool IsOkUpgradeCostume(int costumeID) const;
    bool EquipCostume(int costumeID);
    bool ReleaseCostume(int costumeID);
    int GetNowEquipCostumeNumber() const;  // what the lord is seen in

    // CostumeOptions.cpp. Only the lines of the costumes in the sockets of the current page count.
    void SetNowCostumeSocketNum(int page);
    vector<CostumeOptionData> GetNowCostumeSocket() const { return CostumeOptionDict.Get(NowCostumeSlotNum); }
    bool EquipCostumeOption(int costumeID, int socket);
    bool ReleaseCostumeOption(int costumeID);
    bool IsEquipCostumeOption(int costumeID) const;
    void SetCostumeOption(int costumeID, const ItemOptionData& option);
    vector<ItemOptionData*> GetCostumeOptions(int costumeID);
    float GetCostumeOptionStat(Define::StatType type) const;

    // Dragons.cpp. A dragon has no entry before its first attempt to evolve.
    Found<const DragonData> GetDragonData(Define::DragonType type) const { return FindRow(DragonDatas, type); }
    bool IsDragonUpgrade(Define::DragonType type) const;         // it is ready to evolve
    bool IsOkDragonUpgrade(Define::DragonType type) const;       // there are stones enough
    bool IsOkDragonForceUpgrade(Define::DragonType type) const;  // the next attempt cannot fail
    void DragonUpgrade(Define::DragonType type);
    void PlusDragonUpgradeCount(Define::DragonType type);
    void DragonLevelUp(Define::DragonType type);

    // Nothing in the game calls these yet.
    bool IsEquipCostume(int costumeID);        // false for all until a new account has put one on
    bool UpgradeCostumeRank(int costumeID);    // the next of the two steps that only ask a level
    bool UpgradeCostumeRank02(int costumeID);  // to step 1
    bool UpgradeCostumeRank03(int costumeID);  // to step 2
    bool IsEquipCostumeItem(int costumeID) const { return IsEquipCostumeOption(costumeID); }
    bool IsNowEquipCostumeOption(int costumeID) const { return IsHaveCostume(costumeID); }  // it may go into a socket
    int GetNowEmptyOptionCount(int costumeID) const;

private:
    void InitializeData() override;
    void SetServerDataToLocal(const Json& row) override;
    void Loaded() override;
    void ResetGuildContents(Chart::GuildContent::Item::EnumDoLimited period);
    void RaiseCostume(int costumeID, int CostumeData::* level);
    bool UpgradeCostumeAt(int costumeID, int step, int level);
    DragonData& EvolvingDragon(Define::DragonType type);
};

}
inline Ref<BackendData::GameData::UserServerData> UserServerData;
