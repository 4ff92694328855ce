#pragma once
#include "core/defs/Define.h"

// Leads to where a goal of the guide quest is reached: its window and tab, the boss, a switch.
void QuickMove(Define::QuestType goal);
