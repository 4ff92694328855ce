/*
 * Builds small layouts, touches them like a player and checks what the widgets show and whom they
 * tell. The Widgets fixture is also the item catalog that the widgets ask, so a test decides
 * through isOpen whether content is locked. Show makes a layout and returns the widget under test,
 * callbacks write into told, and Run or Game::Frame lets animations pass. Comparing told as one
 * string checks the order and the number of calls together.
 */
#include "core/dormant/ToggleSelect.h"
#include "core/dormant/UI_EquipStatOptionRandomItem.h"
#include "core/dormant/UI_ItemGetPopup.h"
#include "core/dormant/UI_StatTextObj.h"
#include "core/dormant/UI_WebViewButton.h"
#include "core/ui/ContentLock.h"
#include "core/ui/SafeArea.h"
#include "core/ui/UIManager.h"
#include "core/ui/items/UI_ItemInfoPopup.h"
#include "core/ui/items/UI_ItemItem.h"
#include "core/ui/items/UI_RewardItem.h"
#include "core/ui/items/UI_StarCountItem.h"
#include "core/ui/widgets/EnchantButton.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/ui/widgets/ToggleMove.h"
#include "core/ui/widgets/UIImageAnimation.h"
#include "core/ui/widgets/UI_DragImage.h"
#include "core/ui/widgets/UI_MenuButton.h"
#include "engine/draw/atlas.h"
#include "engine/ui/screen.h"
#include "engine/world/camera.h"
#include "tests/core/Screens.h"

using Define::ItemType;

class Widgets : public Screens, public Catalog {
protected:
    // The fixture takes the place of the global catalog and puts the former one back at its end;
    // otherwise the pointer would outlive the fixture.
    Widgets() : _real(std::exchange(catalog, this)) {}
    ~Widgets() override { catalog = _real; }

    // The parts go under a screen named t, so their lines start with two spaces and end with a
    // line break. They must contain a T, as the result is dereferenced.
    template <class T> T& Show(const string& parts) {
        AddLayouts("t: screen\n" + parts);
        return *Make("t").GetBelow<T>();
    }

    // One item for each kind that is drawn differently; any other id, such as the 77 used below,
    // is unknown.
    std::optional<Item> FindItem(int itemID) const override {
        switch (itemID) {
            case 3: return Item{3, "철검", "무겁다.", "C", ItemType::Equipment, Define::EnumEquipmentType::Weapon, 3};
            case 901: return Item{901, "관우", "", "S", ItemType::Partner};
            case 9506: return Item{9506, "증서", "", "A", ItemType::Goods};
            case 10012: return Item{10012, "장수패", "", "B", ItemType::PartnerRandom};
            case 30101: return Item{30101, "협객", "", "B", ItemType::Costume};
            case 50004: return Item{50004, "금창약", "", "C", ItemType::Skill};
            default: return {};
        }
    }
    double OwnedCount(const Item&) const override { return 15000; }
    bool GetIsConditionOK(ContentLockType) const override { return isOpen; }
    string GetConditionString(ContentLockType content) const override { return ToText(content) + " 잠김"; }
    // Tied to the same switch as the locks: opening the content also makes the player no beginner.
    bool IsBeginner() const override { return !isOpen; }

    bool isOpen = false;
    string told;

private:
    const Catalog* _real;
};

