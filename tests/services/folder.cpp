// The data folder: shared by games, killed in mid-write, damaged.
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>

#include "services/Chat.h"
#include "services/Guilds.h"
#include "services/embedded/Server.h"
#include "tests/services/Calls.h"

using namespace Service;

class Folder : public Served {
protected:
    // Another game's process. No connection to the store may be open across the fork.
    static pid_t Spawn(auto play) {
        // The caller is left without an open service too and has to call Reopen before its next
        // call.
        Services::Close();
        pid_t child = fork();
        // _exit skips destructors and exit handlers, so the child cannot tear down the fixture
        // that it shares with its parent.
        if (child == 0) _exit(play() ? 0 : 1);
        return child;
    }
    static int Join(pid_t child) {
        // Starts as -1 so that a failed wait does not pass for a good end. The result is the raw
        // status: 0 only for a child that exited with 0, and fit for WIFSIGNALED.
        int status = -1;
        waitpid(child, &status, 0);
        return status;
    }
    const string file = folder + "/service/service.db";
};

// A second game beside the one under test, with a connection of its own.
class OtherGame {
public:
    explicit OtherGame(const string& folder) : _server(folder, {}) {}
    // Carries the session from one reply to the next call, as a client would: after LogInAsGuest
    // the token and the login number go along with SetNickname. Replies without a new token leave
    // both as they are.
    Json Ask(string_view call, string_view values) {
        Json body = Body(_server.Answer({string(call), J(values), _token, _login}));
        if (!body.Has("session") || !body["session"].Has("token")) return body;
        _token = body["session"]["token"].Text();
        Read(body["session"]["login"], _login);
        return body;
    }

private:
    Embedded::Server _server;
    string _token;
    int64_t _login = 0;
};

TEST_F(Folder, GamesOnOneFolderSeeEachOtherWithinHalfASecond) {
    struct : Chat::Listener {
        void OnChatMessage(const Chat::Message& line) override { text = line.text; }
        string text;
    } listener;
    string heard;
    LogIn("유비");
    Body(CreateGuild("촉한", 9, J("{}")));
    OnGuildApplicant = {this, [&] { heard += "applicant "; }};
    OnNewMail = {this, [&] { heard += "mail "; }};
    ConnectNotices();
    auto chat = Chat::Connect(listener, "");
    // Lets the notices and the chat get connected first, so that what follows reaches them as
    // news.
    Run(1);

    OtherGame other(folder);
    other.Ask("LogInAsGuest", R"({"secret": "other"})");
    other.Ask("SetNickname", R"({"name": "관우"})");
    other.Ask("ApplyToGuild",
              Text(R"({{"guildId": "{0}"}})", other.Ask("FindGuild", R"({"name": "촉한"})")["guildInDate"].Text()));
    other.Ask("UploadScore",
              Text(R"({{"uuid": "stage", "table": "UserData", "rowId": "{0}", "columns": {{}}}})",
                   other.Ask("Insert", R"({"table": "UserData", "columns": {"ClearStage": 720}})")["inDate"].Text()));
    other.Ask("Chat.Connect", R"({"avatar": ""})");
    other.Ask("Chat.Send", R"({"channel": {"group": "global", "name": "world", "number": 1}, "text": "형님"})");
    // The letter comes from a third server on the same folder, this time as an operator's call.
    Body(Embedded::Server(folder, {}).Operate({"SendMail", J(R"({"title": "gift", "content": ""})")}));

    // Just under the half second that is promised. The chat line is handed to the listener only by
    // the Pump after it.
    Run(0.45f);
    chat->Pump();
    EXPECT_EQ(heard + listener.text, "applicant mail 형님");
    EXPECT_EQ(ColumnOf(Body(TopRanks("stage", 1))["rows"], "nickname"), "관우");
}

