#pragma once
#include "core/defs/Stats.h"

// The rules of all that the lord raises level by level: what the next step costs and brings, and the step itself.
namespace LordGrowth {

ENUM(Kind, Training, Stat, RankStat, Horse, HorseAwake, Pagi, Book, Friendly);
constexpr int awakeningRank = 4;  // of the horse: it opens the awakening stats

struct Gain {
    Define::StatType type;
    double now = 0, next = 0;
    bool isOpen = true;
};

struct Offer {
    int id = 0, count = 1;  // of levels
    string title, level;    // the second only where it is a text of its own
    std::optional<Color> titleColor;
    Sprite icon, frame{"card"};
    vector<Gain> gains;
    string effect;            // in words, where no stat names it
    bool hasStep = true;      // else it has no button, whatever he owns
    string lock;              // the cover that says why, if it has one
    bool isWithinCap = true;  // with all the levels of its count
    bool hasNext = true;      // value
    bool isClosed = false;    // it has not begun yet
    int itemID = 0;
    double price = 0;
    std::optional<float> chance;    // percent; the price is lost with a failure
    std::optional<float> progress;  // the share of what he has yet to earn for the step

    bool IsPossible() const;
};

// How the values of a kind are written.
struct Wording {
    string_view sign;
    int decimals = 1;
    bool namesGains = false;  // else the title does
    bool isGreenAtTop = false;
    string_view price = "NEED";  // as a LevelUpButton shows it
};

struct Rules {
    vector<int> (*ids)();
    Offer (*offer)(int id, int count);
    bool (*raise)(const Offer& offer);  // it pays; false: the attempt has failed
    Wording wording;
    bool hasCounts = false;         // else a step is one level
    void (*afterHold)() = nullptr;  // that has raised a level
    bool shakesImage = true, shakesButton = true;
    bool tellsOutcome = false, tellsShortage = false;
    int saveEvery = 0;  // steps
    bool savesAtSuccess = false;
    bool savesAtRelease = false;
};
const Rules& RulesOf(Kind kind);

string GainText(const Wording& wording, const Gain& gain, bool hasNext);

bool IsHorseRankEarned();  // there is a next one, and he may take it

// Of book and horse, whose ranks are the grades: 0 is D.
string_view GradeOfRank(int rank);
string GradeNameOfRank(int rank);

}
