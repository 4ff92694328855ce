#include "services/Guilds.h"

#include "tests/services/Calls.h"

using namespace Service;
using Knobs::As;

// The player is the master of 촉한, with 관우 and 장비 as vice masters and 조운 as a member.
class Guild : public Online {
protected:
    Guild() {
        Body(CreateGuild("촉한", 9, J(R"({"level": 1, "playType": 2, "flag": 3, "mark": 44})")));
        id = Own()["inDate"].Text();
        for (auto name : {"관우", "장비", "조운"}) Take(name);
        for (auto name : {"관우", "장비"}) Body(NominateViceMaster(IdOf(name)));
    }
    void Take(string_view nickname) const {
        Body(As(nickname, ApplyToGuild(id)));
        Body(ApproveApplicant(IdOf(nickname)));
    }
    static Json Own() { return Body(MyGuild())["guild"]; }
    string Members(string_view column) const { return ColumnOf(Body(GuildMembers(id, 20))["rows"], column); }

    string id;
};

TEST_F(Guild, IsFoundAndReadByOthers) {
    Json guild = Body(As("조조", GuildInfo(id)))["guild"];
    EXPECT_EQ(ColumnOf(guild["viceMasterList"], "nickname"), "관우 장비");
    EXPECT_EQ(Body(GuildList(1))["rows"][0].Text(), guild.Text());
    EXPECT_EQ(guild.Remove("viceMasterList").Remove("inDate").Remove("masterInDate").Text(),
              R"({"guildName":"촉한","goodsCount":9,"memberCount":4,"masterNickname":"시험군주",)"
              R"("level":1,"playType":2,"flag":3,"mark":44})");
    EXPECT_EQ(FindGuild("촉한").Blocking().Typed()["guildInDate"]["S"].Text(), id);
    EXPECT_EQ(Status(FindGuild("촉%")), 404);
    EXPECT_EQ(Members("position"), "master viceMaster viceMaster member");
}

TEST_F(Guild, FoundingIsChecked) {
    const std::pair<string, int> cases[] = {{"촉한", 409},       {"위", 412},     {string(17, 'a'), 412},
                                            {"위\t나라", 412},   {"  ", 412},     {"<size=900>위", 412},
                                            {"촉한\u200B", 412}, {"위 나라", 200}};
    for (auto& [name, status] : cases) EXPECT_EQ(As("조조", CreateGuild(name, 9, J("{}"))).status, status) << name;
    EXPECT_EQ(Status(CreateGuild("둘째", 9, J("{}"))), 400);
}

TEST_F(Guild, PositionsDecideWhoMayDoWhat) {
    Body(As("마초", ApplyToGuild(id)));
    string master = PlayerId(), vice = IdOf("장비"), member = IdOf("조운"), applicant = IdOf("마초");
    auto status = [](string_view who, const Query& call) { return As(who, call).status; };

    EXPECT_EQ(status("조조", MyGuild()), 412);
    EXPECT_EQ(status("조조", ModifyGuild(J(R"({"level": 2})"))), 412);
    EXPECT_EQ(status("조운", ModifyGuild(J(R"({"level": 2})"))), 200);
    EXPECT_EQ(status("관우", ModifyGuild(J(R"({"level": 3, "_noticeString": "x"})"))), 403);
    EXPECT_EQ(status("관우", ModifyGuild(J(R"({"skillList": {}})"))), 403);
    EXPECT_EQ(status("조운", GuildApplicants()), 403);
    EXPECT_EQ(status("조운", ApproveApplicant(applicant)), 403);
    EXPECT_EQ(status("조운", RejectApplicant(applicant)), 403);
    EXPECT_EQ(status("조운", ExpelMember(vice)), 403);
    EXPECT_EQ(status("관우", ExpelMember(vice)), 403);
    EXPECT_EQ(status("관우", ExpelMember(master)), 403);
    EXPECT_EQ(status("관우", NominateViceMaster(member)), 403);
    EXPECT_EQ(status("관우", ReleaseViceMaster(vice)), 403);
    EXPECT_EQ(Status(ReleaseViceMaster(master)), 403);
    EXPECT_EQ(Status(NominateViceMaster(applicant)), 404);
    EXPECT_EQ(Status(ExpelMember(IdOf("복숭아꽃"))), 404);  // of another guild

    EXPECT_EQ(status("관우", ApproveApplicant(applicant)), 200);
    EXPECT_EQ(status("관우", ExpelMember(member)), 200);
    EXPECT_EQ(Status(ReleaseViceMaster(vice)), 200);
    EXPECT_EQ(Members("nickname"), "시험군주 관우 장비 마초");
    EXPECT_EQ(Members("position"), "master viceMaster member member");
    EXPECT_EQ(Own()["level"].Text(), "2");
}

