#pragma once
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::Expression {

ROW(Item,
    Define::ExpressionType ExpressionType;
    float A;
    float B;
    float C;
);

// The curves along which prices, experience and enemies grow: A * x^B + C * x. Formulas.h evaluates them.
class Manager : public Base::UniqueTable<Item, &Item::ExpressionType> {
public:
    // Nothing in the game calls these yet.
    Found<const Item> FindItem(Define::ExpressionType type) const { return GetItem(type); }
};

}
namespace Chart {
inline Ref<BackendData::Chart::Expression::Manager> Expression;
}
