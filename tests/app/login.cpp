/*
 * Checks everything a player can meet at the title: the version check, signing in, consents, the
 * nickname, and the gate that counts starts and claims the account for a device. The tests script
 * the service's replies through Knobs, press the buttons, and read the texts, the scene and the
 * calls sent. A restart begins the title anew, while what the service and the preferences hold
 * carries over, and several tests build on that.
 */
#include "server/login/LoginSceneManager.h"
#include "services/SaveFile.h"
#include "tests/app/Started.h"

using Login = Started;

TEST(Versions, AreComparedPartByPart) {
    // Parts compare as numbers, so 1.0.9 comes before 1.0.10, although text order says otherwise.
    // Missing parts and parts that are not numbers count as 0: 1.0 equals 1.0.0, and 1.2b is read
    // as 1.0 and so comes before 1.1.
    std::tuple<const char*, const char*, int> cases[] = {
        {"1.0.9", "1.0.10", -1}, {"1.10", "1.9", 1},  {"1.0", "1.0.0", 0}, {"1.2", "1.2.1", -1},
        {"1.x.3", "1.0.3", 0},   {"1.2b", "1.1", -1}, {"1.0.0", "", 1},
    };
    for (auto [a, b, order] : cases) EXPECT_EQ(LoginSceneManager::CompareVersions(a, b), order) << a << " " << b;
}

TEST_F(Login, AnOldVersionLeadsToTheStoreAndNoFurther) {
    for (bool storeHasIt : {false, true}) {
        Restart();
        Knobs::Answer("LatestVersion", {200, {}, {}, Json::Record({{"version", "1.0.10"}})});
        // With status 200 this is no failure but a way to script the answer that an update is
        // available.
        if (storeHasIt) Knobs::Fail("AppUpdate.IsAvailable", 200, "available");
        Run(1);
        // The flag counts as 0 or 1, so the install is asked for exactly once or not at all.
        EXPECT_EQ(sent["AppUpdate.Install"].size(), storeHasIt);
        EXPECT_TRUE(Find("openStoreButton") && !Find("closeButton") && !UI->IsLoading());
        EXPECT_TRUE(sent["LogInWithToken"].empty());
    }
}

TEST_F(Login, AFailedVersionRequestOffersToRetryOrToQuit) {
    // Fails twice, so the first retry meets the error again and only the second gets through.
    Knobs::Fail("LatestVersion", 500, "broken", 2);
    Press("confirmButton");
    Press("confirmButton");
    EXPECT_TRUE(Find("guestLoginButton"));

    Restart();
    Knobs::Fail("LatestVersion", 500, "broken");
    Press("cancleButton");
    Run(0.5f);
    EXPECT_TRUE(Game::isQuitting);

    Restart();
    // Unlike a 500, a 404 means there is no version to compare with, and the login goes on.
    Knobs::Fail("LatestVersion", 404, "no version for this OS");
    Run(0.5f);
    EXPECT_TRUE(Find("guestLoginButton"));
}

TEST_F(Login, AfterAnErrorTheTitleOnlyOffersToQuit) {
    Backend->Stop(BackendManager::Play::ErrorBackTitle);
    Run(1);
    EXPECT_EQ(Warning(), "서버에 접속할 수 없습니다. 게임을 다시 시작해주세요.");
    // The title after an error must not start its usual requests, or it would offer a way on
    // beside quitting.
    EXPECT_TRUE(sent["LatestVersion"].empty() && sent["LogInWithToken"].empty());
    Press("confirmButton");
    Run(0.5f);
    EXPECT_TRUE(Game::isQuitting);
}

TEST_F(Login, ABlockedPlayerIsToldWhereToWrite) {
    BeKnown();
    Knobs::Operate("Block", Json::Record({{"nickname", "시험군주"}, {"reason", "macro"}}));
    Run(0.5f);
    EXPECT_HAS(TextOf("alarmText"), "이의 제기 시 support@example.com으로");
    EXPECT_TRUE(Find("guestLoginButton") && !Find("touchStartButton"));
}

TEST_F(Login, MaintenanceAtTheTitleWaitsAndOpensTheBoard) {
    Knobs::Operate("SetStatus", Json::Record({{"status", 2}}));
    Pass(30);
    EXPECT_HAS(Warning(), "현재 서버가 점검상태이므로");
    Press("confirmButton");
    Run(0.5f);
    EXPECT_TRUE(Find("communityCloseButton") && !Game::isQuitting);
}

TEST_F(Login, ASecondPressDuringASignInDoesNothing) {
    // Holds the sign-in open for 2 seconds, so the clicks below fall while it is pending. The 3
    // seconds run afterwards outlast it.
    Knobs::Delay(2, "SignIn.Start");
    Press("federationLoginButton");
    for (auto button : {"federationLoginButton", "guestLoginButton"}) Find(button)->Get<Button>()->click();
    Run(3);
    EXPECT_EQ(sent["SignIn.Start"].size(), 1);
    EXPECT_TRUE(sent["LogInAsGuest"].empty() && Find("LoginUI_Policy"));
}

