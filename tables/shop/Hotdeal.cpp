/*
 * Reads the hot deals and finds the one that a given event opens. Each lookup tests the Condition
 * word as well as the number, because rows of different conditions share the same columns.
 */
#include "tables/shop/Hotdeal.h"

#include "tables/Cell.h"

namespace BackendData::Chart::Hotdeal {

void Read(const Json& from, Item& to) {
    ::Read<Item>(from, to);
    // The two lists run in parallel: entry i of ComponentsCount belongs to entry i of Components.
    ExpectEntries(from, "ComponentsCount", to.Components.size());
}

// Ranks are kept in RankNum, while quests and stages use ConditionNum.
Found<const Item> Manager::GetItemByRank(int rank) const {
    return First([rank](const Item& item) { return item.Condition == "Rank" && item.RankNum == rank; });
}

Found<const Item> Manager::GetByQuest(int questID) const {
    return First([questID](const Item& item) { return item.Condition == "Quest" && item.ConditionNum == questID; });
}

Found<const Item> Manager::GetByEquipSpawn() const {
    return First([](const Item& item) { return item.Condition == "EquipSpawnLevel"; });
}

Found<const Item> Manager::GetByClearStage(int64_t stage) const {
    return First([stage](const Item& item) { return item.Condition == "Stage" && item.ConditionNum == stage; });
}

}
