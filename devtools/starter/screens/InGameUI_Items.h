#pragma once
#include "devtools/starter/screens/InGameUI_Items.layout.h"

class InGameUI_UseItem;

class InGameUI_ItemInventory : public layout::InGameUI_ItemInventory {
public:
    void UpdateUI(int item, int count);  // a row that is there stays as it is
    void DeleteUseItem(int itemID);

private:
    Map<int, Ref<InGameUI_UseItem>> _useItemDic;
};

// The place for a game's own shop: it sells nothing.
class InGameUI_Shop : public layout::InGameUI_Shop {
public:
    void ShowSamples();
};
