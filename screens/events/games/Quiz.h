#pragma once
#include "tables/events/QuizEvent.h"

// The questions are solved in their order, each from its day on, and each pays once. A wrong answer costs diamonds,
// and may be followed by another.
namespace Quiz {

constexpr int Stake = 1000;

bool IsSolved(int quizNum);
string GetLockText(const Chart::QuizEvent::Item& quiz);  // empty when it is open
bool HasStake();

// These save.
bool Solve(const Chart::QuizEvent::Item& quiz);  // false when it is locked, or solved already
void Forfeit();

}
