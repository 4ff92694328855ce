/*
 * Plays through the actions on equipment, rollable options, dragons and costumes, and checks what
 * each one takes, gives and refuses. A test sets the purse to an exact amount, calls the action
 * until it refuses or a goal is met, then compares the records with the price. Refusals come in
 * several forms: false, an empty list, an Outcome or an optional without a value. Some tests also
 * check that the result outlasts a restart.
 */
#include "core/PlayerOptionManager.h"
#include "records/Goods.h"
#include "screens/costume/Wardrobe.h"
#include "screens/equipment/Forge.h"
#include "screens/equipment/dragons/OwnDragon.h"
#include "screens/shared/options/OptionSets.h"
#include "tests/records/Player.h"

using Define::StatType;
using Outcome = OptionSet::Outcome;

class Gear : public Player {
protected:
    static const Forge::Item& Item(int itemID) { return *Chart::Equipment->GetItem(itemID); }
    // Charging all that is owned before granting makes the amount exact, whatever earlier steps
    // left behind.
    static void SetOwned(int itemID, double count) {
        Goods::Charge(itemID, Goods::Owned(itemID));
        Rewards::Grant(itemID, float(count));
    }
    int Times(string_view call) {  // since the last question
        // Heard hands over the calls noted since it was last asked, so a second question doesn't
        // count them again. A bare call to it, as in the combining test, throws away earlier ones.
        string heard = Heard();
        int count = 0;
        for (size_t at = heard.find(call); at != string::npos; at = heard.find(call, at + 1)) ++count;
        return count;
    }
};

TEST_F(Gear, EnchantingCostsMoreAtEachLevelAndEndsAtTheLast) {
    // The first two levels cost 4 and 8. The 11 stones left are too few for the third, so the loop
    // ends at level 3.
    SetOwned(Goods::EnchantStone, 4 + 8 + 11);
    EXPECT_FALSE(Forge::Enchant(Item(2))) << "not owned";
    while (Forge::Enchant(Item(1))) continue;
    EXPECT_EQ(UserEquipment->GetItem(1)->ItemLevel, 3);
    EXPECT_EQ(UserEquipment->EquipmentStone, 11);
    EXPECT_EQ(Times("AddMission EnchantEquip 1"), 2);

    // Running out of stones would end the loop as well, so the amount has to exceed the price of
    // all remaining levels.
    SetOwned(Goods::EnchantStone, 1e6);
    while (Forge::Enchant(Item(1))) continue;
    EXPECT_EQ(UserEquipment->GetItem(1)->ItemLevel, Item(1).MaxLevel);
    ExpectToSurviveRestart();
}

TEST_F(Gear, TheLastGradeIsCombinedIntoUniqueItemsOfItsKind) {
    // One copy is kept and 14 are spare. A draw takes five, so three draws are refused as a whole,
    // and two leave 14 - 2 * 5 = 4.
    UserEquipment->AddItem(235, 1 + 14);
    EXPECT_FALSE(Forge::Combine(Item(235), 1));
    EXPECT_TRUE(Forge::CombineLast(Item(235), 3).empty());
    Heard();

    auto drawn = Forge::CombineLast(Item(235), 2);
    ASSERT_EQ(drawn.size(), 2u);
    for (int itemID : drawn) EXPECT_TRUE(itemID >= 236 && itemID <= 239 && UserEquipment->IsHaveItem(itemID));
    EXPECT_EQ(UserEquipment->GetItemCount(235), 4);
    EXPECT_EQ(Times("ChatContents GetItem"), 2);
}

TEST_F(Gear, AnExchangeTakesASpareCopyAndDiamondsOrNothing) {
    for (auto [copies, diamonds, isDone] : Cases<int, int, bool>{{0, 3000, false}, {1, 2999, false}, {1, 3000, true}}) {
        UserEquipment->AddItem(36, 1);
        // AddItem runs in every pass, so the spare count is set outright afterwards.
        UserEquipment->GetItem(36)->ItemCount = copies;
        SetOwned(Goods::Diamond, diamonds);
        int otherID = Forge::Exchange(Item(36));
        EXPECT_EQ(otherID > 36 && UserEquipment->IsHaveItem(otherID), isDone);
        EXPECT_EQ(UserEquipment->GetItemCount(36), isDone ? 0 : copies);
        EXPECT_EQ(UserData->Jewel, isDone ? 0 : diamonds);
    }
}

