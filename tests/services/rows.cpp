#include "tests/services/Calls.h"

using namespace Service;

class Rows : public Online {
protected:
    static string Add(string_view table, string_view columns) {
        return Body(Insert(table, J(columns)))["inDate"].Text();
    }
    static string Columns(const Json& row) {
        return row.Copy().Remove("inDate").Remove("owner_inDate").Remove("updatedAt").Text();
    }
    static string Stored(string_view table) { return Columns(Body(OwnRows(table))["rows"][0]); }
};

TEST_F(Rows, ComeBackAsTheyWentIn) {
    const char* columns =
        R"({"Z":9007199254740993,"A":"12","M":{"b":[1,{"x":null}],"a":0.1},"따옴\"표":true,"E":"","Big":1e+300})";
    string id = Add("T", columns);
    Json row = Body(OwnRows("T"))["rows"][0];
    EXPECT_EQ(Columns(row), columns);
    EXPECT_EQ(row["inDate"].Text(), id);
    EXPECT_EQ(row["owner_inDate"].Text(), PlayerId());
    EXPECT_EQ(Body(OwnRows("Other"))["rows"].size(), 0);
}

TEST_F(Rows, HaveATypedForm) {
    Add("T", R"({"S":"x","N":9007199254740993,"B":false,"L":[1],"M":{"k":null}})");
    EXPECT_EQ(Columns(OwnRows("T").Blocking().Typed()["rows"][0]),
              R"({"S":{"S":"x"},"N":{"N":"9007199254740993"},"B":{"BOOL":false},"L":{"L":[{"N":"1"}]},)"
              R"("M":{"M":{"k":{"NULL":true}}}})");
}

TEST_F(Rows, AnUpdateMergesColumns) {
    string id = Add("T", R"({"A":1,"B":{"x":1},"C":3})");
    Game::Frame(60);
    Body(Update("T", id, J(R"({"D":4,"B":{"y":2},"inDate":"forged"})")));
    Body(UpdateOwnRow("T", J(R"({"A":"one"})")));
    EXPECT_EQ(Stored("T"), R"({"A":"one","B":{"y":2},"C":3,"D":4})");
    EXPECT_EQ(Knobs::Stored("T", "inDate").Text(), id);
    EXPECT_EQ(Knobs::Stored("T", "updatedAt").Text(), "2027-01-06T03:01:00.000Z");
    EXPECT_EQ(Status(UpdateOwnRow("Other", J("{}"))), 404);
}

TEST_F(Rows, TakeAnyNameButNoHugeValue) {
    const string table = "T'; DROP TABLE cells; --", columns = R"({"a\":1,\"owner_inDate":"x","'); --":2})";
    string id = Add(table, columns);
    Json huge = Json::Record({{"A", 1}, {"B", string(2'000'000, 'x')}});
    EXPECT_EQ(Status(Update(table, id, huge)), 400);
    EXPECT_EQ(Status(Update(table, id, Json::Record({{string(101, 'x'), 1}}))), 400);
    EXPECT_EQ(Status(WriteLog("error", huge, 7)), 400);
    EXPECT_EQ(Stored(table), columns);
}

TEST_F(Rows, ATransactionReadNeedsEveryRow) {
    Add("A", R"({"n":1})");
    EXPECT_EQ(Status(TransactionRead({"B", "A"})), 404);
    Add("B", R"({"n":2})");
    EXPECT_EQ(ColumnOf(Body(TransactionRead({"B", "A"}))["Responses"], "n"), "2 1");
}

TEST_F(Rows, ATransactionWritesAllOrNoneAndOnlyOwnRows) {
    string own = Add("A", R"({"n":1})"), other = Body(Knobs::As("조조", Insert("B", J(R"({"n":1})"))))["inDate"].Text();
    Json two = J(R"({"n":2})");
    EXPECT_EQ(Status(TransactionWrite({{"A", own, two}, {"B", other, two}})), 403);
    EXPECT_EQ(Status(TransactionWrite({{"A", own, two}, {"B", own, two}})), 404);
    EXPECT_EQ(Status(TransactionWrite({{"A", own, two}, {"A", own, J("[]")}})), 400);
    EXPECT_EQ(Stored("A"), R"({"n":1})");
    EXPECT_EQ(Body(OwnRows("B"))["rows"].size(), 0);

    Body(TransactionWrite({{"A", own, two}, {"B", Add("B", "{}"), two}}));
    EXPECT_EQ(Stored("A") + Stored("B"), R"({"n":2}{"n":2})");
    EXPECT_EQ(ColumnOf(Body(Knobs::As("조조", OwnRows("B")))["rows"], "n"), "1");
}

TEST_F(Rows, DesignTablesAreServedAsTheirFilesAreNow) {
    options.tables = folder + "/tables";
    Files::Write(options.tables + "/Rank.csv", "RankID,Name\n1,현령\n");
    Files::Write(options.tables + "/notes.txt", "");
    Files::Write(folder + "/secret.csv", "A\n1\n");
    Reopen();
    Body(LogInWithToken());
    EXPECT_EQ(Body(TableList())["rows"].Text(), R"([{"chartName":"Rank","selectedChartFileId":"Rank"}])");
    EXPECT_EQ(Body(TableContents("Rank"))["rows"].Text(), R"([{"RankID":"1","Name":"현령"}])");
    for (string id : {string("../secret"), folder + "/secret", string("Missing"), string(5000, 'x')})
        EXPECT_EQ(Status(TableContents(id)), 404);

    Files::Write(options.tables + "/Rank.csv", "RankID,Name\n1,현령\n2,교위\n");
    Knobs::Run({"cell", "Rank", "2", "RankID", "two"});
    EXPECT_EQ(ColumnOf(Body(TableContents("Rank"))["rows"], "RankID"), "1 two");

    Files::Write(options.tables + "/Rank.csv", "RankID,Name\n1\n");
    EXPECT_TRUE(TableContents("Rank").Blocking().Says("Rank.csv: line 2"));
}
