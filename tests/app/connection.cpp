#include <thread>

#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "server/Hooks.h"
#include "server/login/LoginSceneManager.h"
#include "social/post/Post.h"
#include "social/rank/Rank.h"
#include "tests/app/Started.h"

using Connection = Playing;
using Define::RankType;

TEST_F(Connection, TheServicesErrorsFreezePlayAndLeadToTheTitle) {
    int stops = 0;
    Above::StopBattle = {this, [&] { ++stops; }};
    std::tuple<string, string, string> cases[] = {
        {"maintenance", "현재 서버 점검중입니다.", ""},
        {"too-many-requests", "비정상적인 행동이 감지되었습니다.", "UseCheat"},
        {"other-device", "다른 기기에서 로그인이 감지되었습니다.", "FailRefreshToken"},
    };
    for (auto& [event, warning, log] : cases) {
        stops = 0;
        Knobs::Push(event);
        Run(9);
        EXPECT_HAS(Warning(), warning + " 타이틀로 돌아갑니다.");
        EXPECT_EQ(stops, 1);
        EXPECT_EQ(Knobs::Logs(log).size(), !log.empty());
        Run(2);
        EXPECT_EQ(Game::scene, Scenes::login);
        Restart();
        TouchStart();
    }
}

TEST_F(Connection, TheFifthFailedTimeCheckInARowGivesUp) {
    for (auto [failures, givesUp] : {std::pair{4, false}, {4, false}, {5, true}}) {
        Knobs::Fail("ServerTime", 500, "", failures);
        for (int i = 0; i < 5; ++i) Device::OnFocus(true);
        Run(0.2f);
        EXPECT_EQ(Contains(Warning(), "서버와 접속이 원활하지 않습니다."), givesUp);
    }
}

TEST_F(Connection, WaitingForTheTimeCountsNoFailures) {
    Restart();
    Knobs::Fail("ServerTime", 500, "", Knobs::always);
    TouchStart();
    Device::OnPause(true);
    Device::OnPause(false);
    Pass(30);
    EXPECT_EQ(Warning(), "");
}

TEST_F(Connection, TheTokenIsRenewedUntilThatFailsThreeTimes) {
    KeepPeace();
    Backend->RefreshToken();
    for (auto [failures, warning] : {std::pair{2, ""}, {3, "토큰 재발급에 문제가"}}) {
        Knobs::Fail("RenewToken", 500, "", failures);
        Time::now += 8 * 3600;
        Pass(32);
        EXPECT_EQ(std::exchange(sent["RenewToken"], {}).size(), 3);
        EXPECT_EQ(Backend->IsErrorOccured(), failures == 3);
        EXPECT_HAS(Warning(), warning);
    }
}

TEST_F(Connection, ATokenThatAnotherLoginHasTakenIsNotTriedAgain) {
    Backend->RefreshToken();
    Knobs::Fail("RenewToken", 401, "bad refreshToken");
    Time::now += 8 * 3600;
    Run(0.5f);
    EXPECT_HAS(Warning(), "토큰 재발급에 문제가");
    UI->ClosePopupUI();
    EXPECT_HAS(Warning(), "중복 로그인이 발생했습니다.");
    EXPECT_EQ(sent["RenewToken"].size(), 1);
    EXPECT_EQ(Knobs::Logs("FailRefreshToken").size(), 1);
}

TEST_F(Connection, OtherThreadsHandTheirWorkToTheNextFrame) {
    string done;
    std::thread([&] {
        for (char step : {'a', 'b'}) Backend->ExecuteOnMainThread([&, step] { done += step; });
    }).join();
    EXPECT_EQ(done, "");
    Game::Frame(0.02f);
    EXPECT_EQ(done, "ab");
    EXPECT_EQ(ErrorOf([] { Backend->ExecuteOnMainThread({}); }), "action");
}

TEST_F(Connection, JobsStopAtAnErrorAndRunOnceAfterTheNextStart) {
    KeepPeace();
    int minutes = 0;
    Above::AddMission = {this, [&] { ++minutes; }};
    Above::StopUpdate();
    Backend->UpdateAllGameData();
    Pass(1000);
    EXPECT_EQ(minutes, 0);
    sent.Remove("Chat.Beat");  // the chat stays connected until the scene ends
    EXPECT_TRUE(sent.empty());

    EnterAgain();
    Backend->StartUpdate();
    sent.Clear();
    Pass(610);
    EXPECT_EQ(minutes, 10);
    EXPECT_EQ(sent["ServerStatus"].size(), 5);
    EXPECT_EQ(sent["MailList"].size(), 1);
}

