#pragma once
#include "screens/lord/parts/LordNiche.layout.h"

// The lord on his dais, with two lines above him and room below.
class LordNiche : public layout::LordNiche {
public:
    void Dress();  // as he fights
    void StartLevelUpParticle();
};

void ShowRankName(Label& label, int rank);  // an office rank, in its colour
