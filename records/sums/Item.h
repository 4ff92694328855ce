#pragma once
#include "core/defs/Items.h"
#include "server/data/Item.h"

// What the preset screens offer: the items that the player owns, last row first.
namespace BackendData::Chart::Item {

vector<const Item*> GetItemEquipment(Define::ItemType itemType, Define::EnumEquipmentType equipmentType);
vector<const Item*> GetPresetItem(Define::PartnerCountryType country);

// Nothing in the game calls these yet.
inline vector<const Item*> GetItemSkill(bool /*isActive*/) { return {}; }  // skills are not chosen from this table

}
