#pragma once
#include "tables/quests/Quest.h"

// What the records show of a goal. A player who did it before he was asked need not do it again: he may not be able to.
int64_t AlreadyDone(const Chart::Quest::Item& quest);
