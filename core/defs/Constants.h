/*
 * Holds fixed numbers, texts and record keys that are compiled in, so changing one takes a new
 * build. Nearly all are constexpr and exist before any code runs. The two slot tables are Lookup
 * objects built at program start, and inline const lets every file that includes them share one
 * copy. Define and Constants hold the limits, RewardTypeString the record keys, and Define::Util a
 * check against CHECK_ID.
 */
#pragma once
#include <array>

#include "core/defs/Lookup.h"

// The limits that no design table holds.
namespace Define {

// Two chapters of TotalChatperStageCount stages: 2 × 360 = 720. A chapter is in turn six
// difficulties of 60, so the three numbers have to change together.
constexpr int MaxStageLevel = 720;
constexpr int MaxMonsterKill = 10, MaxMonsterAddLevel = 10, MaxNormalHP = 100;
constexpr int ChartNumber = 55;
constexpr std::array PatternMaxLevel = {10, 30, 60, 100, 150, 200};
// Each step doubles the one before, from 20 up to 1280. The array's length is deduced from the
// list, so a new step also changes its type.
constexpr std::array RunePatternMaxLevel = {20, 40, 80, 160, 320, 640, 1280};
constexpr double SoulInjectionAbilRatio = 0.05;
constexpr Vec3 PartnerScale{1.8f, 1.8f, 1};  // of a partner's picture in a frame
constexpr string_view NextArrowSpecialString = "▶";
constexpr int TotalChatperStageCount = 360;  // stages of a chapter
constexpr int TotalStepStageCount = 60;      // stages of a difficulty
constexpr int TodayRoulletMaxCount = 20, TodayEventRoulletMaxCount = 3;
constexpr int MaxViewChatList = 20, MaxChatList = 20;
constexpr int MaxItemUpgradeLevel = 30;
constexpr int MaxDailyRewardDay = 21;
constexpr int MaxCostumeSlotNum = 2;

// The office rank that opens a skill slot.
inline const Lookup<int, int> UnLockActiveSkillSlotLevel = {{0, 0}, {1, 1}, {2, 2}, {3, 3}};
// A slot that is not listed answers 0, just as slot 0 does, so only Contains can tell the two
// apart.
inline const Lookup<int, int> UnLockPassiveSkillSlotLevel = {{0, 0}, {1, 1}, {2, 2}, {3, 3}};

constexpr int64_t EquipSpawn01NeedCount = 150, EquipSpawn11NeedCount = 1500, EquipSpawn110NeedCount = 1500;
// Each count is ten times the one before: 200, 2000, 20000.
constexpr int64_t PartnerSpawn01NeedCount = 200, PartnerSpawn11NeedCount = 2000, PartnerSpawn110NeedCount = 20000;
constexpr int64_t SkillSpawn01NeedCount = 200, SkillSpawn11NeedCount = 2000, SkillSpawn110NeedCount = 20000;
constexpr int64_t RingSpawn01NeedCount = 300, RingSpawn11NeedCount = 3000, RingSpawn110NeedCount = 30000;

// Diamonds for so many summons.
constexpr int64_t EquipmentSpawnCost_10 = 300, EquipmentSpawnCost_30 = 900, EquipmentSpawnCost_100 = 2900;
// The largest bundle is the cheaper one by the piece: 1000 / 10 and 3000 / 30 both make 100
// diamonds a summon, 9500 / 100 makes 95.
constexpr int64_t PartnerSpawnCost_10 = 1000, PartnerSpawnCost_30 = 3000, PartnerSpawnCost_100 = 9500;
constexpr int64_t SkillSpawnCost_10 = 1500, SkillSpawnCost_30 = 4500, SkillSpawnCost_100 = 14500;
constexpr int64_t RingSpawnCost_10 = 300, RingSpawnCost_30 = 900, RingSpawnCost_100 = 2900;
constexpr int64_t ArmletSpawnCost_10 = 1000, ArmletSpawnCost_30 = 3000, ArmletSpawnCost_100 = 9500;
constexpr int64_t StoneSpawnCost_10 = 500, StoneSpawnCost_30 = 1500, StoneSpawnCost_100 = 4900;

}