TEST_F(Widgets, ACellShowsEachKindAndKeepsNothingOfTheLast) {
    // Two pictures under one name are what the partner 901 needs to be animated; both borrow the
    // white sprite.
    Files::Write(folder + "/sheet.json",
                 R"({"pages": [], "sprites": {"901_IDLE/0": {"same": "white"}, "901_IDLE/1": {"same": "white"}}})");
    Atlas::Add(folder + "/sheet.json");
    auto& cell = Show<UI_RewardItem>("  UI_RewardItem\n");
    // Each text holds the frame, the picture's name up to the slash, its rotation and a star for
    // each one lit. The order matters, since one cell is used throughout: the weapon's tilt and
    // three stars must be gone when 901 follows. The unknown 77 leaves the frame and picture of
    // 50004 in place.
    const std::pair<int, const char*> cases[] = {
        {3, "Frame_C 3 -45 ***"},      {901, "Frame_S 901_IDLE 0 "},     {9506, "Frame_A 9504 0 "},
        {10012, "Frame_B 10012 0 "},   {30101, "Frame_B 30101_Slot 0 "}, {50004, "SkillFrame01 50004 0 "},
        {77, "SkillFrame01 50004 0 "},
    };
    for (auto [itemID, shown] : cases) {
        cell.SetItem(itemID, itemID);
        Run(0.1f);
        string stars;
        for (auto& star : cell._itemStarCountItem->starList) stars += star->IsActive() ? "*" : "";
        EXPECT_EQ(Text("{0} {1} {2} {3}", cell.object.box.frame.name, Split(cell._itemImage->sprite.name, '/')[0],
                       int(cell._itemImage->object.rotation), stars),
                  shown);
    }
    // The count is set even for the unknown item.
    EXPECT_EQ(cell._itemCountText->text, "77");

    cell.SetItem(901, 1);
    Sprite first = cell._itemImage->sprite;
    // One frame lasting as long as one picture moves the animation on to the other.
    Game::Frame(1 / cell._animationImage->framesPerSecond);
    EXPECT_NE(cell._itemImage->sprite, first);
}

TEST_F(Widgets, ATouchOnACellDescribesItsItem) {
    auto& cell = Show<UI_ItemItem>("  UI_ItemItem cell\n");
    cell.SetItem(10012, 1);
    // The same item appears under its own number in a UI_RewardItem, but here with picture 10006
    // and a short text.
    EXPECT_EQ(cell._itemImage->sprite.name + cell._itemSubText->text, "10006촉");
    cell.SetItem(3, 1);
    // The text of the item before must not stay behind on a cell that is used again.
    EXPECT_EQ(cell._itemSubText->text, "");
    EXPECT_FALSE(cell._itemStarCountItem->IsActive());
    Tap("cell");
    EXPECT_EQ(TextOf("itemName") + TextOf("detailText") + TextOf("countText"), "철검무겁다.보유 : 1.50만");
    Tap("closeButton");
    EXPECT_EQ(UI->GetStackCount(), 0);
}

TEST_F(Widgets, TheCountPickerStaysWithinWhatIsPossible) {
    // With at most five, Minus gives 1, Plus 2, Max 5, another Plus stays at 5, Minus gives 4 and
    // Min 1. With nothing possible the count is 0 throughout, and 0 is also what confirming hands
    // over.
    for (auto [most, counts] : {std::pair{5, "1 2 5 5 4 1 =1"}, {0, "0 0 0 0 0 0 =0"}}) {
        auto picker = UI->ShowPopupNewUI<UI_ItemGetPopup>();
        picker->SetMaxCount(most);
        picker->OnGetCount = {this, [this](int64_t count) { told += Text("={0}", count); }};
        for (auto button : {"Minus", "Plus", "Max", "Plus", "Minus", "Min"}) {
            Tap(Text("sweep{0}Button", button));
            told += TextOf("enterCountButtonText") + " ";
        }
        Tap("sweepConfirmButton");
        EXPECT_EQ(std::exchange(told, ""), counts);
    }
}

TEST_F(Widgets, ALockedButtonTellsWhyUntilItsContentOpens) {
    auto& button = Show<UI_MenuButton>("  UI_MenuButton menu\n  Object gone left=0 width=9\n    lock content=DG02\n");
    button.OnButton += {this, [this] { told += "open"; }};
    button.SetContentLock(ContentLockType::PassMenu);
    // A locked object that is destroyed must not trouble the later check of all locked content.
    Find("gone")->Destroy();
    Tap("menu");
    Run(0.1f);
    // The lock's reason is shown, and told is still empty because the button's own action was not
    // called.
    EXPECT_EQ(TextOf("alarmText") + told, "PassMenu 잠김");

    isOpen = true;
    // The lock button is gone once this check has run after the condition changed.
    ContentLockManager::instance->CheckContentObjects();
    EXPECT_FALSE(Find("_contentLockButton"));
    Tap("menu");
    EXPECT_EQ(told, "open");
}

