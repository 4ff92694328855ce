/*
 * Drives the interface as a player would, with pointer, wheel, keys and typing, and checks what
 * the widgets tell. Each test builds a scene from layout text, finds its parts by name and lets
 * their events append words to one string. Told returns that string and empties it, so an
 * expectation covers just what came since the one before, and the order of the calls matters.
 */
#include "tests/support/Running.h"

class Touches : public Running {
protected:
    // The name must be in the scene and carry a T, since both pointers are followed unchecked.
    template <class T> static T& Part(string_view name) { return *Find(name)->Get<T>(); }
    static Vec2 MiddleOf(string_view name) { return Screen::RectOf(*Find(name)).Center(); }
    static void Drag(Vec2 from, Vec2 by, float restAtEnd = 0.5f) {
        Screen::PointerDown(from);
        // Eighths are exact in a float, so the eighth move lands on the full distance. A frame
        // after each move gives the drag a speed.
        for (float way = 0.125f; way <= 1; way += 0.125f) {
            Screen::PointerMove(from + by * way);
            Game::Frame(1 / 60.f);
        }
        // Resting lets that speed die away before the finger lifts. With 0 the release comes in
        // full motion and flings a list.
        if (restAtEnd > 0) Run(restAtEnd);
        Screen::PointerUp(from + by);
    }
    void Listen(Button& button) {
        button.press = {this, [this] { told += "press "; }};
        button.release = {this, [this] { told += "release "; }};
        button.click = {this, [this] { told += "click "; }};
    }
    string Told() { return std::exchange(told, {}); }
    string told;
};

// The middle of the screen is asked each time. Button a lies there, and the case's text is put
// after it, so it is drawn above.
TEST_F(Touches, TheTopmostTakesTheTouch) {
    struct {
        // With x=60 a width of 100 covers 10 to 110 from the middle and misses it; reach=16 or
        // scale=2 brings it in. The bar 400 by 20 at y=150, turned by 90 degrees, spans -50 to 350
        // and covers it. A child 400 wide would too, but its clipping parent spans only 75 to 125.
        const char *above, *taker;
    } cases[] = {
        {"Label b \"글\" width=300 height=300", "a"},
        {"Object b frame=plate width=300 height=300", "b"},
        {"Object b frame=plate width=300 height=300 touch=pass|  Button c width=99 height=99", "a"},
        {"Image b width=300 height=300 touch=block", "b"},
        {"Object b dim=00000080 width=10 height=10 left=0", "b"},
        {"Button b width=300 height=300|  Object c frame=plate width=50 height=50", "b"},
        {"Button b width=300 height=300 alpha=0", "a"},
        {"Button b width=300 height=300 scale=0", "a"},
        {"Button b width=300 height=300|  + Canvas order=-1", "a"},
        {"Button b width=9 height=9|  + Canvas order=2|Button c width=9 height=9|  + Canvas order=1", "b"},
        {"Button b width=100 height=100 x=60", "a"},
        {"Button b width=100 height=100 x=60 reach=16", "b"},
        {"Button b width=100 height=100 x=60 scale=2", "b"},
        {"Button b width=400 height=20 y=150 rotation=90", "b"},
        {"Object b clip=true width=50 height=50 x=100|  Button c width=400 height=400", "a"},
    };
    // The two sizes differ in scale and in shape, and neither may change who takes the touch.
    for (Vec2 size : {Vec2{1920, 1080}, Vec2{1200, 540}})
        for (auto& [above, expected] : cases) {
            Screen::size = size;
            Object& all = MakeFrom("t: Canvas\n  Button a width=200 height=200\n  " + Replace(above, "|", "\n  "));
            Object* taker = Screen::ObjectAt(size * 0.5f);
            EXPECT_EQ(taker ? taker->name : "", expected) << above;
            // Otherwise this scene would still lie on the screen and could take the touch of the
            // next case.
            all.SetActive(false);
        }
}

TEST_F(Touches, EveryPressIsReleasedButOnlyAFingerThatStaysClicks) {
    MakeFrom("t: Canvas\n  Button a width=200 height=200");
    Button& button = Part<Button>("a");
    Listen(button);
    Vec2 middle = MiddleOf("a");
    Tap("a");
    EXPECT_EQ(Told(), "press release click ");
    // The button reaches 100 to each side of its middle: 50 stays on it and clicks, 300 leaves it
    // and does not.
    Drag(middle, {50, 0});
    EXPECT_EQ(Told(), "press release click ");
    Drag(middle, {300, 0});
    EXPECT_EQ(Told(), "press release ");

    Screen::PointerDown(middle);
    // Turned off between press and release, the button still tells the release, so no listener is
    // left holding, but there is no click.
    button.isPressable = false;
    Screen::PointerUp(middle);
    EXPECT_EQ(Told(), "press release ");
    Tap("a");
    EXPECT_EQ(Told(), "");

    button.isPressable = true;
    Screen::PointerDown(middle);
    // Once the button is gone, the release must find nobody: neither its event nor a crash may
    // follow.
    button.object.Destroy();
    Run(0.1f);
    Screen::PointerUp(middle);
    EXPECT_EQ(Told(), "press ");
}

