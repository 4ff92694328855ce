#pragma once
#include "core/defs/Stages.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::StageInfo {

ROW(Item,
    ::StageType StageType;
    string StageName;
    int SpawnCount;
    int PlayTime;
    int NeedItem;  // the key that an entry spends
    int MaxLevel;
);

// The kinds of stage: farming, boss, each dungeon.
class Manager : public Base::Table<Item, &Item::StageType> {
public:
    Found<const Item> GetItemByDungeonType(string_view dungeonName) const {
        return First([&](const Item& item) { return ToText(item.StageType) == dungeonName; });
    }
};

}
namespace Chart {
inline Ref<BackendData::Chart::StageInfo::Manager> StageInfo;
}
