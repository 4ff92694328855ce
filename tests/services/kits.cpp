#include "engine/ui/screen.h"
#include "services/Ads.h"
#include "services/Community.h"
#include "services/Phone.h"
#include "services/Settings.h"
#include "services/Store.h"
#include "tests/services/Calls.h"

class Kits : public Online {
protected:
    Kits() {
        Ads::OnOpened = {this, [this] { heard += "opened "; }};
        Ads::OnEarned = {this, [this] { heard += "earned "; }};
        Ads::OnClosed = {this, [this] { heard += "closed "; }};
        Ads::OnFailedToShow = {this, [this] { heard += "failed "; }};
        Store::OnFailed = {this,
                           [this](const string& id, Store::Failure why) { heard += id + ":" + ToText(why) + " "; }};
        Store::OnCompleted = {this, [this](const Store::Purchase& purchase) {
            heard += purchase.productId + " ";
            if (confirms) Store::Confirm(purchase);
        }};
    }
    template <class T> Routine Keep(Later<T> later, std::shared_ptr<std::optional<T>> value) {
        *value = co_await later;
    }
    template <class T> T Await(Later<T> later) {
        auto value = std::make_shared<std::optional<T>>();
        Keep(later, value);
        EXPECT_FALSE(*value) << "answered inside the call";
        Run(0.1f);
        return value->value();
    }
    string Heard() {
        Run(0.1f);
        return std::exchange(heard, {});
    }
    bool StartStore() { return Await(Store::Start({{"dia1", "다이아 한 줌", "1,100원"}, {"dia2"}})); }
    void Buy(string_view id, string_view button) {
        Store::Buy(id);
        Run(0.1f);
        Tap(button);
    }

    string heard;
    bool confirms = true;
};

TEST_F(Kits, AnAdPaysOnlyWhenItIsWatchedToItsEnd) {
    constexpr auto format = Ads::Format::RewardedInterstitial;
    EXPECT_TRUE(Await(Ads::Start({})));
    Ads::Show(format);
    EXPECT_EQ(Heard(), "failed ");
    Knobs::Fail("Ads.Load", 500);
    EXPECT_FALSE(Await(Ads::Load(format, "unit", "game")).empty() || Ads::CanShow(format));
    EXPECT_TRUE(Await(Ads::Load(format, "unit", "game")).empty() && Ads::CanShow(format));

    Ads::Show(format);
    Ads::Show(format);
    Run(4.5f);
    Tap("adCloseButton");
    Run(1);
    EXPECT_EQ(Heard(), "opened failed closed ");

    Time::scale = 0;
    Ads::Show(format);
    Run(7);
    Time::scale = 1;
    EXPECT_EQ(Heard(), "opened earned ");
    EXPECT_TRUE(Services::PressBack());
    EXPECT_EQ(Heard(), "closed ");
    EXPECT_FALSE(Ads::CanShow(format) || Services::PressBack());
}

TEST_F(Kits, TheStoreAsksBeforeItSells) {
    Knobs::Fail("Store.Start", 500);
    EXPECT_FALSE(StartStore() || Store::IsAvailable("dia1"));
    EXPECT_TRUE(StartStore() && Store::IsAvailable("dia1"));
    Store::Buy("unknown");
    EXPECT_EQ(heard, "");
    EXPECT_EQ(Heard(), "unknown:Unavailable ");
    Buy("dia1", "storeCancelButton");
    Buy("dia1", "storeBuyButton");
    EXPECT_EQ(Heard(), "dia1:Cancelled dia1 ");
    Knobs::Fail("Store.Buy", 500);
    Store::Buy("dia1");
    EXPECT_EQ(Heard(), "dia1:Refused ");
    EXPECT_FALSE(Find("storeBuyButton"));

    Buy("dia1", "storeCancelButton");
    Store::Buy("dia1");
    Run(0.1f);
    Vec2 lastTap = Screen::RectOf(*Find("storeCancelButton")).Center();
    Screen::PointerDown(lastTap);
    Screen::PointerUp(lastTap);
    EXPECT_TRUE(Find("storeCancelButton")) << "a second tap answers nothing that it has not seen";
}

