#include "services/Guilds.h"
#include "tests/services/Calls.h"

using namespace Service;

class Ranks : public Online {
protected:
    static Reply Upload(string_view nickname, string_view uuid, string_view columns) {
        if (Body(Knobs::As(nickname, OwnRows("UserData")))["rows"].size() == 0)
            Knobs::As(nickname, Insert("UserData", J("{}")));
        string row = Body(Knobs::As(nickname, OwnRows("UserData")))["rows"][0]["inDate"].Text();
        return Knobs::As(nickname, UploadScore(uuid, "UserData", row, J(columns)));
    }
    static int Count(string_view uuid) { return std::stoi(Body(TopRanks(uuid, 1))["totalCount"].Text()); }
    static Json RankMail() { return Body(MailList(PostType::Rank))["postList"]; }
    static void ClearRankMail() {
        for (auto& mail : RankMail().Items()) Body(ReceiveMail(PostType::Rank, mail["inDate"].Text()));
    }
};

TEST_F(Ranks, TheHigherScoreLeadsAndThenTheEarlier) {
    int before = Count("stage");
    EXPECT_EQ(Status(OwnRank("stage")), 404);
    Body(Upload("조조", "stage", R"({"ClearStage": 900})"));
    Body(Upload(Nickname(), "stage", R"({"ClearStage": 900, "extraData": "57|3|12|4|2|105|1|0"})"));
    Body(Upload("손권", "stage", R"({"ClearStage": 9007199254740993})"));
    Body(Upload("조조", "stage", R"({"ClearStage": 900})"));

    Json top = Body(TopRanks("stage", 3))["rows"];
    EXPECT_EQ(ColumnOf(top, "nickname"), "손권 조조 시험군주");
    EXPECT_EQ(ColumnOf(top, "score"), "9007199254740993 900 900");
    EXPECT_EQ(ColumnOf(top, "rank") + ", " + ColumnOf(top, "index"), "1 2 3, 0 1 2");
    EXPECT_EQ(top[2]["extraData"].Text(), "57|3|12|4|2|105|1|0");
    EXPECT_EQ(Body(OwnRank("stage"))["rows"][0].Text(), top[2].Text());
    EXPECT_EQ(Body(RankOf("stage", IdOf("조조")))["rows"][0].Text(), top[1].Text());
    EXPECT_EQ(Count("stage"), before + 3);
}

TEST_F(Ranks, AnUploadIsAlsoAnUpdateAndRanksWhatTheRowHolds) {
    Body(Upload(Nickname(), "dg02-day", R"({"DG02_LEVEL": 6000000.5, "DG02_WEEK_LEVEL": 7000000.0})"));
    Body(Upload(Nickname(), "dg02-week", R"({"Level": 3})"));
    EXPECT_EQ(ColumnOf(Body(OwnRank("dg02-day"))["rows"], "score"), "6000000.5");
    EXPECT_EQ(ColumnOf(Body(OwnRank("dg02-week"))["rows"], "score"), "7000000");

    // What the other players' games could not read.
    for (auto bad : {R"("many")", "900.5", "1e300", "-1", R"(900, "extraData": "1|2")", R"(900, "extraData": "a|b|c")",
                     R"(900, "extraData": "1|2|3|4|5|6|7|99999999999")"})
        EXPECT_EQ(Upload(Nickname(), "stage", Text(R"({{"Level": 4, "ClearStage": {0}}})", bad)).status, 400) << bad;
    EXPECT_TRUE(Upload(Nickname(), "guild-raid", "{}").Says("rank not found"));
    EXPECT_EQ(Knobs::Stored("UserData", "Level").Text(), "3");
}

TEST_F(Ranks, EachPlayerFindsHisPlaceInTheList) {
    int player = 0;
    for (auto score : {"-3.4e38", "-5", "0", "0.5", "999", "999.5", "1000", "1004", "1004", "1005", "9995000", "1e7",
                       "10049999", "3.4e38"})
        Body(Upload(Text("p{0}", ++player), "dg02-day", Text(R"({{"DG02_LEVEL": {0}}})", score)));
    Body(Upload("p5", "dg02-day", R"({"DG02_LEVEL": 8000000})"));
    Body(Upload("p12", "dg02-day", R"({"DG02_LEVEL": 1004})"));
    Operate("Block", R"({"nickname": "p11", "reason": "cheating"})");

    Json rows = Body(TopRanks("dg02-day"))["rows"];
    EXPECT_EQ(Count("dg02-day"), rows.size());
    EXPECT_EQ(ColumnOf(rows, "nickname").find("p11"), string::npos) << "he is blocked";
    double ahead = INFINITY;
    for (auto& row : rows.Items()) {
        EXPECT_EQ(Body(RankOf("dg02-day", row["gamerInDate"].Text()))["rows"][0].Text(), row.Text());
        double score = std::stod(row["score"].Text());
        EXPECT_LE(score, std::exchange(ahead, score));
    }
}

TEST_F(Ranks, APeriodEndsWithRewardsOnceAndANewStart) {
    ClearRankMail();
    int samples = Count("dg02-day");
    Body(Upload(Nickname(), "dg02-day", R"({"DG02_LEVEL": 90000000, "DG02_WEEK_LEVEL": 90000000})"));
    Body(Upload(Nickname(), "dg02-week", "{}"));

    Knobs::SetClock(DateTime::Of(2027, 1, 6, 18, 59, 59));  // a second before four in Korea
    EXPECT_EQ(RankMail().size(), 0);
    Game::Frame(1);
    EXPECT_EQ(ColumnOf(RankMail(), "items"), R"([{"item":{"ItemID":5005},"itemCount":50000}])");
    EXPECT_EQ(Status(OwnRank("dg02-day")), 404);
    EXPECT_EQ(Knobs::Stored("UserData", "DG02_LEVEL").Text(), "0");
    EXPECT_EQ(Count("dg02-day"), samples);

    Reopen();
    Body(LogInWithToken());
    Knobs::SetClock(DateTime::Of(2027, 1, 10, 18, 59, 59));
    EXPECT_EQ(ColumnOf(RankMail(), "title"), "일일 랭킹 보상");
    Game::Frame(1);  // Monday
    EXPECT_EQ(ColumnOf(RankMail(), "title"), "일일 랭킹 보상 주간 랭킹 보상");
}

