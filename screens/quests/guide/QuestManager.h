#pragma once
#include "core/defs/Goals.h"
#include "tables/quests/Quest.h"

// The guide quest: one goal at a time, from a chain of them.
class QuestManager : public Singleton<QuestManager> {
public:
    Event<> OnQuestChange;  // its progress, or the next one has begun

    static Found<const Chart::Quest::Item> _nowQuestItem();  // none after the last
    static Define::QuestType NowQuestType();                 // None after the last
    static int64_t Progress();
    static bool NowCompleteQuest();

    // Both count only for a quest of that type.
    void AddQuestValue(Define::QuestType questType, int64_t count);
    void SetQuestValue(Define::QuestType questType, int64_t count);
    bool ClaimQuest();  // pays a complete one, goes on to the next, and saves

private:
    void Created() override;
    void WatchRecords();
    void Changed();
    Routine TellEnd();
    void WithdrawEnd();

    Routine _tellingEnd;
    bool _wasComplete = false;
};
