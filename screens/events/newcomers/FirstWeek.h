#pragma once
#include "tables/events/NewbieEventMission.h"

// The missions of an account's first seven days, and the rewards for so many of them claimed. There are two such
// events, the newcomer's and that of the equipment summons, whose kinds of mission are among the newcomer's.
class FirstWeek {
public:
    using Mission = Chart::NewbieEventMission::Item;
    static constexpr int DayCount = 7;

    explicit FirstWeek(int eventNum) : _eventNum(eventNum) {}

    Mission GetItem(int id) const;
    vector<int> GetItemByDay(int day) const;  // day 0 has the totals, whose kind is None
    bool IsGetMissionReward(int id) const;    // its goal is reached
    vector<int> Claimable() const;            // on the days that are open
    int ClearedCount() const;
    int TotalCount() const;
    bool Claim(const vector<int>& ids) const;  // pays those that are reached and unclaimed, as one reward

    static string TitleOf(const Mission& mission);
    static bool HasWay(const Mission& mission);
    static void GoTo(const Mission& mission);  // opens the window in which it advances, unless that is locked

private:
    int _eventNum;
};

namespace Events {
DateTime NewbieEventEnd();
bool IsNewbieEventOpen();
}
