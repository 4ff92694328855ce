// Summons, ads and purchases: nothing is paid without its result, or the reverse.
#include "battle/drops/ItemDropManager.h"
#include "battle/dungeons/DungeonManager.h"
#include "core/ui/AlarmManager.h"
#include "draws/GachaManager.h"
#include "engine/device/device.h"
#include "records/Goods.h"
#include "records/equipment/UserEquipment.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "records/reward/UserReward.h"
#include "screens/ads/RewardedAdManager.h"
#include "screens/ads/UI_AdsBuffItem.h"
#include "screens/quests/search/SearchQuestManager.h"
#include "screens/quests/tobal/Tobal.h"
#include "screens/shop/UI_PurchasePopup.h"
#include "screens/summon/UI_SpawnPopup.h"
#include "server/AnalyticsManager.h"
#include "services/Store.h"
#include "tables/draws/EquipmentRandom.h"
#include "tests/app/Started.h"
#include "tests/tables/Tables.h"

// Counts rewards through the handlers that AskForAd passes along, and buys by pressing the buttons
// of the shop and the store. Most faults are set with Knobs before the step they should hit, and
// StartAgain shows what has really been stored or is delivered later.
class Paying : public Playing {
protected:
    // Each request brings its own handler, so a reward paid to an older request as well would show
    // up as an extra count.
    void AskForAd() {
        RewardedAdManager::instance->ShowAds("", {this, [this] { ++rewards; }});
        Run(0.2f);
    }
    // Opens the purchase window directly for one product. The id must be in the shop table, since
    // its row is dereferenced.
    static void Offer(int shopID) { UI->ShowPopupUI<UI_PurchasePopup>()->SetProductID(*Chart::Shop->GetItem(shopID)); }
    // The answer names the button pressed in the store's own window; the default one buys.
    static void BuyInStore(int shopID, string_view answer = "storeBuyButton") {
        Offer(shopID);
        Press("_purchaseButton");
        Press(answer);
    }
    void StartAgain() {
        Restart();
        TouchStart();
    }

    int rewards = 0;
    static constexpr int chest = 304;  // brings 33 mileage
};

TEST_F(Paying, SummonsAreSavedWithTheirPriceAfterFiveHundredDraws) {
    // The exact price of five draws of 100 and one of 10: 14,800 jewels, so 0 must remain.
    UserData->Jewel = 5 * 2900 + 300;
    // With a single item at each level, the outcome does not depend on chance.
    Fill(Chart::EquipmentRandom,
         "EquipmentType,RandomLevel,ItemID,Freq01\nWeapon,1,1,100\nWeapon,2,1,100\nWeapon,3,1,100");
    for (int i = 0; i < 5; ++i) GachaManager::Spawn(SpawnMenu::Weapon, 100);
    Run(0.2f);
    // Five hundred draws have not been written yet; the next ten bring the write, which has to
    // contain both the full count and the price.
    EXPECT_FALSE(sent.Contains("TransactionWrite"));
    GachaManager::Spawn(SpawnMenu::Weapon, 10);
    Run(0.2f);
    EXPECT_EQ(Stored("UserEquipment", "WeaponSpawnCount"), "510");
    EXPECT_EQ(Stored("UserData", "Jewel"), "0");
}

TEST_F(Paying, ARevealThatIsCutShortLosesNothingAndRepeatsNoMore) {
    // Enough for three draws of 300, so a repeat by the automatic mode would be affordable and
    // would show.
    UserData->Jewel = 900;
    UI->ShowPopupUI<UI_SpawnPopup>();
    Press("_spawn01Button");
    Tap("autoToggle");
    // Closes the window in the middle of the reveal with the automatic mode on. One draw is
    // counted and paid for, and no second one follows.
    UI->CloseAllPopupUI();
    Pass(4);
    EXPECT_EQ(UserEquipment->WeaponSpawnCount, 10);
    EXPECT_EQ(UserData->Jewel, 600);

    UI->ShowPopupUI<UI_SpawnPopup>();
    Press("_spawn01Button");
    EnterAgain();
    EXPECT_EQ(UserEquipment->WeaponSpawnCount, 0);
}

