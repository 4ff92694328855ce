#pragma once

// Adds to what a player holds. It stops at the largest amount there is, and what is no number changes nothing.
template <class Whole> requires std::is_integral_v<Whole> void Gain(Whole& amount, std::type_identity_t<Whole> count) {
    using Limits = std::numeric_limits<Whole>;
    if (__builtin_add_overflow(amount, count, &amount)) amount = count > 0 ? Limits::max() : Limits::min();
}
inline void Gain(float& amount, float count) {
    constexpr float largest = std::numeric_limits<float>::max();
    if (!std::isnan(count)) amount = std::clamp(amount + count, -largest, largest);
}

// The entry whose first column is the id; it is appended when there is none.
template <class Entry> Entry& FindOrAddRow(Live<Entry>& entries, int id) {
    auto entry = FindRow(entries, id);
    return entry ? *entry : entries.Add({id});
}

// Adds up what `value` gives for each, in their order and in its type.
template <class List, class Value> auto Sum(const List& list, Value value) {
    std::remove_cvref_t<std::invoke_result_t<Value, const typename List::value_type&>> sum{};
    for (auto& each : list) Gain(sum, std::invoke(value, each));
    return sum;
}

// Lists of what was claimed or opened.
inline bool Holds(const vector<int>& ids, int id) { return std::ranges::find(ids, id) != ids.end(); }
inline bool AddOnce(vector<int>& ids, int id) {
    if (Holds(ids, id)) return false;
    ids.push_back(id);
    return true;
}
