#pragma once
#include <array>

namespace Starter {

// One timed factor for each stat.
class BuffManager {
public:
    enum BuffStatType { Atk, Delay, Gold, Exp };

    bool StartBuff(BuffStatType type, float factor, float seconds);  // refused, with a warning, while one runs
    double GetBuffedStat(BuffStatType type, double plain) const;

private:
    struct Buff {
        float factor = 1;
        double end = 0;
    };
    std::array<Buff, 4> _buffArray;
};

}
