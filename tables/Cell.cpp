/*
 * Checks and adjusts single cells while tables are read, so that bad data fails with its column
 * named.
 */
#include "tables/Cell.h"

#include "core/defs/Define.h"

namespace BackendData::Chart {

// Longer lists pass: "1,2,3" satisfies 2 but not 4.
void ExpectEntries(const Json& row, string_view column, size_t atLeast) {
    string list = row[column].Text();
    if (Split(list, ',').size() < atLeast)
        throw std::runtime_error(Text("{0}: '{1}' has fewer than {2} entries", column, list, atLeast));
}

void ExpectDateOrNone(string_view column, string_view text) {
    DateTime date;
    if (text != "None" && !TryParse(text, date))
        throw std::runtime_error(Text("{0}: '{1}' is neither a date nor None", column, text));
}

Json WithUnknownStatAsNone(const Json& row) {
    if (NamesMember<Define::StatType>(row["StatType"])) return row;
    // Changes a copy, so the caller's row keeps its original text.
    return row.Copy().Set("StatType", "None");
}

}
