/*
 * Checks guild actions from the player's side and from the service's: founding, donating, skills,
 * membership, ranking lists and raid entry. The fixture meets the founding conditions exactly, and
 * most tests found a guild first, then call the manager or press buttons in the guild window.
 * Replies arrive while frames run, so each action is followed by a short run before records,
 * notices or stored data are compared. Knobs makes service calls fail or arrive late, to show that
 * nothing is paid or counted without the service's consent.
 */
#include "battle/stage/StageManager.h"
#include "battle/stats/PlayerStat.h"
#include "core/ui/AlarmManager.h"
#include "records/Goods.h"
#include "records/account/UserServerData.h"
#include "records/guild/MyGuild.h"
#include "records/profile/UserData.h"
#include "services/Guilds.h"
#include "social/guild/GuildLists.h"
#include "social/guild/GuildManager.h"
#include "social/guild/windows/GuildLooks.h"
#include "social/guild/windows/UI_GuildPopup.h"
#include "tests/app/Started.h"

using Content = GuildManager::Content;
using Tab = UI_GuildPopup::GuildJoinMenu;

class Guilds : public Playing {
protected:
    Guilds() {
        StageManager::instance->StopFight();
        // Both values sit exactly on the limit, so taking one off either is enough for a refusal.
        UserData->ClearStage = GuildManager::GetCreateStage();
        UserData->Jewel = 1000;
    }
    // The last field is true here; the test in which applicants must wait for approval founds its
    // guild with false.
    void Found(string name = "도원") {
        guild->CreateGuild({name, Define::GuildType::Free, 2, 3, true});
        Run(0.2f);
    }
    static void Open(Tab tab) {
        UI->ShowPopupUI<UI_GuildPopup>()->SetUI(tab);
        Run(0.3f);
    }
    // The first run lets the question appear, the second lets the action and its reply finish.
    static void Confirm() {
        Run(0.3f);
        Tap("confirmButton");
        Run(0.2f);
    }
    // Looks through all notices below the alarm manager, so the wanted one need not be the latest.
    static bool Shows(string_view text) {
        return Any(AlarmManager::instance->object.GetAllBelow<Label>(false),
                   [&](Label* label) { return Contains(label->PlainText(), text); });
    }
    static int Count(Content content) { return UserServerData->GetGuildContentsCount(content); }

    GuildManager::Instance guild;
};

TEST_F(Guilds, FoundingCostsOnlyWhenTheServiceAgrees) {
    // Empty, one letter, 17 letters, an underscore and bare consonants: each must be refused
    // before a request is sent.
    for (auto name : {"", "가", "열일곱글자나되는아주아주긴길드이름", "a_b", "ㄱㄴ"}) Found(name);
    // Each condition is broken alone and then restored, first one stage too few, then 999 jewels,
    // so a refusal can be traced to it.
    --UserData->ClearStage;
    Found();
    ++UserData->ClearStage;
    --UserData->Jewel;
    Found();
    ++UserData->Jewel;
    EXPECT_FALSE(sent.Contains("CreateGuild"));

    // This name passes the local checks and is refused by the service, so the 1000 jewels must
    // still be there. The next founding spends them all.
    Found("천하통일");
    EXPECT_TRUE(Shows("이미 존재하는 길드 이름입니다."));
    EXPECT_EQ(UserData->Jewel, 1000);
    Found();
    EXPECT_TRUE(MyGuild->IsMaster());
    EXPECT_EQ(Stored("UserData", "Jewel"), "0");
}

TEST_F(Guilds, ADonationIsPaidAndSavedAfterTheReplyThoughTheWindowHasGone) {
    Found();
    Open(Tab::Donation);
    UserData->AddGood(Goods::Feather, 4);
    // The failure is used up by the first donation, which must leave all four feathers.
    Knobs::Fail("ContributeGoods", 500);
    guild->Donate(Content::Dona03);
    Run(0.2f);
    EXPECT_TRUE(Shows("봉헌에 실패했습니다."));
    EXPECT_EQ(Goods::Owned(Goods::Feather), 4);

    Knobs::Delay(0.3, "ContributeGoods");
    guild->Donate(Content::Dona03);
    // Closing the window before the delayed reply proves that payment and saving do not depend on
    // it: the reply takes 0.3 seconds, the run 0.6.
    UI->CloseAllPopupUI();
    Run(0.6f);
    guild->Donate(Content::Dona03);
    Run(0.6f);
    // The two later calls together take the feathers from 4 to 2, bring 30 guild coins and add 10
    // to the guild's counter.
    EXPECT_EQ(Goods::Owned(Goods::Feather), 2);
    EXPECT_EQ(Goods::Owned(Goods::GuildCoin), 30);
    EXPECT_HAS(Knobs::Stored("UserServerData", "GuildContents").Dump(), "Dona03");
    Open(Tab::Inform);
    EXPECT_EQ(GuildLists->goods.value.counters.Get(5).totalGoodsAmount, 10);
    // The late reply must not leave the loading cover behind.
    EXPECT_FALSE(UI->IsLoading());
}

