#include "devtools/content/Design.h"

#include "core/defs/Display.h"
#include "server/data/ChartRegistry.h"
#include "services/Csv.h"
#include "tables/BackendChart.h"
#include "tables/events/QuizEvent.h"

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
        ReadWorld(folder + "/../world");
    } catch (const std::exception& error) {
        _refusals["world"] = error.what();
    }
}

static Json ReadJson(const string& path) {
    auto text = Files::Read(path);
    if (!text) throw std::runtime_error(path + " cannot be read");
    Json json;
    ReadPart(string_view(path), [&] { json = Json::Parse(*text); });
    return json;
}

void Design::ReadWorld(const string& folder) {
    Json boards = Json::List(), gifts = Json::List(), rules = Json::List();
    auto give = [&](const string& from, const Json& item, const Json& count) {
        gifts.Add(Json::Record({{"from", from}, {"item", item}, {"count", count}}));
    };
    for (const Json& board : ReadJson(folder + "/leaderboards.json").Items()) {
        boards.Add(Json::Record({{"uuid", board["uuid"]},
                                 {"title", board["title"]},
                                 {"kind", board["kind"]},
                                 {"table", board.Has("table") ? board["table"] : Json("")}}));
        if (board.Has("rewards"))
            for (const Json& prize : board["rewards"].Items())
                give(board["title"].Text(), prize["item"], prize["count"]);
    }
    for (auto& [coupon, items] : ReadJson(folder + "/coupons.json").Members())
        for (auto& [item, count] : items.Members()) give(coupon, item, count);
    for (const Json& mail : ReadJson(folder + "/welcome-mail.json").Items())
        if (mail.Has("items"))
            for (auto& [item, count] : mail["items"].Members()) give(mail["title"].Text(), item, count);
    rules.Add(Json::Record({{"guildCapacity", ReadJson(folder + "/rules.json")["guildCapacity"]}}));

    Keep("leaderboards", "leaderboards.json", boards);
    Keep("gifts", "the prizes, coupons and mail of the world", gifts);
    Keep("rules", "rules.json", rules);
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
