#pragma once
#include "core/defs/Kinds.h"

class Dungeon;
struct DungeonKind;

struct DungeonResult {
    const DungeonKind* kind = nullptr;  // the raid has none
    double level = 0, bestBefore = 0;   // kills, damage, or the level that was chosen
    bool isClear = false;
    double paidLevel = 0;
    Map<int, float> rewards;  // they have been granted; the raid's are the guild's
};

// What the dungeons cost and pay. A key is only ever taken together with its reward.
class DungeonManager : public Singleton<DungeonManager> {
public:
    Event<const Dungeon&> OnScore;         // a run has counted a kill or a blow
    Event<const DungeonResult&> OnResult;  // who shows it also leads on, to another run or back to farming

    void EndDungeon(const Dungeon& run);
    void WaitRestartDG(bool isNextLevelTry);  // a raid that is used up leads back to farming
    // So many clears at the record, without a fight. Nothing happens without a record, or without the means.
    void Sweep(const DungeonKind& kind, int count);
    void SweepForAd(const DungeonKind& kind);
    void ClaimStepReward(int stepID);

private:
    DungeonResult Settle(const Dungeon& run);
    DungeonResult SettleRaid(double damage);
    void PaySweep(const DungeonKind& kind, int count, bool isAds);
    Routine UploadRank(Define::RankType board, double damage);
    Routine Contribute(int step);

    Routine _contribution;
};
