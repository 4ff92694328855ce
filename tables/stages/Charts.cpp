/*
 * Registers the four stage tables, one CHART line for each table.
 */
#include "server/data/ChartRegistry.h"
#include "tables/stages/Enemy.h"
#include "tables/stages/EnemyStat.h"
#include "tables/stages/Stage.h"
#include "tables/stages/StageInfo.h"

CHART(Enemy);
CHART(EnemyStat);
CHART(Stage);
CHART(StageInfo);
