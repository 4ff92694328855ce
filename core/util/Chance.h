#pragma once

namespace Extension {

template <class T> void Shuffle(vector<T>& list) {
    for (int n = int(list.size()); n > 1; --n) std::swap(list[Random::Range(0, n)], list[n - 1]);
}

}

namespace Define::Util {

// How often each was drawn, in the order of their first appearance.
inline Map<int, int> ConvertListToFrequencyDictionary(const vector<int>& list) {
    Map<int, int> counts;
    for (int each : list) ++counts[each];
    return counts;
}

}
