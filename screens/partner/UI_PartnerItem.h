#pragma once
#include "screens/partner/UI_PartnerItem.layout.h"

// The card of an officer, for every list and slot. Whoever shows it may replace its heading and its mark.
class UI_PartnerItem : public layout::UI_PartnerItem {
public:
    // With his level and whether he is deployed; a shadow while he is not owned. 0 is an empty place.
    void SetPartner(int partnerID);
    void SetBrother(int partnerID);     // with his bond level and whether he is sworn
    void ShowShadow();                  // in an empty place, for its plus
    void ShowCopies();                  // the spare ones
    void SetHeading(string_view text);  // none, when empty
    void SetMark(string_view sign);     // likewise
    void SetFocus(bool isFocused) { _focusImage->SetActive(isFocused); }
    int GetID() const { return _itemID; }

private:
    int _itemID = 0;
};
