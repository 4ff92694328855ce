#pragma once
#include "screens/events/games/EventRoulette.h"
#include "screens/events/games/UI_RoullettEventPanel.layout.h"

// The prize is paid before the wheel turns; the page and the purse show it only when the wheel has stopped.
class UI_RoullettEventPanel : public layout::UI_RoullettEventPanel {
public:
    void OnNormalButton() { TurnNormalWheel(); }
    void TurnNormalWheel();
    void GetReward(int reward);  // from 1
    void OpenDetailBoard();

    // Nothing in the game calls these yet.

    // Spins beyond all limits, as an ad would pay them: isTurn tells whether it came.
    void Turn(bool isTurn);
    void TurnV2(bool isTurn, int count);
    int64_t SetAdditionalGetRewardUI() const;  // the page has no place for this step

private:
    void Init() override;
    void RefreshContentUI() override;
    bool MayTurn(bool isTurn) const;
    Routine SpinTheWheel();
    Routine SpinTheWheelV2(int count);
    Routine Reveal(std::optional<EventRoulette::Prize> prize);

    int itemNumber = 1;  // the slot drawn last
};
