/*
 * Fills one reward row of a leaderboard, either from a fixed table of seven place brackets or from
 * guild places and a count given by the caller.
 */
#include "social/rank/UI_DGRankRewardItem.h"

#include "core/defs/Display.h"
#include "core/util/NumberToString.h"

COMPONENT(UI_DGRankRewardItem);

namespace {
struct Bracket {
    const char *title, *ranks;
    int daily, weekly;
};
// As the leaderboards mail them, in enchant stones: content/world/leaderboards.json.
constexpr Bracket brackets[UI_DGRankRewardItem::bracketCount] = {
    {"절대자", "1등", 50000, 300000},        {"도인", "2등", 40000, 200000},
    {"대가", "3등", 30000, 150000},          {"명장", "4~\n10등", 20000, 100000},
    {"숙련가", "11~\n100등", 15000, 80000},  {"견습가", "101~\n1000등", 10000, 60000},
    {"초보자", "1001~\n3000등", 5000, 30000}};
}

void UI_DGRankRewardItem::SetUI(int id, Define::RankType rankType) {
    // Ids count brackets from 0, the best; from 7 on the row stays as it was.
    if (id >= bracketCount) return;
    const Bracket& bracket = brackets[id];
    _titleText->text = bracket.title;
    // The colour index runs backwards: id 0 takes colour 7, id 6 takes colour 1.
    _titleText->color = Define::GradeTypeColorDict[bracketCount - id];
    _rankText->text = bracket.ranks;
    // For stages the count text is left untouched, since the table holds amounts for the damage
    // race alone.
    if (rankType == Define::RankType::Stage) return;
    _countText->text =
        Extension::FormatCurrencyNumber(rankType == Define::RankType::DG02 ? bracket.daily : bracket.weekly);
}

void UI_DGRankRewardItem::SetUIDetail(int start, int end, int count) {
    _rankText->text = start == end ? Text("{0}등 길드 보상", start) : Text("{0}~{1}등 길드 보상", start, end);
    _countText->text = std::to_string(count);
}
