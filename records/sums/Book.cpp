#include "records/sums/Book.h"

#include "records/profile/UserData.h"

namespace BackendData::Chart::Book {

double GetStatValue(Define::StatType type) {
    auto item = Chart::Book->GetItem(type);
    return item ? item->GetStatValue(UserData->GetBookStatData(item->StatID)->RankStatLevel) : 0;
}

}
