#pragma once
#include "core/defs/Define.h"
#include "screens/partner/WorkMark.layout.h"

// On a tab or a card of the officers' window: its red dot, and the guide's hand, which goes where the dots are.
class WorkMark : public layout::WorkMark {
public:
    void Show(bool hasWork, Define::PartnerUIType menu, bool mayLead = true);
};
