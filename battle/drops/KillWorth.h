#pragma once

// What one kill at a stage is worth to the player.
struct KillWorth {
    enum class Way { Fought, Away };  // hot time counts in the fight alone, and an ad buff twice there

    float gold, exp;
    float luck;    // multiplies the chance of each drop
    float stones;  // multiplies the count of enchant stones

    static KillWorth At(int64_t stageLevel, Way way);
    float CountOf(int itemID, float count) const;  // of one drop
};
