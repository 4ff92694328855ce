#pragma once
#include "draws/GachaManager.h"
#include "screens/summon/SpawnCeremony.layout.h"

// The great moments of a summon: its opening, and the turning of a precious card.
class SpawnCeremony : public layout::SpawnCeremony {
public:
    using EndsWhenHidden = void;

    bool isHurried = false;  // the player has touched the screen: no more waiting

    Routine Open(string bestGrade);  // a card in the seal rises from grade to grade, up to that one
    Routine Present(SpawnResult::Card card);
    Routine Pause(float seconds);

private:
    Routine Tremble(float seconds);
    void Burst(Color color, float flash);
};
