/*
 * Passes the growth tables to the CHART macro, one line for each. The names are those of the
 * handles that the included headers put in namespace Chart, so a new table needs its include as
 * well.
 */
#include "server/data/ChartRegistry.h"
#include "tables/growth/Book.h"
#include "tables/growth/BookRank.h"
#include "tables/growth/BookRankReward.h"
#include "tables/growth/HorseRank.h"
#include "tables/growth/HorseStat.h"
#include "tables/growth/Pagi.h"
#include "tables/growth/Rank.h"
#include "tables/growth/RankEmperor.h"
#include "tables/growth/RankStat.h"
#include "tables/growth/Stat.h"
#include "tables/growth/Training.h"

CHART(Book);
CHART(BookRank);
CHART(BookRankReward);
CHART(HorseRank);
CHART(HorseStat);
CHART(Pagi);
CHART(Rank);
CHART(RankEmperor);
CHART(RankStat);
CHART(Stat);
CHART(Training);
