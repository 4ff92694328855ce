/*
 * Answers the account calls on the embedded server's side. The logins table leads from a kind and
 * a name to a player, and the sessions table from a token's digest to a player, with isCurrent
 * marking the session that counts. Each login passes Enter, which turns blocked players away, and
 * ends in SessionOf, whose record the client's Session::Hear takes up. Only the digest of a token
 * is stored, so the token itself is known from the reply alone.
 */
#include "services/Secrets.h"
#include "services/embedded/Areas.h"

namespace Embedded {

// Tells a reply that made an account from that of an ordinary login.
constexpr int newAccount = 201;
constexpr size_t longestNickname = 20, longestId = 64, longestPassword = 128, longestToken = 4096;

string NewPlayer(const Call& call) {
    string id = call.NewId();
    call.db.Run("INSERT INTO players (id, lastLogin) VALUES (?, ?)", {id, call.Now()});
    return id;
}

void RefuseIfBlocked(const Call& call, string_view player) {
    string reason = call.db.TextOf("SELECT blockedFor FROM players WHERE id = ?", {player});
    if (!reason.empty()) Refuse(403, "blocked user", reason);
}

// The keys are those that the client's Adopt reads. With lastEvent the client's polling starts
// after the events that already exist. The default login of 0 matches the count in a new sessions
// row.
static Reply SessionOf(const Call& call, string_view player, string_view token, int64_t login = 0) {
    return Done("session", Json::Record({{"nickname", call.NicknameOf(player)},
                                         {"playerId", player},
                                         {"token", token},
                                         {"login", login},
                                         {"utcTime", call.Now()},
                                         {"lastEvent", call.LastEvent()}}));
}

// The block is checked before anything is written. Sample players are moved on by whole days only,
// which keeps their time of day: with a last login on day 3 at 18:00 and now day 6 at 12:00, the
// difference of 2.75 is cut to 2, giving day 5 at 18:00.
static void Enter(const Call& call, string_view player) {
    RefuseIfBlocked(call, player);
    call.db.Run("UPDATE players SET lastLogin = ? WHERE id = ?", {call.Now(), player});
    // The sample players keep coming, each at his hour.
    call.db.Run(
        "UPDATE players SET lastLogin = strftime('%Y-%m-%dT%H:%M:%fZ', lastLogin, "
        "CAST(julianday(?) - julianday(lastLogin) AS INTEGER) || ' days') WHERE isSample",
        {call.Now()});
}

// Those before it are kept, so that each device can be told why its own has ended.
static Reply StartSession(const Call& call, string_view player) {
    Enter(call, player);
    string token = Secrets::New();
    // The caller's own former session goes entirely. The player's others only lose isCurrent, and
    // must do so before the insert, or the new session would lose it too.
    call.db.Run("DELETE FROM sessions WHERE digest = ?", {call.session});
    call.db.Run("UPDATE sessions SET isCurrent = 0 WHERE player = ? AND isCurrent", {player});
    call.db.Run("INSERT INTO sessions VALUES (?, ?, 1, 0)", {Secrets::Digest(token), player});
    return SessionOf(call, player, token);
}

// Callers first make sure with FindLogin that the name is free. Logins by secret have an empty
// passwordHash.
static string Register(const Call& call, string_view kind, string_view name, string_view passwordHash) {
    string player = NewPlayer(call);
    call.db.Run("INSERT INTO logins VALUES (?, ?, ?, ?)", {kind, name, player, passwordHash});
    for (auto& letter : call.world.welcomeMail) SendLetter(call, player, letter);
    return player;
}

static std::optional<Json> FindLogin(const Call& call, string_view kind, string_view name) {
    return call.db.First("SELECT player, passwordHash FROM logins WHERE kind = ? AND name = ?", {kind, name});
}

// The secret's digest serves as the login's name, and an unknown one creates an account with
// status 201. As the kind is part of the search, one secret used as guest and as federated leads
// to two players.
static Reply LogInBySecret(const Call& call, string_view kind) {
    string name = Secrets::Digest(call.CleanWords("secret", longestToken));
    if (auto login = FindLogin(call, kind, name)) return StartSession(call, (*login)["player"].Text());
    Reply reply = StartSession(call, Register(call, kind, name, {}));
    reply.status = newAccount;
    return reply;
}
static Reply LogInAsGuest(Call& call) { return LogInBySecret(call, "guest"); }
static Reply LogInFederated(Call& call) { return LogInBySecret(call, "federated"); }

// It logs nobody in: who only tries it keeps the login that his device has stored.
static Reply SignUp(Call& call) {
    string id = call.CleanWords("id", longestId), password = call.CleanWords("password", longestPassword);
    if (FindLogin(call, "custom", id)) Refuse(409, "duplicated customId", "Duplicated");
    Register(call, "custom", id, Secrets::HashPassword(password, call.options.hasCheapHashes));
    return {newAccount};
}

static Reply LogIn(Call& call) {
    auto login = FindLogin(call, "custom", call.Words("id"));
    // Refuse must not return, as the next line reads through login.
    if (!login) Refuse(401, "bad customId", "BadLogin");
    if (!Secrets::IsPassword(call.Words("password"), (*login)["passwordHash"].Text()))
        Refuse(401, "bad customPassword", "BadLogin");
    return StartSession(call, (*login)["player"].Text());
}

// Finds the player of a current session. If the digest is the caller's own session, the caller's
// login number must also be the latest: when a second game has raised the count from 1 to 2, the
// first, still sending 1, is refused. A token given from outside that session is not held to a
// number.
static string HolderOf(const Call& call, string_view digest) {
    string player =
        call.db.TextOf("SELECT player FROM sessions WHERE digest = ? AND isCurrent AND (digest != ? OR logins = ?)",
                       {digest, call.session, call.login});
    if (player.empty()) Refuse(401, "bad refreshToken", "NotLoggedIn");
    return player;
}

// The token stays: were it changed, a kill before the device has kept the new one would lose the login.
// A copy of the device's folder holds it too, so the logins are counted, and only the last game goes on.
static Reply LogInWithToken(Call& call) {
    string token = call.Words("token"), digest = Secrets::Digest(token), player = HolderOf(call, digest);
    Enter(call, player);
    // A game that has just started does not send this token as its session yet, so the count
    // rises, say from 0 to 1, and RETURNING gives the new number. The same game asking again adds
    // 0 and keeps its number.
    bool isOtherGame = digest != call.session;
    return SessionOf(call, player, token,
                     call.db.NumberOf("UPDATE sessions SET logins = logins + ? WHERE digest = ? RETURNING logins",
                                      {isOtherGame, digest}));
}

// Here the digest is the caller's own session, so the login number is compared. StartSession then
// replaces that session with one under a new token.
static Reply RenewToken(Call& call) { return StartSession(call, HolderOf(call, call.session)); }

static Reply LogOut(Call& call) {
    // If the session is gone already, this deletes nothing and the answer is the same.
    call.db.Run("DELETE FROM sessions WHERE digest = ?", {call.session});
    return SessionOf(call, {}, {});
}

// The number is padded to eight digits, so 42 becomes 00000042, and a player without a nickname
// gets an empty text instead of null.
static Reply Account(Call& call) {
    return Done("row", *call.db.First("SELECT printf('%08d', number) AS gamerId, coalesce(nickname, '') AS nickname,"
                                      " id AS inDate FROM players WHERE id = ?",
                                      {call.player}));
}

void GiveNickname(const Call& call, string_view player, string_view name) {
    std::u32string characters = Characters(name);
    // Must come before the look at the first and last character, which an empty name does not
    // have.
    if (name.empty()) Refuse(400, "undefined nickname");
    if (Length16(name) > longestNickname) Refuse(400, "bad nickname is too long");
    if (IsSpace(characters.front()) || IsSpace(characters.back())) Refuse(400, "bad beginning or end");
    if (!IsPlainName(name)) Refuse(400, "bad nickname");
    // OR IGNORE turns a clash with another player's nickname into an update of no row, which is
    // refused as a duplicate.
    if (!call.db.Run("UPDATE OR IGNORE players SET nickname = ? WHERE id = ?", {name, player}))
        Refuse(409, "duplicated nickname");
}

// Chat shows what is said under a reserved name as a notice: only an operator can give one.
static Reply SetNickname(Call& call) {
    string name = call.Words("name");
    bool isReserved = Any(call.world.rules.reservedNicknames, [&](auto& word) { return Lower(word) == Lower(name); });
    // Whoever holds the reserved name already may set it again; others get the same answer as for
    // a name that is taken.
    if (isReserved && call.PlayerNamed(name) != call.player) Refuse(409, "duplicated nickname");
    GiveNickname(call, call.player, name);
    // Without a token in it, the client changes only the nickname and keeps its login.
    return Done("session", Json::Record({{"nickname", name}}));
}

static Reply RegisterPushToken(Call& call) {
    call.db.Run("UPDATE players SET pushToken = ? WHERE id = ?", {call.CleanWords("token", longestToken), call.player});
    return Done();
}

static Reply DeletePushToken(Call& call) {
    call.db.Run("UPDATE players SET pushToken = NULL WHERE id = ?", {call.player});
    return Done();
}

// Account alone is marked Reads. Even a login with a kept token writes, since Enter sets lastLogin
// and the count may rise.
Handlers AccountCalls() {
    return {
        HANDLER(LogInWithToken, Visitor, Writes), HANDLER(LogInAsGuest, Visitor, Writes),
        HANDLER(LogInFederated, Visitor, Writes), HANDLER(LogIn, Visitor, Writes),
        HANDLER(SignUp, Visitor, Writes),         HANDLER(RenewToken, Visitor, Writes),
        HANDLER(LogOut, Anybody, Writes),         HANDLER(Account, Player, Reads),
        HANDLER(SetNickname, Player, Writes),     HANDLER(RegisterPushToken, Player, Writes),
        HANDLER(DeletePushToken, Player, Writes),
    };
}

}
