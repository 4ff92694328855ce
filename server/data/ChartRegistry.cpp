/*
 * Owns the tables in one list, and keeps plain pointers to those for the loading scene in another,
 * in order of creation.
 */
#include "server/data/ChartRegistry.h"

#include "server/data/AllChart.h"

namespace Chart {

static vector<Owned> tables;
static vector<BackendData::Base::Chart*> fetched;

const vector<BackendData::Base::Chart*>& Fetched() { return fetched; }

BackendData::Base::Chart& Keep(Owned table, string_view name, Fetch fetch) {
    table->name = name;
    if (fetch == Fetch::AtStart) fetched.push_back(table.get());
    return *tables.emplace_back(std::move(table));
}

void DestroyAll() {
    // These point into the tables, so they go first.
    fetched.clear();
    tables.clear();
    static std::optional<AllChart> list;
    ChartInfo = &list.emplace();
}

}
