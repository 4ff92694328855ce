// What is not any one player's: version, time, status, policies, design tables, the game log and the notices.
#include <filesystem>

#include "services/Csv.h"
#include "services/embedded/Areas.h"

namespace Embedded {

namespace fs = std::filesystem;

static Reply Start(Call& call) {
    auto& rules = call.world.rules;
    if (call.values.Has("clientAppId") &&
        (call.Words("clientAppId") != rules.clientAppId || call.Words("signatureKey") != rules.signatureKey))
        Refuse(401, "bad project");
    return Done();
}

static Reply LatestVersion(Call& call) { return Done("version", call.world.rules.appVersion); }
static Reply ServerTime(Call& call) { return Done("utcTime", call.Now()); }
static Reply ServerStatus(Call& call) { return Done("serverStatus", call.db.NumberOf("SELECT status FROM state")); }

static Reply SetStatus(Call& call) {
    call.db.Run("UPDATE state SET status = ?", {call.Number("status", 0, Service::maintenanceStatus)});
    return Done();
}

static Reply Policies(Call& call) {
    Json policy = Json::Record();
    if (!call.world.terms.empty()) policy.Set("terms", call.world.terms);
    if (!call.world.privacy.empty()) policy.Set("privacy", call.world.privacy);
    return Done("policy", policy);
}

// The tables are served from their files as those are now. A table's name is also the id of its file.
static Reply TableList(Call& call) {
    vector<string> names;
    for (auto& entry : fs::directory_iterator(call.options.tables))
        if (entry.path().extension() == ".csv") names.push_back(entry.path().stem());
    std::ranges::sort(names);
    Json rows = Json::List();
    for (auto& name : names) rows.Add(Json::Record({{"chartName", name}, {"selectedChartFileId", name}}));
    return Done("rows", rows);
}

// In place of an operator who would enter each new season by hand. The first date is the season's start; without one
// the row stays as it is. Answers how many seasons have passed since.
static int MoveToSeason(Json& row, const vector<const char*>& dates, const Seasons& seasons, DateTime koreaNow) {
    DateTime first;
    if (!row.Has(dates[0]) || !TryParse(row[dates[0]].Text(), first)) return 0;
    int passed = int(std::floor((koreaNow - first) / 86400 / seasons.days));
    for (auto column : dates)
        if (DateTime date; row.Has(column) && TryParse(row[column].Text(), date))
            row.Set(column, date.AddDays(passed * seasons.days).ToString());
    return passed;
}

// A row that the game will refuse is left as it is.
static void MoveEvent(Json& event, const Seasons& seasons, DateTime koreaNow) {
    int number = 0, version = 0;
    try {
        Parse(event["EventNum"].Text(), number);
        Parse(event["EventVer"].Text(), version);
    } catch (const std::exception&) {
        return;
    }
    if (!std::ranges::count(seasons.events, number)) return;
    int passed =
        MoveToSeason(event, {"StartDate", "EndDate", "ExchangeStartDate", "ExchangeEndData"}, seasons, koreaNow);
    event.Set("EventVer", std::to_string(version + passed));
}

static Reply TableContents(Call& call) {
    string name = call.Words("fileId"), path = Text("{0}/{1}.csv", call.options.tables, name);
    std::error_code ignored;
    if (!Files::IsInside(name) || !fs::is_regular_file(path, ignored)) Refuse(404, "table not found");
    Json rows = Csv::Read(path);
    DateTime koreaNow = call.now.AddHours(Clock::koreaHours);
    if (name == "BlossomEvent")
        for (Json& event : rows.Items()) MoveEvent(event, call.world.seasons, koreaNow);
    if (name == "RewardChart")
        for (Json& page : rows.Items()) MoveToSeason(page, {"StartTime", "EndTime"}, call.world.seasons, koreaNow);
    return Done("rows", rows);
}

static Reply WriteLog(Call& call) {
    constexpr int longestName = 100, mostDays = 3650;
    string name = call.CleanWords("name", longestName);
    if (name == "ChatReport" || name == "Inquiry") Refuse(400, "bad name");  // the operators trust what these say
    string keptUntil = call.now.AddDays(double(call.Number("daysKept", 0, mostDays))).ToIsoString();
    call.db.Run("INSERT INTO logs VALUES (?, ?, ?, ?, ?)",
                {call.player, name, Storable(call.Record("columns"), "columns"), call.Now(), keptUntil});
    return Done();
}

static Reply SendInquiry(Call& call) {
    Json columns = Json::Record({{"text", call.CleanWords("text", 1000, true)}});
    call.db.Run("INSERT INTO logs VALUES (?, 'Inquiry', ?, ?, NULL)", {call.player, columns.Dump(), call.Now()});
    return Done();
}

static Reply ReadLogs(Call& call) {
    Json rows = call.db.List(
        "SELECT player, nickname, at, columns FROM logs JOIN players ON id = player WHERE name = ? ORDER BY logs.rowid",
        {call.Words("name")});
    return Done("rows", WithParsed(rows, "columns"));
}

// Its refusals are how a game that only fights on hears of a maintenance, or of a login elsewhere.
static Reply PollNotices(Call& call) {
    Reply reply = ServerStatus(call);
    Json events = call.db.List("SELECT kind, body FROM events WHERE id > ? AND audience = ? ORDER BY id",
                               {call.Number("after", 0, INT64_MAX), call.player});
    reply.body.Set("events", WithParsed(events, "body")).Set("last", call.LastEvent());
    return reply;
}

Handlers GeneralCalls() {
    return {
        HANDLER(Start, Anybody, Reads),        HANDLER(LatestVersion, Anybody, Reads),
        HANDLER(ServerTime, Anybody, Reads),   HANDLER(ServerStatus, Anybody, Reads),
        HANDLER(Policies, Anybody, Reads),     HANDLER(TableList, Player, Reads),
        HANDLER(TableContents, Player, Reads), HANDLER(WriteLog, Known, Writes),
        HANDLER(SendInquiry, Known, Writes),   {"Notices.Poll", Handler::Player, Handler::Reads, PollNotices},
        ORDER(SetStatus, Writes, "status"),    ORDER(ReadLogs, Reads, "name"),
    };
}

}
