#pragma once
#include "battle/models/InteligentFX.layout.h"

// The aura of a book rank. It stands at the lord's feet; on a canvas, before his figure in the layout.
class InteligentFX : public layout::InteligentFX {
public:
    void SetParticleFX(int rankID);  // 0 shows nothing, the highest a second layer

private:
    int nowParticleNum = -1;
};
