/*
 * Declares the rows of the partner draw, one share for each ItemID, and their global handle.
 */
#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::PartnerRandom {

ROW(Item, int ItemID; float Freq01;);

// The partner summon: shares of 100.
class Manager : public Base::UniqueTable<Item, &Item::ItemID> {};

}
namespace Chart {
inline Ref<BackendData::Chart::PartnerRandom::Manager> PartnerRandom;
}
