/*
 * Keeps item counts in one map column; the first add of an item creates its entry, and a local
 * save throws.
 */
#pragma once
#include "records/Amounts.h"
#include "records/dormant/ColumnTable.h"

namespace BackendData::GameData {

// Counts by item.
class ItemInventory : public ColumnTable<int, int> {
public:
    ItemInventory() : ColumnTable("ItemInventory") {}
    void SaveLocalData() override { RefuseLocalSave(); }

    void AddItem(int itemID, int count) {
        MarkChanged();
        Gain(_dictionary[itemID], count);
    }
};

}
