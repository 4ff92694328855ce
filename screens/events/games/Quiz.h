#pragma once

// One question a day, in the order of content/quizzes.json. Of its two sayings one is true. A wrong answer costs
// diamonds, and may be followed by another.
namespace Quiz {

constexpr int Stake = 1000;

ROW(Question,
    string Quiz01;
    string Quiz02;
    int AnswerNum;  // 1 or 2
    int RewardItemNum;
    float RewardCount;
);

const vector<Question>& Questions();
int Solved();
bool IsDue();
bool CanAnswer();  // it is due, and he has the stake
bool IsOffered();  // until the day after the last one was solved
enum class Outcome { Refused, Wrong, Right };
Outcome Answer(int choice);  // pays or takes, saves, and tells the player

}