TEST_F(Gear, FourFullyAwakenedItemsMakeTheTopOne) {
    for (int itemID = 36; itemID <= 39; ++itemID) {
        // Asked before each item is added and awakened, so having none to three of the four is
        // refused each time.
        EXPECT_FALSE(Forge::Make(Item(40)));
        UserEquipment->AddItem(itemID, 1 + 10 + 5);
        while (Forge::Awaken(Item(itemID))) continue;
    }
    UserEquipment->EquipItem(36, Define::EnumEquipmentType::Weapon);
    EXPECT_FLOAT_EQ(Forge::WornValue(Item(36), 1), UserEquipment->GetEquipEquipStat(Item(36).MainStatType));

    EXPECT_FALSE(Forge::Make(Item(39)));
    EXPECT_TRUE(Forge::Make(Item(40)));
    EXPECT_TRUE(UserEquipment->IsHaveItem(40));
    EXPECT_FALSE(Forge::Make(Item(40)));
}

TEST_F(Gear, DecomposingReturnsWhatTheAwakeningTookOnce) {
    UserEquipment->AddItem(636, 1 + 7);
    SetOwned(Goods::Diamond, Forge::DecomposeCost());
    EXPECT_FALSE(Forge::Decompose(Item(636))) << "nothing to return";
    EXPECT_FALSE(Forge::Decompose(Item(637))) << "not owned";
    while (Forge::Awaken(Item(636))) continue;
    ASSERT_EQ(UserEquipment->GetTotalSolePoint(), 8);
    // Saving here leaves only the decomposition for the restart check below to prove.
    Save();

    EXPECT_TRUE(Forge::Decompose(Item(636)));
    EXPECT_EQ(UserEquipment->GetItemCount(636), 7);
    EXPECT_EQ(UserEquipment->GetTotalSolePoint(), 2);
    EXPECT_EQ(UserData->Jewel, 0);
    ExpectToSurviveRestart();

    Forge::Awaken(Item(636));
    EXPECT_FALSE(Forge::Decompose(Item(636))) << "no diamonds";
    // A single Awaken led to level 2, so Decompose had put the item back to 1. The refused call
    // leaves the level alone.
    EXPECT_EQ(UserEquipment->GetChowalLevel(636), 2);
}

TEST_F(Gear, LocksKeepTheirLinesAndRaiseThePrice) {
    UserEquipment->AddItem(11, 1);
    UserData->UpdateRank(2);
    UserServerData->AddCostume(30101);
    while (UserServerData->GetCostumeData(30101)->CostumeLevel < 5) UserServerData->UpdateCostumeLevel(30101);
    EquipOptions equipment(11);
    DiceOptions dice(0);
    CostumeOptions costume(30101);

    for (auto [set, price] : Cases<OptionSet*, int>{{&equipment, 5}, {&dice, 5}, {&costume, 50}}) {  // two lines each
        // A roll costs the price once, and twice with one line locked. For a price of 5, 24 dice
        // become 19, then 9, one short of the next 10. Had the empty line been locked, the first
        // roll would already cost double.
        SetOwned(Goods::Dice, 5 * price - 1);
        set->ToggleLock(0);  // an empty line cannot be locked
        EXPECT_EQ(set->Roll(false), Outcome::Rolled);
        auto before = set->Lines();
        Save();
        set->ToggleLock(1);
        ExpectToSurviveRestart();

        EXPECT_EQ(set->Roll(false), Outcome::Rolled);
        EXPECT_NE(set->Lines()[0].value, before[0].value);
        EXPECT_EQ(set->Lines()[1].value, before[1].value);
        EXPECT_EQ(set->Refusal(), "주사위가 부족합니다.");
        EXPECT_EQ(set->Roll(false), Outcome::Refused);
        EXPECT_EQ(UserData->Dice, 2 * price - 1);

        // Plenty of dice, so that the refusal can only come from both lines being locked. It must
        // cost nothing.
        SetOwned(Goods::Dice, 1000);
        set->ToggleLock(0);
        EXPECT_EQ(set->Roll(false), Outcome::Refused) << "all are locked";
        EXPECT_EQ(UserData->Dice, 1000);
    }
    EXPECT_EQ(EquipOptions(12).Roll(false), Outcome::Refused) << "not owned";
}

TEST_F(Gear, RollsStopAtTheFirstWantedLine) {
    SetOwned(Goods::Dice, 1e5);
    EquipOptions set(1);
    set.SetStopGrade("A");
    set.SetWanted(StatType::BossDamage, true);
    for (auto outcome = Outcome::Rolled; outcome != Outcome::Wanted;) {
        outcome = set.Roll(true);
        // Without this stop the loop would never end once the dice ran out, since a refused roll
        // never becomes Wanted.
        ASSERT_NE(outcome, Outcome::Refused);
        OptionLine line = set.Lines()[0];
        // The stop grade is a lower bound: with A chosen, S stops the rolls too.
        EXPECT_EQ(outcome == Outcome::Wanted,
                  line.stat == StatType::BossDamage && (line.grade == "A" || line.grade == "S"));
    }
    EXPECT_FALSE(CostumeOptions(30101).IsWanted(StatType::BossDamage));
}

