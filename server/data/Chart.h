#pragma once
#include "server/data/Normal.h"

namespace BackendData::Base {

// A design table: rows that the designers edit. Inside a table's class, the other tables are ::Chart::Name.
class Chart : public Normal {
public:
    bool takesEnumNumbers = false;  // in a cell, in place of a member's name

    const string& GetChartFileName() const { return name; }
    // Replaces all rows. A fault throws, naming table, row, column and value, and the table stays as it was.
    virtual void LoadChartDataTemplate(const Json& rows) = 0;

    // Nothing in the game calls these yet.

    // None, with a warning, while there is no such picture.
    static std::optional<Sprite> AddOrGetImageDictionary(Map<string, Sprite>& imageDictionary, string_view imagePath,
                                                         string_view imageName);

protected:
    // A spreadsheet cannot leave a column out of one row: an empty cell stands for that.
    static Json WithoutEmptyOptions(const Json& row, const vector<Column>& columns);
    [[noreturn]] void Refuse(size_t index, string_view fault) const;
};

// Rows in the designers' order. A row that is more than its columns has a Read of its own beside it.
template <class Item> class Rows : public Chart {
public:
    const vector<Item>& List() const { return _list; }

    void LoadChartDataTemplate(const Json& rows) final {
        if (!rows.IsList()) throw std::runtime_error(name + ": the table is no list of rows");
        vector<Item> list(rows.size());
        AtEnd restore = [before = std::exchange(EnumNames::takesNumbers, takesEnumNumbers)] {
            EnumNames::takesNumbers = before;
        };
        for (size_t i = 0; i < list.size(); ++i) {
            try {
                Read(WithoutEmptyOptions(rows[i], ColumnsOf<Item>()), list[i]);
            } catch (const std::exception& error) {
                Refuse(i, error.what());
            }
        }
        Index(list);
        _list = std::move(list);
    }

protected:
    virtual void Index(const vector<Item>&) {}  // the new rows, which stay where they are; it may still refuse them

    // These walk the table.
    Found<const Item> First(auto is) const {
        for (const Item& row : _list)
            if (is(row)) return Answer(&row);
        return Answer(nullptr);
    }
    Found<const Item> Last(auto is) const {
        for (size_t i = _list.size(); i-- > 0;)
            if (is(_list[i])) return Answer(&_list[i]);
        return Answer(nullptr);
    }
    Found<const Item> LastRow() const { return Answer(_list.empty() ? nullptr : &_list.back()); }
    Found<const Item> Answer(const Item* row) const { return {row, row ? "" : "such " + name}; }

private:
    vector<Item> _list;
};

// Which row answers when several have the same key.
enum class SameKey { FirstWins, LastWins, Refused };

// Rows that are found by the column `key`.
template <class Item, auto key, SameKey sameKey = SameKey::FirstWins> class Table : public Rows<Item> {
    using Cell = std::remove_cvref_t<decltype(std::declval<Item>().*key)>;

public:
    using Key = std::conditional_t<std::is_same_v<Cell, string>, string_view, Cell>;

    Found<const Item> GetItem(Key id) const {
        auto entry = std::lower_bound(_index.begin(), _index.end(), id, [](auto& a, Key b) { return a.first < b; });
        if (entry != _index.end() && entry->first == id) return {&this->List()[entry->second], {}};
        return {nullptr, this->name + ' ' + TextOf(id)};
    }

protected:
    Key HighestKey() const { return _index.empty() ? Key{} : _index.back().first; }

private:
    using Places = vector<std::pair<Key, int>>;

    static string TextOf(Key id) {
        if constexpr (Enum<Key>) return ToText(id);
        else if constexpr (std::is_integral_v<Key>) return std::to_string(id);
        else return string(id);
    }
    void Index(const vector<Item>& list) final {
        Places all, index;
        for (const Item& row : list) all.emplace_back(row.*key, int(all.size()));
        std::sort(all.begin(), all.end());
        for (auto [id, place] : all) {
            if (index.empty() || index.back().first != id) index.emplace_back(id, place);
            else if (sameKey == SameKey::LastWins) index.back().second = place;
            else if (sameKey == SameKey::Refused)
                this->Refuse(place, Text("{0}: '{1}' is in row {2} already", ColumnsOf<Item>()[0].name, TextOf(id),
                                         index.back().second + 1));
        }
        _index = std::move(index);
    }

    Places _index;  // sorted by key
};

// A table that refuses a second row with the same key. The key is its first column.
template <class Item, auto key> using UniqueTable = Table<Item, key, SameKey::Refused>;

}
