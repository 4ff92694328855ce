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

namespace Util {

// Nothing in the game calls these yet.
inline bool GetChanceHundred_Percentage(int percent) { return percent >= Random::Range(1, 101); }

// Of a fraction. No chance is less than 1 %, not even 0.
inline bool GetThisChanceResult(float chance) {
    return std::max(chance, 0.01f) * 10000 >= float(Random::Range(1, 10001));
}
inline bool GetThisChanceResult_Percentage(float percent) {
    return std::max(percent, 0.01f) / 100 * 10000 >= float(Random::Range(1, 10001));
}

}