TEST_F(Widgets, TheGuideIsForBeginnersWhoLostToABossAndWantIt) {
    bool isDue = false;
    UI->OnGuideDue += {this, [&] { isDue = true; }};
    // Clears the flag as it reads it, so each call answers for itself.
    auto opens = [&](StageType running) {
        UI->OpenGuidePopup(running);
        return std::exchange(isDue, false);
    };
    UI->ShowPopupNewUI<UI_ItemGetPopup>();
    EXPECT_TRUE(opens(StageType::Boss) && UI->ClosePopupUI()) << "also over an open window";
    EXPECT_FALSE(opens(StageType::Normal));
    isOpen = true;
    EXPECT_FALSE(opens(StageType::Boss));
    // Being a beginner again leaves the preference as the one reason for the guide to stay away.
    isOpen = false;
    Prefs::SetInt("OpenGuide", 0);
    EXPECT_FALSE(opens(StageType::Boss));
}

TEST_F(Widgets, TabsTellOfEachButtonInOrder) {
    auto& tabs = Show<ToggleButton>("  tabs\n    tab first\n    tab second\n    tab\n");
    tabs.ToggleOnAction += {this, [this](int index, Button&) { told += Text("+{0}", index); }};
    tabs.ToggleOffAction += {this, [this](int index, Button&) { told += Text("-{0}", index); }};
    Tap("second");
    EXPECT_TRUE(Find("second")->Get<Button>()->isOn);
    Run(0.1f);
    EXPECT_LT(Find("second")->scale.x, 0.96f);
    Run(0.2f);
    EXPECT_FLOAT_EQ(Find("second")->scale.x, 1.05f);
    // No tab has index 7, so all three are told they are off, yet the index is kept. The chosen
    // tab drops from 1.05 to its plain size at once, without a frame passing.
    tabs.HandleToggle(7);
    EXPECT_EQ(Find("second")->scale.x, 1);
    EXPECT_EQ(told, "-0+1-2-0-1-2");
    EXPECT_EQ(tabs.GetNowToggleIndex(), 7);
}

TEST_F(Widgets, ATabShowsItsPagesAndAnswersWhatItStandsFor) {
    // The pages lie under different parents and after the tabs, so their names have to be found
    // across the whole layout. One page serves both tabs and must stay visible through each
    // change.
    auto& tabs = Show<ToggleButton>(
        "  Object\n    tabs\n      tab ten value=10 page=first,both\n      tab hundred value=100 page=both,second\n"
        "  Object first\n  Object\n    Object both\n    Object second\n");
    EXPECT_EQ(tabs.Value<int>(), 10) << "before any is chosen";
    for (int value : {100, 10}) {
        tabs.Choose(value);
        EXPECT_EQ(tabs.Value<int>(), value);
        // Find does not return hidden objects, so its result tells whether the page is shown.
        EXPECT_EQ(bool(Find("first")), value == 10);
        EXPECT_TRUE(Find("both"));
        EXPECT_EQ(bool(Find("second")), value == 100);
    }
    // A page name that nothing bears fails while the layout is built, not at the first touch.
    EXPECT_THROW(Show<ToggleButton>("  tabs\n    tab page=frist\n"), std::exception);
}

TEST_F(Widgets, ALockedTabIsNotChosen) {
    auto& tabs = Show<ToggleButton>("  tabs\n    tab\n    tab locked\n      lock content=DG02\n");
    tabs.HandleToggle(0);
    Tap("locked");
    EXPECT_EQ(tabs.GetNowToggleIndex(), 0);
    EXPECT_EQ(TextOf("alarmText"), "DG02 잠김");
    // Unlike the menu button above, the tab needs no CheckContentObjects here: the touch itself
    // finds the lock open.
    isOpen = true;
    Tap("locked");
    EXPECT_EQ(tabs.GetNowToggleIndex(), 1);
}

