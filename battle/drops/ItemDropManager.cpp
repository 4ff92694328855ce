#include "battle/drops/ItemDropManager.h"

#include "battle/actors/EnemyManager.h"
#include "battle/drops/DropItem.h"
#include "battle/drops/GameManager.h"
#include "battle/drops/KillWorth.h"
#include "battle/drops/MonsterKillTrackerManager.h"
#include "battle/stage/StageManager.h"
#include "records/Goods.h"
#include "records/Rewards.h"
#include "records/profile/UserData.h"

COMPONENT(ItemDropManager);

constexpr int mostDrops = 20;  // of one kill, besides its gold

static const Chart::Stage::Item& Stage() { return *StageManager::instance->GetNowStageData(); }

void ItemDropManager::DieAdditionalStep(Vec2 place) {
    KillWorth worth = KillWorth::At(Stage().StageLevel, KillWorth::Way::Fought);
    InGameScene::GameManager::UpdateUserData(0, worth.exp);
    UserData->AddAdsKillCount();
    EnemyManager::instance->HandleNormalEnemyDieAction();
    DropItem(place, Goods::Gold, worth.gold);
    NormalStageDropItem(place, worth);
    Above::AddMission(Define::MissionContentType::MonsterDefeat, 1);
    Above::AddQuestValue(Define::QuestType::DefeatEnemy, 1);
    MonsterKillTrackerManager::instance->OnMonsterKilled();
}

void ItemDropManager::NormalStageDropItem(Vec2 place, const KillWorth& worth) {
    int found = 0;
    for (auto [itemID, percent, count] : Stage().DropItemList) {
        if (percent <= 0 || Random::Range(0.f, 100.f) > percent * worth.luck) continue;
        DropItem(place, itemID, worth.CountOf(itemID, count));
        if (++found == mostDrops) break;
    }
}

void ItemDropManager::DropItem(Vec2 place, int itemID, float itemCount) {
    Rewards::Give({{itemID, itemCount}}, false);
    OnDrop(itemID, itemCount);
    for (int pictures = itemID == Goods::Gold ? 2 : 1; pictures > 0; --pictures) DropItem::Throw(itemID, place);
}
