#pragma once
#include "screens/partner/deployment/PartnerSlots.layout.h"

// A place in the lord's troop.
class PartnerSlot : public layout::PartnerSlot {
public:
    void SetPartnerNum(int partnerID);       // 0: empty
    void SetLock(string_view neededOffice);  // an empty text opens it
    int GetPartnerNum() const { return GetID(); }
};

// The slot bar: its window selects an officer, and a touch on a slot puts him there.
class PartnerSlots : public layout::PartnerSlots {
public:
    Event<> OnChangedPartnerSlot;  // by hand

    bool SetMode(int partnerID);  // the same again: nobody. Whether it now waits for a slot
    int Selected() const { return _nowSelectPartnerID; }
    void Place(int slot);
    void AutoBatch(Action<> completion = {});
    void SetEmpty();   // takes everybody off
    void SlotClear();  // only what it shows
    void RefreshSlots();
    static string CountText();  // deployed, of how many

private:
    void Enabled() override { RefreshSlots(); }
    void Remove(int slot);

    bool _isSetMode = false;
    int _nowSelectPartnerID = 0;
};