TEST_F(Widgets, AHeldButtonRepeatsAtOnePaceAndAlwaysGrowsBack) {
    auto& button = Show<EnchantButton>("  EnchantButton\n");
    int steps = 0;
    button.EnchantEndAction = {this, [&] { ++steps; }};
    button.CheckPossibleEnchant = [&] { return steps < 8; };
    // Pressing again right after letting go must not leave two repetitions running, which would
    // take more than the five steps expected below.
    button.press();
    button.release();
    button.press();
    Run(0.38f);
    EXPECT_EQ(steps, 5);
    EXPECT_FLOAT_EQ(button.object.scale.x, 0.9f);
    Run(1);
    // The eighth step makes CheckPossibleEnchant refuse, which ends the repetition and restores
    // the size although the button was not released.
    EXPECT_EQ(steps, 8);
    EXPECT_EQ(button.object.scale.x, 1);
}

TEST_F(Widgets, AButtonThatIsHeldWhenTheGameEndsTellsNobody) {
    auto& button = Show<EnchantButton>("  EnchantButton\n");
    button.HoldEndAction = {this, [this] { told += "end"; }};
    button.press();
    Game::Close();
    EXPECT_EQ(told, "");
}

TEST_F(Widgets, TheSlidingSwitchTellsBeforeItHasArrived) {
    auto& toggle = Show<ToggleMove>("  ToggleMove offX=100\n");
    // Notes where originalObj stands at the moment of the call, which pins how far the slide has
    // come when listeners hear of it.
    toggle.ToggleDamageView += {this, [&] { told += Text("{0}", int(toggle.originalObj->position.x)); }};
    toggle.SetInitState();
    toggle.Toggle(true);
    Run(0.35f);
    EXPECT_EQ(told, "100");
    EXPECT_EQ(toggle.othersObj->position.x - toggle.originalObj->position.x, 100);
}

TEST_F(Widgets, RowsShowWhatTheyAreGiven) {
    auto& stat = Show<UI_StatTextObj>("  UI_StatTextObj\n  UI_EquipStatOptionRandomItem\n  UI_WebViewButton\n");
    // The value comes before its type, and the text is expected after Refresh, when 0.055 can be
    // written as a percentage.
    stat.SetValue(0.055);
    stat.SetStatType(Define::StatType::CriticalPer);
    stat.Refresh();
    Object::FindAny<UI_EquipStatOptionRandomItem>()->SetText("1%");
    EXPECT_EQ(TextOf("nameText") + TextOf("valueText") + TextOf("_text"), "치명타 확률5.50%1%");
    EXPECT_FALSE(Object::FindAny<UI_WebViewButton>()->url.empty());
}

// The names must match those in the layout; absent matches nothing there, which Bind has to bear.
ENUM(Parts, plate, caption, absent);

TEST_F(Widgets, PartsAreBoundByNameAndHandOnTheirTouches) {
    auto& screen = Show<UI_Base>("  UI_Base\n    Object plate width=200 height=200\n      Label caption\n");
    screen.Bind<Object, Parts>();
    screen.Bind<Label, Parts>();
    // An entry is found under the type it was bound as: plate is no Label, and no Button was bound
    // at all.
    EXPECT_TRUE(screen.GetText(int(Parts::caption)) && !screen.GetText(int(Parts::plate)) && !screen.GetButton(0));
    // The extra parentheses keep the macro from splitting its argument at the comma.
    EXPECT_THROW((screen.Bind<Label, Parts>()), std::logic_error);
    using enum Define::UIEvent;
    // Click is bound twice but told once, so a later binding replaces the earlier one for the same
    // event.
    for (auto type : {Click, Down, Up, Click})
        Extension::BindEvent(*screen.GetObject(0), {this, [this, type] { told += ToText(type); }}, type);
    Tap("plate");
    EXPECT_EQ(told, "DownUpClick");
}

TEST_F(Widgets, TheHandleActsOnceWhenItIsPulledFarEnough) {
    auto& handle = Show<UI_DragImage>("  UI_DragImage width=100 height=100\n");
    handle.OnEndDragAction += {this, [this] { told += "!"; }};
    for (float way : {150, 400}) {
        Screen::PointerDown({960, 540});
        for (float lifted = 50; lifted <= way; lifted += 50) Screen::PointerMove({960, 540 - lifted});
        // Written before the release. After 150 the handle is still where it was pulled and
        // nothing was called; on the way to 400 the action has come already and the handle is back
        // at 0, and letting go adds no second call.
        told += Text("{0} ", int(handle.object.position.y));
        Screen::PointerUp({960, 540 - way});
        EXPECT_EQ(handle.object.position.y, 0);
    }
    EXPECT_EQ(told, "150 !0 ");
}

