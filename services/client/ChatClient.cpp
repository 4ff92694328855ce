/*
 * Runs a chat client on top of the service's calls by polling. Run connects first and then keeps
 * asking for the events after the last one heard; these, and the refusals that Ask receives,
 * gather in _inbox. Pump empties it and tells the listener, so the listener is called only from
 * there and never inside a request. Whoever holds the client must therefore keep calling Pump.
 */
#include "services/Call.h"
#include "services/Chat.h"
#include "services/Transport.h"

namespace Chat {
namespace {

Json Values(const ChannelKey& key) {
    return Json::Record({{"group", key.group}, {"name", key.name}, {"number", key.number}});
}

// The number is parsed from text over the full 64 bits. stoull throws on text that is no number;
// Pump catches that for the one event concerned.
ChannelKey KeyOf(const Json& key) {
    return {key["group"].Text(), key["name"].Text(), std::stoull(key["number"].Text())};
}

// An event that names no channel gets a default ChannelKey.
Message MessageOf(const Json& message) {
    return {message.Has("channel") ? KeyOf(message["channel"]) : ChannelKey{},
            message["gamerName"].Text(),
            message["avatar"].Text(),
            message["text"].Text(),
            message["time"].Text(),
            message["tag"].Text(),
            std::stoull(message["index"].Text())};
}

Channel ChannelOf(const Json& body) {
    Channel channel{KeyOf(body["channel"]), uint32_t(std::stoul(body["capacity"].Text()))};
    Read(body["players"], channel.players);
    for (auto& message : body["messages"].Items()) channel.messages.push_back(MessageOf(message));
    return channel;
}

// The seconds and the channel are optional and otherwise keep their defaults, as with the
// NotConnected error that Ask makes itself.
Error ErrorOf(const Json& body) {
    Error error{};
    Read(body["chatError"], error.kind);
    if (body.Has("secondsLeft")) error.secondsLeft = std::stoull(body["secondsLeft"].Text());
    if (body.Has("channel")) error.channel = KeyOf(body["channel"]);
    return error;
}

class PollingClient final : public Client, public Owner {
public:
    PollingClient(Listener& listener, string avatar) : _listener(listener) { Run(std::move(avatar)); }
    ~PollingClient() override {
        End();
        // As long as Chat.Connect has not succeeded, _last is null and there is nothing to take
        // leave of. Nobody waits for this reply.
        if (!_last.IsNull()) Service::Change("Chat.Disconnect", Json::Record({{"last", _last}})).Direct();
    }

    void Pump() override {
        Ref<PollingClient> self = this;  // the listener may end it
        // The events are moved out first: a listener that ends the client does not pull the list
        // away from under the loop, and an entry added meanwhile waits for the next Pump.
        for (auto& [kind, body] : std::exchange(_inbox, {})) {
            try {
                if (self) Tell(kind, body);
            } catch (...) {
                // One event that fails does not keep the later ones from the listener.
                ReportError();
            }
        }
    }

    void Send(const ChannelKey& channel, string_view text) override {
        Ask("Chat.Send", Json::Record({{"channel", Values(channel)}, {"text", text}}));
    }
    void Whisper(string_view gamerName, string_view text) override {
        Ask("Chat.Whisper", Json::Record({{"gamerName", gamerName}, {"text", text}}));
    }
    void JoinGuildChannel() override { Ask("Chat.JoinGuildChannel", Json::Record()); }
    void JoinOpenChannel(string_view group, string_view name) override {
        // The number stays at its default; the joined event brings the channel's full key.
        Ask("Chat.JoinOpenChannel", Json::Record({{"channel", Values({string(group), string(name)})}}));
    }
    void CreatePrivateChannel(const ChannelKey& channel, uint32_t capacity, string_view password) override {
        Ask("Chat.CreatePrivateChannel",
            Json::Record({{"channel", Values(channel)}, {"capacity", int64_t(capacity)}, {"password", password}}));
    }
    void JoinPrivateChannel(const ChannelKey& channel, string_view password) override {
        Ask("Chat.JoinPrivateChannel", Json::Record({{"channel", Values(channel)}, {"password", password}}));
    }
    void Leave(string_view group) override { Ask("Chat.Leave", Json::Record({{"group", group}})); }

