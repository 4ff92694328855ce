#include "battle/drops/ItemDropManager.h"

#include "battle/actors/EnemyManager.h"
#include "battle/actors/PlayerControl.h"
#include "battle/drops/DropItem.h"
#include "battle/drops/MonsterKillTrackerManager.h"
#include "battle/stage/StageManager.h"
#include "battle/stats/PlayerStat.h"
#include "records/Goods.h"
#include "records/Rewards.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "records/sums/BookRank.h"
#include "records/sums/Costume.h"
#include "server/data/ConstValue.h"
#include "server/data/Formulas.h"

COMPONENT(ItemDropManager);

static const PlayerStat& Lord() { return *StageManager::instance->PlayerControl->playerStat; }
static const Chart::Stage::Item& Stage() { return *StageManager::instance->GetNowStageData(); }
static float InHotTime(Const::Key bonus) { return UserReward->IsOnHotTime() ? Chart::ConstValue->GetValue(bonus) : 0; }
static float AsBeginner(Const::Key bonus) { return UserData->IsChoboBuff() ? Chart::ConstValue->GetValue(bonus) : 0; }

static float Earned(Define::ExpressionType curve, float ratio, AdsType ad, Const::Key beginnersBonus) {
    return Define::Util::GetExpressionValue(curve, float(Stage().StageLevel)) *
           (ratio + UserData->GetAdsBuffAbilValue(ad)) * (1 + InHotTime(Const::CONST_HOTTIME_GOLD_PER)) *
           (1 + AsBeginner(beginnersBonus));
}

void ItemDropManager::PayKill(Vec2 place) {
    using Define::ExpressionType;
    float gold = Earned(ExpressionType::GetGold, Lord().GoldGetRatio, AdsType::GOLD, Const::CONST_CHOBO_GOLD_RATIO);
    float exp = Earned(ExpressionType::GetExp, Lord().ExpGetRatio, AdsType::EXP, Const::CONST_CHOBO_EXP_RATIO);
    UserData->UpdateUserData(0, exp);
    UserData->AddAdsKillCount();
    EnemyManager::instance->HandleNormalEnemyDieAction();
    DropItem(place, Goods::Gold, gold);
    NormalStageDropItem(place);
    Above::AddMission(Define::MissionContentType::MonsterDefeat, 1);
    Above::AddQuestValue(Define::QuestType::DefeatEnemy, 1);
    MonsterKillTrackerManager::instance->OnMonsterKilled();
}

void ItemDropManager::NormalStageDropItem(Vec2 place) {
    constexpr auto stones = Define::StatType::EnchantStoneGetRatio;
    float luck =
        Lord().ItemGetRatio + InHotTime(Const::CONST_HOTTIME_ITEM_PER) + AsBeginner(Const::CONST_CHOBO_ITEM_RATIO);
    for (auto [itemID, percent, count] : Stage().DropItemList) {
        if (percent <= 0 || Random::Range(0.f, 100.f) > percent * luck) continue;
        if (itemID == Goods::EnchantStone)
            count *= 1 + Chart::BookRank::GetStatValue(stones) + Chart::Costume::GetCostumeGetStatValue(stones);
        DropItem(place, itemID, count);
    }
}

void ItemDropManager::DropItem(Vec2 place, int itemID, float itemCount) {
    Rewards::Give({{itemID, itemCount}}, false);
    OnDrop(itemID, itemCount);
    for (int pictures = itemID == Goods::Gold ? 3 : 1; pictures > 0; --pictures) DropItem::Throw(itemID, place);
}
