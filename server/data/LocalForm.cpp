#include "server/data/LocalForm.h"

namespace LocalForm {

static constexpr string_view prefix = "<", suffix = ">_field";

static Json EachOf(const Json& list, Json (*turn)(const Json&)) {
    Json turned = Json::List();
    for (auto& entry : list.Items()) turned.Add(turn(entry));
    return turned;
}

Json FromPlain(const Json& value) {
    if (value.IsList()) return EachOf(value, FromPlain);
    if (!value.IsRecord()) return value;
    Json record = Json::Record(2 * value.size());
    for (auto& [name, field] : value.Members()) record.Append(Text("{0}{1}{2}", prefix, name, suffix), field);
    for (auto& [name, field] : value.Members()) record.Append(name, field);
    return record;
}

Json ToPlain(const Json& value) {
    if (value.IsList()) return EachOf(value, ToPlain);
    if (!value.IsRecord()) return value;
    Json record = Json::Record(value.size());
    for (auto& [key, field] : value.Members()) {
        bool isStorage = key.starts_with(prefix) && key.ends_with(suffix);
        record.Set(isStorage ? key.substr(prefix.size(), key.size() - prefix.size() - suffix.size()) : key, field);
    }
    return record;
}

}
