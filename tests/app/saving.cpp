#include "core/ui/popups/AlertUI.h"
#include "records/account/UserServerData.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "server/Hooks.h"
#include "tests/app/Started.h"

// A returning player: none of his tables is marked.
class Saving : public Playing {
protected:
    Saving() {
        UserReward->AddNewbieSecond(1e6);  // until he has played that gift's time, every step marks his claims
        UserReward->GetNewbieTenMinReward();
        SaveAndWait();
        statuses.clear();
        Restart();
        TouchStart();
        sent.Clear();
    }
    Routine Save() { statuses.push_back((co_await Backend->UpdateAllGameData()).status); }
    void SaveAndWait() {
        Save();
        Run(0.2f);
    }
    size_t Saves() { return sent["Update"].size() + sent["TransactionWrite"].size(); }

    vector<int> statuses;
};

TEST_F(Saving, OneTableGoesAloneAndSeveralTogetherEverAfter) {
    SaveAndWait();
    EXPECT_EQ(sent["Update"].at(0)["table"].Text(), "UserServerData");
    EXPECT_FALSE(UserServerData->IsChangedData());

    UserData->AddDiamond(5);
    SaveAndWait();
    SaveAndWait();
    ASSERT_EQ(sent["TransactionWrite"].size(), 2);
    EXPECT_EQ(sent["TransactionWrite"][1]["updates"].size(), 2);
    EXPECT_EQ(Stored("UserData", "Jewel"), "5");
    EXPECT_EQ(Stored("UserServerData", "AppendLoginTime"), "0");  // the gate's
}

TEST_F(Saving, AChangeDuringASaveKeepsItsMark) {
    Knobs::Delay(1, "Update");
    SaveAndWait();
    UserServerData->EndFirstStage();
    Run(1);
    EXPECT_EQ(statuses, vector{200});
    EXPECT_TRUE(UserServerData->IsChangedData());
}

TEST_F(Saving, NothingToSendIsASuccess) {
    Above::StampSaveTime = {this, [] { return string(); }};
    SaveAndWait();
    EXPECT_EQ(statuses, vector{200});
    EXPECT_EQ(Saves(), 0);
}

TEST_F(Saving, AFailedSingleSaveIsOnlyReported) {
    Knobs::Fail("Update", 500, "broken");
    SaveAndWait();
    EXPECT_EQ(statuses, vector{500});
    EXPECT_EQ(Warning(), "");
    EXPECT_TRUE(UserServerData->IsChangedData());
    EXPECT_HAS(Knobs::Logs("error").at(0)["errorPath"].Text(), "broken\nUserServerData\n");
}

TEST_F(Saving, AFailedTransactionEndsPlayAndLaterSavesAreRefused) {
    SetConstant("CONST_DATA_SAVE_LOG", 1);
    string before = UserServerData->LastSaveTime;
    UserData->AddDiamond(5);
    Knobs::Fail("TransactionWrite", 500);
    SaveAndWait();
    EXPECT_EQ(UserServerData->LastSaveTime, before);
    SaveAndWait();
    EXPECT_EQ(statuses, vector{500});
    EXPECT_EQ(Saves(), 1);
    EXPECT_EQ(Knobs::Logs("NotSaveLog").size(), 1);
    EXPECT_HAS(Warning(), "인터넷 연결이 끊겨 타이틀로 돌아갑니다.");
    EXPECT_EQ(UI->GetStackCount(), 1);

    Run(11);
    SaveAndWait();
    EXPECT_EQ(Game::scene, Scenes::login);
    EXPECT_HAS(Warning(), "게임을 다시 시작해주세요.");
    EXPECT_EQ(Saves() + Knobs::Logs("NotSaveLog").size(), 2);
}

TEST_F(Saving, AMaintenanceIsNoLostConnection) {
    Knobs::Operate("SetStatus", Json::Record({{"status", 2}}));
    UserData->MarkChanged(), UserReward->MarkChanged();
    SaveAndWait();
    EXPECT_HAS(Warning(), "점검중");
}

TEST_F(Saving, TheWatchdogBarksAtALateReply) {
    UserData->AddDiamond(5);
    for (auto [limit, delay, barks] : {std::tuple{30, 29, false}, {0, 40, false}, {30, 31, true}}) {
        SetConstant("CONST_SERVER_TIME_VALUE", float(limit));
        Knobs::Delay(delay, "TransactionWrite");
        Save();
        MoveClock(170);  // as in the background
        Pass(delay + 1);
        EXPECT_EQ(Contains(Warning(), "서버 요청 중 오류가 발생해"), barks) << delay;
    }
}

