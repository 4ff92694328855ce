#pragma once
#include "core/defs/Items.h"

namespace BackendData::Chart {

ROW(RewardItemClass,
    Define::RewardItemType RewardItemType COLUMN(Type);
    int Id;
    float Count;
);
// A cell holds [{"Type":"Item","Id":5002,"Count":100}, ...], or nothing.
void Read(const Json& cell, vector<RewardItemClass>& to);

}
