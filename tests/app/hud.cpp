#include <set>

#include "battle/actors/PlayerControl.h"
#include "battle/skills/PlayerSkillManager.h"
#include "battle/stage/StageManager.h"
#include "battle/stats/Stat.h"
#include "core/PlayerOptionManager.h"
#include "core/res/SoundManager.h"
#include "core/ui/ContentLock.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "records/Goods.h"
#include "records/Rewards.h"
#include "records/account/UserServerData.h"
#include "records/equipment/UserEquipment.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "records/skill/UserSkill.h"
#include "scene/menu/UI_SceneButton.h"
#include "scene/options/Coupons.h"
#include "screens/events/newcomers/FirstWeek.h"
#include "screens/rewards/RewardManager.h"
#include "screens/shared/Windows.h"
#include "tests/app/Started.h"

class Hud : public Playing {
protected:
    Hud() { AwaitFight(); }

    static void AwaitFight() {
        for (int tries = 0; tries < 100 && StageManager::instance->StageState != StageState::PLAYING; ++tries)
            Run(0.1f);
    }
    static void Still() { StageManager::instance->StopFight(); }
    static void UnlockAll() {
        UserData->ClearStage = 300;
        UserQuest->QuestID = 100;
        ContentLockManager::instance->CheckContentObjects();
    }
    static string Toast() { return TextOf("alarmText"); }
};

TEST_F(Hud, TheMenuAsksTheLockFirstAndThenTheStage) {
    Still();
    StageManager& stage = *StageManager::instance;
    stage.StageType = StageType::DG07;
    EXPECT_FALSE(Windows::Open("UI_PartnerPopup"));
    EXPECT_HAS(Toast(), "해금");

    UnlockAll();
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
        UI->CloseAllPopupUI();
    }
}

TEST_F(Hud, ButtonsComeWithTheirContentAndEachOpensItsWindow) {
    Still();
    vector<string> overTheFight = {"daily",        "pass",         "mission",           "post",
                                   "ranking",      "tobal",        "newbieEventButton", "firstPurchaseButton",
                                   "AdsBuffIcons", "hotTimeButton"};
    for (auto& name : overTheFight) EXPECT_FALSE(Find(name)) << name;
    Press("dungeon");
    EXPECT_HAS(Toast(), "해금");

    UnlockAll();
    Run(1.1f);
    Press("menu");
    for (auto& name : overTheFight) EXPECT_TRUE(Find(name)) << name;
    for (auto* button : SceneRoot().GetAllBelow<UI_SceneButton>()) {
        button->Handle(Widget::Gesture::Click, {});
        Run(0.1f);
        EXPECT_TRUE(UI->Top()) << button->object.name;
        while (UI->Top()) UI->CloseAllPopupUI();
    }
}

TEST_F(Hud, TheNewcomersEventEndsAtMidnightOfItsLastDay) {
    DateTime end = Clock::KoreaNow().Date().AddDays(14);
    MoveClock(end - Clock::KoreaNow() - 1);
    EXPECT_TRUE(Events::IsNewbieEventOpen());
    MoveClock(2);
    EXPECT_FALSE(Events::IsNewbieEventOpen());
}

TEST_F(Hud, CommunityCouponsAskForAYoungAccountAndAStage) {
    UserData->ClearStage = 10;
    EXPECT_EQ(CouponRefusal("PLUM71"), "");
    EXPECT_HAS(CouponRefusal("plum71-Plum72"), "스테이지 클리어 후");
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
    EXPECT_FLOAT_EQ(SoundManager::instance->GetVolume(SoundType::SFX), 0.2f);
    EXPECT_FLOAT_EQ(PlayerOptionManager::instance->GetBgmVolume(), 0.5f);
    Press("_vibrationToggle");
    EXPECT_FALSE(PlayerOptionManager::instance->GetViberateOption());

    bool before = UserServerData->IsPushAlarm;
    Knobs::Fail(before ? "DeletePushToken" : "RegisterPushToken", 500);
    for (bool expected : {before, !before}) {
        Press("_pushAlarmToggle");
        Run(0.5f);
        EXPECT_EQ(UserServerData->IsPushAlarm, expected);
        EXPECT_EQ(Find("_pushAlarmToggle")->Get<Toggle>()->isOn, expected);
    }
}

TEST_F(Hud, PowerSavingSumsUpItsGainsAndGivesSoundAndSpeedBack) {
    Still();
    Windows::Open("UI_PowerSavePopup");
    EXPECT_EQ(Device::frameRate, 30);
    EXPECT_EQ(SoundManager::instance->GetVolume(SoundType::BGM), 0);
    for (float count : {100, 250}) RewardManager::instance->GetRewardItem(Goods::Dice, count, false);
    RewardManager::instance->GetRewardItem(Goods::Exp, 7, false);
    UI->BackKey();
    Run(0.1f);
    vector<string> counts;
    for (Label* label : UI->Top()->object.GetAllBelow<Label>(false))
        if (label->object.name == "_itemCountText") counts.push_back(label->text);
    EXPECT_EQ(counts, (vector<string>{"7", "350"}));
    EXPECT_EQ(Device::frameRate, 60);
    EXPECT_EQ(SoundManager::instance->GetVolume(SoundType::BGM), 0.5f);
}

