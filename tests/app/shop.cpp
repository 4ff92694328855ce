// The shop, the passes, the exchange and the offers: what they take, give and refuse as the days go by.
#include "battle/drops/ItemDropManager.h"
#include "battle/stage/StageManager.h"
#include "core/util/TimeText.h"
#include "draws/GachaManager.h"
#include "records/Goods.h"
#include "records/NewDay.h"
#include "records/Rewards.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "records/reward/UserReward.h"
#include "records/sums/Reward.h"
#include "screens/quests/guide/QuestManager.h"
#include "screens/shop/MonthProducts.h"
#include "screens/shop/UI_PurchasePopup.h"
#include "screens/shop/UI_ShopRewardItem.h"
#include "screens/shop/exchange/Exchange.h"
#include "screens/shop/passes/Passes.h"
#include "screens/shop/window/SalePanels.h"
#include "screens/shop/window/UI_ChosukPackageItem.h"
#include "server/data/ChartRegistry.h"
#include "services/Csv.h"
#include "tables/dungeons/DG01.h"
#include "tables/events/BlossomEvent.h"
#include "tables/events/QuizEvent.h"
#include "tests/app/Started.h"
#include "tests/tables/Tables.h"

class Shopping : public Playing {
protected:
    static const Products::Product& Product(int shopID) { return *Chart::Shop->GetItem(shopID); }
    static constexpr double day = 86400;
};

