#pragma once
#include "core/defs/Goals.h"
#include "server/data/Chart.h"
#include "tables/RewardItem.h"

namespace BackendData::Chart {

// Missions that open day by day after an account was made. Rows of type None reward a number of claimed missions.
template <class Item> class DayMissions : public Base::Table<Item, &Item::MissionID> {
public:
    static bool IsMission(const Item& item) {
        return item.MissionContentType != decltype(item.MissionContentType)::None;
    }

    vector<int> GetItemByDay(int day) const {
        vector<int> ids;
        for (const Item& item : this->List())
            if (item.EventDay == day) ids.push_back(item.MissionID);
        return ids;
    }
    int GetTotalMissionCount() const { return std::count_if(this->List().begin(), this->List().end(), IsMission); }
};

}