    const Map<string, string>& ReportReasons() const override { return _reportReasons; }
    void Report(uint64_t index, string_view tag, string_view reason) override {
        Ask("Chat.Report", Json::Record({{"index", index}, {"tag", tag}, {"reason", reason}}));
    }

private:
    Routine Run(string avatar) {
        constexpr double retrySeconds = 5, beatSeconds = 60;
        Reply reply;
        // The pause stands in the loop's step, so the first attempt is made at once and each later
        // one after five seconds, until one succeeds.
        for (;; co_await RealSeconds(retrySeconds)) {
            reply = co_await Service::Change("Chat.Connect", Json::Record({{"avatar", avatar}})).Direct();
            if (reply.IsSuccess()) break;
        }
        Read(reply.body["reportReasons"], _reportReasons);
        _last = reply.body["last"];
        // This comes after _last is set, since the requests released here belong to a connection
        // that the destructor must end.
        _connected.Set();

        for (double nextBeat = Time::realNow + beatSeconds;; co_await RealSeconds(Service::pollSeconds)) {
            // The beat's reply is not awaited, so it does not hold up the poll. The next one is
            // counted from now, so a long pause is followed by one beat, not by several. With
            // polls 0.25 seconds apart, at most about 240 fit between two beats.
            if (Time::realNow >= nextBeat) {
                Service::Change("Chat.Beat").Direct();
                nextBeat = Time::realNow + beatSeconds;
            }
            reply = co_await Service::Query("Chat.Poll", Json::Record({{"after", _last}})).Direct();
            // After a failed poll _last is unchanged, so the next one asks for the same events
            // again and none is skipped.
            if (!reply.IsSuccess()) continue;
            _last = reply.body["last"];
            for (auto& event : reply.body["events"].Items()) _inbox.emplace_back(event["kind"].Text(), event["body"]);
        }
    }

    // What a request brings about comes with the next poll; only a refusal comes with its reply.
    Routine Ask(string call, Json values) {
        // Requests made before the connection stands wait here and leave once it does.
        co_await _connected;
        Reply reply = co_await Service::Change(call, values).Direct();
        if (reply.IsSuccess()) co_return;
        // A failure without a chat error of its own, such as status 0 for an unreachable server,
        // becomes NotConnected, because ErrorOf reads that key without asking whether it is there.
        if (!reply.body.Has("chatError")) reply.body = Json::Record({{"chatError", ToText(ErrorKind::NotConnected)}});
        _inbox.emplace_back("error", reply.body);
    }

    void Tell(string_view kind, const Json& body) {
        if (kind == "message") _listener.OnChatMessage(MessageOf(body));
        else if (kind == "whisper") _listener.OnWhisperMessage(MessageOf(body));
        else if (kind == "hidden") _listener.OnHideMessage(MessageOf(body));
        else if (kind == "deleted") _listener.OnDeleteMessage(MessageOf(body));
        else if (kind == "joined") _listener.OnJoinChannel(ChannelOf(body));
        else if (kind == "left") _listener.OnLeaveChannel(KeyOf(body["channel"]));
        else if (kind == "player-joined")
            _listener.OnJoinChannelPlayer(KeyOf(body["channel"]), body["gamerName"].Text(), body["avatar"].Text());
        else if (kind == "player-left")
            _listener.OnLeaveChannelPlayer(KeyOf(body["channel"]), body["gamerName"].Text(), body["avatar"].Text());
        else if (kind == "reported") _listener.OnSuccess(Success::Report);
        else if (kind == "error") _listener.OnError(ErrorOf(body));
    }

    // Held by reference: the listener must outlive the client.
    Listener& _listener;
    Json _last;  // the number of the last event heard; null until connected
    Later<> _connected;
    Map<string, string> _reportReasons;
    vector<std::pair<string, Json>> _inbox;
};

}

// Returns without waiting for the connection; the client can be used right away.
std::unique_ptr<Client> Connect(Listener& listener, string_view avatar) {
    return std::make_unique<PollingClient>(listener, string(avatar));
}

}
