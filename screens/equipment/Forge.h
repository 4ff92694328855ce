#pragma once
#include "core/defs/Items.h"
#include "tables/equipment/Equipment.h"

// What the player does with his equipment. Each deed checks, pays and counts; a refusal takes nothing.
namespace Forge {

using Item = Chart::Equipment::Item;

bool Equip(const Item& item);
void EquipBest(Define::EnumEquipmentType kind);

float WornValue(const Item& item, int level);
std::optional<double> EnchantCost(const Item& item);  // in stones; none while it is not owned, or at its last level
bool Enchant(const Item& item);

int64_t PossibleCombines(const Item& item);
bool IsLastCombined(const Item& item);                 // it gives unique items, by chance
bool Combine(const Item& item, int64_t count);         // into the next item
vector<int> CombineLast(const Item& item, int count);  // what was drawn

std::optional<int> AwakenCost(const Item& item);  // in spare copies; none when there is no further step
bool CanAwaken(const Item& item);
bool Awaken(const Item& item);

double DecomposeCost();                 // in diamonds
int DecomposeRefund(const Item& item);  // the copies that its awakening took
bool Decompose(const Item& item);       // undoes the awakening

double ExchangeCost();           // in diamonds
int Exchange(const Item& item);  // a spare copy for another unique item of its kind; 0 when refused

bool Make(const Item& item);

bool LacksOptions(const Item& item);  // it is worn, has none yet, and the dice are there

bool HasWork(const Item& item);  // it can be combined, awakened or made

}
