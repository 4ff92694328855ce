#pragma once
#include "server/data/GameData.h"

namespace BackendData::GameData {

// A player's table whose data is one map, in a column that is named like the table. It has no local file.
template <class Key, class Value> class ColumnTable : public Base::GameData {
public:
    explicit ColumnTable(string_view table) { name = table; }

    const Map<Key, Value>& Dictionary() const { return _dictionary; }
    string_view GetColumnName() const override { return name; }
    Json GetParam() const override { return Json::Record({{name, Write(_dictionary)}}); }
    bool SetLocalDataToLocal() override { return true; }

protected:
    void Clear() override { _dictionary.Clear(); }
    void SetServerDataToLocal(const Json& column) override {
        Map<Key, Value> read;
        Read(column, read);
        _dictionary = std::move(read);
    }
    [[noreturn]] void RefuseLocalSave() const { throw std::logic_error(name + ": a local save is not implemented"); }

    Map<Key, Value> _dictionary;
};

}
