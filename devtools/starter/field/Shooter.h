#pragma once
#include "devtools/starter/field/Shooter.layout.h"

// The template's player. His weapons float beside him, and aim and fire by themselves.
class Shooter : public layout::Shooter {
public:
    Routine WalkTo(float x);

private:
    void Started() override;
};
