/*
 * Looks up bond options by scanning the rows, with StatNum 0 setting a grade's base row apart from
 * its drawn options.
 */
#include "tables/draws/BrotherRandom.h"

namespace BackendData::Chart::BrotherRandom {

Found<const Item> Manager::GetBaseItemByGrade(string_view grade) const {
    return First([&](const Item& item) { return item.StatNum == 0 && item.RandomGrade == grade; });
}

Found<const Item> Manager::GetStatNumAndGradeItem(int randomID, string_view grade) const {
    return First([&](const Item& item) { return item.RandomID == randomID && item.RandomGrade == grade; });
}

double Manager::GetBaseCountryAttackAndGradeItem(string_view grade) const {
    auto item = GetBaseItemByGrade(grade);
    // A grade without a base row counts as 0.
    return item ? item->StatAbilValue : 0;
}

// Goes from the ID to its stat, then to the first drawn row with that stat in the new grade. If 12
// and 31 hold the same stat in B and A, asking for 12 in A gives 31.
int Manager::GetChangeStat(int randomID, string_view changeGrade) const {
    auto old = Last([&](const Item& item) { return item.RandomID == randomID; });
    auto type = old ? old->StatType : Define::StatType::None;
    auto changed = First([&](const Item& item) {
        return item.StatType == type && item.RandomGrade == changeGrade && item.StatNum != 0;
    });
    return changed ? changed->RandomID : 0;
}

}
