/*
 * Draws small scenes written as layout text into bitmaps and compares single pixels with expected
 * colours. Most tests hand a layout to a helper that builds the objects, rasterizes the screen and
 * hides the objects again; others drive the painter, the display or the text functions directly.
 * The screen size and the atlas are shared state, set up by the fixture, and objects left visible
 * would show in later shots. Positions are worked out from a screen of 1920 by 1080 units, so on
 * the small screen a pixel is ten units.
 */
#include <SDL.h>

#include "engine/draw/atlas.h"
#include "engine/draw/display.h"
#include "engine/draw/painter.h"
#include "engine/world/numbers.h"
#include "tests/support/Running.h"

// A screen of a tenth of the size, and an atlas of its own: a red frame of 10 around green, and a large chessboard.
class Pictures : public Running {
protected:
    // In the page the frame is 30 pixels for 300 units, so its red border is 100 units wide. The
    // slices of 110 cut one pixel inside the green. t-off is taken from the green alone, the
    // chessboard averages a middle grey, and t-other and t-run/10 name pictures that the index
    // lists after them or out of number order.
    Pictures() {
        Screen::size = {192, 108};
        Bitmap page(256, 128, {255, 0, 0, 255});
        for (int y = 0; y < 128; ++y)
            for (int x = 0; x < 256; ++x) {
                if (x >= 11 && x < 21 && y >= 11 && y < 21) page.At(x, y) = {0, 255, 0, 255};
                if (x >= 128) page.At(x, y) = (x + y) % 2 ? Pixel{255, 255, 255, 255} : Pixel{0, 0, 0, 255};
            }
        page.Save(folder + "/page.rgba");
        AddIndex(R"("t-other": {"same": "t-frame"}, "t-frame": {"page": 0, "rect": [1, 1, 30, 30], "size": [300, 300],
                                                                "bounds": [0, 0, 300, 300], "slice": [110, 110, 110, 110]},
            "t-off": {"page": 0, "rect": [14, 14, 4, 4], "size": [9, 9], "bounds": [0, 0, 9, 9]},
            "t-chess": {"page": 0, "rect": [128, 0, 128, 128], "size": [128, 128], "bounds": [0, 0, 128, 128]},
            "t-run/10": {"same": "t-frame"}, "t-run/2": {"same": "t-frame"}, "t-run/Head": {"same": "t-frame"})");
    }
    void AddIndex(const string& sprites) const {
        Files::Write(folder + "/index.json", R"({"pages": ["page.rgba"], "sprites": {)" + sprites + "}}");
        Atlas::Add(folder + "/index.json");
    }
    static Bitmap Shot() {
        Drawing drawing;
        Screen::Draw(drawing);
        return drawing.Rasterize();
    }
    static string Hex(Pixel pixel) { return Text("{0:02X}{1:02X}{2:02X}", pixel.r, pixel.g, pixel.b); }
    // A bar begins a new line already indented below t; two more spaces after it make a child of
    // the part before. The second layout lets parts use block as a kind of their own. The objects
    // are hidden after the shot, or they would cover those of the next case.
    Bitmap ShotOf(const string& parts) const {
        Object& all = MakeFrom("t: Object\n  " + Replace(parts, "|", "\n  ") + "\nblock: SpriteRenderer sprite=white");
        Bitmap shot = Shot();
        all.SetActive(false);
        return shot;
    }
    struct Case {
        const char *parts, *color;
        int x = 96, y = 54;
    };
    void Expect(std::initializer_list<Case> cases) const {
        for (auto& [parts, color, x, y] : cases) EXPECT_EQ(Hex(ShotOf(parts).At(x, y)), color) << parts;
    }
};

