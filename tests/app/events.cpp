#include "screens/events/Events.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/TimeText.h"
#include "records/Goods.h"
#include "records/NewDay.h"
#include "records/equipment/UserEquipment.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "records/reward/UserReward.h"
#include "records/sums/Reward.h"
#include "screens/dormant/PuzzleBoardGenerator.h"
#include "screens/events/EventHub.h"
#include "screens/events/UI_DailyRewardPopup.h"
#include "screens/events/calendars/Calendar.h"
#include "screens/events/games/Bingo.h"
#include "screens/events/games/EventRoulette.h"
#include "screens/events/games/Puzzle.h"
#include "screens/events/games/Quiz.h"
#include "screens/events/games/UI_RoullettEventPanel.h"
#include "screens/events/newcomers/FirstWeek.h"
#include "screens/events/newcomers/Gifts.h"
#include "screens/shop/passes/Passes.h"
#include "server/BackendManager.h"
#include "tables/events/BlossomEvent.h"
#include "tables/events/BlossomEventMission.h"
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
    static void OpenPage(string_view panel) {
        UI->ShowPopupUI<UI_DailyRewardPopup>()->OnTab(EventHub::PageOf(panel));
        Run(0.1f);
    }
    static bool Spin() { return EventRoulette::Refusal().empty() && EventRoulette::Draw(); }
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
             {0, "[첫 구매][대축제][룰렛][빙고][퍼즐][미션]"},
             {1, "[첫 구매][열나흘][대축제][룰렛][빙고][퍼즐][미션]"},
             {2, "[첫 구매][대축제]"},
             {3, ""},
         }) {
        MoveClock(days * 86400);
        EXPECT_EQ(Offered(), "[출석부][새 군주]" + offered + "[인재][문답]");
    }
}

TEST_F(TimedEvents, AnOpenPageOutlivesItsOffer) {
    UserReward->PurchaseInAppProduct(301, 1);
    OpenPage("UI_FirstRewardPanel");
    Sleep(6 * 86400);
    Run(1);
    EXPECT_HAS(TextOf("_periodText"), "이벤트 종료");
    Press("_rewardButton");
    Run(1);
    EXPECT_TRUE(UserReward->IsFirstGetPurchase && Find("_alreadyObj"));
}

TEST_F(TimedEvents, ATabsDotGoesOutWithTheClaimOnItsPage) {
    UserReward->PurchaseInAppProduct(301, 1);
    UserEquipment->ChangeSpawnCount(30, 0, 0);
    UserFamiliyEvent->AddPartnerSpawnEventCount(120);
    UserFamiliyEvent->TodayRoulletCount = 2;
    for (auto [panel, button] : Map<string, string>{{"UI_DailyRewardPanel", "dailyGetButton"},
                                                    {"UI_WeekRewardPanel", "_rewardButton"},
                                                    {"UI_FirstRewardPanel", "_rewardButton"},
                                                    {"UI_WeekEventPanel", "rewardGetButton"},
                                                    {"UI_RoullettEventPanel", "_normalButton"},
                                                    {"UI_PuzzleEventPanel", "ticketButton"},
                                                    {"UI_EquipSpawnEventPanel", "_allGetButton"},
                                                    {"UI_PartnerSpawnEventPanel", "_allGetButton"}}) {
        SCOPED_TRACE(panel);
        OpenPage(panel);
        auto& dot = *Find("_place")->Parent()->GetAllBelow<UI_AlarmPoint>(true)[EventHub::PageOf(panel)];
        EXPECT_TRUE(dot.IsOnPoint());
        Press(button);
        Pass(4);
        EXPECT_FALSE(dot.IsOnPoint());
        UI->CloseAllPopupUI();
    }
}

TEST_F(TimedEvents, APageFollowsTheMissionsAndWhatWasDoneBehindItsLink) {
    OpenPage("UI_EventType01Panel");
    auto& last = *Chart::BlossomEventMission->GetItem(Chart::BlossomEventMission->GetItemList(Events::Mission).back());
    UserFamiliyEvent->AddEventMission(last.MissionID, 1'000'000);
    EXPECT_EQ(TextOf("nowCountText"), Text("( {0} / {0} )", last.RequestCount));

    UserQuest->QuestID = UserData->ClearStage = 500;  // the last row leads to the rings
    OpenPage("UI_EquipSpawnEventPanel");
    Press("_button");
    ASSERT_TRUE(Find("UI_SpawnPopup"));
    UserEquipment->RingSpawnCount = 30;
    UI->BackKey();
    Run(0.1f);
    EXPECT_EQ(TextOf("_button"), "보상 수령");

    UserEquipment->RingSpawnCount = 0;
    Object::FindAny<EventPanel>()->RefreshMissionID(0);
    EXPECT_EQ(TextOf("_button"), "바로 가기");
}

