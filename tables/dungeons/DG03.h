#pragma once
#include "core/defs/Items.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::DG03 {

ROW(Item,
    int Level;
    Define::PartnerCountryType CountryType;
    vector<int> MonsterList;
    int MonsterCount;  // kills that clear the level
    vector<int> DropItemList;  // as shown; the first gives the grade of the partners that are paid
    vector<float> DropItemCount;
    vector<int> SoulStoneNums;
    int TotalSoulStoneCount;
    float Hp;
    float HpRatio;
    float Attack;
    float AttackRatio;
    float SkillCoolTime;
);
void Read(const Json& from, Item& to);

// The levels of the country dungeon. Rewards are item numbers and amounts.
class Manager : public Base::Table<Item, &Item::Level, Base::SameKey::LastWins> {
public:
    Found<const Item> GetItem(int level) const;                          // without a row, the last level
    Map<int, float> GetClearReward(int level) const;                     // what is shown; nothing without a row
    Map<int, float> GetClearRealReward(int level, int64_t count) const;  // what is paid: drawn partners and soul stones
};

}
namespace Chart {
inline Ref<BackendData::Chart::DG03::Manager> DG03;
}
