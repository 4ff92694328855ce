#pragma once
#include "core/defs/Items.h"
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::DoGam {

ROW(Item,
    int DoGamID;
    string DoGamName;
    Define::PartnerRandomCountryType CountryType;  // its page
    string Grade;
    Define::StatType StatType;
    float BaseStatValue;
    float StatValue;  // for each level above 1
    vector<int> PartnerList;
    int RewardItemID;
    int RewardItemCount;
);

// The collection book: sets of partners that strengthen the lord once he has all of them.
class Manager : public Base::Table<Item, &Item::DoGamID, Base::SameKey::LastWins> {
public:
    float GetDogamStatValue(int id, int level) const {  // level 0 shows what level 1 will give
        auto item = GetItem(id);
        return item ? item->BaseStatValue + item->StatValue * float(std::max(level, 1) - 1) : 0;
    }
};

}
namespace Chart {
inline Ref<BackendData::Chart::DoGam::Manager> DoGam;
}
