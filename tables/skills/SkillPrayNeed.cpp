/*
 * Turns offering points into levels. The three lookups by points rest on Pay, which spends the
 * points on the rows in list order.
 */
#include "tables/skills/SkillPrayNeed.h"

#include "tables/Cell.h"

namespace BackendData::Chart::SkillPrayNeed {

void Read(const Json& from, Item& to) { ::Read<Item>(WithUnknownStatAsNone(from), to); }

Found<const Item> Manager::GetNextItem(int level) const {
    auto item = GetItem(level + 1);
    return item ? item : LastRow();
}

float Manager::GetAbilValue(int level) const {
    auto item = GetItem(level);
    return item ? item->AbilValue : 0;
}

// Changes its argument: with rows that need 10 and 20, 35 points pay for 2 rows and leave 5. The
// callers pass their own by-value copy.
size_t Manager::Pay(int64_t& point) const {
    size_t paid = 0;
    while (paid < List().size() && point >= List()[paid].NeedTotalPoint) point -= List()[paid++].NeedTotalPoint;
    return paid;
}

Found<const Item> Manager::GetItemByPoint(int64_t point) const {
    size_t paid = Pay(point);
    return Answer(paid < List().size() ? &List()[paid] : nullptr);
}

int Manager::GetPrayLevelByPoint(int64_t point) const {
    size_t paid = Pay(point);
    return paid ? List()[paid - 1].Level : 0;
}

// Pay runs before the choice, so point is already the rest here.
int64_t Manager::GetPrayNowPoint(int64_t point) const { return Pay(point) < List().size() ? point : 0; }

}
