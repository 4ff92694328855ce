/*
 * Names stage kinds and states, and the dungeons among them.
 */
#pragma once

ENUM(StageType, Normal, Boss, DG01, DG02, DG03, DG04, DG05, DG06, GUILD_DG01, DG07, DG08, PVP);
ENUM(StageState, WAIT, PLAYING, END);
/* GUILD_DG01 is a StageType only and has no member here. */
ENUM(EnumDungeonType, DG01, DG02, DG03, DG04, DG05, DG06, DG07, DG08, None);