TEST_F(Folder, ALoginElsewhereEndsTheSessionHere) {
    Body(SignUp("liu", "peach"));
    Body(Service::LogIn("liu", "peach"));
    string row = Body(Insert("T", J(R"({"n": 1})")))["inDate"].Text();
    int told = 0;
    OnOtherDeviceLogin = {this, [&] { ++told; }};
    Body(Service::LogIn("liu", "peach"));  // on the same device: no trouble
    Run(1);
    EXPECT_EQ(told, 0);

    // Two logins in a row, both before this game runs again, must still be told as one.
    for (int others = 0; others < 2; ++others)  // before it can be told of the first
        OtherGame(folder).Ask("LogIn", R"({"id": "liu", "password": "peach"})");
    Run(0.45f);
    EXPECT_EQ(told, 1);
    EXPECT_EQ(Status(Update("T", row, J(R"({"n": 2})"))), 401);
    // Logs are taken even after the session has ended, so a game can still report why it stopped.
    EXPECT_EQ(Status(WriteLog("FailRefreshToken", J("{}"), 10)), 200);
    EXPECT_TRUE(RenewToken().Blocking().Says("bad refreshToken"));
    Run(10);
    EXPECT_EQ(told, 1);
}

TEST_F(Folder, OfADeviceAndItsCopyOnlyTheOneThatCameLastGoesOn) {
    LogIn("유비");
    string row = Body(Insert("T", J(R"({"n": 1})")))["inDate"].Text();
    int told = 0;
    OnOtherDeviceLogin = {this, [&] { ++told; }};
    OtherGame copy(folder);
    // The copy logs in with the token of this device, as a cloned folder would, and from then on
    // the session here is refused.
    copy.Ask("LogInWithToken", Text(R"({{"token": "{0}"}})", *Files::Read(Device::folder + "/session-token")));
    copy.Ask("Update", Text(R"({{"table": "T", "rowId": "{0}", "columns": {{"n": 2}}}})", row));
    EXPECT_EQ(Status(Update("T", row, J(R"({"n": 1})"))), 401);
    EXPECT_TRUE(RenewToken().Blocking().Says("bad refreshToken"));
    Run(0.45f);
    EXPECT_EQ(told, 1);

    // The device's own token still lets it log in again, which takes the session back from the
    // copy.
    Reopen();
    Body(LogInWithToken());
    Body(LogInWithToken());  // from the title, while a question for news may still be on its way
    // The value is the copy's: the refused update, which wanted 1, has changed nothing.
    EXPECT_EQ(Knobs::Stored("T", "n").Text(), "2");
    EXPECT_EQ(Status(Update("T", row, J(R"({"n": 3})"))), 200);
}

TEST_F(Folder, GamesThatStartAndWriteTogetherLoseNothing) {
    constexpr int games = 4, gifts = 25;
    vector<pid_t> children;
    for (int game = 0; game < games; ++game)
        children.push_back(Spawn([&] {
            // Every child has a device folder and a nickname of its own, so four different players
            // write to one guild.
            Reopen(Text("device{0}", game));
            LogIn(Text("군주{0}", game));
            Body(ApplyToGuild(Body(FindGuild("새벽 의병대"))["guildInDate"].Text()));
            for (int gift = 0; gift < gifts; ++gift) Body(ContributeGoods(9, 1));
            // Failed expectations in a child are unknown to the parent's test, so they have to
            // travel in the exit code.
            return !HasFailure();
        }));
    for (pid_t child : children) EXPECT_EQ(Join(child), 0);
    Reopen();
    // 4 games with 25 gifts of 1 each make 100; an update lost between two processes would leave
    // less.
    EXPECT_EQ(Body(Knobs::As("군주0", GuildGoods()))["goods"]["totalGoods9Amount"].Text(),
              std::to_string(games * gifts));
}

