/*
 * Shows the held officers of one country as cards and lets one be chosen for the slot bar.
 * Choosing sets the bar's mode and refills the list, so that the blinking card follows the bar's
 * selection. Placing, by hand or automatically, ends in the same path with officer 0.
 */
#include "screens/dormant/UI_ArmyPopup.layout.h"

#include "core/ui/widgets/ToggleButton.h"
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/deployment/PartnerSlots.h"

using namespace PartnerScreens;

// A card whose officer breathes, and whose back blinks while he is selected.
class UI_ArmyItem : public layout::UI_ArmyItem {
public:
    void StartFadeAlpha() {
        StopFadeAlpha();
        Tween::Fade(_cardBack->object, 0.5f, 0.2f, {.backAndForth = true});
        SetFocus(true);
    }

    // The fade may stop halfway, so the alpha is put back to full.
    void StopFadeAlpha() {
        Tween::Stop(_cardBack->object);
        _cardBack->object.alpha = 1;
        SetFocus(false);
    }

private:
    void Created() override { Tween::Scale(_partnerImage->object, 1.1f, 0.8f, {.backAndForth = true}); }
};
COMPONENT(UI_ArmyItem);

// The slot bar above the held officers of a country. A placement ends the selection.
class UI_ArmyPopup : public layout::UI_ArmyPopup {
public:
    void OnCountry() {
        for (Button* tab : toggleButton->object.GetAllBelow<Button>(true))
            tab->object.box.tint = tab->isOn ? Define::buttonSelectColor : Define::buttonNotSelectColor;
        // Only a change of country returns to the top; choosing an officer refills the list where
        // it stands.
        _gridLayoutGroup->box.scrolled = 0;
        SetPartnerList(Country(toggleButton->GetNowToggleIndex()));
    }

    void SelectPartnerItem(int partnerNum) {
        _partnerSlots->SetMode(partnerNum);
        SetPartnerList(_partnerType);
    }

    void AfterChange() { SelectPartnerItem(0); }
    void AutoBatch() { _partnerSlots->AutoBatch({this, &UI_ArmyPopup::AfterChange}); }

private:
    void Shown() override { toggleButton->HandleToggle(0); }

    void SetPartnerList(Country country) {
        _partnerType = country;
        _uiCreatedArmyList.Fill(HeldPartnersOf(country), [this](UI_ArmyItem& card, auto* row) {
            card.SetPartner(row->PartnerID);
            // Every card is set one way or the other, since a refilled card may still blink for
            // its former officer.
            if (row->PartnerID == _partnerSlots->Selected()) card.StartFadeAlpha();
            else card.StopFadeAlpha();
        });
    }

    Country _partnerType = Country::Wee;
};
COMPONENT(UI_ArmyPopup);
