#pragma once
#include "screens/shop/passes/Passes.h"
#include "screens/shop/passes/UI_PassItem.layout.h"

// One step of a pass: its two rewards, and the way to the next step between them.
class UI_PassItem : public layout::UI_PassItem {
public:
    Event<> OnClaimed;

    void SetPassItem(const Passes::Page& page, int step);
    void RefreshUI();
    void GetNormalItem() { Claim(Passes::Normal); }
    void GetPremiumItem() { Claim(Passes::Premium); }

    // Nothing in the game calls these yet.
    void Refresh() {}

private:
    void Claim(Passes::Track track);

    string _pageName;
    int _passItemNum = 0;
};
