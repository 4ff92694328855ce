#include "tables/dungeons/DG03.h"

#include "server/data/Item.h"
#include "tables/Cell.h"

namespace BackendData::Chart::DG03 {

void Read(const Json& from, Item& to) {
    ::Read<Item>(from, to);
    ExpectEntries(from, "DropItemCount", to.DropItemList.size());
}

Found<const Item> Manager::GetItem(int level) const {
    auto item = Table::GetItem(level);
    return item ? item : LastRow();
}

Map<int, float> Manager::GetClearReward(int level) const {
    Map<int, float> reward;
    if (auto item = Table::GetItem(level))
        for (size_t i = 0; i < item->DropItemList.size(); ++i) reward[item->DropItemList[i]] += item->DropItemCount[i];
    return reward;
}

Map<int, float> Manager::GetClearRealReward(int level, int64_t count, int pickPartner(string_view grade)) const {
    Map<int, float> reward;
    auto item = GetItem(level);
    if (!item) return reward;
    const string& grade = ::Chart::Item->GetItem(item->DropItemList[0])->Grade;
    for (int64_t left = count * Truncate<int>(item->DropItemCount[0]); left > 0; --left) ++reward[pickPartner(grade)];
    auto& stones = item->SoulStoneNums;
    for (int64_t left = count * item->TotalSoulStoneCount; left > 0; --left)
        ++reward[stones[Random::Range(0, int(stones.size()))]];
    return reward;
}

}