TEST_F(Paying, AnAdPaysOnceAndOnlyWhenItWasWatched) {
    AskForAd();
    EXPECT_FALSE(Find("adCloseButton"));  // the first request only starts a load
    AskForAd();
    // Closed at once, so the ad has not been watched and pays nothing.
    Press("adCloseButton");
    EXPECT_EQ(rewards, 0);
    AskForAd();
    // Now the ad runs long enough, but the reward waits until its window is closed.
    Pass(6);
    EXPECT_EQ(rewards, 0);
    Press("adCloseButton");
    // Three requests were made and one is paid: the handlers of the first two must not be called
    // along with the third.
    EXPECT_EQ(rewards, 1);

    UserData->PurchaseAds();
    AskForAd();
    // After the purchase a request pays immediately, with no ad to watch or close.
    EXPECT_EQ(rewards, 2);
    EXPECT_EQ(Knobs::Stored("UserData", "IsAdsPurchase").Dump(), "true");
    for (auto [window, button] : {std::pair{"UI_TobalPopup", "adButton"},
                                  {"UI_RoulettePopup", "adButton"},
                                  {"UI_DungeonPopup", "adSweepButton"}}) {
        UI->ShowPopupUI(window);
        Run(0.2f);
        EXPECT_FALSE(Contains(Find(button)->Get<Button>()->text, "sign-ads")) << window;
    }
}

TEST_F(Paying, WithoutAnAdTheSecondRequestPaysAfterAPauseOfTheGame) {
    Restart();
    // Set between Restart and TouchStart, so that no ad can be loaded during the start either.
    Knobs::Fail("Ads.Load", 500, "", Knobs::always);
    TouchStart();
    // A speed other than 1 shows whether the pause gives back the earlier value or just a default.
    Time::scale = 2;
    AskForAd();
    EXPECT_FALSE(Find("UI_AdsRequestFailPopup"));
    // The second failed request in a row opens the window and stops the game; giving up resumes it
    // without a reward.
    AskForAd();
    EXPECT_EQ(Time::scale, 0);
    Press("giveUpButton");
    EXPECT_EQ(Time::scale, 2);

    for (int request = 0; request < 2; ++request) AskForAd();
    // Brackets the wait: nothing after 24 seconds, the reward by 26, although the game is paused
    // meanwhile.
    Pass(24);
    EXPECT_EQ(rewards, 0);
    Pass(2);
    EXPECT_EQ(rewards, 1);
    EXPECT_EQ(Time::scale, 2);
}

TEST_F(Paying, TheOtherWaysToARewardPayWhatWasAskedForOnce) {
    auto& ads = *RewardedAdManager::instance;
    Knobs::Fail("Ads.Load", 500, "", Knobs::always);
    // Called before anything was asked for, so there is no request to answer and no window may
    // open.
    ads.FailAdsGet();
    EXPECT_FALSE(Find("UI_AdsRequestFailPopup"));
    AskForAd();
    // The first call uses up the request, and the second finds nothing left to pay.
    for (int calls = 0; calls < 2; ++calls) ads.HandleUserEarnedReward();
    EXPECT_EQ(rewards, 1);

    // After this wait a failure counts as the first again, so the next request opens no window.
    ads.CoWaitAdsRequestTime();
    Pass(4);
    AskForAd();
    EXPECT_FALSE(Find("UI_AdsRequestFailPopup"));
    ads.CoGetFailedReward();
    Pass(26);
    EXPECT_EQ(rewards, 2);

    AskForAd();
    UI->CloseAllPopupUI();
    // A count of 0 lifts the lasting failure set at the top, so that the ad requested next can
    // load.
    Knobs::Fail("Ads.Load", 500, "", 0);
    ads.CoRequestAd();
    Run(0.3f);
    ads.UserChoseToWatchAd();
    Pass(6);
    Press("adCloseButton");
    EXPECT_EQ(rewards, 3);

    // The routine starts when the argument is evaluated; the parameter only holds it while the
    // toast appears and is read.
    auto toastOf = [](Routine) {
        Run(0.1f);
        return AlarmManager::instance->object.GetAllBelow<Label>(false).at(0)->PlainText();
    };
    EXPECT_HAS(toastOf(ads.CoFailedPopup()), "다시 시도해 주세요.");
    EXPECT_HAS(toastOf(ads.CoFailedPopup(2)), "(2/3)");
}

