#include "server/data/Chart.h"

namespace BackendData::Base {

Json Chart::WithoutEmptyOptions(const Json& row, const vector<Column>& columns) {
    std::optional<Json> copy;
    for (auto& [column, isRequired] : columns) {
        if (isRequired || !row.Has(column) || !row[column].Text().empty()) continue;
        if (!copy) copy = row.Copy();
        copy->Remove(column);
    }
    return copy.value_or(row);
}

void Chart::Refuse(size_t index, string_view fault) const {
    throw std::runtime_error(Text("{0}, row {1}: {2}", name, index + 1, fault));
}

}
