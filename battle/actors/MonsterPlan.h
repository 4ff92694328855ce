#pragma once

// A monster that a stage asks for.
struct MonsterPlan {
    enum class Spot { Ahead, Boss, Anywhere };  // out of sight on the right; facing the lord; somewhere in view

    int enemyID = 0;  // its row says of which template it is, and how it looks, moves and strikes
    double attack = 0, hp = 0;
    std::optional<float> attackWait;  // in place of the row's
    Spot spot = Spot::Ahead;
    float scale = 1;
    bool walks = true;
};
