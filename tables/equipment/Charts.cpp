/*
 * Hands the seven equipment tables to the chart registry; a new table needs both its header and a
 * CHART line here.
 */
#include "server/data/ChartRegistry.h"
#include "tables/equipment/Costume.h"
#include "tables/equipment/CostumeUpgrade.h"
#include "tables/equipment/Dragon.h"
#include "tables/equipment/Equipment.h"
#include "tables/equipment/EquipmentChowal.h"
#include "tables/equipment/SetItem.h"
#include "tables/equipment/SoleStat.h"

CHART(Costume);
CHART(CostumeUpgrade);
CHART(Dragon);
CHART(Equipment);
CHART(EquipmentChowal);
CHART(SetItem);
CHART(SoleStat);
