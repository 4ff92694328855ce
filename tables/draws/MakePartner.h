#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::MakePartner {

ROW(Item,
    string Grade;
    int ItemID;
    float Freq01;
);

// Crafting a partner: shares of 100 within each grade.
class Manager : public Base::Rows<Item> {};

}
namespace Chart {
inline Ref<BackendData::Chart::MakePartner::Manager> MakePartner;
}