TEST_F(Pictures, CanvasesShowTheirParts) {
    // A width of 1800 starts at pixel 6, so its border ends at 16, between 14 and 18. Nested
    // alphas multiply: 0.5 * 0.5 * 255 is 64, or 40 in hex. A fill of 0.3 of 900 ends at 51 + 27 =
    // 78, and mirrored at 141 - 27 = 114. Clockwise, 0.3 is 108 degrees from the top: the point at
    // 130, 60 lies near 101 and the one at 130, 70 near 116. The tiled field would take 10,000
    // tiles each way, though few are on the screen.
    Expect({
        {"Object frame=t-other width=1800 height=900", "FF0000", 14, 54},
        {"Object frame=t-other width=1800 height=900", "00FF00", 18, 54},
        {"Object frame=t-frame width=900 height=900 grey=true", "959595"},
        {"Button frame=t-frame width=900 height=900 off=true", "00FF00", 53, 54},
        {"Object frame=t-frame width=900 height=900 clip=true|  Object fill=0000FF width=1900 height=90", "000000", 9},
        {"Object alpha=0.5|  Object fill=FF0000 width=99 height=99 alpha=0.5", "400000"},
        {"Object fill=FFFFFF width=99 height=99|Object dim=00000080 width=1 height=1 left=0", "7F7F7F"},
        {"Image sprite=white color=FF0000|Image sprite=white color=0000FF additive=true", "FF00FF"},
        {"Image sprite=t-frame width=900 height=900 fillAmount=0.3", "00FF00", 76},
        {"Image sprite=t-frame width=900 height=900 fillAmount=0.3", "000000", 79},
        {"Image sprite=white width=900 height=900 fillAmount=0.3 fills=clockwise", "FFFFFF", 130, 60},
        {"Image sprite=white width=900 height=900 fillAmount=0.3 fills=clockwise", "000000", 130, 70},
        {"Slider filling=white width=1000 height=90 value=0.4", "FFFFFF", 85},
        {"Slider filling=white width=1000 height=90 value=0.4", "000000", 87},
        {"Image sprite=t-frame width=900 height=900 fillAmount=0.3 scale=-1,1", "00FF00", 115},
        {"Object tile=t-frame width=3000000 height=3000000 x=150 y=150", "00FF00"},
        {"Image sprite=t-missing width=900 height=900", "311637"},
    });
    ExpectMissing("t-missing");
}

TEST_F(Pictures, TheWorldIsSortedByOrderThenHeightAndGroupsStayTogether) {
    // A higher order wins, then the lower place. Orders inside a group count only there, so 9 in a
    // group of order 1 stays below 2. Inside a group the later of two equal orders is on top, even
    // if the earlier stands lower. With size=2 half the height shows two world units, so one is 54
    // / 2 = 27 pixels. The last case lights a pixel left of the bar's middle, so the bar fills
    // from the left in spite of its canvas's scale of -1.
    Expect({
        {"block color=FF0000 order=2|block color=00FF00 order=1 y=-0.1", "FF0000"},
        {"block color=FF0000 y=-0.1|block color=00FF00", "FF0000"},
        {"SortingGroup order=1|  block color=FF0000 order=9|block color=00FF00 order=2", "00FF00"},
        {"SortingGroup order=3|  block color=FF0000 y=-0.1|  block color=0000FF|block color=00FF00 order=2", "0000FF"},
        {"Object fill=0000FF width=99 height=99|block order=99", "0000FF"},
        {"Canvas|  Object fill=0000FF width=99 height=99|  block color=FF0000", "FF0000"},
        {"Camera x=2 y=1 size=2|block x=3 y=2", "FFFFFF", 96 + 27, 54 - 27},
        {"WorldCanvas x=2 scale=-1|  Slider filling=white width=280 height=28 value=0.4", "FFFFFF", 96 + 24 - 6},
    });
}

TEST_F(Pictures, TheCameraKeepsToItsLayersAndItsViewport) {
    MakeFrom("t: Camera background=0000FF x=3\n  SpriteRenderer sprite=white layer=17");
    Camera& camera = *Camera::Main();
    // The view takes the right half, with its middle at 144; pixel 90 is outside and stays black.
    // A world unit is 12 pixels here, so 4, 4.5 seen from x=3 lands on 144 + 12 and 54 - 54.
    camera.viewport = {0.5f, 0, 0.5f, 1};
    EXPECT_EQ(Hex(Shot().At(144, 54)), "FFFFFF");
    camera.ShowLayer(17, false);
    EXPECT_EQ(Hex(Shot().At(144, 54)), "0000FF");
    EXPECT_EQ(Hex(Shot().At(90, 54)), "000000");
    EXPECT_EQ(Camera::WorldToScreen({4, 4.5f}), (Vec2{156, 0}));
    EXPECT_NEAR((Camera::ScreenToWorld({156, 0}) - Vec2{4, 4.5f}).Length(), 0, 1e-4);
}

