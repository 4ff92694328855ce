#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::HorseRank {

ROW(Item,
    int RankID;
    string RankName;
    float AbilValue;  // amplifies attack and health
    int UnlockLevel;
    string ImagePath;  // the sheet of its parts; their drawing orders follow
    int FootFrontTop = -6;
    int FootBackTop = -6;
    int BodySort = -7;
    int BackSort = -6;
    int AccSort = -1;
);

// The ranks of the lord's horse, and how it looks at each.
class Manager : public Base::Table<Item, &Item::RankID> {
public:
    Found<const Item> GetItemByHorseName(string_view sheet) const {
        return First([sheet](const Item& item) { return item.ImagePath == sheet; });
    }
};

}
namespace Chart {
inline Ref<BackendData::Chart::HorseRank::Manager> HorseRank;
}
