#pragma once
#include "screens/shop/exchange/Exchange.h"
#include "screens/shop/exchange/UI_MakeItem.layout.h"

// A row of the exchange, with the count that the player has chosen.
class UI_MakeItem : public layout::UI_MakeItem {
public:
    void SetData(const Exchange::Trade& trade);
    void OnMinusButton();
    void OnPlusButton();
    void RefreshUI();
    Routine ChangeItem();

    // Nothing in the game calls these yet.
    void SetNeedItemCount() {}

private:
    Exchange::Trade item{};
    int _nowExchangeCount = 0;
};
