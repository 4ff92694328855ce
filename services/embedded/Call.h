#pragma once
#include "services/Services.h"
#include "services/embedded/Database.h"
#include "services/embedded/World.h"

namespace Embedded {

// Ends a call with this reply, and takes back all that it has written.
[[noreturn]] void Refuse(int status, string_view message, string_view errorCode = {}, Json body = Json::Record());
inline Reply Done(Json body = Json::Record()) { return {200, {}, {}, std::move(body)}; }
Reply Done(string_view name, Json value);

// Well-formed UTF-8 without control characters, of so many 16-bit units at most.
bool IsClean(string_view text, size_t longest, bool mayHaveLines = false);
// Hangul syllables, Latin letters and digits, with spaces between them: no tag, and nothing that cannot be seen.
bool IsPlainName(string_view name);
string Storable(const Json& value, string_view name);  // as text; 400 when it is larger than any game would send

// A request while it is answered, inside one transaction.
struct Call {
    Database& db;
    const World& world;
    const Services::Options& options;
    DateTime now;
    Json values = Json::Record();
    string player{};   // who asks
    string session{};  // the digest of his token
    int64_t login = 0;

    // The values, checked: one that is missing or bad is refused with 400.
    Json Value(string_view name) const;
    string Words(string_view name) const;
    string CleanWords(string_view name, size_t longest, bool mayHaveLines = false) const;  // and not empty
    int64_t Number(string_view name, int64_t least, int64_t most) const;
    Json Record(string_view name) const;
    vector<Json> List(string_view name) const;
    Call With(Json other) const;

    string Now() const { return now.ToIsoString(); }
    string NewId() const;
    string NicknameOf(string_view playerId) const;
    string PlayerNamed(string_view nickname) const;  // empty when there is none
    string NamedPlayer() const;                      // whom an operator means by "gamerId" or "nickname"; 404

    // News for those who poll. The audience is a player's id, a player's chat, or a channel.
    void Tell(string_view audience, string_view kind, const Json& body = Json::Record()) const;
    int64_t LastEvent() const;
};

Json WithParsed(Json rows, string_view column);  // the rows, with that column's texts read as JSON

struct Handler {
    enum Access {
        Anybody,   // also during maintenance
        Visitor,   // logins
        Known,     // has a session, even one that is over
        Player,    // is logged in
        Operator,  // cannot be reached through the transport
    };
    enum Use { Reads, Writes, Syncs };  // Syncs: on the disk before it is answered, with all that came before

    string_view name;
    Access access;
    Use use;
    Reply (*answer)(Call&);
    string_view values{};  // that an operator may give: a misspelt one would do something else than he meant
};
using Handlers = vector<Handler>;
#define HANDLER(name, access, use) {#name, Handler::access, Handler::use, name}
#define ORDER(name, use, values) {#name, Handler::Operator, Handler::use, name, values}

}
