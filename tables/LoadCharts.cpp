/*
 * Loads every fetched table from its CSV. Catching inside the loop lets the others load after one
 * fails, and its message is kept.
 */
#include "server/data/ChartRegistry.h"
#include "services/Csv.h"
#include "tables/BackendChart.h"

vector<string> LoadCharts(const string& folder) {
    vector<string> faults;
    for (auto table : Chart::Fetched()) {
        try {
            table->LoadChartDataTemplate(Csv::Read(Text("{0}/{1}.csv", folder, table->name)));
        } catch (const std::exception& error) {
            faults.push_back(error.what());
        }
    }
    return faults;
}
