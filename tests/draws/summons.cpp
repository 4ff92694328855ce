/*
 * Summons through GachaManager and checks what is paid, what arrives and what is told to the rest
 * of the game. A test sets the purse, tickets or spawn counts, calls Spawn, SpawnAdsReward or
 * ClaimBonus, and compares the records afterwards. A refused or failed summon has to leave them as
 * they were, which Snapshot and ChangesSince show.
 */
#include "draws/GachaManager.h"
#include "records/Goods.h"
#include "tables/draws/EquipmentRandom.h"
#include "tables/draws/PartnerRandom.h"
#include "tables/shop/Hotdeal.h"
#include "tests/records/Player.h"

using namespace GachaManager;
using enum SpawnMenu;

class Summons : public Player {
protected:
    // Records count spare copies, so 1 is added for the first. A new item and a repeated one then
    // both raise the sum by one per copy.
    static int64_t Copies() {  // of all that can be summoned
        return Sum(UserEquipment->EquipmentList, [](auto& item) { return item.ItemCount + 1; }) +
               Sum(UserSkill->SkillList, [](auto& skill) { return skill.SkillCount + 1; }) +
               Sum(UserPartner->PartnerList, [](auto& partner) { return partner.PartnerCount + 1; });
    }
};

TEST_F(Summons, DiamondsBuyExactlyWhatTheCardsShow) {
    for (auto [menu, count, price] : Cases<SpawnMenu, int, int>{{Weapon, 10, 300},
                                                                {Amullet, 100, 2900},
                                                                {Ring, 30, 900},
                                                                {Skill, 100, 14500},
                                                                {Partner, 10, 1000},
                                                                {Bracelete, 30, 3000}}) {
        SCOPED_TRACE(ToText(menu));
        // One diamond short must be refused without a trace; the single diamond added below makes
        // the same call succeed and empties the purse.
        UserData->Jewel = price - 1;
        auto before = Snapshot();
        EXPECT_FALSE(Spawn(menu, count));
        EXPECT_EQ(ChangesSince(before), "");

        UserData->AddDiamond(1);
        int64_t copies = Copies();
        double leaves = Goods::Owned(Goods::LuckyLeaves);
        auto result = Spawn(menu, count);
        ASSERT_TRUE(result);
        EXPECT_EQ(UserData->Jewel, 0);
        EXPECT_EQ(Copies(), copies + count);
        EXPECT_EQ(Sum(result->cards, &SpawnResult::Card::count), count);
        // One leaf comes for 300 diamonds, in fractions too: 2900 bring about 9.667. The tolerance
        // covers the rounding of such fractions.
        EXPECT_NEAR(Goods::Owned(Goods::LuckyLeaves) - leaves, price / 300.0, 0.001);
    }
    EXPECT_EQ(UserFamiliyEvent->PartnerSpawnCount, 10);
    ExpectToSurviveRestart();
    UserData->Jewel = 100000;
    // There is money enough, but no card offers 50.
    EXPECT_FALSE(Spawn(Skill, 50));
}

TEST_F(Summons, TicketsGoFirstAndTheLastOneStopsTheRepeat) {
    UserData->Jewel = 900;
    UserData->AddGood(5074, 2);
    EXPECT_FALSE(Spawn(Ring, 30).value().isForceStop);
    // This uses up the second and last ticket, so a repeat must halt before it starts to spend
    // diamonds. Both ticket summons leave the 900 untouched and earn no leaves; the third pays.
    EXPECT_TRUE(Spawn(Ring, 30).value().isForceStop);
    EXPECT_EQ(UserData->Jewel, 900);
    EXPECT_EQ(Goods::Owned(Goods::LuckyLeaves), 0);
    EXPECT_FALSE(Spawn(Ring, 30).value().isForceStop);
    EXPECT_EQ(UserData->Jewel, 0);
    EXPECT_EQ(UserEquipment->RingSpawnCount, 90);
}

TEST_F(Summons, EachTabHasThreeAdsADay) {
    for (int ad = 0; ad < 3; ++ad) EXPECT_EQ(SpawnAdsReward(Partner).value().count, 30);
    EXPECT_FALSE(SpawnAdsReward(Partner));
    // The partner tab is used up by now, and the weapon tab must not notice.
    EXPECT_EQ(SpawnAdsReward(Weapon).value().count, 100);
}