TEST_F(Paying, AnAdPaysThoughTheEndOfADungeonHasClosedItsWindow) {
    using Board = SearchQuestManager;
    // Static, so the lambdas below can use it without a capture; with one they could not become
    // function pointers.
    static constexpr int todaysPay = 501;
    Board(Board::Type::Equipment).Fill();
    UserQuest->StartSearchQuest(UserQuest->EquipSearchQuestList[0].SearchQuestID, 0);
    // This request only loads an ad, so that the first button below has one to show.
    AskForAd();
    // One way to an ad: open brings up its window, button asks for the ad, and left tells how
    // often it may still be used. For the product that is 1 minus its purchases, so a paid ad
    // lowers all three by one.
    struct Case {
        string_view button;
        void (*open)();
        int64_t (*left)();
    };
    for (auto& [button, open, left] :
         vector<Case>{{"finishButton", [] { UI->ShowPopupUI("UI_SearchPopup"), Press("finishButton"); },
                       [] { return int64_t(Board(Board::Type::Equipment).CompletionsLeft()); }},
                      {"adButton", [] { UI->ShowPopupUI("UI_TobalPopup"); },
                       [] { return int64_t(Tobal::Left(Tobal::Payment::Ad)); }},
                      {"_purchaseButton", [] { Offer(todaysPay); },
                       [] { return 1 - UserReward->ShopPurchaseDict.Get(todaysPay); }}}) {
        open();
        int64_t before = left();
        Press(button);
        Run(0.2f);
        // The dungeon ends while the ad is on the screen and closes the window that asked for it.
        // The reward must not depend on that window.
        DungeonManager::instance->OnResult({});
        Pass(6);
        Press("adCloseButton");
        EXPECT_EQ(left(), before - 1) << button;
        UI->CloseAllPopupUI();
    }
}

TEST_F(Paying, ABuffThatIsOffShowsNothingAndItsAdBringsTheWindowBack) {
    auto textOf = [](string_view name) { return Find(name)->Get<Label>()->PlainText(); };
    // Kills are already counted, but without a running buff the text must still say 0%.
    UserData->ExpAdsKillCount = 5;
    AskForAd();
    UI->ShowPopupUI("UI_AdsPopup");
    Press("_adsButton");
    EXPECT_EQ(textOf("_statAbilText"), "경험치 획득량 0% 상승");
    // Closes the window while the ad is running, so the label can be found afterwards only if the
    // window has been opened again.
    UI->CloseAllPopupUI();
    Pass(6);
    Press("adCloseButton");
    EXPECT_EQ(textOf("_statAbilText"), "경험치 획득량 50% 상승");
    // The buff lasts half an hour, and a moment of it has already passed.
    EXPECT_HAS(textOf("_adsTimeText"), "00시간 29분");

    // Together with the 5 from above this makes 999, and the kill reported next has to light the
    // button.
    UserData->AddAdsKillCount(994);
    ItemDropManager::instance->DieAdditionalStep({});
    EXPECT_FALSE(Find("_levelUpButton")->Get<Button>()->isOff);
    Find("_adsTimeText")->GetAbove<UI_AdsBuffItem>()->CountDownInMinutes();
    EXPECT_TRUE(textOf("_adsTimeText").starts_with("29분 "));
    // 1800 seconds are the whole half hour, so the buff has run out and the open window must show
    // it.
    MoveClock(1800);
    Run(0.1f);
    EXPECT_EQ(textOf("_statAbilText"), "경험치 획득량 0% 상승");
}

TEST_F(Paying, TheAnalyticsHearOfALaunchUntilTheSkillSwitchWasTouched) {
    auto& analytics = Object::Create("analytics").Add<AnalyticsManager>();
    // Forgets the events of the start, so that only those caused below are compared.
    sent.Remove("Analytics.LogEvent");
    analytics.Init();
    // Even the value 0 counts as touched: of the two Init calls only the first reports a launch.
    Prefs::SetInt("SkillAutoOption", 0);
    analytics.Init();
    analytics.CreateAccount(), analytics.LogAccountCreated();
    analytics.LogTutorialStart(), analytics.LogTutorialComplete();
    string heard;
    for (auto& event : sent["Analytics.LogEvent"]) heard += event["name"].Text() + " ";
    EXPECT_EQ(heard, "game_launch create_account account_created tutorial_start tutorial_complete ");
}

