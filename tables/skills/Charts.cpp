/*
 * Registers the four skill tables, each CHART line naming the namespace of its table.
 */
#include "server/data/ChartRegistry.h"
#include "tables/skills/PagiSkill.h"
#include "tables/skills/PlayerSkill.h"
#include "tables/skills/PlayerSkillCollection.h"
#include "tables/skills/SkillPrayNeed.h"

CHART(PagiSkill);
CHART(PlayerSkill);
CHART(PlayerSkillCollection);
CHART(SkillPrayNeed);
