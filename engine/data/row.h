#pragma once
#include <stdexcept>

#include "engine/base/date.h"
#include "engine/base/parse.h"
#include "engine/data/json.h"
#include "engine/data/live.h"

// ROW(SkillData, int SkillID; int64_t SkillCount = 0;) is a struct that is read from, and written to, columns of its
// fields' names, in their order. A field with a default may be missing. ENUMs and ROWs of its own may stand in it.
// This is reflection by text: the macro keeps its own arguments as the string Columns, from which the names are parsed,
// and a structured binding reaches the fields. 64 fields are the limit.
#define ROW(Name, ...)                                                      \
    struct Name {                                                           \
        __VA_ARGS__                                                         \
        [[maybe_unused]] static constexpr std::string_view RowName = #Name; \
        static constexpr std::string_view Columns = #__VA_ARGS__;           \
    }
#define COLUMN(name)  // behind a field: its column, where that bears another name

struct Column {
    string name;
    bool isRequired;
};
vector<Column> ReadColumns(string_view columns);

template <class T> concept Row = requires { T::Columns; };

constexpr void EachField(string_view columns, auto each) {
    int depth = 0;
    size_t begin = 0;
    for (size_t i = 0; i < columns.size(); ++i) {
        char c = columns[i];
        depth += (c == '(' || c == '{' || c == '<') - (c == ')' || c == '}' || c == '>');
        if (c != ';' || depth) continue;
        while (columns[begin] == ' ') ++begin;
        string_view field = columns.substr(begin, i - begin);
        if (!field.starts_with("ENUM(") && !field.starts_with("ROW(")) each(field);
        begin = i + 1;
    }
}
constexpr size_t CountFields(string_view columns) {
    size_t count = 0;
    EachField(columns, [&](string_view) { ++count; });
    return count;
}

