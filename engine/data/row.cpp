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

void RefusePart(string_view name, const std::exception& error) {
    throw std::runtime_error(Text("{0}: {1}", name, error.what()));
}
void RefusePart(size_t index, const std::exception& error) { RefusePart(Text("entry {0}", index + 1), error); }

void ExpectList(const Json& value) {
    if (!value.IsList()) throw std::invalid_argument(Text("'{0:.40}' is no list", value.Text()));
}
void ExpectRecord(const Json& value) {
    if (!value.IsRecord()) throw std::invalid_argument(Text("'{0:.40}' is no record", value.Text()));
}

void ReadFields(const Json& from, const vector<Column>& columns, std::initializer_list<FieldToRead> fields) {
    ExpectRecord(from);
    auto column = columns.begin();
    for (auto& [field, read] : fields) {
        auto& [name, isRequired] = *column++;
        if (isRequired || from.Has(name)) ReadPart(name, [&] { read(from[name], field); });
    }
}

Json WriteFields(const vector<Column>& columns, std::initializer_list<FieldToWrite> fields) {
    Json record = Json::Record(columns.size());
    auto column = columns.begin();
    for (auto& [field, write] : fields) record.Append(column++->name, write(field));
    return record;
}
