/*
 * Plays the stage manager through bosses, farming, dungeons, defeats and errors, and checks what a
 * player keeps from each. A test usually sets the records first, asks for a stage, waits until the
 * fight is on and then decides it by setting someone's health, so it need not rely on the strength
 * of the fighters. Handlers on the stage's events note titles, timers and set-ups on the way. The
 * later tests turn to what a kill brings, money, drops and the count of the last minute, and to
 * whether stages leave objects behind in the scene.
 */
#include "battle/backdrop/BackgroundScrolling.h"
#include "battle/drops/ItemDropManager.h"
#include "battle/drops/MonsterKillTrackerManager.h"
#include "battle/stage/CameraManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/popups/FadeUI.h"
#include "core/ui/popups/UI_ConfirmPopup.h"
#include "server/BackendManager.h"
#include "server/data/Formulas.h"
#include "tests/battle/Fighting.h"

using enum StageType;

class Stages : public Fighting {
protected:
    // StartBoss only asks for the change. The wait makes sure that the boss's fight is on when
    // this returns, so KillFoe may follow at once.
    static void Challenge() {
        Stage().StartBoss();
        AwaitFight(Boss);
    }
    // Ends the fight without a blow. There must be a foe on the field, so wait for the fight
    // first.
    static void KillFoe() { Foes().at(0)->stat->SetHp(0); }
};

TEST_F(Stages, ANewPlayerBeatsHisFirstBossAndFarmsOn) {
    string told;
    // Starts at 1, so the 0 expected below can only have come through OnFoeHp.
    double bossHp = 1;
    Stage().OnStageTitle += {this, [&](string_view title) { told += title; }};
    Stage().OnFoeHp += {this, [&](double share) { bossHp = share; }};
    Challenge();
    EXPECT_TRUE(told.ends_with("1-1 (보스)")) << told;
    ASSERT_TRUE(RunUntil(30, [] { return UserData->ClearStage == 1; }));
    EXPECT_EQ(bossHp, 0);
    AwaitFight(Normal);
    EXPECT_EQ(Stage().GetNowStageData()->StageLevel, 2);
    EXPECT_EQ(Stage().GetNowStageCountryType(), Chart::Stage->GetItem(2)->CountryType);
    EXPECT_EQ(Foes().size(), 6u);
}

TEST_F(Stages, ABossComesAfterTheTitle) {
    bool hasTitle = false;
    Stage().OnStageTitle += {this, [&] { hasTitle = true; }};
    Stage().StartBoss();
    ASSERT_TRUE(RunUntil(5, [&] { return hasTitle; }));
    // 0.2 s before the title's time is up, monsters must still be held back.
    Run(StageManager::titleSeconds - 0.2f);
    EXPECT_TRUE(EnemyManager::instance->GetIsNoSpawnMonster());
    AwaitFight(Boss);
    ASSERT_EQ(Foes().size(), 1u);
    EXPECT_NEAR(Foes()[0]->Position().x, Lord().Position().x + 6, 0.3);
}

// The balance model reckons with these: content/balance/model/fight.py.
TEST_F(Stages, FarmingAndBossesKeepThePaceThatTheBalanceAssumes) {
    Deploy({1001, 1003, 2001, 2002});
    // Blows this strong leave the pace to walking, aiming and spawning rather than to damage. The
    // partners have stats of their own and need the same below.
    Lord().stat->Attack = 1e9;
    for (Control* partner : PartnerManager::instance->Partners()) partner->stat->Attack = 1e9;
    int kills = 0;
    EnemyManager::instance->HandleNormalEnemyDieAction += {this, [&] { ++kills; }};
    Run(20);
    // 35 to 53 kills in 20 s pass, about 2.2 a second.
    EXPECT_NEAR(kills, 44, 9);

    Challenge();
    // Taken before the short run below, so that its 0.1 s counts towards the time of 0.5 to 1.1 s
    // that is allowed.
    double start = Time::now;
    Run(0.1f);  // until he looks again, the mark is that of the monster before
    ASSERT_TRUE(RunUntil(3, [] { return Lord().isTargetOnCollider; }));
    EXPECT_NEAR(Time::now - start, 0.8, 0.3);
}

TEST_F(Stages, AutoBossGoesOnAfterAWinButNotAfterALoss) {
    // With nine stages cleared the next boss is that of stage 10. His defeat leads straight to the
    // boss of stage 11, where the backdrop changes.
    UserData->ClearStage = 9;
    Stage().IsAutoBoss = true;
    Challenge();
    EXPECT_EQ(Stage().field->backdrop->Shown(), "Stage_01");
    KillFoe();
    AwaitFight(Boss);
    EXPECT_EQ(Stage().field->backdrop->Shown(), "Stage_02");

    Control& boss = *Foes().at(0);
    // So much health outlasts the fight, which then has to end by its 30 s limit.
    boss.stat->SetStat(0, 1e30);
    double start = Time::now;
    ASSERT_TRUE(RunUntil(31, [] { return !Stage().IsFighting(); }));
    EXPECT_NEAR(Time::now - start, 30, 0.1);
    // The stage is already lost, so this death must not count: ClearStage stays at 10, and farming
    // follows although IsAutoBoss is still set.
    boss.stat->SetHp(0);  // too late
    AwaitFight(Normal);
    EXPECT_EQ(UserData->ClearStage, 10);
    EXPECT_EQ(UserData->NowStage, 11);
}

