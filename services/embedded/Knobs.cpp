/*
 * Steers the embedded services from inside the process, by direct calls or by the words of a
 * script command that Run takes apart. Delays, prepared answers, cells and constants are only
 * stored in the current LocalTransport, which applies them when the game next makes a matching
 * call. Acting as another player or as an operator goes straight to the server instead, so those
 * delays and answers do not touch it. Whatever uses the transport needs it to exist already, and
 * throws otherwise.
 */
#include "services/Knobs.h"

#include "services/Guilds.h"
#include "services/client/Line.h"
#include "services/client/Session.h"
#include "services/embedded/LocalTransport.h"

static Embedded::LocalTransport& Local() { return Embedded::LocalTransport::Current(); }

// The name "*" stands for the calls that have no delay of their own, except polls.
void Knobs::Delay(double seconds, string_view call) { Local().delays[call] = seconds; }
// Replaces an earlier answer for the same call, even one not used up. A negative count lasts until
// it is replaced, and 0 has no effect.
void Knobs::Answer(string_view call, const Reply& reply, int times) { Local().overrides[call] = {reply, times}; }
void Knobs::Fail(string_view call, int status, string_view message, int times) {
    Answer(call, {status, string(message)}, times);
}
// Looks like a connection that timed out: status 0, and 30 seconds on top of any delay, so a call
// delayed by 2 seconds fails after 32.
void Knobs::Lose(string_view call, int times) {
    constexpr double timeout = 30;
    Local().overrides[call] = {{0, "the service cannot be reached", "Timeout"}, times, timeout};
}

// Hands the event to the session directly, without the server, so nothing there changes. An
// unknown name throws, since a misspelt one would otherwise pass unnoticed.
void Knobs::Push(string_view event) {
    constexpr string_view events[] = {"maintenance", "too-many-requests", "other-device",   "status",
                                      "new-mail",    "guild-applicant",   "guild-approved", "guild-changed"};
    if (!std::ranges::count(events, event)) throw std::invalid_argument(Text("there is no event {0}", event));
    Service::Session::Tell(event, Json::Record({{"serverStatus", 1}, {"title", "새 우편"}, {"content", ""}}));
}

// Stores a distance, not a time, so the clock runs on: set to 12:00 when it is really 10:00, it is
// 2 hours ahead and shows 12:30 half an hour later.
void Knobs::SetClock(DateTime utc) { Local().server.clockAhead = utc - Clock::TrueUtcNow(); }

// Rows count from 1. Cells are applied in the order they were added, so a later text for the same
// cell wins.
void Knobs::SetCell(string_view table, int row, string_view column, string_view text) {
    Local().cells.push_back({string(table), row, string(column), string(text)});
}

void Knobs::SetConstant(string_view name, string_view value) { Local().constants[string(name)] = value; }

Reply Knobs::As(string_view nickname, const Service::Query& call) {
    // Withdraw takes the query back out of the game's own line by its number, so that it is
    // answered here as the other player's.
    return Local().server.AnswerAs(nickname, Service::Line::Withdraw(call.number()));
}

Reply Knobs::Operate(string_view call, const Json& values) { return Local().server.Operate({string(call), values}); }

// Turns a refusal into an exception, so that a script stops at the step that failed.
static Reply MustOperate(string_view call, const Json& values) {
    Reply reply = Knobs::Operate(call, values);
    if (!reply.IsSuccess()) throw std::runtime_error(Text("{0}: {1}", call, reply.ToString()));
    return reply;
}

static Json MustAsk(string_view player, string_view call, const Json& values) {
    Reply reply = Knobs::As(player, Service::Query(call, values));
    if (!reply.IsSuccess()) throw std::runtime_error(Text("{0}: {1}", call, reply.ToString()));
    return reply.body;
}

// A script knows no ids: it names the guild or the player that the call concerns.
static void MustAnswerAs(string_view player, string_view call, string_view name) {
    Json values = Json::Record();
    if (call == "ApplyToGuild") {
        // When no guild has this name the id stays blank, and the refusal then comes from
        // ApplyToGuild itself.
        Reply found = Knobs::As(player, Service::FindGuild(name));
        values.Set("guildId", found.IsSuccess() ? found.body["guildInDate"].Text() : "");
    } else if (!name.empty()) {
        // Operators may ask for a player's id by name. Calls without a name, such as LeaveGuild,
        // go out with no values.
        values.Set("playerId", MustOperate("EnsurePlayer", Json::Record({{"name", name}})).body["inDate"]);
    }
    MustAsk(player, call, values);
}