TEST_F(Pictures, SeeThroughFramesHaveNoSeamsAndSmallPicturesDoNotFlicker) {
    // At half alpha red and green add up to 128 wherever the slices meet cleanly. A gap between
    // them would give less, an overlap more.
    Bitmap turned = ShotOf("Object frame=t-frame width=1013 height=777 rotation=17 alpha=0.5");
    for (int y = 30; y < 78; ++y)
        for (int x = 60; x < 132; ++x) ASSERT_NEAR(turned.At(x, y).r + turned.At(x, y).g, 128, 1) << x << " " << y;
    // More than five squares fall on one pixel, so a single sample would be black or white, while
    // their average is near 128.
    Bitmap chess = ShotOf("Image sprite=t-chess width=230 height=230");
    for (int x = 86; x < 106; ++x) EXPECT_NEAR(chess.At(x, 50).r, 128, 12);
}

TEST_F(Pictures, OnlyWhatIsOpaqueHidesWhatLiesBelow) {
    const string ground = "Object fill=0000FF width=1900 height=1000|";
    Bitmap covered = ShotOf(ground + "Object fill=FF0000 width=1000 height=600");
    for (int y = 4; y < 104; ++y)
        for (int x = 1; x < 191; ++x)
            ASSERT_EQ(Hex(covered.At(x, y)), x >= 46 && x < 146 && y >= 24 && y < 84 ? "FF0000" : "0000FF") << x << y;
    for (auto [cover, color] : {std::pair("Object fill=FF000080", "80007F"),
                                {"Image sprite=white color=FF0000 additive=true", "FF00FF"},
                                {"Image sprite=t-missing", "3116AA"}})
        EXPECT_EQ(Hex(ShotOf(ground + cover + " width=1000 height=600").At(96, 54)), color) << cover;
    ExpectMissing("t-missing");
}

// They are painted in different ways, and a swaying prop goes from one to the other.
TEST_F(Pictures, AnUprightPictureLooksLikeOneThatIsBarelyTurned) {
    // These scales shrink, mirror and enlarge, and turn upside down. The odd centre and the clip
    // keep edges off whole pixels and inside the screen.
    for (Vec2 scale : {Vec2{0.6f, 0.7f}, {-3.3f, 2.1f}, {1, -1}}) {
        auto shot = [&](float degrees) {
            Drawing drawing;
            drawing.Begin(Screen::size, 1);
            Painter painter{&drawing, {3, 2, 185, 101}, Matrix::Of({96.3f, 54.2f}, degrees, scale)};
            painter.Quad(Atlas::Get("t-chess"), {-64, -64, 128, 128}, {0, 0, 128, 128}, White, {1, 0.5f, 0, 0.4f});
            return drawing.Rasterize();
        };
        Bitmap upright = shot(0), turned = shot(0.0001f);
        // Two empty pictures would also be alike.
        EXPECT_NE(Hex(upright.At(96, 54)), "000000");
        for (size_t i = 0; i < upright.pixels.size(); ++i)
            ASSERT_NEAR(upright.pixels[i].g, turned.pixels[i].g, 3) << scale.x << " " << i;
    }
}

TEST_F(Pictures, AWindowWithoutAGraphicsCardShowsTheSameAtEverySize) {
    MakeFrom("t: Object frame=t-frame width=1013 height=777 x=4 y=3");
    // The surface draws straight into these pixels without owning them, so the bitmap is declared
    // first and outlives it.
    Bitmap shown(192, 108, {});
    std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> surface(
        SDL_CreateRGBSurfaceWithFormatFrom(shown.pixels.data(), 192, 108, 32, 192 * 4, SDL_PIXELFORMAT_RGBA32),
        SDL_FreeSurface);
    Display display(SDL_CreateSoftwareRenderer(surface.get()));
    Drawing drawing;
    // The same drawing and display serve both sizes, so anything kept from the small one would
    // spoil the second. The last size is also the one the final shot uses.
    for (Vec2 size : {Vec2{50, 40}, {192, 108}}) {
        Screen::size = size;
        Screen::Draw(drawing);
        display.Show(drawing);
    }
    EXPECT_TRUE(shown.pixels == Shot().pixels);
}

