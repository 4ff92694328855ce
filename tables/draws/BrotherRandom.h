#pragma once
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::BrotherRandom {

ROW(Item,
    int RandomID;
    int StatNum;  // 0: the grade's base row; 1: a row of its draw
    string RandomGrade;
    Define::StatType StatType;
    float StatAbilValue;
    float StatUpValue;
    float percent;
);

// The options of a sworn brother's bond, by the partner's grade.
class Manager : public Base::Table<Item, &Item::RandomID> {
public:
    Found<const Item> GetBaseItemByGrade(string_view grade) const;
    Found<const Item> GetStatNumAndGradeItem(int randomID, string_view grade) const;
    // The same option in another grade. 0 when that grade lacks it: the bond must not be moved then.
    int GetChangeStat(int randomID, string_view changeGrade) const;

    // Nothing in the game calls these yet.
    double GetBaseCountryAttackAndGradeItem(string_view grade) const;
};

}
namespace Chart {
inline Ref<BackendData::Chart::BrotherRandom::Manager> BrotherRandom;
}
