#pragma once
#include "core/defs/Goals.h"

// What the records show of a goal. A player who did it before he was asked need not do it again: he may not be able to.
int64_t AlreadyDone(Define::QuestType goal);
