/*
 * Checks the random draws by drawing many times and comparing the counts with the percentages of
 * the tables. ExpectShares does the comparing; the tests give it the expected shares and a draw to
 * repeat. Where a rate or outcome must be known exactly, Fill first replaces a table with a few
 * rows. Other tests look at what a draw leaves in the records: locked lines, counts, and the
 * quests and recommendations heard.
 */
#include "core/PlayerOptionManager.h"
#include "draws/RandomManager.h"
#include "tables/draws/CostumeEnchantRandom.h"
#include "tables/draws/DiceRandom.h"
#include "tables/draws/EquipOptionRandom.h"
#include "tables/draws/EquipmentRandom.h"
#include "tables/draws/HorseEnchant.h"
#include "tables/draws/PartnerFusionRandom.h"
#include "tables/draws/PartnerRandom.h"
#include "tables/draws/SkillRandom.h"
#include "tables/draws/TreasureRandom.h"
#include "tables/equipment/Costume.h"
#include "tables/equipment/Dragon.h"
#include "tests/records/Player.h"

using Define::StatType;
using Kind = Define::EnumEquipmentType;
using Shares = Map<int, float>;

// Within four and a half standard deviations, and nothing else is drawn.
static void ExpectShares(const Shares& shares, auto draw, int draws = 40000) {
    Map<int, int> counts;
    for (int i = 0; i < draws; ++i) ++counts[int(draw())];
    // An outcome without a share fails even if it came up once.
    for (auto [outcome, count] : counts) EXPECT_TRUE(shares.Contains(outcome)) << outcome;
    for (auto [outcome, percent] : shares) {
        double chance = percent / 100;
        // At 25 percent and 40000 draws this allows 10000 give or take about 391. The added 1
        // leaves room for rounding where the chance is 0 or 100 percent and the deviation is zero.
        EXPECT_NEAR(counts.Get(outcome), draws * chance, 4.5 * std::sqrt(draws * chance * (1 - chance)) + 1) << outcome;
    }
}

class Draws : public Player {
protected:
    RandomManager& random = *RandomManager::instance;
};

TEST_F(Draws, SharesThatAreNotAHundredAreRepaired) {
    // A shortfall goes to outcome 0: 10 and 50 leave it 40. An excess is taken off evenly: 30 and
    // 80 are 10 too many and become 25 and 75. The last case adds up to a hundred already, so its
    // -10 eats into the next share and turns 30 into 20.
    for (auto& [settings, shares] : Cases<vector<RNG::RandomSetting>, Shares>{
             {{{20, 1}, {50, 2}, {30, 3}}, {{1, 20}, {2, 50}, {3, 30}}},
             {{{10, 1}, {50, 2}}, {{1, 10}, {2, 50}, {0, 40}}},
             {{{30, 1}, {80, 2}}, {{1, 25}, {2, 75}}},
             {{{10, 1}, {290, 2}}, {{2, 100}}},
             {{{30, 1}}, {{1, 30}, {0, 70}}},
             {{{130, 1}}, {{1, 100}}},
             {{{-10, 1}}, {{0, 100}}},
             {{{-10, 1}, {30, 2}, {80, 3}}, {{2, 20}, {3, 80}}},
         })
        ExpectShares(shares, [&] { return RNG::RNGManager::GetRandom(settings).name; }, 1500);
    RandomData lacking({{10, 1}, {30, 2}});
    // Draw must give something, so 10 and 30 are scaled to 25 and 75. GetRandomContainer keeps the
    // gap instead and comes back empty 60 times in a hundred.
    ExpectShares({{1, 25}, {2, 75}}, [&] { return lacking.Draw(); }, 500);
    ExpectShares({{1, 40}, {0, 60}}, [&] { return lacking.GetRandomContainer().has_value(); }, 500);
    EXPECT_FLOAT_EQ(RandomData({{-10, 1}, {30, 2}, {80, 3}}).GetOdds()[0].percentage, 20);
    EXPECT_FLOAT_EQ(lacking.GetOdds()[0].percentage, 25);
    EXPECT_THROW(RandomData(vector<RNG::RandomSetting>{}), std::out_of_range);
}

TEST_F(Draws, SummonsFollowTheirTables) {
    auto expect = [](const RandomData& data, auto& rows, auto takes) {
        Shares shares;
        for (auto& row : rows)
            if (takes(row)) shares[row.ItemID] += row.Freq01;
        ExpectShares(shares, [&] { return data.Draw(); });
    };
    auto any = [](auto&) { return true; };
    expect(random.GetPartnerRandomData(), Chart::PartnerRandom->List(), any);
    expect(random.GetSkillRandomData(), Chart::SkillRandom->List(), any);
    for (Kind kind : {Kind::Weapon, Kind::Amullet, Kind::Ring, Kind::Bracelet})
        for (int level : {1, 4, 7, 10})
            expect(random.GetEquipRandomData(kind, level), Chart::EquipmentRandom->List(), [=](auto& row) {
                // The rows end at level 7, so level 10 must draw from those of level 7.
                return ToText(row.EquipmentType) == ToText(kind) && row.RandomLevel == std::min(level, 7);
            });
}

