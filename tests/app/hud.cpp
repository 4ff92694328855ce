/*
 * Exercises what surrounds the fight on the stage scene: menu and locks, notices, banners,
 * options, windows and the scene's own start. The fixture waits until a fight is in play; most
 * tests then halt it or keep the peace so that it cannot disturb their numbers. They write records
 * directly, press widgets by name, let time pass and read the labels. Records, tables and the
 * clock are shared, so direct writes may need a manager's refresh, and a table taken away has to
 * be put back.
 */
#include <set>

#include "battle/actors/EnemyManager.h"
#include "battle/actors/PlayerControl.h"
#include "battle/dormant/StageNormalEnemy.h"
#include "battle/drops/ItemDropManager.h"
#include "battle/dungeons/Dungeon.h"
#include "battle/dungeons/DungeonKind.h"
#include "battle/dungeons/DungeonManager.h"
#include "battle/effects/ParticleEffectFunction.h"
#include "battle/skills/PlayerSkillManager.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "battle/stats/Stat.h"
#include "core/PlayerOptionManager.h"
#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/ContentLock.h"
#include "core/ui/popups/AlertUI.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/NumberToString.h"
#include "engine/motion/animator.h"
#include "records/Goods.h"
#include "records/Rewards.h"
#include "records/account/UserServerData.h"
#include "records/equipment/UserEquipment.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "records/skill/UserSkill.h"
#include "scene/dormant/UI_DefeatedPopup.h"
#include "scene/dormant/UI_DungeonRankItem.h"
#include "scene/dormant/UI_FlagChangeMarkItem.h"
#include "scene/hud/banners/InGameUI_Announce.h"
#include "scene/hud/banners/InGameUI_Reward.h"
#include "scene/hud/stage/InGameUI_Stage.h"
#include "scene/menu/UI_Scene.h"
#include "scene/menu/UI_SceneButton.h"
#include "scene/options/Coupons.h"
#include "scene/stages/UI_StageListPopup.h"
#include "screens/equipment/presets/PlayerPresetManager.h"
#include "screens/events/newcomers/FirstWeek.h"
#include "screens/rewards/RewardManager.h"
#include "screens/shared/GoodChip.h"
#include "screens/shared/Windows.h"
#include "server/data/ConstValue.h"
#include "tables/shop/Hotdeal.h"
#include "tests/app/Started.h"

class Hud : public Playing {
protected:
    Hud() { AwaitFight(); }

    // Waits at most 100 steps of 0.1 seconds, ten seconds in all. It returns silently if the fight
    // has not begun, so a test then fails at its own checks.
    static void AwaitFight() {
        for (int tries = 0; tries < 100 && StageManager::instance->StageState != StageState::PLAYING; ++tries)
            Run(0.1f);
    }
    static void Still() { StageManager::instance->StopFight(); }
    // The records are written directly, so the locks must be checked again before they notice.
    static void UnlockAll() {
        UserData->ClearStage = 300;
        UserQuest->QuestID = 100;
        ContentLockManager::instance->CheckContentObjects();
    }
    static string Toast() { return TextOf("alarmText"); }
};

