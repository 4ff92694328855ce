#pragma once
// What the loop asks of the other parts of the engine.

void WakeInFixedStep();
void WakeInFrame();
void MoveTweens();
