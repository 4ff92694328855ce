#pragma once
#include "core/defs/Stages.h"

namespace BackendData::GameData {

ROW(DiceData,
    int DiceNum = 0;  // 0 is an empty die
    string Grade = "";
    bool IsLock = false;
    float DiceValue = 0;
);

// Times are Korea time, kept as the texts that were stored: Util::ToDateTime reads them.
ROW(UserDataRow,
    ROW(TrainingStatData, int StatID = 0; int StatLevel = 0;);
    ROW(RankStatData, int RankStatID = 0; int RankStatLevel = 0;);
    ROW(HorseStatData, int HorseStatID = 0; int HorseStatLevel = 0;);

    int Level;
    int Rank = 1;
    int HorseRank = 0;
    int BookRank = 0;
    float Money;
    float Crystal = 0;
    float Dice;
    int64_t Jewel = 0;
    int64_t Honor = 0;  // free stat points
    float Exp;          // towards the next level
    int64_t ClearStage = 1;
    int64_t NowStage = 1;
    string CreateTime;
    string LastLoginTime = "";  // stamped into each row as it is built

    Live<TrainingStatData> TrainingStatList = {};
    Live<TrainingStatData> LevelUpStatList = {};
    Live<RankStatData> RankStatList = {};
    Live<HorseStatData> HorseStatList = {};
    Live<RankStatData> PagiStatList = {};
    Live<RankStatData> BookStatList = {};

    int AttackAdsLevel = 0;
    int HpAdsLevel = 0;
    int GoldAdsLevel = 0;
    int ExpAdsLevel = 0;
    int AttackAdsCount = 0;
    int HpAdsCount = 0;
    int GoldAdsCount = 0;
    int ExpAdsCount = 0;
    float AttackAdsKillCount = 0;
    float HpAdsKillCount = 0;
    float GoldAdsKillCount = 0;
    float ExpAdsKillCount = 0;
    string AttackAdsOnTime = DateTime().ToUsString();
    string HpAdsOnTime = DateTime().ToUsString();
    string GoldAdsOnTime = DateTime().ToUsString();
    string ExpAdsOnTime = DateTime().ToUsString();
    bool IsAdsPurchase = false;

    double DG02_LEVEL = 0;  // the scores on the leaderboards; only the rank row writes them
    double DG02_WEEK_LEVEL = 0;
    Map<EnumDungeonType, double> DungeonClearLevel = {};
    Map<EnumDungeonType, int> DungeonAdsSweepCount = {};
    Map<EnumDungeonType, int64_t> DungeonClearCount = {};

    Map<int, float> GoodsDicts = {};  // every good without a field of its own
    int FlagNum = 0;
    int FlagMarkNum = 0;
    string FlagChangeTime = DateTime().ToString();
    Map<int, vector<DiceData>> DiceDict = {};  // by slot
    int NowDiceSlotNum = 0;
);

inline string ToString(const UserDataRow::TrainingStatData& stat) {
    return Text("[StatID: {0}, StatLevel: {1}]", stat.StatID, stat.StatLevel);
}

}