TEST_F(Widgets, PanelsBarsAndTheCameraKeepClearOfANotch) {
    // The screen's size and cutouts are global, so they are restored even if the test ends early.
    AtEnd end = [] {
        Screen::size = {1920, 1080};
        std::ranges::fill(Screen::cutouts, 0);
    };
    auto& camera = Show<Camera>(
        "  UISafeArea panel\n  screen\n    + LetterBoxSafeArea\n    Object leftBar\n    Object rightBar\n"
        "  Camera\n    + CameraSafeArea\n");
    Run(0.1f);
    Screen::size = {2400, 1080};
    Screen::cutouts[0] = 100;
    Screen::cutouts[1] = 40;
    Run(0.2f);
    Screen::Arrange();
    // The left cutout moves the panel to 100 and leaves it 2300 wide, up to the right edge. The 40
    // in the second entry takes nothing away, and the right bar has no width.
    EXPECT_EQ(PlaceOf(*Find("panel")), "100 0 2300 1080");
    EXPECT_EQ(PlaceOf(*Find("leftBar")), "0 0 100 1080");
    EXPECT_EQ(PlaceOf(*Find("rightBar")), "2400 0 0 1080");
    EXPECT_FLOAT_EQ(camera.viewport.width, 2300 / 2400.f);

    // From here on the panel no longer follows the screen: it keeps its edge at 100 of 2400 while
    // the camera goes back to the full width.
    Find("panel")->Get<SafeArea>()->RemoveEvent();
    Screen::cutouts[0] = 0;
    SafeAreaObserver::instance->SetResolution();
    Run(0.2f);
    EXPECT_EQ(Screen::size.y, 864);
    EXPECT_EQ(camera.viewport.width, 1);
    EXPECT_FLOAT_EQ(Find("panel")->box.axes[Box::Across].near.value, 100 / 2400.f);
}

TEST_F(Widgets, AButtonGivesWayAtAClickAndCanShowAMark) {
    auto& mark =
        Show<ToggleSelectImage>("  gold button\n    + ButtonScaleTween\n    icon mark\n      + ToggleSelectImage\n");
    Tap("button");
    Run(0.08f);
    EXPECT_LT(Find("button")->scale.x, 0.95f);
    Run(0.2f);
    EXPECT_EQ(Find("button")->scale.x, 1);
    mark.Toggle(false);
    EXPECT_FALSE(Find("mark"));
}

TEST_F(Widgets, TheStarsCanBeStretchedOverTheirFrameAndMoved) {
    auto& stars = Show<UI_StarCountItem>("  Object width=200 height=200\n    UI_StarCountItem\n");
    stars.SetScale(1);
    stars.SetPosY(20);
    Screen::Arrange();
    // A frame of 200 in the middle of 1920 by 1080 starts at 860, 440. Moving up by 20 makes it
    // 420, as places are counted from the top.
    EXPECT_EQ(PlaceOf(stars.object), "860 420 200 200");
}

// Counts its redraws, so that a part left out and a part drawn twice both show.
class Redrawn : public UI_Base {
public:
    int times = 0;
    void RefreshUI() override { ++times; }
};
COMPONENT(Redrawn);

TEST_F(Widgets, AllThatIsVisibleInPopupsIsRedrawnAtOnce) {
    AddLayouts("t: dialog\n  Redrawn\n  Redrawn active=false\n");
    // True includes the inactive part, which has to be found in order to prove that it was not
    // redrawn.
    auto parts = UI->ShowPopupNewUI("t")->object.GetAllBelow<Redrawn>(true);
    UI->AllResfresh();
    EXPECT_TRUE(parts.at(0)->times == 1 && parts.at(1)->times == 0);
}
