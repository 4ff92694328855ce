/*
 * Registers the five quest tables with the server's charts, one CHART line for each included table
 * header.
 */
#include "server/data/ChartRegistry.h"
#include "tables/quests/Achievement.h"
#include "tables/quests/AchievementMenu.h"
#include "tables/quests/Mission.h"
#include "tables/quests/Quest.h"
#include "tables/quests/SearchQuest.h"

CHART(Achievement);
CHART(AchievementMenu);
CHART(Mission);
CHART(Quest);
CHART(SearchQuest);
