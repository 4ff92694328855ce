#include "core/Above.h"
#include "core/dormant/AnnounceManager.h"
#include "core/dormant/NotificationManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/BaseUI.h"
#include "core/ui/popups/AlertUI.h"
#include "core/ui/popups/FadeUI.h"
#include "core/ui/popups/UI_ConfirmPopup.h"
#include "core/ui/popups/UI_WhiteFadePopup.h"
#include "engine/ui/screen.h"
#include "tests/core/Screens.h"

// Prepares itself only at the second try.
class TestPanel : public BaseUI {
public:
    int tries = 0;

private:
    void InitUI() override {
        if (++tries == 1) RetryAfter("약관을 불러오지 못했습니다.");
    }
};
COMPONENT(TestPanel);

class Popups : public Screens {
protected:
    Popups() {
        AddLayouts(
            "01_LoginScene: screen\n02_LoadingScene: screen\n03_StageScene: screen\n"
            "TestPanel: BaseUI\n  closer exit\n    + ExitButton\n");
    }
    Routine Warn(bool isAutoConfirm = false) {
        co_await UI->OpenWarning("끊겼습니다.", isAutoConfirm, 10);
        ++confirmed;
        if (leadsToTitle) UI->ChangeScene(Scenes::login);
    }
    void Enter(string_view scene) {
        UI->ChangeScene(scene);
        Run(1);
    }
    int confirmed = 0;
    bool leadsToTitle = false;
};

TEST_F(Popups, LieOnAStackAndCloseFromTheTop) {
    int cameraReturns = 0;
    Above::SetCameraPositionByMode = {this, [&](bool isRaised) { cameraReturns += !isRaised; }};
    vector<Ref<UI_ConfirmPopup>> popups;
    for (int order : {11, 12, 13})
        EXPECT_EQ(popups.emplace_back(UI->ShowPopupNewUI<UI_ConfirmPopup>())->canvas->order, order);
    popups[0]->ClosePopupUI();
    EXPECT_EQ(UI->GetStackCount(), 3);
    UI->BackKey();
    Tap("cancleButton");
    EXPECT_EQ(UI->Top(), popups[0]);
    EXPECT_EQ(cameraReturns, 0);
    popups[0]->ClosePopupUI();
    EXPECT_EQ(cameraReturns, 1);
    EXPECT_FALSE(UI->ClosePopupUI());
    EXPECT_EQ(UI->GetSortOrder(), 10);
    EXPECT_FALSE(UI->ShowPopupNewUI("UI_NoSuchPopup"));
    Run(0.1f);
    EXPECT_TRUE(UI->Root().Children().empty());
    ExpectMissing("UI_NoSuchPopup");
}

TEST_F(Popups, TheBackKeyLeavesOnePageAtATime) {
    AddLayouts(
        "t-page: Object\n  Button leave back=true\n"
        "t: popup\n  t-page first\n  t-page second\n  Button blocked back=true pressable=false\n");
    auto enter = [this](Object& page) {
        page.FindBelow("leave")->Get<Button>()->click = {this, [&page] { page.SetActive(false); }};
        return &page;
    };
    Object* drawer = enter(Make("t-page"));
    Object* window = &UI->ShowPopupNewUI("t")->object;
    Object *first = enter(*window->FindBelow("first")), *second = enter(*window->FindBelow("second"));
    Object* question = &UI->ShowPopupNewUI<UI_ConfirmPopup>()->object;
    for (Object* top : {question, second, first, window, drawer}) {
        EXPECT_TRUE(top->IsActive());
        UI->BackKey();
        EXPECT_FALSE(top->IsActive());
    }
    UI->BackKey();
    EXPECT_EQ(TextOf("contentText"), "게임을 종료하시겠습니까?");
}

TEST_F(Popups, OfTheSceneAreKeptAndAllLeaveWithIt) {
    auto kept = UI->ShowPopupUI<UI_ConfirmPopup>();
    EXPECT_EQ(UI->ShowPopupUI<UI_ConfirmPopup>(), kept);
    EXPECT_EQ(UI->GetStackCount(), 1);
    UI->BackKey();
    Run(0.1f);
    UI->ShowPopupNewUI<UI_ConfirmPopup>();
    EXPECT_EQ(UI->ShowPopupUI<UI_ConfirmPopup>(), kept);
    EXPECT_EQ(kept->canvas->order, 12);

    Enter(Scenes::stage);
    EXPECT_EQ(UI->GetStackCount(), 0);
    EXPECT_EQ(UI->ShowPopupNewUI<UI_ConfirmPopup>()->canvas->order, 11);
}

