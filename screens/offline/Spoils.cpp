#include "screens/offline/Spoils.h"

#include "battle/stats/PlayerStat.h"
#include "records/Goods.h"
#include "records/profile/UserData.h"
#include "screens/offline/OfflineRewardManager.h"
#include "server/data/ConstValue.h"
#include "server/data/Formulas.h"
#include "tables/stages/Stage.h"

namespace Spoils {

using Define::ExpressionType, Define::StatType;

static float LordsRatio(StatType type, float without = 1) {
    return PlayerStat::current->GetCounted(type).value_or(without);
}

static float AsBeginner(Const::Key bonus) { return UserData->IsChoboBuff() ? Chart::ConstValue->GetValue(bonus) : 0; }

// dropped(percent) tells how many of the kills leave a drop of that chance.
static Map<int, float> Of(float kills, auto dropped) {
    auto earned = [&](ExpressionType curve, StatType ratio, Const::Key beginnersBonus) {
        return std::floor(Define::Util::GetExpressionValue(curve, float(StageLevel())) * LordsRatio(ratio) *
                          (1 + AsBeginner(beginnersBonus)) * kills);
    };
    Map<int, float> spoils{
        {Goods::Exp, earned(ExpressionType::GetExp, StatType::ExpGetRatio, Const::CONST_CHOBO_EXP_RATIO)},
        {Goods::Gold, earned(ExpressionType::GetGold, StatType::GoldGetRatio, Const::CONST_CHOBO_GOLD_RATIO)}};
    float luck = LordsRatio(StatType::ItemGetRatio) + AsBeginner(Const::CONST_CHOBO_ITEM_RATIO);
    for (auto [itemID, percent, count] : Chart::Stage->GetItem(StageLevel())->DropItemList) {
        if (itemID == Goods::EnchantStone) count *= 1 + LordsRatio(StatType::EnchantStoneGetRatio, 0);
        if (float amount = std::floor(count * dropped(percent * luck)); amount >= 1) spoils[itemID] += amount;
    }
    return spoils;
}

int64_t StageLevel() { return std::min(UserData->ClearStage + 1, Chart::Stage->MaxStageNum()); }

Map<int, float> Expected(float kills) {
    return Of(kills, [kills](float percent) { return kills * std::min(percent, 100.f) / 100; });
}

}

Map<int, float> OfflineRewardManager::GetOfflineRewardItem(float monsterCount) {
    return Spoils::Of(monsterCount, [monsterCount](float percent) {
        int drops = 0;
        for (int left = Truncate<int>(monsterCount); left > 0; --left) drops += Random::Range(0.f, 100.f) < percent;
        return float(drops);
    });
}
