#include "screens/costume/CostumeStars.h"

COMPONENT(CostumeStars);

void CostumeStars::Show(int step) {
    for (auto& star : _stars) star->sprite = {step-- > 0 ? "CostumeStar" : "EmptyCostumeStar"};
}
