#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::SearchQuest {

ENUM(SearchQuestType, Equipment, Partner, None);

ROW(Item,
    int SearchQuestID;
    string QuestName;
    SearchQuest::SearchQuestType SearchQuestType;
    string QuestGrade;
    vector<string> NeedEquipTypes;  // for each slot: a kind of equipment, or "Partner"
    vector<string> NeedGrades;
    int RewardItemNum;
    int64_t RewardItemCount;
    float SpendMinTime;
    float Percent;  // its weight among the jobs of its type
);

// The jobs on which equipment or partners are sent away.
class Manager : public Base::Table<Item, &Item::SearchQuestID> {
public:
    static constexpr double PartnerFriendlyCount = 400;

    using Table::GetItem;
    Found<const Item> GetItem(SearchQuestType type) const {
        return First([type](const Item& item) { return item.SearchQuestType == type; });
    }
};

}
namespace Chart {
inline Ref<BackendData::Chart::SearchQuest::Manager> SearchQuest;
}
