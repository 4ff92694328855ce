#pragma once
#include "core/defs/AlarmPoint.h"

// What the player could take or do now, for nothing or for goods that serve nothing else, behind windows that may not
// have been opened yet.
namespace Waiting {

// No red dot tells of these.
ENUM(Thing, PlayTimeGift, AdBuff, FreeBuff, Hunt, HuntTicket, Festival, EventWheel, Bingo, Puzzle, Spin, Costume,
     Dragon, School, Post, AffairsDraw, Dispatch, OfficerDispatch, LeafExchange, GuildExchange, WeaponSummon,
     AmuletSummon, RingSummon, SkillSummon, OfficerSummon, BraceletSummon, Spirit, SpiritSkill, Horse, HorseAwakening,
     Brother, Fusion, Awakening, Weapon, Amulet, Ring, Bracelet, GuildAttendance, GuildRaid, GuildSkill);
bool Is(Thing thing);  // false while its content is locked

// As a window with ads closes: what only they put out waits no more that day, unless he watches one somewhere.
void MarkSeen(string_view window);

// For the menu's red dots whose kind has no rule of its own.
bool Lights(AlarmPoint kind);

}
