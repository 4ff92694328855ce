// Who is in which channel: a player is in one channel of each group at most.
#include <charconv>

#include "services/Secrets.h"
#include "services/embedded/Chat.h"

namespace Embedded {

using enum Chat::ErrorKind;

constexpr size_t longestName = 40, longestAvatar = 40, longestPassword = 128;
constexpr double minutesUntilAway = 3;  // a killed game says no goodbye

void RefuseChat(Chat::ErrorKind kind, Json details) {
    Refuse(400, ToText(kind), ToText(kind), details.Set("chatError", ToText(kind)));
}

void RefuseChannel(const Call& call, Chat::ErrorKind kind) {
    RefuseChat(kind, Json::Record({{"channel", call.Record("channel")}}));
}

static Chat::ChannelKey AskedKey(const Call& call) {
    Call key = call.With(call.Record("channel"));
    uint64_t number = 0;
    string digits = key.Value("number").Text();
    if (std::from_chars(digits.data(), digits.data() + digits.size(), number).ec != std::errc())
        Refuse(400, "bad number");
    return {key.Words("group"), key.Words("name"), number};
}

// Of a channel that players may make, or join by its name.
static Chat::ChannelKey FreeKey(const Call& call) {
    auto key = AskedKey(call);
    if (key.group.empty() || key.group == "global" || key.group == "guild" || !IsClean(key.group, longestName) ||
        !IsClean(key.name, longestName))
        RefuseChannel(call, InvalidChannel);
    return key;
}

static string FindChannel(const Call& call, const Chat::ChannelKey& key) {
    return call.db.TextOf("SELECT id FROM channels WHERE groupName = ? AND name = ? AND number = ?",
                          {key.group, key.name, std::to_string(key.number)});
}
string FindChannel(const Call& call) { return FindChannel(call, AskedKey(call)); }

static string MakeChannel(const Call& call, const Chat::ChannelKey& key, int64_t capacity,
                          string_view passwordHash = {}) {
    string id = "channel " + call.NewId();
    call.db.Run("INSERT INTO channels VALUES (?, ?, ?, ?, ?, ?)",
                {id, key.group, key.name, std::to_string(key.number), capacity, passwordHash});
    return id;
}

Json KeyOf(const Call& call, string_view channel) {
    return *call.db.First("SELECT groupName AS \"group\", name, number FROM channels WHERE id = ?", {channel});
}

bool IsInChannel(const Call& call, string_view channel) {
    return call.db.NumberOf("SELECT 1 FROM chatters WHERE channel = ? AND player = ?", {channel, call.player});
}

Json Speaker(const Call& call, string_view player) {
    return *call.db.First("SELECT nickname AS gamerName, avatar FROM players WHERE id = ?", {player});
}

static Json Present(const Call& call, string_view channel) {
    Json rows = call.db.List(
        "SELECT nickname, avatar FROM chatters JOIN players ON id = player WHERE channel = ? AND seenAt > ?"
        " ORDER BY sinceEvent",
        {channel, call.now.AddMinutes(-minutesUntilAway).ToIsoString()});
    Json avatars = Json::Record();
    for (auto& row : rows.Items()) avatars.Set(row["nickname"].Text(), row["avatar"]);
    return avatars;
}

static int64_t CapacityOf(const Call& call, string_view channel) {
    return call.db.NumberOf("SELECT capacity FROM channels WHERE id = ?", {channel});
}

static bool HasRoom(const Call& call, string_view channel) {
    return IsInChannel(call, channel) || int64_t(Present(call, channel).size()) < CapacityOf(call, channel);
}

static string PasswordHashOf(const Call& call, string_view channel) {
    return call.db.TextOf("SELECT passwordHash FROM channels WHERE id = ?", {channel});
}

static void DeleteChannel(const Call& call, string_view channel) {
    call.db.Run("DELETE FROM channels WHERE id = ?", {channel});
    call.db.Run("DELETE FROM messages WHERE audience = ?", {channel});
}

// Named by the guild's id: a new guild with an old name does not hear the old one's talk.
static Chat::ChannelKey GuildKey(string_view guild) { return {"guild", string(guild), 1}; }

void DeleteGuildChannel(const Call& call, string_view guild) {
    DeleteChannel(call, FindChannel(call, GuildKey(guild)));
}

void LeaveChannel(const Call& call, string_view player, string_view group) {
    string channel = call.db.TextOf(
        "SELECT id FROM chatters JOIN channels ON id = channel WHERE player = ? AND groupName = ?", {player, group});
    if (channel.empty()) return;
    Json news = Speaker(call, player).Set("channel", KeyOf(call, channel));
    call.db.Run("DELETE FROM chatters WHERE channel = ? AND player = ?", {channel, player});
    call.Tell(ChatOf(player), "left", news);
    call.Tell(channel, "player-left", news);

    bool isEmpty = !call.db.NumberOf("SELECT count(*) FROM chatters WHERE channel = ?", {channel});
    if (isEmpty && group != "global" && group != "guild") DeleteChannel(call, channel);
}

static Reply Join(const Call& call, const string& channel) {
    if (IsInChannel(call, channel)) return Done();
    if (call.NicknameOf(call.player).empty()) Refuse(400, "undefined nickname");
    Json key = KeyOf(call, channel);
    LeaveChannel(call, call.player, key["group"].Text());
    call.Tell(channel, "player-joined", Speaker(call, call.player).Set("channel", key));
    call.db.Run("INSERT INTO chatters VALUES (?, ?, ?, ?)", {channel, call.player, call.LastEvent(), call.Now()});
    call.Tell(ChatOf(call.player), "joined",
              Json::Record({{"channel", key},
                            {"capacity", CapacityOf(call, channel)},
                            {"players", Present(call, channel)},
                            {"messages", History(call, channel)}}));
    return Done();
}

// The first channel of that name with room; when there is none, another is opened.
static Reply JoinByName(const Call& call, Chat::ChannelKey key) {
    for (key.number = 1;; ++key.number) {
        string channel = FindChannel(call, key);
        if (channel.empty()) break;
        if (PasswordHashOf(call, channel).empty() && HasRoom(call, channel)) return Join(call, channel);
    }
    if (key.group != "global") key.number = 0;  // as a player would make it: friends meet there
    return Join(call, MakeChannel(call, key, call.world.rules.channelCapacity));
}

static void LeaveJoinedUpTo(const Call& call, int64_t event) {
    Json groups = call.db.List(
        "SELECT groupName FROM chatters JOIN channels ON id = channel WHERE player = ? AND sinceEvent <= ?",
        {call.player, event});
    for (auto& group : groups.Items()) LeaveChannel(call, call.player, group["groupName"].Text());
}

void RemoveFromChat(const Call& call) {
    LeaveJoinedUpTo(call, INT64_MAX);
    call.db.Run("DELETE FROM messages WHERE sender = ? OR audience = ?", {call.player, ChatOf(call.player)});
}

// Only what that client has heard of: its successor may have connected before its goodbye arrives.
static Reply Disconnect(Call& call) {
    LeaveJoinedUpTo(call, call.Number("last", 0, INT64_MAX));
    return Done();
}

static Reply Connect(Call& call) {
    string avatar = call.Words("avatar");
    if (!IsClean(avatar, longestAvatar)) Refuse(400, "bad avatar");
    LeaveJoinedUpTo(call, INT64_MAX);
    call.db.Run("UPDATE players SET avatar = ? WHERE id = ?", {avatar, call.player});
    Json body = Json::Record({{"last", call.LastEvent()}, {"reportReasons", Write(call.world.rules.reportReasons)}});
    JoinByName(call, {"global", "world"});
    return Done(body);
}

static Reply Beat(Call& call) {
    call.db.Run("UPDATE chatters SET seenAt = ? WHERE player = ?", {call.Now(), call.player});
    return Done();
}

static Reply Poll(Call& call) {
    Json events = call.db.List(
        "SELECT kind, body FROM events WHERE id > ? AND (audience = ? OR EXISTS"
        " (SELECT 1 FROM chatters WHERE channel = audience AND player = ? AND sinceEvent < id)) ORDER BY id",
        {call.Number("after", 0, INT64_MAX), ChatOf(call.player), call.player});
    return Done(Json::Record({{"events", WithParsed(events, "body")}, {"last", call.LastEvent()}}));
}

static Reply JoinGuildChannel(Call& call) {
    auto member = MembershipOf(call, call.player);
    if (!member) RefuseChat(NotInGuild);
    auto key = GuildKey(member->guild);
    string channel = FindChannel(call, key);
    return Join(call, channel.empty() ? MakeChannel(call, key, call.world.rules.guildCapacity) : channel);
}

static Reply CreatePrivateChannel(Call& call) {
    auto key = FreeKey(call);
    string password = call.Words("password");
    int64_t capacity = call.Number("capacity", 0, UINT32_MAX);
    if (capacity < 2 || !IsClean(password, longestPassword)) RefuseChannel(call, InvalidChannel);
    if (!FindChannel(call, key).empty()) RefuseChannel(call, ChannelExists);
    string hash = password.empty() ? "" : Secrets::HashPassword(password, call.options.hasCheapHashes);
    return Join(call, MakeChannel(call, key, std::min<int64_t>(capacity, call.world.rules.channelCapacity), hash));
}

static Reply Enter(const Call& call, const string& channel, string_view password) {
    string hash = PasswordHashOf(call, channel);
    bool isWrong = hash.empty() ? !password.empty() : !Secrets::IsPassword(password, hash);  // another's room, then
    if (isWrong) RefuseChannel(call, WrongPassword);
    if (!HasRoom(call, channel)) RefuseChannel(call, ChannelFull);
    return Join(call, channel);
}

static Reply JoinPrivateChannel(Call& call) {
    string channel = FindChannel(call, FreeKey(call));
    if (channel.empty()) RefuseChannel(call, ChannelNotFound);
    return Enter(call, channel, call.Words("password"));
}

// One that a player has made without giving it a number is meant: whom it refuses would be alone in another.
static Reply JoinOpenChannel(Call& call) {
    auto key = FreeKey(call);
    key.number = 0;
    string made = FindChannel(call, key);
    return made.empty() ? JoinByName(call, key) : Enter(call, made, {});
}

static Reply Leave(Call& call) {
    LeaveChannel(call, call.player, call.Words("group"));
    return Done();
}

Handlers ChannelCalls() {
    return {
        CHAT_HANDLER(Connect, Writes),
        CHAT_HANDLER(Disconnect, Writes),
        CHAT_HANDLER(Beat, Writes),
        CHAT_HANDLER(Poll, Reads),
        CHAT_HANDLER(JoinGuildChannel, Writes),
        CHAT_HANDLER(JoinOpenChannel, Writes),
        CHAT_HANDLER(CreatePrivateChannel, Writes),
        CHAT_HANDLER(JoinPrivateChannel, Writes),
        CHAT_HANDLER(Leave, Writes),
    };
}

}