TEST_F(Hud, MenuAndLinksAskTheLockFirstAndThenTheStage) {
    Still();
    EXPECT_FALSE(Windows::OpenLinked("UI_PartnerPopup"));
    EXPECT_HAS(Toast(), "해금");
    StageManager& stage = *StageManager::instance;
    // Setting the field alone puts the windows' checks into a dungeon without changing the stage.
    // Lock and dungeon both forbid the window now, and the lock must answer first.
    stage.StageType = StageType::DG07;
    EXPECT_FALSE(Windows::Open("UI_PartnerPopup"));
    EXPECT_HAS(Toast(), "해금");

    UnlockAll();
    EXPECT_FALSE(Windows::OpenLinked("UI_GuildPopup"));
    EXPECT_HAS(Toast(), "던전 도전 중에는");
    stage.StageType = StageType::Boss;
    // A link to the guild window is refused in a boss fight, although the table below shows that
    // the menu may open other windows there.
    EXPECT_FALSE(Windows::OpenLinked("UI_GuildPopup"));
    EXPECT_HAS(Toast(), "보스 도전 중에는");
    // An empty refusal means that the window must open; otherwise its text must appear in the
    // notice.
    struct {
        StageType type;
        StageState state;
        string_view window, refusal;
    } cases[] = {
        {StageType::DG07, StageState::PLAYING, "UI_PartnerPopup", "던전 도전 중에는"},
        {StageType::GUILD_DG01, StageState::PLAYING, "UI_ThronePopup", "길드 토벌 도전 중에는"},
        {StageType::DG07, StageState::PLAYING, "UI_OptionPopup", ""},
        {StageType::Boss, StageState::PLAYING, "UI_ThronePopup", ""},
        {StageType::Boss, StageState::PLAYING, "UI_StageListPopup", "보스 도전 중에는"},
        {StageType::Normal, StageState::WAIT, "UI_StageListPopup", "잠시 후"},
        {StageType::Normal, StageState::PLAYING, "UI_StageListPopup", ""},
    };
    for (auto [type, state, window, refusal] : cases) {
        stage.StageType = type;
        stage.StageState = state;
        EXPECT_EQ(Windows::Open(window) != nullptr, refusal.empty()) << window << " in " << ToText(type);
        if (!refusal.empty()) EXPECT_HAS(Toast(), refusal);
        // Closes the window of this case so that the next one starts with none open.
        UI->CloseAllPopupUI();
    }
}

TEST_F(Hud, LockedButtonsAreThereAndTellWhatOpensThem) {
    Still();
    Press("menu");
    for (auto name : {"daily", "pass", "mission", "ranking", "tobal", "newbieEventButton", "_adsPanelButton", "dungeon",
                      "_autoSkillButton", "_stageSkillSlot", "_stagePassiveSkillSlot"}) {
        // Overwrites the last refusal, which would otherwise satisfy the check for the next
        // button.
        Announce("");
        Press(name);
        EXPECT_HAS(Toast(), "해금") << name;
        EXPECT_FALSE(UI->Top()) << name;
    }
    EXPECT_TRUE(Windows::IsUnlocked("UI_PostPopup"));  // the welcome mail lights its dot from the start
    // An unknown window is a programming error and throws, where a locked one just gives a notice.
    EXPECT_THROW(Windows::Open("UI_NoSuchPopup"), std::logic_error);

    UnlockAll();
    for (auto* button : SceneRoot().GetAllBelow<UI_SceneButton>()) {
        // The click is handed to the button itself, so buttons inside the closed menu are covered
        // as well.
        button->Handle(Widget::Gesture::Click, {});
        Run(0.1f);
        EXPECT_TRUE(UI->Top()) << button->object.name;
        // Empties the whole stack; a window left open would make the next button pass without
        // opening anything.
        while (UI->ClosePopupUI()) {}
    }
}

TEST_F(Hud, TheNewcomersEventEndsAtMidnightOfItsLastDay) {
    // The account is new today, so its event covers today and the 13 days after it, up to the
    // midnight that follows.
    DateTime end = Clock::KoreaNow().Date().AddDays(14);
    // Lands one second before the end; the two seconds added below land one second after it.
    MoveClock(end - Clock::KoreaNow() - 1);
    EXPECT_TRUE(Events::IsNewbieEventOpen());
    MoveClock(2);
    EXPECT_FALSE(Events::IsNewbieEventOpen());
}

TEST_F(Hud, TheBeginnersButtonGoesWithTheLevelThatEndsHisBuff) {
    KeepPeace();
    Object& button = Find("UI_Scene")->Get<UI_Scene>()->GetSpeedUpPanel();
    // Two levels below the end: if that were 30, he starts at 28, the first gain makes him 29 with
    // the button still there, and the second makes him 30 and hides it.
    UserData->Level = int(Chart::ConstValue->GetValue(Const::CONST_CHOBO_END_LEVEL)) - 2;
    // The level was written directly, so the experience it needs must be worked out again before
    // the loop relies on it.
    UserData->SetMaxExp();
    for (bool isShown : {true, false}) {
        // One percent too much, so that float rounding cannot leave him just short of the level.
        UserData->UpdateUserData(0, UserData->MaxExp * 1.01f);
        EXPECT_EQ(button.IsActive(), isShown) << UserData->Level;
    }
}