TEST_F(Hud, ARecommendationOffersTheBestAndNeverSomethingWorse) {
    using enum Define::EnumEquipmentType;
    Still();
    Rewards::Grant(405, 1);
    EXPECT_FALSE(Find("_equipText")) << "rings are locked";
    for (int weapon : {5, 7, 6}) Rewards::Grant(weapon, 1);
    Press("_equipText");
    EXPECT_EQ(UserEquipment->GetEquipID(Weapon), 7);

    for (int weapon : {8, 9}) Rewards::Grant(weapon, 1);
    UserEquipment->EquipItem(9, Weapon);
    EXPECT_FALSE(Find("_equipText"));
    EXPECT_FALSE(Find("_cancleButton"));
}

TEST_F(Hud, TheEdgeReddensUntilTheLordFallsAndALostBossMayBeTriedAgain) {
    UserData->ClearStage = 100;
    Press("_spawnBossButton");
    AwaitFight();
    Still();
    Stat& lord = *StageManager::instance->PlayerControl->stat;
    Object& edge = *SceneRoot().FindBelow("UI_HPRisk");
    lord.SetHp(lord.MaxHp() * 0.15);
    Run(0.6f);
    EXPECT_NEAR(edge.alpha, 0.5, 0.01);
    lord.SetHp(0);
    EXPECT_EQ(edge.alpha, 0);

    Run(3);
    ASSERT_TRUE(Find("UI_DefeatedPopup"));
    Press("playAgainButton");
    Run(1);
    EXPECT_EQ(UserData->NowStage, 101);
    EXPECT_EQ(StageManager::instance->StageType, StageType::Boss);
}

TEST_F(Hud, TheDefeatWindowCountsDownAfterItsAnimationAndGoes) {
    UserData->ClearStage = 100;
    Press("_spawnBossButton");
    AwaitFight();
    Still();
    StageManager::instance->PlayerControl->stat->SetHp(0);
    Run(6);
    EXPECT_TRUE(Find("UI_DefeatedPopup"));
    Run(4);
    EXPECT_FALSE(Find("UI_DefeatedPopup"));
}

TEST_F(Hud, TheAutomaticSwitchesWaitForTheirLocks) {
    Press("_spawnBossButton");
    AwaitFight();
    Still();
    for (bool isOpen : {false, true}) {
        if (isOpen) UnlockAll();
        Press("_autoButton");
        if (isOpen) Press("_autoSkillButton");
        else EXPECT_FALSE(Find("_autoSkillButton"));
        EXPECT_EQ(StageManager::instance->IsAutoBoss, isOpen);
        EXPECT_EQ(PlayerOptionManager::instance->GetAutoSkillOption(), isOpen);
    }
}

TEST_F(Hud, TheBackKeyFoldsTheSubMenuBeforeItAsksToQuit) {
    Tap("menu");
    UI->BackKey();
    EXPECT_FALSE(Find("subMenuPanel") || UI->Top());
    UI->BackKey();
    EXPECT_TRUE(UI->Top());
}

TEST_F(Hud, AnEmptySkillSlotHasADotOnlyWhileASkillCouldFillIt) {
    UnlockAll();
    auto isLit = [](string_view slot) { return SceneRoot().FindBelow(slot)->GetBelow<UI_AlarmPoint>()->IsOnPoint(); };
    EXPECT_TRUE(isLit("_stageSkillSlot")) << "everybody starts with an active skill";
    EXPECT_FALSE(isLit("_stagePassiveSkillSlot"));
    RewardManager::instance->GetRewardItem(60005, 1, false);
    EXPECT_TRUE(isLit("_stagePassiveSkillSlot"));
}

TEST_F(Hud, TheSkillBarFollowsPageAndCoolTime) {
    UnlockAll();
    Still();
    UserSkill->AddSkill(50001, 1);
    UserSkill->GetActiveSkillSlot(4)->at(0) = 50001;
    Press("_prevSlotButton");
    EXPECT_EQ(TextOf("_slotNumText"), "5");
    Run(3);
    auto& skill = PlayerSkillManager::instance->playerSkills[0];
    ASSERT_TRUE(skill.IsWait());
    auto* cover = SceneRoot().FindBelow("_stageSkillSlot")->FindBelow("coolTimeImage")->Get<Image>();
    EXPECT_NEAR(cover->fillAmount, 0.75, 0.03);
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
        if (!button->IsActive()) Press("menu");
        Tap(button->object.name);
        Run(0.1f);
        ASSERT_TRUE(UI->Top());
        EXPECT_TRUE(opened.insert(UI->Top()->object.name).second);
        UI->CloseAllPopupUI();
        Run(0.1f);
    }
    EXPECT_GE(opened.size(), 28u);
}
