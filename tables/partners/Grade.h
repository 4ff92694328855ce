#pragma once
#include "core/defs/Display.h"

namespace BackendData::Chart {

// 1, 0 or -1 as a row's grade is above, equal to or below that of another row of its table, or a grade's text.
// An unknown grade is below all; anything else is neither above nor below.
template <class Item, class Other> int CompareTo(const Item& row, const Other& other) {
    if constexpr (std::is_same_v<Item, Other>) {
        return CompareTo(row, other.Grade);
    } else if constexpr (std::is_convertible_v<Other, string_view>) {
        auto rank = [](string_view each) { return Define::GradeByInt.Contains(each) ? Define::GradeByInt[each] : -1; };
        return (rank(row.Grade) > rank(other)) - (rank(row.Grade) < rank(other));
    } else {
        return 0;
    }
}

}
