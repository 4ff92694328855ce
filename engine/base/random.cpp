#include "engine/base/random.h"

#include <random>

// The standard fixes this engine's numbers, but not what its distributions make of them.
static std::mt19937_64 source{std::random_device()()};

void Random::Seed(uint64_t seed) { source.seed(seed); }
uint64_t Random::Next() { return source(); }
float Random::Value() { return float(Next() >> 40) / float(1 << 24); }
int Random::Range(int from, int below) {
    return below <= from ? from : int(from + int64_t(Next() % uint64_t(int64_t(below) - from)));
}
float Random::Range(float from, float to) { return from + (to - from) * Value(); }