TEST_F(Hud, TheStageListCanOfferTheFirstChapterAlone) {
    Still();
    auto list = UI->ShowPopupUI<UI_StageListPopup>();
    Button& second = *list->subMenuButton.InUse().at(1);
    // Asking for chapter 3 hides the second button, and going back to 0 must bring the same button
    // back.
    for (int chapter : {3, 0}) {
        list->ShowChapter(chapter);
        list->SetSubMenuTopButton(1);
        EXPECT_EQ(second.IsActive(), chapter != 3);
    }
}

TEST_F(Hud, CommunityCouponsAskForAYoungAccountAndAStage) {
    UserData->ClearStage = 20;
    EXPECT_EQ(CouponRefusal("PLUM71"), "");
    // Codes are accepted in mixed case. Stage 20 is enough for the first code but not for this
    // one.
    EXPECT_HAS(CouponRefusal("plum71-Plum72"), "스테이지 클리어 후");
    // An old account loses the community code, while the general one below does not look at the
    // age.
    UserData->CreateTime = "2026-01-01 00:00:00";
    EXPECT_HAS(CouponRefusal("PLUM71"), "이후 생성된 계정만");
    EXPECT_EQ(CouponRefusal("WELCOME"), "");
}

TEST_F(Hud, OptionsTakeEffectAndThePushSwitchFollowsTheService) {
    Still();
    Press("option");
    Find("toggles")->Get<ToggleGroup>()->Choose(0);
    EXPECT_EQ(Device::frameRate, 15);
    Find("sfxSoundSlider")->Get<Slider>()->SetValue(20);
    // The slider runs to 100 and the volume to 1, so 20 becomes 0.2. The music must keep its own
    // 0.5.
    EXPECT_FLOAT_EQ(SoundManager::instance->GetVolume(SoundType::SFX), 0.2f);
    EXPECT_FLOAT_EQ(PlayerOptionManager::instance->GetBgmVolume(), 0.5f);
    Press("_vibrationToggle");
    EXPECT_FALSE(PlayerOptionManager::instance->GetViberateOption());

    EXPECT_EQ(PlayerOptionManager::instance->GetSkillSlotOpion(), 1);
    PlayerOptionManager::instance->SetSkillSlotOption(4);
    // The choice must already be in the stored preferences, without leaving the window.
    EXPECT_EQ(Prefs::GetInt("SkillSlotNum", 0), 4);

    bool before = UserServerData->IsPushAlarm;
    // The switch may start either way, so the call that fails is the one the first press will
    // make: removing the token if it is on, registering it if it is off.
    Knobs::Fail(before ? "DeletePushToken" : "RegisterPushToken", 500);
    // The refused press must leave the old state and the second one must flip it, in the record
    // and on the widget alike.
    for (bool expected : {before, !before}) {
        Press("_pushAlarmToggle");
        Run(0.5f);
        EXPECT_EQ(UserServerData->IsPushAlarm, expected);
        EXPECT_EQ(Find("_pushAlarmToggle")->Get<Toggle>()->isOn, expected);
    }
}

TEST_F(Hud, TheSpeedWindowShowsTheStoredSpeedAndChangesNothing) {
    Still();
    // A stored speed of 3 must still run the game at scale 2 after the button is pressed, and 1
    // must stay at 1.
    for (int speed : {3, 1}) {
        PlayerOptionManager::instance->SetNowSpeed(speed);
        UI->ShowPopupUI("UI_SpeedUpPopup");
        Press("_useButton");
        EXPECT_EQ(Time::scale, speed == 1 ? 1 : 2);
        // The arrow is plain white except at speed 1.
        EXPECT_EQ(Find("_arrowImage")->Get<Image>()->color == White, speed != 1);
        UI->CloseAllPopupUI();
    }
}

