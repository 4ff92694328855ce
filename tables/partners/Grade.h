#pragma once
#include "core/defs/Display.h"

namespace BackendData::Chart {

// 1, 0 or -1 as a row's grade is above, equal to or below the other. An unknown grade is below all.
inline int CompareTo(string_view grade, string_view other) {
    auto rank = [](string_view each) { return Define::GradeByInt.Contains(each) ? Define::GradeByInt[each] : -1; };
    return (rank(grade) > rank(other)) - (rank(grade) < rank(other));
}

}
