/*
 * Finds a tuning value by the text of its key.
 */
#pragma once
#include "server/data/Chart.h"
#include "server/data/ConstKeys.h"

namespace BackendData::Chart::ConstValue {

ROW(Item, string StringName; float Value;);

// The designers' tuning values.
class Manager : public Base::Table<Item, &Item::StringName>, public Const {
public:
    using Table::GetItem;
    // Without the using line above, this overload would hide the one by text that it calls.
    auto GetItem(Const::Key key) const { return GetItem(key.text); }
    float GetValue(Const::Key key) const { return GetItem(key)->Value; }  // throws, naming the key, when it is missing
    // Only a missing row gives `otherwise`; a row with the value 0 answers 0.
    float GetValue(Const::Key key, float otherwise) const {
        auto item = GetItem(key);
        return item ? item->Value : otherwise;
    }
};

}
namespace Chart {
inline Ref<BackendData::Chart::ConstValue::Manager> ConstValue;
}
