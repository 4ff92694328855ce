#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::QuizEvent {

ROW(Item,
    int QuizNum;
    int MissionNum;  // the day of the account on which it opens
    int AnswerNum;  // 1 or 2
    string StartDate;
    string Quiz01;
    string Quiz02;
    int RewardItemNum;
    float RewardCount;
);
void Read(const Json& from, Item& to);

// The questions of the quiz: two sayings, of which one is true. It is none until the quiz is first shown.
class Manager : public Base::Table<Item, &Item::QuizNum> {
public:
    bool IsOpenEventItem(int quizNum) const;  // its StartDate has come
};

}
namespace Chart {
inline Ref<BackendData::Chart::QuizEvent::Manager> QuizEvent;
}
