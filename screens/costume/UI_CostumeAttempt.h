#pragma once
#include "screens/costume/UI_CostumeAttempt.layout.h"
#include "screens/costume/Wardrobe.h"

class ItemCard;

// A window in which the player pays for a chance to raise a costume.
class UI_CostumeAttempt : public layout::UI_CostumeAttempt {
public:
    using UI_Base::SetUI;
    void SetUI(int costumeID, Action<> onSuccess);

protected:
    const Wardrobe::Item& Costume() const { return *Chart::Costume->GetItem(_costumeID); }
    void ShowLines(int moreLevels, int moreSteps);  // now, and after a success
    static void ShowNeed(ItemCard& card, Label& label, int itemID, double need);
    static void Tell(bool hasSucceeded, string_view success);
    void ShowOutcome(bool hasSucceeded);

    int _costumeID = 0;

private:
    Action<> _onSuccess;
};