TEST_F(Touches, WhatIsHiddenUnderTheFingerIsLetGo) {
    MakeFrom("t: Canvas flow=down\n  Button a height=99\n  Slider b knob=knob width=1000 height=99");
    Listen(Part<Button>("a"));
    Slider& slider = Part<Slider>("b");
    Screen::PointerDown(MiddleOf("a"));
    Find("a")->SetActive(false);
    // The release is told without the finger lifting.
    Run(0);
    EXPECT_EQ(Told(), "press release ");

    Vec2 middle = MiddleOf("b");
    Screen::PointerDown(middle);
    Screen::PointerMove(middle + Vec2{300, 0});
    slider.SetActive(false);
    // The slider took 0.5 + 300 / 1000 = 0.8 from the move. By now it is hidden, so this release
    // must not make it 0.9.
    Screen::PointerUp(middle + Vec2{400, 0});
    EXPECT_FLOAT_EQ(slider.value, 0.8f);
    EXPECT_EQ(Told(), "");
}

TEST_F(Touches, AListScrollsUnderItsButtonsAndRunsOnWhenFlung) {
    MakeFrom(
        "t: Canvas\n  Object list flow=down scroll=true width=400 height=400\n    Button a height=300\n"
        "    DragArea card height=300\n    Button rest[20] height=100");
    Box& list = Find("list")->box;
    Listen(Part<Button>("a"));
    // The list takes the finger over once it drags: the button is released without a click, and
    // the content moves by the finger's 160.
    Drag(MiddleOf("a"), {0, -160});
    Run(1);
    EXPECT_EQ(Told(), "press release ");
    EXPECT_NEAR(list.scrolled, 160, 0.01);

    DragArea& card = Part<DragArea>("card");
    card.beginDrag = {this, [this] { told += "begin "; }};
    card.endDrag = {this, [this](Pointer it) { told += Text("end {0}", it.position.y - it.start.y); }};
    // A DragArea keeps the drag to itself, so the list stays where it was.
    Drag(MiddleOf("card"), {0, -80});
    EXPECT_EQ(Told(), "begin end -80");
    EXPECT_NEAR(list.scrolled, 160, 0.01);

    Drag({960, 400}, {0, -160}, 0);
    Run(3);
    // The finger alone brings it to 160 + 160 = 320; the rest is the run after the fling.
    EXPECT_GT(list.scrolled, 500);
    Screen::Wheel({960, 540}, 1e6);
    // The content is 300 + 300 + 20 * 100 = 2600 high and the view 400, so 2200 is the end.
    EXPECT_EQ(list.scrolled, 2200);
}

class LongList : public Scroller {
public:
    Cells<Label> cells;
    // The name must match the row "Label cells[]" of the layout.
    void Bind(Binder& bind) override { bind("cells", cells); }
};
COMPONENT(LongList);

TEST_F(Touches, ALongListHasOnlyTheCellsInView) {
    MakeFrom("t: LongList flow=grid columns=2 gap=10 width=400 height=250\n  Label cells[] height=90");
    LongList& list = Part<LongList>("t");
    auto seen = [] {
        string texts;
        for (Object* object : Screen::Visible())
            if (Label* label = object->Get<Label>()) texts += label->text + " ";
        return texts;
    };
    list.Show(list.cells, 10001, [](Label& cell, int index) { cell.text = Text("{0}", index); });
    // A row takes 90 and a gap of 10, so a height of 250 touches three rows of two.
    EXPECT_EQ(seen(), "0 1 2 3 4 5 ");
    Drag(MiddleOf("t"), {0, -400});
    EXPECT_EQ(seen(), "8 9 10 11 12 13 ");
    list.JumpTo(5001);
    // Cell 5001 is the second of its row, and the jump puts the whole row on top.
    EXPECT_EQ(seen(), "5000 5001 5002 5003 5004 5005 ");
    // An endless scroll is brought back to the end: 5001 rows take 500090, less 250 is 499840,
    // which lies in the row of 9996.
    list.object.box.scrolled = INFINITY;
    EXPECT_EQ(seen(), "9996 9997 9998 9999 10000 ");
    // Cells are used again while scrolling, so their number follows the view and not the 10001
    // entries.
    EXPECT_LE(list.object.Children().size(), 8);

    for (auto [count, expected] : {std::pair(3, "0 1 2 "), {0, ""}, {100, "0 1 2 3 4 5 "}}) {
        list.Refresh(count);
        EXPECT_EQ(seen(), expected);
    }
    list.JumpTo(50);
    // A new Show starts from the top again and fills the cells anew, although the list stood at
    // 50.
    list.Show(list.cells, 100, [](Label& cell, int index) { cell.text = Text("{0}", -index); });
    EXPECT_EQ(seen(), "0 -1 -2 -3 -4 -5 ");
}

