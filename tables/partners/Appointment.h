#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::Appointment {

ROW(Item,
    int ItemID;
    string Name;
    int NeedRank;  // of the lord
    int NeedRannge;  // rank-ups of the partner
    int GetPoint;
    float CompTime;  // seconds
);

// The posts of domestic affairs.
class Manager : public Base::Table<Item, &Item::ItemID> {};

}
namespace Chart {
inline Ref<BackendData::Chart::Appointment::Manager> Appointment;
}
