#include "battle/dungeons/DungeonManager.h"
#include "core/ui/AlarmManager.h"
#include "core/util/NumberToString.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "server/data/Formulas.h"
#include "tests/app/Started.h"

class Absence : public Playing {
protected:
    Absence() { KeepPeace(); }

    // The seconds for which gold has been paid and saved since the last time.
    float Paid() {
        Run(0.5f);
        float gold = std::stof(Stored("UserData", "Money")), gain = gold - std::exchange(_gold, gold);
        EXPECT_EQ(Find("UI_OfflineRewardPopup") != nullptr, gain > 0);
        UI->ClosePopupUI();
        return gain / _goldPerSecond;
    }

private:
    float _gold = 0;
    float _goldPerSecond = Define::Util::GetExpressionValue(Define::ExpressionType::GetGold, 1.f) *
                           Chart::ConstValue->GetValue(Const::CONST_OFFLINE_MONSTER_COUNT) *
                           (1 + Chart::ConstValue->GetValue(Const::CONST_CHOBO_GOLD_RATIO));
};

TEST_F(Absence, TheTimeSinceTheLastSaveIsPaidOnce) {
    for (auto [away, paid] : {std::pair{40, 0}, {7200, 7240}, {0, 0}, {86400, 36000}}) {
        MoveClock(away);
        Restart();
        TouchStart();
        EXPECT_NEAR(Paid(), paid, 15);
    }
}

TEST_F(Absence, ASaveBeforeTheSlowAnswerLosesNothing) {
    MoveClock(7200);
    Restart();
    Press("touchStartButton");
    Knobs::Delay(5, "ServerTime");
    Run(3);
    ASSERT_EQ(Game::scene, Scenes::stage);
    Backend->UpdateAllGameData();
    Run(5);
    EXPECT_NEAR(Paid(), 7200, 15);
}

TEST_F(Absence, APauseOfMoreThanThreeMinutesIsPaid) {
    Device::OnPause(false);  // without one before it
    EXPECT_EQ(Paid(), 0);
    UserReward->AddHotTime();            // which counts in the fight alone
    for (bool isAsleep : {false, true})  // a computer falls asleep without a word
        for (auto [away, paid] : {std::pair{180, 0}, {181, 181}, {86400, 36000}}) {
            if (paid > 1800) UserData->UpdateAdsOn(AdsType::GOLD), Run(0.1f);  // for half an hour
            if (!isAsleep) Device::OnPause(true);
            MoveClock(away);
            if (!isAsleep) Device::OnPause(false), Device::OnPause(false);
            EXPECT_NEAR(Paid(), paid, 1);
            EXPECT_NE(AlarmManager::instance->_nowCombatAlarm->alarmText->text, "전투력 하락");
        }

    Restart();
    Run(0.5f);
    Device::OnPause(true);
    MoveClock(3600);
    Device::OnPause(false);
    EXPECT_EQ(Paid(), 0);  // at the title
}

TEST_F(Absence, WhatIsNotReadYetAddsUpAndOutlivesADungeon) {
    float gold = UserData->Money;
    for (int away : {600, 40000, 1200}) {
        MoveClock(away);
        Run(0.5f);
    }
    DungeonManager::instance->OnResult({});
    Run(12);
    ASSERT_EQ(UI->GetStackCount(), 1);
    EXPECT_EQ(TextOf("timeText"), "10시간 30분 00초 (한 번에 최대 10시간)");
    string paid = Extension::ToMoneyStringCount(UserData->Money - gold);
    EXPECT_TRUE(Any(UI->Top()->object.GetAllBelow<Label>(false), [&](Label* label) { return label->text == paid; }));
    Press("confirmButton");
    MoveClock(600);
    Run(0.5f);
    EXPECT_EQ(TextOf("timeText"), "00시간 10분 00초");
}

TEST_F(Absence, TheDevicesClockNeitherEarnsNorLosesAnything) {
    for (double error : {-36000, 36000}) {
        Clock::deviceError = error;
        Device::OnFocus(true);
        Run(0.1f);
        Backend->UpdateAllGameData();
        MoveClock(3600);
        Restart();
        TouchStart();
        EXPECT_NEAR(Paid(), 3600, 15) << error;

        Device::OnPause(true);
        Run(0.1f);
        Clock::deviceError = -error;
        MoveClock(600);
        Device::OnPause(false);
        EXPECT_NEAR(Paid(), 600, 15) << error;
    }
    Clock::deviceError -= 36000;  // without leaving the game
    Backend->UpdateAllGameData();
    Restart();
    TouchStart();
    EXPECT_EQ(Paid(), 0);
}

TEST_F(Absence, ItStaysOwedUntilItIsPaid) {
    Device::OnPause(true);
    Run(0.1f);
    MoveClock(3600);
    Knobs::Fail("ServerTime", 500, "", 2);
    Device::OnPause(false);
    Run(7);
    EXPECT_NEAR(Paid(), 3600, 15);

    Device::OnPause(true);
    Run(0.1f);
    MoveClock(7200);
    Device::OnQuit();  // in the background
    Restart();
    Press("touchStartButton");
    Knobs::Delay(5, "ServerTime");
    Run(2);
    ASSERT_EQ(Game::scene, Scenes::stage);
    Device::OnQuit();  // before the answer
    Restart();
    TouchStart();
    EXPECT_NEAR(Paid(), 7200, 15);
}

TEST_F(Absence, WhatIsPlayedWhileTheTimeCannotBeHadIsNone) {
    for (bool pauses : {false, true}) {
        MoveClock(600);
        Restart();
        Knobs::Fail("ServerTime", 500, "", 3);
        TouchStart();
        for (int minutes = 0; minutes < 60; ++minutes) MoveClock(60), Game::Frame(0.02f);
        if (pauses) {
            Device::OnPause(true);
            MoveClock(300);
            Device::OnPause(false);
        }
        Run(7);
        EXPECT_NEAR(Paid(), pauses ? 900 : 600, 15);
    }
}
