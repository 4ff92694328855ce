#pragma once
#include "core/defs/Items.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::Item {

ROW(Cells,
    int ItemID;
    string ItemName;
    string ItemDetail;
    Sprite ItemSprite;
    string Grade;
    float UIItemSize;
    Define::ItemType ItemType;
    vector<int> ArrayItem;  // what a bundle grants
    bool IsGetReward;  // listed among the rewards of a purchase
);
struct Item : Cells {
    Map<string, float> ItemStat;  // no column fills it
};
void Read(const Json& from, Item& to);

// Everything that a player can own, by its item number.
class Manager : public Base::UniqueTable<Item, &Item::ItemID> {};

}
namespace Chart {
inline Ref<BackendData::Chart::Item::Manager> Item;
}
