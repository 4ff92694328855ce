/*
 * Keeps who is logged in, in one State that Reset replaces whole. Hear takes new sessions, status
 * changes and troubles out of the replies, while Watch polls for notices; both put what is to be
 * told into news. Pump later raises the events from that list. OnNoticesConnected is the
 * exception, raised straight from a poll's outcome.
 */
#include "services/client/Session.h"

#include "services/Secrets.h"
#include "services/Service.h"
#include "services/Settings.h"
#include "services/Transport.h"

namespace Service {
namespace {

constexpr string_view tokenFile = "session-token", guestFile = "guest-id";

struct State : Owner {
    bool isStarted = false;
    string token, playerId, nickname;
    int64_t login = 0;
    vector<std::pair<string, Json>> news;  // told in the next frame
    string trouble;                        // that this session has been told of
    string status = "0";
    Routine watch;

    // ConnectNotices makes it Wanted, the next successful poll Connected, and giving up Off. The
    // polling itself does not depend on it.
    enum { Off, Wanted, Connected } notices = Off;
    // Sent with each poll, so that only later notices come back.
    int64_t lastNotice = 0;
    int failedPolls = 0;  // in a row

    Routine Watch();
    void HearPoll(const Json& body);
    void HearFailedPoll(const Reply& reply);
};
// Filled from the start, so the functions here use it without asking whether it holds a value.
std::optional<State> state(std::in_place);

// It goes on when the notices are given up: a maintenance and a login elsewhere are heard of this way too.
Routine State::Watch() {
    constexpr double firstRetry = 1, longestRetry = 5;
    for (double pause = pollSeconds;; co_await RealSeconds(pause)) {
        Reply reply = co_await Query("Notices.Poll", Json::Record({{"after", lastNotice}})).Direct();
        if (reply.IsSuccess()) HearPoll(reply.body);
        else HearFailedPoll(reply);
        // Failures lengthen the pause and a success resets it: from 0.25 the doubling gives 0.5,
        // raised to 1, then 2, 4 and, since 8 is cut, 5 seconds from there on.
        pause = reply.IsSuccess() ? pollSeconds : std::clamp(pause * 2, firstRetry, longestRetry);
    }
}

void State::HearFailedPoll(const Reply& reply) {
    constexpr int mostRetries = 1000;
    // A 4xx status ends the attempt at once, but only while the notices are still Wanted. Other
    // failures are counted, and the 1001st in a row gives up, after some 83 minutes of pauses.
    bool isRefused = notices == Wanted && reply.status / 100 == 4;
    if (notices == Off || (!isRefused && ++failedPolls <= mostRetries)) return;
    notices = Off;
    OnNoticesConnected(false, reply.ToString());
}

void State::HearPoll(const Json& body) {
    // Once a poll succeeds, the same trouble counts as new when it returns.
    trouble.clear();
    failedPolls = 0;
    Read(body["last"], lastNotice);
    for (auto& notice : body["events"].Items()) news.emplace_back(notice["kind"].Text(), notice["body"]);
    if (notices != Wanted) return;
    notices = Connected;
    OnNoticesConnected(true, {});
}

void Adopt(const Json& session) {
    state->nickname = session["nickname"].Text();
    // SetNickname answers with a nickname alone, which must leave the login and its watch
    // untouched.
    if (!session.Has("token")) return;
    state->token = session["token"].Text();
    state->playerId = session["playerId"].Text();
    Read(session["login"], state->login);
    Read(session["lastEvent"], state->lastNotice);
    DateTime now;
    Read(session["utcTime"], now);
    Clock::Follow(now);  // so nobody ever plays by the device's clock
    state->trouble.clear();
    // The old watch ends before another starts, or two would poll side by side. The empty token
    // that LogOut answers with starts none.
    state->watch.Stop();
    if (!state->token.empty()) state->watch = state->Watch();
    try {
        Secrets::Keep(tokenFile, state->token);
    } catch (const std::exception& error) {
        LogError(Text("The login holds for this run only: {0}", error.what()));
    }
}

}

const string& Session::Token() { return state->token; }
int64_t Session::Login() { return state->login; }

void Session::Hear(Reply& reply) {
    if (reply.body.Has("session")) {
        Adopt(reply.body["session"]);
        // Taken out, so that whoever waits for the reply does not get the token with it.
        reply.body.Remove("session");
    }
    if (reply.body.Has("serverStatus")) {
        string status = reply.body["serverStatus"].Text();
        if (std::exchange(state->status, status) != status) Tell("status", reply.body);
    }
    if (!reply.body.Has("trouble")) return;
    // A session hears of its trouble once, however many calls it spoils. A login hears of it each time.
    string trouble = reply.body["trouble"].Text();
    if (std::exchange(state->trouble, trouble) != trouble || state->token.empty()) Tell(trouble, Json());
}

void Session::Pump() {
    // News that a handler causes goes into a fresh list and waits for the next Pump. The first
    // four kinds are told in any case, those after the check for Off only while notices are
    // wanted.
    for (auto& [kind, body] : std::exchange(state->news, {})) {
        if (kind == "maintenance") OnMaintenance();
        else if (kind == "too-many-requests") OnTooManyRequests();
        else if (kind == "other-device") OnOtherDeviceLogin();
        else if (kind == "status") OnStatusChanged(std::stoi(body["serverStatus"].Text()));
        else if (state->notices == State::Off) continue;
        else if (kind == "new-mail") OnNewMail(body["title"].Text(), body["content"].Text());
        else if (kind == "guild-applicant") OnGuildApplicant();
        else if (kind == "guild-approved") OnGuildApproved();
        else if (kind == "guild-changed") OnGuildChanged();
    }
}

void Session::Tell(string_view news, const Json& body) { state->news.emplace_back(news, body); }
void Session::Reset() {
    state.emplace();
    Clock::Follow({});
}

Reply Start() {
    Reply reply = Query("Start").Blocking();
    state->isStarted = reply.IsSuccess();
    return reply;
}
Reply Start(string_view clientAppId, string_view signatureKey) {
    Reply reply =
        Query("Start", Json::Record({{"clientAppId", clientAppId}, {"signatureKey", signatureKey}})).Blocking();
    // Unlike the Start above, a failure here leaves an earlier successful start standing.
    state->isStarted |= reply.IsSuccess();
    return reply;
}
vector<Project> Projects() {
    vector<Project> projects;
    ReadPart("settings.json: projects", [&] { Read(Settings::GetJson("projects"), projects); });
    return projects;
}
bool IsStarted() { return state->isStarted; }
const string& PlayerId() { return state->playerId; }
const string& Nickname() { return state->nickname; }

// The stored token is read when this is called, not when the call leaves.
Change LogInWithToken() { return {"LogInWithToken", Json::Record({{"token", Secrets::Kept(tokenFile)}})}; }
// The server makes a new account for a secret it does not know, so the first guest login needs no
// sign-up.
Change LogInAsGuest() { return {"LogInAsGuest", Json::Record({{"secret", Secrets::KeptOrNew(guestFile)}})}; }
void ForgetGuest() { Secrets::Keep(guestFile, {}); }

// Sends nothing itself: the outcome comes with a poll of the watch, which runs only during a
// login.
void ConnectNotices() {
    state->notices = State::Wanted;
    state->failedPolls = 0;
}
void DisconnectNotices() { state->notices = State::Off; }

}
