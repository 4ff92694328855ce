#pragma once
#include "tables/draws/OptionTable.h"

namespace BackendData::Chart::CostumeOption {

using Item = DiceOption;

// The options of costumes.
class Manager : public OptionTable<Item, &Item::DiceRandomID> {
public:
    Manager() : OptionTable("SSS") {}

    // Nothing in the game calls these yet.
    Found<const Item> GetDiceItem(int id) const { return GetItem(id); }
};

}
namespace Chart {
inline Ref<BackendData::Chart::CostumeOption::Manager> CostumeOption;
}
