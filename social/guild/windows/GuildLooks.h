#pragma once
#include "social/guild/GuildRows.h"

// How the tabs of the guild window show what they have in common.
namespace GuildLooks {

string Price(string_view deed, string_view sprite, double count, bool isShort);  // for a button
string_view TypeName(int playType);
string_view PositionName(BackendData::Guild::Position position);
Sprite SignOf(BackendData::Guild::Position position);
string NameAndTitle(const BackendData::Guild::GuildMemberItem& member);
string LastSeen(string_view lastLogin);
string NameAndStanding(const BackendData::Guild::GuildApplicantsItem& applicant);

}