TEST_F(Guild, TakesNoColumnThatAnotherGameCouldNotRead) {
    for (string bad :
         {string(R"({"level": "high"})"), string(R"({"flag": 1.5})"), string(R"({"mark": 4294967296})"),
          string(R"({"memberCount": 1})"), string(R"({"skillList": {"x": 1}})"), string(R"({"skillList": {"1": []}})"),
          string(R"({"skillList": {"1": 2147483647}})"), string(R"({"_oneLineString": "a\nb"})"),
          Text(R"({{"_noticeString": "{0}"}})", string(101, 'a'))})
        EXPECT_EQ(Status(ModifyGuild(J(bad))), 400) << bad;
    Body(ModifyGuild(J(R"({"skillList": {"3": 2, "7": 1}, "_noticeString": "모여라\n여섯 시"})")));
    Body(ModifyGuild(J(R"({"skillList": {"3": 5, "03": "1"}})")));
    EXPECT_EQ(Own()["skillList"].Text() + Own()["_noticeString"].Text(), "{\"3\":1}모여라\n여섯 시");
}

TEST_F(Guild, AnApplicationIsMadeOnceAndDecidedOnce) {
    int applications = 0;
    Run(0.5f);  // what came before goes unheard
    OnGuildApplicant = {this, [&] { ++applications; }};
    ConnectNotices();
    for (auto name : {"마초", "황충"}) Body(As(name, ApplyToGuild(id)));
    EXPECT_EQ(As("마초", ApplyToGuild(id)).status, 409);
    EXPECT_EQ(As("조운", ApplyToGuild(id)).status, 412);
    EXPECT_EQ(As("조조", ApplyToGuild("nothing")).status, 404);
    Run(0.5f);
    EXPECT_EQ(applications, 2);
    EXPECT_EQ(ColumnOf(Body(GuildApplicants())["rows"], "nickname"), "마초 황충");

    Body(As("마초", CreateGuild("서량", 9, J("{}"))));
    EXPECT_EQ(Status(ApproveApplicant(IdOf("마초"))), 412);
    EXPECT_EQ(Status(RejectApplicant(IdOf("황충"))), 200);
    EXPECT_EQ(Status(ApproveApplicant(IdOf("황충"))), 404);
    EXPECT_EQ(Body(GuildApplicants())["rows"].size(), 0);
}

TEST_F(Guild, AFullOneKeepsItsApplicantsWaiting) {
    Body(As("마초", ApplyToGuild(id)));
    for (int n = 4; n < 20; ++n) Take(Text("병사{0}", n));
    EXPECT_EQ(As("황충", ApplyToGuild(id)).status, 429);
    EXPECT_EQ(Status(ApproveApplicant(IdOf("마초"))), 429);
    Body(As("조운", LeaveGuild()));
    EXPECT_EQ(Status(ApproveApplicant(IdOf("마초"))), 200);
}

TEST_F(Guild, TheLastOneDissolvesItAndWaitsADay) {
    EXPECT_EQ(Status(LeaveGuild()), 412);
    Body(ContributeToRank("guild-raid", 4, 90000));
    for (auto name : {"관우", "장비", "조운"}) Body(ExpelMember(IdOf(name)));
    Body(LeaveGuild());
    EXPECT_EQ(Status(GuildInfo(id)), 404);
    EXPECT_NE(Body(TopGuildRanks("guild-raid"))["rows"][0]["guildInDate"].Text(), id);

    Body(As("관우", CreateGuild("촉한", 9, J(R"({"_immediateRegistration": true})"))));
    id = Body(FindGuild("촉한"))["guildInDate"].Text();
    bool isApproved = false;
    OnGuildApproved = {this, [&] { isApproved = true; }};
    ConnectNotices();
    Clock::Set(Clock::TrueUtcNow().AddSeconds(86390));
    EXPECT_EQ(Status(ApplyToGuild(id)), 403);
    EXPECT_EQ(Status(CreateGuild("둘째", 9, J("{}"))), 403);
    Game::Frame(10);
    Body(ApplyToGuild(id));
    Run(0.5f);
    EXPECT_TRUE(isApproved);
    EXPECT_EQ(Members("nickname"), "관우 시험군주");
}

TEST_F(Guild, GoodsAddUpAndStayWhenTheGiverLeaves) {
    Body(ContributeGoods(2, 10));
    Body(ContributeGoods(2, 5));
    Body(As("조운", ContributeGoods(2, 30)));
    for (auto [counter, amount] : {std::pair{0, 1}, {10, 1}, {2, 0}, {2, -5}})
        EXPECT_EQ(Status(ContributeGoods(counter, amount)), 400);
    EXPECT_EQ(As("조조", ContributeGoods(2, 1)).status, 412);
    EXPECT_EQ(Members("totalGoods2Amount"), "15 0 0 30");

    Body(As("조운", LeaveGuild()));
    Json goods = Body(GuildGoods())["goods"];
    EXPECT_EQ(goods["totalGoods2Amount"].Text(), "45");
    EXPECT_EQ(goods["goods2UserList"][0].Remove("inDate").Text(),
              R"({"nickname":"시험군주","totalAmount":15,"updatedAt":"2027-01-06T03:00:00.000Z"})");
    EXPECT_EQ(goods["goods2UserList"].size(), 1);
}

TEST_F(Guild, AMemberWhoFillsACounterShutsNobodyOut) {
    Body(ContributeGoods(1, 10));
    Body(As("조운", ContributeGoods(1, INT32_MAX)));
    EXPECT_EQ(Status(ContributeGoods(1, 10)), 200);
    EXPECT_EQ(Body(GuildGoods())["goods"]["totalGoods1Amount"].Text(), std::to_string(INT32_MAX));
}
