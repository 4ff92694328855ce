#pragma once
#include "services/Csv.h"
#include "tables/BackendChart.h"
#include "tests/support/Running.h"

// Makes all design tables, with the rows of content/tables.
inline void LoadGameTables() {
    CreateCharts();
    for (const string& fault : LoadCharts(Files::DataFolder() + "/content/tables")) ADD_FAILURE() << fault;
}

template <class Item> auto EmptyCells() {
    if constexpr (requires { typename Item::Cells; }) return typename Item::Cells{};
    else return Item{};
}

// Gives a table these rows, written as in its file. A test names only the columns it is about: the other required
// ones get the empty value of their field.
template <class Table> void Fill(const Ref<Table>& table, string_view csv) {
    using Item = std::remove_cvref_t<decltype(table->List()[0])>;
    Json rows = Csv::Parse(csv);
    for (Json row : rows.Items()) {
        auto fill = [&, column = ColumnsOf<Item>().begin()]<class Field>(const Field& field) mutable {
            auto& [name, isRequired] = *column++;
            if (!isRequired || row.Has(name)) return;
            if constexpr (Enum<Field>) row.Set(name, ToText(field));
            else if constexpr (std::is_same_v<Field, bool>) row.Set(name, "False");
            else row.Set(name, name == "RewardItem" ? "" : "0");
        };
        auto empty = EmptyCells<Item>();
        WithFields(empty, [&](auto&... fields) { (fill(fields), ...); });
    }
    table->LoadChartDataTemplate(rows);
}

// All design tables, empty.
class Tables : public Running {
protected:
    Tables() { CreateCharts(); }
};
