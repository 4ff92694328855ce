#include "scene/guide/QuickMove.h"

void QuickMove(Define::QuestType) {}