TEST_F(Guilds, TheLevelFollowsTheGoodsButNotTheRaidAndPointsAreOfKoreasDay) {
    Found();
    Service::ContributeToRank("guild-raid", 4, 5000).Blocking();
    // These 90 and the 10 points for attending make 100, which gives level 2 with no experience
    // left over. Had the raid's 5000 counted, the level would be off.
    Service::ContributeGoods(2, 90).Blocking();
    guild->Attend();
    Run(0.3f);
    auto& goods = GuildLists->goods.value;
    EXPECT_EQ(MyGuild->GetGuildItem()->level, 2);
    EXPECT_EQ(goods.GetLevel().exp, 0);
    EXPECT_EQ(goods.GetTodayTobalPoint(Service::PlayerId()), 5000);

    BackendData::Guild::GuildGoods others;
    // The counter's number is part of the key, so 12 must be read from the name. Its amount must
    // not turn into experience.
    Read(Json::Parse(R"({"totalGoods12Amount":9999,"goods12UserList":[]})"), others);
    EXPECT_EQ(others.counters.Get(12).totalGoodsAmount, 9999);
    EXPECT_EQ(others.GetLevel().exp, 0);

    // Korean midnight expressed in UTC: with nine hours, 00:00 on the 5th becomes 15:00 on the
    // 4th.
    DateTime midnight = Clock::KoreaNow().Date().AddHours(-Clock::koreaHours);
    // Midnight itself belongs to today and the second before it does not. The entry 365 days back
    // catches a comparison that ignores the year.
    for (auto [time, points] : {std::pair{midnight, 10}, {midnight.AddSeconds(-1), 0}, {midnight.AddDays(-365), 0}}) {
        goods.counters[1].userList.at(0).updatedAt = time.ToIsoString();
        EXPECT_EQ(goods.GetTodayAttendPoint(Service::PlayerId()), points) << time.ToString();
    }
}

TEST_F(Guilds, SkillsChangeOnlyWithTheServiceAndCountFromTheNextStart) {
    Found();
    // Reads the current stats afresh on each call, so later comparisons see the recalculated
    // value.
    auto gold = [] { return PlayerStat::Current()->GoldGetRatio; };
    auto plain = gold();
    Knobs::Fail("ModifyGuild", 500);
    guild->RaiseSkill(1);
    Run(0.2f);
    EXPECT_EQ(MyGuild->GetGuildItem()->GetSkillPoints(), 1);
    // The failed attempt above left the single point unspent. Skill 1 takes it now, and skill 2 is
    // refused for lack of points.
    for (int skill : {1, 2}) {
        guild->RaiseSkill(skill);
        Run(0.2f);
    }
    EXPECT_TRUE(Shows("포인트가 부족합니다."));
    EXPECT_GT(gold(), plain);

    Knobs::Fail("ModifyGuild", 500);
    // The loop value is also the expected count: the first reset meets the failure and stays at 0,
    // the second succeeds and makes it 1.
    for (int resets : {0, 1}) {
        guild->ResetSkills();
        Confirm();
        EXPECT_EQ(Count(Content::SkillRefresh), resets);
    }
    // No confirmation follows, because the used-up reset is refused before the question.
    guild->ResetSkills();
    EXPECT_TRUE(Shows("이미 스킬 초기화를"));
    guild->RaiseSkill(1);
    Run(0.2f);
    // The skill bonus must be in the stats after a new start as well.
    EnterAgain();
    EXPECT_GT(gold(), plain);

    // Failing to load the guild must not cost the bonus; leaving the guild must, and it also
    // blocks joining for a while.
    Knobs::Fail("MyGuild", 500);
    Open(Tab::Inform);
    EXPECT_GT(gold(), plain);
    guild->ExitGuild();
    Confirm();
    EXPECT_EQ(gold(), plain);
    EXPECT_FALSE(UserServerData->IsOkJoinTime());
}

TEST_F(Guilds, ThreeAreExpelledADayAndARefusalDoesNotCount) {
    Found();
    for (auto name : {"관우", "장비", "조운", "마초"})
        Knobs::As(name, Service::ApplyToGuild(MyGuild->GetGuildItem()->inDate));
    Open(Tab::Manage);
    Knobs::Fail("ExpelMember", 403);
    // Four tries, of which the first is refused by the service, so three members go. The master
    // and four members make five, which leaves the two shown below.
    for (int tries = 0; tries < 4; ++tries) {
        guild->Expel(GuildLists->members.value.back());
        Confirm();
    }
    guild->Expel(GuildLists->members.value.back());
    Run(0.1f);
    EXPECT_TRUE(Shows("1일 3회만"));
    EXPECT_EQ(TextOf("_guildCountText"), "길드원 (2/20)");

    // This way out is not held back by the day's three expulsions and takes the count from 2 to 1.
    guild->Withdraw(GuildLists->members.value.back());
    Confirm();
    EXPECT_EQ(TextOf("_guildCountText"), "길드원 (1/20)");
}

