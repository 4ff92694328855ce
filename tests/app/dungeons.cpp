#include "battle/dungeons/DungeonKind.h"
#include "battle/dungeons/DungeonManager.h"
#include "battle/stage/StageManager.h"
#include "battle/stage/StageRules.h"
#include "battle/stats/AppendDamageManager.h"
#include "engine/ui/screen.h"
#include "records/NewDay.h"
#include "records/account/UserServerData.h"
#include "records/guild/MyGuild.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "services/Guilds.h"
#include "tests/app/Started.h"

using DungeonWindow = Playing;

TEST_F(DungeonWindow, ANewDayBringsTheAdSweepBackWhileItIsOpen) {
    KeepPeace();
    UserReward->AddAdsContent(DungeonKind::Of(EnumDungeonType::DG01).adsContent);
    UI->ShowPopupUI("UI_DungeonPopup");
    Pass(1);
    const Button& ad = *Find("adSweepButton")->Get<Button>();
    ASSERT_TRUE(ad.isOff);
    Clock::Set(Clock::KoreaNow().AddDays(1));
    ASSERT_TRUE(RefreshIfNewDay());
    EXPECT_FALSE(ad.isOff);
}

TEST_F(DungeonWindow, TheMeterEndsAboveTheOfficersAndTheResultBelowTheMoney) {
    constexpr float rearHeads = 460;  // from the top of the lowest screen
    StageManager::instance->WaitChangeDG(StageType::DG01, 0);
    Pass(5);
    AppendDamageManager::instance->ClearDamage();
    for (int id : {1001, 1030, 2024, 2029, 3021, 4030}) AppendDamageManager::instance->AddAppendDamage(id, 1);
    Game::Frame(0.001f);
    Screen::Arrange();
    EXPECT_LT(Screen::RectOf(*Find("UI_DamageViewer")->FindBelow("originalObj")).Bottom() / Screen::Unit(), rearHeads);

    StageManager::instance->Rules().EndStage();
    Pass(3);
    EXPECT_GT(Screen::RectOf(*Find("UI_DungeonResultPopup")->FindBelow("_titleText")).y,
              Screen::RectOf(*Find("InGameUI_Money")).Bottom());
}

TEST_F(DungeonWindow, TheResultOffersNoLevelBeyondTheLast) {
    for (auto [dungeon, level, offer] : {std::tuple(EnumDungeonType::DG03, 399, "다음 레벨 도전"),
                                         {EnumDungeonType::DG03, 400, "재도전"},
                                         {EnumDungeonType::DG05, 400, "다음 레벨 도전"}}) {
        DungeonManager::instance->OnResult(
            {.kind = &DungeonKind::Of(dungeon), .level = double(level), .isClear = true});
        EXPECT_HAS(TextOf("restartButton"), offer);
    }
}

// What the races send to the service.
class Races : public Playing {
protected:
    Races() {
        KeepPeace();
        SetHour(12);
        Press("confirmButton");  // the pay for a day's sleep
        UserData->AddGood(DungeonKind::Of(EnumDungeonType::DG02).Info().NeedItem, 9);
    }

    static void SetHour(int hour) {  // of the next day
        DateTime utc = Clock::KoreaNow().Date().AddDays(1).AddHours(hour - Clock::koreaHours);
        Clock::Set(utc);
        Knobs::SetClock(utc);
    }
    static void Race(StageType type, double damage) {
        StageManager& stage = *StageManager::instance;
        stage.WaitChangeDG(type, 0);
        Pass(5);
        ASSERT_TRUE(stage.IsFighting());
        stage.Rules().CountDamage(damage);
        stage.Rules().EndStage();
        Pass(2);
    }
    static string Score(string_view board) { return Service::OwnRank(board).Blocking().Rows()[0]["score"].Text(); }
};

