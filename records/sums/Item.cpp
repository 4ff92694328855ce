/*
 * Picks the owned rows of the item table for a preset screen, through one shared filter that also
 * turns their order round.
 */
#include "records/sums/Item.h"

#include "records/equipment/UserEquipment.h"
#include "records/partner/UserPartner.h"

namespace BackendData::Chart::Item {

// The pointers lead into the table's own rows; only the list of them is reversed.
static vector<const Item*> LastFirst(Define::ItemType type, auto is) {
    auto items = Where(Chart::Item->List(), [&](const Item& item) { return item.ItemType == type && is(item.ItemID); });
    std::reverse(items.begin(), items.end());
    return items;
}

vector<const Item*> GetItemEquipment(Define::ItemType itemType, Define::EnumEquipmentType equipmentType) {
    // The item row lacks the equipment type, so a matching equipment row is needed too; without
    // one the item is left out.
    return LastFirst(itemType, [=](int id) {
        auto row = Chart::Equipment->GetItem(id);
        return row && row->EquipmentType == equipmentType && UserEquipment->IsHaveItem(id);
    });
}

vector<const Item*> GetPresetItem(Define::PartnerCountryType country) {
    return LastFirst(Define::ItemType::Partner, [=](int id) {
        auto row = Chart::Partner->GetItem(id);
        return row && row->CountryType == int(country) && UserPartner->IsHaveItem(id);
    });
}

}