TEST_F(Connection, TheDayIsCheckedAsSoonAsTheStageIsUp) {
    std::pair<string, bool> cases[] = {
        {"1/6/2027 12:00:01 AM", false}, {"1/5/2027 11:59:59 PM", true}, {"1/6/2026 12:00:00 PM", true}, {"", true}};
    for (auto& [last, resets] : cases) {
        UserReward->LastInitTime = last;
        UserReward->TodayRoulletCount = 3;
        Backend->StartUpdate();
        Run(0.1f);
        EXPECT_EQ(UserReward->TodayRoulletCount, resets ? 0 : 3) << last;
        EXPECT_TRUE(UserReward->LastInitTime.starts_with("1/6/2027"));
    }
}

TEST_F(Connection, TheStatusPollFindsAMaintenance) {
    Knobs::Answer("ServerStatus", {200, {}, {}, Json::Record({{"serverStatus", 2}})});
    Pass(121);
    EXPECT_HAS(Warning(), "현재 서버 점검중입니다.");
}

TEST_F(Connection, NewMailIsNoticedOrElsePolled) {
    auto send = [] { Knobs::Operate("SendMail", Json::Record({{"title", "선물"}, {"content", ""}})); };
    size_t held = Post->Dictionary().size();
    send();
    Run(1);
    EXPECT_TRUE(std::exchange(Post->isNewPostAlamr, false));

    Service::DisconnectNotices();
    send();
    for (bool isNew : {true, false}) {
        Pass(600);
        EXPECT_EQ(std::exchange(Post->isNewPostAlamr, false), isNew);
        EXPECT_EQ(Post->Dictionary().size(), held + 2);
    }
    Backend->RefreshPost();
    Run(0.1f);
    EXPECT_TRUE(std::exchange(Post->isNewPostAlamr, false));

    Above::StopUpdate();
    Service::OnNewMail("", "");
    EXPECT_FALSE(Post->isNewPostAlamr);
}

TEST_F(Connection, ScoresGoUpWhenTheRulesAllow) {
    std::tuple<const char*, int, RankType, bool> cases[] = {
        {"2027-01-07 02:00:00", 9, RankType::Stage, false},  {"2027-01-07 02:40:00", 10, RankType::Stage, true},
        {"2027-01-07 02:49:59", 11, RankType::Stage, false}, {"2027-01-07 02:49:59", 11, RankType::DG02, true},
        {"2027-01-07 02:55:00", 11, RankType::Stage, false}, {"2027-01-07 03:00:00", 11, RankType::DG02, false},
        {"2027-01-07 05:59:59", 11, RankType::Stage, false}, {"2027-01-07 06:00:00", 12, RankType::Stage, true},
    };
    UserData->NowDG02Level = 1000;
    UserData->FlagNum = 3;
    UserData->FlagMarkNum = 12;
    UserData->HorseRank = 2;
    for (auto [time, stage, type, goesUp] : cases) {
        DateTime korea;
        Parse(time, korea);
        Clock::Set(korea.AddHours(-Clock::koreaHours));
        UserData->ClearStage = stage;
        sent.Clear();
        Backend->UpdateUserRankScore(type);
        Run(0.2f);
        EXPECT_EQ(sent["UploadScore"].size(), goesUp) << time;
    }
    auto& board = *Rank->List().at(0);
    ASSERT_TRUE(board.MyRankItem);
    EXPECT_EQ(board.MyRankItem->score, "12");
    EXPECT_EQ(board.MyRankItem->extraData, Text("{0}|3|12|0|0|1|2|0", UserData->Level));
    EXPECT_EQ(board.UserList.at(0).rank, "1");

    Knobs::Operate("Rename", Json::Record({{"nickname", Service::Nickname()}, {"name", "운영자"}}));
    Service::LogInWithToken().Blocking();
    Backend->UpdateUserRankScore(RankType::DG02);
    Run(0.2f);
    EXPECT_EQ(sent["UploadScore"].size(), 1);
}

