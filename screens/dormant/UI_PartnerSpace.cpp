/*
 * Passes a country on to the decorations among its children, each of which shows the one matching
 * form.
 */
#include "screens/dormant/UI_PartnerSpace.h"

COMPONENT(PartnerSpaceItem);
COMPONENT(UI_PartnerSpace);

void PartnerSpaceItem::ChangeCountryType(Define::PartnerCountryType country) {
    if (country == Define::PartnerCountryType::None) return;
    // The forms must stand in the order of the enum's values.
    for (int index = 0; Object * form : object.Children()) form->SetActive(index++ == int(country));
}

void UI_PartnerSpace::Created() {
    // Decorations that are inactive now are never collected.
    for (Object* part : object.Children())
        if (auto* item = part->Get<PartnerSpaceItem>(); item && part->IsActiveSelf()) partnerSpaceItems.push_back(item);
    SetPartnerCountryType(_nowPartnerCountryType);
}

void UI_PartnerSpace::SetPartnerCountryType(Define::PartnerCountryType country) {
    _nowPartnerCountryType = country;
    for (auto& item : partnerSpaceItems) item->ChangeCountryType(country);
}