TEST_F(Guilds, AFullGuildRejectsButApprovesNobody) {
    guild->CreateGuild({"도원", Define::GuildType::Free, 2, 3, false});
    Run(0.2f);
    // The master fills one of the two places, so there is room for one of the three applicants.
    SetConstant("CONST_MAX_GUILD_MEMBER", 2);
    for (auto name : {"관우", "장비", "조운"}) Knobs::As(name, Service::ApplyToGuild(MyGuild->GetGuildItem()->inDate));
    Open(Tab::Manage);
    auto press = [](string_view button) {
        Press(button);
        Run(0.3f);
    };
    press("enterButton");
    // The guild is full by now, so this press must not reach the service.
    press("enterButton");
    EXPECT_EQ(sent["ApproveApplicant"].size(), 1u);
    // A member leaves, the next approval takes the free place, and the rejection clears the last
    // applicant: 2 of 2, nobody waiting.
    Knobs::As(GuildLists->members.value.back().nickname, Service::LeaveGuild());
    press("enterButton");
    press("rejectButton");
    EXPECT_EQ(TextOf("_guildCountText"), "길드원 (2/2)");
    EXPECT_EQ(TextOf("_waitCountText"), "가입 대기 목록(0)");
}

TEST_F(Guilds, ListsAreKeptForTenMinutesOrUntilARaidAndSurviveAFailure) {
    Found();
    // Returns the number of requests so far, not the new ones: an unchanged number means that the
    // kept list was used.
    auto loads = [&] {
        Open(Tab::Rank);
        UI->CloseAllPopupUI();
        return sent["TopGuildRanks"].size();
    };
    EXPECT_EQ(loads(), 1u);
    EXPECT_EQ(loads(), 1u);
    Service::ContributeToRank("guild-raid", 4, 5000).Blocking();
    MyGuild->OnRaidScored();
    EXPECT_EQ(loads(), 2u);
    // One second more than ten minutes, so the kept list has expired.
    MoveClock(601);
    Run(0.1f);  // he is back from a pause
    Knobs::Fail("TopGuildRanks", 500);
    // The third request is sent and fails, yet the old ranking must still be readable.
    EXPECT_EQ(loads(), 3u);
    EXPECT_EQ(GuildLists->ranking.value.at(0).guildName, "도원");
    EXPECT_EQ(GuildLists->ranking.value.at(0).flag, 2);
    EXPECT_TRUE(GuildLists->guilds.value.empty());  // the search tab has a list of its own
}

TEST_F(Guilds, TheRaidIsEnteredOnceAGuildDay) {
    Found();
    Open(Tab::Tobal);
    // Marks the raid as entered now, which makes the first press a refusal. Resetting the time to
    // its default below opens it again.
    UserServerData->RefreshGuildDGTime();
    Press("_openButton");
    EXPECT_TRUE(Shows("이미 참여했습니다."));
    UserServerData->GuildDG01Time = DateTime().ToString();
    Press("_openButton");
    Run(2);
    EXPECT_EQ(StageManager::instance->StageType, StageType::GUILD_DG01);
    EXPECT_FALSE(UI->Top());
}

TEST_F(Guilds, OthersAreDescribedByWhatIsKnownOfThem) {
    auto standing = [](int rank, string extraData) {
        return GuildLooks::NameAndStanding({"관우", "", rank, extraData});
    };
    EXPECT_EQ(standing(0, ""), "관우 (순위없음)");
    EXPECT_EQ(standing(57, ""), "관우 (57등)");
    EXPECT_EQ(standing(57, "9|1|1|1"), "관우 (현령 | 57등)");
    // Unlike an empty text, which keeps the rank, a broken one leaves just the name: three fields
    // instead of four, a field that is no number, and a last field of 999.
    for (auto broken : {"9|1|1", "9|1|1|x", "9|1|1|999"}) EXPECT_EQ(standing(57, broken), "관우");

    auto away = [](int minutes) { return GuildLooks::LastSeen(Clock::UtcNow().AddMinutes(-minutes).ToIsoString()); };
    // 1439 minutes are still 23 hours and 59 minutes; one more turns them into a day.
    EXPECT_HAS(away(24 * 60 - 1), ": 23시간 59분 전");
    EXPECT_HAS(away(24 * 60), ": 1일 0시간 0분 전");
    // A time five minutes ahead, as from a clock that runs differently, is shown as zero and not
    // as a negative span.
    EXPECT_HAS(away(-5), ": 0시간 0분 전");
}
