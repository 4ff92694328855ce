#pragma once
#include "core/defs/Define.h"

// What lower layers ask of higher ones. Nothing happens until somebody answers. Who answers a question writes into
// its last value.
namespace Above {

// Quests, missions and rewards
inline Event<Define::QuestType, int64_t> AddQuestValue, SetQuestValue;
inline Event<Define::MissionContentType, double> AddMission;
inline Event<Define::EventMissionContentType, int> AddEventMission;
inline Event<const Map<int, float>&, bool> GetRewardItem;  // amounts by item number; with the reward popup
inline Event<EnumDungeonType, double, int64_t, Map<int, float>&> GetDungeonReward;  // of a level, so many times
inline Event<string_view, int&> GetBrotherStat;                                     // draws an option for a grade

// The battle
inline Event<> UpdateAllStat;
inline Event<bool> RefreshCombat;  // whether to show the difference
inline void RefreshStatAndCombat() {
    UpdateAllStat();
    RefreshCombat(true);
}
inline Event<> RestartNormalStage;
inline Event<> CheckCountrySkillManager;
inline Event<> AddPartnerBatchBuffs;  // the passive skills that go by the number of partners
inline Event<> RemovePartners;        // their buffs, then themselves
inline Event<> ChangeWeaponModel, SetInteligentFX;
inline Event<int> ChangeModelByRankNum;
inline Event<bool> SetCameraPositionByMode;  // true: raised, away from the fight

// The HUD and the chat
inline Event<> StartLevelUpPopup, UpdateUserUI, CheckChoboPanel, RefreshSkillSlotUIByRank;
inline Event<> CheckHotdealProgress, UpdateUserAvatarImageAndFlagImage;
inline Event<int> RecommendItem;
inline Event<int> ShowHorseRankUp;  // with the lord dressed for this office rank
inline Event<AdsType> OnAdsBuffOn, OnAdsBuffOff;
inline Event<EnumChatType, int, int> ChatContents;

// The service
inline Event<> UpdateAllGameData;
inline void RefreshStatAndSave() {
    RefreshStatAndCombat();
    UpdateAllGameData();
}
inline Event<Define::RankType> UpdateUserRankScore;
inline Event<LogType, const Json&, int> InsertLog;   // a text, or a record of values; the days for which it is kept
inline Action<Later<bool>> SaveBeforeQuit;           // sets whether all is saved
inline Event<> StopUpdate;                           // play and saving, after an error
inline Event<string, string, string> SendBugReport;  // class, function, detail
}
