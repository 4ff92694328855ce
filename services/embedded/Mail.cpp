// Gifts: by mail and by coupon.
#include "services/Csv.h"
#include "services/embedded/Areas.h"

namespace Embedded {

// Three pieces of item 12 become a record with ItemID 12 inside item and itemCount 3. Stored
// letters and coupon replies share this shape, and no gifts give an empty list.
static Json ItemsOf(const Gifts& gifts) {
    Json items = Json::List();
    for (auto& [id, count] : gifts)
        items.Add(Json::Record({{"item", Json::Record({{"ItemID", id}})}, {"itemCount", count}}));
    return items;
}

void SendLetter(const Call& call, string_view player, const Letter& letter) {
    // Each letter needs an id of its own: it is the primary key and also the order of MailList.
    // The items are kept as JSON text, which MailList parses again.
    call.db.Run("INSERT INTO mails VALUES (?, ?, ?, ?, ?, ?, ?)",
                {call.NewId(), player, ToText(letter.type), letter.title, letter.content, ItemsOf(letter.items).Dump(),
                 call.now.AddDays(letter.days).ToIsoString()});
    call.Tell(player, "new-mail", Json::Record({{"title", letter.title}, {"content", letter.content}}));
}

// One start with a clock that runs ahead must not cost a gift: so a month passes first, and the newest always stay.
void DeleteOldMail(const Call& call) {
    constexpr int daysHidden = 30, alwaysKept = 100;  // of each player
    // Both conditions must hold. Of 130 mails that all expired long ago, the oldest 30 go: the
    // 100th newest has 99 newer ones and stays, the 101st has 100 and is deleted.
    call.db.Run(
        "DELETE FROM mails WHERE expires <= ?1 AND ?2 <="
        " (SELECT count(*) FROM mails AS newer WHERE newer.player = mails.player AND newer.id > mails.id)",
        {call.now.AddDays(-daysHidden).ToIsoString(), alwaysKept});
}

static Reply MailList(Call& call) {
    Json mails = call.db.List(
        "SELECT id AS inDate, title, content, expires AS expirationDate, items FROM mails"
        " WHERE player = ? AND type = ? AND expires > ? ORDER BY id",
        {call.player, call.Words("type"), call.Now()});
    return Done("postList", WithParsed(mails, "items"));
}

static Reply ReceiveMail(Call& call) {
    // The deletion is itself the check, so a second try finds no row and is refused. Player, type
    // and expiry are tested as in MailList, whose inDate is the id that mailId must match.
    if (!call.db.Run("DELETE FROM mails WHERE id = ? AND player = ? AND type = ? AND expires > ?",
                     {call.Words("mailId"), call.player, call.Words("type"), call.Now()}))
        Refuse(404, "mail not found", "NotFound");
    return Done();
}

// Codes are compared and stored in usedCoupons in this form, so " ABC " and "abc" count as the
// same coupon.
static string CodeOf(const Call& call) { return Lower(Trim(call.Words("code"))); }

static Reply CheckCoupon(Call& call) {
    for (auto& [known, gifts] : call.world.coupons) {
        if (Lower(known) != CodeOf(call)) continue;
        Reply reply = Done("itemObject", ItemsOf(gifts));
        // A used coupon is refused with its items in the body, a wrong one without; the status is
        // 404 for both.
        if (call.db.First("SELECT 1 FROM usedCoupons WHERE player = ? AND code = ?", {call.player, CodeOf(call)}))
            Refuse(404, "coupon used", "NotFound", reply.body);
        return reply;
    }
    Refuse(404, "coupon wrong", "NotFound");
}

static Reply UseCoupon(Call& call) {
    // A wrong or used code leaves here by refusal, so the insert is reached only for a coupon that
    // is still unused.
    Reply reply = CheckCoupon(call);
    call.db.Run("INSERT INTO usedCoupons VALUES (?, ?)", {call.player, CodeOf(call)});
    return reply;
}

static vector<string> IdsIn(const Call& call, string_view table, string_view column) {
    vector<string> ids;
    // The table's file is read anew on each call, and ids are compared as texts: item 7 does not
    // match a cell "007".
    for (auto& row : Csv::Read(Text("{0}/{1}.csv", call.options.tables, table)).Items())
        ids.push_back(row[column].Text());
    return ids;
}

static void RefuseBadItems(const Call& call, const Gifts& gifts) {
    // A letter without gifts spares the reading of both tables.
    if (gifts.empty()) return;
    vector<string> items = IdsIn(call, "Item", "ItemID"), bundles = IdsIn(call, "EventPost", "EventPostID");
    for (auto& [item, count] : gifts) {
        string id = std::to_string(item);
        if (count <= 0) Refuse(400, Text("bad count of item {0}", id));
        if (!std::ranges::count(items, id)) Refuse(400, Text("there is no item {0}", id));
        if (count > 1 && std::ranges::count(bundles, id))
            Refuse(400, Text("item {0} is a bundle: a mail gives its contents once, so its count must be 1", id));
    }
}

// To the player who is named, or else to all.
static Reply SendMail(Call& call) {
    constexpr double mostDays = 3650;
    Letter letter;
    try {
        Read(call.values, letter);
    } catch (const std::exception& error) {
        Refuse(400, error.what());
    }
    if (letter.days <= 0 || letter.days > mostDays) Refuse(400, "bad days");
    // All checks come before the first letter is sent, so a bad item in a letter to all reaches
    // nobody.
    RefuseBadItems(call, letter.items);

    if (call.values.Has("nickname") || call.values.Has("gamerId")) {
        SendLetter(call, call.NamedPlayer(), letter);
    } else {
        // Sample players are left out, but blocked ones get the letter too.
        for (auto& player : call.db.List("SELECT id FROM players WHERE NOT isSample").Items())
            SendLetter(call, player["id"].Text(), letter);
    }
    return Done();
}

Handlers MailCalls() {
    return {
        HANDLER(MailList, Player, Reads),
        HANDLER(ReceiveMail, Player, Writes),
        HANDLER(CheckCoupon, Player, Reads),
        HANDLER(UseCoupon, Player, Writes),
        ORDER(SendMail, Writes, "title content items days type nickname gamerId"),
    };
}

}
