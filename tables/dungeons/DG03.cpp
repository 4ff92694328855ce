/*
 * Gives the row of a level, the reward shown for it and the reward paid. GetItem falls back to the
 * last row, but GetClearReward goes to the table directly and so shows nothing for a level without
 * a row.
 */
#include "tables/dungeons/DG03.h"

#include "core/Above.h"
#include "tables/Cell.h"

namespace BackendData::Chart::DG03 {

void Read(const Json& from, Item& to) {
    ::Read<Item>(from, to);
    // GetClearReward walks both lists with one index, so each drop needs its count.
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

Map<int, float> Manager::GetClearRealReward(int level, int64_t count) const {
    // Because of the fallback in GetItem, this stops only when there is no last row either.
    if (!GetItem(level)) return {};
    Map<int, float> reward = Above::PickDG03RandomPartner(level, count);
    for (auto [stone, amount] : Above::PickDG03RandomStones(level, count)) reward[stone] += amount;
    return reward;
}

}