TEST_F(Races, OnlyABetterScoreIsUploadedAndAFailedOneGoesWithTheNext) {
    Race(StageType::DG02, 1e6);
    EXPECT_EQ(Score("dg02-day"), "6000000");
    EXPECT_EQ(Score("dg02-week"), "6000000");
    Race(StageType::DG02, 1e5);
    EXPECT_EQ(sent["UploadScore"].size(), 2);

    Knobs::Fail("UploadScore", 400, "refused", 2);
    Race(StageType::DG02, 1e8);
    EXPECT_EQ(Score("dg02-day"), "6000000");
    Race(StageType::DG02, 1e5);
    EXPECT_EQ(Score("dg02-day"), "8000000");
    EXPECT_EQ(UserData->DG02_WEEK_LEVEL, 8e6);
    EXPECT_FALSE(UserData->NowDG02Level);

    Knobs::Fail("UploadScore", 400, "refused", 2);
    Race(StageType::DG02, 1e9);
    Restart();
    TouchStart();
    Race(StageType::DG02, 1e5);
    EXPECT_EQ(Score("dg02-day") + Score("dg02-week"), "80000008000000") << "a failure leaves the accepted score";

    SetHour(4);
    sent.Clear();
    Race(StageType::DG02, 1e9);
    EXPECT_TRUE(sent["UploadScore"].empty());
    EXPECT_EQ(Knobs::Stored("UserData", "DungeonClearLevel")["DG02"].Text(), "1000000000.0");
}

TEST_F(Races, AfterANightOfPlayAWeakerScoreGoesOntoTheNewDaysBoard) {
    Race(StageType::DG02, 1e6);
    SetHour(1);  // the board of the day before is still open
    Race(StageType::DG02, 1e4);
    EXPECT_EQ(Score("dg02-day"), "6000000");
    Knobs::Fail("UploadScore", 400, "refused", 2);
    Race(StageType::DG02, 1e8);
    MoveClock(6 * 3600);
    Race(StageType::DG02, 1e5);
    EXPECT_EQ(Score("dg02-day"), "5000000");
    EXPECT_EQ(Score("dg02-week"), "8000000") << "its week is not over";
}

TEST_F(Races, TheDaysRaidIsUsedUpOnlyWhenTheGuildHasItsScore) {
    Race(StageType::GUILD_DG01, 150000);  // without a guild
    EXPECT_TRUE(Find("UI_DungeonResultPopup"));
    ASSERT_TRUE(Service::CreateGuild("도원", 9, Json::Record()).Blocking().IsSuccess());
    MyGuild->GetMyGuildItem();
    Knobs::Fail("ContributeToRank", 400, "refused");
    Race(StageType::GUILD_DG01, 150000);
    EXPECT_TRUE(UserServerData->IsOkTodayJoinGuildDG());

    Race(StageType::GUILD_DG01, 150000);
    EXPECT_FALSE(UserServerData->IsOkTodayJoinGuildDG());
    EXPECT_EQ(Stored("UserServerData", "GuildDG01Time"), UserServerData->GuildDG01Time);
    EXPECT_EQ(Service::OwnGuildRank("guild-raid").Blocking().Rows()[0]["score"].Text(), "3");
}

TEST_F(Races, TheTableOfRankRewardsShowsWhatIsMailed) {
    UI->ShowPopupUI("UI_DGRankRewardPopup");
    for (auto board : {"dg02-day", "dg02-week"}) {
        vector<string> mailed, shown;
        Reply brackets = Service::RankRewards(board).Blocking();
        for (auto& row : brackets.Rows().Items())
            mailed.push_back(row["rewardItems"]["ItemID"].Text() + " " + row["rewardItemCount"].Text());
        for (Label* label : UI->Top()->object.GetAllBelow<Label>(false))
            if (label->object.name == "_countText") {
                shown.push_back(label->object.Parent()->GetBelow<Image>()->sprite.name + " " + label->text);
                std::erase(shown.back(), ',');
            }
        EXPECT_EQ(shown, mailed);
        Press("_nextButton");
    }
}
