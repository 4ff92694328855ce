#include "tables/events/BlossomEvent.h"
#include "tables/events/PuzzleEvent.h"
#include "tables/shop/Hotdeal.h"
#include "tables/shop/Reward.h"
#include "tests/tables/Tables.h"

TEST_F(Tables, ATrackHasAsManyStepsAsItsRowSays) {
    using namespace Chart::Reward;
    Fill(Chart::Reward,
         R"(Reward_Step,MainType,SubType,PremiumConditionType,StartConditionNum,ConditionNum,ItemCount,1,2,P1,P2
Daily,None,None,None,0,1,1,"5002,100",,,
Pass,Level,Page2,Purchase,100,5,2,"5001,1","5001,2","5002,3","5002,4.5")");
    auto& table = *Chart::Reward;
    EXPECT_EQ(table.GetRewardItemByDay("Daily", 1, false)->ItemNum, 5002);
    EXPECT_EQ(table.GetRewardItemByDay("Pass", 2, true)->Count, 4.5f);
    EXPECT_FALSE(table.GetRewardItemByDay("Daily", 0, false));
    EXPECT_FALSE(table.GetRewardItemByDay("Daily", 2, false));
    EXPECT_FALSE(table.GetRewardItemByDay("Daily", 1, true));
    EXPECT_EQ(table.GetUnlockCondition(MainType::Level, SubType::Page2, 2), 110);
    EXPECT_EQ(table.GetUnlockCondition(MainType::Level, SubType::Page1, 2), std::numeric_limits<int64_t>::max());
}

TEST_F(Tables, AHotDealAnswersOnlyToItsOwnCondition) {
    Fill(Chart::Hotdeal, "HotDealID,Condition,RankNum,ConditionNum\n1,,3,3\n2,Quest,3,3\n3,Stage,3,3\n4,Rank,3,0");
    EXPECT_EQ(Chart::Hotdeal->GetByQuest(3)->HotDealID, 2);
    EXPECT_EQ(Chart::Hotdeal->GetByClearStage(3)->HotDealID, 3);
    EXPECT_EQ(Chart::Hotdeal->GetItemByRank(3)->HotDealID, 4);
    EXPECT_FALSE(Chart::Hotdeal->GetByEquipSpawn());
}

TEST_F(Tables, EventsGoByKoreasClock) {
    Fill(Chart::BlossomEvent,
         "EventNum,StartDate,EndDate,ExchangeStartDate,ExchangeEndData,ShopOpenDay\n"
         "1,None,None,None,None,0\n5,2027-02-01,2027-03-01,2027-02-01,2027-03-08,7");
    auto& events = *Chart::BlossomEvent;
    const struct {
        DateTime korea;
        bool runs, exchanges, sells;
        string left;
    } cases[] = {{DateTime::Of(2027, 2, 27, 20), true, true, false, "1일 4시간"},
                 {DateTime::Of(2027, 3, 1), true, true, true, "이벤트 종료"},
                 {DateTime::Of(2027, 3, 1, 0, 0, 1), false, true, true, "이벤트 종료"},
                 {DateTime::Of(2027, 3, 9), false, false, true, "이벤트 종료"}};
    for (auto& [korea, runs, exchanges, sells, left] : cases) {
        SCOPED_TRACE(korea.ToString());
        Clock::Set(korea.AddHours(-Clock::koreaHours));
        EXPECT_EQ(events.IsEventOkTime(5), runs);
        EXPECT_EQ(events.IsEventExchangeOkTime(5), exchanges);
        EXPECT_EQ(events.IsOpenShopItem(5), sells);
        EXPECT_EQ(events.GetRemainEventTimeString(5), left);
    }
    EXPECT_EQ(events.GetEventEndStringTime(5), "2027년 2월 28일");
    EXPECT_TRUE(events.IsEventOkTime(1));
    EXPECT_EQ(events.GetEventEndStringTime(1), "");
    EXPECT_FALSE(events.IsEventOkTime(2));
}

TEST_F(Tables, APuzzleBoardIsShuffledAndFullOrEmpty) {
    EXPECT_TRUE(Chart::PuzzleEvent->GetGeneratePuzzleBoard().empty());
    Fill(Chart::PuzzleEvent, "RewardID,PuzzlePanNum,PossibleCount\n1,1,24\n3,2,24\n2,1,1");
    int empty = 0;
    Map<int, int> topPlaces;
    for (int i = 0; i < 60; ++i) {
        auto board = Chart::PuzzleEvent->GetGeneratePuzzleBoard();
        empty += board.empty();
        if (board.empty()) continue;
        EXPECT_EQ(std::ranges::count(board, 1), 24);
        ++topPlaces[int(std::ranges::find(board, 2) - board.begin())];
    }
    EXPECT_GT(empty, 15);
    EXPECT_GT(topPlaces.size(), 8);
    EXPECT_FALSE(topPlaces.Contains(25));
}