TEST_F(Gear, ADragonLevelsUpToItsStepsTopAndEvolvesAtTheLatestAfterItsFailures) {
    OwnDragon dragon(Define::DragonType::Fire);
    SetOwned(Goods::GrowPotion, 1e6);
    EXPECT_FALSE(dragon.LevelUp()) << "an egg";
    EXPECT_FALSE(dragon.Evolve().has_value());

    SetOwned(Goods::EvolutionStone, 1000);
    for (int step = 1; step < OwnDragon::LastStep; ++step) {
        auto& row = dragon.Row(step);
        double stones = Goods::Owned(Goods::EvolutionStone);
        // Evolve gives no value when refused, false for a paid failure and true for success;
        // value() throws on a refusal instead of looping on. After MaxUpgradeCount failures the
        // next try must succeed, hence the + 1, and each try costs UpgradeNeedCount.
        int tries = 1;
        while (!dragon.Evolve().value()) ++tries;
        EXPECT_LE(tries, row.MaxUpgradeCount + 1);
        EXPECT_EQ(Goods::Owned(Goods::EvolutionStone), stones - tries * row.UpgradeNeedCount);

        EXPECT_FALSE(dragon.Evolve().has_value()) << "it has to grow first";
        while (dragon.LevelUp()) continue;
        EXPECT_EQ(dragon.State().NowLevel, dragon.Row(step + 1).MaxLevel);
    }
    EXPECT_FALSE(dragon.Evolve().has_value());
}

TEST_F(Gear, TheDragonOfTheNextStagesElementIsDueFirst) {
    OwnDragon fire(Define::DragonType::Fire), water(Define::DragonType::Water);
    SetOwned(Goods::EvolutionStone, 1);
    // The stage after the last cleared one decides: with 249 cleared that is stage 250, still
    // another element's, and with 250 cleared it is 251, water's again.
    for (auto [cleared, isWaterDue] : Cases<int, bool>{{0, true}, {249, false}, {250, true}}) {
        UserData->ClearStage = cleared;
        EXPECT_EQ(water.IsDue(), isWaterDue) << cleared;
    }
    EXPECT_FALSE(fire.IsDue());
    // Once raised, water needs food to go on and has none, so the stone is now fire's to use.
    UserServerData->DragonUpgrade(Define::DragonType::Water);
    EXPECT_TRUE(fire.IsDue()) << "water has no food";
}

TEST_F(Gear, CostumesAreBoughtOnceAndEveryAttemptIsPaid) {
    auto& costume = *Chart::Costume->GetItem(30101);
    SetOwned(Goods::Feather, 1e6);
    EXPECT_FALSE(Wardrobe::Buy(*Chart::Costume->GetItem(30111))) << "its set is missing";
    EXPECT_TRUE(Wardrobe::Buy(costume));
    EXPECT_FALSE(Wardrobe::Buy(costume));
    EXPECT_FALSE(Wardrobe::LevelUp(costume).has_value()) << "lucky, without leaves";
    EXPECT_FALSE(Wardrobe::Awaken(costume).has_value());
    EXPECT_EQ(Goods::Owned(Goods::Feather), 1e6 - costume.NeedCount);

    PlayerOptionManager::instance->SetCostumeLuckyOption(0);
    while (Wardrobe::LevelOf(costume) < costume.MaxLevel) {
        int level = Wardrobe::LevelOf(costume);
        // Read before the attempt, because the price belongs to the current level. Feathers must
        // go down by it whether or not the level rises.
        double left = Goods::Owned(Goods::Feather) - Wardrobe::LevelUpAttempt(costume).feathers;
        bool hasSucceeded = Wardrobe::LevelUp(costume).value();
        ASSERT_EQ(Wardrobe::LevelOf(costume), level + hasSucceeded);
        ASSERT_EQ(Goods::Owned(Goods::Feather), left);
    }
    EXPECT_FALSE(Wardrobe::LevelUp(costume).has_value());

    SetOwned(Goods::Dye, 1e6);
    while (Wardrobe::Awaken(costume).has_value()) continue;
    EXPECT_EQ(Wardrobe::StepOf(costume), 3);
    EXPECT_LT(Goods::Owned(Goods::Dye), 1e6);
}
