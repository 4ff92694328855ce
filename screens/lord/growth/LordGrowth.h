#pragma once
#include "core/defs/Define.h"

// The rules of all that the lord raises level by level: what the next step costs and brings, and the step itself.
namespace LordGrowth {

ENUM(Kind, Training, Stat, RankStat, Horse, HorseAwake, Pagi, Book, Friendly);
constexpr int asManyAsPossible = 0;  // as a count
constexpr int awakeningRank = 4;     // of the horse: it opens the awakening stats

struct Gain {
    Define::StatType type;
    double now = 0, next = 0;
    bool isOpen = true;
};

struct Progress {
    double reached = 0, needed = 0;
};

struct Offer {
    int id = 0, count = 1;  // of levels
    string title, level;
    Sprite icon, frame{"card"};
    vector<Gain> gains;
    string effect;          // in words, where no stat names it
    string lock;            // why there is no step, whatever he owns
    bool isTop = false;     // there is no next value
    bool isClosed = false;  // it has not begun yet
    int itemID = 0;
    double price = 0;
    std::optional<float> chance;       // percent; the price is lost with a failure
    std::optional<Progress> progress;  // what he has yet to earn for the step

    bool IsPossible() const;
};

struct Rules {
    vector<int> (*ids)();
    Offer (*offer)(int id, int count);
    bool (*raise)(const Offer& offer);  // it pays; false: the attempt has failed
    bool hasCounts = false;             // else a step is one level
    bool namesGains = false;            // else the title does
    bool tellsOutcome = false;
    int saveEvery = 0;  // steps
    bool savesAtSuccess = false;
    bool savesAtRelease = false;
};
const Rules& RulesOf(Kind kind);

bool IsHorseRankEarned();  // there is a next one, and he may take it

// Of book and horse, whose ranks are the grades: 0 is D.
string_view GradeOfRank(int rank);
string GradeNameOfRank(int rank);

}
