/*
 * Keeps the list of equipment held: adding, removing, levelling and wearing. An item's first copy
 * is its entry in the list and further copies are spares in ItemCount, while enchant stones are a
 * separate balance that AddItem and GetItemCount reach through their own item id. Changes mark the
 * record, edit the row, and in most cases then raise an event so that listeners read the new
 * state.
 */
#include "records/equipment/UserEquipment.h"

#include "core/Above.h"
#include "core/res/SoundManager.h"
#include "records/Amounts.h"
#include "records/Goods.h"
#include "records/Notices.h"
#include "server/data/ContentLock.h"
#include "tables/draws/EquipOptionRandom.h"
#include "tables/equipment/SoleStat.h"

namespace BackendData::GameData {

void UserEquipment::InitializeData() {
    WeaponSpawnLevel = AmulletSpawnLevel = RingSpawnLevel = 1;
    BraceletSpawnCount = 1;
}

void UserEquipment::Loaded() {
    CheckRows(Chart::Equipment, EquipmentList, &ItemData::ItemID);
    CheckRows(Chart::EquipOptionRandom, ItemOptions, &ItemOptionData::OptionID);
    CheckRows(Chart::SoleStat, SoleRuneDatas, &SoleRuneData::RuneNum);
}

vector<string_view> UserEquipment::LocalColumns() const {
    vector<string_view> columns;
    // Taken from the row's own column list, so a column added to UserEquipmentRow is included
    // without a change here.
    for (auto& column : ColumnsOf<UserEquipmentRow>())
        if (column.name != "SoleRuneDatas") columns.push_back(column.name);
    return columns;
}

// An id without a table row is of no kind, so such an item is passed over in searches by kind.
bool UserEquipment::IsOfKind(const ItemData& item, Kind kind) {
    auto row = Chart::Equipment->GetItem(item.ItemID);
    return row && row->EquipmentType == kind;
}

bool UserEquipment::IsOpen(Kind kind) {
    if (kind == Kind::Ring) return Chart::ContentLock->GetIsConditionOK(ContentLockType::Ring);
    return kind != Kind::Bracelet || Chart::ContentLock->GetIsConditionOK(ContentLockType::ArmletMenu);
}

bool UserEquipment::IsEquipItem(int itemID) const {
    auto item = GetItem(itemID);
    return item && item->ItemIsEquip;
}

int UserEquipment::GetEquipID(Kind kind) const {
    for (auto& item : EquipmentList)
        if (item.ItemIsEquip && IsOfKind(item, kind)) return item.ItemID;
    return 0;
}

float UserEquipment::GetItemCount(int itemID) const {
    if (itemID == Goods::EnchantStone) return EquipmentStone;
    auto item = GetItem(itemID);
    // Spares only: 0 can mean an item held once as well as one not held.
    return item ? float(item->ItemCount) : 0;
}

bool UserEquipment::IsAnyLevelUp() const {
    return Any(EquipmentList, [](auto& item) { return item.ItemLevel > 1; });
}

// The level is compared before the kind, which saves the table lookup for items that could not
// raise the result. 0 when none of the kind is held.
int UserEquipment::GetEquipLevel(Kind kind) const {
    int highest = 0;
    for (auto& item : EquipmentList)
        if (item.ItemLevel > highest && IsOfKind(item, kind)) highest = item.ItemLevel;
    return highest;
}

void UserEquipment::AddStone(float count) {
    MarkChanged();
    Gain(EquipmentStone, count);
    // Listeners get the new balance, not the amount added.
    HandleEnchantStoneChange(EquipmentStone);
    Goods::OnChange(Goods::EnchantStone);
}

bool UserEquipment::AddItem(int itemID, int64_t count) {
    if (count < 1) return false;
    bool isNew = false;
    if (itemID == Goods::EnchantStone) {
        AddStone(float(count));
    } else {
        // Only steps from 36 up can awaken, and they start at level 1: id 236 has step 36 and gets
        // 1, id 235 gets 0. Both are logged as rare, since that starts at step 35.
        isNew = AddCopies(itemID, count, EquipmentStep(itemID) >= FirstChowalStep ? 1 : 0);
        if (EquipmentStep(itemID) >= LastCombinedStep) LogRareGain(itemID, count);
        if (isNew) Recommend(itemID);
    }
    OnEquipStateChange();
    return isNew;
}

// Three copies of a new item give an entry with 2 spares; three of one already held add 3 spares.
// The awakening level applies to a new entry only, so an item in hand keeps its own.
bool UserEquipment::AddCopies(int itemID, int64_t count, int chowalLevel) {
    auto item = GetItem(itemID);
    item ? MarkChanged() : MarkGrown();
    if (item) Gain(item->ItemCount, count);
    else EquipmentList.Add({.ItemID = itemID, .ItemLevel = 1, .ItemCount = count - 1, .ChowalLevel = chowalLevel});
    return !item;
}

// A higher id counts as better here.
void UserEquipment::Recommend(int itemID) const {
    // With nothing of the kind worn GetEquipID gives 0, so any positive id is recommended. The row
    // check must come first, because the kind is read through the row.
    if (CheckRow(Chart::Equipment, itemID) && GetEquipID(Chart::Equipment->GetItem(itemID)->EquipmentType) < itemID)
        Above::RecommendItem(itemID);
}

bool UserEquipment::RemoveItem(int itemID, int64_t count) {
    auto item = GetItem(itemID);
    // Refuses before anything changes. Only spares can be taken: at 0 the entry stays, with its
    // level and awakening.
    if (!item || count < 1 || item->ItemCount < count) return false;
    MarkChanged();
    item->ItemCount -= count;
    return true;
}

// Charges nothing and knows no highest level; it only raises the level of an item that is held.
bool UserEquipment::LevelUpItem(int itemID) {
    auto item = GetItem(itemID);
    if (!item) return false;
    MarkGrown();
    ++item->ItemLevel;
    Above::AddQuestValue(Define::QuestType::EnchantWeapon, 1);
    OnEquipStateChange();
    return true;
}

// The kind must be that of itemID, because it is how the item to take off is found. The flags
// change before the model, the sound and the event, so whoever reacts sees the new item as worn.
void UserEquipment::EquipItem(int itemID, Kind kind) {
    int oldID = GetEquipID(kind);
    if (oldID == itemID) return;
    MarkGrown();
    if (auto old = GetItem(oldID)) old->ItemIsEquip = false;
    if (auto item = GetItem(itemID)) item->ItemIsEquip = true;
    Above::ChangeWeaponModel();
    SoundManager::instance->PlaySound("EquipmentChange");
    OnEquipChange();
}

void UserEquipment::EquipPresetItem(const PresetData& preset) {
    MarkGrown();
    // Sets every item's flag afresh, so whatever the preset lacks comes off. Unlike EquipItem,
    // this raises no event.
    for (auto& item : EquipmentList)
        item.ItemIsEquip = Any(preset.EquipmentData, [&](auto& slot) { return slot.second == item.ItemID; });
}

}
