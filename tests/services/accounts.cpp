/*
 * Plays the life of an account against the embedded service: guests, sign-ups, tokens, nicknames,
 * blocks, maintenance, logs and deletion. Players act through the calls of Service and operators
 * through Knobs. The tests judge by the status of the replies and, where secrets or traces matter,
 * by the bytes in the service's files. The fixture's own LogIn hides the function of that name in
 * Service, which is why the latter is written out in full inside the tests.
 */
#include <filesystem>

#include "services/Guilds.h"
#include "tests/services/Calls.h"

using namespace Service;

using Accounts = Served;

// Two things on the device bring a guest back: the session token, which LogOut makes useless, and
// the guest's id, which stays until ForgetGuest. A guest login answers 201 when it makes an
// account and 200 when it finds the old one.
TEST_F(Accounts, AGuestComesBackByTokenOrByHisDevice) {
    EXPECT_FALSE(IsStarted());
    EXPECT_TRUE(Start().IsSuccess() && IsStarted());
    EXPECT_EQ(Status(LogInWithToken()), 401);
    EXPECT_EQ(Status(OwnRows("T")), 401);
    EXPECT_EQ(Status(LogInAsGuest()), 201);
    EXPECT_EQ(Nickname(), "");
    Body(SetNickname("유비"));
    string id = PlayerId();

    Reopen();
    // Reopening keeps the token on the device but enters nobody; the player is known again only
    // after a login.
    EXPECT_EQ(PlayerId(), "");
    EXPECT_EQ(Status(LogInWithToken()), 200);
    EXPECT_EQ(PlayerId() + Nickname(), id + "유비");
    Body(RenewToken());
    EXPECT_EQ(Status(SignUp("liu", "peach garden")), 201);  // another account, which he does not enter by that
    EXPECT_EQ(PlayerId(), id);
    Reopen();
    EXPECT_EQ(Status(LogInWithToken()), 200);
    EXPECT_EQ(PlayerId(), id);

    Body(LogOut());
    EXPECT_EQ(PlayerId() + Nickname(), "");
    EXPECT_EQ(Status(LogInWithToken()), 401);
    EXPECT_EQ(Status(LogInAsGuest()), 200);
    EXPECT_EQ(PlayerId(), id);

    // Without the old id the same device counts as a new guest, hence 201 and another player id.
    ForgetGuest();
    EXPECT_EQ(Status(LogInAsGuest()), 201);
    EXPECT_NE(PlayerId(), id);
}

TEST_F(Accounts, LoginsAreRefusedInTheWordsThatTheGameKnows) {
    EXPECT_EQ(Status(SignUp("liu", "peach garden")), 201);
    Body(Service::LogIn("liu", "peach garden"));
    Body(SetNickname("유비"));
    Body(LogOut());
    EXPECT_EQ(Status(SignUp("liu", "other")), 409);
    EXPECT_EQ(Status(SignUp("", "x")), 400);
    EXPECT_EQ(Status(SignUp("cao", "")), 400);
    EXPECT_EQ(Status(LogInFederated("")), 400);
    auto refusal = [](string_view id, string_view password) {
        return Service::LogIn(id, password).Blocking().ToString();
    };
    // The quotes are taken as part of an id that nobody has. Were they to reach the SQL as code,
    // the refusal would not be about the customId.
    EXPECT_EQ(refusal("liu' OR '1'='1", "x"), "status 401 (BadLogin): bad customId");
    EXPECT_EQ(refusal("liu", "peach"), "status 401 (BadLogin): bad customPassword");
    Operate("Block", R"({"nickname": "유비", "reason": "cheating"})");
    EXPECT_EQ(refusal("liu", "peach garden"), "status 403 (cheating): blocked user");
    // An empty reason lifts the block: the next refusal is for the maintenance alone, and once
    // that is over the login succeeds.
    Operate("Block", R"({"nickname": "유비", "reason": ""})");
    Operate("SetStatus", R"({"status": 2})");
    EXPECT_EQ(refusal("liu", "peach garden"), "status 401 (Maintenance): maintenance");
    EXPECT_EQ(PlayerId(), "");
    Operate("SetStatus", R"({"status": 0})");
    EXPECT_EQ(refusal("liu", "peach garden"), "status 200");
}

