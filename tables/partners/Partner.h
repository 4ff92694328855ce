#pragma once
#include "core/defs/Items.h"
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::Partner {

ROW(Cells,
    int PartnerID;
    string PartnerName;
    string PartnerSubName;
    int PartnerCost;  // of deploying him
    int CountryType;  // the number of a Define::PartnerCountryType
    string Grade;
    float Atk COLUMN(Attack);  // what owning him gives
    float GrowingAttack;
    string AttackType;  // "Sword", "Bow" or "Magic"
    float AttackDelay;
    float MoveSpeed;
    int MaxGrade;  // his highest level
    int64_t Price;
    int64_t UpgradePrice;
    string ImagePath;
    float BatchAttackRatio;
    float BatchHpRatio;
    float BatchGrowingRatio;
    float AttackRange;
    Define::StatType RankAbil01Type;
    Define::StatType RankAbil02Type;
    Define::StatType RankAbil03Type;
    float RankAbil01Ratio;
    float RankAbil02Ratio;
    float RankAbil03Ratio;
    int RankUpNeedCount;
    float RangeCharge;  // what deploying him adds to the power-up
    float RangeTime;
    bool IsCritical;
    bool IsSuperCritical;
);
struct Item : Cells {
    int64_t LevelCost(int level) const { return level * Price; }  // to leave it, in potions of his country
    int64_t RankUpCost(int step) const { return int64_t(RankUpNeedCount) * (step + 1); }  // to leave it, in copies
    float GetHaveValue(int level) const { return Atk + float(level - 1) * GrowingAttack; }
    float GetBatchAttackValue(int level) const { return BatchAttackRatio + float(level - 1) * BatchGrowingRatio; }
    float GetBatchHpValue(int level) const { return BatchHpRatio + float(level - 1) * BatchGrowingRatio; }
    float GetRankUpValue(Define::StatType type, int rankUpNum) const {  // of the first two abilities
        return (rankUpNum > 0 && RankAbil01Type == type ? RankAbil01Ratio : 0) +
               (rankUpNum > 1 && RankAbil02Type == type ? RankAbil02Ratio : 0);
    }
};

// The officers who can be won.
class Manager : public Base::Table<Item, &Item::PartnerID> {};

}
namespace Chart {
inline Ref<BackendData::Chart::Partner::Manager> Partner;
}
