#pragma once
#include <memory>

#include "engine/base/words.h"

// A list whose entries stay where they are: one that was handed out is still the same after the list has grown or
// been sorted, and a loop over it may append to it. Entries end with the last list that has them.
template <class T> class Live {
    using Entries = vector<std::shared_ptr<T>>;

    template <class Entry> struct Cursor {
        using value_type = T;
        using difference_type = ptrdiff_t;
        const Entries* entries = nullptr;
        size_t index = 0;

        Entry& operator*() const { return *(*entries)[index]; }
        Cursor& operator++() {
            ++index;
            return *this;
        }
        Cursor operator++(int) { return {entries, index++}; }
        bool operator==(const Cursor&) const = default;
    };

public:
    using value_type = T;

    Live() = default;
    Live(std::initializer_list<T> entries) {
        for (const T& entry : entries) Add(entry);
    }
    Live(const Live& other) {
        for (const T& entry : other) Add(entry);
    }
    Live(Live&&) = default;
    Live& operator=(Live other) {
        _entries.swap(other._entries);
        return *this;
    }

    Live Share() {  // another list of these very entries, where a copy has entries of its own
        Live shared;
        shared._entries = _entries;
        return shared;
    }

    T& Add(T entry = {}) { return *_entries.emplace_back(new T(std::move(entry))); }
    template <class Key>
    void SortBy(Key T::* key) {  // made for a sorted list that has grown; equal ones keep their order
        auto isBefore = [key](auto& a, auto& b) { return *a.*key < *b.*key; };
        auto first = _entries.begin(), last = _entries.end();
        for (auto it = std::is_sorted_until(first, last, isBefore); it != last; ++it)
            std::rotate(std::upper_bound(first, it, *it, isBefore), it, it + 1);
    }

    bool empty() const { return _entries.empty(); }
    size_t size() const { return _entries.size(); }
    T& operator[](size_t index) { return *_entries[index]; }
    const T& operator[](size_t index) const { return *_entries[index]; }
    Cursor<T> begin() { return {&_entries, 0}; }
    Cursor<T> end() { return {&_entries, size()}; }
    Cursor<const T> begin() const { return {&_entries, 0}; }
    Cursor<const T> end() const { return {&_entries, size()}; }

private:
    Entries _entries;
};