TEST_F(Accounts, NicknamesAreChecked) {
    // This player has to exist first, so that "taken" below is refused as a duplicate although its
    // case differs.
    Knobs::As("Taken", Account());
    LogIn("유비");
    // The limit is tried with 21 letters, one name holds a zero byte and so needs its length
    // given, and others hide characters that cannot be seen. Reserved names such as "System" are
    // refused in the same words as names in use.
    const std::pair<string, string> cases[] = {
        {"", "400: undefined nickname"},         {string(21, 'a'), "400: bad nickname is too long"},
        {" 관우", "400: bad beginning or end"},  {"관우\u3000", "400: bad beginning or end"},
        {"관\n우", "400: bad nickname"},         {string("a\0b", 3), "400: bad nickname"},
        {"a\xFF", "400: bad nickname"},          {"a\u202Eb", "400: bad nickname"},
        {"taken", "409: duplicated nickname"},   {"System", "409: duplicated nickname"},
        {"<size=900>관우", "400: bad nickname"}, {"운영자\u200B", "400: bad nickname"},
        {"운영자", "409: duplicated nickname"},  {"gm유비", "409: duplicated nickname"},
    };
    for (auto& [name, refusal] : cases) EXPECT_EQ(SetNickname(name).Blocking().ToString(), "status " + refusal);
    EXPECT_EQ(Nickname(), "유비");
    // His own name is no duplicate to himself.
    EXPECT_EQ(Status(SetNickname("유비")), 200);

    // An operator may give a name that players are refused, but not one that another player has:
    // "taken" still meets "Taken" and gets 409.
    Operate("Rename", R"({"nickname": "유비", "name": "운영자"})");
    EXPECT_EQ(Body(Account())["row"]["nickname"].Text(), "운영자");
    EXPECT_EQ(Knobs::Operate("Rename", J(R"({"nickname": "운영자", "name": "taken"})")).status, 409);
}

// Leaves a trace of the player in as many places as it can, deletes him and then searches the
// store for his words. What he gave to the guild must stay, and the guild passes to the vice
// master.
TEST_F(Accounts, ADeletedOneLeavesNothingBehindButItsGuild) {
    EXPECT_EQ(Status(SignUp("liu@shu", "peach")), 201);
    Body(Service::LogIn("liu@shu", "peach"));
    Body(SetNickname("유현덕"));
    Body(CreateGuild("촉한", 9, J(R"({"_immediateRegistration": true})")));
    // The guild was made with immediate registration, so an application is enough to become a
    // member.
    for (auto name : {"조운", "관우"}) Body(Knobs::As(name, ApplyToGuild(Body(MyGuild())["guild"]["inDate"].Text())));
    Body(NominateViceMaster(IdOf("관우")));
    Body(ContributeGoods(1, 10));
    string row = Body(Insert("UserData", J(R"({"ClearStage": 900, "Secret": "his row"})")))["inDate"].Text();
    Body(UploadScore("stage", "UserData", row, J("{}")));
    Body(RegisterPushToken("his phone"));
    Body(SendInquiry("his wish"));
    Body(UseCoupon("WELCOME"));
    Body(Query("Chat.Connect", J(R"({"avatar": ""})")));
    Body(Query("Chat.Whisper", J(R"({"gamerName": "관우", "text": "his words"})")));
    // A report copies the line into a log, which is one more place that the words must vanish
    // from.
    Body(Knobs::As(
        "관우", Query("Chat.Report", J(Text(R"({{"index": 1, "tag": "chat {0}", "reason": "spam"}})", IdOf("관우"))))));
    Body(Knobs::As("관우", Query("Chat.Whisper", J(R"({"gamerName": "유현덕", "text": "words for him"})"))));
    const string id = PlayerId();

    // Taken before the deletion, because it is used again at the end, when the number must lead to
    // nobody.
    Json who = Json::Record({{"gamerId", Body(Account())["row"]["gamerId"]}});
    Body(Knobs::Operate("DeleteAccount", who));
    EXPECT_EQ(Status(OwnRows("UserData")), 401);
    EXPECT_EQ(Status(Service::LogIn("liu@shu", "peach")), 401);
    EXPECT_EQ(Body(Knobs::As("조운", MyGuild()))["guild"]["masterNickname"].Text(), "관우");
    EXPECT_EQ(Body(Knobs::As("조운", GuildGoods()))["goods"]["totalGoods1Amount"].Text(), "10");
    EXPECT_EQ(Knobs::As("조운", RankOf("stage", id)).status, 404);

    Knobs::SetClock(Clock::TrueUtcNow().AddDays(1.1));  // news is kept for a day
    Body(ServerTime());
    Reopen();
    // The file is searched as raw bytes and not by queries, so text that merely lingers in freed
    // space would be found as well.
    string stored = *Files::Read(folder + "/service/service.db");
    for (auto trace : {"liu@shu", "유현덕", "his row", "his phone", "his wish", "his words", "words for him"})
        EXPECT_FALSE(Contains(stored, trace)) << trace;

    // With its last two members the guild goes too, and its name is no longer found.
    for (auto name : {"관우", "조운"}) Body(Knobs::Operate("DeleteAccount", Json::Record({{"nickname", name}})));
    EXPECT_EQ(Knobs::As("조조", FindGuild("촉한")).status, 404);
    EXPECT_EQ(Knobs::Operate("DeleteAccount", who).status, 404);  // his number has not passed on to 조조
}