TEST_F(Summons, ATableThatCannotBeDrawnFromTakesNothing) {
    UserData->Jewel = 1000;
    auto before = Snapshot();
    // No rows, an item that does not exist, and a row with no chance. The purse covers the price,
    // so the failure comes from the table, and it must come before anything is paid.
    for (auto rows : {"ItemID,Freq01", "ItemID,Freq01\n999999,100", "ItemID,Freq01\n1001,0"}) {
        Fill(Chart::PartnerRandom, rows);
        EXPECT_ANY_THROW(Spawn(Partner, 10)) << rows;
        EXPECT_EQ(ChangesSince(before), "") << rows;
    }
}

TEST_F(Summons, OnlyTheFirstCopyIsNewAndARareOneIsSavedAtOnce) {
    UserData->Jewel = 1200;
    // One certain item for each kind makes all the copies alike. The 1200 diamonds are exactly 300
    // for the weapons and 900 for the rings.
    Fill(Chart::EquipmentRandom, "EquipmentType,RandomLevel,ItemID,Freq01\nWeapon,1,25,100\nRing,1,426,100");
    auto cards = Spawn(Weapon, 10).value().cards;
    ASSERT_EQ(cards.size(), 10u);
    EXPECT_TRUE(cards[0].isNew && !cards[1].isNew);
    string heard = Heard();
    EXPECT_TRUE(Contains(heard, "AddQuestValue SpawnWeapon 10") && Contains(heard, "AddMission SpawnEquip 10"));
    EXPECT_FALSE(Contains(heard, "UpdateAllGameData"));

    // Ten weapons came as ten cards, but thirty equal rings are gathered into one.
    EXPECT_EQ(Spawn(Ring, 30).value().cards.size(), 1u);
    // The save must come last, or it would miss what the summon still changes.
    EXPECT_TRUE(Heard().ends_with("UpdateAllGameData"));
}

TEST_F(Summons, EachLevelPaysItsBonusOnceAndOneOpensTheDeal) {
    UserData->Jewel = 0;
    UserEquipment->WeaponSpawnCount = 130;
    Progress progress = GetProgress(Weapon);
    // Level 1 took 100 of the 130, which leaves 30 of the 400 that level 2 needs.
    EXPECT_EQ(std::tuple(progress.level, progress.count, progress.need), std::tuple(2, 30, 400));
    // The second claim finds nothing due, so the bonus of 500 is paid once.
    for (int touch = 0; touch < 2; ++touch) ClaimBonus(Weapon);
    EXPECT_EQ(UserData->Jewel, 500);
    EXPECT_TRUE(UserReward->HotdealLists.empty());

    UserEquipment->WeaponSpawnCount = 40700 + 25000;  // level 8
    // Starts at 1 for the claim already made; levels 2 to 8 owe seven in all. The bound of 20 ends
    // the loop should a bonus stay due.
    int claims = 1;
    for (; GetProgress(Weapon).isBonusDue && claims < 20; ++claims) ClaimBonus(Weapon);
    EXPECT_EQ(claims, 7);
    EXPECT_TRUE(UserReward->HotdealLists.Contains(Chart::Hotdeal->GetByEquipSpawn()->HotDealID));
}

TEST_F(Summons, TheOddsShownAreThoseOfTheTables) {
    auto shown = [](auto odds) {
        string text;
        // Rounded to four decimals, so that float noise does not reach the compared text.
        for (auto [key, percent] : odds) text += Text("{0} {1}, ", key, std::round(percent * 1e4) / 1e4);
        return text;
    };
    EXPECT_EQ(shown(GetGradeOdds(Ring, 1)), "D 60, C 35.11, B 4.89, ");
    EXPECT_EQ(shown(GetGradeOdds(Bracelete, 9)), "B 40, A 54.44, S 4.48, SS 1, SSS 0.08, ");
    EXPECT_EQ(shown(GetGradeOdds(Skill, 1)), "C 40, B 32, A 21, S 7, ");
    EXPECT_EQ(shown(GetGradeOdds(Partner, 1)), "D 53, C 40, B 6.8, A 0.2, ");
    EXPECT_EQ(shown(GetStarOdds(Weapon, 5)), "1 40, 2 28, 3 20, 4 8, 5 4, ");
}
