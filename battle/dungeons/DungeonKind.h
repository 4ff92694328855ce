#pragma once
#include "core/defs/Goals.h"
#include "core/defs/Items.h"
#include "core/defs/Locks.h"
#include "core/defs/Stages.h"
#include "tables/stages/StageInfo.h"

// One of the eight dungeons: what tells it from the others, and how the player stands in it.
struct DungeonKind {
    enum Scoring { Kills, Damage, Levels };

    EnumDungeonType type;
    StageType stage;
    Scoring scoring;
    ContentLockType lock;
    Define::QuestType quest;  // of the guide, which counts its entries
    const char* adsContent;   // counts the day's sweeps for an ad

    static const DungeonKind& Of(EnumDungeonType type);
    static const DungeonKind* Of(StageType stage);  // none for the raid and the campaign

    const Chart::StageInfo::Item& Info() const { return *Chart::StageInfo->GetItem(stage); }
    int Keys() const;
    double Best() const;
    int HighestLevel() const;  // that he may choose; 0 where there is no choice
    bool IsAdSweepLeft() const;
    bool HasStepReward() const;
    string Title(int level) const;
    Map<int, float> ShownReward(double level) const;  // of one clear, with nothing drawn yet
};

Define::PartnerCountryType CountryOfDG03(int level);  // only its partners may come along
