#pragma once
#include "core/defs/Items.h"
#include "core/defs/Locks.h"

// What the shared widgets have to know of the design tables and of what the player owns. The records answer.
class Catalog {
public:
    struct Item {
        int ItemID = 0;
        string ItemName, ItemDetail, Grade;
        Define::ItemType ItemType = Define::ItemType::Null;
        Define::EnumEquipmentType EquipmentType = Define::EnumEquipmentType::None;
        int ItemStar = 0;  // of equipment
    };

    virtual std::optional<Item> FindItem(int itemID) const = 0;
    virtual double OwnedCount(const Item& item) const = 0;
    virtual bool GetIsConditionOK(ContentLockType content) const = 0;
    virtual string GetConditionString(ContentLockType content) const = 0;
    virtual bool IsBeginner() const = 0;  // by the stage he has cleared

protected:
    ~Catalog() = default;
};
inline const Catalog* catalog = nullptr;
