#pragma once
#include "screens/shared/GoodChip.layout.h"

// How much of a good the player has, always up to date. In a layout: item=5004.
class GoodChip : public layout::GoodChip {
public:
    void SetGood(int itemID);

private:
    void Bind(Binder& bind) override;
    void Update() override;

    int _itemID = 0;
    bool _isPlain = false;  // plain=true: all digits, without units
    std::optional<double> _shown;
};
