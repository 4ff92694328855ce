#pragma once
// What the loop asks of the other parts of the engine.

void ChooseSleepers();
void TellContacts();
void WakeInFixedStep();
void WakeInFrame();
void MoveTweens();
void TellKeys();
void FollowFinger();
void ForgetSleepers();  // when the game is closed
void ForgetInput();
