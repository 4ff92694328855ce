#include "tests/support/Running.h"

using Layouts = Running;

TEST_F(Layouts, LayoutsSayWhatIsWrongWithThem) {
    struct {
        const char *layout, *error;
    } cases[] = {
        {"t: Object\n  Labl title", "t.layout:2: what is Labl?"},
        {"t: Object\n  Tab title\nTab: Object", "t.layout:3: Tab has no COMPONENT line"},
        {"t: Tab\n\"Tab\": Object\n\"Tab 1\": Tab", ""},
        {"t: Object\n  Label title size=big", "t.layout:2: size: 'big' is no number"},
        {"t: Object\n  Label title sise=30", "t.layout:2: what is sise?"},
        {"t: Object\n   Label title", "t.layout:2: indent by two spaces"},
        {"t: Object\n  Label \"title", "t.layout:2: an open \" or ("},
        {"t: look\nlook: t", "t.layout:1: t is made of itself"},
        {"t: Object\n  look\nlook: Object\n  look", "t.layout:4: look lies inside itself"},
        {"t: Object\n  Label slots[four]", "t.layout:2: how many are [four]?"},
        {"t: Object\r\n  Input hint=\"별명 (2~8자)\" limit=8\r\n", ""},
    };
    for (auto& [layout, expected] : cases) {
        string error;
        try {
            MakeFrom(layout);
        } catch (const std::exception& what) {
            error = what.what();
        }
        EXPECT_EQ(error, expected);
    }
}

TEST_F(Layouts, PartsFindTheirPlace) {
    struct {
        const char *box, *parts, *places;
    } cases[] = {
        {"", "Image a width=100 height=50", "150 75 100 50"},
        {"", "Image a left=10 right=20 bottom=5 height=50%", "10 95 370 100"},
        {"padding=10,20", "Image a width=50% height=100% x=5 y=5", "110 15 190 160"},
        {"flow=right gap=10", "Image a width=100|Image b grow=1|Image c grow=2 height=50",
         "0 0 100 200|110 0 93 200|213 75 187 50"},
        {"flow=down gap=10 align=right,bottom", "Image a width=80 height=50|Image b height=30",
         "320 110 80 50|0 170 400 30"},
        {"flow=grid gap=10 columns=2", "Image a height=40|Image b height=60|Image c aspect=2",
         "0 10 195 40|205 0 195 60|0 70 195 98"},
        {"flow=wrap gap=10", "Image a width=250 height=40|Image b width=200 height=60", "0 0 250 40|0 50 200 60"},
        {"flow=right", "Image a width=100|Label b \"가나다라마바사아자차카타파하\"|Image c width=50",
         "0 0 100 200|100 0 250 200|350 0 50 200"},
        {"flow=down scroll=true align=bottom", "Image a height=150|Image b height=50%", "0 0 400 150|0 150 400 100"},
        {"", "Label a \"가\" minWidth=120 maxHeight=30|Canvas b", "140 85 120 30|0 0 400 200"},
        {"flow=down", "Label a \"가나다라마바 사아자차카타파하\" size=40", "0 0 400 104"},
    };
    for (auto& [box, parts, expected] : cases) {
        string layout = Text("t: Object width=400 height=200 left=0 top=0 {0}\n  {1}", box, parts);
        for (size_t bar; (bar = layout.find('|')) != string::npos;) layout.replace(bar, 1, "\n  ");
        Object& object = MakeFrom(layout);
        Screen::Arrange();
        string places;
        for (Object* part : object.Children()) places += (places.empty() ? "" : "|") + PlaceOf(*part);
        EXPECT_EQ(places, expected) << box;
    }
}

TEST_F(Layouts, AChangedLayoutShowsInWhatHasBeenMadeAndLeavesTheGamesOwnChanges) {
    auto write = [&](string_view look, string_view text) {
        Files::Write(folder + "/layouts/t.layout",
                     Text("t: Object\n  look a \"{1}\"\n  look b \"Lv.1\"\nlook: Label {0}", look, text));
        LoadLayouts(folder + "/layouts");
        RestyleObjects();
    };
    write("size=30", "전");
    Make("t");
    Find("b")->Get<Label>()->text = "Lv.284";
    write("size=40 width=77", "후 (1)");
    EXPECT_EQ(TextOf("a"), "후 (1)");
    EXPECT_EQ(TextOf("b"), "Lv.284");
    EXPECT_EQ(Find("b")->Get<Label>()->size, 40);
    EXPECT_EQ(Find("b")->box.rect().width, 77);

    EXPECT_NE(ErrorOf([&] { write("\"", ""); }), "");
    EXPECT_EQ(ErrorOf([] { Make("t"); }), "") << "a half-written file takes nothing away";
}

class Shelf : public Component {
public:
    Cells<Label> books;
    void Bind(Binder& bind) override { bind("books", books); }
};
COMPONENT(Shelf);

TEST_F(Layouts, CellsStandAtTheirLineAndAreUsedAgain) {
    Object& object = MakeFrom("t: Shelf flow=down\n  Label \"(\"\n  Label books[]\n  Label \")\"");
    auto& books = object.Get<Shelf>()->books;
    auto seen = [&] {
        string texts;
        for (Label* label : object.GetAllBelow<Label>(false)) texts += label->text;
        return texts;
    };
    books.Fill(vector<string>{"a", "b", "c"}, [](Label& book, const string& title) { book.text = title; });
    EXPECT_EQ(seen(), "(abc)");
    books.FillSome(1, [](Label& book, int) { book.text = "d"; });
    books.Add().text = "e";
    for (Label* book : books.InUse()) book->text += "!";
    EXPECT_EQ(seen(), "(d!e!)");
    EXPECT_EQ(ErrorOf([&] { books[2]; }), "books has no cell 2");
    books.Clear();
    EXPECT_EQ(seen(), "()");
    EXPECT_EQ(object.Children().size(), 5);

    object.Children()[1]->Destroy();
    Run(0);
    object.HandOut();
    books.FillSome(4, [](Label& book, int index) { book.text = Text("{0}", index); });
    EXPECT_EQ(seen(), "(0123)");
}
