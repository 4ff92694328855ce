#pragma once

// An id without a design row stays in the player's record, for the row may come back, but nothing counts it.
// This says so in the log, once.
void LogMissingRow(string_view table, int id);
auto CheckRow(const auto& table, int id) {  // the row, which may be none
    auto row = table->GetItem(id);
    if (!row) LogMissingRow(table->name, id);
    return row;
}
template <class Value> void CheckRows(const auto& table, const Map<int, Value>& byID) {
    for (auto& [id, value] : byID) CheckRow(table, id);
}
template <class Entry> void CheckRows(const auto& table, const Live<Entry>& entries, int Entry::* id) {
    for (auto& entry : entries) CheckRow(table, entry.*id);
}

void LogRareGain(int itemID, int64_t count);  // to the service's log, for the test account alone
