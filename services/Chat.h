#pragma once
#include <memory>

namespace Chat {

struct ChannelKey {
    string group, name;  // the groups "global" and "guild" are the service's own
    uint64_t number = 0;
    bool operator==(const ChannelKey&) const = default;
};

struct Message {
    ChannelKey channel;  // empty in a whisper
    string gamerName, avatar, text;
    string time;  // universal time, in ISO form
    string tag;   // with the index, it names the message in a report
    uint64_t index = 0;

    bool IsSame(const Message& other) const { return index == other.index && tag == other.tag; }
};

struct Channel {
    ChannelKey key;
    uint32_t capacity = 0;
    Map<string, string> players;  // the avatar of each gamer name
    vector<Message> messages;     // what was said before, the oldest first
};

ENUM(Success, Report);
ENUM(ErrorKind, ChatBan, InvalidMessage, InvalidChannel, ChannelNotFound, ChannelExists, ChannelFull, WrongPassword,
     NotInChannel, NotInGuild, PlayerNotFound, MessageNotFound, NotConnected);
struct Error {
    ErrorKind kind;
    uint64_t secondsLeft = 0;             // of a ChatBan
    std::optional<ChannelKey> channel{};  // when it concerns one
};

// All of these are called inside Client::Pump.
class Listener {
public:
    virtual void OnJoinChannel(const Channel&) {}
    virtual void OnLeaveChannel(const ChannelKey&) {}
    virtual void OnJoinChannelPlayer(const ChannelKey&, const string& /*gamerName*/, const string& /*avatar*/) {}
    virtual void OnLeaveChannelPlayer(const ChannelKey&, const string& /*gamerName*/, const string& /*avatar*/) {}
    virtual void OnChatMessage(const Message&) {}  // also the player's own
    virtual void OnWhisperMessage(const Message&) {}
    virtual void OnHideMessage(const Message&) {}  // with the text that now stands in its place
    virtual void OnDeleteMessage(const Message&) {}
    virtual void OnSuccess(Success) {}
    virtual void OnError(const Error&) {}

protected:
    ~Listener() = default;
};

// The logged-in player in chat, under his nickname. It joins the group "global" by itself, and leaves all at its end.
class Client {
public:
    virtual ~Client() = default;
    virtual void Pump() = 0;  // once a frame

    virtual void Send(const ChannelKey& channel, string_view text) = 0;
    virtual void Whisper(string_view gamerName, string_view text) = 0;
    virtual void JoinGuildChannel() = 0;
    virtual void JoinOpenChannel(string_view group, string_view name) = 0;
    virtual void CreatePrivateChannel(const ChannelKey& channel, uint32_t capacity, string_view password) = 0;
    virtual void JoinPrivateChannel(const ChannelKey& channel, string_view password) = 0;
    virtual void Leave(string_view group) = 0;

    virtual const Map<string, string>& ReportReasons() const = 0;  // the text of each key
    virtual void Report(uint64_t index, string_view tag, string_view reason) = 0;
};

std::unique_ptr<Client> Connect(Listener& listener, string_view avatar);  // the listener outlives it

}
