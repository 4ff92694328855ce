#pragma once
#include "tables/shop/Hotdeal.h"

// The deals that are on sale: opened by the player's progress, and neither bought nor run out.
namespace Hotdeals {

using Deal = Chart::Hotdeal::Item;

vector<int> GetRunning();  // in the order in which they were opened
double GetRemainSeconds(const Deal& deal);

}
