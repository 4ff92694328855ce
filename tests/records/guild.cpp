/*
 * Takes a guild from absence through creation, fetching and skill sums to its removal, against a
 * table of three skills. Announcements are gathered by Heard(), which is emptied before the
 * listening starts and read again after each change.
 */
#include "records/guild/MyGuild.h"
#include "records/sums/NewbieEventMission.h"
#include "services/Guilds.h"
#include "tables/guild/GuildSkill.h"
#include "tests/records/Player.h"

using Guild = Player;
using Define::StatType;

TEST_F(Guild, IsFetchedOnceGivesItsSkillsAndIsLostWithAnAnnouncement) {
    Fill(Chart::GuildSkill,
         "SkillID,StatType,NeedSkillPoint,AbilValue\n"
         "3,CriticalPer,2,0.25\n7,CriticalPer,5,1\n8,TobalRatio,1,0.5");
    auto fetch = [] {
        // Asked twice before Run lets the reply in; the single "Grown 0" below shows that the
        // guild arrived once.
        MyGuild->GetMyGuildItem();
        MyGuild->GetMyGuildItem();
        Run(0.5f);
        return bool(MyGuild->GetGuildItem());
    };
    Heard();
    Hear("Grown", Above::Grown);
    EXPECT_FALSE(fetch());

    ASSERT_TRUE(Service::CreateGuild("도원", 9, Json::Record()).Blocking().IsSuccess());
    Json skills = Write(Map<int, int>{{3, 2}, {7, 0}, {8, 1}, {99, 4}});
    ASSERT_TRUE(Service::ModifyGuild(Json::Record({{"skillList", skills}})).Blocking().IsSuccess());
    ASSERT_TRUE(fetch());
    EXPECT_EQ(Heard(), "Grown 0");
    auto guild = *MyGuild->GetGuildItem();
    EXPECT_EQ(guild.GetSkillLevel(9), 0);
    // Levels are weighted by NeedSkillPoint: 2 x 2 + 0 x 5 + 1 x 1 = 5. Skill 99 has no row and
    // adds nothing.
    EXPECT_EQ(guild.GetTotalSkillLevel(), 5);
    // Skill 3 gives 2 x 0.25 and skill 7, at level 0, nothing.
    EXPECT_EQ(guild.GetSkillAbilValue(StatType::CriticalPer), 0.5f);

    Json reply = Service::MyGuild().Blocking().body["guild"];
    // Without a level the reply is refused as a whole: SetData throws and the old name stays.
    EXPECT_NE(ErrorOf([&] { guild.SetData(reply.Copy().Set("guildName", "딴 이름").Remove("level")); }), "");
    EXPECT_EQ(guild.guildName, "도원");
    guild.SetData(reply.Copy().Remove("skillList"));
    EXPECT_EQ(guild.GetTotalSkillLevel(), 0);

    MyGuild->SetGuildItem({});
    EXPECT_EQ(Heard(), "Grown 1");
}
