#pragma once
#include "battle/drops/DropItem.layout.h"

// The picture of loot: it jumps from a monster, pulses, and flies into the lord. Nothing waits for it.
class DropItem : public layout::DropItem {
public:
    int itemNum = 0;
    bool isFlying = false;

    static DropItem* Throw(int itemID, Vec2 from);  // none for an item without a row

    void SetItemImage();
    void StartDropAnim();
    void FlyingToPlayer() { isFlying = _isTrigger = true; }

    // Nothing in the game calls these yet.
    void Init() {}
    void StartFlying() { isFlying = true; }  // and then it stays with him

private:
    void AfterUpdate() override;

    Vec2 _from;
    float _aside = 0, _age = 0, flySpeed = 2;
    bool _isTrigger = false;
};