TEST_F(Stages, TheCampaignEndsWithItsLastBoss) {
    int64_t last = Chart::Stage->MaxStageNum();
    UserData->ClearStage = last - 1;
    Stage().IsAutoBoss = true;
    // The first round clears the last stage, the second fights its boss once more. Neither may
    // lead past the last number, and both end in farming in spite of IsAutoBoss.
    for (int attempt = 0; attempt < 2; ++attempt) {
        Challenge();
        KillFoe();
        AwaitFight(Normal);
        EXPECT_EQ(UserData->ClearStage, last);
        EXPECT_EQ(UserData->NowStage, last);
    }
}

TEST_F(Stages, AFallenLordFarmsTheSameStageAgain) {
    for (StageType type : {Normal, Boss}) {
        Enter(type);
        // Double speed is set so that the return to a scale of 1 after the fall can be seen.
        PlayerOptionManager::instance->SetNowSpeed(2);
        Stage().SetSpeed02();
        Lord().stat->SetHp(0);
        AwaitFight(Normal);
        EXPECT_EQ(Lord().stat->HpRatio(), 1);
        EXPECT_EQ(UserData->NowStage, 1);
        EXPECT_EQ(UserData->ClearStage, 0);
        EXPECT_EQ(Time::scale, 1);
    }
}

TEST_F(Stages, FarmingRunsAnIdleTimerAfterAChangeButNotAfterARestart) {
    float passed = 0;
    Stage().OnTimer += {this, [&](float time, float) { passed = time; }};
    Enter(Normal);
    EmptyField();
    // One second more than the timer's 30, which shows that it stops at 30 and that the fight goes
    // on after it.
    Run(31);
    // Reads the last time told and clears it, so that the 0 below proves that the restart told
    // none.
    EXPECT_EQ(std::exchange(passed, 0), 30);
    EXPECT_TRUE(Stage().IsFighting());

    Stage().RestartNormalStage();
    AwaitFight(Normal);
    Run(1);
    EXPECT_EQ(passed, 0);
}

TEST_F(Stages, WishesThatCrossMakeOneChangeAndLoseNoWin) {
    int setUps = 0;
    Stage().OnStageSet += {this, [&] { ++setUps; }};
    // Three wishes before any time has run: the first one stands, and the stage is set up once,
    // for the boss.
    Stage().StartBoss();
    Stage().StartBoss();
    Above::RestartNormalStage();
    AwaitFight(Boss);
    EXPECT_EQ(setUps, 1);

    Stage().IsAutoBoss = true;
    // The win must be kept although another change is asked for right after it, and the wish for
    // farming must prevail over IsAutoBoss.
    KillFoe();
    Stage().WaitChangeStage(Normal);  // he gives up while they cheer
    AwaitFight(Normal);
    EXPECT_EQ(setUps, 2);
    EXPECT_EQ(UserData->ClearStage, 1);
}

TEST_F(Stages, WindowsAreRefusedByTheKindOfStage) {
    // One digit for each question, 1 where the window is refused. While the boss is only on his
    // way, the last question alone refuses.
    auto refusals = [] {
        return Text("{0:d}{1:d}{2:d}", Stage().RefuseInDungeon(), Stage().RefuseUnlessNormal(),
                    Stage().RefuseUnlessFarming());
    };
    EXPECT_EQ(refusals(), "000");
    Stage().StartBoss();
    EXPECT_EQ(refusals(), "001");
    AwaitFight(Boss);
    EXPECT_EQ(refusals(), "011");
    Enter(DG02);
    EXPECT_EQ(refusals(), "111");
}

TEST_F(Stages, AChangeOfStageLeavesAnOpenWindowInSightAndOneOfSceneCoversIt) {
    auto window = UI->ShowPopupNewUI<UI_ConfirmPopup>();
    // The last of the visible things must belong to the window, so nothing is shown after it.
    auto isWindowInSight = [&] { return Screen::Visible().back()->IsWithin(window->object); };
    Stage().StartBoss();
    EXPECT_TRUE(RunUntil(1, [] { return UI->FadeUI().object.alpha == 1; }));
    EXPECT_TRUE(isWindowInSight());
    AwaitFight(Boss);
    UI->ChangeScene(Scenes::login);
    Run(0.1f);
    EXPECT_FALSE(isWindowInSight());
}