TEST_F(Pictures, AnIndexSaysWhatIsWrongWithItAndSheetsKeepTheirOrder) {
    EXPECT_EQ(ErrorOf([&] { AddIndex(R"("t-bad": {"page": 3})"); }), folder + "/index.json: t-bad: there is no page 3");
    Files::Write(folder + "/out.json", R"({"pages": ["../secret.png"], "sprites": {}})");
    EXPECT_TRUE(ErrorOf([&] { Atlas::Add(folder + "/out.json"); }).ends_with("lies outside"));
    // Numbers are sorted by value, 2 before 10, and names come after them.
    EXPECT_EQ(Atlas::Members("t-run"), (vector<Sprite>{{"t-run/2"}, {"t-run/10"}, {"t-run/Head"}}));
}

TEST_F(Pictures, WhatIsMissingIsLoggedOnce) {
    Files::Write(folder + "/lost.json", R"({"pages": ["lost.rgba"], "sprites": {"t-lost":
        {"page": 0, "rect": [0, 0, 9, 9], "size": [9, 9], "bounds": [0, 0, 9, 9]}}})");
    // The index is added before the log is captured, so the complaint about lost.rgba must come
    // from showing the picture, not from adding it.
    Atlas::Add(folder + "/lost.json");
    testing::internal::CaptureStderr();
    for (int twice = 0; twice < 2; ++twice)
        for (auto parts : {"Image sprite=t-absent", "block sprite=t-absent", "Image sprite=t-lost width=99"})
            EXPECT_NE(Hex(ShotOf(parts).At(96, 54)), "000000") << parts;
    string log = testing::internal::GetCapturedStderr();
    // Six shots make two lines: one for t-absent, shared by image and block, and one for the lost
    // page.
    EXPECT_EQ(std::ranges::count(log, '\n'), 2) << log;
    EXPECT_TRUE(Contains(log, "Failed to load sprite from path: t-absent") && Contains(log, "lost.rgba")) << log;
    ExpectMissing("t-absent");
}

TEST(Texts, BrokenBytesCountAsOneCharacterAndSwallowNoOthers) {
    // A cut-off sequence becomes one mark and the "<" after it survives. Overlong forms,
    // surrogates and values above 10FFFF are refused whole, as one mark; the lone FF then makes a
    // second.
    for (auto [bytes, characters] : {std::pair<string_view, std::u32string>("a가😀", U"a가😀"),
                                     {"\xEA\xB0<", U"\uFFFD<"},
                                     {"\x80z", U"\uFFFDz"},
                                     {"\xC1\x81", U"\uFFFD"},  // an A in disguise
                                     {"\xED\xA0\x80", U"\uFFFD"},
                                     {"\xF7\xBF\xBF\xBF\xFF", U"\uFFFD\uFFFD"}})
        EXPECT_EQ(Characters(bytes), characters) << bytes;
}

TEST_F(Pictures, TagsAreNotShownButWhatOnlyLooksLikeOneIs) {
    // A tag needs a value that can be read: <#12> has too few digits and big is no size, so both
    // stay as text.
    for (auto [text, plain] : {std::pair("<#FF0000>가</color></color>나<size=20>다</size>", "가나다"),
                               {"<color=#11223344><gradient=gold>a</gradient><sprite=5001>", "a"},
                               {"1 < 2 <b> <#12> <size=big> <<#FFFFFF>>", "1 < 2 <b> <#12> <size=big> <>"},
                               {"<", "<"},
                               {"<></>", "<></>"}})
        EXPECT_EQ(WithoutTags(text), plain);
    // Colours are stacked: closing blue brings back red, and closing more than was opened leaves
    // the label's own colour. The last letter is a ring, so blue in its middle comes from the wide
    // edge.
    Expect({
        {"Label \"■\" size=300 color=00FF00", "00FF00"},
        {"Label \"<#FF0000><#0000FF></color>■\" size=300", "FF0000"},
        {"Label \"<#FF0000></color></color>■\" size=300 color=00FF00", "00FF00"},
        {"Label \"ㅇ\" size=200 edge=0000FF edgeWidth=200", "0000FF"},
    });
}

