#pragma once
#include "core/defs/Goals.h"
#include "core/defs/Kinds.h"
#include "core/defs/Stages.h"

// What lower layers tell and ask higher ones. An Event is a notice, and may go unheard; a Request is an order or a
// question, and fails when nobody answers it.
namespace Above {

// Quests, missions and rewards
inline Event<Define::QuestType, int64_t /*count*/> AddQuestValue, SetQuestValue;
inline Event<Define::MissionContentType, double /*count*/> AddMission;
inline Event<Define::EventMissionContentType, int /*count*/> AddEventMission;
inline Request<Map<int, float>(EnumDungeonType, double level, int64_t count)> GetDungeonReward{"GetDungeonReward"};
inline Request<Map<int, float>(int level, int64_t count)> PickDG03RandomPartner{"PickDG03RandomPartner"},
    PickDG03RandomStones{"PickDG03RandomStones"};
inline Request<int(string_view grade)> GetBrotherStat{"GetBrotherStat"};  // draws an option

// The battle
inline Event<bool /*isAnnounced*/> Grown;  // the lord is counted anew at the frame's end, or when his numbers are read
inline Event<> RestartNormalStage;
inline Event<> CheckCountrySkillManager;
inline Event<> AddPartnerBatchBuffs;  // the passive skills that go by the number of partners
inline Event<> RemovePartners;        // their buffs, then themselves
inline Event<> ChangeWeaponModel, SetInteligentFX;
inline Event<int /*rank*/> ChangeModelByRankNum;
inline Event<bool /*isRaised*/> SetCameraPositionByMode;  // raised: away from the fight

// The HUD and the chat
inline Event<> StartLevelUpPopup, UpdateUserUI, CheckChoboPanel, RefreshSkillSlotUIByRank;
inline Event<> CheckHotdealProgress, UpdateUserAvatarImageAndFlagImage;
inline Event<int /*itemID*/> RecommendItem;
inline Event<int /*officeRank*/> ShowHorseRankUp;
inline Event<AdsType> OnAdsBuffOn;
inline Event<EnumChatType, int /*itemID or rank*/, int /*level*/> ChatContents;

// The connection, for the windows below it. Everybody else calls Backend->.
inline Request<Later<bool>()> SaveBeforeQuit{"SaveBeforeQuit"};  // whether all is saved
inline Request<void()> StopUpdate{"StopUpdate"};                 // play and saving, after an error
inline Request<void(string_view className, string_view functionName, string_view detail)> SendBugReport{
    "SendBugReport"};
}
