/*
 * Fills one ranking line, turning the score from text into a number so that it can be shortened
 * for display.
 */
#include "scene/dormant/UI_DungeonRankItem.h"

#include "core/util/NumberToString.h"

COMPONENT(UI_DungeonRankItem);
COMPONENT(UI_RankScrollManager);

void UI_DungeonRankItem::SetData(string_view rank, string_view name, string_view score) {
    double value = 0;
    Parse(score, value);
    rankText->text = rank;
    nameText->text = name;
    scoreText->text = Extension::ToMoneyStringCount(value);
}
