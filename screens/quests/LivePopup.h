#pragma once
#include "screens/quests/LivePopup.layout.h"

// A window whose contents move on while it is open: by the fight, the clock, a new day. It redraws by itself.
class LivePopup : public layout::LivePopup {
protected:
    static string TimeToReset();

private:
    virtual void Opened() {}
    void Shown() final;
    Routine KeepFresh();
};
