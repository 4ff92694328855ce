/*
 * Plays the throne popup by simulated touches, passing time and changes of the purse, and checks
 * levels, saves and toasts. The fixture stops the fight and opens the popup before a test body
 * begins, and its two counters are raised by events from then on. Hold puts a finger on a row's
 * button and leaves it there, so the raises come while Run lets time pass. A test that holds ends
 * with CancelPointer, some only after the popup or the whole scene has gone.
 */
#include "battle/stage/StageManager.h"
#include "battle/stats/CombatManager.h"
#include "records/Goods.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "screens/lord/UI_ThronePopup.h"
#include "screens/lord/growth/GrowthRow.h"
#include "screens/shared/LevelUpButton.h"
#include "screens/summon/SpawnCards.h"
#include "server/Hooks.h"
#include "services/Csv.h"
#include "tables/draws/TreasureRandom.h"
#include "tables/growth/Stat.h"
#include "tests/app/Started.h"

class Growing : public Playing {
protected:
    Growing() {
        StageManager::instance->StopFight();
        window = UI->ShowPopupUI<UI_ThronePopup>();
        Run(0.5f);
        // Subscribed after the popup has had its half second, so that nothing saved or announced
        // during the opening is counted.
        Above::OnSaveStamped += {this, [this] { ++saves; }};
        CombatManager::instance->OnChangeCombat += {this, [this] { ++combatToasts; }};
    }
    // Presses the middle of the button and never releases it. The layout is arranged first,
    // because the point comes from the button's rectangle on the screen. The row must exist, as
    // the result of Find is dereferenced.
    static void Hold(string_view row) {
        Screen::Arrange();
        Rect button = Screen::RectOf(*Find(row)->FindBelow("_levelUpButton"));
        Screen::PointerDown({button.x + button.width / 2, button.y + button.height / 2});
    }

    Ref<UI_ThronePopup> window;
    int saves = 0, combatToasts = 0;
};

TEST_F(Growing, AHoldEndsWithThePurseAndDoesNotGoOnWhenGoldComes) {
    UserData->Money = 33;
    Hold("Row1");
    Run(0.6f);
    // The finger is still down here: if the hold were merely waiting for gold, the next 0.3
    // seconds would lift the level above 2.
    UserData->AddGood(Goods::Gold, 1000);
    Run(0.3f);
    EXPECT_EQ(UserData->GetTrainingLevel(1), 2);
    EXPECT_EQ(combatToasts, 1);
    Screen::CancelPointer();
}

TEST_F(Growing, APriceIsRedOnlyWhileThePurseIsShort) {
    auto& price = *Find("Row1")->GetBelow<LevelUpButton>();
    // The second step takes back what the first gave, so the purse is again too short; the sign of
    // the step therefore tells the expected state.
    for (float gold : {1e6f, -1e6f, 1e6f}) {
        UserData->AddMoney(gold);
        EXPECT_EQ(price.isOff, gold < 0);
    }
    // The purse changes while the price is inactive, so the colour has to be brought up to date on
    // activation.
    price.SetActive(false);
    UserData->AddMoney(-UserData->Money);
    price.SetActive(true);
    EXPECT_TRUE(price.isOff);
}

TEST_F(Growing, ALongHoldSavesOnItsWayAndEndsWhenTheWindowClosesUnderTheFinger) {
    UserData->Money = 1e9f;
    Hold("Row1");
    Run(3);
    window->ClosePopupUI();
    // Read right after closing. The finger stays down for another half second, and the level may
    // not move.
    int level = UserData->GetTrainingLevel(1);
    Run(0.5f);
    EXPECT_GT(level, 21);
    EXPECT_EQ(UserData->GetTrainingLevel(1), level);
    // One save and one toast for a level above 21: neither is made per raise.
    EXPECT_EQ(saves, 1);
    EXPECT_EQ(combatToasts, 1);
    Screen::CancelPointer();
}