TEST_F(Popups, AnAnsweredQuestionClosesItselfAndNothingElse) {
    auto below = UI->ShowPopupNewUI<UI_ConfirmPopup>();
    UI->ShowPopupNewUI<UI_ConfirmPopup>()->OnConfirmAction = {this, [] { UI->ClosePopupUI(); }};
    Tap("confirmButton");
    EXPECT_EQ(UI->Top(), below);

    below->OnConfirmAction = {this, [this] { Warn(); }};
    Tap("confirmButton");
    EXPECT_FALSE(below->IsActive());
    EXPECT_EQ(UI->GetStackCount(), 1);
}

TEST_F(Popups, TheGameQuitsOnlyWhenItIsSaved) {
    Later<bool> save;
    Above::SaveBeforeQuit = {this, [&] { return save = {}; }};
    Enter(Scenes::stage);
    for (bool succeeds : {false, true}) {
        UI->BackKey();
        EXPECT_EQ(TextOf("contentText"), "게임을 종료하시겠습니까?");
        Tap("confirmButton");
        UI->BackKey();
        EXPECT_TRUE(UI->IsLoading());
        EXPECT_EQ(UI->GetStackCount(), 0);
        save.Set(succeeds);
        EXPECT_FALSE(UI->IsLoading());
        EXPECT_EQ(Game::isQuitting, succeeds);
        EXPECT_EQ(TextOf("alarmText"), "데이터 저장에 실패했습니다. 다시 시도해 주세요.");
    }

    Game::isQuitting = false;
    Enter(Scenes::login);
    UI->BackKey();
    Tap("confirmButton");
    EXPECT_TRUE(Game::isQuitting);
}

TEST_F(Popups, WhileTheGameWaitsOnlyItsOwnQuestionsTakeATouch) {
    int purchases = 0;
    auto shop = UI->ShowPopupNewUI<UI_ConfirmPopup>();
    Run(0.5f);
    shop->IsNoCloseConfirm = true;
    shop->OnConfirmAction = {this, [&] {
        ++purchases;
        UI->SetLoadingIcon(true);
    }};
    auto buy = [point = Screen::RectOf(shop->confirmButton->object).Center()] {
        Screen::PointerDown(point);
        Screen::PointerUp(point);
    };
    buy();
    buy();
    EXPECT_EQ(purchases, 1);

    Warn();
    Tap("confirmButton");
    EXPECT_EQ(confirmed, 1);
    UI->AlertUI().OpenWarningUI("알림", "늦어지고 있습니다.");
    Tap("_customButton");
    buy();
    EXPECT_EQ(purchases, 1);

    UI->SetLoadingIcon(false);
    Run(0.5f);
    buy();
    EXPECT_EQ(purchases, 2);
    Enter(Scenes::stage);
    EXPECT_FALSE(UI->IsLoading()) << "whoever was to hide it has gone with the scene";
}

TEST_F(Popups, AQuickFingerMeetsNothingThatItHasNotSeen) {
    int purchases = 0;
    for (int windows = 0; windows < 3; ++windows)
        UI->ShowPopupNewUI<UI_ConfirmPopup>()->OnConfirmAction = {this, [&] { ++purchases; }};
    Run(0.5f);
    auto& top = *UI->Top()->object.Get<UI_ConfirmPopup>();
    Vec2 buy = Screen::RectOf(top.confirmButton->object).Center();
    Vec2 refuse = Screen::RectOf(top.cancleButton->object).Center();
    auto tap = [](Vec2 point) {
        Screen::PointerDown(point);
        Screen::PointerUp(point);
    };
    tap(buy);
    for (int taps = 0; taps < 4; ++taps, Run(0.15f)) tap(buy);
    EXPECT_EQ(purchases, 1) << "who taps on means the first";
    tap(refuse);
    EXPECT_EQ(UI->GetStackCount(), 1) << "elsewhere a quick finger is heard";
    tap(buy);
    EXPECT_EQ(purchases, 2);

    UI->ShowPopupNewUI<UI_ConfirmPopup>();
    Run(0.2f);
    tap(refuse);
    Screen::PressBack();
    Run(0.05f);
    EXPECT_EQ(UI->GetStackCount(), 1) << "a new window is looked at first";
    Run(0.1f);
    tap(refuse);
    EXPECT_EQ(UI->GetStackCount(), 0) << "an early tap delays no later one";
}