TEST_F(Accounts, NoSecretIsStoredInTheClearOrHandedToTheGame) {
    // The fixture opened the service with cheap hashes, so it is opened again with the default
    // options.
    Services::Open(folder);  // with the cost of hashes that players get
    Reply signedUp = SignUp("liu", "peach garden").Blocking(), guest = LogInAsGuest().Blocking();
    EXPECT_EQ(signedUp.body.Text() + guest.body.Text(), "{}{}");
    Body(LogInFederated("platform-token"));

    string stored;
    for (auto& file : std::filesystem::directory_iterator(folder + "/service")) stored += *Files::Read(file.path());
    // Proves that a hash was really written. Otherwise the search below would also pass on a store
    // that had kept nothing.
    EXPECT_TRUE(Contains(stored, "$argon2id$v=19$m=19456,t=2,p=1$"));
    // The guest's id and the session token lie in the device's own folder and must not turn up in
    // the service's files.
    for (string secret : {string("peach garden"), string("platform-token"), *Files::Read(Device::folder + "/guest-id"),
                          *Files::Read(Device::folder + "/session-token")})
        EXPECT_FALSE(Contains(stored, secret));
}

TEST_F(Accounts, AMaintenanceIsToldOnceAndStopsAllButLogs) {
    LogIn("유비");
    string heard;
    OnMaintenance = {this, [&] { heard += "maintenance "; }};
    OnStatusChanged = {this, [&](int status) { heard += Text("{0} ", status); }};
    // The change comes from outside the player's calls, so he hears of it only as the game runs
    // on: first the status, then the maintenance.
    Operate("SetStatus", R"({"status": 2})");
    Run(0.5f);
    EXPECT_EQ(heard, "2 maintenance ");
    EXPECT_EQ(Status(Insert("T", J("{}"))), 401);
    EXPECT_EQ(Status(WriteLog("error", J("{}"), 7)), 200);
    EXPECT_EQ(Body(ServerStatus())["serverStatus"].Text(), "2");
    // Ten more seconds of the same maintenance must add nothing to what was heard.
    Run(10);
    Operate("SetStatus", R"({"status": 0})");
    Run(6);
    EXPECT_EQ(heard, "2 maintenance 0 ");
}

TEST_F(Accounts, APlayerCannotDoWhatOperatorsCan) {
    LogIn("유비");
    // To a player these calls do not exist, so the answer is 404 and not a lack of rights.
    EXPECT_EQ(Status(Query("SetStatus", J(R"({"status": 2})"))), 404);
    EXPECT_EQ(Status(Query("EnsurePlayer", J(R"({"name": "x"})"))), 404);
    EXPECT_EQ(Status(Query("DeleteAccount", J(R"({"nickname": "천하무쌍"})"))), 404);
    // Real reports are logged under this name, so a player may not write there himself.
    EXPECT_EQ(Status(WriteLog("ChatReport", J(R"({"gamerName": "천하무쌍", "text": "never said"})"), 7)), 400);
}

TEST_F(Accounts, LogsAreKeptForTheirDays) {
    LogIn("유비");
    Body(WriteLog("StageClear", J(R"({"스테이지 ": "12"})"), 3));
    Body(WriteLog("StageClear", J(R"({"스테이지 ": "13"})"), 30));
    EXPECT_EQ(Knobs::Logs("StageClear").size(), 2);
    // Four days are past the 3 of the first log and within the 30 of the second, so only "13" is
    // left.
    Knobs::SetClock(Clock::TrueUtcNow().AddDays(4));
    EXPECT_EQ(Write(Knobs::Logs("StageClear")).Text(), R"([{"스테이지 ":"13"}])");
}
