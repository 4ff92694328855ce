// Who is in a guild, who wants to be, and who may decide it.
#include "services/embedded/Areas.h"

namespace Embedded {

constexpr double hoursBeforeRejoining = 24;

// Empty when the player is in no guild. A position text that is neither of the two named ones
// counts as Plain, the lowest.
std::optional<Member> MembershipOf(const Call& call, string_view player) {
    auto row = call.db.First("SELECT guild, position FROM members WHERE player = ?", {player});
    if (!row) return {};
    string position = (*row)["position"].Text();
    return Member{(*row)["guild"].Text(), position == "master"       ? Member::Master
                                          : position == "viceMaster" ? Member::ViceMaster
                                                                     : Member::Plain};
}

// Positions compare as numbers, and a smaller one ranks higher: with ViceMaster as the lowest, a
// master and a vice master pass and a plain member gets 403. The order of the enum must therefore
// stay as it is.
Member OwnMembership(const Call& call, Member::Position lowest) {
    auto member = MembershipOf(call, call.player);
    if (!member) Refuse(412, "not in a guild", "NoGuild");
    if (member->position > lowest) Refuse(403, "the position does not allow it", "Forbidden");
    return *member;
}

// The status for someone already in a guild is the caller's choice, since founding answers 400
// there and applying 412.
void RefuseUnlessFreeToJoin(const Call& call, int statusInGuild) {
    if (call.NicknameOf(call.player).empty()) Refuse(400, "undefined nickname");
    if (MembershipOf(call, call.player)) Refuse(statusInGuild, "already in a guild");
    string dayAgo = call.now.AddHours(-hoursBeforeRejoining).ToIsoString();
    // ISO times compare as text in order of time. Who left at 10:00 is refused until 10:00 the
    // next day and is free from that moment on. The upper bound lets a player through whose
    // leaving lies ahead of the present clock, as after the clock was set back.
    if (call.db.NumberOf("SELECT leftGuildAt > ? AND leftGuildAt <= ? FROM players WHERE id = ?",
                         {dayAgo, call.Now(), call.player}))
        Refuse(403, "left a guild too recently", "Forbidden");
}

static int64_t MemberCount(const Call& call, string_view guild) {
    return call.db.NumberOf("SELECT count(*) FROM members WHERE guild = ?", {guild});
}

static void RefuseIfFull(const Call& call, string_view guild) {
    // Asked before a member is added, so with a capacity of 30 the thirtieth still gets in and the
    // next is refused.
    if (MemberCount(call, guild) >= call.world.rules.guildCapacity) Refuse(429, "the guild is full", "GuildFull");
}

// Checks the room but not whether the player already has a guild: callers must have done that. The
// fresh id becomes joinedAt, by which members are sorted and heirs are chosen.
void AddMember(const Call& call, string_view guild, string_view player, string_view position) {
    RefuseIfFull(call, guild);
    call.db.Run("INSERT INTO members VALUES (?, ?, ?, ?)", {player, guild, position, call.NewId()});
}

// Who has done it knows it already.
static void TellOthers(const Call& call, string_view guild) {
    for (auto& member :
         call.db.List("SELECT player FROM members WHERE guild = ? AND player != ?", {guild, call.player}).Items())
        call.Tell(member["player"].Text(), "guild-changed");
}

static void Admit(const Call& call, string_view guild, string_view player) {
    // Told before the newcomer has a row, so that he hears "guild-approved" alone and not
    // "guild-changed" as well.
    TellOthers(call, guild);
    AddMember(call, guild, player, "member");
    call.Tell(player, "guild-approved");
}

// Expects the old master's row to be gone already, or he could be chosen as his own heir.
static void PassOnOrDissolve(const Call& call, string_view guild) {
    // The comparison yields 1 or 0, so vice masters come first, and within each group whoever
    // joined earliest. A vice master of yesterday goes before a plain member of last year.
    string heir = call.db.TextOf(
        "SELECT player FROM members WHERE guild = ? ORDER BY position = 'viceMaster' DESC, joinedAt LIMIT 1", {guild});
    // Run answers how many rows changed. With nobody left there is no heir, no row changes, and
    // the guild is dissolved below.
    if (call.db.Run("UPDATE members SET position = 'master' WHERE player = ?", {heir})) return;
    call.db.Run("DELETE FROM guilds WHERE id = ?", {guild});
    call.db.Run("DELETE FROM scores WHERE owner = ?", {guild});
    DeleteGuildChannel(call, guild);
}

void RemoveFromGuilds(const Call& call, string_view player) {
    // Read before the rows are deleted, because the guild and the position are still needed
    // afterwards.
    auto member = MembershipOf(call, player);
    // While his row still exists, a player who is expelled is among those told. One who leaves by
    // himself is the caller and is left out.
    if (member) TellOthers(call, member->guild);
    call.db.Run("DELETE FROM members WHERE player = ?", {player});
    // His applications to other guilds go too, even when he was in no guild.
    call.db.Run("DELETE FROM applications WHERE player = ?", {player});
    LeaveChannel(call, player, "guild");
    if (member && member->position == Member::Master) PassOnOrDissolve(call, member->guild);
}

static Reply GuildMembers(Call& call) {
    string guild = call.Words("guildId");
    // CreateGuild allows no guild with fewer than one counter, so 0 can only mean that there is no
    // such guild.
    int64_t counters = call.db.NumberOf("SELECT goodsCount FROM guilds WHERE id = ?", {guild});
    if (!counters) Refuse(404, "guild not found", "NotFound");
    Json rows = call.db.List(
        "SELECT nickname, joinedAt AS inDate, player AS gamerInDate, position, lastLogin"
        " FROM members JOIN players ON id = player WHERE guild = ? ORDER BY joinedAt LIMIT ?",
        {guild, call.Number("limit", 1, INT32_MAX)});
    // One query for each member and counter: 30 members with 3 counters take 90. Raising either
    // limit makes this call slower in proportion.
    for (auto& row : rows.Items())
        for (int counter = 1; counter <= counters; ++counter)
            row.Set(Text("totalGoods{0}Amount", counter),
                    call.db.NumberOf("SELECT amount FROM goods WHERE guild = ? AND counter = ? AND player = ?",
                                     {guild, counter, row["gamerInDate"].Text()}));
    return Done("rows", std::move(rows));
}

static Reply ApplyToGuild(Call& call) {
    RefuseUnlessFreeToJoin(call, 412);
    // A guild's columns are stored as a dumped record, which is at least a pair of braces, so an
    // empty text means that the guild does not exist.
    string guild = call.Words("guildId"), columns = call.db.TextOf("SELECT columns FROM guilds WHERE id = ?", {guild});
    if (columns.empty()) Refuse(404, "guild not found", "NotFound");
    if (Json read = Json::Parse(columns);
        read.Has("_immediateRegistration") && read["_immediateRegistration"].Text() == "true") {
        // No application is stored on this path; the caller is a member as soon as the call
        // returns.
        Admit(call, guild, call.player);
        return Done();
    }
    // A second application to the same guild changes no row, which is how it is recognised.
    if (!call.db.Run("INSERT OR IGNORE INTO applications VALUES (?, ?)", {guild, call.player}))
        Refuse(409, "applied before", "Duplicated");
    // Comes after the insertion, so who has applied before hears 409 even when the guild is full.
    RefuseIfFull(call, guild);
    // Only the master and the vice masters are told, the same positions that TakeApplication lets
    // decide.
    for (auto& officer :
         call.db.List("SELECT player FROM members WHERE guild = ? AND position != 'member'", {guild}).Items())
        call.Tell(officer["player"].Text(), "guild-applicant");
    return Done();
}

static Reply LeaveGuild(Call& call) {
    Member own = OwnMembership(call);
    // A master can leave only as the last member, and RemoveFromGuilds then finds no heir and
    // dissolves the guild.
    if (own.position == Member::Master && MemberCount(call, own.guild) > 1) Refuse(412, "the guild still has members");
    RemoveFromGuilds(call, call.player);
    // This starts the wait that RefuseUnlessFreeToJoin checks. ExpelMember does not set it, so
    // being expelled starts no wait.
    call.db.Run("UPDATE players SET leftGuildAt = ? WHERE id = ?", {call.Now(), call.player});
    return Done();
}

// Applicants who have meanwhile joined some guild are hidden, though their applications remain
// stored. The rest come in the order in which they applied.
static Reply GuildApplicants(Call& call) {
    return Done("rows", call.db.List("SELECT nickname, id AS inDate FROM applications JOIN players ON id = player"
                                     " WHERE guild = ? AND player NOT IN (SELECT player FROM members)"
                                     " ORDER BY applications.rowid",
                                     {OwnMembership(call, Member::ViceMaster).guild}));
}

// Deleting is also the test: no deleted row means that this player has not applied to the caller's
// guild. The guild is returned so that approval need not look it up again.
static string TakeApplication(const Call& call) {
    string guild = OwnMembership(call, Member::ViceMaster).guild;
    if (!call.db.Run("DELETE FROM applications WHERE guild = ? AND player = ?", {guild, call.Words("playerId")}))
        Refuse(404, "applicant not found", "NotFound");
    return guild;
}

static Reply ApproveApplicant(Call& call) {
    string guild = TakeApplication(call), player = call.Words("playerId");
    // An applicant may have applied to several guilds and been admitted by another since.
    if (MembershipOf(call, player)) Refuse(412, "already in a guild");
    Admit(call, guild, player);
    return Done();
}

static Reply RejectApplicant(Call& call) {
    TakeApplication(call);
    return Done();
}

// The member whom the call names, when he stands below the caller.
static string Subordinate(const Call& call, Member::Position lowestCaller) {
    Member own = OwnMembership(call, lowestCaller);
    string player = call.Words("playerId");
    auto other = MembershipOf(call, player);
    if (!other || other->guild != own.guild) Refuse(404, "member not found", "NotFound");
    // Equals are refused too: a vice master cannot expel another one, and nobody can name himself.
    if (other->position <= own.position) Refuse(403, "the position does not allow it", "Forbidden");
    return player;
}

static Reply ExpelMember(Call& call) {
    RemoveFromGuilds(call, Subordinate(call, Member::ViceMaster));
    return Done();
}

// Only a master gets past Subordinate here, and the member named may hold either lower position.
// Setting the position he already has succeeds as well.
static Reply SetPosition(const Call& call, string_view position) {
    call.db.Run("UPDATE members SET position = ? WHERE player = ?", {position, Subordinate(call, Member::Master)});
    // Leaves out the master who made the call but reaches the member whose position changed.
    TellOthers(call, OwnMembership(call).guild);
    return Done();
}
static Reply NominateViceMaster(Call& call) { return SetPosition(call, "viceMaster"); }
static Reply ReleaseViceMaster(Call& call) { return SetPosition(call, "member"); }

Handlers MemberCalls() {
    return {
        HANDLER(GuildMembers, Player, Reads),       HANDLER(ApplyToGuild, Player, Writes),
        HANDLER(LeaveGuild, Player, Writes),        HANDLER(GuildApplicants, Player, Reads),
        HANDLER(ApproveApplicant, Player, Writes),  HANDLER(RejectApplicant, Player, Writes),
        HANDLER(ExpelMember, Player, Writes),       HANDLER(NominateViceMaster, Player, Writes),
        HANDLER(ReleaseViceMaster, Player, Writes),
    };
}

}
