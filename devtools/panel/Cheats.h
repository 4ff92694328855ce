#pragma once
#include "core/defs/Define.h"

// What the test panel does to the player's records: by their own operations, but for free.
namespace Cheats {

void GetAllEquipment(Define::EnumEquipmentType type);
void GetAllParnter();
void SetRank(int rank);
void RankStat();
void HandleHorseLevelUp();
void BrotherLevel();
void SetLevel(int level);
void SetQuest(int questID);
void OpenContent();
void RefreshsAllStat();  // back to the first rank, weapon and stage, without horse and partners
void RefreshDayAndWeek();
void RefreshAchievement();

}
