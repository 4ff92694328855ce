#pragma once
#include "core/defs/Items.h"

// Numbers of the item table; the panel grants its other goods too.
// clang-format off
enum class CheatItemType {
    None = 0, Gold = 5001, Ruby = 5002, Crystal = 5004, EnchantStone = 5005, Dice = 5006,
    ExpPotionD = 5008, ExpPotionC, ExpPotionB, ExpPotionA, ExpPotionS,
    Horse_Red = 5019, Horse_Blue, Horse_Yellow,
    WeeFusionStone_D = 6011, WeeFusionStone_C, WeeFusionStone_B, WeeFusionStone_A,
    ChokFusionStone_D = 6016, ChokFusionStone_C, ChokFusionStone_B, ChokFusionStone_A,
    OhFusionStone_D = 6021, OhFusionStone_C, OhFusionStone_B, OhFusionStone_A,
    GunFusionStone_D = 6026, GunFusionStone_C, GunFusionStone_B, GunFusionStone_A,
    Legend = 10026, Max
};
// clang-format on

// What the test panel does to the player's records: by their own operations, but for free.
namespace Cheats {

void GetAllEquipment(Define::EnumEquipmentType type);
void GetAllParnter();
void SetRank(int rank);
void RankStat();
void HorseStat();
void HandleHorseLevelUp();
void SetSpeed(float scale);  // as many fixed steps a real second as ever
void BrotherLevel();
void SetLevel(int level);
void SetQuest(int questID);
void OpenContent();
void RefreshsAllStat();  // back to the first rank, weapon and stage, without horse and partners
void RefreshButton();    // the day and the week
void RefreshAchievement();

}