TEST_F(Draws, EveryOtherDrawHasItsRows) {
    for (int place : {random.GetRoulleteNum(), random.GetRoulleteEventNum()}) EXPECT_TRUE(place >= 1 && place <= 10);
    EXPECT_TRUE(Chart::Item->GetItem(random.GetRoulleteAddNormalNum()));
    EXPECT_TRUE(Chart::Item->GetItem(random.GetRoulleteAddPremiumNum()));
    for (string grade : {"D", "C", "B", "A", "S"}) {
        EXPECT_EQ(Chart::Partner->GetItem(random.GetPartnerMakeRandomList(grade, 2, grade == "S").at(1))->Grade, grade);
        for (auto [partnerID, count] : random.GetCardNumByRank(20, grade, Define::PartnerCountryType::Oh)) {
            EXPECT_EQ(Chart::Partner->GetItem(partnerID)->Grade, grade);
            EXPECT_EQ(Chart::Partner->GetItem(partnerID)->CountryType, 2);
        }
        // Asked through Above, unlike the partner draws, which go through the manager.
        EXPECT_NE(Above::GetBrotherStat(grade), 0);
    }
    vector<int> quests = Above::GetSearchQuestRandomList(RandomManager::SearchQuestType::Partner, 6);
    ASSERT_EQ(quests.size(), 6u);
    EXPECT_EQ(Chart::SearchQuest->GetItem(quests[5])->SearchQuestType, RandomManager::SearchQuestType::Partner);
    EXPECT_THROW(random.GetPartnerMakeRandomList("SS", 1, true), std::out_of_range);
    // Two were made for each of five grades, but the flag was true for S alone, so 2 are counted.
    // The failed SS draw, flagged as well, must add nothing.
    EXPECT_EQ(UserPartner->PartnerSpawnCount, 2);

    EXPECT_TRUE(random.GetTreasureRandomList(10).empty());
    EXPECT_FALSE(random.GetTreasureEnchantResult(1));
    Fill(Chart::TreasureRandom, "ItemID,Freq01\n7,100");
    // With a single row at 100 both draws are certain, so the list can be compared exactly.
    EXPECT_EQ(random.GetTreasureRandomList(2), (IDs{7, 7}));
}

TEST_F(Draws, EnhancementsSucceedAsOftenAsIsShown) {
    Fill(Chart::CostumeEnchantRandom, "Level,Success,Destroy\n1,40,60\n2,60,40\n3,30,50");
    Fill(Chart::HorseEnchant, "Level,Success,Destroy\n1,100,0\n2,10,90");
    Fill(Chart::PartnerFusionRandom, "GradeID,Freq01\nA,0.3");
    auto expect = [](float percent, auto draw) { ExpectShares({{1, percent}, {0, 100 - percent}}, draw, 4000); };
    expect(40, [&] { return random.GetCostumeStatEnchantResult(1); });
    // Row 3 has 30 under Success and 50 under Destroy. The expected 50 is what Destroy leaves of a
    // hundred.
    expect(50, [&] { return random.GetCostumeStatEnchantResult(3); });
    expect(80, [&] { return random.GetCostumeDoubleStatEnchantResult(1); });
    // Doubling stops at a hundred: row 2 would give 120.
    expect(100, [&] { return random.GetCostumeDoubleStatEnchantResult(2); });
    // The horse draw takes the level already reached and reads the next row, so 1 uses row 2 with
    // its 10 percent. The costume and dragon draws above and below take the number of the row
    // itself.
    expect(10, [&] { return random.GetHorseStatEnchantResult(1); });
    Fill(Chart::Dragon, "DragonType,Step,UpgraderPer\nFire,1,100\nFire,2,30\nFire,3,15");
    expect(30, [&] { return random.GetDragonStatEnchantResult(2); });
    EXPECT_EQ(random.GetDragonEnchantSuccessPer(1), 30);
    expect(30, [&] { return random.TryEnhance("A"); });
    expect(random.GetCostumeUpgradeSuccessPer(3), [&] { return random.GetCostumeUpgradeResult(3); });
    // The table holds a fraction here, 0.3 for 30 percent, and the last argument doubles it.
    expect(60, [&] { return random.TryEnhance("A", 1, true); });
    // A grade without a row never succeeds, not even in a hundred tries.
    EXPECT_EQ(random.TryEnhance("Z", 100, true), 0);
    // The shown rates count from the level already reached, so 0 reads row 1. Past the last row
    // they answer 0, whereas the draws throw.
    EXPECT_EQ(random.GetCostumeEnchantSuccessPer(0), 40);
    EXPECT_EQ(random.GetCostumeEnchantDoubleSuccessPer(1), 100);
    EXPECT_EQ(random.GetHorseEnchantSuccessPer(1), 10);
    EXPECT_EQ(random.GetHorseEnchantSuccessPer(2), 0);
    EXPECT_EQ(random.GetCostumeUpgradeSuccessPer(4), 0);
    EXPECT_THROW(random.GetHorseStatEnchantResult(2), std::out_of_range);
    EXPECT_THROW(random.GetCostumeStatEnchantResult(0), std::out_of_range);
}

