/*
 * Names the two guild tables for the CHART macro.
 */
#include "server/data/ChartRegistry.h"
#include "tables/guild/GuildContent.h"
#include "tables/guild/GuildSkill.h"

CHART(GuildContent);
CHART(GuildSkill);
