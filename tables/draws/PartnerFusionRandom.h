#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::PartnerFusionRandom {

ROW(Item, string GradeID; float Freq01;);

// The chance, from 0 to 1, that fusing partners of a grade succeeds.
class Manager : public Base::UniqueTable<Item, &Item::GradeID> {};

}
namespace Chart {
inline Ref<BackendData::Chart::PartnerFusionRandom::Manager> PartnerFusionRandom;
}
