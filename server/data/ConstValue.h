#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::ConstValue {

ROW(Item, string StringName; float Value;);

// The designers' tuning values.
class Manager : public Base::Table<Item, &Item::StringName> {
public:
    float GetValue(string_view key) const { return GetItem(key)->Value; }  // throws, naming the key, when it is missing
    float GetValue(string_view key, float otherwise) const {
        auto item = GetItem(key);
        return item ? item->Value : otherwise;
    }
};

}
namespace Chart {
inline Ref<BackendData::Chart::ConstValue::Manager> ConstValue;
}
