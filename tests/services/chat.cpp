/*
 * Tests the chat as one player sees it, through a client whose listener is the fixture itself. The
 * callbacks write short notes into one string, and Heard lets the game run, pumps the client and
 * hands that string over, so a test compares a whole exchange, order included, with one line of
 * text. The other side is played by 관우, who has no client and sends the raw Chat calls. Most tests
 * call Heard once at the start to get the joining of the world channel out of the way.
 */
#include "services/Chat.h"

#include "services/Guilds.h"
#include "tests/services/Calls.h"

using Chat::ChannelKey;
using Service::Query;

class Chatting : public Online, public Chat::Listener {
protected:
    Chatting() : client(Chat::Connect(*this, "3|12")) {}

    // Runs 30 frames of 1/60 second, half a second in all, and returns what was heard since the
    // last call. It empties the string, so an event left unread shows up in the next comparison.
    string Heard() {
        for (int frame = 0; frame < 30; ++frame) {
            Game::Frame(1 / 60.f);
            isPumping = true;
            client->Pump();
            isPumping = false;
        }
        return std::exchange(heard, {});
    }
    // Returns the reply unchecked, so that a test can look at its errorCode; wrap it in Body where
    // success is expected.
    static Reply Other(string_view call, string_view values = "{}") {
        return Knobs::As("관우", Query(Text("Chat.{0}", call), J(values)));
    }
    static Reply OtherSays(const ChannelKey& to, string_view text) {
        Json channel = Json::Record({{"group", to.group}, {"name", to.name}, {"number", to.number}});
        return Other("Send", Json::Record({{"channel", channel}, {"text", text}}).Text());
    }

    std::unique_ptr<Chat::Client> client;
    Map<string, Chat::Channel> channels;
    Chat::Message last;

private:
    // A callback that comes outside Pump fails the test: listeners may rely on being called at no
    // other moment.
    void Note(const string& line) {
        EXPECT_TRUE(isPumping) << line;
        heard += line + "; ";
    }
    // Keeps the latest state under the group's name, so joining another channel of the same group
    // replaces the entry. Tests take keys, old messages and players from here.
    void OnJoinChannel(const Chat::Channel& channel) override {
        Note("in " + (channels[channel.key.group] = channel).key.group);
    }
    void OnLeaveChannel(const ChannelKey& key) override { Note("out " + key.group); }
    void OnJoinChannelPlayer(const ChannelKey&, const string& name, const string&) override { Note("+" + name); }
    void OnLeaveChannelPlayer(const ChannelKey&, const string& name, const string&) override { Note("-" + name); }
    // Keeps the line as well, since reporting or hiding it takes its index and tag. Whispers do
    // not change it.
    void OnChatMessage(const Chat::Message& line) override { Note((last = line).gamerName + ": " + line.text); }
    void OnWhisperMessage(const Chat::Message& line) override { Note(line.gamerName + " whispers " + line.text); }
    void OnHideMessage(const Chat::Message& line) override { Note(Text("hidden {0}", line.index)); }
    void OnDeleteMessage(const Chat::Message& line) override { Note(Text("deleted {0}", line.index)); }
    void OnSuccess(Chat::Success kind) override { Note(ToText(kind)); }
    // Gives kind, seconds left and channel number, with 0 when the error names no channel: a ban
    // of a minute reads "ChatBan 60 0".
    void OnError(const Chat::Error& error) override {
        Note(Text("{0} {1} {2}", ToText(error.kind), error.secondsLeft, error.channel ? error.channel->number : 0));
    }

    string heard;
    bool isPumping = false;
};

TEST_F(Chatting, TheWorldChannelIsJoinedUnaskedAndEchoesOwnLines) {
    EXPECT_EQ(Heard(), "in global; ");
    ChannelKey world = channels["global"].key;
    client->Send(world, "안녕하세요");
    EXPECT_EQ(Heard(), "시험군주: 안녕하세요; ");
    // The first 16 characters end with the minute, so the time that Heard lets pass does not
    // matter.
    EXPECT_EQ(last.avatar + " " + last.time.substr(0, 16), "3|12 2027-01-06T03:00");
    EXPECT_TRUE(last.channel == world && last.index > 0 && !last.tag.empty());

    // 관우 can speak in the channel only after his Connect, though the key is right.
    EXPECT_EQ(OtherSays(world, "from outside").errorCode, "NotInChannel");
    Body(Other("Connect", R"({"avatar": "1|1"})"));
    Body(OtherSays(world, "반갑소"));
    Body(Other("Whisper", R"({"gamerName": "시험군주", "text": "쉿"})"));
    Body(Other("Whisper", R"({"gamerName": "천하무쌍", "text": "not for him"})"));
    Body(Other("Disconnect", R"({"last": 1000000})"));
    Operate("Announce", R"({"text": "점검 예정"})");
    EXPECT_EQ(Heard(), "+관우; 관우: 반갑소; 관우 whispers 쉿; -관우; SYSTEM: 점검 예정; ");
}