TEST_F(Folder, OfGamesThatRaceForAGiftOneGetsIt) {
    constexpr int games = 4, letters = 30;
    LogIn("유비");
    for (int n = 0; n < letters; ++n) Operate("SendMail", R"({"type": "Coupon", "title": "gift", "content": ""})");
    // Read before the children start, so that they all go after the same letters.
    vector<Json> mails = Body(MailList(PostType::Coupon))["postList"].Items();
    vector<pid_t> children;
    for (int game = 0; game < games; ++game)
        children.push_back(Spawn([&] {
            // All four use the same device and token, so a login of one may end the session of
            // another. Claims refused for that reason are simply not counted.
            Reopen();
            Body(LogInWithToken());
            // Notes a claim only when it succeeded. The log is accepted even if the session has
            // been taken over in between, so no success goes uncounted.
            auto note = [](const Query& claim) {
                if (Status(claim) == 200) Body(WriteLog("Got", J("{}"), 1));
            };
            note(UseCoupon("WELCOME"));
            for (auto& mail : mails) note(ReceiveMail(PostType::Coupon, mail["inDate"].Text()));
            return !HasFailure();
        }));
    for (pid_t child : children) EXPECT_EQ(Join(child), 0);
    Reopen();
    Body(LogInWithToken());
    // 30 letters and one coupon make 31 entries. More would mean a gift given twice, fewer a gift
    // that nobody got.
    EXPECT_EQ(Knobs::Logs("Got").size(), letters + 1);
}

// 300 kills, in runs that can go on side by side. tests/play/kills.py does the same to the whole game, less often.
class Killed : public Folder, public testing::WithParamInterface<int> {};
// The end of the range is left out: seeds 0 to 5 with 50 kills each make the 300.
INSTANTIATE_TEST_SUITE_P(Seed, Killed, testing::Range(0, 6));

// A child saves eight tables in one transaction, over and over, and sends the number of each save
// through a pipe once it was acknowledged. The parent kills it at a random moment, opens the store
// and compares what is there with the last number it received.
TEST_P(Killed, EveryAcknowledgedSaveIsWhole) {
    constexpr int kills = 50;
    Random::Seed(GetParam());
    const vector<string> tables = {"A", "B", "C", "D", "E", "F", "G", "H"};
    // The contents follow from the number alone, so a mixed or torn save is recognised: save 27 is
    // 6000 times 'b', save 28 'c'. At that length a row does not fit into one page of 4096 bytes.
    auto columnsOf = [](int save) {
        return Json::Record({{"Save", save}, {"List", string(6000, char('a' + save % 26))}});
    };
    LogIn("유비");
    vector<RowUpdate> rows;
    for (auto& table : tables) rows.push_back({table, Body(Insert(table, columnsOf(0)))["inDate"].Text()});

    int stored = 0;
    for (int round = 0; round < kills; ++round) {
        int ends[2];
        ASSERT_EQ(pipe(ends), 0);
        pid_t game = Spawn([&] {
            Reopen();
            Body(LogInWithToken());
            // Goes on from the last stored number and ends only by the kill or a failure.
            for (int save = stored + 1; !HasFailure(); ++save) {
                for (auto& row : rows) row.columns = columnsOf(save);
                if (TransactionWrite(rows).Blocking().IsSuccess() && write(ends[1], &save, sizeof save) < 0) break;
            }
            return false;
        });
        // The parent has to close its writing end, or the reading loop below would wait forever
        // after the child's death.
        close(ends[1]);
        int acknowledged = stored;
        // False for rounds 0, 10, 20, 30 and 40, so 5 of the 50 kills may hit the opening of the
        // store or the login.
        bool waitsForASave = round % 10;  // the others are killed while they start
        ASSERT_TRUE(!waitsForASave || read(ends[0], &acknowledged, sizeof acknowledged) > 0);
        // Up to 8 milliseconds more, so that the kill falls into different stages of a save.
        usleep(Random::Range(0, 8000));
        kill(game, SIGKILL);
        ASSERT_TRUE(WIFSIGNALED(Join(game)));
        // Empties the pipe of the saves acknowledged up to the kill; the last number read is the
        // one that counts.
        while (read(ends[0], &acknowledged, sizeof acknowledged) > 0) {}
        close(ends[0]);

        Reopen();
        Body(LogInWithToken());
        Json read = Body(TransactionRead(tables))["Responses"];
        Read(read[0]["Save"], stored);
        // One more than acknowledged is right as well: killed between the commit of save 13 and
        // its message, the game leaves 13 stored and 12 acknowledged. A lower number would be a
        // lost save.
        ASSERT_TRUE(stored == acknowledged || stored == acknowledged + 1) << stored << " after " << acknowledged;
        // The fields that the service adds are taken off, and each of the eight rows must then be
        // exactly that of the stored save.
        for (auto& row : read.Items())
            ASSERT_EQ(row.Remove("inDate").Remove("owner_inDate").Remove("updatedAt").Text(), columnsOf(stored).Text());
    }
}