TEST_F(Popups, AWarningCannotBeDodged) {
    Warn();
    Run(20);
    EXPECT_EQ(TextOf("contentText"), "끊겼습니다.");
    UI->BackKey();
    EXPECT_EQ(confirmed, 1);

    Warn(true);
    Run(2.5f);
    EXPECT_EQ(WithoutTags(TextOf("contentText")), "끊겼습니다.\n(7초 후 자동 확인)");
    UI->ShowPopupNewUI<UI_ConfirmPopup>();
    Run(8);
    EXPECT_EQ(confirmed, 2);
    EXPECT_EQ(UI->GetStackCount(), 1);
}

TEST_F(Popups, ScenesChangeOneAtATimeAndTheTitleWins) {
    UI->ChangeScene(Scenes::loading);
    UI->ChangeScene(Scenes::stage);
    Run(0.2f);
    EXPECT_EQ(Game::scene, "");
    Run(1);
    EXPECT_EQ(Game::scene, Scenes::loading);
    EXPECT_EQ(UI->FadeUI().object.alpha, 0);

    leadsToTitle = true;
    Warn();
    Enter(Scenes::stage);  // the warning goes down with the loading scene
    EXPECT_EQ(Game::scene, Scenes::login);

    Enter(Scenes::stage);
    Warn();
    Warn();
    Warn();
    UI->BackKey();
    while (Game::scene != Scenes::login) Game::Frame(0.02f);
    Ref<Object> title = &SceneRoot();
    Run(2);
    EXPECT_TRUE(title) << "the title was loaded again";
}

TEST_F(Popups, AnErrorStopsPlayReportsAndLeadsToTheTitle) {
    string told;
    Above::StopUpdate = {this, [&] { told += "stop "; }};
    Above::SendBugReport = {this, [&](string_view, string_view function, string_view detail) {
        told += Text("{0} {1} ", function, detail);
    }};
    UI->FadeUI().SetFadeImmediately(FadeUI::FadeType::ChangeToBlack);
    UI->AlertUI().OpenErrorUI("Shop", "Buy", "first");
    EXPECT_TRUE(Screen::Visible().back()->IsWithin(UI->AlertUI().object)) << "it lies in the dark";
    UI->AlertUI().OpenErrorUI("Login", "Send", "password=1234");
    UI->AlertUI().OpenWarningUI("알림", "늦은 경고");
    EXPECT_EQ(told, "stop Buy first stop Send password=*** ");
    EXPECT_EQ(TextOf("_alertTitleText"), "에러 발생!");
    Tap("_openDetailInfoButton");
    EXPECT_EQ(TextOf("_errorDetailText"), "Login : Send\npassword=***");
    UI->BackKey();
    Run(1);
    EXPECT_EQ(Game::scene, Scenes::login);

    UI->AlertUI().OpenAlertUI("알림", "안내");
    EXPECT_FALSE(Find("_openDetailInfoButton") || Find("_errorDetailText"));
}

TEST_F(Popups, ALoginPanelStaysOutOfSightUntilItIsReady) {
    auto panel = UI->OpenUI<TestPanel>(SceneRoot());
    EXPECT_FALSE(UI->IsLoading());
    Tap("_customButton");
    EXPECT_EQ(panel->tries, 2);
    EXPECT_TRUE(UI->IsLoading());
    EXPECT_EQ(panel->object.position.y, 3000);
    panel->ShowUI();
    EXPECT_FALSE(UI->IsLoading());
    Tap("exit");
    Run(0.1f);
    EXPECT_FALSE(panel);
}

TEST_F(Popups, TheWhiteFlashEndsOnce) {
    auto flash = UI->ShowPopupNewUI<UI_WhiteFadePopup>();
    flash->FadeIn(0.5f, {this, [this] { ++confirmed; }});
    Run(0.1f);
    UI->BackKey();
    EXPECT_TRUE(Find("fadePanel"));
    Run(1);
    EXPECT_FALSE(Find("fadePanel"));
    EXPECT_EQ(confirmed, 1);

    flash->FadeOut(0.5f, {flash, &UI_Popup::ClosePopupUI});
    Warn();
    Run(1);
    EXPECT_FALSE(flash) << "under the warning the screen stays white for ever";
}

using Toasts = Screens;

