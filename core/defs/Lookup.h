#pragma once

// A fixed table. A key without an entry answers the empty value: no text, white, 0.
template <class Key, class Value> class Lookup {
public:
    Lookup(std::initializer_list<std::pair<Key, Value>> entries) : _entries(entries) {}

    const Value& operator[](Key key) const {
        const Value* value = _entries.Find(key);
        return value ? *value : _empty;
    }
    bool Contains(Key key) const { return _entries.Contains(key); }
    auto begin() const { return _entries.begin(); }
    auto end() const { return _entries.end(); }

private:
    Map<Key, Value> _entries;
    Value _empty{};
};
