#include "records/sums/BookRank.h"

#include "records/profile/UserData.h"

namespace BackendData::Chart::BookRank {

float GetStatValue(Define::StatType type) { return Chart::BookRank->GetStatValue(type, UserData->BookRank); }

}
