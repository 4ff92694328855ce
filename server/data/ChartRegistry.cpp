#include "server/data/ChartRegistry.h"

namespace Chart {

static vector<std::unique_ptr<BackendData::Base::Chart>> tables;
static vector<BackendData::Base::Chart*> fetched;

const vector<BackendData::Base::Chart*>& Fetched() { return fetched; }

void Keep(std::unique_ptr<BackendData::Base::Chart> table, Fetch fetch) {
    if (fetch == Fetch::AtStart) fetched.push_back(table.get());
    tables.push_back(std::move(table));
}

void DestroyAll() {
    fetched.clear();
    tables.clear();
}

}
