/*
 * Holds the spirit stats, found by id or by stat type, and works out their values and the levels
 * that open skill sockets.
 */
#pragma once
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::Pagi {

// The highest int is the default for the last three sockets, so one without a level of its own
// stays out of reach.
constexpr int never = std::numeric_limits<int>::max();

ROW(Item,
    int PagiStatID;
    string StatName;
    int MaxLevel;
    double StatValue;
    double PlusLevelStatValue;  // for each squared level
    Define::StatType StatType;
    int NeedItemID;
    float NeedCount;
    float AddNeedCount = std::numeric_limits<float>::max();
    int FirstSocketLevel;
    int SecondSocketLevel;
    int ThirdSocketLevel;
    int FourSocketLevel = never;
    int FiveSocketLevel = never;
    int SixSocketLevel = never;
);
void Read(const Json& from, Item& to);

// The spirit stats. Row 1 also says at which total spirit level each skill socket opens.
class Manager : public Base::Table<Item, &Item::PagiStatID> {
public:
    // GetSocketLevel lists this many columns by hand, so the two must change together.
    static constexpr int socketCount = 6;

    int GetSocketLevel(int socketNum) const;  // counted from 1
    using Table::GetItem;
    // This overload would hide the lookup by id without the using line above.
    Found<const Item> GetItem(Define::StatType type) const {
        return First([type](const Item& item) { return item.StatType == type; });
    }
    // With 5 and 0.5, level 4 gives 5 + 0.5 * 16 = 13. The level becomes a double before it is
    // squared, so the product cannot overflow int.
    double GetStatValue(int id, int level) const {
        auto item = GetItem(id);
        return item ? item->StatValue + item->PlusLevelStatValue * (double(level) * level) : 0;
    }
};

}
namespace Chart {
inline Ref<BackendData::Chart::Pagi::Manager> Pagi;
}