TEST_F(Ranks, AfterAStartWithTheClockAheadEachPeriodPaysOnceAgain) {
    DateTime today = Clock::TrueUtcNow();
    Body(Upload(Nickname(), "dg02-day", R"({"DG02_LEVEL": 90000000})"));
    for (DateTime wrong : {today.AddDays(365), today.AddDays(366)}) {
        Knobs::SetClock(wrong);
        RankMail();
    }
    Knobs::SetClock(today);
    ClearRankMail();
    Body(Upload(Nickname(), "dg02-day", R"({"DG02_LEVEL": 80000000})"));
    for (int days : {0, 1, 2}) {
        Knobs::SetClock(today.AddDays(days));
        EXPECT_EQ(RankMail().size(), days > 0);
    }
}

TEST_F(Ranks, AGuildsRaidsAddUpAndRewardEveryMember) {
    ClearRankMail();
    Body(Knobs::As("조조", CreateGuild("위나라", 9, J(R"({"_immediateRegistration": true})"))));
    Body(ApplyToGuild(Body(FindGuild("위나라"))["guildInDate"].Text()));
    EXPECT_EQ(Status(OwnGuildRank("guild-raid")), 404);
    EXPECT_EQ(Status(ContributeToRank("guild-raid", 1, 5)), 400);
    Body(Knobs::As("조조", ContributeToRank("guild-raid", 4, 90000)));
    Body(ContributeToRank("guild-raid", 4, 7));

    Json first = Body(TopGuildRanks("guild-raid"))["rows"][0];
    EXPECT_EQ(first["guildName"].Text() + first["score"].Text(), "위나라90007");
    EXPECT_EQ(Body(OwnGuildRank("guild-raid"))["rows"][0].Text(), first.Text());
    EXPECT_EQ(Body(GuildGoods())["goods"]["totalGoods4Amount"].Text(), "90007");

    Knobs::SetClock(DateTime::Of(2027, 1, 11));
    EXPECT_EQ(RankMail()[0]["items"][0]["itemCount"].Text(),
              Body(RankRewards("guild-raid"))["rows"][0]["rewardItemCount"].Text());
    EXPECT_EQ(Status(OwnGuildRank("guild-raid")), 404);
}

using Gifts = Online;

TEST_F(Gifts, AMailIsReceivedOnceByItsOwnerWhileItLasts) {
    Operate("SendMail", R"({"nickname": "시험군주", "type": "Coupon", "title": "a", "content": "", "days": 1})");
    Operate("SendMail", R"({"type": "Coupon", "title": "b", "content": "", "days": 1, "items": {"5002": 30}})");
    Json mails = Body(MailList(PostType::Coupon))["postList"];
    EXPECT_EQ(ColumnOf(mails, "items"), R"([] [{"item":{"ItemID":5002},"itemCount":30}])");
    EXPECT_EQ(mails[0]["expirationDate"].Text(), "2027-01-07T03:00:00.000Z");

    string a = mails[0]["inDate"].Text(), b = mails[1]["inDate"].Text();
    EXPECT_EQ(Knobs::As("조조", ReceiveMail(PostType::Coupon, a)).status, 404);
    EXPECT_EQ(Status(ReceiveMail(PostType::Coupon, a)), 200);
    EXPECT_EQ(Status(ReceiveMail(PostType::Coupon, a)), 404);
    DateTime sent = Clock::TrueUtcNow();
    Clock::Set(sent.AddDays(365));  // a clock that is wrong for a while
    EXPECT_EQ(Body(MailList(PostType::Coupon))["postList"].size(), 0);
    Clock::Set(sent.AddSeconds(86399));
    EXPECT_EQ(ColumnOf(Body(MailList(PostType::Coupon))["postList"], "title"), "b");
    Game::Frame(1);
    EXPECT_EQ(Body(MailList(PostType::Coupon))["postList"].size(), 0);
    EXPECT_EQ(Status(ReceiveMail(PostType::Coupon, b)), 404);
}

TEST_F(Gifts, AnOperatorsSlipSendsNothing) {
    for (auto slip : {R"("days": 0)", R"("days": 1e99)", R"("items": {"5002": -100})", R"("nickname": "nobody")",
                      R"("nickName": "시험군주")", R"("itmes": {"5002": 1})", R"("items": {"4999": 1})",
                      R"("items": {"100001": 2})"})
        EXPECT_EQ(Knobs::Operate("SendMail", J(Text(R"({{"title": "a", "content": "", {0}}})", slip))).status / 100, 4)
            << slip;
}

TEST_F(Gifts, ACouponWorksOnceForEachPlayer) {
    EXPECT_EQ(Body(UseCoupon("WELCOME"))["itemObject"].Text(), R"([{"item":{"ItemID":5002},"itemCount":1000}])");
    for (auto code : {"WELCOME", "welcome", " Welcome ", "", "%"}) EXPECT_EQ(Status(UseCoupon(code)), 404) << code;
    EXPECT_EQ(Knobs::As("조조", UseCoupon("welcome")).status, 200);
}
