#include "engine/data/row.h"

vector<Column> ReadColumns(string_view columns) {
    vector<Column> all;
    EachField(columns, [&](string_view field) {
        size_t value = field.find_first_of("={");
        size_t other = field.find(" COLUMN(");
        string_view name = field.substr(0, std::min(value, other));
        if (other != field.npos) name = field.substr(other + 8, field.find(')', other) - other - 8);
        while (name.ends_with(' ')) name.remove_suffix(1);
        all.push_back({string(name.substr(name.find_last_of(" *&>") + 1)), value == field.npos});
    });
    return all;
}
