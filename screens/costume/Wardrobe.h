#pragma once
#include "tables/equipment/Costume.h"

// What the player does with his costumes. A deed that is refused takes nothing; an attempt that fails takes its price.
namespace Wardrobe {

using Item = Chart::Costume::Item;

int LevelOf(const Item& costume);  // 0 while it is not owned
int StepOf(const Item& costume);   // of its awakening
float LineValue(const Chart::Costume::Slot& line, int level, int step);

bool IsForSale(const Item& costume);  // not a rank's, not owned, and its set is complete
string BuyRefusal(const Item& costume);
bool Buy(const Item& costume);

bool CanWear(const Item& costume);
bool IsWorn(const Item& costume);  // also that of his rank, which he wears until he chooses another
bool ToggleWorn(const Item& costume);

struct Attempt {
    double feathers, extra;  // lucky leaves, or dye
    float chance;            // percent
};
bool IsLucky();
Attempt LevelUpAttempt(const Item& costume);  // the leaves are only paid while he is lucky
string LevelUpRefusal(const Item& costume);
// Whether it has succeeded; none when refused.
std::optional<bool> LevelUp(const Item& costume, bool isAutomatic = false);

Attempt AwakenAttempt(const Item& costume);
string AwakenRefusal(const Item& costume);
std::optional<bool> Awaken(const Item& costume);  // the caller saves, and waits for it

}
