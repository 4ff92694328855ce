// What operators can do to an account.
#include "services/embedded/Areas.h"

namespace Embedded {

// Asking twice for the same name gives the same player: a new one is made only when nobody bears
// it.
static Reply EnsurePlayer(Call& call) {
    string name = call.Words("name"), player = call.PlayerNamed(name);
    if (player.empty()) {
        player = NewPlayer(call);
        GiveNickname(call, player, name);
    }
    return Done("inDate", player);
}

static Reply Rename(Call& call) {
    GiveNickname(call, call.NamedPlayer(), call.Words("name"));
    return Done();
}

static Reply Block(Call& call) {
    string player = call.NamedPlayer(), reason = call.Words("reason");
    call.db.Run("UPDATE players SET blockedFor = ? WHERE id = ?", {reason, player});
    // An empty reason is stored as well but leaves the scores alone, and it does not bring back
    // those that an earlier block deleted.
    if (!reason.empty()) call.db.Run("DELETE FROM scores WHERE owner = ?", {player});
    return Done();
}

// What he has given to a guild stays in its totals.
static Reply DeleteAccount(Call& call) {
    // The order matters at the start: cells are found through playerRows, so they must go before
    // those rows. The logs include chat reports that others made in which he is the sender.
    constexpr Sql traces[] = {
        "DELETE FROM cells WHERE playerRow IN (SELECT number FROM playerRows WHERE owner = ?)",
        "DELETE FROM playerRows WHERE owner = ?",
        "DELETE FROM scores WHERE owner = ?",
        "DELETE FROM mails WHERE player = ?",
        "DELETE FROM usedCoupons WHERE player = ?",
        "DELETE FROM logs WHERE player = ?1 OR (name = 'ChatReport' AND columns ->> 'sender' = ?1)",
        "DELETE FROM sessions WHERE player = ?",
        "DELETE FROM logins WHERE player = ?",
        "DELETE FROM players WHERE id = ?",
    };
    // RemoveFromChat is handed only the call, so the named player has to take the caller's place
    // in it first. The traces below are bound to him as well.
    call.player = call.NamedPlayer();
    RemoveFromGuilds(call, call.player);
    RemoveFromChat(call);
    for (Sql trace : traces) call.db.Run(trace, {call.player});
    return Done();
}

Handlers ModerationCalls() {
    return {
        ORDER(EnsurePlayer, Writes, "name"),
        ORDER(Rename, Writes, "nickname gamerId name"),
        ORDER(Block, Writes, "nickname gamerId reason"),
        ORDER(DeleteAccount, Writes, "nickname gamerId"),
    };
}

}
