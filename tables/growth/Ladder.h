#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart {

// Levels that a sum reaches: the last row whose need it meets counts.
template <class Item, auto level, auto need> class Ladder : public Base::Table<Item, level> {
public:
    int maxLevel() const { return this->List().empty() ? 0 : this->List().back().*level; }
    int GetNowLevel(int64_t sum) const {
        auto item = this->Last([sum](const Item& each) { return each.*need <= sum; });
        return item ? (*item).*level : 0;
    }
    Found<const Item> GetNowLevelItem(int64_t sum) const { return this->GetItem(GetNowLevel(sum)); }
    Found<const Item> GetNextLevelItem(int64_t sum) const {  // at the top, the top again
        return this->GetItem(std::min(maxLevel(), GetNowLevel(sum) + 1));
    }
};

}
