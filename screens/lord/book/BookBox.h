#pragma once
#include "tables/growth/BookRankReward.h"

// The daily box of knowledge. Its grade follows the sum of the books' levels.
namespace BookBox {
string ContentsText(const Chart::BookRankReward::Item& box);
bool Open();  // draws, grants and saves; false when it has been opened today
}