TEST_F(Chatting, BadLinesAndBannedPlayersAreRefused) {
    Heard();
    ChannelKey world = channels["global"].key;
    // Blank, broken into two lines, 201 letters long, and bytes that are not valid UTF-8.
    for (string bad : {string(" "), string("two\nlines"), string(201, 'a'), string("\xC0\xAF")}) {
        client->Send(world, bad);
        EXPECT_EQ(Heard(), "InvalidMessage 0 0; ");
    }
    client->Whisper("nobody", "x");
    EXPECT_EQ(Heard(), "PlayerNotFound 0 0; ");

    Operate("BanFromChat", R"({"nickname": "시험군주", "seconds": 60})");
    client->Send(world, "x");
    client->Whisper("천하무쌍", "x");
    EXPECT_EQ(Heard(), "ChatBan 60 0; ChatBan 60 0; ");
    // One frame of 60 seconds outlasts the ban, and the same line then goes through.
    Game::Frame(60);
    client->Send(world, "x");
    EXPECT_EQ(Heard(), "시험군주: x; ");
}

TEST_F(Chatting, TheGuildChannelIsForMembersAndKeepsWhatWasSaid) {
    client->JoinGuildChannel();  // before the connection stands
    // A wish uttered too early is not lost: it is answered once the connection stands, here even
    // before the world channel is joined.
    EXPECT_EQ(Heard(), "NotInGuild 0 0; in global; ");

    Body(Knobs::As("관우", Service::CreateGuild("촉한", 9, J(R"({"_immediateRegistration": true})"))));
    ChannelKey guild{"guild", Body(Service::FindGuild("촉한"))["guildInDate"].Text(), 1};
    Body(Other("JoinGuildChannel"));
    // A newcomer gets the last 50 lines, so of 52 he sees 3 to 52.
    for (int n = 1; n <= 52; ++n) Body(OtherSays(guild, std::to_string(n)));
    // Knowing the key of a guild's channel does not help: neither of the other ways to join lets
    // him in.
    client->JoinPrivateChannel(guild, "");
    client->JoinOpenChannel(guild.group, guild.name);
    EXPECT_EQ(Heard(), "InvalidChannel 0 1; InvalidChannel 0 0; ");

    Body(Service::ApplyToGuild(guild.name));
    client->JoinGuildChannel();
    EXPECT_EQ(Heard(), "in guild; ");
    auto& joined = channels["guild"];
    EXPECT_EQ(joined.messages.front().text + " to " + joined.messages.back().text, "3 to 52");
    EXPECT_EQ(Text("{0} / {1}", joined.players.size(), joined.capacity), "2 / 20");

    // Whoever leaves the guild is put out of its channel at once, so the line that follows must
    // not be heard.
    Body(Knobs::As("관우", Service::ExpelMember(Service::PlayerId())));
    Body(OtherSays(guild, "he is gone"));
    EXPECT_EQ(Heard(), "out guild; ");
}

TEST_F(Chatting, APrivateChannelHasAPasswordAndACapacity) {
    Heard();
    // The largest number of 64 bits, the same as in the text below. Read as a double it would
    // become 18446744073709551616, and the comparison of keys would fail.
    ChannelKey key{"room", "default", UINT64_MAX};
    string values = R"({"channel": {"group": "room", "name": "default", "number": 18446744073709551615},
                        "capacity": 2, "password": "peach"})";
    client->JoinPrivateChannel(key, "peach");
    EXPECT_TRUE(Heard().starts_with("ChannelNotFound"));
    Body(Other("CreatePrivateChannel", values));
    client->CreatePrivateChannel(key, 2, "mine");
    EXPECT_TRUE(Heard().starts_with("ChannelExists"));
    client->JoinPrivateChannel(key, "plum");
    EXPECT_TRUE(Heard().starts_with("WrongPassword"));
    client->JoinPrivateChannel(key, "peach");
    EXPECT_EQ(Heard(), "in room; ");
    EXPECT_EQ(channels["room"].key, key);
    // He has the right password, but 관우 and the player already fill both places.
    EXPECT_EQ(Knobs::As("장비", Query("Chat.JoinPrivateChannel", J(values))).errorCode, "ChannelFull");

    // Only one channel of a group is held at a time, so the private one is left first.
    client->JoinOpenChannel("room", "default");
    EXPECT_EQ(Heard(), "out room; in room; ");
    // Number 0 is the open channel, which exists by now, so no private one can be made under it.
    string unnumbered =
        R"({"channel": {"group": "room", "name": "default", "number": 0}, "capacity": 2, "password": ""})";
    EXPECT_EQ(Other("CreatePrivateChannel", unnumbered).errorCode, "ChannelExists");
    Body(Other("JoinOpenChannel", unnumbered));
    EXPECT_EQ(Heard(), "+관우; ");
}

TEST_F(Chatting, AReportedLineCanBeHiddenAndDeleted) {
    Heard();
    Body(Other("Connect", R"({"avatar": ""})"));
    Body(OtherSays(channels["global"].key, "rude"));
    Heard();
    string reason = client->ReportReasons().begin()->first, index = Text(R"({{"index": {0}}})", last.index);
    // The index after the last line belongs to no message, so only the second report succeeds.
    client->Report(last.index + 1, last.tag, reason);
    client->Report(last.index, last.tag, reason);
    EXPECT_EQ(Heard(), "MessageNotFound 0 0; Report; ");
    EXPECT_EQ(Knobs::Logs("ChatReport").at(0)["text"].Text(), "rude");

    Operate("HideMessage", index);
    Operate("DeleteMessage", index);
    EXPECT_EQ(Heard(), Text("hidden {0}; deleted {0}; ", last.index));
    // A new connection gets the channel's history afresh, and the deleted line must be missing
    // from it.
    client = Chat::Connect(*this, "");
    EXPECT_EQ(Heard(), "in global; ");
    EXPECT_TRUE(channels["global"].messages.empty());
}
