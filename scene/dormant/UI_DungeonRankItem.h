#pragma once
#include "scene/dormant/UI_DungeonRankItem.layout.h"

// A line of a dungeon's ranking, from the texts that the service sends.
class UI_DungeonRankItem : public layout::UI_DungeonRankItem {
public:
    void SetData(string_view rank, string_view name, string_view score);
};

class UI_RankScrollManager : public layout::UI_RankScrollManager {};