TEST_F(Toasts, ANewOneTakesThePlaceOfTheLast) {
    auto& alarms = *AlarmManager::instance;
    alarms.ShowAnnounce("하나", AnnounceType::Reward);
    Run(3);
    UI->ShowPopupNewUI<UI_ConfirmPopup>();
    alarms.ShowAnnounce("둘", AnnounceType::Warning);
    alarms.ShowCombatAnnounce("5만", AnnounceType::Warning);
    Time::scale = 2;
    Run(3);
    EXPECT_EQ(alarms._nowAlarm->canvas->order, 13);
    EXPECT_EQ(alarms._nowCombatAlarm->alarmText->text, "전투력 하락");
    Run(0.5f);
    EXPECT_FALSE(Find("_nowCombatAlarm"));
    EXPECT_EQ(TextOf("alarmText"), "둘");
    Run(0.2f);
    EXPECT_FALSE(Find("alarmText"));
}

TEST_F(Toasts, HideNeitherTitleNorControlsNorEachOther) {
    auto& alarms = *AlarmManager::instance;
    auto& banner = *NotificationManager::instance->_banner;
    for (string look : {"300", "500", "600", "700", "800", "956", "340 frame=fanfare"}) {
        SCOPED_TRACE(look);
        AddLayouts(Text("t: dialog height={0}\n  board titleText\n  Object contents grow=1\n", look));
        Announce("둘");
        alarms.ShowCombatAnnounce("5만", AnnounceType::Normal);
        alarms.ShowNotice("소식");
        NotificationManager::instance->ShowAnnounce("한 줄\n두 줄");
        UI->ShowPopupNewUI("t");
        Run(0.5f);
        auto hides = [](Toast& toast, Object& other) {
            Rect own = Screen::RectOf(toast.object), below = Screen::RectOf(other);
            EXPECT_TRUE(own.x >= 0 && own.y >= 0 && own.y + own.height <= Screen::size.y);
            Rect common = own.Within(below);
            return common.width > 0 && common.height > 0;
        };
        Object &title = *Find("titleText"), &contents = *Find("contents");
        EXPECT_FALSE(hides(*alarms._nowAlarm, title) || hides(*alarms._nowAlarm, contents));
        EXPECT_FALSE(hides(*alarms._noticeAlarm, title) || hides(*alarms._noticeAlarm, contents));
        EXPECT_FALSE(hides(*alarms._noticeAlarm, alarms._nowCombatAlarm->object));
        EXPECT_FALSE(hides(banner, title) || hides(banner, contents));
        EXPECT_LT(banner.canvas->order, alarms._nowAlarm->canvas->order);
        UI->CloseAllPopupUI();
    }
}

TEST_F(Toasts, NoticesAndBannersWaitTheirTurn) {
    for (auto text : {"1", "2", "3"}) AlarmManager::instance->ShowNotice(text);
    for (auto text : {"1", "2", "3"}) {
        Run(7.5f);
        EXPECT_EQ(TextOf("alarmText"), text);
        Run(0.25f);
    }
    NotificationManager::instance->ShowAnnounce("점검\\n안내");
    NotificationManager::instance->ShowServerUserNotification("우편");
    Run(16.5f);
    EXPECT_EQ(TextOf("alarmText"), "점검\n안내");
    Run(6.5f);
    EXPECT_EQ(TextOf("alarmText"), "우편");
    Run(0.7f);
    EXPECT_FALSE(Find("alarmText"));
    NotificationManager::instance->_banner->ShowNotification("바로", 60, AnnounceType::Normal);
    Run(2.6f);
    EXPECT_EQ(TextOf("alarmText"), "바로");
    Run(0.3f);
    EXPECT_FALSE(Find("alarmText"));
}

TEST_F(Toasts, TheSimpleOnesShowTogetherAndLeaveNothing) {
    auto& manager = *AnnounceManager::instance;
    for (auto text : {"1", "2"}) {
        manager.ShowAnnounce(text, AnnounceType::Reward);
        Run(0.8f);
    }
    for (size_t left : {2, 1, 0}) {
        EXPECT_EQ(manager.object.Children().size(), left);
        Run(0.7f);
    }
}

TEST_F(Toasts, OneCanBeSteeredByHandAndTheNextTextUndoesThat) {
    Toast& toast = *AlarmManager::instance->_nowAlarm;
    Announce("하나");
    toast.Respawned();
    Run(5);
    EXPECT_TRUE(toast.IsActive() && toast.object.alpha == 1 && toast.object.position.y == 0);
    toast.MoveUp(60, 80);
    toast.MinusSortOrder();
    Run(0.4f);
    EXPECT_EQ(Text("{0} {1}", toast.object.position.y, toast.canvas->order), Text("{0} 10", 60.f));
    toast.SetSizeZero();
    Announce("둘");
    Run(0.4f);
    EXPECT_TRUE(toast.object.scale.x == 1 && toast.object.position.y == 30 && toast.canvas->order == 12);
}
