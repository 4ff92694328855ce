/*
 * Collects small, unrelated kinds, for rankings, guilds, input, ads, logs and chat.
 */
#pragma once

namespace Define {

ENUM(RankType, Stage, DG02, DG02_WEEK);
ENUM(GuildType, Friend, Free, Grow);
ENUM(UIEvent, Click, Drag, Down, Up);

}

/* NONE stands for no ad buff; the other four name what is raised. */
ENUM(AdsType, ATTACK, HP, GOLD, EXP, NONE);
ENUM(LogType, Purchase, QuestClear, StoreGetItem, StoreCouponItem, UseCheat, StageClear, LevelUp, HttpRequestException,
     FailRefreshToken, GetPost, GetTenNewbie, TimeOut, GetItem, ChangePartner, ChangeSSSSItem, DecomposeItem,
     ChowalItem);
ENUM(EnumChatType, Normal, GetItem, GetPartner, UserRankUp, UpgradePartner, GetChangePartner, GetSSSSEquipment,
     ChowalSSSSEquipment, Alarm, Error, GuildAlarm, GuildChat);
