#pragma once
#include <cstdint>

// The game's one source of chance: the same seed gives the same game on every machine. Not for secrets.
namespace Random {
void Seed(uint64_t seed);
uint64_t Next();
float Value();                   // 0 to 1
int Range(int from, int below);  // from, when there is nothing between them
float Range(float from, float to);
}
