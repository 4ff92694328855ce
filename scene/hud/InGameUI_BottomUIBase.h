#pragma once
#include "core/ui/UI_Base.h"

// The base of the battle screen's panels, and of those between which a bottom bar switches.
class InGameUI_BottomUIBase : public UI_Base {
public:
    virtual void Open() {}  // each time a bar chooses it
};
