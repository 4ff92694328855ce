#pragma once
#include "screens/quests/guide/Waiting.h"

// The pages of the hub of rewards and events.
namespace EventHub {

struct Page {
    string_view panel;  // its layout
    string_view caption, sign;
    bool (*isOffered)();
    AlarmPoint badge = AlarmPoint::None;       // its red dot: one of a kind that has a rule,
    bool (*hasReward)() = nullptr;             // or one that the hub switches, or none
    bool followsClaims = false;                // isOffered is asked again after each claim on it
    std::optional<Waiting::Thing> waits = {};  // for which its tab gleams
};

const vector<Page>& Pages();  // the first is always offered
int PageOf(string_view panel);

}
