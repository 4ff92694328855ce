#pragma once
#include "server/data/Chart.h"

// The owner of all design tables. CreateCharts() of tables/BackendChart.h fills it.
namespace Chart {

const vector<BackendData::Base::Chart*>& Fetched();  // what the loading scene loads, in this order

enum class Fetch { AtStart, Never };
using Owned = std::unique_ptr<BackendData::Base::Chart>;
template <class T> Owned New();  // undefined? The Charts.cpp of its folder lacks its CHART line
BackendData::Base::Chart& Keep(Owned table, string_view name, Fetch fetch);
template <class T> void Create(Ref<T>& table, string_view name, Fetch fetch = Fetch::AtStart) {
    table = static_cast<T*>(&Keep(New<T>(), name, fetch));
}
void DestroyAll();  // and begins anew with an empty ChartInfo

}

// Compiles the reading of one table. All of them in one file would take half a minute.
#define CHART(Name)                                                            \
    template <> Chart::Owned Chart::New<BackendData::Chart::Name::Manager>() { \
        return Owned(new BackendData::Chart::Name::Manager);                   \
    }                                                                          \
    static_assert(true)
