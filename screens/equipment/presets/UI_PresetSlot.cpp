#include "screens/equipment/presets/UI_PresetSlot.h"

#include "screens/equipment/UI_EquipItem.h"
#include "screens/partner/UI_PartnerItem.h"

COMPONENT(UI_PresetSlot);

void UI_PresetSlot::Show(Holds holds, int shownID, string_view caption) {
    id = shownID;
    _caption->text = caption;
    _emptyCard->SetActive(holds == Holds::Equipment && !id);
    _item->SetActive(holds == Holds::Equipment && id);
    _partner->SetActive(holds == Holds::Brother);
    if (holds == Holds::Brother) _partner->SetPartner(id);
    else if (id) _item->SetItem(id);
}
