#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::EventPost {

ROW(Item,
    int EventPostID;
    vector<int> Components;
    vector<float> ComponentsCount;
);
void Read(const Json& from, Item& to);

// Bundles that a mail may carry under one number.
class Manager : public Base::Table<Item, &Item::EventPostID> {};

}
namespace Chart {
inline Ref<BackendData::Chart::EventPost::Manager> EventPost;
}
