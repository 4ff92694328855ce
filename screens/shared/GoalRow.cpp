#include "screens/shared/GoalRow.h"

#include "core/ui/AlarmManager.h"
#include "core/ui/items/UI_ItemItem.h"
#include "core/util/NumberToString.h"

COMPONENT(GoalRow);

void GoalRow::Sort(vector<Goal>& goals) {
    vector<Goal> sorted;
    for (int place : {0, 1, 2})
        for (auto& goal : goals)
            if ((goal.IsClaimable() ? 0 : goal.isClaimed && goal.otherText.empty() ? 2 : 1) == place)
                sorted.push_back(goal);
    goals = std::move(sorted);
}

void GoalRow::Show(const Goal& goal) {
    _goal = goal;
    _titleText->text = goal.title;
    _noteText->text = goal.note;
    _rewards.Fill(goal.rewards, [](auto& card, auto& reward) { card.SetItem(reward.first, reward.second); });
    double shown = goal.isClaimed ? goal.need : std::floor(std::min(goal.progress, goal.need));
    _progress->value = float(shown / goal.need);
    _progress->text = Text("{0} / {1}", Extension::ToMoneyStringCount(shown), Extension::ToMoneyStringCount(goal.need));
    if (goal.isLocked) _progress->text = "<sprite=sign-lock> " + goal.refusal;

    bool hasOther = !goal.IsClaimable() && !goal.otherText.empty();
    _otherButton->SetActive(hasOther);
    _otherButton->text = goal.otherText;
    claimButton->SetActive(!hasOther);
    claimButton->isOff = !goal.IsClaimable();
    claimButton->text = goal.isClaimed ? "완료" : goal.IsClaimable() ? goal.claimText : "진행 중";
}

void GoalRow::OnClaim() {
    if (_goal.IsClaimable()) return Action<>(_goal.claim)();  // a copy: it may show another goal in this row
    Announce(_goal.isClaimed         ? "이미 보상을 받았습니다."
             : _goal.refusal.empty() ? "아직 목표를 달성하지 못했습니다."
                                     : _goal.refusal);
}
