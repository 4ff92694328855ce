#include "devtools/content/Design.h"

#include <filesystem>

#include "core/defs/Display.h"
#include "server/data/ChartRegistry.h"
#include "services/Csv.h"
#include "services/embedded/Areas.h"
#include "tables/BackendChart.h"
#include "tables/events/QuizEvent.h"

namespace fs = std::filesystem;

namespace Content {

Design::Design(const string& folder) {
    CreateCharts();
    Chart::Create(Chart::QuizEvent, "QuizEvent");  // in the game the quiz makes it
    for (auto chart : Chart::Fetched()) {
        try {
            Load(chart->name, Csv::Read(Text("{0}/{1}.csv", folder, chart->name)));
        } catch (const std::exception& error) {
            _refusals[chart->name] = error.what();
        }
    }
    try {
        ReadWorld(folder);
    } catch (const std::exception& error) {
        _refusals["world"] = error.what();
    }
}

// The service itself tells what is wrong with the players and guilds that a new data folder begins with.
static void TrySampleWorld(const Embedded::World& world, const string& tables) {
    string folder = fs::temp_directory_path() / "check-content-XXXXXX";
    if (!mkdtemp(folder.data())) throw std::runtime_error(folder + " cannot be made");
    AtEnd remove = [&] { fs::remove_all(folder); };
    Embedded::Database store(folder + "/service.db");
    Embedded::Database::Transaction unkept(store, true);
    store.MakeTables();
    Embedded::MakeSampleWorld({store, world, {.tables = tables, .world = world.folder}, Clock::TrueUtcNow()});
}

void Design::ReadWorld(const string& tables) {
    Embedded::World world(fs::path(tables + "/../world").lexically_normal());
    TrySampleWorld(world, tables);
    vector<Embedded::Board> community;
    Embedded::ReadJsonFile(world.folder + "/community.json", community);

    Json gifts = Json::List(), events = Json::List();
    auto give = [&](const string& from, int item, int64_t count) {
        gifts.Add(Json::Record({{"from", from}, {"item", item}, {"count", count}}));
    };
    for (auto& board : world.leaderboards)
        for (auto& prize : board.rewards) give(board.title, prize.item, prize.count);
    for (auto& [coupon, items] : world.coupons)
        for (auto& [item, count] : items) give(coupon, item, count);
    for (auto& mail : world.welcomeMail)
        for (auto& [item, count] : mail.items) give(mail.title, item, count);
    for (int event : world.seasons.events) events.Add(Json::Record({{"event", event}}));

    Keep("leaderboards", "leaderboards.json", Write(world.leaderboards));
    Keep("gifts", "the prizes, coupons and mail of the world", gifts);
    Keep("welcomeMail", "welcome-mail.json", Write(world.welcomeMail));
    Keep("seasons", "seasons.json", events);
    Keep("rules", "rules.json", Json::List().Add(Write(world.rules)));
}

void Design::Keep(string_view name, const string& file, const Json& rows) {
    Sheet& sheet = _sheets[name] = {file};
    for (const Json& row : rows.Items()) {
        auto& cells = sheet.cells.emplace_back();
        for (auto& [column, cell] : row.Members()) {
            if (sheet.cells.size() == 1) sheet.columns.push_back(column);
            cells.push_back(cell.Text());
        }
    }
}

void Design::Load(string_view table, const Json& rows) {
    Keep(table, Text("{0}.csv", table), rows);
    _refusals.Remove(table);
    try {
        for (auto chart : Chart::Fetched())
            if (chart->name == table) chart->LoadChartDataTemplate(rows);
        if (rows.size() == 0) _refusals[table] = Text("{0}.csv has no rows", table);
    } catch (const std::exception& error) {
        _refusals[table] = error.what();
    }
}

Rows Design::operator[](string_view table) {
    if (Sheet* sheet = _sheets.Find(table)) return Rows(*sheet);
    throw std::logic_error(Text("there is no table {0}", table));
}

vector<string> Design::Check() {
    vector<string> faults;
    for (auto& [table, refusal] : _refusals) faults.push_back(refusal);
    if (!faults.empty()) return faults;

    for (auto family : {CheckBasics, CheckBattle, CheckGrowth, CheckSkills, CheckEquipment, CheckPartners, CheckDraws,
                        CheckQuests, CheckShop, CheckEvents, CheckWorld}) {
        try {
            family(*this);
        } catch (const std::exception& error) {
            faults.push_back(error.what());
        }
    }
    for (auto& [table, sheet] : _sheets)
        for (auto& fault : std::exchange(sheet.faults, {})) faults.push_back(fault);
    return faults;
}

Values TitledStats() {
    vector<string> titled;
    for (auto& member : NamesOf(Define::StatType{}).members)
        if (!Define::StatStatTitle[Define::StatType(member.value)].empty()) titled.push_back(member.name);
    return {titled, "the stats that have a title"};
}

}
