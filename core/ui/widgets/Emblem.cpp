#include "core/ui/widgets/Emblem.h"

COMPONENT(Emblem);

// The numbers may come from another player's game.
void Emblem::Show(int flagNum, int flagMarkNum) {
    constexpr int flags = 6, marks = 12;
    object.box.frame = {Text("Flag_{0}", std::clamp(flagNum, 1, flags))};
    _mark->sprite = {Text("Mark_{0}", std::clamp(flagMarkNum, 1, marks))};
}

void Emblem::ShowGuild(int flagNum, int markNum) {
    object.box.frame = {Text("Flag_{0}", std::clamp(flagNum, 1, FlagCount))};
    _mark->sprite = {Text("GuildMark_{0}", std::clamp(markNum, 1, GuildMarkCount))};
}
