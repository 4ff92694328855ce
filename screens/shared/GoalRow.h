#pragma once
#include "screens/shared/GoalRow.layout.h"

struct Goal {
    string title, note;
    double progress = 0, need = 1;
    Map<int, float> rewards;
    bool isClaimed = false;
    string refusal;         // why it cannot be claimed, however far the player has come
    bool isLocked = false;  // the refusal then stands in place of the progress
    Action<> claim;
    string claimText = "받기";
    // A blue button in place of the grey one, while there is nothing to claim: the way there, an ad.
    string otherText;
    Action<> other;

    bool IsClaimable() const { return !isClaimed && refusal.empty() && progress >= need; }
};

// A row of a list of missions: rewards, text, progress, and the button that claims.
class GoalRow : public layout::GoalRow {
public:
    static void Sort(vector<Goal>& goals);  // what can be claimed first, what is over last
    void Show(const Goal& goal);
    void OnClaim();
    void OnOther() { Action<>(_goal.other)(); }

private:
    Goal _goal;
};