TEST_F(Saving, TheSaverKeepsItsPeriodUntilItFails) {
    KeepPeace();
    Above::AddMission.Clear();  // or the time played would make it a transaction
    Above::AddEventMission.Clear();
    Pass(290);
    EXPECT_EQ(Saves(), 0);
    Pass(20);
    EXPECT_EQ(Saves(), 1);
    Knobs::Fail("Update", 500);
    Pass(295);
    EXPECT_HAS(Warning(), "서버와 연결이 끊겼습니다. 타이틀로 돌아갑니다.");
}

TEST_F(Saving, TheBackKeySavesBeforeItQuits) {
    UserData->AddDiamond(9);
    Screen::PressBack();
    Press("confirmButton");
    Run(0.5f);
    EXPECT_TRUE(Game::isQuitting);
    EXPECT_EQ(Stored("UserData", "Jewel"), "9");
}

TEST_F(Saving, ADataReportFollowsATransactionOncePerPeriod) {
    SetConstant("CONST_DATA_SAVE_CHECK", 1);
    UserServerData->LastLogTime = "";
    UserData->AddDiamond(12);
    UserPartner->AddPartner(1001, 3);
    UserPartner->WeePartnerFailFusionCount["B"] = 4;
    for (auto [minutes, reports] : {std::pair{0, 1}, {59, 1}, {2, 2}}) {
        MoveClock(minutes * 60);
        Save();
        SaveAndWait();
        EXPECT_EQ(Knobs::Logs("DataLog").size(), reports);
    }
    Json report = Knobs::Logs("DataLog").at(0);
    EXPECT_HAS(report["UserData"].Text(), "Jewel : 12 , Honor : 0 , LevelUpStat : , GoodsDicts : , 5001: 0");
    EXPECT_HAS(report["UserPartner"].Text(), "Count: 2, RankUpNum: 0; WeePartnerFailFusionCount : ; B: 4; Wee");
    EXPECT_EQ(Stored("UserServerData", "LastLogTime"), UserServerData->LastLogTime);
}

TEST_F(Saving, LeavingTheGameLosesNothing) {
    UserData->AddDiamond(3);
    Device::OnPause(true);
    Run(0.1f);
    EXPECT_EQ(Stored("UserData", "Jewel"), "3");
    Device::OnPause(false);

    Knobs::Delay(20, "TransactionWrite");
    SaveAndWait();
    UserData->AddDiamond(4);
    Device::OnQuit();
    Restart();
    TouchStart();
    EXPECT_EQ(UserData->Jewel, 7);
}

TEST_F(Saving, AnExceptionOpensTheErrorWindowOnceAndNothingMoreIsSaved) {
    auto leave = [] {
        Device::OnPause(true);
        Device::OnPause(false);
        Device::OnQuit();
    };
    UserData->AddDiamond(5);
    Game::OnFrame += {this, [] { throw std::runtime_error("half done, token=abc"); }};
    Run(0.5f);
    EXPECT_EQ(TextOf("_alertTitleText"), "에러 발생!");
    ASSERT_EQ(Knobs::Logs("error").size(), 1);
    EXPECT_EQ(Knobs::Logs("error")[0]["functionName"].Text(), "TestBody");
    EXPECT_HAS(Knobs::Logs("error")[0]["errorPath"].Text(), "half done, token=***\n");
    Save();
    leave();
    Press("_customButton");
    Run(1);
    EXPECT_EQ(Game::scene, Scenes::login);
    EXPECT_FALSE(Find("_alertTitleText"));
    Game::OnFrame -= this;
    errors.clear();

    Press("touchStartButton");  // the error no longer holds, but its records are still there
    Save();
    leave();
    Run(3);
    EXPECT_EQ(Saves(), 0);
    EXPECT_EQ(UserData->Jewel, 0);
}

TEST_F(Started, AnErrorBeforeTheLoginSaysThatNoReportCouldGo) {
    Run(1);
    UI->AlertUI().OpenErrorUIWithText("에러 발생!", "시험");
    Backend->SendBugReport("Title", "Start", "시험");
    Run(0.5f);
    EXPECT_EQ(TextOf("_alertTitleText"), "에러 발생!(로그인 X)");
    EXPECT_TRUE(Knobs::Logs("error").empty());
}

