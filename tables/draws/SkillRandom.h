/*
 * Declares the rows of the skill draw, one share for each ItemID, and their global handle.
 */
#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::SkillRandom {

ROW(Item, int ItemID; float Freq01;);

// The skill summon: shares of 100.
class Manager : public Base::UniqueTable<Item, &Item::ItemID> {};

}
namespace Chart {
inline Ref<BackendData::Chart::SkillRandom::Manager> SkillRandom;
}
