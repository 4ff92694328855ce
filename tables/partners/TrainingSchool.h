#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::TrainingSchool {

ROW(Item,
    int Level;
    float NeedPoint;  // of the country's training good, for the next level
    int GetPoint;
    float CompTime;  // seconds
    int NeedLevelSumPoint;  // levels of the country's partners
);

// The levels of the four regional schools.
class Manager : public Base::Table<Item, &Item::Level> {
public:
    Found<const Item> FindItem(int level) const { return GetItem(level); }
};

}
namespace Chart {
inline Ref<BackendData::Chart::TrainingSchool::Manager> TrainingSchool;
}