TEST_F(Touches, OfAGroupOneToggleIsOn) {
    MakeFrom(
        "t: Canvas flow=down\n  Toggle alone height=99\n  ToggleGroup tabs flow=down\n"
        "    Toggle a height=99 on=true\n    Toggle b height=99");
    Part<Toggle>("alone").changed = {this, [this](bool on) { told += on ? "on " : "off "; }};
    Part<Toggle>("a").changed = {this, [this](bool on) { told += on ? "a-on " : "a-off "; }};
    Part<ToggleGroup>("tabs").changed = {this, [this](int number) { told += Text("{0} ", number); }};
    // The second tap on b tells nothing: the toggle that is on in a group cannot be tapped off,
    // while a lone one can.
    for (auto name : {"alone", "alone", "b", "b"}) Tap(name);
    EXPECT_EQ(Told(), "on off a-off 1 ");
    Part<ToggleGroup>("tabs").Choose(0);
    EXPECT_EQ(Told(), "a-on 0 ");
    EXPECT_FALSE(Part<Toggle>("b").isOn);
}

TEST_F(Touches, ASliderFollowsTheFingerWithinItsEnds) {
    MakeFrom("t: Slider knob=knob width=440 height=96 padding=20,0 min=1 max=5 whole=true value=1");
    Slider& slider = Part<Slider>("t");
    slider.changed = {this, [this](float value) { told += Text("{0} ", value); }};
    // Less the padding the track is 400 wide, 100 for each whole number. The press gives 3, the
    // moves 4 and 5, and what lies beyond the end tells nothing more.
    Drag(MiddleOf("t"), {800, 0});
    slider.SetValue(9);
    // 9 was held at 5 and so changed nothing; NaN falls back to the minimum, 1.
    slider.SetValue(NAN);
    EXPECT_EQ(Told(), "3 4 5 1 ");
}

TEST_F(Touches, AnInputTakesWhatIsTypedUpToItsLimit) {
    MakeFrom("t: Canvas flow=down\n  Input a height=99 limit=4 hint=\"별명 입력\"\n  Input b height=99 readOnly=true");
    Input& input = Part<Input>("a");
    input.endEdit = {this, [this](const string& text) { told += "end:" + text + " "; }};
    input.submit = {this, [this] { told += "submit "; }};
    Screen::Type("x");
    EXPECT_EQ(input.PlainText(), "별명 입력");
    Tap("a");
    // The backspace takes 나, and the broken bytes and the tab are dropped. The limit counts an
    // emoji as two: 1 + 2 + 1 = 4, so the second one and b no longer fit.
    Screen::Type("가나\b\x80\xEA\xB0\t😀a😀b\n");
    EXPECT_EQ(Told(), "end:가😀a submit ");

    Tap("a");
    Screen::Type("\b\b");
    input.Compose("닭");
    input.isMasked = true;
    EXPECT_EQ(input.PlainText(), "**");
    // Leaving the field takes the unfinished syllable into the text and ends the edit, but does
    // not submit.
    Tap("b");
    Screen::Type("x");
    EXPECT_EQ(Told(), "end:가닭 ");
    EXPECT_EQ(TextOf("b"), "");
}

TEST_F(Touches, ADropdownOpensAboveEverythingAndCloses) {
    MakeFrom("t: Canvas order=900\n  Dropdown a options=전체,길드 width=200 height=90 bottom=0");
    Part<Dropdown>("a").changed = {this, [this](int value) { told += Text("{0} ", value); }};
    Tap("a");
    Tap("option");
    EXPECT_EQ(Told(), "1 ");
    EXPECT_EQ(Part<Label>("a").PlainText(), "길드");
    Tap("a");
    // A press without movement outside the options closes them and tells no choice.
    Drag({10, 10}, {});
    EXPECT_FALSE(Find("option"));
    Tap("a");
    // The open options must go with their owner, or they would stay on the screen without one.
    Find("a")->Destroy();
    Run(0);
    EXPECT_FALSE(Find("option"));
    EXPECT_EQ(Told(), "");
}

TEST_F(Touches, TheBackKeyClosesADropdownFirst) {
    MakeFrom("t: Canvas\n  Dropdown a options=전체,길드 width=200 height=90");
    Screen::OnBack = {this, [this] { told += "back "; }};
    Tap("a");
    // The first press only closes the options; the second finds none open and reaches OnBack.
    for (string_view expected : {"", "back "}) {
        Screen::PressBack();
        Run(0.1f);
        EXPECT_FALSE(Find("option"));
        EXPECT_EQ(Told(), expected);
    }
}

TEST_F(Touches, TheBackKeyWaitsForAFixedStepUnlessTimeStandsStill) {
    Screen::OnBack = {this, [this] { told += "back "; }};
    Screen::PressBack();
    Game::Frame(Time::fixedStep / 4);
    EXPECT_EQ(Told(), "");
    // Three steps fit into this frame, yet one press is told once.
    Game::Frame(Time::fixedStep * 3);
    EXPECT_EQ(Told(), "back ");
    // Without game time no fixed step comes, so the press has to be told without one, or a paused
    // game could not be left.
    Time::scale = 0;
    Screen::PressBack();
    Run(1);
    EXPECT_EQ(Told(), "back ");
}
