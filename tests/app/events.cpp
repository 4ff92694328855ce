#include "screens/events/Events.h"
#include "records/NewDay.h"
#include "records/equipment/UserEquipment.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "records/reward/UserReward.h"
#include "screens/events/EventHub.h"
#include "screens/events/calendars/Calendar.h"
#include "screens/events/games/Bingo.h"
#include "screens/events/games/EventRoulette.h"
#include "screens/events/games/Puzzle.h"
#include "screens/events/games/Quiz.h"
#include "screens/events/newcomers/FirstWeek.h"
#include "screens/events/newcomers/Gifts.h"
#include "tables/events/BlossomEvent.h"
#include "tables/events/PuzzleEvent.h"
#include "tests/app/Started.h"
#include "tests/tables/Tables.h"

class TimedEvents : public Playing {
protected:
    static void NextDay() {
        MoveClock(86400);
        RefreshIfNewDay();
    }
    static int64_t DiamondsOf(auto deed) {
        int64_t before = UserData->Jewel;
        deed();
        return UserData->Jewel - before;
    }
    static string Offered() {
        string captions;
        for (auto& page : EventHub::Pages())
            if (page.isOffered()) captions += Text("[{0}]", page.caption);
        return captions;
    }
};

TEST_F(TimedEvents, EachCalendarPaysItsDaysOnceAndOnlyTheAttendanceStartsOver) {
    for (const Calendar& calendar : {DailyCalendar, NewbieCalendar, WeekCalendar}) {
        SCOPED_TRACE(calendar.name);
        for (auto& day : calendar.Days()) {
            EXPECT_EQ(DiamondsOf([&] { EXPECT_TRUE(calendar.Claim()); }), day.ItemNum == 5002 ? day.Count : 0);
            EXPECT_FALSE(calendar.IsDue() || calendar.Claim());
            MoveClock(86400);
        }
        EXPECT_EQ(calendar.Claim(), calendar.startsOver);
    }
    EXPECT_EQ(DailyCalendar.Claimed(), 1);
}

TEST_F(TimedEvents, ACalendarGoesByTheServicesClockAndLosesNoDayWithoutIt) {
    Knobs::Fail("ServerTime", 500, "", 1);
    EXPECT_FALSE(DailyCalendar.Claim());
    EXPECT_TRUE(DailyCalendar.Claim());
    Clock::deviceError = 86400;
    EXPECT_FALSE(DailyCalendar.Claim());
    Clock::deviceError = 0;
    MoveClock(-86400);
    EXPECT_FALSE(DailyCalendar.Claim());
    EXPECT_EQ(DailyCalendar.Claimed(), 1);
}

TEST_F(TimedEvents, PagesAreOfferedWithinTheirPeriodsOnly) {
    DateTime today = Clock::KoreaNow().Date();
    string rows = "EventNum,StartDate,EndDate,ExchangeStartDate,ExchangeEndData";
    for (int eventNum : {1, 2, 4, 5, 7, 8, 9, 10, 11})
        rows += Text("\n{0},{1},{2},None,{3}", eventNum, today.AddDays(1).ToString(), today.AddDays(3).ToString(),
                     today.AddDays(5).ToString());
    Fill(Chart::BlossomEvent, rows);
    for (auto [days, offered] : vector<std::pair<int, string>>{
             {0, "[첫 구매]"},
             {1, "[첫 구매][14일 잔치][대축제][룰렛][빙고][퍼즐][일일 미션][인재 모집][문답]"},
             {2, "[첫 구매][대축제]"},
             {3, ""},
         }) {
        MoveClock(days * 86400);
        EXPECT_EQ(Offered(), "[출석 보상][신규 보상]" + offered);
    }
    UserFamiliyEvent->AddPuzzleTicket(1);
    EXPECT_FALSE(EventRoulette::Spin() || Puzzle::Uncover(0));
    EXPECT_HAS(Events::PeriodText(Events::Bingo), " 0시");
}

TEST_F(TimedEvents, TheGiftsWaitForTheirConditionAndComeOnce) {
    EXPECT_FALSE(FirstPurchase::Claim() || TenMinutes::Claim());
    UserReward->PurchaseInAppProduct(801, 1);
    UserReward->NewbieSecond = 599.5f;
    Run(0.4f);
    EXPECT_FALSE(TenMinutes::IsDue());
    Run(0.2f);
    for (int diamonds : {40000, 0})
        EXPECT_EQ(DiamondsOf([] { FirstPurchase::Claim(), TenMinutes::Claim(); }), diamonds);
}

