#pragma once

// A monster that a stage asks for.
struct MonsterPlan {
    enum class Spot { Ahead, Boss, Anywhere };  // far on the right; facing the lord; around the origin

    int enemyID = 0;  // its row says of which template it is, and how it looks, moves and strikes
    double attack = 0, hp = 0;
    std::optional<float> attackWait;  // in place of the row's
    Spot spot = Spot::Ahead;
    float scale = 1;
    bool walks = true, rides = true;
    std::optional<int> modelID;  // another row for its look, range and speed
    string_view controlName;     // another template
};
