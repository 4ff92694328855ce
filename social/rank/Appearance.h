#pragma once

// How a lord looks to the others on a leaderboard. It travels as these numbers joined by "|".
struct Appearance {
    int level = 0, flag = 1, mark = 1, rank = -1, costume = 0, weapon = 1, horse = 0, book = 0;
    bool hasCostume = true;  // a short text ends before it

    static Appearance Own();
    static Appearance Of(string_view extraData);  // what is missing or no number keeps its default
    string ToExtraData() const;
    int CostumeID() const;  // always one that exists
};
