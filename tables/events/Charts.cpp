/*
 * Hands the ten event tables to the chart registry, one CHART line for each. The DayMissions
 * template has no line, as it is only a base and has no rows of its own.
 */
#include "server/data/ChartRegistry.h"
#include "tables/events/BingoEvent.h"
#include "tables/events/BlossomEvent.h"
#include "tables/events/BlossomEventMission.h"
#include "tables/events/BlossomEventReward.h"
#include "tables/events/EventPost.h"
#include "tables/events/NewbieEventMission.h"
#include "tables/events/PartnerSpawnMission.h"
#include "tables/events/PuzzleEvent.h"
#include "tables/events/QuizEvent.h"
#include "tables/events/SpawnEventMission.h"

CHART(BingoEvent);
CHART(BlossomEvent);
CHART(BlossomEventMission);
CHART(BlossomEventReward);
CHART(EventPost);
CHART(NewbieEventMission);
CHART(PartnerSpawnMission);
CHART(PuzzleEvent);
CHART(QuizEvent);
CHART(SpawnEventMission);
