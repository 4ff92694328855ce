// Leaderboards of players and of guilds. The higher score leads; of two equal ones, the one that was reached first.
#include <charconv>

#include "services/embedded/Areas.h"

namespace Embedded {

using Kind = Leaderboard::Kind;
using Period = Leaderboard::Period;

constexpr int longestList = 1000;

// The kind must match too, so the uuid of a guild board is not found when asked for as a player
// board. The result refers into call.world and is not a copy.
const Leaderboard& BoardOf(const Call& call, Kind kind) {
    string uuid = call.Words("uuid");
    for (auto& board : call.world.leaderboards)
        if (board.uuid == uuid && board.kind == kind) return board;
    Refuse(404, "rank not found", "NotFound");
}

static int DaysOf(Period period) { return period == Period::week ? 7 : 1; }

// The calendar begins on a Monday, and so do the weeks.
static DateTime PeriodEnd(const Call& call, Period period) {
    // The shift turns the reset hour into midnight, so that whole days can be counted. With a
    // reset at 4 in Korea, 9 hours ahead of UTC, it is 5: 19:00 UTC becomes 24:00. For weeks, day
    // 10 gives (10 / 7 + 1) * 7 = day 14, and the shift is then taken back. At the very moment of
    // a reset the result is already the next end.
    int shift = Clock::koreaHours - call.world.rules.resetHourInKorea, days = DaysOf(period);
    return DateTime{}.AddDays((call.now.AddHours(shift).DayNumber() / days + 1) * days).AddHours(-shift);
}

// The order is that of the index named ranking. The band comes first for the index's sake and does
// not alter the result, as a higher band holds only higher scores. The owner settles what is left,
// so that no two places are equal. PlaceOf counts by the same rules, and both must change
// together.
static Json Places(const Call& call, const Leaderboard& board, int64_t limit) {
    return call.db.List(
        "SELECT owner, score, extraData FROM scores WHERE board = ?"
        " ORDER BY band DESC, score DESC, reachedAt, owner LIMIT ?",
        {board.uuid, limit});
}

static void PayRewards(const Call& call, const Leaderboard& board) {
    for (auto& bracket : board.rewards) {
        // Only the places down to the bracket's last rank are read. With a bracket from 4 to 10
        // and six places, ranks 4, 5 and 6 are paid; with three places, none. Starting at 1 or
        // more keeps rank - 1 a valid index.
        Json places = Places(call, board, bracket.endRank);
        for (size_t rank = std::max(bracket.startRank, 1); rank <= places.size(); ++rank) {
            Letter letter{board.mailTitle, Text("{0}위 보상입니다.", rank), {{bracket.item, bracket.count}}};
            letter.type = Service::PostType::Rank;
            // The owner is a player or a guild, and this one query serves both: it finds the
            // player himself or the guild's members, each of whom gets the full reward. Sample
            // players hold their rank but get no letter.
            Json winners = call.db.List(
                "SELECT id FROM players WHERE NOT isSample"
                " AND id IN (SELECT ?1 UNION SELECT player FROM members WHERE guild = ?1)",
                {places[rank - 1]["owner"].Text()});
            for (auto& winner : winners.Items()) SendLetter(call, winner["id"].Text(), letter);
        }
    }
}

// The game uploads only what beats the row's column, so that starts anew too.
static void Reset(const Call& call, const Leaderboard& board) {
    // This must run before the scores are deleted, because it finds the rows through them. Only
    // scores that are not lasting are touched, and only rows in the board's own table.
    call.db.Run(
        "UPDATE cells SET value = '0' WHERE name = ?1 AND playerRow IN (SELECT number FROM scores"
        " JOIN playerRows USING (owner) WHERE board = ?2 AND tableName = ?3 AND lasting IS NULL)",
        {board.column, board.uuid, board.table});
    call.db.Run("DELETE FROM scores WHERE board = ? AND lasting IS NULL", {board.uuid});
    // Only lasting scores are left by now. Each falls back to its starting value and so loses what
    // was added during the period.
    call.db.Run("UPDATE scores SET score = lasting WHERE board = ?", {board.uuid});
}

// Gives the earliest end among the boards that have a period, or the year 9999 if there are none.
// Rewards are paid before the reset, which removes the places they depend on. However many periods
// have passed since the last call, a board is paid once.
DateTime SettleBoards(const Call& call) {
    DateTime next = DateTime::Of(9999, 1, 1);
    for (auto& board : call.world.leaderboards) {
        // A new board has no periodEnd yet. The comparison below is then null, so nothing is paid
        // until a first end has been stored and reached.
        call.db.Run("INSERT OR IGNORE INTO boards (uuid) VALUES (?)", {board.uuid});
        if (board.period == Period::infinity) continue;
        if (call.db.NumberOf("SELECT periodEnd <= ? FROM boards WHERE uuid = ?", {call.Now(), board.uuid})) {
            PayRewards(call, board);
            Reset(call, board);
        }
        // Also when the clock has gone back: a board that waits for a wrong date pays nobody.
        DateTime end = PeriodEnd(call, board.period);
        call.db.Run("UPDATE boards SET periodEnd = ? WHERE uuid = ?", {end.ToIsoString(), board.uuid});
        next = std::min(next, end);
    }
    return next;
}

static Reply RankTables(Call& call) {
    Json rows = Json::List();
    for (auto& board : call.world.leaderboards) {
        if (board.kind != Kind::user) continue;
        bool isReset = board.period != Period::infinity;
        Json row = Json::Record({{"uuid", board.uuid},
                                 {"title", board.title},
                                 {"table", board.table},
                                 {"column", board.column},
                                 {"rankType", ToText(board.kind)},
                                 {"date", ToText(board.period)},
                                 {"order", "desc"},
                                 {"isReset", isReset},
                                 {"extraDataColumn", "extraData"},
                                 {"extraDataType", "string"}});
        if (isReset) {
            DateTime end = PeriodEnd(call, board.period);
            // The start is derived from the end, one day or seven days earlier, so the two always
            // fit together.
            row.Set("rankStartDateAndTime", end.AddDays(-DaysOf(board.period)).ToIsoString());
            row.Set("rankEndDateAndTime", end.ToIsoString());
        }
        rows.Add(row);
    }
    if (rows.size() == 0) Refuse(404, "rank not found", "NotFound");
    return Done("rows", rows);
}

static Json RankRow(const Call& call, const Leaderboard& board, const Json& place, int64_t index) {
    // The index counts from 0 and the rank from 1: the leader has index 0 and rank 1.
    Json row = Json::Record({{"score", place["score"]}, {"index", index}, {"rank", index + 1}});
    string owner = place["owner"].Text();
    if (board.kind == Kind::guild) {
        row.Set("guildInDate", owner).Set("guildName", call.db.TextOf("SELECT name FROM guilds WHERE id = ?", {owner}));
    } else {
        row.Set("gamerInDate", owner);
        if (string nickname = call.NicknameOf(owner); !nickname.empty()) row.Set("nickname", nickname);
        if (place.Has("extraData")) row.Set("extraData", place["extraData"]);
    }
    return row;
}

static Reply RankReply(const Call& call, const Leaderboard& board, Json rows) {
    Reply reply = Done("rows", std::move(rows));
    // The total is summed from the bands, which the triggers on scores keep up to date, so it does
    // not take a count of all scores.
    reply.body.Set("totalCount", call.db.NumberOf("SELECT sum(size) FROM bands WHERE board = ?", {board.uuid}));
    return reply;
}

static Reply Top(const Call& call, Kind kind) {
    auto& board = BoardOf(call, kind);
    Json rows = Json::List();
    for (auto& place : Places(call, board, call.Number("limit", 1, longestList)).Items())
        rows.Add(RankRow(call, board, place, int64_t(rows.size())));
    return RankReply(call, board, std::move(rows));
}

static Reply PlaceOf(const Call& call, Kind kind, string_view owner) {
    auto& board = BoardOf(call, kind);
    // Three counts add up to those ahead of him: the higher bands as a whole, the higher scores in
    // his own band, and the equal scores reached earlier. With 52 in higher bands, 3 higher in his
    // band and 1 earlier equal, ahead is 56 and his rank 57. Only his own band is looked at score
    // by score.
    auto place = call.db.First(
        "SELECT owner, score, extraData,"
        " (SELECT coalesce(sum(size), 0) FROM bands WHERE board = own.board AND band > own.band) +"
        " (SELECT count(*) FROM scores WHERE board = own.board AND band = own.band AND score > own.score) +"
        " (SELECT count(*) FROM scores WHERE board = own.board AND band = own.band AND score = own.score"
        "  AND (reachedAt, owner) < (own.reachedAt, own.owner)) AS ahead"
        " FROM scores AS own WHERE board = ? AND owner = ?",
        {board.uuid, owner});
    if (!place) Refuse(404, "score not found", "NotFound");
    return RankReply(call, board, Json::List().Add(RankRow(call, board, *place, std::stoll((*place)["ahead"].Text()))));
}

static Reply TopRanks(Call& call) { return Top(call, Kind::user); }
static Reply OwnRank(Call& call) { return PlaceOf(call, Kind::user, call.player); }
static Reply RankOf(Call& call) { return PlaceOf(call, Kind::user, call.Words("playerId")); }
static Reply TopGuildRanks(Call& call) { return Top(call, Kind::guild); }
static Reply OwnGuildRank(Call& call) { return PlaceOf(call, Kind::guild, OwnMembership(call).guild); }

// The text must come out the same when the number is written again. This turns away "", "007",
// "+5" and "12a", and also numbers too large for an int, for which number stays 0.
static bool IsInteger(string_view text) {
    int number = 0;
    std::from_chars(text.data(), text.data() + text.size(), number);
    return std::to_string(number) == text;
}

static bool IsExtraData(string_view text) {
    constexpr size_t fewestFields = 3, mostFields = 8;
    auto fields = Split(text, '|');
    // "1|2|3" passes, while "1|2" has too few fields and "1||3" has an empty one.
    return fields.size() >= fewestFields && fields.size() <= mostFields && All(fields, IsInteger);
}

// A place that other games could not read would send all who open the leaderboard back to the title.
static Reply UploadScore(Call& call) {
    auto& board = BoardOf(call, Kind::user);
    if (call.Words("table") != board.table) Refuse(400, "bad table");
    // The row is written first, and the score is then read back from its cell. An upload that
    // leaves out the score's column therefore counts with the value stored before.
    int64_t row = UpdateRow(call);
    Json score = CellOf(call, row, board.column), extraData = CellOf(call, row, "extraData");
    if (!score.IsNumber()) Refuse(400, Text("bad {0}", board.column));
    // The score is put into a call as if it had been sent, so that Number can apply its check with
    // bounds from 0 to INT64_MAX. Boards that are not whole keep the number as it is.
    if (board.isWhole) score = call.With(Json::Record({{board.column, score}})).Number(board.column, 0, INT64_MAX);
    string extra = extraData.IsNull() ? "" : extraData.Text();
    if (!extra.empty() && !IsExtraData(extra)) Refuse(400, "bad extraData");
    // The new score replaces the old one even if it is lower. In the update, score still means the
    // old value: an equal score keeps its reachedAt and so its place, any other takes the new id
    // as its time. Empty extraData is stored as null.
    call.db.Run(
        "INSERT INTO scores VALUES (?, ?, ?, ?, nullif(?, ''), NULL) ON CONFLICT DO UPDATE SET score = excluded.score,"
        " extraData = excluded.extraData, reachedAt = iif(score = excluded.score, reachedAt, excluded.reachedAt)",
        {board.uuid, call.player, score.Text(), call.NewId(), extra});
    return Done();
}

static Reply RankRewards(Call& call) {
    // The caller does not say which kind he means, so it is looked up first. A uuid that is not a
    // guild board's goes on as a player board's, and BoardOf refuses it if there is none.
    bool isOfGuilds = Any(call.world.leaderboards,
                          [&](auto& board) { return board.uuid == call.Words("uuid") && board.kind == Kind::guild; });
    Json rows = Json::List();
    for (auto& bracket : BoardOf(call, isOfGuilds ? Kind::guild : Kind::user).rewards)
        rows.Add(Json::Record({{"startRank", bracket.startRank},
                               {"endRank", bracket.endRank},
                               {"rewardItemCount", bracket.count},
                               {"rewardChartName", "Item"},
                               {"rewardItems", Json::Record({{"ItemID", std::to_string(bracket.item)}})}}));
    return Done("rows", rows);
}

Handlers RankCalls() {
    return {
        HANDLER(RankTables, Player, Reads),   HANDLER(TopRanks, Player, Reads),
        HANDLER(OwnRank, Player, Reads),      HANDLER(RankOf, Player, Reads),
        HANDLER(UploadScore, Player, Writes), HANDLER(TopGuildRanks, Player, Reads),
        HANDLER(OwnGuildRank, Player, Reads), HANDLER(RankRewards, Player, Reads),
    };
}

}
