// The sample world has to fit the design tables, by which the game shows it.
#include <set>

#include "services/Guilds.h"
#include "tests/services/Calls.h"

using namespace Service;

class World : public Online {
protected:
    std::set<string> Ids(string_view table, string_view column) const {
        std::set<string> ids;
        for (auto& row : Body(TableContents(table))["rows"].Items()) ids.insert(row[column].Text());
        return ids;
    }
    static string Cell(string_view table, string_view key, size_t column) {
        for (auto& row : Body(TableContents(table))["rows"].Items())
            if (row.Members()[0].second.Text() == key) return row.Members().at(column).second.Text();
        return {};
    }
    Json WorldFile(string_view name) const { return J(*Files::Read(Text("{0}/{1}", options.world, name))); }
};

TEST_F(World, ItsRankedPlayersWearWhatExists) {
    Json tables = Body(RankTables())["rows"];
    EXPECT_EQ(ColumnOf(tables, "title"), "Stage DG02 DG02_WEEK");
    auto costumes = Ids("Costume", "CostumeID");
    costumes.insert("0");
    const std::set<string> fields[] = {Ids("Rank", "RankID"), costumes, Ids("Equipment", "ItemID"),
                                       Ids("HorseRank", "RankID"), Ids("BookRank", "RankID")};
    for (auto& table : tables.Items()) {
        Json rows = Body(TopRanks(table["uuid"].Text()))["rows"];
        EXPECT_GE(rows.size(), 30);
        for (auto& row : rows.Items()) {
            string extraData = row["extraData"].Text();
            auto numbers = Split(extraData, '|');
            ASSERT_EQ(numbers.size(), 8);
            for (size_t i = 0; i < std::size(fields); ++i)
                EXPECT_TRUE(fields[i].contains(string(numbers[3 + i]))) << extraData;
        }
    }
}

TEST_F(World, ItsGiftsExist) {
    auto items = Ids("Item", "ItemID");
    vector<string> gifts;
    for (auto& [code, coupon] : WorldFile("coupons.json").Members())
        for (auto& [id, count] : coupon.Members()) gifts.push_back(id);
    for (auto& board : WorldFile("leaderboards.json").Items())
        for (auto& bracket : Body(RankRewards(board["uuid"].Text()))["rows"].Items())
            gifts.push_back(bracket["rewardItems"]["ItemID"].Text());
    for (auto& gift : gifts) EXPECT_TRUE(items.contains(gift)) << gift;

    items.merge(Ids("EventPost", "EventPostID"));  // only the mailbox opens bundles
    for (auto type : {PostType::Admin, PostType::Rank}) {
        Json mails = Body(MailList(type))["postList"];
        EXPECT_GT(mails.size(), 0);
        for (auto& mail : mails.Items())
            for (auto& gift : mail["items"].Items())
                EXPECT_TRUE(items.contains(gift["item"]["ItemID"].Text())) << gift.Text();
    }
}

TEST_F(World, ItsGuildsFitTheGuildTables) {
    constexpr size_t rankUid = 8;
    string capacity = Cell("ConstValue", "CONST_MAX_GUILD_MEMBER", 1);
    EXPECT_EQ(WorldFile("rules.json")["guildCapacity"].Text(), capacity);
    Json guilds = Body(GuildList(100))["rows"];
    EXPECT_TRUE(Contains(ColumnOf(guilds, "memberCount"), capacity));
    EXPECT_GE(guilds.size(), 6);
    EXPECT_EQ(Body(TopGuildRanks(Cell("GuildContent", "GuildDG", rankUid)))["rows"].size(), guilds.size());

    string guild = Body(FindGuild("적벽의 불꽃"))["guildInDate"].Text();
    string master = Body(GuildInfo(guild))["guild"]["masterNickname"].Text();
    string applicant = Body(Knobs::As(master, GuildApplicants()))["rows"][0]["inDate"].Text();
    EXPECT_EQ(Status(RankOf(Cell("GuildContent", "ExitGuild", rankUid), applicant)), 200);

    DateTime later = Clock::TrueUtcNow().AddDays(10);
    Knobs::SetClock(later);
    EXPECT_EQ(Status(LogInAsGuest()), 200);
    for (auto& member : Body(GuildMembers(guild, 100))["rows"].Items())
        EXPECT_GT(member["lastLogin"].Text(), later.AddDays(-1).ToIsoString());
}

TEST_F(World, LetsThisVersionOfTheGameIn) {
    EXPECT_EQ(Body(LatestVersion())["version"].Text(), Device::appVersion);
    Json policy = Body(Policies())["policy"];
    EXPECT_TRUE(policy.Has("terms") && policy.Has("privacy"));
}
