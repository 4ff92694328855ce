#pragma once

// Lets the button of its object open an item's description: + UI_ItemInfoSetting
class UI_ItemInfoSetting : public Component {
public:
    int itemNumber = 0;  // 0: the touch is left to others

    void SetItemNum(int itemNum) { itemNumber = itemNum; }
    void OpenItemInfoPopup();

private:
    void Created() override;
};