TEST_F(Stages, AfterAnErrorNothingGoesOn) {
    Stage().StartBoss();
    Backend->StopUpdate();
    Above::RestartNormalStage();
    // Must run the full 5 s in vain: a fight or a single foe at any check would end it with true.
    // The fade must not be left over the screen either.
    EXPECT_FALSE(RunUntil(5, [] { return Stage().IsFighting() || !Foes().empty(); }));
    EXPECT_EQ(UI->FadeUI().object.alpha, 0);
}

TEST_F(Stages, EachDungeonBringsItsMonstersAndItsLineUp) {
    Deploy({1001, 2001});
    // Each row holds the dungeon, its number of monsters and its number of partners. Two are
    // deployed, so 2 means that all come along and 0 that the lord fights alone.
    for (auto [type, monsters, partners] : Cases<StageType, size_t, size_t>{{DG01, 6, 2},
                                                                            {DG02, 1, 2},
                                                                            {DG03, 5, 0},
                                                                            {DG04, 1, 2},
                                                                            {DG05, 6, 0},
                                                                            {DG06, 2, 2},
                                                                            {DG07, 4, 2},
                                                                            {DG08, 3, 2},
                                                                            {GUILD_DG01, 1, 2}}) {
        SCOPED_TRACE(ToText(type));
        Enter(type, 1);
        ASSERT_EQ(Foes().size(), monsters);
        EXPECT_EQ(PartnerManager::instance->Partners().size(), partners);
        EXPECT_GT(Foes()[0]->stat->MaxHp(), 0);
        if (type == DG06) EXPECT_DOUBLE_EQ(Foes()[1]->stat->MaxHp(), 2 * Foes()[0]->stat->MaxHp());
    }
}

TEST_F(Stages, AKillPaysOnceWithAllBonuses) {
    EmptyField();
    // Gives the money for one monster as a multiple of the plain gold formula. Health is set to 0
    // twice; if the second time paid too, a beginner would get 2.6 instead of 1.3.
    auto pay = [] {
        float before = UserData->Money;
        Stat& monster = *Place(9).stat;
        monster.SetHp(0);
        monster.SetHp(0);
        return (UserData->Money - before) / Define::Util::GetExpressionValue(Define::ExpressionType::GetGold, 1.f);
    };
    EXPECT_FLOAT_EQ(pay(), 1.3f);  // a beginner
    EXPECT_GT(UserData->Exp, 0);
    EXPECT_PRED2(Contains, Heard(), "AddMission MonsterDefeat 1, AddQuestValue DefeatEnemy 1");
    UserReward->AddHotTime();
    Lord().playerStat->GoldGetRatio = 2;
    EXPECT_FLOAT_EQ(pay(), 2 * 1.5f * 1.3f);
}

TEST_F(Stages, LuckMakesADropCertain) {
    Map<int, int> drops;
    ItemDropManager::instance->OnDrop += {this, [&](int itemID, float) { ++drops[itemID]; }};
    for (int kill = 0; kill < 40; ++kill) {
        // Set before every call, so the count does not depend on the value lasting through
        // DieAdditionalStep. 20 % times five is 100 %, hence 40 stones from 40 kills.
        Lord().playerStat->ItemGetRatio = 4.7f;  // five with the beginner's, and stones have 20 %
        ItemDropManager::instance->DieAdditionalStep({});
    }
    EXPECT_EQ(drops[5005], 40);
    EXPECT_LT(drops[5006], 8);
}

TEST_F(Stages, KillsCountForAMinute) {
    EmptyField();
    MonsterKillTrackerManager& tracker = *MonsterKillTrackerManager::instance;
    // The kills fall at 0, 35 and 70 s. At 35 s both are less than a minute old; at 70 s the first
    // has dropped out, so the count stays at 2.
    for (int expected : {1, 2, 2}) {
        tracker.OnMonsterKilled();
        EXPECT_EQ(tracker.totalKillsInLastMinute(), expected);
        // 140 frames of a quarter of a second make 35 s.
        for (int frame = 0; frame < 4 * 35; ++frame) Game::Frame(0.25f);
    }
}

// Counts the object itself as well as everything beneath it, so a lone object gives 1.
static size_t CountBelow(const Object& object) {
    size_t count = 1;
    for (Object* child : object.Children()) count += CountBelow(*child);
    return count;
}

TEST_F(Stages, StageAfterStageLeavesNothingBehind) {
    Deploy({1021, 2029, 3016, 2028, 1003});
    auto playAndCount = [] {
        EXPECT_TRUE(RunUntil(30, [] { return MonsterKillTrackerManager::instance->totalKillsInLastMinute() > 15; }));
        Enter(Normal);
        return CountBelow(SceneRoot());
    };
    // The measure is taken after a whole round of play, so objects that are made once and then
    // kept do not count as left behind. Only growth from round to round fails.
    size_t first = playAndCount();
    EXPECT_EQ(playAndCount(), first);
    EXPECT_EQ(playAndCount(), first);
}
