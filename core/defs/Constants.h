#pragma once
#include <array>

#include "core/defs/Lookup.h"

// The limits that no design table holds.
namespace Define {

constexpr int TotalChatperStageCount = 360;  // stages of a chapter
constexpr int TotalStepStageCount = 60;      // stages of a difficulty
constexpr int TodayRoulletMaxCount = 20, TodayEventRoulletMaxCount = 3;
constexpr int MaxCostumeSlotNum = 2;

// The office rank that opens a skill slot.
inline const Lookup<int, int> UnLockActiveSkillSlotLevel = {{0, 0}, {1, 1}, {2, 2}, {3, 3}};
inline const Lookup<int, int> UnLockPassiveSkillSlotLevel = {{0, 0}, {1, 1}, {2, 2}, {3, 3}};

}

namespace Constants {

// The operators' nicknames: nobody else may take them.
constexpr std::array<string_view, 7> NicknameCheckWords = {"운영자", "GM유비", "GM여포", "GM조조",
                                                           "운영진", "군주",   "GM손견"};
constexpr string_view CHECK_ID = "달빛토끼";  // the account that saves at once and logs more

constexpr float RankReUpdateTimeSecond = 600;  // between two score uploads, and until a rank list is stale
constexpr int ClearStageRankUpdateLevel = 10;  // lower stages are not ranked
constexpr double RankLogValue = 1000000;       // the scale of logarithmic scores
constexpr float FriendBaseNeedCount = 100;
constexpr float BuffAdsSecondTime = 1800;
constexpr int BuffTodayCount = 3;
constexpr int AdsMaxLevel = 1000;
constexpr int MaxHorseLevel = 5;
constexpr int CostumeUpgradeMaxLevel = 3;
constexpr int BrotherSecondUnLockLevel = 6, BrotherThirdUnLockLevel = 11, BrotherFourUnLockLevel = 16,
              BrotherFiveUnLockLevel = 21, BrotherSixUnLockLevel = 26;

}

namespace Define::Util {
inline bool IsCheckSaveID(string_view id) { return id == Constants::CHECK_ID; }
}

// The keys under which the reward record keeps claim times and counts.
namespace RewardTypeString {

constexpr char DAILY_REWARD_NAME_01[] = "Daily_Reward";
constexpr char NEW_REWARD_NAME_01[] = "New_Reward";
constexpr char TobalContentString[] = "TOBAL_CONTENT";
constexpr char AdsTobalContentString[] = "ADS_TOBAL_CONTENT";
constexpr char AdsSweepDG01ContentString[] = "ADS_DG01_CONTENT";
constexpr char AdsSweepDG02ContentString[] = "ADS_DG02_CONTENT";
constexpr char AdsSweepDG03ContentString[] = "ADS_DG03_CONTENT";
constexpr char AdsSweepDG04ContentString[] = "ADS_DG04_CONTENT";
constexpr char AdsSweepDG05ContentString[] = "ADS_DG05_CONTENT";
constexpr char AdsSweepDG06ContentString[] = "ADS_DG06_CONTENT";
constexpr char AdsSweepDG07ContentString[] = "ADS_DG07_CONTENT";
constexpr char AdsSweepDG08ContentString[] = "ADS_DG08_CONTENT";
constexpr char MONTH_ITEM_01_BUY[] = "MONTH_ITEM_01_BUY";
constexpr char MONTH_ITEM_01_GET_TIME[] = "MONTH_ITEM_01_GET_TIME";
constexpr char MONTH_ITEM_02_BUY[] = "MONTH_ITEM_02_BUY";
constexpr char MONTH_ITEM_02_GET_TIME[] = "MONTH_ITEM_02_GET_TIME";
constexpr char MONTH_ADDITION_GET_TIME[] = "MONTH_ADDITION_GET_TIME";
constexpr char DAILY_FEATHERS_BOX_TIME[] = "DAILY_FEATHERS_BOX_TIME";
constexpr char DAILY_PUZZLE_EVENT_TIME[] = "DAILY_PUZZLE_EVENT_TIME";
constexpr char DAILY_BINGO_EVENT_TIME[] = "DAILY_BINGO_EVENT_TIME";

}
