#pragma once
#include "core/ui/widgets/Emblem.layout.h"

// A player's or a guild's flag with the mark on it, at any size.
class Emblem : public layout::Emblem {
public:
    static constexpr int FlagCount = 6, MarkCount = 12, GuildMarkCount = 44;

    // Numbers that name nothing show the nearest that do.
    void Show(int flagNum, int flagMarkNum);
    void ShowGuild(int flagNum, int markNum);
};