TEST_F(Folder, ADamagedFileIsNamedAndLeftAsItIs) {
    LogIn("유비");
    Services::Close();
    const string whole = *Files::Read(file);
    // Offsets in the header of a SQLite file: 63 is the lowest byte of the user version, 68 the
    // first of the application id. The digit "9" written there makes the version 57.
    constexpr size_t page = 4096, version = 63, application = 68;
    for (const string& damaged : {string("no database at all"), whole.substr(0, whole.size() / 2),
                                  string(whole).replace(page * 2, page, page, '\x7F'),
                                  string(whole).replace(version, 1, "9"), string(whole).replace(application, 1, "?")}) {
        Files::Write(file, damaged);
        Reopen();
        Reply reply = Start();
        EXPECT_TRUE(reply.Says(file) && !IsStarted()) << reply.ToString();
        EXPECT_EQ(Status(LogInAsGuest()), 500);
        // Closed before the comparison, so that whatever closing might write is seen too, and so
        // that the next damaged file can be put in place.
        Services::Close();
        EXPECT_TRUE(Files::Read(file) == damaged);
    }
}

TEST_F(Folder, AStoreOfTheFirstVersionIsUpgradedWholeOrNotAtAll) {
    LogIn("유비");
    string ranks = Body(TopRanks("stage")).Dump(), account = Body(Account()).Dump();
    Services::Close();
    // Needs the service closed. The connection ends with the call, so the file can be read or
    // opened right afterwards.
    auto run = [this](std::initializer_list<Embedded::Sql> script) {
        Embedded::Database database(file);
        for (auto& sql : script) database.Run(sql);
    };
    // Turns the store back into its first form but leaves the table bands, on which the upgrade
    // then stumbles.
    run({"DROP TRIGGER scoreMoved", "DROP TRIGGER scoreAdded", "DROP TRIGGER scoreGone", "DROP INDEX ranking",
         "ALTER TABLE scores DROP COLUMN band", "CREATE INDEX ranking ON scores (board)",
         "ALTER TABLE boards ADD COLUMN size", "CREATE TRIGGER scoreAdded AFTER INSERT ON scores BEGIN SELECT 1; END",
         "CREATE TRIGGER scoreGone AFTER DELETE ON scores BEGIN SELECT 1; END",
         "ALTER TABLE sessions DROP COLUMN logins", "PRAGMA user_version = 1"});
    string before = *Files::Read(file);
    Reopen();
    EXPECT_FALSE(Start().IsSuccess()) << "the table bands is in the upgrade's way";
    Services::Close();
    // The failed upgrade must have left the file as it was, byte for byte, or a second attempt
    // would start from half a change.
    EXPECT_TRUE(Files::Read(file) == before);

    run({"DROP TABLE bands"});
    Reopen();
    // The session's table was rebuilt as well, yet the token from before still has to be good.
    Body(LogInWithToken());
    EXPECT_EQ(Body(TopRanks("stage")).Dump(), ranks);
    EXPECT_EQ(Body(Account()).Dump(), account);
}

TEST_F(Folder, SecretsAreNeitherOpenToOthersNorReplacedWhenTheyCannotBeRead) {
    namespace fs = std::filesystem;
    LogIn("유비");
    fs::permissions(folder + "/service", fs::perms::others_all, fs::perm_options::add);  // as earlier versions did
    Reopen();
    EXPECT_TRUE(Start().IsSuccess());
    // Rights that others had on an existing folder are taken away when the service opens it, and
    // the owner keeps his.
    EXPECT_EQ(fs::status(folder + "/service").permissions(), fs::perms::owner_all);
    string guestId = Device::folder + "/guest-id";
    fs::remove(guestId);
    fs::create_symlink(guestId, guestId);  // which not even the owner of all can read
    // A missing id would be made anew, but one that cannot be read is an error. Replacing it would
    // cut the guest off from his account.
    EXPECT_EQ(ErrorOf(LogInAsGuest), guestId + " cannot be read");
    EXPECT_TRUE(fs::is_symlink(guestId));
}

