#include "devtools/content/Design.h"

#include "core/defs/Display.h"
#include "server/data/ChartRegistry.h"
#include "services/Csv.h"
#include "tables/BackendChart.h"

namespace Content {

Design::Design(const string& folder) {
    CreateCharts();
    for (auto chart : Chart::Fetched()) {
        try {
            Load(chart->name, Csv::Read(Text("{0}/{1}.csv", folder, chart->name)));
        } catch (const std::exception& error) {
            _refusals[chart->name] = error.what();
        }
    }
}

void Design::Load(string_view table, const Json& rows) {
    Sheet& sheet = _sheets[table] = {Text("{0}.csv", table)};
    for (const Json& row : rows.Items()) {
        auto& cells = sheet.cells.emplace_back();
        for (auto& [column, cell] : row.Members()) {
            if (sheet.cells.size() == 1) sheet.columns.push_back(column);
            cells.push_back(cell.Text());
        }
    }
    _refusals.Remove(table);
    try {
        for (auto chart : Chart::Fetched())
            if (chart->name == table) chart->LoadChartDataTemplate(rows);
        if (sheet.cells.empty()) _refusals[table] = sheet.file + " has no rows";
    } catch (const std::exception& error) {
        _refusals[table] = error.what();
    }
}

Rows Design::operator[](string_view table) {
    if (Sheet* sheet = _sheets.Find(table)) return Rows(*sheet);
    throw std::logic_error(Text("there is no table {0}", table));
}

vector<string> Design::Check() {
    vector<string> faults;
    for (auto& [table, refusal] : _refusals) faults.push_back(refusal);
    if (!faults.empty()) return faults;

    for (auto family : {CheckBasics, CheckBattle, CheckGrowth, CheckSkills, CheckEquipment, CheckPartners, CheckDraws,
                        CheckQuests, CheckShop, CheckEvents}) {
        try {
            family(*this);
        } catch (const std::exception& error) {
            faults.push_back(error.what());
        }
    }
    for (auto& [table, sheet] : _sheets)
        for (auto& fault : std::exchange(sheet.faults, {})) faults.push_back(fault);
    return faults;
}

Values TitledStats() {
    vector<string> titled;
    for (auto& member : NamesOf(Define::StatType{}).members)
        if (!Define::StatStatTitle[Define::StatType(member.value)].empty()) titled.push_back(member.name);
    return {titled, "the stats that have a title"};
}

}
