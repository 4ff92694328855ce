#pragma once
#include "screens/shared/LevelUpButton.layout.h"

// An EnchantButton that knows the purse: while its price is more than the player has, it is grey, ends a hold, and
// answers a press with the reason. The step pays: Goods::Pay. In a layout: item=5001 title=강화.
class LevelUpButton : public layout::LevelUpButton {
public:
    bool roundsUp = false;  // for small prices with a fraction: six stones do not pay a "6"

    void SetPrice(int itemID, double count);  // of item 0: it shows none
    void SetDoubleCount(double count) { SetPrice(_itemID, count); }
    bool CheckIsPossibleLevelUp() const;

private:
    void Bind(Binder& bind) override;
    void Update() override;
    bool IsPossible() override;
    void ShowPrice();

    int _itemID = 0;
    double _doubleCount = 0;
};
