#include "battle/dungeons/DungeonKind.h"
#include "battle/dungeons/DungeonManager.h"
#include "records/guild/MyGuild.h"
#include "tests/battle/Fighting.h"

using enum StageType;

// The lord stands by: the tests deal the blows.
class Dungeons : public Fighting {
protected:
    Dungeons() {
        SetKoreaTime("2027-01-04 12:00:00");
        Above::GetDungeonReward = {this, [this](EnumDungeonType, double level, int64_t count) {
            paidLevel = level;
            return Map<int, float>{{5002, float(count)}};
        }};
        DungeonManager::instance->OnResult += {this, [this](auto& result) { results.push_back(result); }};
        Stage().OnFightStart += {this, [] { Lord().Halt(); }};
        Stage().OnTimer += {this, [this](float, float limit) { timeLimit = limit; }};
    }

    static const DungeonKind& Prepare(StageType type, float keys, double best) {
        const DungeonKind& kind = *DungeonKind::Of(type);
        UserData->GoodsDicts[kind.Info().NeedItem] = keys;
        UserData->SetDungeonLevel(kind.type, best);
        return kind;
    }
    static void Kill(int count) {
        while (count-- > 0) Place(20).stat->SetHp(0);
    }
    static void Pass(float seconds) {
        RunUntil(seconds, [] { return false; });
    }

    vector<DungeonResult> results;
    double paidLevel = 0;
    float timeLimit = 0;
};

TEST_F(Dungeons, ARunTakesItsKeyOnlyWithItsReward) {
    constexpr double unpaid = -1;
    struct Case {
        StageType type;
        float keys;
        double best, chosen;
        int kills;
        double paid, bestAfter;
    };
    for (Case run : {Case{DG01, 2, 40, 0, 37, 40, 40},
                     {DG01, 2, 0, 0, 0, 0, 0},
                     {DG01, 0, 0, 0, 5, unpaid, 0},
                     {DG03, 2, 0, 1, 9, unpaid, 0},
                     {DG03, 2, 5, 2, 10, 2, 5},
                     {DG04, 2, 5, 6, 0, unpaid, 5},
                     {DG04, 2, 5, 6, 1, 6, 6},
                     {DG05, 2, 20, 21, 0, unpaid, 20},
                     {DG06, 2, 3, 3, 4, 8, 8},
                     {DG07, 2, 3, 3, 12, 12, 12},
                     {DG08, 2, 20, 20, 25, 20, 25},
                     {DG08, 2, 20, 0, 5, 20, 20}}) {
        SCOPED_TRACE(Text("{0} with {1} kills", ToText(run.type), run.kills));
        const DungeonKind& kind = Prepare(run.type, run.keys, run.best);
        int64_t diamonds = UserData->Jewel, clears = UserData->DungeonClearCount.Get(kind.type);
        paidLevel = unpaid;
        results.clear();
        Enter(run.type, run.chosen);
        Kill(run.kills);
        EXPECT_EQ(Stage().GetDGStageLevel(), run.type == DG01 ? run.kills : run.chosen);
        Stage().Rules().EndStage();
        Stage().RestartNormalStage();  // the lord falls in the same frame

        bool isPaid = run.paid != unpaid;
        ASSERT_EQ(results.size(), 1);
        EXPECT_EQ(results[0].isClear, isPaid);
        if (kind.scoring == DungeonKind::Kills) EXPECT_EQ(results[0].level, Stage().Rules()._nowDGKillCount);
        EXPECT_EQ(paidLevel, run.paid);
        EXPECT_EQ(kind.Best(), run.bestAfter);
        EXPECT_EQ(kind.Keys(), run.keys - isPaid);
        EXPECT_EQ(UserData->Jewel, diamonds + isPaid);
        EXPECT_EQ(UserData->DungeonClearCount.Get(kind.type), clears + isPaid);
        EXPECT_FALSE(Stage().IsFighting());
    }
}

TEST_F(Dungeons, LeavingCostsNothingAndFallingSettles) {
    const DungeonKind& cave = Prepare(DG01, 1, 0);
    Enter(DG01);
    Kill(3);
    Enter(Normal);
    Stage().WaitChangeDG(DG01, 0);
    ASSERT_TRUE(RunUntil(5, [] { return Stage().StageType == DG01; }));
    Stage().RestartNormalStage();  // under the title there is no run to end
    EXPECT_TRUE(results.empty());
    EXPECT_EQ(cave.Keys(), 1);

    AwaitFight(DG01);
    Kill(4);
    Pass(0.1f);
    EXPECT_EQ(timeLimit, 32);
    Lord().stat->SetHp(0);
    ASSERT_TRUE(RunUntil(5, [&] { return !results.empty(); }));
    EXPECT_EQ(cave.Best(), 4);
}

