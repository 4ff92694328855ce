#pragma once
#include "tables/quests/SearchQuest.h"

// The rules of one board of dispatch quests. Spare equipment that is sent is gone; partners come back.
// What changes the board saves; what refuses changes nothing.
class SearchQuestManager {
public:
    using Type = Chart::SearchQuest::SearchQuestType;
    static constexpr int RefreshPrice = 100;  // diamonds

    explicit SearchQuestManager(Type type) : _type(type) {}

    void Fill();  // an empty board, and slots whose quest has left the table
    int SlotCount() const;
    int CompletionsLeft() const;  // today
    Found<const Chart::SearchQuest::Item> Quest(int slot) const;
    bool IsRunning(int slot) const;
    double SecondsLeft(int slot) const;
    bool IsFinished(int slot) const { return IsRunning(slot) && SecondsLeft(slot) <= 0; }
    // For each need who would go, or 0; of a running one, the partners that went.
    vector<int> EquipmentBatch(int slot) const;
    bool IsHaveBatchOk(int slot) const;  // every need is met

    string_view StartRefusal(int slot) const;  // empty when it can start
    bool StartBatch(int slot);
    int StartAll();         // no more than can be completed today
    bool CanStart() const;  // at least one of those
    bool Claim(int slot) { return IsFinished(slot) && Complete({slot}); }
    bool CanFinishEarly(int slot) const { return IsRunning(slot) && !IsFinished(slot) && CompletionsLeft() > 0; }
    bool FinishEarly(int slot, int questID);  // for an ad, if the slot still runs the quest for which it was watched
    bool HasClaim() const;
    bool ClaimAll();
    string_view Refresh();  // other quests in the idle slots; answers its refusal

private:
    int StartsLeft() const;
    bool Complete(const vector<int>& slots);
    void Replace(int slot);

    Type _type;
};