TEST_F(Paying, OfTheOtherAdsOnlyThePlainRewardedOnePays) {
    auto& ads = *RewardedAdManager::instance;
    string heard;
    ads.OnAdLoadedEvent += {this, [&] { heard += "loaded "; }};
    ads.OnAdFailedToLoadEvent += {this, [&] { heard += "failed "; }};
    ads.OnAdOpeningEvent += {this, [&] { heard += "opened "; }};
    ads.OnUserEarnedRewardEvent += {this, [&] { heard += "earned "; }};
    // This event comes last in each round and therefore has no trailing space.
    ads.OnAdClosedEvent += {this, [&] { heard += "closed"; }};
    // Leaves a request waiting, which the third kind of ad pays. The rewarded interstitial reports
    // a reward as well, but must not pay it.
    AskForAd();
    using Deed = void (RewardedAdManager::*)();
    using M = RewardedAdManager;
    for (auto [load, show, told, paid] : vector<std::tuple<Deed, Deed, string, int>>{
             {&M::RequestAndLoadInterstitialAd, &M::ShowInterstitialAd, "loaded opened closed", 0},
             {&M::RequestRewardedInterstitialAd, &M::ShowRewardedInterstitialAd, "loaded opened earned closed", 0},
             {&M::RequestAndLoadRewardedAd, &M::ShowRewardedAd, "loaded opened earned closed", 1}}) {
        (ads.*load)();
        Run(0.2f);
        (ads.*show)();
        Pass(6);
        Press("adCloseButton");
        // Compares and empties the record in one step, so that each round starts afresh.
        EXPECT_EQ(std::exchange(heard, ""), told);
        EXPECT_EQ(rewards, paid);
    }

    Knobs::Fail("Ads.Load", 500);
    // The failure holds for one load: the first request reports it, and the second brings the
    // banner.
    for (int tries = 0; tries < 2; ++tries) ads.RequestBannerAd(), Run(0.2f);
    Press("AdBanner");
    Press("adCloseButton");
    EXPECT_EQ(heard, "failed loaded opened closed");
    ads.DestroyBannerAd();
    ads.OpenAdInspector();
    Press("adInspectorCloseButton");
    ads.LoadConsentScene();
    Press("adAgreeButton");
    // The banner was destroyed, and the consent window goes when it is agreed to.
    EXPECT_FALSE(Find("AdBanner") || Find("AdConsent"));
}

TEST_F(Paying, AnAppOpenAdGreetsWhoComesBackWithinFourHours) {
    // The expired ad comes first: it shows nothing, so no close button is left over to be mistaken
    // for the second one.
    for (auto [hours, isShown] : {std::pair{4.1, false}, {3.9, true}}) {
        RewardedAdManager::instance->RequestAndLoadAppOpenAd();
        Run(0.2f);
        MoveClock(hours * 3600);
        // Pausing and resuming the device stands for the player leaving and coming back.
        Device::OnPause(true);
        Device::OnPause(false);
        Run(0.3f);
        EXPECT_EQ(Find("adCloseButton") != nullptr, isShown) << hours;
    }
}

TEST_F(Paying, AProductIsSoldAsOftenAsItsLimitAndThePurseAllow) {
    Fill(Chart::Shop,
         "ShopID,MenuType,Price,PriceUnit,BuyLimited,BuyCount,ConditionType,Components,ComponentsCount\n"
         "1,Normal,100,Dia,Day,5,None,\"5011,5011\",\"10,7\"");
    // The second number is the total bought so far. 99 diamonds buy nothing; 250 buy two; 1000 buy
    // the three left of the daily five; after that even 1000 buy none.
    for (auto [diamonds, bought] : vector<std::pair<int, int>>{{99, 0}, {250, 2}, {1000, 5}, {1000, 5}}) {
        UI->CloseAllPopupUI();
        int64_t before = UserReward->ShopPurchaseDict.Get(1);
        UserData->Jewel = diamonds;
        Offer(1);
        Press("_maxButton");
        // One tap beyond the maximum, which must not raise the number past the limit or the purse.
        Tap("_plusButton");
        Tap("_purchaseButton");
        EXPECT_EQ(UserReward->ShopPurchaseDict.Get(1), bought);
        EXPECT_EQ(UserData->Jewel, diamonds - 100 * (bought - before));
        // The product lists its item twice, with 10 and 7, and the first amount is what counts:
        // two pieces bring 20.
        EXPECT_EQ(Goods::Owned(Goods::Feather), 10 * bought);
    }
}

