// The players and guilds that a new data folder starts with, so that the first player does not stand alone.
#include "services/Csv.h"
#include "services/embedded/Areas.h"

namespace Embedded {

// The oldest comes first: a guild's id is the time of its founding, and ids only rise.
ROW(SampleGuild,
    string name;
    double daysOld;
    int level;
    int playType;
    int flag;
    int mark;
    bool isOpen;
    string greeting;
    string notice;
    vector<int> skillLevels = {};  // of the skills 1, 2, ...
);

// Further columns hold his scores, under the names of the leaderboards' columns.
ROW(SamplePlayer,
    ENUM(Position, none, applicant, member, viceMaster, master);
    string nickname;
    double hoursAway;
    string guild;
    Position position;
    int guildExperience;
    int raidScore;
    string extraData;
);

// Each sample guild is founded with goodsCount, and its members' guildExperience goes to the
// counter experienceCounter.
constexpr int goodsCount = 9, experienceCounter = 1;

// Whatever goes wrong in a row is thrown again with the path and the row's number, counted from 1.
// Refusals are caught apart because the shared functions throw a Reply, whose text is in message.
// Errors from reading the file itself pass through unchanged.
static void EachRow(const string& path, auto each) {
    int number = 0;
    for (auto& cells : Csv::Read(path).Items()) {
        ++number;
        try {
            each(cells);
        } catch (const Reply& refusal) {
            throw std::runtime_error(Text("{0}: row {1}: {2}", path, number, refusal.message));
        } catch (const std::exception& error) {
            throw std::runtime_error(Text("{0}: row {1}: {2}", path, number, error.what()));
        }
    }
}

static void AddScore(const Call& call, const Leaderboard& board, string_view owner, string_view score,
                     string_view extraData) {
    // The score is also stored as lasting, so that Reset can bring it back. The owner's id stands
    // in for reachedAt, which puts the older owner first among equals. A second score for the same
    // owner is added: guild members with 300 and 200 give their guild 500 in both columns.
    call.db.Run(
        "INSERT INTO scores VALUES (?1, ?2, ?3, ?2, nullif(?4, ''), ?3)"
        " ON CONFLICT DO UPDATE SET score = score + excluded.score, lasting = lasting + excluded.score",
        {board.uuid, owner, score, extraData});
}

// The call is taken by value, so the clock set back below holds for this guild alone.
static void AddGuild(Call call, const Json& cells) {
    SampleGuild guild;
    Read(cells, guild);
    // The guild written out again serves as the list of known columns.
    RefuseUnread(cells, Write(guild));
    call.now = call.now.AddDays(-guild.daysOld);
    Json columns = Json::Record({{"level", guild.level},
                                 {"playType", guild.playType},
                                 {"flag", guild.flag},
                                 {"mark", guild.mark},
                                 {"_immediateRegistration", guild.isOpen},
                                 {"_oneLineString", guild.greeting},
                                 {"_noticeString", guild.notice}});
    Map<int, int> skills;
    // A level's place in the list is its skill: the levels 3, 0, 5 become skill 1 at 3, skill 2 at
    // 0 and skill 3 at 5.
    for (int level : guild.skillLevels) skills.Append(int(skills.size()) + 1) = level;
    FoundGuild(call, guild.name, goodsCount, columns.Set("skillList", Write(skills)));
}

static void AddToGuild(const Call& call, const SamplePlayer& player) {
    string guild = call.db.TextOf("SELECT id FROM guilds WHERE name = ?", {player.guild});
    if (guild.empty()) throw std::runtime_error("there is no guild " + player.guild);
    // An applicant brings the guild neither goods nor a score.
    if (player.position == SamplePlayer::Position::applicant) {
        call.db.Run("INSERT INTO applications VALUES (?, ?)", {guild, call.player});
        return;
    }
    AddMember(call, guild, call.player, ToText(player.position));
    AddGoods(call, guild, experienceCounter, player.guildExperience);
    for (auto& board : call.world.leaderboards) {
        if (board.kind != Leaderboard::Kind::guild) continue;
        // The raid score is entered twice for each guild board, as goods under the board's counter
        // and as a part of the guild's place, so that the two agree.
        AddGoods(call, guild, board.counter, player.raidScore);
        AddScore(call, board, guild, std::to_string(player.raidScore), {});
    }
}

static void AddPlayer(Call call, const Json& cells) {
    SamplePlayer player;
    Read(cells, player);
    Json known = Write(player);
    // The score columns are not fields of SamplePlayer. They are added here so that they pass as
    // known.
    for (auto& board : call.world.leaderboards) known.Set(board.column, 0);
    RefuseUnread(cells, known);
    // The player is made before the clock is set back: hoursAway dates his lastLogin, not his
    // making.
    call.player = NewPlayer(call);
    call.now = call.now.AddHours(-player.hoursAway);
    call.db.Run("UPDATE players SET nickname = ?, lastLogin = ?, isSample = 1 WHERE id = ?",
                {player.nickname, call.Now(), call.player});

    // Columns are gathered by table, so boards that share a table also share one row of the
    // player. A score of 0 gives him neither a row nor a place.
    Map<string, Json> rows;
    for (auto& board : call.world.leaderboards) {
        if (board.kind != Leaderboard::Kind::user || !cells.Has(board.column)) continue;
        int64_t score = 0;
        Read(cells[board.column], score);
        if (score == 0) continue;
        rows[board.table].Set(board.column, score).Set("extraData", player.extraData);
        AddScore(call, board, call.player, std::to_string(score), player.extraData);
    }
    for (auto& [table, columns] : rows) NewRow(call, table, columns);
    if (player.position != SamplePlayer::Position::none) AddToGuild(call, player);
}

void MakeSampleWorld(const Call& call) {
    // The boards get their first period end while there are still no scores. Guilds must then come
    // before players, since AddToGuild finds a guild by its name.
    SettleBoards(call);
    string guilds = call.world.folder + "/guilds.csv";
    EachRow(guilds, [&](auto& cells) { AddGuild(call, cells); });
    EachRow(call.world.folder + "/players.csv", [&](auto& cells) { AddPlayer(call, cells); });
    // A guild with no master or with several stops the start, and the message names the first one
    // found.
    string leaderless = call.db.TextOf(
        "SELECT name FROM guilds WHERE (SELECT count(*) FROM members WHERE guild = id AND position = 'master') != 1");
    if (!leaderless.empty()) throw std::runtime_error(Text("{0}: {1} needs one master", guilds, leaderless));
}

}
