#pragma once
#include "core/defs/Constants.h"
#include "tables/shop/Reward.h"

// A track of rewards, one for each day of attendance. A claim asks the service for the time.
struct Calendar {
    string_view name;  // of its row of rewards, and of its claims
    bool startsOver;

    const vector<Chart::Reward::RewardItem>& Days() const { return Chart::Reward->GetItem(string(name))->normalItems; }
    int Claimed() const;  // days
    bool IsOver() const { return Claimed() >= int(Days().size()); }
    bool IsDue() const;
    bool Claim() const;  // pays the next day, or tells why not
};

inline constexpr Calendar DailyCalendar{RewardTypeString::DAILY_REWARD_NAME_01, true};
inline constexpr Calendar NewbieCalendar{RewardTypeString::NEW_REWARD_NAME_01, false};
inline constexpr Calendar WeekCalendar{"Week_Event_Reward02", false};
