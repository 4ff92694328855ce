/*
 * Registers the four shop tables, one CHART line for each.
 */
#include "server/data/ChartRegistry.h"
#include "tables/shop/Hotdeal.h"
#include "tables/shop/MakeItem.h"
#include "tables/shop/Reward.h"
#include "tables/shop/Shop.h"

CHART(Hotdeal);
CHART(MakeItem);
CHART(Reward);
CHART(Shop);
