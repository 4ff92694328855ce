/*
 * Declares the guide quests, keyed by QuestID and linked through NextQuestID. Each row says what
 * to do, how often it repeats and what it pays.
 */
#pragma once
#include "core/defs/Goals.h"
#include "server/data/Chart.h"
#include "tables/RewardItem.h"

namespace BackendData::Chart::Quest {

ENUM(QuestRepeatType, Once, Day, Week, Month);

ROW(Item,
    int QuestID;
    int NextQuestID;
    string QuestContent;
    float RequestCount;
    Define::QuestType QuestType;
    Quest::QuestRepeatType QuestRepeatType;
    vector<RewardItemClass> RewardItem;
    bool IsQuickButton = false;
);
// Stands in Item's namespace so that argument-dependent lookup can find it.
void Read(const Json& from, Item& to);

// The chain of guide quests.
class Manager : public Base::Table<Item, &Item::QuestID> {};

}
namespace Chart {
inline Ref<BackendData::Chart::Quest::Manager> Quest;
}