// The speaker must be connected before he can send, and for the guild he must also have joined its
// channel, whose name is the guild's id. A whisper ignores the channel and goes to the player of
// this game.
void Knobs::Say(string_view nickname, string_view where, string_view text) {
    MustAsk(nickname, "Chat.Connect", Json::Record({{"avatar", "2|5"}}));
    Json message = Json::Record({{"text", text}});
    Json channel = Json::Record({{"group", where}, {"name", "world"}, {"number", 1}});
    if (where == "guild") {
        MustAsk(nickname, "Chat.JoinGuildChannel", Json::Record());
        channel.Set("name", MustAsk(nickname, "MyGuild", Json::Record())["guild"]["inDate"]);
    }
    if (where == "whisper") MustAsk(nickname, "Chat.Whisper", message.Set("gamerName", Service::Nickname()));
    else MustAsk(nickname, "Chat.Send", message.Set("channel", channel));
}

// Reads as an operator, but only the rows of the player who is logged in to this game.
static Json RowsOf(string_view table) {
    Json values = Json::Record({{"playerId", Service::PlayerId()}, {"table", table}, {"limit", INT32_MAX}});
    return MustOperate("ReadRows", values).Rows();
}

// Looks at the first row only. No row, or no such column in it, gives an empty value and no error.
Json Knobs::Stored(string_view table, string_view column) {
    Json rows = RowsOf(table);
    return rows.size() > 0 && rows[0].Has(column) ? rows[0][column] : Json();
}

int Knobs::CountRows(string_view table) { return int(RowsOf(table).size()); }

vector<Json> Knobs::Logs(string_view name) {
    vector<Json> entries;
    // ReadLogs answers the entries of all players, oldest first, so those of others are dropped
    // here.
    for (auto& row : MustOperate("ReadLogs", Json::Record({{"name", name}})).Rows().Items())
        if (row["player"].Text() == Service::PlayerId()) entries.push_back(row["columns"]);
    return entries;
}

template <class T> static T Parsed(string_view word) {
    T value{};
    Parse(word, value);
    return value;
}

// Only "stored" and "rows" answer a text; the other commands return an empty one. Words that fit
// no command, or too few or too many of them, throw.
string Knobs::Run(const vector<string>& words) {
    // Counts the words after the command: "fail" with 3 values and 1 optional fits 4 or 5 words in
    // all. The size is tested first, so words[0] is not read from an empty list.
    auto is = [&](string_view command, size_t values, size_t optional = 0) {
        return words.size() > values && words.size() <= values + optional + 1 && words[0] == command;
    };
    // A count left out means once.
    auto times = [&](size_t at) {
        return at >= words.size() ? 1 : words[at] == "always" ? always : Parsed<int>(words[at]);
    };

    if (is("stored", 2)) return Stored(words[1], words[2]).Text();
    if (is("rows", 1)) return std::to_string(CountRows(words[1]));
    if (is("delay", 1, 1)) Delay(Parsed<double>(words[1]), words.size() > 2 ? words[2] : "*");
    else if (is("fail", 3, 1)) Fail(words[1], Parsed<int>(words[2]), words[3], times(4));
    else if (is("lose", 1, 1)) Lose(words[1], times(2));
    else if (is("push", 1)) Push(words[1]);
    else if (is("clock", 1)) SetClock(Parsed<DateTime>(words[1]));
    else if (is("cell", 4)) SetCell(words[1], Parsed<int>(words[2]), words[3], words[4]);
    else if (is("as", 2, 1)) MustAnswerAs(words[1], words[2], words.size() > 3 ? words[3] : "");
    else if (is("say", 3)) Say(words[1], words[2], words[3]);
    else if (is("operate", 2)) MustOperate(words[1], Json::Parse(words[2]));
    else
        throw std::invalid_argument(
            Text("'{0}' with these values is no service command", words.empty() ? "" : words[0]));
    return {};
}
