/*
 * Keeps which quests are achieved, in one map column that can be neither loaded from nor saved to
 * a local file.
 */
#pragma once
#include "records/dormant/ColumnTable.h"

namespace BackendData::GameData::QuestAchievement {

ROW(Cells, bool IsAchieve; int QuestId;);
struct Item : Cells {
    // Callers give the quest first, while Cells is filled in the order of its fields, flag first.
    Item(int questId = 0, bool isAchieve = false) : Cells{isAchieve, questId} {}
    void SetAchieve() { IsAchieve = true; }
};

// By quest. Only a stored row brings entries.
class Manager : public ColumnTable<int, Item> {
public:
    Manager() : ColumnTable("QuestAchievement") {}
    bool SetLocalDataToLocal() override { return false; }
    void SaveLocalData() override { RefuseLocalSave(); }

    void SetAchieve(int questId) {  // throws without an entry
        Found(_dictionary.Find(questId), Text("QuestAchievement {0}", questId))->SetAchieve();
        // Marked after the lookup, so a quest without an entry throws before the record counts as
        // changed.
        MarkChanged();
    }
};

}