TEST_F(Folder, AFaultInTheWorldIsNamedAndMakesNoHalfOfIt) {
    const string good = options.world;
    options.world = folder + "/world";
    // File, text to replace, replacement and expected error. The error names the file where the
    // fault shows: a guild without its master is blamed on guilds.csv, though players.csv was
    // changed.
    const std::tuple<string, string, string, string> cases[] = {
        {"players.csv", "천하통일,viceMaster", "천하통일,king", "players.csv: row 2: position: "},
        {"players.csv", "천하통일,master", "천하통일,member", "guilds.csv: 천하통일 needs one master"},
        {"guilds.csv", "도원결의", "천하통일", "guilds.csv: row 2: duplicated guild name"},
        {"rules.json", "guildCapacity", "capacity", "rules.json: guildCapacity"},
        {"welcome-mail.json", "items", "item", "welcome-mail.json: entry 1: 'item' is unknown"},
        {"guilds.csv", "skillLevels", "skills", "guilds.csv: row 1: 'skills' is unknown"},
        {"players.csv", "ClearStage", "Stage", "players.csv: row 1: 'Stage' is unknown"},
    };
    for (auto& [name, from, to, error] : cases) {
        // Copies the good world over the last one each time, so only the fault of the present case
        // is in it.
        std::filesystem::copy(
            good, options.world,
            std::filesystem::copy_options::overwrite_existing | std::filesystem::copy_options::recursive);
        Files::Write(options.world + "/" + name, Replace(*Files::Read(good + "/" + name), from, to));
        Reopen();
        EXPECT_TRUE(Start().Says(error)) << Start().ToString();
    }
    // The same folder must now start with the good world; leftovers of a failed attempt would get
    // in the way here.
    options.world = good;
    Reopen();
    LogIn("유비");
    EXPECT_EQ(Status(FindGuild("도원결의")), 200);
}

TEST_F(Folder, NoValueOfAnyCallBringsTheServiceDown) {
    LogIn("유비");
    Body(CreateGuild("촉한", 9, J("{}")));
    const char* calls =
        "LogInWithToken LogIn SignUp SetNickname RegisterPushToken OwnRows Insert Update UpdateOwnRow "
        "TransactionRead TransactionWrite TableContents WriteLog SendInquiry Notices.Poll TopRanks OwnRank "
        "RankOf UploadScore MailList ReceiveMail CheckCoupon UseCoupon CreateGuild GuildInfo GuildList FindGuild "
        "ModifyGuild GuildMembers ApplyToGuild ApproveApplicant ExpelMember ContributeGoods "
        "ContributeToRank RankRewards Chat.Connect Chat.Poll Chat.Send Chat.Whisper Chat.Report Chat.Leave "
        "Chat.JoinOpenChannel Chat.CreatePrivateChannel Chat.JoinPrivateChannel";
    const char* names =
        "token id password name table tables limit columns rowId updates fileId daysKept text after uuid "
        "playerId type mailId code goodsCount guildId counter amount avatar channel gamerName index tag "
        "reason group capacity";
    for (auto& value :
         J(R"([null, true, -1, 1, 1e99, 18446744073709551615, "", "'", "stage", [], [[]], {}, {"a": null}])").Items()) {
        // Gives one value to all the names at once, so a call finds its parameters whichever of
        // them it asks for.
        Json values = Json::Record();
        for (auto name : Split(names, ' ')) values.Set(name, value);
        for (auto call : Split(calls, ' ')) {
            // Once as a full record and once as the bare value, which is often no record at all.
            for (auto& given : {values, value}) {
                Reply reply = Knobs::As("유비", Query(call, given));
                // Refusals are fine as long as they stay below 500. The second condition catches a
                // misspelt call in the list, which would otherwise pass without testing anything.
                EXPECT_TRUE(reply.status < 500 && !reply.Says("there is no call"))
                    << call << value.Dump() << reply.ToString();
            }
        }
    }
}
