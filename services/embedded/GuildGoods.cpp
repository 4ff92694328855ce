// A guild's counters. What a member has given stays in the total when he leaves.
#include "services/embedded/Areas.h"

namespace Embedded {

// The counters are numbered from 1, so this count is also the highest number a call may name.
static int64_t CounterCount(const Call& call, string_view guild) {
    return call.db.NumberOf("SELECT goodsCount FROM guilds WHERE id = ?", {guild});
}

static int64_t Total(const Call& call, string_view guild, int counter) {
    return call.db.NumberOf("SELECT sum(amount) FROM goods WHERE guild = ? AND counter = ?", {guild, counter});
}

// Games read 32 bits. A full counter stays full and refuses nobody: or one member could end all attendance for good.
void AddGoods(const Call& call, string_view guild, int counter, int64_t amount) {
    // Adds only what still fits: at a total of 2147483600 a gift of 100 counts as 47. At a full
    // counter the amount becomes 0, and the row and its updatedAt are still written.
    amount = std::min(amount, INT32_MAX - Total(call, guild, counter));
    call.db.Run(
        "INSERT INTO goods VALUES (?, ?, ?, ?, ?)"
        " ON CONFLICT DO UPDATE SET amount = amount + excluded.amount, updatedAt = excluded.updatedAt",
        {guild, counter, call.player, amount, call.Now()});
}

static Reply GuildGoods(Call& call) {
    string guild = OwnMembership(call).guild;
    Json goods = Json::Record();
    for (int counter = 1, count = int(CounterCount(call, guild)); counter <= count; ++counter) {
        goods.Set(Text("totalGoods{0}Amount", counter), Total(call, guild, counter));
        // The join with members drops those who have left, so the amounts listed here can add up
        // to less than the total above.
        goods.Set(Text("goods{0}UserList", counter),
                  call.db.List("SELECT player AS inDate, nickname, amount AS totalAmount, updatedAt"
                               " FROM goods JOIN members USING (guild, player) JOIN players ON id = player"
                               " WHERE guild = ? AND counter = ? ORDER BY amount DESC, player",
                               {guild, counter}));
    }
    return Done("goods", std::move(goods));
}

static Reply ContributeGoods(Call& call) {
    string guild = OwnMembership(call).guild;
    int counter = int(call.Number("counter", 1, CounterCount(call, guild)));
    AddGoods(call, guild, counter, call.Number("amount", 1, INT32_MAX));
    return Done();
}

static Reply ContributeToRank(Call& call) {
    auto& board = BoardOf(call, Leaderboard::Kind::guild);
    // The result is dropped on purpose: a range of one value refuses any counter but the board's
    // own.
    call.Number("counter", board.counter, board.counter);
    // Comes before the score, so that a caller without a guild, or a guild without this counter,
    // is refused before any score changes.
    ContributeGoods(call);
    // The guild owns the score. It takes the whole amount, even where AddGoods had room for less,
    // and reachedAt gets a fresh id, not a time.
    call.db.Run(
        "INSERT INTO scores VALUES (?, ?, ?, ?, NULL, NULL)"
        " ON CONFLICT DO UPDATE SET score = score + excluded.score, reachedAt = excluded.reachedAt",
        {board.uuid, OwnMembership(call).guild, call.Number("amount", 1, INT32_MAX), call.NewId()});
    return Done();
}

Handlers GoodsCalls() {
    return {
        HANDLER(GuildGoods, Player, Reads),
        HANDLER(ContributeGoods, Player, Writes),
        HANDLER(ContributeToRank, Player, Writes),
    };
}

}
