#pragma once
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart {

ROW(DiceOption,
    int DiceRandomID;
    float Percent;  // its share of 100
    string Grade;
    Define::StatType StatType;
    float MinValue;
    float MaxValue;
);

// Option lines that are rolled again and again: each row is a stat of a grade, and the range of its value.
template <class Item, auto key> class OptionTable : public Base::Table<Item, key> {
public:
    explicit OptionTable(string_view topGrade) : _topGrade(topGrade) {}

    vector<Define::StatType> GetStatTypes() const {  // in the order of their first rows
        vector<Define::StatType> types;
        for (const Item& item : this->List())
            if (std::find(types.begin(), types.end(), item.StatType) == types.end()) types.push_back(item.StatType);
        return types;
    }
    float GetStatMinValue(Define::StatType type) const { return ValueOf(type, "D", &Item::MinValue); }
    float GetStatMaxValue(Define::StatType type) const { return ValueOf(type, _topGrade, &Item::MaxValue); }
    float GetGradePer(string_view grade) const {
        float sum = 0;
        for (const Item& item : this->List())
            if (item.Grade == grade) sum += item.Percent;
        return sum;
    }
    // Whether an automatic roll could never stop. isChosen(stat) is the player's filter.
    bool IsEmptyStat(auto isChosen) const {
        return !Any(this->List(), [&](const Item& item) { return isChosen(item.StatType); });
    }

private:
    float ValueOf(Define::StatType type, string_view grade, float Item::* column) const {
        auto item = this->First([&](const Item& each) { return each.StatType == type && each.Grade == grade; });
        return item ? (*item).*column : 0;
    }

    string_view _topGrade;
};

}
