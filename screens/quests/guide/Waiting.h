#pragma once
#include "core/defs/AlarmPoint.h"

// What the player could take or do now, for nothing or for goods that serve nothing else, behind windows that may not
// have been opened yet.
namespace Waiting {

// No red dot tells of these.
ENUM(Thing, PlayTimeGift, AdBuff, Hunt, Festival, Spin, Costume, Dragon, School, Post, AffairsDraw, Dispatch,
     Exchange, WeaponSummon, AmuletSummon, RingSummon, SkillSummon, OfficerSummon, BraceletSummon, Spirit, SpiritSkill,
     Horse, HorseAwakening, Brother, Fusion, Awakening, GuildAttendance);
bool Is(Thing thing);  // false while its content is locked

// For the menu's red dots whose kind has no rule of its own.
bool Lights(AlarmPoint kind);

}
