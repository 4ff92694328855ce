#pragma once
#include "screens/partner/deployment/PartnerSlot.layout.h"

// A place in the lord's troop.
class PartnerSlot : public layout::PartnerSlot {
public:
    int _slotNum = 0;

    void SetSlotNum(int slot);
    void OnMinus();
};
