#include "battle/stage/StageRules.h"

#include "battle/actors/PartnerManager.h"
#include "battle/dungeons/Dungeon.h"
#include "battle/opponent/Duel.h"
#include "battle/stage/Campaign.h"
#include "battle/stage/StageManager.h"
#include "tables/stages/StageInfo.h"

std::unique_ptr<StageRules> StageRules::Of(StageType type, double level) {
    if (type == StageType::Normal) return std::make_unique<Farming>();
    if (type == StageType::Boss) return std::make_unique<BossAttempt>();
    if (type == StageType::PVP) return std::make_unique<Duel>();
    return Dungeon::Of(type, level);
}

void StageRules::SetUp() { PartnerManager::instance->StartSpawnAllPartner(); }

int StageRules::MonsterCount() const {
    int count = Chart::StageInfo->GetItem(type)->SpawnCount;
    return count < 0 ? 6 : count;
}

void StageRules::HandlePlayerDie() { StageManager::instance->WaitForRestart(); }
