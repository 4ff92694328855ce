#pragma once
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::SoleStat {

ROW(Item,
    int ItemID;
    string RuneName = "";
    string RuneIconName = "";
    bool LeftArrow;
    bool MiddleArrow;
    bool RightArrow;
    int BigNum;  // its branch, from 1
    string Grade;
    Define::StatType StatType = {};
    float StatValue = 0;
    float StatLevelUpValue = 0;
    float NeedLevelUpCount = 0;
    int EnchantLevelMax = 0;
    int NeedLevel = 0;  // rune points that open it
    int MaxLevel = 0;  // rune points that fill its bar
);

// The rune tree, in the order in which it is laid out.
class Manager : public Base::Table<Item, &Item::ItemID> {
public:
    float GetNeedLevelUpCount(int itemID, int nextLevel) const {  // without a row, more than anybody has
        auto item = GetItem(itemID);
        return item ? item->NeedLevelUpCount * float(nextLevel) : std::numeric_limits<float>::max();
    }
    int GetEnchantMaxLevel(int itemID) const {
        auto item = GetItem(itemID);
        return item ? item->EnchantLevelMax : 0;
    }
    bool IsOpenAt(int itemID, int64_t runePoints) const {
        return All(List(), [&](const Item& item) { return item.ItemID != itemID || item.NeedLevel <= runePoints; });
    }
};

}
namespace Chart {
inline Ref<BackendData::Chart::SoleStat::Manager> SoleStat;
}
