#pragma once
#include "battle/drops/DropItem.layout.h"

// The picture of loot: it leaps from a monster, lies a moment, and flies to the lord.
class DropItem : public layout::DropItem {
public:
    static void Throw(int itemID, Vec2 from);

private:
    void Update() override;

    Vec2 _from, _landing;
    float _age = 0, _height = 0;
};
