#pragma once
// The words that every file uses.
#include <algorithm>
#include <cmath>
#include <cstdint>
#include <limits>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

using std::string, std::string_view, std::vector;

// Questions about a list.
template <class List, class Is> bool Any(List&& list, Is is) {
    for (auto& each : list)
        if (is(each)) return true;
    return false;
}
template <class List, class Is> bool All(List&& list, Is is) {
    for (auto& each : list)
        if (!is(each)) return false;
    return true;
}
template <class T, class Is> vector<const T*> Where(const vector<T>& list, Is is) {
    vector<const T*> found;
    for (const T& each : list)
        if (is(each)) found.push_back(&each);
    return found;
}

// Cuts off the fraction. What does not fit becomes the nearest that does, and what is no number 0.
template <class Whole> Whole Truncate(double value) {
    using Limits = std::numeric_limits<Whole>;
    if (std::isnan(value)) return 0;
    return value >= double(Limits::max())   ? Limits::max()
           : value <= double(Limits::min()) ? Limits::min()
                                            : Whole(value);
}

// A dictionary that keeps the order in which its keys came: order is data, in rows and on screens.
template <class Key, class Value> class Map {
public:
    Map() = default;
    Map(std::initializer_list<std::pair<Key, Value>> entries) : _entries(entries) {}

    template <class K> Value* Find(const K& key) {
        for (auto& entry : _entries)
            if (entry.first == key) return &entry.second;
        return nullptr;
    }
    template <class K> const Value* Find(const K& key) const { return const_cast<Map*>(this)->Find(key); }
    template <class K> Value& operator[](const K& key) {  // made when it is missing
        if (Value* value = Find(key)) return *value;
        return Append(Key(key));
    }
    Value& Append(Key key) { return _entries.emplace_back(std::move(key), Value{}).second; }  // one it does not have
    template <class K> Value Get(const K& key, Value otherwise = {}) const {
        const Value* value = Find(key);
        return value ? *value : otherwise;
    }
    template <class K> bool Contains(const K& key) const { return Find(key); }
    template <class K> bool Remove(const K& key) {
        return std::erase_if(_entries, [&](auto& entry) { return entry.first == key; });
    }
    bool empty() const { return _entries.empty(); }
    void Clear() { _entries.clear(); }
    size_t size() const { return _entries.size(); }
    auto begin() { return _entries.begin(); }
    auto end() { return _entries.end(); }
    auto begin() const { return _entries.begin(); }
    auto end() const { return _entries.end(); }

private:
    vector<std::pair<Key, Value>> _entries;
};
