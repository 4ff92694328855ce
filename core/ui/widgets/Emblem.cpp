/*
 * Builds the names of frame and sprite from numbers held between 1 and their counts, so flag 0
 * gives Flag_1 and flag 9 gives Flag_6. Players and guilds share the flags but not the marks.
 */
#include "core/ui/widgets/Emblem.h"

COMPONENT(Emblem);

void Emblem::Show(int flagNum, int flagMarkNum) {
    object.box.frame = {Text("Flag_{0}", std::clamp(flagNum, 1, FlagCount))};
    _mark->sprite = {Text("Mark_{0}", std::clamp(flagMarkNum, 1, MarkCount))};
}

void Emblem::ShowGuild(int flagNum, int markNum) {
    object.box.frame = {Text("Flag_{0}", std::clamp(flagNum, 1, FlagCount))};
    _mark->sprite = {Text("GuildMark_{0}", std::clamp(markNum, 1, GuildMarkCount))};
}