TEST_F(Growing, AListOpensAtItsOnlyLitRowAndStaysWhileOneIsInView) {
    UserData->Level = 1000;
    UserData->AddGood(Goods::Honor, 100000);
    // Leaves row 11 as the one that can still grow. Hold presses a place on the screen, so it
    // works only if the list has opened there.
    for (auto& stat : Chart::Stat->List())
        if (stat.StatID != 11) UserData->UpdateUserLevelUpStat(stat.StatID, stat.MaxLevel);
    window->OpenForceUI(UI_ThronePopup::EnumThroneContents::Abil);
    Run(0.1f);
    Hold("Row11");
    Screen::CancelPointer();
    ASSERT_TRUE(UserData->GetLevelUpStatData(11));
    auto& row = *Find("Row11")->Get<GrowthRow>();
    EXPECT_TRUE(row.IsOkMaxLevel(11, Chart::Stat->GetItem(11)->MaxLevel - 1));
    EXPECT_FALSE(row.IsOkMaxLevel(11, Chart::Stat->GetItem(11)->MaxLevel));

    UserData->UpdateUserStatReset();
    window->ClosePopupUI();
    UI->ShowPopupUI<UI_ThronePopup>();
    Run(0.5f);
    Hold("Row11");
    Screen::CancelPointer();
    EXPECT_EQ(UserData->GetLevelUpStatData(11)->StatLevel, 1);
}

TEST_F(Growing, ATreasureDrawShowsTenCardsAndTakesNothing) {
    // Ten cards from two items must contain repeats, so the count also shows that equal items are
    // not merged.
    Chart::TreasureRandom->LoadChartDataTemplate(Csv::Parse("ItemID,Freq01\n990001,50\n990002,50"));
    UserData->Jewel = 500;
    Make("UI_TreasureDetail", &window->object);
    Press("_spawnButton");
    Run(4);
    EXPECT_EQ(Find("UI_SpawnResultPopup")->GetAllBelow<UI_TreasureSpawnItem>(false).size(), 10);
    EXPECT_EQ(UserData->Jewel, 500);
}

TEST_F(Growing, ALockedTabIsNotForcedOpen) {
    window->OpenForceUI(UI_ThronePopup::EnumThroneContents::Office);
    window->OpenForceUI(UI_ThronePopup::EnumThroneContents::Book);
    // The refused tab leaves the one opened before it in place.
    EXPECT_TRUE(Find("UI_RankDetail"));
    EXPECT_FALSE(Find("UI_BookDetail"));
}

TEST_F(Growing, TheSceneMayEndUnderTheFinger) {
    UserData->Money = 1e9f;
    Hold("Row1");
    Run(0.2f);
    Above::StopUpdate();
    UI->ChangeScene(Scenes::login);
    Run(1);
    // The reference turns false once the popup is gone; the finger is lifted only afterwards, with
    // nothing left beneath it.
    EXPECT_FALSE(window);
    Screen::CancelPointer();
}

TEST_F(Growing, TheHorsesSuccessesDoNotPileUpSavesOnASlowLine) {
    UserQuest->QuestID = 100;
    UserData->ClearStage = 300;
    UserData->HorseRank = 1;
    UserData->AddGood(Goods::Fodder, 1e5f);
    window->OpenForceUI(UI_ThronePopup::EnumThroneContents::Horse);
    Knobs::Delay(0.5, "TransactionWrite");
    Hold("Row1");
    Run(2);
    // Checked with the finger still down: a save has to get through during the hold, although each
    // write takes half a second.
    EXPECT_HAS(Stored("UserData", "HorseStatList"), "HorseStatLevel");
    Screen::CancelPointer();
    Run(2);
    EXPECT_GT(UserData->GetAllHorseStatLevel(), 15);
    // Raises made while a write was under way must reach the storage too, so the final total is
    // looked for.
    EXPECT_HAS(Stored("UserData", "HorseStatList"), std::to_string(UserData->GetAllHorseStatLevel()));
}