TEST_F(Shopping, AProductIsNotSoldBeforeItsConditionIsMet) {
    Fill(Chart::Shop,
         "ShopID,MenuType,Price,PriceUnit,BuyLimited,BuyCount,ConditionType,Condition,Components,ComponentsCount\n"
         "1,Normal,10,Dia,Unlimited,0,Level,50,5011,1\n"
         "2,Normal,10,Dia,Unlimited,0,Stage,9,5011,1\n"
         "3,Step,0,Money,Account,1,Purchase,2,5011,1");
    UserData->Jewel = 100;
    UserData->Level = 49;
    UserData->ClearStage = 8;
    for (int shopID : {1, 2, 3}) {
        UI->ShowPopupUI<UI_PurchasePopup>()->SetProductID(Product(shopID));
        Press("_purchaseButton");
        UI->CloseAllPopupUI();
    }
    EXPECT_EQ(Goods::Owned(Goods::Feather), 0);
    ++UserData->Level, ++UserData->ClearStage;
    for (int shopID : {1, 2, 3}) EXPECT_TRUE(Products::Buy(Product(shopID), 1)) << shopID;
    EXPECT_FALSE(Products::Buy(Product(3), 1));
    EXPECT_EQ(UserData->Jewel, 80);
    UserData->Jewel = 1'000'000;
    EXPECT_EQ(Products::GetMaxCount(Product(1)), 100'000);
}

TEST_F(Shopping, ADeedThatIsGivenCountsAsBoughtAndABoughtOneOnlyOnce) {
    auto books = [] {
        string bought;
        for (int shopID : {2101, 2102, 2103, 2104}) bought += std::to_string(Products::GetBoughtCount(Product(shopID)));
        return bought;
    };
    Products::Deliver(Product(2102), 1);
    EXPECT_EQ(books(), "0100");
    Rewards::Give({{9505, 2}}, false);
    EXPECT_EQ(books(), "1110");
    EXPECT_TRUE(IsPremiumBought(*Chart::Reward->GetItem("Level_Pass_01_03")));

    Rewards::Give({{Goods::AdFree, 1}, {Goods::Diamond, 1}}, false);
    EXPECT_TRUE(Products::IsSoldOut(Product(105)));
    EXPECT_EQ(UserReward->ShopPurchaseDict.size(), 4u);
}

TEST_F(Shopping, AMonthProductPaysThirtyTimesAndIsThenSoldAgain) {
    DateTime now = Clock::KoreaNow();
    MoveClock(now.Date().AddSeconds(day - 600) - now);
    Products::Deliver(Product(701), 1);
    EXPECT_EQ(MonthProducts::GetRemainDay(701), 30);
    int64_t before = UserData->Jewel;
    int extras = 0;
    for (int days = 0; days < 30; ++days, MoveClock(days == 1 ? 1200 : day)) {
        if (days == 27) UserReward->PurchaseMonthShopItem(702);
        RefreshIfNewDay();
        EXPECT_FALSE(Products::CanBuy(Product(701))) << days;
        for (int tries = 0; tries < 2; ++tries) {
            MonthProducts::ClaimReward(701);
            extras += MonthProducts::ClaimReward(MonthProducts::Both);
        }
        UI->CloseAllPopupUI();
    }
    EXPECT_FALSE(MonthProducts::ClaimReward(701) || MonthProducts::ClaimReward(MonthProducts::Both));
    EXPECT_EQ(extras, 3);
    EXPECT_EQ(UserData->Jewel - before, 30 * 50000 + 3 * 20000);
    EXPECT_TRUE(Products::CanBuy(Product(701)));
}

TEST_F(Shopping, APassPaysEachReachedStepOnceAndInOrder) {
    using namespace Passes;
    auto& page = *Chart::Reward->GetItem("Level_Pass_01_01");
    UserData->Level = 59;
    EXPECT_HAS(GetRefusal(page, Normal, 2), "이전 보상");
    EXPECT_HAS(GetRefusal(page, Normal, 6), "아직");
    EXPECT_HAS(GetRefusal(page, Premium, 1), "구매후");
    EXPECT_TRUE(Claim(page, Normal, 1));
    EXPECT_FALSE(Claim(page, Normal, 1));
    EXPECT_TRUE(ClaimAll(page));
    EXPECT_EQ(UserData->Jewel, 2 * 150 + 300);
    EXPECT_FALSE(ClaimAll(page));

    UserData->Level = 310;
    Products::Deliver(*Chart::Shop->GetItemByProductID(page.Product_ID), 1);
    EXPECT_EQ(GetFirstPage(MainType::Level), &page);
    ClaimAll(page);
    EXPECT_EQ(UserData->Jewel, Sum(page, Normal)[Goods::Diamond] + Sum(page, Premium)[Goods::Diamond]);
    auto& next = *GetFirstPage(MainType::Level);
    EXPECT_EQ(next.SubType, SubType::Page2);
    EXPECT_FALSE(Claim(next, Premium, 1));

    Page over = next;
    over.EndTime = "2020-01-01 00:00:00";
    EXPECT_FALSE(ClaimAll(over));
}

TEST_F(Shopping, ThePassWindowKeepsItsPageWhenAMenusNextIsNotOpen) {
    Fill(
        Chart::Reward,
        R"(Reward_Step,Product_ID,UI_Name,UI_Detail,MenuType,MainType,SubType,PremiumConditionType,Condition,UnLockConditionNum,ConditionNum,ItemCount,1,P1
A,pass_attend_1,가,first,Pass,Special,Page1,Purchase,Attendance,0,1,1,"5002,1500","5002,2500"
B,pass_level_1,나,second,Pass,Level,Page1,Purchase,Level,900,1,1,"5002,1","5002,2")");
    UI->ShowPopupUI("UI_PassPopup");
    Press("menuButtons");  // the last
    EXPECT_EQ(TextOf("passDetailText"), "first");
    UserReward->PassPurchaseList.push_back("A");
    Press("purchaseButton");
    EXPECT_FALSE(Find("UI_PurchasePopup"));
}

TEST_F(Shopping, ExchangingAllTakesWhatIsLeftOfTheLimitsOrNothing) {
    using namespace Exchange;
    Fill(
        Chart::MakeItem,
        "MakeItemID,MenuType,GetItemNum,GetItemCount,NeedItemNum,NeedItemCount,BuyLimited,BuyCount\n"
        "1,LuckyLeaves,5011,10,5008,5,Day,3\n2,LuckyLeaves,5011,99,5008,1,Week,1\n3,LuckyLeaves,5018,1,5008,2,Unlimited,0");
    UserData->AddGood(Goods::LuckyLeaves, 14);
    EXPECT_FALSE(AllBuyItem(Menu::LuckyLeaves));
    EXPECT_FALSE(Make(*Chart::MakeItem->GetItem(1), 3));
    EXPECT_TRUE(Make(*Chart::MakeItem->GetItem(1), 1));
    UserData->AddGood(Goods::LuckyLeaves, 5);
    EXPECT_TRUE(AllBuyItem(Menu::LuckyLeaves));
    EXPECT_EQ(Goods::Owned(Goods::Feather), 30);
    EXPECT_EQ(Goods::Owned(Goods::LuckyLeaves), 4);

    UI->CloseAllPopupUI();
    UI->ShowPopupUI("UI_MakeItemPopup");
    for (int i = 0; i < 3; ++i) Press("plusButton");  // of the last row
    Press("button");
    EXPECT_FALSE(Find("confirmButton"));  // the count has passed the purse
    Press("minusButton");
    Press("button");
    EXPECT_EQ(Goods::Owned(5018), 0);
    Press("confirmButton");
    EXPECT_EQ(Goods::Owned(5018), 2);
}

TEST_F(Shopping, TheDealButtonFollowsTheDealsThatAreOnSale) {
    SetConstant("CONST_HOTDEAL_POPUP", 0);  // so his rank offers none
    UserData->Rank = 1;
    Game::LoadScene(Scenes::stage);
    Run(0.5f);
    EXPECT_FALSE(Find("hotdealButton"));
    UserQuest->QuestID = 24;
    UserQuest->QuestNowStep = 1000;
    QuestManager::instance->ClaimQuest();
    EXPECT_TRUE(Find("hotdealButton"));
    Sleep(day / 2);
    UserReward->AddHotdeal(1);
    Above::CheckHotdealProgress();
    for (int popups = 0; popups < 3; ++popups) UI->CloseAllPopupUI(), Run(0.5f);

    Press("hotdealButton");
    EXPECT_EQ(TextOf("_titletext"), "현령 부임 축하");
    Press("purchaseButton");
    Press("storeBuyButton");
    EXPECT_FALSE(Find("UI_HotDealSystemPopup"));
    EXPECT_EQ(Goods::Owned(5071), 10);
    UI->CloseAllPopupUI();

    Press("hotdealButton");
    EXPECT_EQ(TextOf("_titletext"), "무예 입문");
    Sleep(day / 2);
    Press("purchaseButton");
    EXPECT_FALSE(Find("storeBuyButton") || Find("hotdealButton"));
}

TEST_F(Shopping, LampsRaiseTheGoldOfAKillUntilTheyHaveBurntDown) {
    StageManager::instance->StopFight();
    auto goldOfAKill = [] {
        UserData->Money = 0;
        ItemDropManager::instance->DieAdditionalStep({});
        return UserData->Money;
    };
    float usual = goldOfAKill();
    UserData->AddGood(5027, 2);
    UI->ShowPopupUI("UI_HotTimePopup");
    for (int i = 0; i < 3; ++i) Press("_useButton"), Run(1);
    MoveClock(2 * 3600 - 60);
    EXPECT_NEAR(goldOfAKill(), usual * 1.5f, 1);
    MoveClock(60);
    EXPECT_EQ(goldOfAKill(), usual);
}

TEST_F(Shopping, LampsRaiseTheExperienceAndTheDropsToo) {
    StageManager::instance->StopFight();
    UserData->Level = 500;  // far from the next
    auto expOfAKill = [] {
        UserData->Exp = 0;
        ItemDropManager::instance->DieAdditionalStep({});
        return UserData->Exp;
    };
    int drops = 0;
    ItemDropManager::instance->OnDrop += {this, [&](int itemID, float) { drops += itemID != Goods::Gold; }};
    SetConstant("CONST_HOTTIME_ITEM_PER", 1e6f);
    auto usual = expOfAKill();
    UserReward->AddHotTime();
    drops = 0;
    EXPECT_NEAR(expOfAKill(), usual * 1.5, usual * 0.01);
    auto& list = StageManager::instance->GetNowStageData()->DropItemList;
    EXPECT_GT(drops, 0);
    EXPECT_EQ(drops, std::ranges::count_if(list, [](auto& drop) { return drop.Percent > 0; }));
}

TEST_F(Shopping, AClockThatIsTurnedBackRepeatsNoMonthReward) {
    for (int shopID : {701, 702}) Products::Deliver(Product(shopID), 1);
    MoveClock(day);
    for (int shopID : {701, 702, MonthProducts::Both}) EXPECT_TRUE(MonthProducts::ClaimReward(shopID));
    for (double by : {-day, day}) {
        MoveClock(by);
        for (int shopID : {701, 702, MonthProducts::Both}) EXPECT_FALSE(MonthProducts::ClaimReward(shopID)) << shopID;
    }
}

TEST_F(Shopping, LimitsStartOverAfterTheirMidnight) {
    constexpr int daily = 201, weekly = 206, monthly = 403, step = 1001;
    KeepPeace();
    for (auto [midnight, renewed] : vector<std::pair<string, vector<int>>>{
             {"2027-03-27", {daily}}, {"2027-03-29", {daily, weekly}}, {"2027-04-01", {daily, monthly, step}}}) {
        MoveClock(Util::ToDateTime(midnight + " 00:00:00") - Clock::KoreaNow() - 1);
        RefreshIfNewDay();
        for (int shopID : {daily, weekly, monthly, step}) UserReward->PurchaseInAppProduct(shopID, 9);
        Pass(125);
        for (int shopID : {daily, weekly, monthly, step})
            EXPECT_EQ(Products::GetRemainCount(Product(shopID)) > 0, Holds(renewed, shopID)) << midnight << shopID;
    }
}

TEST_F(Shopping, TheHolidayTabStaysDrawnWhenItsPeriodEnds) {
    UI->ShowPopupUI("UI_ShopPopup");
    Run(0.6f);
    EXPECT_EQ(TextOf("_remainText"), "11일 11시간 후 판매 종료");
    UI->CloseAllPopupUI();
    MoveClock(12 * day);
    UI->ShowPopupUI("UI_ShopPopup");
    EXPECT_EQ(TextOf("_remainText"), "이벤트 종료 후 판매 종료");
    EXPECT_FALSE(Find("_christmasButton"));
}

TEST_F(Shopping, TheBlessingsWindowGoesOutWithItsLamp) {
    UserData->AddGood(5027, 1);
    UI->ShowPopupUI("UI_HotTimePopup");
    Press("_useButton");
    EXPECT_TRUE(Find("_light"));
    EXPECT_HAS(TextOf("_nowTimeText"), "59분");
    MoveClock(day / 4);
    Run(0.3f);
    EXPECT_FALSE(Find("_light"));
    EXPECT_EQ(TextOf("_nowTimeText"), "축복 유지 시간 : OFF");
}

TEST_F(Shopping, ThePartsThatNoTabUsesDrawThemselves) {
    for (auto [layout, price] : {std::pair{"UI_ChosukPackageItem", "￦0"}, {"UI_StepPackageItem", "무료 받기"}}) {
        auto& card = *Make(layout).Get<UI_ChosukPackageItem>();
        card.AddItem(Product(1002));
        card.SetUI();
        EXPECT_EQ(card._purchaseButton->text, price);
        EXPECT_TRUE(card._purchaseButton->isOff && card._lockPanel->IsActive());
        card.SetUI(Product(1001));
        EXPECT_EQ(card._rewardItems.size(), 2);
        card._rewardItems[0].SetPassUI("9504");
        EXPECT_EQ(card._rewardItems[0].object.box.frame.name, "Frame_A");
    }
    Fill(Chart::BlossomEvent, "EventNum,StartDate,EndDate,ExchangeStartDate,ExchangeEndData\n3,None," +
                                  Clock::KoreaNow().AddHours(50.5).ToString() + ",None,None");
    Make<UI_StepPackagePanel>()->SetUI();
    Make<UI_ChristmasShopPanel>()->SetUI();
    EXPECT_EQ(TextOf("_remainText"), "2일 2시간 후 판매 종료");
}

// In diamonds: tickets at the summon's price, other goods at the shop's, and what neither sells at nothing.
static double WorthOf(const Map<int, float>& goods) {
    Map<int, double> prices = {{Goods::Diamond, 1}};
    for (int menu = 0; menu < int(SpawnMenu::None); ++menu)
        for (int count : {30, 100})
            prices[GachaManager::GetTicket(SpawnMenu(menu), count)] =
                double(GachaManager::GetNeedCountGacha(SpawnMenu(menu), count));
    for (auto& row : Chart::Shop->List())
        if (row.PriceUnit == Products::Unit::Dia && row.Price > 0 && !prices.Contains(row.Components[0]))
            prices[row.Components[0]] = double(row.Price) / row.ComponentsCount[0];
    double worth = 0;
    for (auto [itemID, count] : goods) worth += prices.Get(itemID) * count;
    return worth;
}

TEST_F(Shopping, WhatIsLimitedGivesMoreForAWonThanAnyPackAndAMonthAtMostSixTimes) {
    using enum Chart::Shop::EnumShopMenuType;
    auto perWon = [](const Products::Product& product) {
        double worth = WorthOf(Products::GetGoods(product));
        if (product.MenuType == Month)  // with its half of the reward for having both
            worth +=
                MonthProducts::RewardPeriodDays * (WorthOf(MonthProducts::GetDailyReward(product.ShopID)) +
                                                   WorthOf(MonthProducts::GetDailyReward(MonthProducts::Both)) / 2);
        for (auto& page : Chart::Reward->List())
            if (page.Product_ID == product.ProductID) worth += WorthOf(Passes::Sum(page, Passes::Premium));
        return worth / double(product.Price);
    };
    double bestPack = 0;
    for (auto* pack : Chart::Shop->GetProductsByMenuType(Dia)) bestPack = std::max(bestPack, perWon(*pack));
    for (auto& product : Chart::Shop->List()) {
        bool isAdFree = Holds(product.Components, Goods::AdFree);  // it is not bought for its goods
        if (product.PriceUnit != Products::Unit::Money || product.MenuType == Dia || isAdFree) continue;
        SCOPED_TRACE(product.ShopID);
        EXPECT_GT(perWon(product), product.MenuType == Pass ? perWon(Product(101)) : bestPack);
        EXPECT_LE(perWon(product), 6 * bestPack);
    }
    Chart::Create(Chart::QuizEvent, "QuizEvent", Chart::Fetch::Never);
    Chart::QuizEvent->LoadChartDataTemplate(Csv::Read(Files::DataFolder() + "/content/tables/QuizEvent.csv"));
    for (auto& quiz : Chart::QuizEvent->List())
        EXPECT_GT(WorthOf({{quiz.RewardItemNum, quiz.RewardCount}}), 1000) << "less than its stake: " << quiz.QuizNum;
    EXPECT_LE(Chart::DG01->GetClearReward(1000, 1).Get(Goods::Diamond), Product(201).Price) << "a key prints diamonds";
}
