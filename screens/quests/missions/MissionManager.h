#pragma once
#include "core/defs/Goals.h"
#include "tables/quests/Mission.h"

// Counts and pays the daily and the repeating missions.
class MissionManager : public Singleton<MissionManager> {
public:
    using Mission = Chart::Mission::Item;

    void AddMission(Define::MissionContentType missionContentType, double count);  // and the events' of that name

    static double Progress(const Mission& mission);  // since its last claim, if it repeats
    static bool IsDone(const Mission& mission);      // for today
    static int64_t ClaimableCount(const Mission& mission);
    static bool Claim(const vector<int>& missionIDs);  // pays what is due of them, and saves
    // A daily one that was claimed pays once more for an ad.
    static bool CanClaimByAd(const Mission& mission);
    void ClaimByAd(int missionID);

private:
    void Created() override;
};
