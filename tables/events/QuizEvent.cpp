/*
 * Reads quiz rows and decides from their StartDate whether a question is open.
 */
#include "tables/events/QuizEvent.h"

#include "core/util/TimeText.h"
#include "tables/Cell.h"

namespace BackendData::Chart::QuizEvent {

void Read(const Json& from, Item& to) {
    ::Read<Item>(from, to);
    ExpectDateOrNone("StartDate", to.StartDate);
}

// An unknown quizNum counts as closed, while "None" opens without a look at the clock.
bool Manager::IsOpenEventItem(int quizNum) const {
    auto item = GetItem(quizNum);
    return item && (item->StartDate == "None" || Define::Util::IsStartEvnet(item->StartDate));
}

}
