#include "battle/drops/KillWorth.h"

#include "battle/stats/PlayerStat.h"
#include "records/Goods.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "server/data/ConstValue.h"
#include "server/data/Formulas.h"

using Define::ExpressionType, Define::StatType;

KillWorth KillWorth::At(int64_t stageLevel, Way way) {
    const bool isFought = way == Way::Fought, isHot = isFought && UserReward->IsOnHotTime();
    const bool isBeginner = UserData->IsChoboBuff();
    auto bonus = [](bool holds, Const::Key key) { return holds ? Chart::ConstValue->GetValue(key) : 0; };
    auto lords = [](StatType type) { return *PlayerStat::Current()->Get(type); };
    auto earned = [&](ExpressionType curve, StatType ratio, AdsType ad, Const::Key beginners) {
        return Define::Util::GetExpressionValue(curve, float(stageLevel)) *
               (lords(ratio) + (isFought ? UserData->GetAdsBuffAbilValue(ad) : 0)) *
               (1 + bonus(isHot, Const::CONST_HOTTIME_GOLD_PER)) * (1 + bonus(isBeginner, beginners));
    };
    return {
        .gold = earned(ExpressionType::GetGold, StatType::GoldGetRatio, AdsType::GOLD, Const::CONST_CHOBO_GOLD_RATIO),
        .exp = earned(ExpressionType::GetExp, StatType::ExpGetRatio, AdsType::EXP, Const::CONST_CHOBO_EXP_RATIO),
        .luck = lords(StatType::ItemGetRatio) + bonus(isHot, Const::CONST_HOTTIME_ITEM_PER) +
                bonus(isBeginner, Const::CONST_CHOBO_ITEM_RATIO),
        .stones = 1 + lords(StatType::EnchantStoneGetRatio)};
}

float KillWorth::CountOf(int itemID, float count) const {
    return itemID == Goods::EnchantStone ? count * stones : count;
}
