/*
 * Tells which set a piece belongs to and what its bonuses add to a stat. GetItemByItemNum compares
 * a number with the four Pieces of each set, and GetStatValue takes the number of pieces worn,
 * which the caller has to count.
 */
#pragma once
#include <array>

#include "core/defs/Items.h"
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::SetItem {

ROW(Cells,
    int SetID;
    string SetName = "";
    Define::PartnerCountryType PartnerCountryType;
    int WeaponID;
    int AmulletID;
    int RingID;
    int BraceletID;
    Define::StatType SetAbilType01;
    Define::StatType SetAbilType02 = {};
    Define::StatType SetAbilType03;
    float SetAbilValue01;
    float SetAbilValue02 = 0;
    float SetAbilValue03;
    float SetAbilValuePer = 0;  // set 5: the chance of its strike, a fraction
);
struct Item : Cells {
    std::array<int, 4> Pieces() const { return {WeaponID, AmulletID, RingID, BraceletID}; }
    float GetStatValue(Define::StatType type, int worn) const {
        // Bonuses reached earlier stay: if all three raise the same stat by 10, 5 and 20, three
        // pieces give 15 and four give 35. SetAbilValuePer is not part of the sum.
        return (worn >= 2 && SetAbilType01 == type ? SetAbilValue01 : 0) +
               (worn >= 3 && SetAbilType02 == type ? SetAbilValue02 : 0) +
               (worn >= 4 && SetAbilType03 == type ? SetAbilValue03 : 0);
    }
};

// Sets of four pieces, with bonuses for wearing two, three and all of them.
class Manager : public Base::Table<Item, &Item::SetID> {
public:
    Found<const Item> GetItemByItemNum(int itemNum) const {
        // A piece that stands in two sets is found only in the earlier one.
        return First([itemNum](const Item& item) { return Any(item.Pieces(), [&](int id) { return id == itemNum; }); });
    }
};

}
namespace Chart {
inline Ref<BackendData::Chart::SetItem::Manager> SetItem;
}
