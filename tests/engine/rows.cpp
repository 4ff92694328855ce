/*
 * Checks the list that holds rows, and how rows travel to JSON text and back. The sample row has
 * an enum, a nested row, a growing list and a map, which covers the paths that reading and writing
 * take. Faults are expected to name the way down to the wrong value, with entries counted from
 * one.
 */
#include "tests/support/Running.h"

namespace {

ROW(Shelf,
    ENUM(Kind, Sword, Bow);
    ROW(Entry, int ID; int64_t Count = 0; float Value = 0;);
    Live<Entry> Entries = {};
    Map<Kind, vector<int>> Slots = {};
);

TEST(Rows, EntriesStayWhereTheyAreWhileTheListGrowsAndIsSorted) {
    Live<Shelf::Entry> list = {{7, 1}, {3}, {7, 2}};
    auto& held = list[0];
    // Entries added here are not visited: 3 + 3 * 100 = 303. The sort must be stable, since the
    // two rows with ID 7 are told apart by their Count.
    for (auto& entry : list)
        for (int i = 0; i < 100; ++i) list.Add({entry.ID + 10});
    list.SortBy(&Shelf::Entry::ID);

    EXPECT_EQ(list.size(), 303u);
    EXPECT_EQ(list[0].ID, 3);
    EXPECT_EQ(&list[1], &held);
    EXPECT_EQ(list[2].Count, 2);
    EXPECT_NE(&Live(list)[1], &held);
}

TEST(Rows, NumbersComeBackToTheLastDigitAndInTheirOrder) {
    // Infinity is written as the largest float and NaN as 0, since JSON has neither. Bow stays
    // before Sword although the enum lists it second: a map keeps the order of insertion.
    Shelf shelf{{{2, INT64_MAX, 0.1f}, {1, INT64_MIN, INFINITY}, {0, 0, NAN}},
                {{Shelf::Kind::Bow, {3, 1}}, {Shelf::Kind::Sword, {}}}};
    string text = Write(shelf).Dump();
    EXPECT_EQ(text, R"({"Entries":[{"ID":2,"Count":9223372036854775807,"Value":0.1},)"
                    R"({"ID":1,"Count":-9223372036854775808,"Value":3.4028235e+38},{"ID":0,"Count":0,"Value":0.0}],)"
                    R"("Slots":{"Bow":[3,1],"Sword":[]}})");
    Shelf read;
    Read(Json::Parse(text), read);
    EXPECT_EQ(Write(read).Dump(), text);
}

TEST(Rows, AnErrorLeadsToTheCell) {
    for (auto [text, error] : std::initializer_list<std::pair<const char*, const char*>>{
             {R"({"Entries":[{"ID":1},{"ID":1.5}]})", "Entries: entry 2: ID: '1.5' is no whole number"},
             {R"({"Entries":[7]})", "Entries: entry 1: '7' is no record"},
             {R"({"Entries":null})", "Entries: 'null' is no list"},
             {R"({"Slots":true})", "Slots: 'true' is no record"},
             {R"({"Slots":{"Bow":[1,"x"]}})", "Slots: Bow: entry 2: 'x' is no whole number"},
         }) {
        Shelf shelf;
        EXPECT_EQ(ErrorOf([&] { Read(Json::Parse(text), shelf); }), error);
    }
}

TEST(Rows, AValueThatIsStillHeldIsCopiedIntoAnother) {
    Json inner = Json::List().Add(1), outer = Json::Record();
    // The calls on the left are done before outer["a"] is read, so c gets a copy of a part that is
    // already there.
    outer.Set("a", inner).Append("b", inner).Set("c", outer["a"]);
    EXPECT_EQ(inner.Add(2).Dump(), "[1,2]");
    EXPECT_EQ(outer.Dump(), R"({"a":[1],"b":[1],"c":[1]})");
}

}
