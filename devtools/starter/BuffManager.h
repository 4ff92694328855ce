#pragma once

namespace InGameScene {

struct Buff {
    ENUM(BuffStatType, Atk, Delay, Gold, Exp);
    ENUM(BuffAdditionType, Plus, Multi);

    bool IsBuffing = false;
    BuffAdditionType BuffAddition = BuffAdditionType::Plus;
    float Stat = 0, Time = 0;  // the seconds left

    void UpdateBuff(float stat, float time, BuffAdditionType addition) { *this = {true, addition, stat, time}; }
    void TurnOffBuff() { IsBuffing = false, Time = 0; }
};

// One timed buff for each stat.
class BuffManager : public Owner {
public:
    void Init();
    // Refused, with a warning, while that one runs.
    bool StartBuff(Buff::BuffStatType buffStatType, float stat, float time, Buff::BuffAdditionType buffAdditionType);
    double GetBuffedStat(Buff::BuffStatType buffStatType, double plain) const;

private:
    Routine CountDown(size_t index);

    vector<Buff> _buffArray;
};

}