TEST_F(Hud, PowerSavingSumsUpItsGainsAndGivesSoundAndSpeedBack) {
    Still();
    Windows::Open("UI_PowerSavePopup");
    EXPECT_EQ(Device::frameRate, 30);
    EXPECT_EQ(SoundManager::instance->GetVolume(SoundType::BGM), 0);
    // Two gains of the same good must be summed into one entry: 100 and 250 make 350.
    for (float count : {100, 250}) RewardManager::instance->GetRewardItem(Goods::Dice, count, false);
    RewardManager::instance->GetRewardItem(Goods::Exp, 7, false);
    UI->BackKey();
    Run(0.1f);
    vector<string> counts;
    for (Label* label : UI->Top()->object.GetAllBelow<Label>(false))
        if (label->object.name == "_itemCountText") counts.push_back(label->text);
    // Experience came last but is listed first, so the order is not that of arrival.
    EXPECT_EQ(counts, (vector<string>{"7", "350"}));
    // Leaving by the back key must restore the frame rate and, below, the music that was muted on
    // entry.
    EXPECT_EQ(Device::frameRate, 60);
    EXPECT_EQ(SoundManager::instance->GetVolume(SoundType::BGM), 0.5f);
}

TEST_F(Hud, ARecommendationOffersTheBestAndNeverSomethingWorse) {
    using enum Define::EnumEquipmentType;
    Still();
    Rewards::Grant(405, 1);
    EXPECT_FALSE(Find("_equipText")) << "rings are locked";
    // The best weapon is granted in the middle, so offering simply the first or the last one would
    // fail.
    for (int weapon : {5, 7, 6}) Rewards::Grant(weapon, 1);
    Press("_equipText");
    EXPECT_EQ(UserEquipment->GetEquipID(Weapon), 7);

    for (int weapon : {8, 9}) Rewards::Grant(weapon, 1);
    // Once he wears the best weapon by his own choice, the offer has no point left and must go.
    UserEquipment->EquipItem(9, Weapon);
    EXPECT_FALSE(Find("_equipText"));

    for (int weapon : {11, 10}) Rewards::Grant(weapon, 1);
    // The preset already holds weapon 11, so putting it on must withdraw the offer, together with
    // its cancel button.
    PlayerPresetManager::instance->Presets[1].EquipmentData = {{Weapon, 11}};
    PlayerPresetManager::instance->EquipPreset(1);
    EXPECT_FALSE(Find("_equipText"));
    EXPECT_FALSE(Find("_cancleButton"));
}

TEST_F(Hud, AnOfficersCardOpensTheDeploymentBeforeItsLockAndIsSilentInTheLaterDungeons) {
    Still();
    UserQuest->QuestID = 12;
    // Guards the premise: if the window were unlocked here, the test would prove nothing about the
    // card.
    ASSERT_FALSE(Windows::IsUnlocked("UI_PartnerBatchPopupVer02"));
    Rewards::Grant(1030, 1);
    EXPECT_EQ(TextOf("_nameText"), "조조");
    // In the dungeon the press must do nothing and say nothing; back in the normal stage it opens
    // the window despite the lock.
    for (auto type : {StageType::DG05, StageType::Normal}) {
        StageManager::instance->StageType = type;
        Press("_equipText");
        EXPECT_EQ(Find("UI_PartnerBatchPopupVer02") != nullptr, type == StageType::Normal);
        EXPECT_FALSE(Find("alarmText") && Contains(Toast(), "불가능"));
    }
}

TEST_F(Hud, TheEdgeReddensUntilTheLordFallsAndNoWindowFollows) {
    UserData->ClearStage = 100;
    Press("_spawnBossButton");
    AwaitFight();
    Still();
    StageManager::instance->PlayerControl->isEnableControl = true;
    // With the enemies gone, the lord's health changes only by the two calls below.
    EnemyManager::instance->ResetManager();
    Stat& lord = *StageManager::instance->PlayerControl->stat;
    Object& edge = *SceneRoot().FindBelow("UI_HPRisk");
    // At 15 percent health the red edge settles at half strength.
    lord.SetHp(lord.MaxHp() * 0.15);
    Run(0.6f);
    EXPECT_NEAR(edge.alpha, 0.5, 0.01);
    lord.SetHp(0);
    // Checked without running a frame, so the edge has to clear in the same call that brings
    // health to zero.
    EXPECT_EQ(edge.alpha, 0);

    // Three seconds leave time for a defeat window, which must not come.
    Run(3);
    EXPECT_FALSE(UI->Top());
}