TEST_F(TimedEvents, TheSummerTabCanBeTiedToTheWeekEventsExchange) {
    auto& hub = *UI->ShowPopupUI<UI_DailyRewardPopup>();
    size_t tabs = Find("_place")->Parent()->GetAllBelow<Button>(false).size();
    Fill(Chart::BlossomEvent,
         "EventNum,StartDate,EndDate,ExchangeStartDate,ExchangeEndData\n"
         "8,None,None,None,2020-01-01 00:00:00");
    hub.SetSummberEventMenuButtonItem();
    EXPECT_EQ(Find("_place")->Parent()->GetAllBelow<Button>(false).size(), tabs - 1);
}

TEST_F(TimedEvents, AGameLeftOpenOverASeasonsEndGetsNoTicketsThatTheNextStartWouldTake) {
    OpenPage("UI_BingoEventPanel");
    Sleep(Util::ToDateTime(Chart::BlossomEvent->GetItem(Events::Bingo)->EndDate) - Clock::KoreaNow() + 600);
    Press("ticketButton");
    EXPECT_EQ(UserFamiliyEvent->BingoTicketCount, 0);
    EXPECT_EQ(TextOf("_stateText"), Events::SeasonOverText());
    OpenPage("UI_SummberEventPanel");
    EXPECT_EQ(TextOf("_overText"), Events::SeasonOverText());
    Restart();
    TouchStart();
    OpenPage("UI_BingoEventPanel");
    Press("ticketButton");
    EXPECT_EQ(UserFamiliyEvent->BingoTicketCount, 3);
}

TEST_F(TimedEvents, AWindowLeftOpenOverMidnightShowsTheNewDay) {
    KeepPeace();
    auto look = [](string_view window) {
        string texts;
        for (Label* label : Find(window)->GetAllBelow<Label>(false)) texts += label->text + '|';
        return texts + Text("{0}", Find(window)->GetAllBelow<Image>(false).size());
    };
    for (string_view window :
         {"UI_NewbieRewardPopup", "UI_DailyRewardPopup", "UI_MakeItemPopup", "UI_AdsPopup", "UI_ShopPopup"}) {
        SCOPED_TRACE(window);
        DailyCalendar.Claim();
        UserReward->AddMakeItem(5, 2);
        UserData->HpAdsCount = 2;
        for (auto* product : Chart::Shop->GetProductsByMenuType(Chart::Shop::EnumShopMenuType::Today))
            UserReward->PurchaseInAppProduct(product->ShopID, 1);
        UI->ShowPopupUI(window);
        if (window == "UI_ShopPopup") Press("todayTab");
        Run(0.5f);
        string yesterday = look(window);
        NextDay();
        string today = look(window);
        EXPECT_NE(today, yesterday);
        UI->CloseAllPopupUI();
        UI->ShowPopupUI(window);
        Run(0.1f);
        EXPECT_EQ(today, look(window));
        UI->CloseAllPopupUI();
    }
}

