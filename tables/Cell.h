#pragma once
#include "server/Fault.h"

// For rows that are more than their columns. Faults are thrown, naming column and value.
namespace BackendData::Chart {

void ReadCell(const Json& row, string_view column, auto& to) {
    try {
        Read(row[column], to);
    } catch (const std::exception& error) {
        throw std::runtime_error(Text("{0}: {1}", column, error.what()));
    }
}

template <Enum E> bool NamesMember(const Json& cell) {
    return FaultOf([&] { NamesOf(E()).ValueOf(cell.Text()); }).empty();
}

void ExpectEntries(const Json& row, string_view column, size_t atLeast);  // of a list that goes with another one
void ExpectDateOrNone(string_view column, string_view text);
Json WithUnknownStatAsNone(const Json& row);

}
