/*
 * Passes the partner tables to the CHART macro, one line for each. The names repeat the handles in
 * namespace Chart, so renaming a table changes its line too.
 */
#include "server/data/ChartRegistry.h"
#include "tables/partners/Appointment.h"
#include "tables/partners/BrotherEnchantAbil.h"
#include "tables/partners/DoGam.h"
#include "tables/partners/Partner.h"
#include "tables/partners/PartnerAbil.h"
#include "tables/partners/PartnerBatchEnchant.h"
#include "tables/partners/PartnerCost.h"
#include "tables/partners/TrainingSchool.h"

CHART(Appointment);
CHART(BrotherEnchantAbil);
CHART(DoGam);
CHART(Partner);
CHART(PartnerAbil);
CHART(PartnerBatchEnchant);
CHART(PartnerCost);
CHART(TrainingSchool);
