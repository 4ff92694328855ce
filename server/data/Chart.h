#pragma once
#include "server/data/Normal.h"

namespace BackendData::Base {

// A design table: rows that the designers edit. Inside a table's class, the other tables are ::Chart::Name.
class Chart : public Normal {
public:
    const string& GetChartFileName() const { return name; }
    // Replaces all rows. A fault throws, naming table, row, column and value, and the table stays as it was.
    virtual void LoadChartDataTemplate(const Json& rows) = 0;

protected:
    virtual void Loaded() {}  // for what a table works out once from its rows
    [[noreturn]] void Refuse(size_t index, string_view fault) const;
};

// Which row answers when several have the same key.
enum class SameKey { FirstWins, LastWins, Refused };

// Rows in the designers' order, found by the column `key`. A row that is more than its columns has a Read of its own.
template <class Item, auto key, SameKey sameKey = SameKey::FirstWins> class Table : public Chart {
    using Column = std::remove_cvref_t<decltype(std::declval<Item>().*key)>;

public:
    using Key = std::conditional_t<std::is_same_v<Column, string>, string_view, Column>;

    const vector<Item>& List() const { return _list; }
    Found<const Item> GetItem(Key id) const {
        auto entry = std::partition_point(_index.begin(), _index.end(), [id](auto& each) { return each.id < id; });
        if (entry != _index.end() && entry->id == id) return {entry->row, {}};
        return {nullptr, name + " " + TextOf(id)};
    }

    void LoadChartDataTemplate(const Json& rows) final {
        if (!rows.IsList()) throw std::runtime_error(name + ": the table is no list of rows");
        vector<Item> list(rows.size());
        for (size_t i = 0; i < list.size(); ++i) {
            try {
                Read(rows[i], list[i]);
            } catch (const std::exception& error) {
                Refuse(i, error.what());
            }
        }
        _index = IndexOf(list);
        _list = std::move(list);
        Loaded();
    }

protected:
    // The first, or the last, row that `is` accepts. These walk the table.
    Found<const Item> First(auto is) const {
        for (const Item& row : _list)
            if (is(row)) return {&row, {}};
        return None();
    }
    Found<const Item> Last(auto is) const {
        for (size_t i = _list.size(); i-- > 0;)
            if (is(_list[i])) return {&_list[i], {}};
        return None();
    }
    Found<const Item> LastRow() const { return _list.empty() ? None() : Found<const Item>(&_list.back(), {}); }
    Found<const Item> None() const { return {nullptr, "such " + name}; }
    Key HighestKey() const { return _index.empty() ? Key{} : _index.back().id; }

private:
    struct Entry {
        Key id;
        const Item* row;
    };
    static string TextOf(Key id) {
        if constexpr (Enum<Key>) return ToText(id);
        else return Text("{0}", id);
    }
    vector<Entry> IndexOf(const vector<Item>& list) const {
        vector<Entry> index;
        for (const Item& row : list) index.push_back({row.*key, &row});
        if (sameKey == SameKey::LastWins) std::reverse(index.begin(), index.end());
        std::stable_sort(index.begin(), index.end(), [](auto& a, auto& b) { return a.id < b.id; });
        for (size_t i = 1; sameKey == SameKey::Refused && i < index.size(); ++i)
            if (index[i].id == index[i - 1].id)
                Refuse(index[i].row - list.data(), Text("{0}: '{1}' is in row {2} already", ColumnsOf<Item>()[0].name,
                                                        TextOf(index[i].id), index[i - 1].row - list.data() + 1));
        return index;
    }

    vector<Item> _list;
    vector<Entry> _index;  // by key
};

// A table that refuses a second row with the same key. The key is its first column.
template <class Item, auto key> using UniqueTable = Table<Item, key, SameKey::Refused>;

}
