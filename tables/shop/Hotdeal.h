#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::Hotdeal {

ROW(Item,
    int HotDealID;
    string HotDealTitleName;
    int ShopID;
    int RankNum;
    int64_t Cost;
    float ExpireSecond;
    string SubTitleText;
    string DetailString;
    vector<int> Components;
    vector<float> ComponentsCount;
    string Condition = "";  // "Rank", "Quest", "EquipSpawnLevel" or "Stage"
    int ConditionNum = 0;
);
void Read(const Json& from, Item& to);

// Offers that open for a while when the player gets somewhere.
class Manager : public Base::Table<Item, &Item::HotDealID> {
public:
    Found<const Item> GetItemByRank(int rank) const;
    Found<const Item> GetByQuest(int questID) const;
    Found<const Item> GetByEquipSpawn() const;
    Found<const Item> GetByClearStage(int64_t stage) const;
};

}
namespace Chart {
inline Ref<BackendData::Chart::Hotdeal::Manager> Hotdeal;
}