TEST_F(Kits, APurchaseComesAgainUntilItIsConfirmed) {
    StartStore();
    confirms = false;
    Buy("dia1", "storeBuyButton");
    Knobs::Fail("Store.Buy", 202, "Delayed");
    Store::Buy("dia2");
    EXPECT_EQ(Heard(), "dia1 dia2:Delayed ");

    confirms = true;
    for (string again : {"dia1 dia2 ", ""}) {
        Reopen();
        Service::LogInWithToken().Blocking();
        StartStore();
        EXPECT_EQ(Heard(), again);
    }
    Files::Write(Device::folder + "/saves/_/_purchases.json", R"({"Unconfirmed":["dia1"]})");
    EXPECT_TRUE(StartStore());
}

TEST_F(Kits, ThePhonesAccountLeadsToTheSamePlayerEachTime) {
    Knobs::Fail("SignIn.Start", 400, "cancelled");
    EXPECT_EQ(Await(SignIn::Start()).error, "status 400: cancelled");
    EXPECT_EQ(Status(Service::LogInFederated(Await(SignIn::Start()).token)), 201);
    EXPECT_TRUE(Await(SignIn::SignOut()));
    Reopen();
    EXPECT_EQ(Status(Service::LogInFederated(Await(SignIn::Start()).token)), 200);
}

TEST_F(Kits, PushUpdateAndAnalytics) {
    EXPECT_EQ(Status(Service::RegisterPushToken(Await(Push::Token()))), 200);
    Knobs::Fail("Push.Token", 500);
    EXPECT_EQ(Status(Service::RegisterPushToken(Await(Push::Token()))), 400);
    Knobs::Fail("Push.AskPermission", 403);
    EXPECT_FALSE(Await(Push::AskPermission()) || Push::IsPermitted());
    EXPECT_TRUE(Await(Push::AskPermission()) && Push::IsPermitted());

    EXPECT_FALSE(Await(AppUpdate::IsAvailable()));
    Knobs::Fail("AppUpdate.IsAvailable", 200, "available");
    EXPECT_TRUE(Await(AppUpdate::IsAvailable()));

    Analytics::LogEvent("game_launch");
    EXPECT_TRUE(Files::Read(Device::folder + "/analytics.log")->ends_with("Z game_launch\n"));
}

TEST_F(Kits, TheCommunityHasEveryPageThatTheSettingsName) {
    Community::Start();
    for (auto& [key, number] : J(*Files::Read(Files::FindContent("settings.json"))).Members()) {
        if (key.ends_with("Article")) Community::OpenArticle(Settings::GetInt(key));
        else if (key.ends_with("Board")) Community::OpenBoard(Settings::GetInt(key));
        else continue;
        EXPECT_TRUE(Screen::CutLabels().empty()) << key;
        Tap("communityCloseButton");
    }
    Community::OpenArticle(Settings::GetInt("eventOddsArticle"));
    EXPECT_TRUE(Contains(TextOf("articleText"), "다이아 x 200 : 25%")) << TextOf("articleText");

    Community::OnMenuCode = {this, [this](const string& code) {
        heard += code;
        Community::Close();
    }};
    Community::OpenHomeBanner();
    Run(2);
    Tap("articleButton");
    EXPECT_EQ(Heard(), "game");
    EXPECT_FALSE(Find("articleText"));
}

TEST_F(Kits, AnInquiryReachesTheOperatorsOrStaysInItsField) {
    Community::OpenInquiry();
    Tap("inquiryInput");
    Screen::Type("보상이 오지 않아요\n");
    Knobs::Fail("SendInquiry", 500);
    for (int tries = 0; tries < 3; ++tries) {
        Tap("inquirySendButton");
        Run(0.1f);
    }
    EXPECT_EQ(Write(Knobs::Logs("Inquiry")).Text(), R"([{"text":"보상이 오지 않아요"}])");
}