TEST_F(TimedEvents, AMissionWaitsForItsDayAndATotalForItsClaimedMissions) {
    FirstWeek week(Events::EquipSpawn);
    UserEquipment->WeaponSpawnCount = UserEquipment->AmulletSpawnCount = 1'000'000;
    UserEquipment->RingSpawnCount = UserEquipment->BraceletSpawnCount = 1'000'000;
    EXPECT_FALSE(week.Claim({5, 101}));
    EXPECT_EQ(DiamondsOf([&] { week.Claim({2, 2}), week.Claim({2}); }), 100);
    MoveClock(6 * 86400);
    EXPECT_TRUE(week.Claim(week.Claimable()));
    EXPECT_EQ(week.Claimable(), (vector{101, 102, 103, 104}));
    EXPECT_TRUE(week.Claim(week.Claimable()) && week.IsOver());
    EXPECT_EQ(FirstWeek(Events::Newbie).ClearedCount(), 0);
}

TEST_F(TimedEvents, EveryNewcomersMissionHasATitleAndItsWayOpens) {
    UserData->ClearStage = 100'000;
    UserData->Rank = 30;
    UserQuest->QuestID = 1000;
    for (auto& mission : FirstWeek(Events::Newbie).Rows()) {
        SCOPED_TRACE(mission.MissionID);
        EXPECT_TRUE(mission.EventDay == 0 || !FirstWeek::TitleOf(mission).empty());
        if (!FirstWeek::HasWay(mission)) continue;
        FirstWeek::GoTo(mission);
        EXPECT_EQ(UI->GetStackCount(), 1);
        UI->CloseAllPopupUI();
    }
}

TEST_F(TimedEvents, TheWheelTurnsThriceADayAndWaitsForItsLastReward) {
    for (int day = 0; day < 4; ++day, NextDay())
        for (int spin = 0; spin < 4; ++spin) EXPECT_EQ(EventRoulette::Spin().has_value(), spin < 3);
    EXPECT_FALSE(EventRoulette::Spin());
    for (auto [reward, isPaid] :
         vector<std::pair<int, bool>>{{2, false}, {1, true}, {1, false}, {3, false}, {2, true}, {3, true}, {1, false}})
        EXPECT_EQ(EventRoulette::Claim(reward), isPaid) << reward;
    EXPECT_TRUE(EventRoulette::Spin());
}

TEST_F(TimedEvents, ABingoEndsAtThreeLinesWhichArePaidInOrder) {
    EXPECT_EQ(Bingo::OpenCell(), 0);
    UserFamiliyEvent->BingoEventOpenNumRewards = {2, 3, 4, 5, 9, 13, 6, 11, 16};
    EXPECT_FALSE(Bingo::Claim(1) || Bingo::Reset());
    UserFamiliyEvent->BingoEventOpenNumRewards.push_back(1);
    EXPECT_TRUE(Bingo::IsComplete(0) && Bingo::IsComplete(4) && Bingo::IsComplete(8));
    EXPECT_FALSE(Bingo::Claim(2) || Bingo::Reset());
    for (int lines : {1, 2, 3}) EXPECT_TRUE(Bingo::Claim(lines) && !Bingo::Claim(lines));
    EXPECT_TRUE(Bingo::Reset());

    UserFamiliyEvent->AddBingoTicket(20);
    int opened = 0;
    while (Bingo::OpenCell()) ++opened;
    EXPECT_GE(Bingo::CompleteLines(), 3);
    EXPECT_EQ(UserFamiliyEvent->BingoEventOpenNumRewards.size(), opened);
    EXPECT_EQ(UserFamiliyEvent->BingoTicketCount, 20 - opened);
}

TEST_F(TimedEvents, ThePuzzleTakesATicketOnlyForWhatItGives) {
    EXPECT_FALSE(Puzzle::Uncover(3) || Puzzle::Reset());
    UserFamiliyEvent->AddPuzzleTicket(4);
    EXPECT_TRUE(Puzzle::Uncover(3));
    EXPECT_FALSE(Puzzle::Uncover(3) || Puzzle::Uncover(25));
    EXPECT_TRUE(Puzzle::Reset() && Puzzle::Uncover(3));
    Fill(Chart::PuzzleEvent, "RewardID");
    EXPECT_FALSE(Puzzle::Reset() || Puzzle::Uncover(4));
    EXPECT_EQ(UserFamiliyEvent->PuzzleTicketCount, 1);
}

TEST_F(TimedEvents, EveryQuizCanBeSolvedOnItsDayAndAWrongAnswerCosts) {
    using enum Quiz::Outcome;
    ASSERT_FALSE(Quiz::Questions().empty());
    UserData->Jewel = Quiz::Stake - 1;
    EXPECT_EQ(Quiz::Answer(1), Refused);
    UserData->Jewel = 100'000;
    for (auto& question : Quiz::Questions()) {
        EXPECT_EQ(DiamondsOf([&] { Quiz::Answer(3 - question.AnswerNum); }), -Quiz::Stake);
        EXPECT_EQ(Quiz::Answer(question.AnswerNum), Right);
        EXPECT_EQ(Quiz::Answer(1), Refused);
        EXPECT_TRUE(Quiz::IsOffered());
        MoveClock(86400);
    }
    EXPECT_FALSE(Quiz::IsOffered());
}
