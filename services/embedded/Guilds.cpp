// Guilds themselves: founding, finding and changing them.
#include "services/embedded/Areas.h"

namespace Embedded {

constexpr size_t shortestName = 2, longestName = 16, longestNotice = 100, longestGreeting = 30;
constexpr int mostCounters = 10, mostSkills = 200, highestSkillLevel = 1000, longestList = 1000;

// Checks a record of skill ids and levels and builds a new one from the checked numbers, so that
// nothing of the sent text is stored as it came.
static Json SkillList(const Call& skills) {
    if (skills.values.size() > mostSkills) Refuse(400, "bad skillList");
    Json list = Json::Record();
    for (auto& [key, level] : skills.values.Members()) {
        // Number reads values, not keys, so the key is wrapped as the value of a small record to
        // get the same range check. Keys that read as the same number end up as one entry, with
        // the last level.
        int64_t id = skills.With(Json::Record({{"skill", key}})).Number("skill", 0, INT32_MAX);
        list.Set(std::to_string(id), skills.Number(key, 0, highestSkillLevel));
    }
    return list;
}

// Every player's game reads a guild's columns, so none may hold what a game could not.
static Json CheckedColumn(const Call& columns, string_view name) {
    // The check depends on the name, and a name that no branch knows is refused at the end. A new
    // column must be added here before any guild can store it.
    if (name == "level" || name == "playType" || name == "flag" || name == "mark")
        return columns.Number(name, 0, INT32_MAX);
    if (name == "_dg01") return columns.Number(name, 0, INT64_MAX);
    if (name == "skillList") return SkillList(columns.With(columns.Record(name)));

    bool isGood = false;
    if (name == "_noticeString") isGood = IsClean(columns.Words(name), longestNotice, true);
    if (name == "_oneLineString" || name == "_countryCode") isGood = IsClean(columns.Words(name), longestGreeting);
    // Must be a real boolean, because ApplyToGuild compares its text with "true".
    if (name == "_immediateRegistration") isGood = columns.Value(name).IsBool();
    if (!isGood) Refuse(400, Text("bad {0}", name));
    return columns.Value(name);
}

// Lays the changes over the columns given: defaults with level 1 and flag 1, changed by flag 3,
// keep level 1 and get flag 3. One bad value refuses the whole call before the text for the
// database exists.
static string Changed(const Call& call, Json columns, const Json& changes) {
    for (auto& [name, value] : changes.Members()) columns.Set(name, CheckedColumn(call.With(changes), name));
    return columns.Dump();
}

// The inner join needs a member with the position of master, so a guild without one counts as not
// found. CreateGuild and PassOnOrDissolve keep that rule.
static Json ReadGuild(const Call& call, string_view id) {
    auto guild = call.db.First(
        "SELECT guilds.id AS inDate, name AS guildName, goodsCount, columns,"
        " (SELECT count(*) FROM members WHERE guild = guilds.id) AS memberCount,"
        " player AS masterInDate, nickname AS masterNickname"
        " FROM guilds JOIN members ON guild = guilds.id AND position = 'master' JOIN players ON players.id = player"
        " WHERE guilds.id = ?",
        {id});
    if (!guild) Refuse(404, "guild not found", "NotFound");
    Json columns = Json::Parse((*guild)["columns"].Text());
    guild->Remove("columns").Set("viceMasterList",
                                 call.db.List("SELECT id AS inDate, nickname FROM members JOIN players ON id = player"
                                              " WHERE guild = ? AND position = 'viceMaster' ORDER BY joinedAt",
                                              {id}));
    // The stored record is spread over the guild itself, so a game reads level or flag beside
    // guildName and not inside columns.
    for (auto& [name, value] : columns.Members()) guild->Set(name, value);
    return *guild;
}

// Adds no member. The caller must add the master in the same call, or ReadGuild will not find the
// new guild.
string FoundGuild(const Call& call, string_view name, int goodsCount, const Json& columns) {
    if (Length16(name) < shortestName || Length16(name) > longestName || !IsPlainName(name))
        Refuse(412, "bad guild name");
    string id = call.NewId();
    Json defaults = Json::Record({{"level", 1}, {"playType", 0}, {"flag", 1}, {"mark", 1}});
    // The id is new, so a row that is ignored means that the name is taken. Asking for the name
    // beforehand would need a second query and its own refusal.
    if (!call.db.Run("INSERT OR IGNORE INTO guilds VALUES (?, ?, ?, ?)",
                     {id, name, goodsCount, Changed(call, defaults, columns)}))
        Refuse(409, "duplicated guild name", "Duplicated");
    return id;
}

static Reply CreateGuild(Call& call) {
    RefuseUnlessFreeToJoin(call, 400);
    int goodsCount = int(call.Number("goodsCount", 1, mostCounters));
    // The guild is founded first, as the argument, and only then joined, since the member's row
    // needs its id.
    AddMember(call, FoundGuild(call, call.Words("name"), goodsCount, call.Record("columns")), call.player, "master");
    return Done();
}

static Reply MyGuild(Call& call) { return Done("guild", ReadGuild(call, OwnMembership(call).guild)); }
static Reply GuildInfo(Call& call) { return Done("guild", ReadGuild(call, call.Words("guildId"))); }

static Reply GuildList(Call& call) {
    // Highest ids first. Each guild is then read on its own, and a refusal by ReadGuild for one of
    // them would end the whole list.
    Json ids = call.db.List("SELECT id FROM guilds ORDER BY id DESC LIMIT ?", {call.Number("limit", 1, longestList)});
    Json rows = Json::List();
    for (auto& guild : ids.Items()) rows.Add(ReadGuild(call, guild["id"].Text()));
    return Done("rows", std::move(rows));
}

static Reply FindGuild(Call& call) {
    string id = call.db.TextOf("SELECT id FROM guilds WHERE name = ?", {call.Words("name")});
    if (id.empty()) Refuse(404, "guild not found", "NotFound");
    return Done("guildInDate", id);
}

// The level follows from the goods, and whichever member's game sees it rise writes it.
static Reply ModifyGuild(Call& call) {
    Json changes = call.Record("columns");
    // Level 5 alone is open to any member; level 5 together with a flag needs the master, as does
    // an empty record. A vice master has no more rights here than a plain member.
    bool isLevelOnly = changes.size() == 1 && changes.Has("level");
    string guild = OwnMembership(call, isLevelOnly ? Member::Plain : Member::Master).guild;
    // Reads the stored columns first, because the update writes the whole text and would otherwise
    // lose the columns not named in this call.
    Json columns = Json::Parse(call.db.TextOf("SELECT columns FROM guilds WHERE id = ?", {guild}));
    call.db.Run("UPDATE guilds SET columns = ? WHERE id = ?", {Changed(call, columns, changes), guild});
    return Done();
}

Handlers GuildCalls() {
    return {
        HANDLER(CreateGuild, Player, Writes), HANDLER(MyGuild, Player, Reads),   HANDLER(GuildInfo, Player, Reads),
        HANDLER(GuildList, Player, Reads),    HANDLER(FindGuild, Player, Reads), HANDLER(ModifyGuild, Player, Writes),
    };
}

}