namespace Constants {

// The operators' nicknames: nobody else may take them.
constexpr std::array<string_view, 7> NicknameCheckWords = {"운영자", "GM유비", "GM여포", "GM조조",
                                                           "운영진", "군주",   "GM손견"};
constexpr string_view USER_DATA_TABLE = "UserData";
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
// The thresholds lie five apart: the n-th is 5 × (n - 1) + 1, so the fourth is 5 × 3 + 1 = 16.
constexpr int BrotherSecondUnLockLevel = 6, BrotherThirdUnLockLevel = 11, BrotherFourUnLockLevel = 16,
              BrotherFiveUnLockLevel = 21, BrotherSixUnLockLevel = 26;

}

namespace Define::Util {
// Compares the whole text exactly, and takes a view so that the caller's string is not copied.
inline bool IsCheckSaveID(string_view id) { return id == Constants::CHECK_ID; }
}

// The keys under which the reward record keeps claim times and counts.
namespace RewardTypeString {

// Entries are found again by the exact text, so a changed spelling would leave the stored claims
// behind. Being char arrays that end in a zero, the keys also serve as C strings.
constexpr char DAILY_REWARD_NAME_01[] = "Daily_Reward";
constexpr char NEW_REWARD_NAME_01[] = "New_Reward";
constexpr char SPACIAL_PASS_NAME_01[] = "Spacial_Pass_01_01";
constexpr char LEVEL_PASS_NAME_01[] = "Level_Pass_01_01";
constexpr char LEVEL_PASS_NAME_02[] = "Level_Pass_01_02";
constexpr char STAGE_PASS_NAME_01[] = "Stage_Pass_01_01";
constexpr char SPAWN_PASS_NAME_01[] = "Spawn_Pass_01_01";
constexpr char TobalContentString[] = "TOBAL_CONTENT";
constexpr char AdsTobalContentString[] = "ADS_TOBAL_CONTENT";
// DG01 to DG08 have a key each, so that their counts do not mix.
constexpr char AdsSweepDG01ContentString[] = "ADS_DG01_CONTENT";
constexpr char AdsSweepDG02ContentString[] = "ADS_DG02_CONTENT";
constexpr char AdsSweepDG03ContentString[] = "ADS_DG03_CONTENT";
constexpr char AdsSweepDG04ContentString[] = "ADS_DG04_CONTENT";
constexpr char AdsSweepDG05ContentString[] = "ADS_DG05_CONTENT";
constexpr char AdsSweepDG06ContentString[] = "ADS_DG06_CONTENT";
constexpr char AdsSweepDG07ContentString[] = "ADS_DG07_CONTENT";
constexpr char AdsSweepDG08ContentString[] = "ADS_DG08_CONTENT";
// Each of the two items has one key for the purchase and another for the claim time, so that
// writing one leaves the other alone.
constexpr char MONTH_ITEM_01_BUY[] = "MONTH_ITEM_01_BUY";
constexpr char MONTH_ITEM_01_GET_TIME[] = "MONTH_ITEM_01_GET_TIME";
constexpr char MONTH_ITEM_02_BUY[] = "MONTH_ITEM_02_BUY";
constexpr char MONTH_ITEM_02_GET_TIME[] = "MONTH_ITEM_02_GET_TIME";
constexpr char MONTH_ADDITION_GET_TIME[] = "MONTH_ADDITION_GET_TIME";
constexpr char DAILY_FEATHERS_BOX_TIME[] = "DAILY_FEATHERS_BOX_TIME";
constexpr char DAILY_PUZZLE_EVENT_TIME[] = "DAILY_PUZZLE_EVENT_TIME";
constexpr char DAILY_BINGO_EVENT_TIME[] = "DAILY_BINGO_EVENT_TIME";

}