TEST_F(Paying, AStorePurchaseIsGrantedOnceAndACancelledOneNever) {
    BuyInStore(chest, "storeCancelButton");
    // Cancelling must leave neither a window nor the loading cover behind.
    EXPECT_FALSE(UI->Top() || UI->IsLoading());
    EXPECT_EQ(Goods::Owned(Goods::Mile), 0);
    BuyInStore(chest);
    EXPECT_TRUE(Find("UI_RewardPopup") && !Find("UI_PurchasePopup") && !UI->IsLoading());
    StartAgain();
    // Still 33 after the restart: the purchase was saved, and the store did not deliver it a
    // second time.
    EXPECT_EQ(Goods::Owned(Goods::Mile), 33);
    EXPECT_EQ(UserReward->ShopPurchaseDict.Get(chest), 1);
}

TEST_F(Paying, AStoreThatHasNotStartedRefusesAtOnceAndIsTriedAgain) {
    Restart();
    // Fails only the first start of the store, the one made while the game starts.
    Knobs::Fail("Store.Start", 500);
    TouchStart();
    Offer(chest);
    Press("_purchaseButton");
    // The refusal comes without the store's window and without endless loading. The next attempt
    // finds the store started and goes through.
    EXPECT_FALSE(Find("UI_PurchasePopup") || Find("storeBuyButton") || UI->IsLoading());
    BuyInStore(chest);
    EXPECT_EQ(Goods::Owned(Goods::Mile), 33);
}

TEST_F(Paying, ADelayedPurchaseIsNotSoldAgainUntilItHasArrived) {
    // Delays one purchase only. On the second try the store itself would sell, so a missing buy
    // button shows that the game held the product back.
    Knobs::Fail("Store.Buy", 500, "Delayed");
    for (int tries = 0; tries < 2; ++tries) {
        Offer(chest);
        Press("_purchaseButton");
        Run(0.5f);
        ASSERT_FALSE(Find("storeBuyButton") || UI->IsLoading());
    }
    EXPECT_EQ(Goods::Owned(Goods::Mile), 0);
    // The delayed purchase is delivered on entering again, and from then on the product can be
    // bought once more.
    EnterAgain();
    EXPECT_EQ(Goods::Owned(Goods::Mile), 33);
    UI->CloseAllPopupUI();
    BuyInStore(chest);
    EXPECT_EQ(Goods::Owned(Goods::Mile), 66);
}

TEST_F(Paying, APassThatIsPaidAfterItsSeasonBelongsToTheNext) {
    constexpr int festivalPass = 2004;
    Offer(festivalPass);
    Press("_purchaseButton");
    // Twelve days pass with the store's window open, so the payment falls after the season in
    // which the pass was offered.
    MoveClock(12 * 86400);
    Press("storeBuyButton");
    EXPECT_FALSE(UserReward->GetIsPurchasePremium(festivalPass));
    Offer(festivalPass);
    Press("_purchaseButton");
    // The paid pass is still waiting, so the same product may not reach the store again.
    EXPECT_FALSE(Find("storeBuyButton")) << "it would be charged twice";
    StartAgain();
    // The waiting purchase is granted at the start and counts for the season running now.
    EXPECT_TRUE(UserReward->GetIsPurchasePremium(festivalPass));
}

TEST_F(Paying, AStorePurchaseOutlivesASaveThatFails) {
    Knobs::Fail("TransactionWrite", 500);
    BuyInStore(chest);
    Run(1);
    // The write with the goods failed, so the storage still has the old value and the purchase has
    // to be delivered again at the next start.
    EXPECT_EQ(Stored("UserData", "Jewel"), "0");
    StartAgain();
    EXPECT_EQ(Goods::Owned(Goods::Mile), 33);
}

TEST_F(Paying, AStorePurchaseThatWasSavedButNotConfirmedIsNotGrantedAgain) {
    // The data is written, but the answer takes a minute, so the game restarts before the purchase
    // is confirmed to the store.
    Knobs::Delay(60, "TransactionWrite");
    BuyInStore(chest);
    int deliveries = 0;
    Store::OnCompleted += {this, [&] { ++deliveries; }};
    StartAgain();
    // The store does deliver again, so the unchanged 33 comes from recognising the purchase and
    // not from a missing delivery. No reward window may announce it either.
    EXPECT_EQ(deliveries, 1);
    EXPECT_EQ(Goods::Owned(Goods::Mile), 33);
    EXPECT_FALSE(Find("UI_RewardPopup"));
}