TEST_F(Hud, TheDefeatWindowLeadsBackToFarmingUnlessAButtonWasPressed) {
    KeepPeace();
    StageManager& stage = *StageManager::instance;
    stage.WaitChangeStage(StageType::Boss);
    Pass(4);
    int retries = 0;
    auto window = UI->ShowPopupUI<UI_DefeatedPopup>();
    // The callback is tied to the fixture and counts presses, so that exactly one retry can be
    // checked.
    window->OnAgainAction = {this, [&] { ++retries; }};
    window->SetContentText("졌습니다.");
    window->SetBackButtonText("포기");
    window->SetConfirmButtonText("다시");
    // The names run against the effect: FadeIn ends with the window invisible, and FadeOut is what
    // brings it back for the tap.
    window->FadeIn(1);
    Run(1.5f);
    EXPECT_EQ(window->object.alpha, 0);
    window->FadeOut(1);
    Run(1.5f);
    EXPECT_EQ(TextOf("contentText") + TextOf("cancleButton") + TextOf("playAgainButton"), "졌습니다.포기다시");
    Tap("playAgainButton");
    // Seven seconds later the stage is still the boss's, so the press must have stopped the
    // automatic way back.
    Pass(7);
    EXPECT_EQ(retries, 1);
    EXPECT_EQ(stage.StageType, StageType::Boss);

    UI->ShowPopupUI<UI_DefeatedPopup>();
    // Without a press, the window must close by itself within nine seconds and return him to the
    // normal stage.
    Pass(9);
    EXPECT_FALSE(UI->Top());
    EXPECT_EQ(stage.StageType, StageType::Normal);
}

TEST_F(Hud, TheAutomaticSwitchesWaitForTheirLocks) {
    Press("_spawnBossButton");
    AwaitFight();
    Still();
    // The same presses come twice. While locked they must change nothing; after unlocking, the
    // stage, its header and the stored option must all agree.
    for (bool isOpen : {false, true}) {
        if (isOpen) UnlockAll();
        Press("_autoButton");
        Press("_autoSkillButton");
        EXPECT_EQ(StageManager::instance->IsAutoBoss, isOpen);
        EXPECT_EQ(Find("InGameUI_Stage")->Get<InGameUI_Stage>()->GetAutoToggleState(), isOpen);
        EXPECT_EQ(PlayerOptionManager::instance->GetAutoSkillOption(), isOpen);
    }
}

TEST_F(Hud, AFailedRankResetIsToldAndAFailedExitLeavesItsQuestion) {
    KeepPeace();
    Press("option");
    Knobs::Fail("Update", 400);
    // The first reset meets the failure and the second goes through, so both notices are seen.
    for (auto told : {"실패", "완료"}) {
        Press("_dayRefreshButton");
        Press("confirmButton");
        Run(0.5f);
        EXPECT_HAS(Toast(), told);
    }
    // Puts in a save that has already answered with a failure, so the exit must stop and keep its
    // question open.
    Above::SaveBeforeQuit = {this, [] {
        Later<bool> saved;
        saved.Set(false);
        return saved;
    }};
    // Looked up below the top window, because the boss fight has a button called _exitButton too.
    UI->Top()->object.FindBelow("_exitButton")->Get<Button>()->Handle(Widget::Gesture::Click, {});
    Press("confirmButton");
    EXPECT_TRUE(Find("UI_ConfirmPopup"));
    EXPECT_FALSE(Game::isQuitting);
}

TEST_F(Hud, DropNoticesStackAndGo) {
    KeepPeace();
    // Gives notices of earlier drops time to go, so that the count below belongs to this test.
    Run(3);
    for (int itemID : {5001, 5004, 1, 5005, 5001, 99999999}) ItemDropManager::instance->OnDrop(itemID, 2);
    Run(0.3f);
    Object& stack = *Find("ItemDropPanel")->FindBelow("_content");
    ASSERT_EQ(stack.Children().size(), 5u);
    // Four later notices have pushed the oldest up by 90 each: -419.2 + 360 = -59.2.
    EXPECT_NEAR(stack.Children()[0]->position.y, -419.2 + 4 * 90, 0.1);
    // The third notice is for item 1, whose picture is tilted.
    EXPECT_EQ(stack.Children()[2]->FindBelow("_itemImage")->rotation, -45);
    Run(2);
    EXPECT_TRUE(stack.Children().empty());
}