TEST_F(Connection, LogsAreWrittenUnderTheirKeyAndSentAgain) {
    Backend->InsertLog(LogType::ChangePartner, "without a key", 30);
    for (auto [failures, writes] : {std::pair{0, 1}, {1, 2}, {9, 4}}) {
        Knobs::Fail("WriteLog", 500, "", failures);
        Backend->InsertLog(LogType::StageClear, "12", 30);
        Run(5);
        EXPECT_EQ(std::exchange(sent["WriteLog"], {}).size(), writes);
    }
    EXPECT_EQ(Knobs::Logs("StageClear").at(1).Dump(), R"({"스테이지 ":"12"})");

    Knobs::Fail("WriteLog", 500, "", Knobs::always);
    Backend->SendBugReport("Shop", "Buy", "password=peach");
    Run(1);
    EXPECT_EQ(sent["WriteLog"].size(), 3);
    EXPECT_EQ(sent["WriteLog"][0]["columns"]["errorPath"].Text(), "password=***");
}

TEST_F(Connection, ACouponIsGrantedAndSavedOnce) {
    std::pair<const char*, const char*> tries[] = {{"WELCOME", "쿠폰이 정상적으로 등록되었습니다."},
                                                   {"WELCOME", "이미 사용되었거나, 틀린 번호입니다."}};
    for (auto [code, toast] : tries) {
        Backend->InputCoupon(code);
        Run(0.5f);
        EXPECT_EQ(TextOf("alarmText"), toast);
        EXPECT_EQ(Stored("UserData", "Jewel"), "1000");
    }
}

TEST_F(Connection, ACouponOutlivesTheSaveThatFails) {
    Knobs::OnCall = {this, [](const string& call, const Json&) {
        if (call == "UseCoupon") Knobs::Fail("TransactionWrite", 500);
    }};
    Backend->InputCoupon("WELCOME");
    Run(1);
    ASSERT_EQ(Stored("UserData", "Jewel"), "0");
    Knobs::OnCall.Clear();
    Restart();
    TouchStart();
    EXPECT_EQ(Stored("UserData", "Jewel"), "1000");
}

TEST_F(Connection, NothingOfOnePlayerReachesTheNextInTheSameRun) {
    UserData->ClearStage = 10;
    Backend->UpdateUserRankScore(RankType::Stage);
    Run(0.1f);
    Knobs::Delay(8, "UseCoupon");
    Backend->InputCoupon("WELCOME");
    Run(0.2f);
    Knobs::Fail("WriteLog", 500, "", 3);
    Backend->InsertLog(LogType::StageClear, "10", 30);
    Above::StopUpdate();
    UI->ChangeScene(Scenes::login);
    Run(1);
    Find("logoutButton")->Get<Button>()->click();
    Run(0.1f);
    Service::SignUp("second", "peach-garden").Blocking();
    Service::LogIn("second", "peach-garden").Blocking();
    Service::SetNickname("둘째").Blocking();
    LoginSceneManager::Instance->LogIn("second", "peach-garden");
    Run(10);
    ASSERT_EQ(Game::scene, Scenes::stage);
    EXPECT_EQ(UserData->Jewel + UserData->ClearStage, 0);
    EXPECT_TRUE(Knobs::Logs("StageClear").empty());

    UserData->ClearStage = 10;
    Backend->UpdateUserRankScore(RankType::Stage);
    Run(0.1f);
    EXPECT_EQ(sent["UploadScore"].size(), 2);
}

TEST_F(Connection, ALoginOnASecondDeviceTakesTheAccountOver) {
    auto logIn = [] {
        Run(0.5f);
        LoginSceneManager::Instance->LogIn("both", "peach-garden");
        Run(3);
    };
    Service::SignUp("both", "peach-garden").Blocking();
    Service::LogIn("both", "peach-garden").Blocking();
    Service::SetNickname("두기기").Blocking();
    for (auto [device, jewels] : {std::pair{"device", 0}, {"tablet", 5}, {"device", 10}}) {
        Restart(device);
        if (jewels == 0) TouchStart();
        else logIn();
        ASSERT_EQ(Game::scene, Scenes::stage);
        EXPECT_EQ(UserData->Jewel, jewels);
        EXPECT_EQ(Stored("UserServerData", "DeviceID"), Device::Id());
        UserData->AddDiamond(5);
        Device::OnQuit();
    }
}

TEST_F(Playing, EveryOrderAndQuestionIsAnswered) { EXPECT_EQ(AnyRequest::Unanswered(), vector<string>()); }
