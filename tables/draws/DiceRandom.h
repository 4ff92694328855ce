/*
 * Sets up the shared option table for dice lines, keyed by DiceRandomID.
 */
#pragma once
#include "tables/draws/OptionTable.h"

namespace BackendData::Chart::DiceRandom {

using Item = DiceOption;

// The lines of the lord's dice.
class Manager : public OptionTable<Item, &Item::DiceRandomID> {
public:
    // GetStatMaxValue reads the SSS rows; a stat without one gives 0.
    Manager() : OptionTable("SSS") {}
    Found<const Item> GetDiceItem(int id) const { return GetItem(id); }
};

}
namespace Chart {
inline Ref<BackendData::Chart::DiceRandom::Manager> DiceRandom;
}