TEST_F(Hud, ARestartShowsItsBannerAndAShorterHeader) {
    KeepPeace();
    StageManager::instance->WaitChangeDG(StageType::DG03, 1);
    Pass(4);
    EXPECT_HAS(TextOf("_bossStageText"), "지역)");
    // A restart does not go through the full change of stage, and the header must then leave out
    // the region.
    StageManager::instance->RestartDGStage(StageType::DG03);
    Run(1);
    EXPECT_FALSE(Contains(TextOf("_bossStageText"), "지역)"));
    Object& banner = *SceneRoot().FindBelow("InGameUI_StageName");
    EXPECT_EQ(TextOf("chapterNameText"), "보스 전투");
    // After one second the banner rests in the middle; 1.2 seconds later it has faded out.
    EXPECT_EQ(banner.position.x, 0);
    Run(1.2f);
    EXPECT_EQ(banner.alpha, 0);
}

TEST_F(Hud, ScoreAndRunningRewardFollowTheKillsWhateverLevelWasEntered) {
    KeepPeace();
    StageManager& stage = *StageManager::instance;
    // The expected text comes from the dungeon's own reward and the same formatting, so what is
    // tested is that the label follows the kills, whatever the amounts are. It takes the first
    // reward of the map.
    auto rewardFor = [](int kills) {
        return Extension::ToMoneyStringCount(DungeonKind::Of(StageType::DG07)->ShownReward(kills).begin()->second);
    };
    stage.WaitChangeDG(StageType::DG07, 40);
    Pass(4);
    // Entered with 40, yet the running reward must begin at no kills.
    EXPECT_EQ(TextOf("countText"), rewardFor(0));
    // The count is set without any kill, so the manager has to be told by hand.
    stage.Rules()._nowDGKillCount = 11;
    DungeonManager::instance->OnScore(dynamic_cast<Dungeon&>(stage.Rules()));
    EXPECT_EQ(TextOf("_scoreText"), "11");
    EXPECT_EQ(TextOf("countText"), rewardFor(11));

    stage.WaitChangeDG(StageType::DG02, 0);
    Pass(4);
    // The new dungeon must not inherit the 11 from the one before.
    EXPECT_EQ(TextOf("_scoreText"), "0");
    stage.Rules().CountDamage(25000);
    // Large numbers are shown in units of ten thousand: 25000 becomes 2.50만.
    EXPECT_EQ(TextOf("_scoreText"), "2.50만");
}

TEST_F(Hud, StripsAndLinesComeAndGo) {
    Still();
    auto& strip = *SceneRoot().FindBelow("InGameUI_Reward")->Get<InGameUI_Reward>();
    strip.StartAciton(Chart::Quest->GetItem(1)->RewardItem);
    Run(0.9f);
    // Starts while the first strip may still be showing, 0.9 seconds in, and must replace its
    // content: 12000 reads 1.20만.
    strip.StartAciton(Map<int, double>{{5001, 12000}});
    Run(0.9f);
    EXPECT_EQ(TextOf("_rewardCount"), "1.20만");
    Run(0.5f);
    EXPECT_FALSE(strip.IsActive());
    strip.StartAciton(Map<int, double>{{5001, 1}});
    strip.HideUI();
    // The content goes at once when hidden, while the strip itself may take a moment longer.
    EXPECT_FALSE(Find("_rewardCount"));
    Run(0.3f);
    EXPECT_FALSE(strip.IsActive());

    auto& line = *SceneRoot().FindBelow("InGameUI_Announce")->Get<InGameUI_Announce>();
    line.SetAnnounce("승리");
    line.StartFadeIn();
    auto& head = *Find("InGameUI_Stage")->Get<InGameUI_Stage>();
    head.UpdownTitleInGameUI_Stage();
    // Line and title have both reached their resting places after two seconds; 2.3 seconds later
    // the title is gone.
    Run(2);
    EXPECT_EQ(line.object.position.y, 350);
    EXPECT_EQ(Find("_titleStageText")->position.y, -400);
    Run(2.3f);
    EXPECT_FALSE(Find("_titleStageText"));

    SceneRoot().FindBelow("InGameUI_Menu")->SetActive(true);
    Press("_encyclopediaButton");
    EXPECT_TRUE(Find("UI_DoGamPopup")) << "whatever its lock says";
}

