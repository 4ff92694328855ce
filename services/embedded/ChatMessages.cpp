// What is said in chat, and what the operators can do about it.
#include "services/embedded/Chat.h"

namespace Embedded {

using enum Chat::ErrorKind;

constexpr size_t longestLine = 200;
constexpr int linesKept = 200, linesShown = 50;  // of a channel; to who joins it

static Json MessageOf(const Json& row) {
    return Json::Parse(row["body"].Text()).Set("index", row["id"]).Set("tag", row["audience"]);
}

Json History(const Call& call, string_view channel) {
    Json rows =
        call.db.List("SELECT * FROM (SELECT * FROM messages WHERE audience = ? ORDER BY id DESC LIMIT ?) ORDER BY id",
                     {channel, linesShown});
    Json messages = Json::List();
    for (auto& row : rows.Items()) messages.Add(MessageOf(row));
    return messages;
}

static void Post(const Call& call, string_view audience, string_view kind, Json body) {
    string text = call.Words("text");
    if (Trim(text).empty() || !IsClean(text, longestLine)) RefuseChat(InvalidMessage);
    body.Set("text", text).Set("time", call.Now());
    auto row =
        call.db.First("INSERT INTO messages VALUES (NULL, ?, ?, ?) RETURNING *", {audience, call.player, body.Dump()});
    call.Tell(audience, kind, MessageOf(*row));
    call.db.Run(
        "DELETE FROM messages WHERE audience = ?1"
        " AND id <= (SELECT id FROM messages WHERE audience = ?1 ORDER BY id DESC LIMIT 1 OFFSET ?2)",
        {audience, linesKept});
}

static void RefuseIfBanned(const Call& call) {
    DateTime until;
    if (TryParse(call.db.TextOf("SELECT chatBannedUntil FROM players WHERE id = ?", {call.player}), until) &&
        until > call.now)
        RefuseChat(ChatBan, Json::Record({{"secondsLeft", Truncate<int64_t>(std::ceil(until - call.now))}}));
}

static Reply Send(Call& call) {
    RefuseIfBanned(call);
    string channel = FindChannel(call);
    if (!IsInChannel(call, channel)) RefuseChannel(call, NotInChannel);
    Post(call, channel, "message", Speaker(call, call.player).Set("channel", KeyOf(call, channel)));
    return Done();
}

static Reply Whisper(Call& call) {
    RefuseIfBanned(call);
    if (call.NicknameOf(call.player).empty()) Refuse(400, "undefined nickname");
    string receiver = call.PlayerNamed(call.Words("gamerName"));
    if (receiver.empty()) RefuseChat(PlayerNotFound);
    Post(call, ChatOf(receiver), "whisper", Speaker(call, call.player));
    return Done();
}

static Json FindMessage(const Call& call) {
    auto row = call.db.First("SELECT * FROM messages WHERE id = ?", {call.Value("index").Text()});
    if (!row) RefuseChat(MessageNotFound);
    return *row;
}

static Reply Report(Call& call) {
    Json row = FindMessage(call);
    string audience = row["audience"].Text(), reason = call.Words("reason");
    bool hasHeard = audience == ChatOf(call.player) || IsInChannel(call, audience);
    if (!hasHeard || audience != call.Words("tag")) RefuseChat(MessageNotFound);
    if (!call.world.rules.reportReasons.Contains(reason)) RefuseChat(InvalidMessage);
    call.db.Run("INSERT INTO logs VALUES (?, 'ChatReport', ?, ?, NULL)",
                {call.player, MessageOf(row).Set("sender", row["sender"]).Set("reason", reason).Dump(), call.Now()});
    call.Tell(ChatOf(call.player), "reported");
    return Done();
}

static Reply Announce(Call& call) {
    for (auto& channel : call.db.List("SELECT id FROM channels WHERE groupName = 'global'").Items()) {
        string id = channel["id"].Text();
        Post(call, id, "message",
             Json::Record({{"gamerName", "SYSTEM"}, {"avatar", ""}, {"channel", KeyOf(call, id)}}));
    }
    return Done();
}

static Reply HideMessage(Call& call) {
    Json row = FindMessage(call), message = MessageOf(row).Set("text", "운영 정책에 따라 가려진 메시지입니다.");
    call.db.Run("UPDATE messages SET body = ? WHERE id = ?", {message.Dump(), row["id"].Text()});
    call.Tell(row["audience"].Text(), "hidden", message);
    return Done();
}

static Reply DeleteMessage(Call& call) {
    Json row = FindMessage(call);
    call.db.Run("DELETE FROM messages WHERE id = ?", {row["id"].Text()});
    call.Tell(row["audience"].Text(), "deleted", MessageOf(row).Set("text", ""));
    return Done();
}

static Reply BanFromChat(Call& call) {
    string until = call.now.AddSeconds(double(call.Number("seconds", 0, INT32_MAX))).ToIsoString();
    call.db.Run("UPDATE players SET chatBannedUntil = ? WHERE id = ?", {until, call.NamedPlayer()});
    return Done();
}

Handlers MessageCalls() {
    return {
        CHAT_HANDLER(Send, Writes),
        CHAT_HANDLER(Whisper, Writes),
        CHAT_HANDLER(Report, Writes),
        ORDER(Announce, Writes, "text"),
        ORDER(HideMessage, Writes, "index"),
        ORDER(DeleteMessage, Writes, "index"),
        ORDER(BanFromChat, Writes, "nickname gamerId seconds"),
    };
}

}