TEST_F(Dungeons, TheAbyssCountsTwiceUntilTheFirstLongPause) {
    Enter(DG06);
    EmptyField();
    for (auto [pause, kills] : Cases<float, int>{{4, 2}, {4, 4}, {5.2f, 5}, {0.1f, 6}}) {
        Pass(pause);
        Kill(1);
        EXPECT_EQ(Stage().Rules()._nowDGKillCount, kills);
    }
}

TEST_F(Dungeons, ARaceShowsItsStepsAndCountsNothingAfterItsEnd) {
    std::pair<double, int> bar;
    Stage().OnFoeStep += {this, [&](double left, int step) { bar = {left, step}; }};
    for (auto [type, damage, left, step] : Cases<StageType, double, double, int>{
             {DG02, 25000, 0.75, 3}, {GUILD_DG01, 25000, 0.75, 1}, {GUILD_DG01, 150000, 1, 3}}) {
        Enter(type);
        EXPECT_FALSE(Foes().at(0)->isBoss);
        Stage().Rules().CountDamage(damage);
        EXPECT_EQ(bar, std::pair(left, step));
        Stage().Rules().EndStage();
        Stage().Rules().CountDamage(damage);
        EXPECT_EQ(Stage().GetDGStageLevel(), damage);
    }
}

TEST_F(Dungeons, ARestartOnTheSpotKeepsTheLevelButNoDamageAndReplacesAChange) {
    string banner;
    Stage().OnChapterName += {this, [&](string_view name) { banner = name; }};
    for (auto [type, level] : Cases<StageType, double>{{DG04, 7}, {DG02, 0}}) {
        Enter(type, level);
        Foes().at(0)->stat->GetAttack(Lord(), 1.0);
        EXPECT_EQ(Stage().GetDGStageLevel(), type == DG02 ? 1 : level);
        Stage().WaitChangeStage(Normal);
        Stage().RestartDGStage(type);
        EXPECT_EQ(std::exchange(banner, ""), "보스 전투");
        AwaitFight(type);
        EXPECT_EQ(Stage().GetDGStageLevel(), level);
        EXPECT_EQ(Foes().at(0)->stat->HpRatio(), 1);
    }
}

TEST_F(Dungeons, TheRaidIsTriedAgainOnlyWhileItIsUnusedAndCountsNotAtNight) {
    MyGuild->SetGuildItem(BackendData::Guild::GuildItem{});
    SetKoreaTime("2027-01-05 04:30:00");
    Enter(GUILD_DG01);
    Foes().at(0)->stat->GetAttack(Lord(), 1e9);
    EXPECT_FALSE(Foes().empty()) << "he cannot fall";
    Stage().Rules().EndStage();
    EXPECT_FALSE(results.at(0).isClear);
    EXPECT_TRUE(results.at(0).rewards.empty());

    SetKoreaTime("2027-01-05 12:00:00");
    DungeonManager::instance->WaitRestartDG(false);
    AwaitFight(GUILD_DG01);
    EXPECT_EQ(Stage().GetDGStageLevel(), 0);
    UserServerData->RefreshGuildDGTime();
    DungeonManager::instance->WaitRestartDG(false);
    AwaitFight(Normal);
}

TEST_F(Dungeons, ARetryClimbsOnlyAfterAClearAndNotBeyondTheTop) {
    for (auto [level, kills, next] : Cases<double, int, double>{{7, 0, 7}, {7, 1, 8}, {400, 1, 400}}) {
        Prepare(DG04, 2, level - 1);
        Enter(DG04, level);
        Kill(kills);
        Stage().Rules().EndStage();
        DungeonManager::instance->WaitRestartDG(results.back().isClear);
        AwaitFight(DG04);
        EXPECT_EQ(Stage().GetDGStageLevel(), next);
    }
}

TEST_F(Dungeons, SweepsAndStepRewardsPayOnlyWhatIsEarned) {
    DungeonManager& dungeons = *DungeonManager::instance;
    Stage().StopFight();
    const DungeonKind& cave = Prepare(DG01, 2, 0);
    auto gain = [&](int count) {
        int64_t before = UserData->Jewel;
        dungeons.Sweep(cave, count);
        dungeons.SweepForAd(cave);
        dungeons.ClaimStepReward(1);
        return UserData->Jewel - before;
    };
    EXPECT_EQ(gain(1), 0);
    Prepare(DG01, 2, 49);
    EXPECT_EQ(gain(3), 1);  // the ad's alone
    Prepare(DG01, 2, 50);
    EXPECT_EQ(gain(2), 2 + 750);
    EXPECT_EQ(gain(1), 0);
    EXPECT_EQ(cave.Keys(), 0);
    EXPECT_EQ(UserData->DungeonClearCount.Get(cave.type), 3);
}
