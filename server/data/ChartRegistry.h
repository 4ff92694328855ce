#pragma once
#include "server/data/Chart.h"

// The owner of all design tables. CreateCharts() of tables/BackendChart.h fills it.
namespace Chart {

const vector<BackendData::Base::Chart*>& Fetched();  // what the loading scene loads, in this order

enum class Fetch { AtStart, Never };
void Keep(std::unique_ptr<BackendData::Base::Chart> table, Fetch fetch);
template <class T> void Create(Ref<T>& table, string_view name, Fetch fetch = Fetch::AtStart) {
    auto created = std::make_unique<T>();
    created->name = name;
    table = created.get();
    Keep(std::move(created), fetch);
}
void DestroyAll();

}
