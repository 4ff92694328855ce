#pragma once
#include "services/Call.h"

// The guilds of the game service. What concerns the player's own guild is refused with 412 when he is in none.
// A guild: inDate, guildName, memberCount, goodsCount, masterInDate, masterNickname, viceMasterList (inDate, nickname),
// level, playType, flag, mark and, once they are set, _noticeString, _oneLineString, _immediateRegistration, skillList.
namespace Service {

// 409 the name is taken; 412 it is not 2 to 16 letters, digits and spaces; 400 already in a guild;
// 403 within a day of leaving one.
// With "_immediateRegistration": true among the columns, whoever applies is let in at once.
Change CreateGuild(string_view name, int goodsCount, const Json& columns);
Query MyGuild();                          // "guild"
Query GuildInfo(string_view guildId);     // "guild"; 404
Query GuildList(int limit);               // "rows", the newest first
Query FindGuild(string_view name);        // "guildInDate"; 404
Change ModifyGuild(const Json& columns);  // merges; 403: only the master sets more than "level"

// "rows": nickname, inDate, gamerInDate, position, lastLogin, totalGoods1Amount ...
Query GuildMembers(string_view guildId, int limit);
Change ApplyToGuild(string_view guildId);  // 409 asked before; 403 within a day of leaving; 412 already in a guild
Change LeaveGuild();                       // the last member dissolves it; 412 for a master with members

// For the master and the vice masters: others get 403. A player who is no applicant, or no member: 404.
Query GuildApplicants();                        // "rows": nickname, inDate
Change ApproveApplicant(string_view playerId);  // 412 he has joined another; 429 the guild is full
Change RejectApplicant(string_view playerId);
Change ExpelMember(string_view playerId);         // only those of a lower position
Change NominateViceMaster(string_view playerId);  // the master only
Change ReleaseViceMaster(string_view playerId);   // the master only

// "goods", for each counter N from 1: totalGoodsNAmount, goodsNUserList (inDate, nickname, totalAmount, updatedAt).
Query GuildGoods();
Change ContributeGoods(int counter, int amount);                     // 400
Change ContributeToRank(string_view uuid, int counter, int amount);  // also raises the guild's score

Query TopGuildRanks(string_view uuid, int limit = 100);  // "rows": guildInDate, guildName, score, index, rank
Query OwnGuildRank(string_view uuid);                    // 404 without a score
Query RankRewards(string_view uuid);  // "rows": startRank, endRank, rewardItemCount, rewardChartName, rewardItems

}
