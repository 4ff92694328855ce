/*
 * Passes the draw tables to the CHART macro of the chart registry, one line for each. Each name is
 * both a namespace under BackendData::Chart, holding the table's Manager, and the handle in Chart
 * that its header declares, so the three must be renamed together. A new table needs its include
 * above as well as its line below.
 */
#include "server/data/ChartRegistry.h"
#include "tables/draws/AppointmentRandom.h"
#include "tables/draws/BrotherEnchantRandom.h"
#include "tables/draws/BrotherRandom.h"
#include "tables/draws/CostumeEnchantRandom.h"
#include "tables/draws/CostumeOption.h"
#include "tables/draws/DiceRandom.h"
#include "tables/draws/EquipOptionRandom.h"
#include "tables/draws/EquipmentRandom.h"
#include "tables/draws/EventRouletteRandom.h"
#include "tables/draws/HorseEnchant.h"
#include "tables/draws/MakePartner.h"
#include "tables/draws/PartnerFusionRandom.h"
#include "tables/draws/PartnerRandom.h"
#include "tables/draws/RandomReward.h"
#include "tables/draws/RouletteRandom.h"
#include "tables/draws/SkillPrayRandom.h"
#include "tables/draws/SkillRandom.h"
#include "tables/draws/TreasureEnchant.h"
#include "tables/draws/TreasureRandom.h"

CHART(AppointmentRandom);
CHART(BrotherEnchantRandom);
CHART(BrotherRandom);
CHART(CostumeEnchantRandom);
CHART(CostumeOption);
CHART(DiceRandom);
CHART(EquipOptionRandom);
CHART(EquipmentRandom);
CHART(EventRouletteRandom);
CHART(HorseEnchant);
CHART(MakePartner);
CHART(PartnerFusionRandom);
CHART(PartnerRandom);
CHART(RandomReward);
CHART(RouletteRandom);
CHART(SkillPrayRandom);
CHART(SkillRandom);
// Its header calls this table never fetched, like the next one, so lookups should be ready to find
// no row.
CHART(TreasureEnchant);
CHART(TreasureRandom);