TEST_F(Saving, TheTitleFlagAloneLeadsToTheTitle) {
    Backend->Stop(BackendManager::Play::ErrorBackTitle);
    Run(1);
    EXPECT_HAS(Warning(), "서버와 연결이 끊겼습니다. 타이틀로 돌아갑니다.");
    EXPECT_EQ(UI->GetStackCount(), 1);
}

TEST_F(Saving, ASaveInsideAnOperationStoresAllOfIt) {
    UserData->AddDiamond(5);
    Backend->UpdateAllGameData();
    UserPartner->AddPartner(1001, 1);
    Run(0.1f);
    EXPECT_EQ(Knobs::Stored("UserPartner", "PartnerList").size(), 1);
}

TEST_F(Saving, ABlockingSaveIsWholeAndOvertakesNoOlderOne) {
    EXPECT_FALSE(Backend->UpdateAllGameDataNoAnsyc());
    UserData->AddDiamond(5);
    Save();
    Backend->SendDueSaves();
    UserData->AddDiamond(2);
    EXPECT_TRUE(Backend->UpdateAllGameDataNoAnsyc()->IsSuccess());
    Run(0.2f);
    EXPECT_EQ(Stored("UserData", "Jewel"), "7");
    EXPECT_TRUE(sent["Update"].empty());
}

TEST_F(Saving, AForcedSaveGoesOutOnTheWayToTheTitleButNotAfterAnException) {
    UserData->AddDiamond(5);
    Knobs::Fail("TransactionWrite", 500);
    Backend->UpdateAllGameDataForce();
    Run(0.2f);
    EXPECT_EQ(Warning(), "") << "only a lost connection ends play";
    Backend->StopUpdate();
    for (auto stored : {"0", "5"}) {
        Backend->UpdateAllGameDataForce();
        Run(0.2f);
        EXPECT_EQ(Stored("UserData", "Jewel"), stored);
        Backend->Stop(BackendManager::Play::ErrorBackTitle);
    }
}

TEST_F(Saving, TheSlowSaversKeepTheirQuarterHour) {
    KeepPeace();
    SetConstant("CONST_DATA_SAVE_CHECK", 1);
    Time::scale = 0;  // the stage scene's own saver stands still
    auto savesIn = [this](double seconds) {
        sent.Clear();
        Pass(int(seconds));
        Run(0.2f);
        return Saves() > 0;
    };
    Routine check = Backend->CoStartServerUpdateCheck();
    EXPECT_FALSE(savesIn(900));
    EXPECT_TRUE(savesIn(900));
    check.Stop();
    Backend->UpdateGameDataTransaction();
    EXPECT_FALSE(savesIn(890));
    EXPECT_TRUE(savesIn(10));
    Backend->StopUpdate();
    EXPECT_FALSE(savesIn(900));
    EXPECT_HAS(Warning(), "서버와 와 연결이 끊겼습니다.");
}

TEST_F(Saving, TheOpponentsSnapshotKeepsOneRow) {
    for (int level : {7, 8}) {
        UserData->Level = level;
        Backend->UpdatePVPGameData();
        Run(0.2f);
        EXPECT_EQ(Stored("UserPVPData", "Level"), std::to_string(level));
        EXPECT_EQ(Knobs::CountRows("UserPVPData"), 1);
        Restart();
        TouchStart();
    }
    Knobs::Fail("OwnRows", 500, "broken");
    Backend->UpdatePVPGameData();
    Run(0.2f);
    EXPECT_HAS(Warning(), "서버와 와 연결이 끊겼습니다.");
    EXPECT_HAS(Knobs::Logs("error").at(0)["errorPath"].Text(), "broken");
}

TEST_F(Saving, EveryTableIsAskedForItsLocalSaveUnlessTheTitleIsNext) {
    static int asked;
    struct Table : BackendData::Base::GameData {
        Json GetParam() const override { return {}; }
        void SetServerDataToLocal(const Json&) override {}
        void SaveLocalData() override { ++asked; }
    };
    asked = 0;
    GameDataList["시험"] = std::make_unique<Table>();
    Backend->UpdateAllLocalGameData();
    Backend->Stop(BackendManager::Play::ErrorBackTitle);
    Backend->UpdateAllLocalGameData();
    EXPECT_EQ(asked, 1);
}