TEST_F(Pictures, ATextWrapsAndShrinksAndNeverLeavesItsBox) {
    Screen::size = {960, 540};
    struct {
        const char* label;
        bool isCut;
    } cases[] = {
        {"\"보스를 처치하면 다음 스테이지로 넘어갑니다\" height=100", false},
        {"\"1234억 5678만 9012 골드\" height=40 wrap=false", false},
        {"\"가나다라마바사아자차카타파하가나다라마바사\" height=100 wrap=false", false},
        {"\"똠얌꿍 뷁 三國志 😀\" height=40", false},
        {"\"보스를 처치하면 다음 스테이지로 넘어갑니다\" height=40 wrap=false", true},
        {"\"가\\n나\\n다\\n라\" height=60", true},
    };
    for (auto& [label, isCut] : cases) {
        Object& object = MakeFrom(Text("t: Label width=300 size=40 {0}", label));
        EXPECT_EQ(Screen::CutLabels().size(), isCut) << label;
        Bitmap shot = Shot();
        // Two pixels more on each side leave room for soft edges.
        Rect box = Screen::RectOf(object).Inset(-2);
        int inside = 0, outside = 0;
        for (int y = 200; y < 340; ++y)
            for (int x = 280; x < 680; ++x)
                if (shot.At(x, y).r) ++(box.Contains({float(x), float(y)}) ? inside : outside);
        EXPECT_GT(inside, 50) << label;
        EXPECT_EQ(outside, 0) << label;
        // Hidden, or its cut text would be counted with the next label's.
        object.SetActive(false);
    }
    Label& words = *MakeFrom("t: Label \"가나 다라마\"").Get<Label>();
    // One unit less than the full line forces a break at the space. The width is then that of the
    // longer second line, and the height that of two lines.
    Vec2 line = words.Wants(INFINITY), wrapped = words.Wants(line.x - 1);
    words.text = "다라😀마";  // what no font has takes no room
    EXPECT_EQ(wrapped, (Vec2{words.Wants(INFINITY).x, 2 * line.y}));
}

TEST_F(Pictures, ABarLeavesATrailAndNumbersFadeAway) {
    MakeFrom(
        "t: Object\n  Bar bar filling=white fillingColor=FF0000 trail=white value=1 width=1000 height=90\n"
        "  FloatingNumbers numbers size=300 color=00FF00 spread=0 rise=0");
    Find("bar")->Get<Bar>()->MoveTo(0.2f);
    auto& numbers = *Find("numbers")->Get<FloatingNumbers>();
    numbers.Spawn({0, 2}, "■");
    Run(0.1f);
    // The bar runs from pixel 46 to 146, so 0.2 ends at 66: 50 is filling and 96 is still trail.
    // The number at height 2 is 24 pixels above the middle, at 30.
    EXPECT_EQ(Hex(Shot().At(50, 54)) + Hex(Shot().At(96, 54)) + Hex(Shot().At(96, 30)), "FF0000FFFFFF00FF00");
    Run(1);
    EXPECT_EQ(Hex(Shot().At(50, 54)) + Hex(Shot().At(96, 54)) + Hex(Shot().At(96, 30)), "FF0000000000000000");
    for (int i = 0; i < 1000; ++i) numbers.Spawn({}, Text("{0}", i));
    EXPECT_EQ(numbers.Texts().back(), "999");
    // With no frame in between, old numbers must give way to new ones instead of piling up.
    EXPECT_LT(numbers.Texts().size(), 100);
}

TEST_F(Pictures, ANumberLeansAndHasAnOutlineAroundItsEdgeAndACaption) {
    auto& numbers = *MakeFrom(
                         "t: FloatingNumbers size=400 color=00FF00 spread=0 rise=0 sizes=1 lineHeight=1 slant=30 "
                         "edge=0000FF edgeWidth=80 outline=FF0000 outlineWidth=80 caption=■")
                         .Get<FloatingNumbers>();
    numbers.Spawn({}, "■");
    Bitmap shot = Shot();
    // Gives the width of the shot if the colour is not in the row, which the last check relies on
    // to tell that the caption is there.
    auto firstOf = [&](string_view color, int y) {
        int x = 0;
        while (x < shot.width && Hex(shot.At(x, y)) != color) ++x;
        return x;
    };
    EXPECT_LT(firstOf("FF0000", 54), firstOf("0000FF", 54));
    EXPECT_LT(firstOf("0000FF", 54), firstOf("00FF00", 54));
    // Twelve rows at 30 degrees shift by 12 * tan 30, about 7 pixels, to the right going up.
    EXPECT_NEAR(firstOf("00FF00", 60) + 7, firstOf("00FF00", 48), 1);
    EXPECT_LT(firstOf("00FF00", 28), shot.width);
}
