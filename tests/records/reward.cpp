/*
 * Checks what a player may claim or buy and when it opens again: shop, passes, daily and monthly
 * rewards, hot time and hot deals. UserReward keeps steps, purchase counts and the times of last
 * claims, and its answers come from comparing these with the tables and the clock in Korean time.
 * A claim writes its record and so closes the question that was open before it. The last test runs
 * the reset for a new day, week and month, which reaches into other records as well.
 */
#include "tables/shop/Reward.h"
#include "records/NewDay.h"
#include "server/data/ConstValue.h"
#include "tables/shop/Hotdeal.h"
#include "tables/shop/MakeItem.h"
#include "tests/records/Player.h"

namespace {

class Claims : public Player {};

TEST_F(Claims, ALifeStory) {
    LiveThrough({
        [] { UserReward->PurchaseInAppProduct(201, 2); },
        [] { UserReward->PurchasePremiumPass("Level_Pass_01_01"); },
        [] { UserReward->GetFirstPurchaseItem(); },
        [] { UserReward->AddAdsContent("Weapon"); },
        [] { UserReward->AddMakeItem(1, 2); },
        [] { UserReward->UpdateRewardStep("Level_Pass_01_01", 3, false); },
        [] { UserReward->GetAchievementReward(5); },
        [] { UserReward->GetDGStepReward(7); },
        [] { UserReward->GetNewbieEventReward(10011); },
        [] { UserReward->GetTotalAdminCount(20); },
        [] { UserReward->AddRoulleteCount(); },
        [] { UserReward->AddTodayRoulletCount(); },
        [] { UserReward->ResetRoulleteCount(); },
        [] { UserReward->AddNewbieSecond(0.1f); },
        [] { UserReward->GetNewbieTenMinReward(); },
        [] { UserReward->GetReward("New_Reward", 1); },
        [] { UserReward->PurchaseMonthShopItem(702); },
        [] { UserReward->GetMonthShopItem(702); },
        [] { UserReward->GetAddBookFeatherReward(); },
        [] { UserReward->AddHotTime(); },
        [] { UserReward->AddHotdeal(3); },
        [] { UserReward->RefreshOtherDay(); },
        [] { UserReward->RefreshWeekDay(); },
        [] { UserReward->SetLastInitTime("1/7/2027 12:01:00 AM"); },
    });
    EXPECT_EQ(std::tuple(UserReward->TotalRoulleteCount, UserReward->AppendRoulleteCount), std::tuple(0, 1));
    // The refresh sets the count bought of 201 to 0 and keeps the key.
    EXPECT_EQ(StoredRow("UserReward")["ShopPurchaseDict"].Dump(), R"({"201":0})");
}

TEST_F(Claims, APageKeepsWhatWasClaimedUnderItsOldName) {
    // The short names end up as the long ones, and the last argument picks the track: true is
    // stored under _Normal, false under _Premium. The spelling Spacial is part of the stored key,
    // so correcting it would cut players off from what they claimed.
    UserReward->PurchasePremiumPass("Special_Pass03");
    UserReward->UpdateRewardStep("Special_Pass03", 7, true);
    UserReward->UpdateRewardStep("Level_Pass02", 3, false);
    Save();
    Restart();
    EXPECT_EQ(Write(UserReward->RewardSteps).Dump(), R"({"Spacial_Pass_01_03_Normal":7,"Level_Pass_01_02_Premium":3})");
    EXPECT_EQ(UserReward->PassPurchaseList, vector<string>{"Spacial_Pass_01_03"});
}

TEST_F(Claims, TheShopsBadgeAndTheFirstPurchase) {
    Fill(Chart::Shop,
         "ShopID,Price,PriceUnit,BuyLimited,BuyCount,ConditionType,Condition\n1,0,Money,Day,1,None,0\n"
         "2,1,Ads,Day,2,None,0\n3,100,Dia,Day,9,None,0\n4,1100,Money,Day,1,None,0\n5,0,Dia,Day,1,Purchase,4");
    Hear("Bought", UserReward->OnShopItemPurchase);
    // Items 1 and 2 are the free ones at first; 2 is paid by ads and good for two a day, so the
    // badge goes out with its second purchase. Buying 4 is the first real payment: it opens the
    // free item 5, which asks for it, and the first purchase reward. Item 1 also has the unit
    // Money, but a price of 0 is no payment.
    for (auto [shopID, hasFreeItem, hasPaid] : Cases<int, bool, bool>{{1, true, false},
                                                                      {2, true, false},
                                                                      {2, false, false},
                                                                      {3, false, false},
                                                                      {77, false, false},
                                                                      {4, true, true},
                                                                      {5, false, true}}) {
        UserReward->PurchaseInAppProduct(shopID, 1);
        EXPECT_EQ(Heard(), "Bought");
        EXPECT_EQ(UserReward->IsPossibleGetShopItem(), hasFreeItem) << shopID;
        EXPECT_EQ(UserReward->IsPossibleGetFirstPurchaseReward(), hasPaid) << shopID;
    }
    UserReward->RefreshOtherDay();
    EXPECT_TRUE(UserReward->IsPossibleGetShopItem());
    // The new day frees the daily counts, yet the purchase of 4 is still remembered.
    EXPECT_TRUE(UserReward->GetIsPurchasePremium(4) && UserReward->IsPossibleGetFirstPurchaseReward());
    UserReward->GetFirstPurchaseItem();
    EXPECT_EQ(Heard(), "UpdateAllGameData");
    EXPECT_FALSE(UserReward->IsPossibleGetFirstPurchaseReward());
}

TEST_F(Claims, WhatIsClaimedOnce) {
    UserReward->UpdateRewardStep("Pass", 3, true);
    // With 3 stored, step 3 is taken, 4 is next and 5 has to wait. The other track has no entry of
    // its own yet, so it begins at 1.
    for (auto [step, isNormal, isTaken, isNext] : Cases<int, bool, bool, bool>{
             {3, true, true, false}, {4, true, false, true}, {5, true, false, false}, {1, false, false, true}}) {
        EXPECT_EQ(UserReward->IsAlreadyGetPassItem("Pass", step, isNormal), isTaken) << step;
        EXPECT_EQ(UserReward->IsGetRewardByPassNum("Pass", step, isNormal), isNext) << step;
    }
    for (int id : {5, 5}) UserReward->GetAchievementReward(id);
    // An empty list asks for nothing, and a 0 in the list settles it even though 6 is not claimed.
    for (auto [needs, areMet] : Cases<IDs, bool>{{{}, true}, {{6, 0}, true}, {{5}, true}, {{5, 6}, false}})
        EXPECT_EQ(UserReward->IsGetNeedAchievementIDs(needs), areMet) << Write(needs).Dump();

    Hear("Newbie", UserReward->OnChangeNewbieRewardState);
    // Both claims use the number 7 and the first does not block the second, so they are kept
    // apart.
    for (bool isFirst : {true, false}) {
        EXPECT_EQ(UserReward->GetDGStepReward(7), isFirst);
        EXPECT_EQ(UserReward->GetNewbieEventReward(7), isFirst);
    }
    UserEquipment->ChangeSpawnCount(1, 0, 0);
    EXPECT_EQ(Heard(), "Newbie, Newbie");
}

TEST_F(Claims, ADailyClaimOpensAtMidnight) {
    // Calendar days decide, not 24 hours: a claim at 23:59:59 opens again one second later. The
    // full date is compared, so the clock standing before the claim keeps it closed. Several
    // written forms of a time are read; an empty or unreadable one counts as not claimed.
    for (auto [claimed, now, isOpen] : Cases<string, string, bool>{
             {"", "2027-01-06 00:00", true},
             {"2027-01-06 00:00:00", "2027-01-06 23:59:59", false},
             {"2027-01-06 23:59:59", "2027-01-07 00:00", true},
             {"2027-12-31 23:59:59", "2028-01-01 00:00", true},
             {"2027-01-06 12:00:00", "2028-01-06 12:00", true},   // the same day of another year
             {"2027-01-06 12:00:00", "2027-01-05 12:00", false},  // a clock that was turned back
             {"2027-01-06 오후 3:04:05", "2027-01-06 20:00", false},
             {"1/6/2027 3:04:05 PM", "2027-01-06 20:00", false},
             {"2027-01-06T15:04:05.000Z", "2027-01-06 20:00", false},
             {"someday", "2027-01-06 20:00", true},
         }) {
        SCOPED_TRACE(claimed + " " + now);
        SetKoreaTime(now);
        for (auto key : {"Daily_Reward", "New_Reward", "Week_Event_Reward01", "DAILY_FEATHERS_BOX_TIME",
                         "DAILY_PUZZLE_EVENT_TIME", "DAILY_BINGO_EVENT_TIME", "MONTH_ADDITION_GET_TIME"})
            UserReward->LastRewardGetTimes[key] = claimed;
        auto& reward = *UserReward;
        // The list is evaluated from left to right, and its last three entries don't just ask,
        // they claim. GetAdditionMonthReward then claims the fourth, so the questions after it
        // must say no in every row.
        EXPECT_EQ((vector{reward.IsGetDailyPossible("Daily_Reward"), reward.IsGetNewbiePossible(),
                          reward.IsGetWeekEventPossible(), reward.IsGetAdditionMonthReward(),
                          reward.GetAddBookFeatherReward(), reward.GetPuzzleReward(), reward.GetBingoReward()}),
                  vector(7, isOpen));
        reward.GetAdditionMonthReward();
        EXPECT_FALSE(reward.IsGetBookFeatherRewardPossible() || reward.IsGetPuzzleTicketReward() ||
                     reward.IsGetBingoTicketReward() || reward.IsGetAdditionMonthReward());
    }
}

TEST_F(Claims, OnlyTheCalendarStartsOverAndItGoesByTheServicesClock) {
    Hear("Claimed", UserReward->OnChangeDailyRewardState);
    Clock::deviceError = 5 * 86400;
    // Only Daily_Reward wraps: its step 28 is stored as 0, while 28 under another name stays 28.
    // The device is five days off, yet the stored time is the service's.
    for (auto [name, step, stored] : Cases<string, int, int>{
             {"Daily_Reward", 27, 27}, {"Daily_Reward", 28, 0}, {"Other", 28, 28}, {"New_Reward", 7, 7}}) {
        EXPECT_TRUE(UserReward->UpdateDailyRewardStep(name, step));
        EXPECT_EQ(UserReward->RewardSteps[name], stored);
        EXPECT_EQ(UserReward->LastRewardGetTimes[name], "2027-01-06 12:00:00");
        EXPECT_EQ(Heard(), "Claimed");
    }
    EXPECT_FALSE(UserReward->IsGetDailyPossible("Daily_Reward"));
    EXPECT_FALSE(UserReward->IsGetDailyPossible("Other") || UserReward->IsGetNewbiePossible());
}

TEST_F(Claims, ADayIsOnlyRecordedWhenItCanBePaid) {
    Fill(Chart::Reward,
         "Reward_Step,ItemCount,PremiumConditionType,1\n"
         "New_Reward,1,None,\"5002,30\"\nWeek,1,None,\"5001,7\"");
    EXPECT_TRUE(UserReward->GetReward("New_Reward", 2).empty());
    EXPECT_TRUE(UserReward->GetWeekEventReward("Gone", 1).empty());
    // Without the service's time the claim fails before anything is written, just as it does for a
    // step or name without a row. The same claim then goes through on the next try.
    Knobs::Fail("ServerTime", 500);
    EXPECT_TRUE(UserReward->GetReward("New_Reward", 1).empty());
    EXPECT_TRUE(UserReward->RewardSteps.empty() && UserReward->LastRewardGetTimes.empty());

    EXPECT_EQ(Write(UserReward->GetReward("New_Reward", 1)).Dump(), R"({"5002":30.0})");
    EXPECT_EQ(Write(UserReward->GetWeekEventReward("Week", 1)).Dump(), R"({"5001":7.0})");
    EXPECT_EQ(Write(UserReward->RewardSteps).Dump(), R"({"New_Reward":1,"Week":1})");
}

TEST_F(Claims, TheExtraMonthRewardNeedsBothProductsRunning) {
    UserReward->PurchaseMonthShopItem(703);
    EXPECT_FALSE(UserReward->GetMonthShopItem(703) || UserReward->IsChangedData());
    SetKoreaTime("2027-03-01 18:00");
    Rewards::Grant(9502, 1);
    EXPECT_FALSE(UserReward->IsOnAdditionMonthReward());
    SetKoreaTime("2027-03-10 09:00");
    Rewards::Grant(9503, 1);
    // The first product, begun on 1 March at 18:00, runs 30 days counted from midnight, so it
    // still holds at this moment and is over one second later. The second product runs on, but the
    // extra reward needs both.
    SetKoreaTime("2027-03-31 00:00");
    EXPECT_TRUE(UserReward->IsOnAdditionMonthReward());
    Wait(1);
    EXPECT_FALSE(UserReward->IsOnAdditionMonthReward());
}

TEST_F(Claims, HotTimeIsAddedToWhatIsLeft) {
    Fill(Chart::ConstValue, "StringName,Value\nCONST_HOTTIME_HOUR,1.5");
    // While hot time is running, 1.5 hours are added to its end, 23:30 + 1:30 = 01:00; otherwise
    // they are added to now. At 01:00 sharp it is already over.
    for (auto [now, isRunning, end] : Cases<string, bool, string>{
             {"2027-01-06 22:00", false, "2027-01-06 23:30:00"},
             {"2027-01-06 23:29:59", true, "2027-01-07 01:00:00"},
             {"2027-01-07 01:00", false, "2027-01-07 02:30:00"},
         }) {
        SetKoreaTime(now);
        EXPECT_EQ(UserReward->IsOnHotTime(), isRunning) << now;
        UserReward->AddHotTime();
        EXPECT_EQ(UserReward->GetNowHotTime().ToString(), end);
    }
}

TEST_F(Claims, AHotDealOpensOnceUntilItIsOverOrBought) {
    Fill(Chart::Hotdeal, "HotDealID,ShopID,ExpireSecond,Condition,ConditionNum\n1,31,60,Stage,5\n2,32,60,Rank,0");
    UserData->UpdateUserClearStage(5);
    EXPECT_TRUE(Heard().starts_with("UpdateAllGameData, CheckHotdealProgress, UpdateAllGameData"));
    // Deal 2 goes away with the purchase of its ShopID 32, and 77 has no row. Deal 1 was opened by
    // the cleared stage; asking for it again neither restarts its 60 seconds nor signals.
    for (int hotdealID : {2, 77}) UserReward->AddHotdeal(hotdealID);
    UserReward->PurchaseInAppProduct(32, 1);
    Heard();
    Wait(60);
    EXPECT_FALSE(UserReward->AddHotdeal(1));
    EXPECT_EQ(Heard(), "");
    EXPECT_EQ(Write(UserReward->GetIsOkHotdealItems()).Dump(), R"({"1":"2027-01-06 12:00:00"})");
    // At second 60 the deal was still open; second 61 is the first without it.
    Wait(1);
    EXPECT_TRUE(UserReward->GetIsOkHotdealItems().empty());
}

TEST_F(Claims, DayWeekAndMonthBeginEachByItself) {
    using enum Chart::GuildContent::Item::EnumGuildContent;
    Fill(Chart::Shop, "ShopID,BuyLimited\n1,Day\n2,Week\n3,Month\n4,Account\n5,Ads");
    Fill(Chart::MakeItem, "MakeItemID,BuyLimited\n1,Day\n2,Week\n3,Month");
    Fill(Chart::GuildContent, "ContentName,DoLimited\nAttend,Day\nSkillRefresh,Week\nExitGuild,Month");
    // Day, week and month are judged separately. A week starts on Monday, so going from 10 to 11
    // January begins one, while 1 April begins a month inside a running week. The same date a year
    // later begins all three, and so does an unreadable time.
    for (auto [last, now, day, week, month] : Cases<string, string, bool, bool, bool>{
             {"1/6/2027 12:00:00 AM", "2027-01-06 23:59:59", false, false, false},
             {"1/6/2027 11:59:00 PM", "2027-01-07 00:00", true, false, false},
             {"2027-01-04 00:00", "2027-01-10 23:59", true, false, false},  // Monday to Sunday
             {"2027-01-10 23:59", "2027-01-11 00:00", true, true, false},
             {"2027-01-06 12:00", "2027-01-13 12:00", true, true, false},
             {"2027-01-31 23:59", "2027-02-01 00:00", true, true, true},   // a Monday that opens a month
             {"2027-03-31 23:59", "2027-04-01 00:00", true, false, true},  // a Thursday that does
             {"2027-12-31 23:59", "2028-01-01 00:00", true, false, true},
             {"2027-01-06 12:00", "2028-01-06 12:00", true, true, true},
             {"2027-02-01 12:00", "2027-01-31 12:00", false, false, false},  // the clock was turned back
             {"someday", "2027-01-06 12:00", true, true, true},
         }) {
        SCOPED_TRACE(last + " " + now);
        UserReward->LastInitTime = last;
        UserReward->ShopPurchaseDict = {{1, 1}, {2, 1}, {3, 1}, {4, 1}, {5, 1}, {77, 1}};
        UserReward->MakeItemDict = {{1, 1}, {2, 1}, {3, 1}};
        UserReward->AdsContentCount = {{"Weapon", 1}};
        UserServerData->GuildContents = {{Attend, 1}, {SkillRefresh, 1}, {ExitGuild, 1}, {Dona01, 1}};
        UserReward->TodayRoulletCount = UserData->HpAdsCount = UserQuest->EquipSearchQuestCompleteCount =
            UserFamiliyEvent->TodayRoulletCount = 1;
        SetKoreaTime(now);

        EXPECT_EQ(RefreshIfNewDay(), day);
        // The first call stores the new time, so a second one at the same moment finds nothing to
        // do.
        EXPECT_FALSE(RefreshIfNewDay());
        EXPECT_EQ(Heard(), day ? "UpdateAllGameData" : "");
        auto counts = [](auto& map) {
            IDs values;
            for (auto [key, count] : map) values.push_back(int(count));
            return values;
        };
        // A !flag is 1 when the count must survive and 0 when it is cleared. Items 4, 5 and 77
        // belong to none of the three periods and keep their 1.
        EXPECT_EQ(counts(UserReward->ShopPurchaseDict), (IDs{!day, !week, !month, 1, 1, 1}));
        // A new month does not clear the monthly rows of MakeItem or of the guild contents, but it
        // does clear the weekly guild one.
        EXPECT_EQ(counts(UserReward->MakeItemDict), (IDs{!day, !week, 1}));
        EXPECT_EQ(counts(UserServerData->GuildContents), (IDs{!day, !week && !month, 1, 1}));
        // These five counters sit in four records and follow the day alone.
        EXPECT_EQ((IDs{UserReward->GetAdsContent("Weapon"), int(UserReward->TodayRoulletCount), UserData->HpAdsCount,
                       UserQuest->EquipSearchQuestCompleteCount, UserFamiliyEvent->TodayRoulletCount}),
                  IDs(5, !day));
    }
}

}
