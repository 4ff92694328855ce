#pragma once

// Values as the service sends them. A text that is no number throws.
namespace Util {

template <class T> T GetValue(const Json& data) {
    T value{};
    Parse(data.Text(), value);
    return value;
}
inline int GetInt(const Json& data) { return GetValue<int>(data); }
inline int64_t GetLong(const Json& data) { return GetValue<int64_t>(data); }
inline string GetString(const Json& data) { return data.Text(); }

// A row in its typed form: {"Level": {"N": "3"}}. A field without a column becomes 0, false or empty.
template <Row T> T ParseBackendData(const Json& json) {
    T row{};
    auto column = ColumnsOf<T>().begin();
    auto fill = [&]<class Field>(Field& field) {
        const string& name = column++->name;
        if constexpr (std::is_arithmetic_v<Field> || std::is_same_v<Field, string> || std::is_same_v<Field, DateTime>)
            ReadPart(name,
                     [&] { field = json.Has(name) ? GetValue<Field>(json[name].Members().at(0).second) : Field(); });
        else LogError("Wrong field type");
    };
    WithFields(row, [&](auto&... fields) { (fill(fields), ...); });
    return row;
}

}