TEST_F(Hud, LooseCellsShowWhatTheyAreGiven) {
    Object& list = Make("UI_RankScrollManager", &UI->Root());
    // The cell stands in a bare object instead of its usual window and must still shorten the
    // score it gets as text.
    Make("UI_DungeonRankItem", &list).Get<UI_DungeonRankItem>()->SetData("1", "유비", "25000");
    EXPECT_EQ(list.FindBelow("scoreText")->Get<Label>()->text, "2.50만");

    int chosen = 0;
    auto& mark = *Make("UI_FlagChangeMarkItem", &list).Get<UI_FlagChangeMarkItem>();
    mark.SetMarkNum(7);
    // A click must hand back the number set on the mark, not merely report that it was clicked.
    mark._markButtonAction = {this, [&](int number) { chosen = number; }};
    mark.Handle(Widget::Gesture::Click, {});
    EXPECT_EQ(chosen, 7);
}

TEST_F(Hud, AnEmptySkillSlotHasADotOnceTheMenuIsOpen) {
    auto isLit = [] { return SceneRoot().FindBelow("_stagePassiveSkillSlot")->GetBelow<UI_AlarmPoint>()->IsOnPoint(); };
    EXPECT_FALSE(isLit());
    UnlockAll();
    // No frame runs in between, so the check of the locks itself has to light the dot.
    EXPECT_TRUE(isLit());
}

TEST_F(Hud, TheSkillBarFollowsPageAndCoolTime) {
    UnlockAll();
    Still();
    UserSkill->AddSkill(50001, 1);
    // The page index starts at zero, so index 4 is the page that the label calls 5.
    UserSkill->GetActiveSkillSlot(4)->at(0) = 50001;
    Press("_prevSlotButton");
    EXPECT_EQ(TextOf("_slotNumText"), "5");
    Run(3);
    auto& skill = PlayerSkillManager::instance->playerSkills[0];
    ASSERT_TRUE(skill.IsWait());
    auto* cover = SceneRoot().FindBelow("_stageSkillSlot")->FindBelow("coolTimeImage")->Get<Image>();
    // Three seconds used up and 0.7 left on the cover fit a cool time of ten seconds.
    EXPECT_NEAR(cover->fillAmount, 0.7, 0.03);
}

TEST_F(Hud, EveryButtonOfTheMenuOpensAWindowOfItsOwn) {
    UserQuest->QuestID = 105;
    UserData->ClearStage = 240;
    ContentLockManager::instance->CheckContentObjects();
    Press("menu");
    Run(3);  // some windows wait for the fight
    std::set<string> opened;
    for (auto* button : SceneRoot().GetAllBelow<UI_SceneButton>()) {
        SCOPED_TRACE(button->object.name);
        // A button can be hidden because the menu has closed; opening it again makes the tap
        // possible.
        if (!button->IsActive()) Press("menu");
        Tap(button->object.name);
        Run(0.1f);
        ASSERT_TRUE(UI->Top());
        // The insertion reports false for a name already seen, so two buttons leading to the same
        // window fail here.
        EXPECT_TRUE(opened.insert(UI->Top()->object.name).second);
        while (UI->ClosePopupUI()) {}
        Run(0.1f);
    }
    // Keeps the loop from passing with hardly any buttons to walk over.
    EXPECT_GE(opened.size(), 28u);
}

TEST_F(Hud, AFailedBringUpIsReportedAndLeadsToTheTitleByItself) {
    // Takes the table away for the loading alone. It is put back before the checks, so the title
    // scene and later tests find it.
    auto deals = std::exchange(Chart::Hotdeal, {});
    Game::LoadScene(Scenes::stage);
    Run(0.5f);
    Chart::Hotdeal = deals;
    ExpectMissing("Hotdeal");  // its button has met it too
    EXPECT_HAS(Warning(), "서버와 연결이 끊겼습니다.");
    EXPECT_HAS(UI->AlertUI().object.FindBelow("_errorDetailText")->Get<Label>()->text, "Managers : BringUp");
    // Nobody presses anything in these 13 seconds, so the way to the title must be automatic.
    Pass(13);
    EXPECT_EQ(Game::scene, Scenes::login);
}