TEST_F(Draws, DiceKeepLockedLinesAndThoseAboveTheRankAndStopByTheRule) {
    Fill(Chart::DiceRandom, "DiceRandomID,Percent,Grade,StatType,MinValue,MaxValue\n7,100,S,FireAddAtk,2,3");
    UserData->Rank = 3;
    UserData->SetSlotLock(1, true);
    int page = UserData->NowDiceSlotNum;
    // The one dice row is of grade S, so the outcome is certain. Rolling stops when the stat is
    // ticked and the grade rolled is at least the one asked for: S stops at S and at A, but goes
    // on for SS.
    for (auto [stopGrade, isTicked, goesOn] :
         Cases<string, bool, bool>{{"S", false, true}, {"SS", true, true}, {"S", true, false}, {"A", true, false}}) {
        PlayerOptionManager::instance->SetDiceStarOption(stopGrade);
        PlayerOptionManager::instance->SetDiceOption(StatType::FireAddAtk, isTicked);
        EXPECT_EQ(random.GetDiceRandomList(page), goesOn) << stopGrade;
    }
    auto& dice = *UserData->GetDiceList(page);
    EXPECT_EQ((IDs{dice[0].DiceNum, dice[1].DiceNum, dice[2].DiceNum, dice[3].DiceNum}), (IDs{7, 0, 7, 0}));
    EXPECT_NEAR(dice[2].DiceValue, 2.5, 0.5);
    EXPECT_FALSE(random.GetDiceRandomList(99));
}

TEST_F(Draws, AnItemGetsItsLinesAndKeepsTheLockedOnes) {
    Fill(Chart::Equipment, "ItemID,OptionCount\n1,3");
    int completed = 0;
    auto roll = [&](int itemID) { return random.GetEqiupOptionRandomList(itemID, {this, [&] { ++completed; }}); };
    EXPECT_FALSE(roll(2));
    EXPECT_TRUE(roll(1));
    EXPECT_EQ(Heard(), "AddQuestValue RefineWeapon 3");
    auto lines = UserEquipment->GetItemOption(1);
    ASSERT_EQ(lines.size(), 3u);
    EXPECT_EQ(lines[2]->OptionNum, 3);

    lines[1]->IsLock = true;
    // Copied as numbers before the next roll, which may change the lines these pointers lead to.
    float locked = lines[1]->OptionValue, open = lines[2]->OptionValue;
    roll(1);
    EXPECT_EQ(UserEquipment->GetItemOption(1)[1]->OptionValue, locked);
    EXPECT_NE(UserEquipment->GetItemOption(1)[2]->OptionValue, open);
    for (auto* line : UserEquipment->GetItemOption(1)) line->IsLock = true;
    EXPECT_FALSE(roll(1));
    // The callback came for the two rolls that went through, not for the unknown item or the fully
    // locked one.
    EXPECT_EQ(completed, 2);
}

TEST_F(Draws, ACostumeGetsALineForEachOpenSlot) {
    // Two slots are open from 0 and the rest need 9, which a costume just added has not reached.
    Fill(Chart::Costume, "CostumeID,Abil01Open,Abil02Open,Abil03Open,Abil04Open,Abil05Open,Abil06Open\n8,0,0,9,9,9,9");
    UserServerData->AddCostume(8);
    EXPECT_TRUE(random.GetCostumeOptionRandomList(8));
    auto lines = UserServerData->GetCostumeOptions(8);
    ASSERT_EQ(lines.size(), 2u);
    EXPECT_EQ(lines[0]->OptionNum, 0);
}

TEST_F(Draws, SummonedPartnersAreCountedAndTheBestNewcomerIsRecommended) {
    UserPartner->AddSummonedPartners({2009, 1015, 3015, 1015});
    EXPECT_EQ(Heard(), "RecommendItem 1015");
    // Two copies arrived, but the first is the partner itself and the count holds the spares.
    EXPECT_EQ(UserPartner->GetItem(1015)->PartnerCount, 1);
    UserPartner->AddSummonedPartners({2009});
    // A partner already owned is no newcomer, so nothing is recommended, though the total still
    // rises to 5.
    EXPECT_EQ(Heard(), "");
    EXPECT_EQ(UserPartner->PartnerSpawnCount, 5);
    ExpectToSurviveRestart();
}
