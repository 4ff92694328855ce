/*
 * Passes the four dungeon tables to the chart registry's CHART macro.
 */
#include "server/data/ChartRegistry.h"
#include "tables/dungeons/DG01.h"
#include "tables/dungeons/DG02.h"
#include "tables/dungeons/DG03.h"
#include "tables/dungeons/DGStepReward.h"

CHART(DG01);
CHART(DG02);
CHART(DG03);
CHART(DGStepReward);
