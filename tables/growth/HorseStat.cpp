/*
 * Computes what a horse stat gives, by the awakening formula or by the band that holds the asked
 * type.
 */
#include "tables/growth/HorseStat.h"

namespace BackendData::Chart::HorseStat {

float Item::GetAwakeStatValue(int level) const {
    // Only the constant changes at levels 100 and 200; the squared term keeps its factor.
    float constant = level < 100 ? UpStatValue_01 : level < 200 ? UpStatValue_02 : UpStatValue_03;
    return constant + float(level) * float(level) * BaseStatValue_01;
}

float Item::GetStatValue(Define::StatType type, int level, int horseRank) const {
    if (Upgrade != 0) return type == StatType_01 ? GetAwakeStatValue(level) : 0;
    auto band = [&](int index, float base, float up) {
        // Band 1 needs horseRank 2 and counts from level 100, so level 150 gives base + 50 * up.
        return horseRank > index ? base + up * float(level - 100 * index) : 0;
    };
    if (type == StatType_01) return band(0, BaseStatValue_01, UpStatValue_01);
    if (type == StatType_02) return band(1, BaseStatValue_02, UpStatValue_02);
    return type == StatType_03 ? band(2, BaseStatValue_03, UpStatValue_03) : 0;
}

}