TEST_F(Login, TheGameServicesLoginSignsInOnlyOnce) {
    Run(0.5f);
    // Only the first login at the service fails. The second attempt must succeed with the sign-in
    // already made, which is why SignIn.Start is expected once for two attempts.
    Knobs::Fail("LogInFederated", 500);
    for (bool succeeds : {false, true}) {
        LoginSceneManager::Instance->GameServicesLogin();
        Run(0.5f);
        EXPECT_EQ(Find("LoginUI_Policy") != nullptr, succeeds);
    }
    EXPECT_EQ(sent["SignIn.Start"].size(), 1);
}

TEST_F(Login, TheNearestLocalSaveIsFound) {
    BeKnown();
    EXPECT_EQ(LoginSceneManager::GetNearLocalSaveDateTime(), DateTime());
    DateTime now = Clock::KoreaNow().Date();
    // The expected save, 2 days ahead, is neither the earliest nor the latest, nor the first or
    // last one written, so picking by order would fail.
    for (auto [table, days] : {std::pair{"UserSkill", -3}, {"UserQuest", 2}, {"UserPartner", 5}})
        SaveFile(Service::Nickname(), table).Set("LastLocalDataTime", now.AddDays(days).ToString()).Save();
    EXPECT_EQ(LoginSceneManager::GetNearLocalSaveDateTime(), now.AddDays(2));
}

TEST_F(Login, BothConsentsAreNeededAndPushIsNot) {
    Knobs::Fail("Policies", 500, "broken");
    Knobs::Delay(0.3, "Policies");
    Press("guestLoginButton");
    Run(0.5f);
    // The reply holds only the privacy text. The terms of service therefore show their notice of
    // absence, and the &nbsp; in the text becomes a line break.
    Knobs::Answer("Policies", {200, {}, {}, Json::Parse(R"({"policy": {"privacy": "하나&nbsp;둘"}})")});
    Press("_customButton");  // tries again
    Run(0.5f);
    EXPECT_EQ(TextOf("policyInfoText"), "입력된 서비스이용약관이 존재하지 않습니다.");
    Press("privacyButton");
    EXPECT_EQ(TextOf("policyInfoText"), "하나\n둘");

    // Each step flips one box and the boxes keep their state. Accepting becomes possible at the
    // third step, with service and personal both ticked, survives unticking push, and ends when
    // service is unticked.
    std::pair<const char*, bool> steps[] = {{"pushAgreeToggle", false},
                                            {"serviceAgreeToggle", false},
                                            {"personalAgreeToggle", true},
                                            {"pushAgreeToggle", true},
                                            {"serviceAgreeToggle", false}};
    for (auto [box, mayAccept] : steps) {
        Tap(box);
        EXPECT_EQ(Find("acceptButton")->Get<Button>()->isPressable, mayAccept) << box;
    }
    Restart();  // without having accepted
    Run(0.5f);
    EXPECT_TRUE(Find("LoginUI_Policy"));
}

TEST_F(Login, ThePushChoiceReachesNewAndOldAccounts) {
    BeKnown();
    for (bool isRegistered : {true, false}) {
        // Forgets the earlier consent, so the policy window comes up again in both rounds.
        Prefs::SetInt("ServicePolicy", 0);
        Restart();
        Press("allAgreeButton");
        if (!isRegistered) Knobs::Fail("RegisterPushToken", 500);
        Press("acceptButton");
        if (!isRegistered) Press("confirmButton");
        Run(1.5f);
        Restart();
        TouchStart();
        Backend->UpdateAllGameData();
        Run(0.1f);
        // All boxes were ticked in both rounds, so the stored value has to follow whether the push
        // token was registered, not the tick alone.
        EXPECT_EQ(Knobs::Stored("UserServerData", "IsPushAlarm").Dump(), isRegistered ? "true" : "false");
    }
}

