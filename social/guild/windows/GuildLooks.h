#pragma once
#include "engine/ui/controls.h"
#include "social/guild/GuildRows.h"

// How the tabs of the guild window show what they have in common.
namespace GuildLooks {

void ShowPrice(Button& button, string_view deed, string_view sprite, double count, bool isShort);
string_view TypeName(int playType);
string_view PositionName(BackendData::Guild::Position position);
Sprite SignOf(BackendData::Guild::Position position);
string NameAndTitle(const BackendData::Guild::GuildMemberItem& member);
string LastSeen(string_view lastLogin);
string NameAndStanding(const BackendData::Guild::GuildApplicantsItem& applicant);

}
