#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::SkillPrayRandom {

ROW(Item,
    string SkillGrade;
    int MinCount;
    int MaxCount;  // included
    int ConsumeCount;
);

// What an offering of spare skills takes, and the points it gives.
class Manager : public Base::Table<Item, &Item::SkillGrade> {};

}
namespace Chart {
inline Ref<BackendData::Chart::SkillPrayRandom::Manager> SkillPrayRandom;
}
