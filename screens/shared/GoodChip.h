#pragma once
#include "screens/shared/GoodChip.layout.h"

// How much of a good the player has. It follows that good while it is shown. In a layout: item=5004.
class GoodChip : public layout::GoodChip {
public:
    void SetGood(int itemID);

private:
    void Bind(Binder& bind) override;
    void Enabled() override;
    void Disabled() override;
    void AddHandle();
    void DeleteHandle();
    void GoodChangeCount(int itemNum);
    void SetCount();
    void SetImage() { _icon->sprite = {std::to_string(_itemID)}; }

    int _itemID = 0;
    bool _isPlain = false;  // plain=true: all digits, without units
};