TEST_F(TimedEvents, TheServiceBringsASeasonOnAnyDayAndANewOneClearsItsEventsOnce) {
    auto earn = [] {
        UserFamiliyEvent->AddEventItemCount(700);
        UserFamiliyEvent->AddEventExchangeGetCount(1, 1);
        UserFamiliyEvent->AddPartnerSpawnEventCount(50);
        UserFamiliyEvent->AddBingoTicket(2);
        UserReward->PurchaseInAppProduct(Chart::Shop->GetItemByProductID("pass_festival")->ShopID, 1);
        EXPECT_TRUE(Passes::ClaimAll(*Chart::Reward->GetItem("Festival_Pass")));
        UserFamiliyEvent->EventItemCount = 200;
        UserFamiliyEvent->UpdateData();
        Run(1);
    };
    earn();
    for (auto [days, isNew, period] :
         vector<std::tuple<int, bool, string>>{{11, false, "2026년 12월 21일 ~ 2027년 1월 17일"},
                                               {1, true, "2027년 1월 18일 ~ 2027년 2월 14일"},
                                               {1, false, "2027년 1월 18일 ~ 2027년 2월 14일"},
                                               {28 * 130, true, "2037년 1월 5일 ~ 2037년 2월 1일"}}) {
        SCOPED_TRACE(period);
        MoveClock(days * 86400.0);
        Restart();
        BeKnown();
        TouchStart();
        for (int eventNum : {4, 9, 10, 11}) EXPECT_EQ(Events::PeriodText(eventNum), "이벤트 기한 " + period + " 24시");
        EXPECT_EQ(UserFamiliyEvent->EventItemCount, isNew ? 0 : 200);
        EXPECT_EQ(UserFamiliyEvent->GetEventItemExchangeCount(1), isNew ? 0 : 1);
        EXPECT_EQ(UserFamiliyEvent->PartnerSpawnCount, isNew ? 0 : 50);
        EXPECT_EQ(UserFamiliyEvent->BingoTicketCount, isNew ? 0 : 2);
        auto& pass = *Chart::Reward->GetItem("Festival_Pass");
        EXPECT_EQ(Chart::Reward::IsPremiumBought(pass), !isNew);
        EXPECT_TRUE(UserReward->IsPossibleGetFirstPurchaseReward());
        EXPECT_EQ(Passes::IsClaimed(pass, Passes::Premium, 1), !isNew);
        EXPECT_TRUE(Passes::IsDue(pass, Passes::Normal, Chart::Reward::GetReachedStep(pass)));
        if (isNew) earn();
    }
    MoveClock(-(13 + 28 * 130) * 86400.0);
    Restart();
    BeKnown();
    TouchStart();
    EXPECT_TRUE(Chart::Reward::IsPremiumBought(*Chart::Reward->GetItem("Festival_Pass"))) << "the clock had run ahead";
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

    Ref<Object> twin = &Make("UI_HelpPartnerPanel");
    UserReward->NewbieSecond = 9997;
    Run(1);
    EXPECT_NEAR(UserReward->NewbieSecond, 9999, 0.3);  // both count, hidden
    Run(1);
    EXPECT_NEAR(UserReward->NewbieSecond, 10000, 0.05);
    EXPECT_FALSE(twin);
}

TEST_F(TimedEvents, AMissionWaitsForItsDayAndATotalForItsClaimedMissions) {
    FirstWeek week(Events::EquipSpawn);
    UserEquipment->WeaponSpawnCount = UserEquipment->AmulletSpawnCount = 1'000'000;
    UserEquipment->RingSpawnCount = UserEquipment->BraceletSpawnCount = 1'000'000;
    EXPECT_EQ(week.Claimable(), (vector{1, 2, 3}));
    EXPECT_FALSE(week.Claim({101}));
    EXPECT_EQ(DiamondsOf([&] { week.Claim({2, 2}), week.Claim({2}); }), 100);
    MoveClock(6 * 86400);
    EXPECT_TRUE(week.Claim(week.Claimable()));
    EXPECT_EQ(week.Claimable(), (vector{101, 102, 103, 104}));
    EXPECT_TRUE(week.Claim(week.Claimable()) && week.Claimable().empty());
    EXPECT_EQ(FirstWeek(Events::Newbie).ClearedCount(), 0);
}

