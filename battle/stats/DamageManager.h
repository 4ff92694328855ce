#pragma once
#include "battle/stats/DamageManager.layout.h"

// The numbers and words that spring from the fighters. Each takes the nearest free room, so that all can be read; in a
// crowd the greater and the newer prevail.
class DamageManager : public Singleton<DamageManager, layout::DamageManager> {
public:
    using Kind = Ref<FloatingNumbers> DamageManager::*;  // &DamageManager::criticalDamageNumber

    bool isDamageView = true;

    void Spawn(Kind kind, Vec2 place, string_view text);
    void Spawn(Kind kind, Vec2 place, double amount);
    void Clear();  // all that are in the air

private:
    struct Shown {
        Ref<FloatingNumbers> kind;
        size_t serial;
        Rect room;
        double birth;
    };
    vector<Shown> _shown;
};
