#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::TreasureRandom {

ROW(Item, int ItemID; float Freq01;);

// The treasure draw: shares of 100. It is never fetched, so the draw finds it empty and must refuse.
class Manager : public Base::UniqueTable<Item, &Item::ItemID> {
public:
    // Nothing in the game calls these yet.
    Found<const Item> GetTreasureItem(int id) const { return GetItem(id); }
};

}
namespace Chart {
inline Ref<BackendData::Chart::TreasureRandom::Manager> TreasureRandom;
}
