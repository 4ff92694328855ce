/*
 * Shows a step as a row of stars: one sprite is chosen for all, and the first max(step, 1) are
 * switched on, so step 3 gives three full stars and step 0 a single empty one.
 */
#include "screens/costume/CostumeStars.h"

COMPONENT(CostumeStars);

void CostumeStars::Show(int step) {
    for (int index = 0; auto& star : _stars) {
        star->sprite = {step > 0 ? "CostumeStar" : "EmptyCostumeStar"};
        star->SetActive(index++ < std::max(step, 1));
    }
}