TEST_F(Hud, APanelThatFailsAtItsStartLeadsToTheTitleToo) {
    auto quests = std::exchange(Chart::Quest, {});  // only the guide's panel needs them
    Game::LoadScene(Scenes::stage);
    Run(0.5f);
    Chart::Quest = quests;
    ExpectMissing("Quest");
    EXPECT_HAS(Warning(), "서버와 연결이 끊겼습니다.");
    Pass(13);
    EXPECT_EQ(Game::scene, Scenes::login);
}

TEST_F(Hud, AChipFollowsItsOwnGoodWithoutWaitingForAFrame) {
    Still();
    auto& chip = *Make("GoodChip", &UI->Root()).Get<GoodChip>();
    auto owned = [](int good) { return Extension::ToMoneyStringCount(Goods::Owned(good)); };
    // Remembers the good of the previous round; the first round uses one that the chip has not
    // shown.
    int before = Goods::Mile;
    for (int good : {Goods::Gold, Goods::Diamond, Goods::Crystal, Goods::Dice, Goods::EnchantStone, Goods::Pagi}) {
        chip.SetGood(good);
        EXPECT_EQ(chip.text, owned(good)) << good;
        // The good's own number serves as the amount, so a chip that follows the wrong good shows
        // a different sum.
        UserData->AddGood(good, float(good));
        // Adds to the good the chip showed before, which must no longer affect it, and stores the
        // current one for the next round.
        UserData->AddGood(std::exchange(before, good), 7);
        EXPECT_EQ(chip.text, owned(good)) << good;
    }
    // A hidden chip may fall behind, but it must catch up as soon as it is shown again.
    chip.SetActive(false);
    UserData->AddGood(Goods::Pagi, 1);
    EXPECT_NE(chip.text, owned(Goods::Pagi));
    chip.SetActive(true);
    EXPECT_EQ(chip.text, owned(Goods::Pagi));
}

TEST_F(Hud, WithoutTheServiceTheSceneOnlyAsksForTheTitle) {
    // The service refuses to start, and the check below makes sure of that before the scene is
    // loaded. The title must then follow within half a second, without the long wait of the failed
    // starts above.
    Knobs::Fail("Start", 500);
    Service::Start();
    ASSERT_FALSE(Service::IsStarted());
    Game::LoadScene(Scenes::stage);
    Run(0.5f);
    EXPECT_EQ(Game::scene, Scenes::login);
}

TEST_F(Hud, SmallComponentsActWithTheirObject) {
    Still();
    Object& thing = Make("UI_DefeatedPopup", &UI->Root());
    auto& anim = thing.Add<StageNormalEnemyAnim>();
    thing.Add<StageNormalEnemyAttack>(), thing.Add<StageNormalEnemyControl>(), thing.Add<StageNormalEnemyMove>();
    Run(3);
    int changes = 0;
    // The handler adds the flag's value, so the sum is 1 only if the event comes once and the new
    // value is already in place by then.
    anim.UnitTypeChanged += {this, [&] { changes += anim.isRideHorse(); }};
    anim.isRideHorse(true);
    EXPECT_EQ(changes, 1);
    anim.PlayAnimation("pla");
    EXPECT_FALSE(thing.Get<Animator>()->IsFinished());

    int ends = 0;
    // The reference is held weakly enough to be tested later: the effect may be destroyed or just
    // switched off when it ends, and the last check accepts both.
    Ref<Object> effect = &StageManager::instance->field->Show("NormalMonsterHitedEffect", {});
    effect->Get<ParticleEffectFunction>()->HandleOnComplete = {this, [&] { ++ends; }};
    Run(0.05f);
    EXPECT_EQ(ends, 0);
    Run(1.5f);
    EXPECT_EQ(ends, 1);
    EXPECT_FALSE(effect && effect->IsActive());
}
