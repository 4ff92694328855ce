/*
 * Turns each function of the service's interface into a request: the function's name is the call,
 * its parameters are a Json record. Query's constructor puts the request in the line's queue, and
 * the caller then decides whether it waits its turn, goes Direct or is Blocking. The names are the
 * protocol, since the server's handlers look values up by them, so renaming a function or
 * parameter here changes what is sent.
 */
#include "services/Guilds.h"
#include "services/Service.h"

// A call travels under its function's name, with the parameters under theirs.
#define CALL(...) \
    return { __func__, Json::Record({__VA_ARGS__}) }
// Name and value come from one word and cannot drift apart: WITH(limit) gives {"limit",
// Write(limit)}.
#define WITH(parameter) {#parameter, Write(parameter)}

namespace Service {

Query LatestVersion() { CALL(); }
Query ServerTime() { CALL(); }
Query ServerStatus() { CALL(); }
Query Policies() { CALL(); }

// The login calls return before anybody is logged in; Session::Hear takes the new token from the
// reply. SignUp's reply brings no session, so a LogIn has to follow it.
Change LogInFederated(string_view secret, string_view client) { CALL(WITH(secret), WITH(client)); }
Change LogIn(string_view id, string_view password) { CALL(WITH(id), WITH(password)); }
Change SignUp(string_view id, string_view password) { CALL(WITH(id), WITH(password)); }
Change RenewToken() { CALL(); }
Change LogOut() { CALL(); }
Query Account() { CALL(); }
Change SetNickname(string_view name) { CALL(WITH(name)); }
Change RegisterPushToken(string_view token) { CALL(WITH(token)); }
Change DeletePushToken() { CALL(); }

Query OwnRows(string_view table, int limit) { CALL(WITH(table), WITH(limit)); }
// The columns are Json already, so they go in as they are, without Write.
Change Insert(string_view table, const Json& columns) { CALL(WITH(table), {"columns", columns}); }
Change Update(string_view table, string_view rowId, const Json& columns) {
    CALL(WITH(table), WITH(rowId), {"columns", columns});
}
// No rowId travels: besides the table, only the token added on sending tells whose row is meant.
Change UpdateOwnRow(string_view table, const Json& columns) { CALL(WITH(table), {"columns", columns}); }
Query TransactionRead(const vector<string>& tables) { CALL(WITH(tables)); }
// Built by hand because CALL makes one flat record. Each update becomes a record with the keys
// that Update uses, and the list keeps the order of the vector; an empty vector sends an empty
// list.
Change TransactionWrite(const vector<RowUpdate>& updates) {
    Json list = Json::List(), values = Json::Record();
    for (auto& [table, rowId, columns] : updates)
        list.Add(Json::Record({WITH(table), WITH(rowId), {"columns", columns}}));
    values.Set("updates", std::move(list));
    return {__func__, values};
}

Query TableList() { CALL(); }
Query TableContents(string_view fileId) { CALL(WITH(fileId)); }
Change WriteLog(string_view name, const Json& columns, int daysKept) {
    CALL(WITH(name), {"columns", columns}, WITH(daysKept));
}
Change SendInquiry(string_view text) { CALL(WITH(text)); }

Query RankTables() { CALL(); }
Query TopRanks(string_view uuid, int limit) { CALL(WITH(uuid), WITH(limit)); }
Query OwnRank(string_view uuid) { CALL(WITH(uuid)); }
Query RankOf(string_view uuid, string_view playerId) { CALL(WITH(uuid), WITH(playerId)); }
// The ranking's uuid and the row's new columns travel in one request, not in two that could fail
// apart.
Change UploadScore(string_view uuid, string_view table, string_view rowId, const Json& columns) {
    CALL(WITH(uuid), WITH(table), WITH(rowId), {"columns", columns});
}

Query MailList(PostType type) { CALL(WITH(type)); }
Change ReceiveMail(PostType type, string_view mailId) { CALL(WITH(type), WITH(mailId)); }
Query CheckCoupon(string_view code) { CALL(WITH(code)); }
Change UseCoupon(string_view code) { CALL(WITH(code)); }

Change CreateGuild(string_view name, int goodsCount, const Json& columns) {
    CALL(WITH(name), WITH(goodsCount), {"columns", columns});
}
Query MyGuild() { CALL(); }
Query GuildInfo(string_view guildId) { CALL(WITH(guildId)); }
Query GuildList(int limit) { CALL(WITH(limit)); }
Query FindGuild(string_view name) { CALL(WITH(name)); }
Change ModifyGuild(const Json& columns) { CALL({"columns", columns}); }

Query GuildMembers(string_view guildId, int limit) { CALL(WITH(guildId), WITH(limit)); }
Change ApplyToGuild(string_view guildId) { CALL(WITH(guildId)); }
Change LeaveGuild() { CALL(); }
Query GuildApplicants() { CALL(); }
Change ApproveApplicant(string_view playerId) { CALL(WITH(playerId)); }
Change RejectApplicant(string_view playerId) { CALL(WITH(playerId)); }
Change ExpelMember(string_view playerId) { CALL(WITH(playerId)); }
Change NominateViceMaster(string_view playerId) { CALL(WITH(playerId)); }
Change ReleaseViceMaster(string_view playerId) { CALL(WITH(playerId)); }

Query GuildGoods() { CALL(); }
Change ContributeGoods(int counter, int amount) { CALL(WITH(counter), WITH(amount)); }
Change ContributeToRank(string_view uuid, int counter, int amount) { CALL(WITH(uuid), WITH(counter), WITH(amount)); }
Query TopGuildRanks(string_view uuid, int limit) { CALL(WITH(uuid), WITH(limit)); }
Query OwnGuildRank(string_view uuid) { CALL(WITH(uuid)); }
Query RankRewards(string_view uuid) { CALL(WITH(uuid)); }

}