TEST_F(TimedEvents, EveryNewcomersMissionHasATitleAndItsWayOpens) {
    UserData->ClearStage = 100'000;
    UserData->Rank = 30;
    UserQuest->QuestID = 1000;
    for (auto& mission : Chart::NewbieEventMission->List()) {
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
        for (int spin = 0; spin < 4; ++spin) EXPECT_EQ(Spin(), spin < 3);
    EXPECT_FALSE(Spin());
    for (auto [reward, isPaid] :
         vector<std::pair<int, bool>>{{2, false}, {1, true}, {1, false}, {3, false}, {2, true}, {3, true}, {1, false}})
        EXPECT_EQ(EventRoulette::Claim(reward), isPaid) << reward;
    EXPECT_TRUE(Spin());
}

TEST_F(TimedEvents, ASpinIsPaidAtOnceAndShownWhenTheWheelStops) {
    KeepPeace();
    OpenPage("UI_RoullettEventPanel");
    auto& panel = *Find("UI_RoullettEventPanel")->Get<UI_RoullettEventPanel>();
    panel.TurnNormalWheel();
    UserData->AddGood(Goods::Diamond, 7'000'000);
    Run(2);
    EXPECT_EQ(Stored("UserFamilyEvent", "TodayRoulletCount"), "1");
    EXPECT_EQ(TextOf("_normalRemainCountText") + TextOf("_jewelText"), "남은 도전 횟수 30");
    EXPECT_FALSE(Find("_normalButton"));
    Run(2);
    EXPECT_EQ(TextOf("_normalRemainCountText"), "남은 도전 횟수 2");
    EXPECT_HAS(TextOf("_jewelText"), "700");

    UserFamiliyEvent->TodayRoulletCount = 3;
    panel.Turn(false);
    for (int presses = 0; presses < 2; ++presses) panel.Turn(true);
    EXPECT_EQ(UserFamiliyEvent->TodayRoulletCount, 4);
    panel.SetActive(false);  // that ends the spin
    panel.SetActive(true);
    panel.TurnV2(true, 5);
    Run(4);
    EXPECT_EQ(Stored("UserReward", "TotalRoulleteCount"), "5");
    EXPECT_EQ(panel.SetAdditionalGetRewardUI(), 0);  // no spin counts that step
}

TEST_F(TimedEvents, TheBingoShowsACellWhenItsSaveIsAnswered) {
    UserFamiliyEvent->AddBingoTicket(2);
    OpenPage("UI_BingoEventPanel");
    Knobs::Delay(2, "TransactionWrite");
    Knobs::Delay(2, "Update");
    Press("bingoOpenButton");
    Run(1);
    EXPECT_TRUE(UI->IsLoading() && !Find("officer"));
    Run(4);
    EXPECT_TRUE(!UI->IsLoading() && Find("officer"));

    for (auto* call : {"TransactionWrite", "Update"}) Knobs::Fail(call, 500);
    Press("bingoOpenButton");
    Run(2.2f);
    EXPECT_HAS(TextOf("bingoOpenButton"), "0 / 1");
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
    EXPECT_GE(Bingo::GetBingoCount(), 3);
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

TEST_F(TimedEvents, TheGeneratorFillsABoardOrKeepsTheLast) {
    auto& generator = Object::Create("generator").Add<PuzzleBoardGenerator>();
    generator.puzzleItems = {{1, 24}, {2, 1}};
    Run(0.1f);
    vector<int> board = generator.puzzleList;
    EXPECT_EQ(std::ranges::count(board, 1), 24);
    EXPECT_EQ(std::ranges::count(board, 2), 1);
    generator.puzzleItems.pop_back();
    generator.GeneratePuzzleList();
    EXPECT_EQ(generator.puzzleList, board);
}

TEST_F(TimedEvents, AQuizOpensOnItsDayAfterTheOneBeforeAndPaysOnce) {
    KeepPeace();
    EXPECT_FALSE(Chart::QuizEvent);
    Knobs::Fail("TableContents", 500);
    OpenPage("UI_QuizEventPanel");
    EXPECT_FALSE(Find("_rewardButton"));
    OpenPage("UI_QuizEventPanel");
    auto& quizzes = Chart::QuizEvent->List();
    ASSERT_GE(quizzes.size(), 3);
    EXPECT_TRUE(Quiz::Solve(quizzes[0]));
    EXPECT_FALSE(Quiz::Solve(quizzes[0]) || Quiz::Solve(quizzes[1]));
    Sleep(quizzes.back().MissionNum * 86400);
    EXPECT_FALSE(Quiz::Solve(quizzes[2]));

    UI->CloseAllPopupUI();
    OpenPage("UI_QuizEventPanel");
    UserData->Jewel = Quiz::Stake - 1;
    Press("_rewardButton");
    Press("_answer02Button");
    EXPECT_FALSE(Quiz::IsSolved(2));
    ++UserData->Jewel;
    Press("_answer01Button");
    EXPECT_EQ(UserData->Jewel, 0);
    for (auto& quiz : quizzes) EXPECT_EQ(Quiz::Solve(quiz), quiz.QuizNum > 1);
}
