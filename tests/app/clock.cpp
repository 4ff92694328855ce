// The device's clock has no say.
#include "records/Goods.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "records/sums/Reward.h"
#include "screens/shop/MonthProducts.h"
#include "tests/app/Started.h"

using DeviceClock = Playing;
constexpr double day = 86400;

TEST_F(DeviceClock, MovedAtAnyMomentItGainsAndBlocksNothing) {
    KeepPeace();
    Chart::Reward::Item pass{};
    pass.Condition = decltype(pass.Condition)::Attendance;
    Clock::deviceError = 300 * day;
    UserReward->PurchaseMonthShopItem(701);
    int days = MonthProducts::GetRemainDay(701);
    EXPECT_TRUE(MonthProducts::ClaimReward(701));
    UserReward->TodayRoulletCount = 20;
    for (double error : {0.0, -29 * day, day, 365 * day}) {
        Backend->UpdateAllGameData();
        Clock::deviceError = error;
        Restart();
        Knobs::Fail("ServerTime", 500, "", Knobs::always);
        TouchStart();
        EXPECT_EQ(MonthProducts::GetRemainDay(701), days);
        EXPECT_FALSE(MonthProducts::CanClaimReward(701) || Backend->AttendanceCheck());
        EXPECT_EQ(UserReward->TodayRoulletCount, 20);
        EXPECT_EQ(Chart::Reward::GetProgress(pass), 1);
    }
    Clock::deviceError = -365 * day;
    MoveClock(day);
    EXPECT_TRUE(MonthProducts::CanClaimReward(701) && Backend->AttendanceCheck());
    EXPECT_EQ(UserReward->TodayRoulletCount, 0);
}

TEST_F(DeviceClock, AStartWhileTheServicesOwnRanAheadCostsNoPaidGift) {
    KeepPeace();
    UserReward->PurchaseMonthShopItem(701);
    Backend->UpdateAllGameData();
    Run(0.1f);
    for (double moved : {20 * day, -20 * day}) {
        MoveClock(moved);
        Restart();
        TouchStart();
        EXPECT_TRUE(MonthProducts::ClaimReward(701));
        Backend->UpdateAllGameData();
        Run(0.1f);
    }
    EXPECT_FALSE(MonthProducts::CanClaimReward(701));
    EXPECT_EQ(MonthProducts::GetRemainDay(701), 30);
}

TEST_F(DeviceClock, PutForwardDuringTheLastFadeItEarnsNothing) {
    KeepPeace();
    Backend->UpdateAllGameData();
    Run(0.1f);
    MoveClock(130);
    Restart();
    Press("touchStartButton");
    while (sent["ServerTime"].size() < 2) Game::Frame(0.02f);
    Game::Frame(0.02f);
    Clock::deviceError = 36000;
    Run(2);
    EXPECT_HAS(TextOf("timeText"), "00시간 02분");
}

TEST_F(DeviceClock, AResetThatWasStampedAheadStopsNoLaterOne) {
    UserReward->LastInitTime = Clock::KoreaNow().AddDays(365).ToUsString();
    EXPECT_FALSE(Backend->AttendanceCheck());
    MoveClock(day);
    EXPECT_TRUE(Backend->AttendanceCheck());

    Chart::Reward::Item pass{};
    pass.Condition = decltype(pass.Condition)::Attendance;
    UserData->CreateTime = Clock::KoreaNow().AddDays(29).ToString();
    EXPECT_EQ(Chart::Reward::GetProgress(pass), 1);
}
