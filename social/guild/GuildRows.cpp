/*
 * Turns the service's columns into totals, levels and daily points. The counter number inside a
 * column's name ties a total to its list of users. Levels are worked out from the totals, while
 * today's points come from the dates in the user lists.
 */
#include "social/guild/GuildRows.h"

#include "core/util/TimeText.h"
#include "server/data/ConstValue.h"
#include "server/data/Formulas.h"

namespace BackendData::Guild {

constexpr int pointsADay = 10;
constexpr int donations[] = {Counter::Dona01, Counter::Dona02, Counter::Dona03};

// Takes the counter from the key: "totalGoods3Amount" loses both words and leaves 3. Other columns
// are passed over.
static Map<int, int> ReadTotals(const Json& from) {
    Map<int, int> totals;
    for (auto& [key, amount] : from.Members()) {
        if (!key.starts_with("totalGoods")) continue;
        int counter;
        Parse(Replace(Replace(key, "totalGoods", ""), "Amount", ""), counter);
        ::Read(amount, totals[counter]);
    }
    return totals;
}

void Read(const Json& from, GuildGoods& to) {
    for (auto [counter, total] : ReadTotals(from)) {
        GoodsItem& goods = to.counters[counter];
        goods.totalGoodsAmount = total;
        ::Read(from[Text("goods{0}UserList", counter)], goods.userList);
    }
}

// Pays for each level in turn out of the summed totals. If levels 1 and 2 needed 100 and 150, a
// sum of 180 would give level 2 with exp 80 and need 150.
GuildLevel GuildGoods::GetLevel() const {
    GuildLevel reached;
    for (auto& [counter, goods] : counters)
        if (counter == Counter::Attend || std::ranges::count(donations, counter)) reached.exp += goods.totalGoodsAmount;
    for (;; ++reached.level) {
        reached.need = Truncate<int64_t>(
            Define::Util::GetExpressionValue(Define::ExpressionType::GUILD_LEVEL, float(reached.level)));
        // A need below 1 must end the loop, since subtracting 0 would never use up the exp.
        if (reached.need < 1 || reached.need > reached.exp) return reached;
        reached.exp -= reached.need;
    }
}

const GoodsUserItem* GuildGoods::FindToday(int counter, string_view playerId) const {
    if (auto* goods = counters.Find(counter))
        for (auto& user : goods->userList) {
            // Days turn at midnight in Korea, nine hours ahead: 16:00 universal time already
            // counts as the next day. The pointer returned leads into userList and lasts only as
            // long as that entry.
            DateTime inKorea = ::Util::ToDateTime(user.updatedAt).AddHours(Clock::koreaHours);
            if (user.inDate == playerId && inKorea.Date() == Clock::KoreaNow().Date()) return &user;
        }
    return nullptr;
}

int GuildGoods::GetTodayAttendPoint(string_view playerId) const {
    return FindToday(Counter::Attend, playerId) ? pointsADay : 0;
}

int GuildGoods::GetTodayPrayPoint(string_view playerId) const {
    int points = 0;
    // Ten points for each donation counter used today, whatever the amount, so 30 at most.
    for (int counter : donations) points += FindToday(counter, playerId) ? pointsADay : 0;
    return points;
}

int GuildGoods::GetTodayTobalPoint(string_view playerId) const {
    auto* user = FindToday(Counter::Raid, playerId);
    return user ? user->totalAmount : 0;
}

void GuildMemberItem::SetData(const Json& member) {
    ::Read(member, static_cast<GuildMemberRow&>(*this));
    totalGoodsAmount = ReadTotals(member);
}

int64_t GuildMemberItem::GetPoints() const {
    // Sums in 64 bits, and counts the raid too, unlike GetLevel.
    int64_t points = 0;
    for (auto [counter, amount] : totalGoodsAmount) points += amount;
    return points;
}

int GetMemberCap() { return Truncate<int>(::Chart::ConstValue->GetValue(Const::CONST_MAX_GUILD_MEMBER)); }

}
