/*
 * Tracks the quiz by a single number, the last question solved, so solving one counts all before
 * it as solved.
 */
#include "screens/events/games/Quiz.h"

#include "records/Goods.h"
#include "records/reward/UserReward.h"
#include "screens/events/Events.h"
#include "server/BackendManager.h"

namespace Quiz {

constexpr char LastSolved[] = "Quiz_Event";

bool IsSolved(int quizNum) { return quizNum <= UserReward->RewardSteps.Get(LastSolved); }
bool HasStake() { return Goods::Owned(Goods::Diamond) >= Stake; }

// Gives the first obstacle found: the event, the day, then the question before. Question 1 looks
// to question 0, which counts as solved from a step of 0 on.
string GetLockText(const Chart::QuizEvent::Item& quiz) {
    if (!Chart::QuizEvent->IsOpenEventItem(quiz.QuizNum)) return "준비 중";
    if (!UserReward->IsOpenNewbieRewardDay(quiz.MissionNum)) return Text("{0}일차", quiz.MissionNum);
    return IsSolved(quiz.QuizNum - 1) ? "" : Text("제{0}문 다음", quiz.QuizNum - 1);
}

bool Solve(const Chart::QuizEvent::Item& quiz) {
    if (IsSolved(quiz.QuizNum) || !GetLockText(quiz).empty()) return false;
    UserReward->UpdateRewardStepNormal(LastSolved, quiz.QuizNum);
    Events::Pay({{quiz.RewardItemNum, quiz.RewardCount}});
    return true;
}

void Forfeit() {
    if (Goods::Pay(Goods::Diamond, Stake)) Backend->UpdateAllGameData();
}

}