// each(all fields of the row). The language has no loop over them: one line for each number.
template <Row T> auto WithFields(T& row, auto each) {
    constexpr size_t count = CountFields(T::Columns);
    static_assert(count > 0 && count <= 64, "a ROW has 1 to 64 fields: for more, add an EIGHT below");
#define FIELDS(number, ...)            \
    if constexpr (count == (number)) { \
        auto& [__VA_ARGS__] = row;     \
        return each(__VA_ARGS__);      \
    }
#define EIGHT(before, name, ...)                                                                  \
    FIELDS(before + 1, __VA_ARGS__ name##1)                                                       \
    FIELDS(before + 2, __VA_ARGS__ name##1, name##2)                                              \
    FIELDS(before + 3, __VA_ARGS__ name##1, name##2, name##3)                                     \
    FIELDS(before + 4, __VA_ARGS__ name##1, name##2, name##3, name##4)                            \
    FIELDS(before + 5, __VA_ARGS__ name##1, name##2, name##3, name##4, name##5)                   \
    FIELDS(before + 6, __VA_ARGS__ name##1, name##2, name##3, name##4, name##5, name##6)          \
    FIELDS(before + 7, __VA_ARGS__ name##1, name##2, name##3, name##4, name##5, name##6, name##7) \
    FIELDS(before + 8, __VA_ARGS__ name##1, name##2, name##3, name##4, name##5, name##6, name##7, name##8)
#define ALL(name) name##1, name##2, name##3, name##4, name##5, name##6, name##7, name##8,
    EIGHT(0, a)
    EIGHT(8, b, ALL(a))
    EIGHT(16, c, ALL(a) ALL(b))
    EIGHT(24, d, ALL(a) ALL(b) ALL(c))
    EIGHT(32, e, ALL(a) ALL(b) ALL(c) ALL(d))
    EIGHT(40, f, ALL(a) ALL(b) ALL(c) ALL(d) ALL(e))
    EIGHT(48, g, ALL(a) ALL(b) ALL(c) ALL(d) ALL(e) ALL(f))
    EIGHT(56, h, ALL(a) ALL(b) ALL(c) ALL(d) ALL(e) ALL(f) ALL(g))
#undef FIELDS
#undef EIGHT
#undef ALL
}

template <Row T> const vector<Column>& ColumnsOf() {
    static const vector<Column> columns = ReadColumns(T::Columns);
    return columns;
}

// Reads one part of a whole. An error says which: "SkillList: entry 3: SkillLevel: 'x' is no whole number".
[[noreturn]] void RefusePart(string_view name, const std::exception& error);
[[noreturn]] void RefusePart(size_t index, const std::exception& error);
void ReadPart(const auto& place, auto read) {
    try {
        read();
    } catch (const std::exception& error) {
        RefusePart(place, error);
    }
}
void ExpectList(const Json& value);
void ExpectRecord(const Json& value);

inline void Read(const Json& from, auto& to) { Parse(from.Text(), to); }
inline void Read(const Json& from, Json& to) { to = from; }
inline void Read(const Json& from, string& to) { to = from.IsNull() ? "" : from.Text(); }
template <Row T> void Read(const Json& from, T& to);
template <class T> void Read(const Json& from, vector<T>& to) {  // a design table writes 3,5,8
    if constexpr (requires(T each) { Parse("", each); })
        if (!from.IsList()) return Parse(from.Text(), to);
    ExpectList(from);
    to.clear();
    for (size_t i = 0; i < from.size(); ++i) ReadPart(i, [&] { Read(from[i], to.emplace_back()); });
}
template <class T> void Read(const Json& from, Live<T>& to) {
    ExpectList(from);
    to = {};
    for (size_t i = 0; i < from.size(); ++i) ReadPart(i, [&] { Read(from[i], to.Add()); });
}
template <class Key, class T> void Read(const Json& from, Map<Key, T>& to) {
    ExpectRecord(from);
    to.Clear();
    for (auto& member : from.Members())
        ReadPart(member.first, [&] {
            Key key;
            Parse(member.first, key);
            Read(member.second, Enum<Key> ? to[key] : to.Append(key));  // a member has a name and a number
        });
}

// One loop serves all rows, and one function all fields of a type: a hundred tables still compile in seconds.
struct FieldToRead {
    void* field;
    void (*read)(const Json& from, void* field);
};
template <class T> void ReadField(const Json& from, void* field) { Read(from, *static_cast<T*>(field)); }
void ReadFields(const Json& from, const vector<Column>& columns, std::initializer_list<FieldToRead> fields);
template <Row T> void Read(const Json& from, T& to) {
    WithFields(to, [&]<class... Field>(Field&... fields) {
        ReadFields(from, ColumnsOf<T>(), {{&fields, ReadField<Field>}...});
    });
}

inline Json Write(Json value) { return value; }
inline Json Write(DateTime value) { return value.ToString(); }
template <Enum T> Json Write(T value) { return ToText(value); }
template <Row T> Json Write(const T& from);
template <class Key, class T> Json Write(const Map<Key, T>& from);
template <class List> requires std::is_same_v<List, vector<typename List::value_type>> ||
                               std::is_same_v<List, Live<typename List::value_type>>
Json Write(const List& from) {
    Json list = Json::List();
    for (auto& each : from) list.Add(Write(each));
    return list;
}
template <class Key, class T> Json Write(const Map<Key, T>& from) {
    Json record = Json::Record(from.size());
    for (auto& [key, value] : from) record.Append(Write(key).Text(), Write(value));
    return record;
}

struct FieldToWrite {
    const void* field;
    Json (*write)(const void* field);
};
template <class T> Json WriteField(const void* field) { return Write(*static_cast<const T*>(field)); }
Json WriteFields(const vector<Column>& columns, std::initializer_list<FieldToWrite> fields);
template <Row T> Json Write(const T& from) {
    return WithFields(from, []<class... Field>(const Field&... fields) {
        return WriteFields(ColumnsOf<T>(), {{&fields, WriteField<Field>}...});
    });
}

// What a look-up has found. It tests as none; to read none is an error that names what was asked for.
template <class T> class Found {
public:
    Found(T* row, string missing) : _row(row), _missing(std::move(missing)) {}
    operator T*() const { return _row; }
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (!_row) throw std::out_of_range("there is no " + _missing);
        return *_row;
    }

private:
    T* _row;
    string _missing;
};

// The first row whose first column is the key.
template <class Rows> auto FindRow(Rows& rows, const auto& key, string_view name = Rows::value_type::RowName) {
    using T = std::remove_reference_t<decltype(*rows.begin())>;
    for (T& row : rows) {
        bool is = false;
        WithFields(row, [&](auto& first, auto&...) { is = first == key; });
        if (is) return Found<T>(&row, {});
    }
    return Found<T>(nullptr, Text("{0} {1}", name, Write(key).Text()));
}
