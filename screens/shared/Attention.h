#pragma once
// Ways to lead the player's eye.

// Scrolls a list to its first red dot or light, unless one is in view already.
void RevealFirstDot(Object& list);

// Of a slot that waits for a touch: it swells and shrinks.
void SetPulsing(Object& slot, bool isPulsing);
