#pragma once
#include "screens/costume/CostumeStars.layout.h"

// A costume's step of awakening; an empty star stands for none.
class CostumeStars : public layout::CostumeStars {
public:
    void Show(int step);
};