TEST_F(Login, EachBadNicknameHasItsOwnRefusal) {
    // Another account takes this name first, for the last refusal in the table.
    Knobs::As("임자있음", Service::Account());
    for (auto button : {"guestLoginButton", "allAgreeButton", "acceptButton"}) Press(button);
    Run(1);
    std::pair<const char*, const char*> cases[] = {
        {"", "닉네임이 비어있습니다."},
        {"유", "2자 이상의 닉네임을 사용해야 합니다."},
        {"가나다라마바사아자차카", "닉네임은 10자를 초과할 수 없습니다."},
        {"gm유비", "해당 닉네임은 사용할 수 없습니다."},
        {"유비 !", "부적절한 단어가 포함된 닉네임입니다."},
        {"유 비", "단어에 공백 문자가 있습니다."},
        {"임자있음", "중복된 닉네임입니다."},
    };
    for (auto [name, refusal] : cases) {
        Find("nicknameInput")->Get<Input>()->text = name;
        Press("createButton");
        EXPECT_EQ(TextOf("alarmText"), refusal) << name;
    }
    // Exactly 10 characters, the longest name allowed, mixing Korean and Latin letters with a
    // digit. The refused long name above has 11.
    Find("nicknameInput")->Get<Input>()->text = "가나다라마바사a2Z";
    // The toast still shows the last refusal from the loop, so an unchanged text proves that the
    // server error added none. The next press then succeeds with the same name.
    Knobs::Fail("SetNickname", 500);
    Press("createButton");
    EXPECT_EQ(TextOf("alarmText"), "중복된 닉네임입니다.") << "no new toast";
    Press("createButton");
    EXPECT_EQ(Service::Nickname(), "가나다라마바사a2Z");
}

TEST_F(Login, TheGateCountsLocksAndClaims) {
    // Negative minutes lie ahead: ago(-0.9) is 54 seconds from now.
    auto ago = [](double minutes) { return Clock::KoreaNow().AddMinutes(-minutes).ToString(); };
    BeKnown();
    Service::Insert("UserServerData", Json::Record()).Blocking();
    struct Case {
        Json count, check, limit, device, force;
        string written, warning;
    };
    Json here = Device::Id(), never = DateTime().ToString(), ahead = ago(-30 * 24 * 60);
    // A start 10 minutes after the last raises 8 to 9 and passes, but 9 to 10 locks, with 14 full
    // minutes left to show. After 31 minutes the count is 0 again. With an expired lock 15 becomes
    // 16 and locks once more, while 16 falls to 1 and passes. A running lock leaves the count at
    // 3, as do a forced load and another or missing device. Unreadable values, or times 30 days
    // ahead, give 0 and no lock.
    Case cases[] = {
        {8, ago(10), never, here, false, "9", ""},    {9, ago(10), never, here, false, "10", "14분"},
        {9, ago(31), never, here, false, "0", ""},    {15, ago(10), ago(1), here, false, "16", "14분"},
        {16, ago(10), never, here, false, "1", ""},   {3, ago(10), ago(-0.9), here, false, "3", "해 0분"},
        {3, ago(10), never, here, true, "3", ""},     {3, ago(10), never, "another", false, "3", ""},
        {true, "True", "soon", here, false, "0", ""}, {3, ago(10), never, Json(), "what", "3", ""},
        {9, ahead, ahead, here, false, "0", ""},
    };
    for (auto& [count, check, limit, device, force, written, warning] : cases) {
        Json row = Json::Record({{"AppendLoginTime", count},
                                 {"CheckLoginTime", check},
                                 {"LoginLimitTime", limit},
                                 {"DeviceID", device},
                                 {"IsForceLoadData", force}});
        SCOPED_TRACE(row.Dump());
        Service::UpdateOwnRow("UserServerData", row).Blocking();
        Clock::deviceError = 86400;  // has no say
        Restart();
        Press("touchStartButton");
        Run(0.4f);
        // An empty warning marks the cases that pass the gate, and the others must stay at the
        // title.
        EXPECT_EQ(Game::scene, warning.empty() ? Scenes::loading : Scenes::login);
        EXPECT_HAS(Warning(), warning);
        EXPECT_EQ(Stored("UserServerData", "AppendLoginTime"), written);
        // Holds for the locked cases too: every press claims the account for this device and
        // clears the forced load.
        EXPECT_EQ(Stored("UserServerData", "DeviceID"), Device::Id());
        EXPECT_EQ(Knobs::Stored("UserServerData", "IsForceLoadData").Dump(), "false");
    }
}

TEST_F(Login, AFailureAtTheGateNeverLeavesNothingToPress) {
    BeKnown();
    Service::Insert("UserServerData", Json::Record()).Blocking();
    Run(0.5f);
    // Even the version check made on pressing start may fail, and its warning must close and leave
    // the start button usable.
    Knobs::Fail("LatestVersion", 500);
    Press("touchStartButton");
    Press("closeButton");
    // A failed read of the row lets the player try again, but a failed write of it quits on
    // confirming.
    for (auto [call, quits] : {std::pair{"OwnRows", false}, {"UpdateOwnRow", true}}) {
        Knobs::Fail(call, 500);
        Press("touchStartButton");
        EXPECT_EQ(Warning(), "서버와 연결이 끊겼습니다. 다시 접속해주세요.");
        Press("confirmButton");
        Run(0.5f);
        EXPECT_EQ(Game::isQuitting, quits);
    }
}
