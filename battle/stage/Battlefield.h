#pragma once
#include "battle/stage/Battlefield.layout.h"

class Control;

// The world of the stage scene. Whatever lies below `effects` is taken away between two stages.
class Battlefield : public layout::Battlefield {
public:
    static constexpr Vec2 lordsPlace{0, -1.75f};

    Object& Show(string_view effect, Vec2 place);  // a layout of particles, until they have ended
    void RemoveProjectilesAndSkills();             // and all other effects and drops
    static void Remove(Control* fighter);          // at once; none is none

private:
    void Created() override;
    void Destroyed() override;
};
