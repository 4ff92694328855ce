/*
 * Checks the rules for officers: deployment, fusion, schools, troops, exchange and bonds, mostly
 * by calling their logic directly, and at the end through two popups. The tests share the records
 * in UserPartner and UserData, which they fill beforehand and read again afterwards. Many
 * expectations are balances, where cards, points or goods taken must equal what was given back.
 */
#include "battle/actors/PartnerManager.h"
#include "records/Goods.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "screens/partner/affairs/Affairs.h"
#include "screens/partner/brothers/Brotherhood.h"
#include "screens/partner/collection/UI_DoGamItem.h"
#include "screens/partner/deployment/Deployment.h"
#include "screens/partner/fusion/PartnerFusion.h"
#include "screens/partner/roster/Growth.h"
#include "tables/partners/PartnerBatchEnchant.h"
#include "tests/app/Started.h"

class Officers : public Playing {
protected:
    // The first copy is the officer himself and only the rest are spares, hence spare + 1. The
    // reference leads into the record, so a test can set levels and counts directly.
    static auto& Own(int partnerID, int64_t spare = 0) {
        UserPartner->AddPartner(partnerID, spare + 1);
        return *UserPartner->GetItem(partnerID);
    }
    static int64_t CardsOf(string_view grade) {  // the first ones too
        int64_t cards = 0;
        // PartnerCount holds the spares alone: an officer with 3 of them counts as 4 cards.
        for (auto& partner : UserPartner->PartnerList)
            if (Chart::Partner->GetItem(partner.PartnerID)->Grade == grade) cards += partner.PartnerCount + 1;
        return cards;
    }
    // Slots are numbered from 1, and an empty one gives 0, so gaps show up in the comparison.
    static vector<int> Slots(int count) {
        vector<int> partners;
        for (int slot = 1; slot <= count; ++slot) partners.push_back(Deployment::PartnerIn(slot));
        return partners;
    }
};

TEST_F(Officers, TheBestAreDeployedByGradeThenLevelAndTheFieldFollowsEveryChange) {
    UserData->Rank = 4;
    for (auto [id, level] : Map<int, int>{{1027, 3}, {2030, 1}, {1022, 9}, {3021, 9}, {4016, 20}, {2003, 50}})
        Own(id).PartnerLevel = level;
    auto onField = [] { return PartnerManager::instance->Partners().size(); };

    Deployment::AutoBatch(Deployment::Legends::Together);
    // Together, the legends form one group ordered by level: 9, 9, 3, 1. Officer 4016 follows
    // despite level 20, since grade goes before level.
    EXPECT_EQ(Slots(6), (vector{1022, 3021, 1027, 2030, 4016, 0}));
    Deployment::AutoBatch(Deployment::Legends::Apart);
    // Apart, 1027 and 2030 go ahead of the others with only levels 3 and 1. Slot 6 stays empty
    // although 2003 is free, because it does not take him, as the refusal below shows.
    EXPECT_EQ(Slots(6), (vector{1027, 2030, 1022, 3021, 4016, 0}));
    EXPECT_EQ(onField(), 5u);

    EXPECT_FALSE(Deployment::Place(2003, 6));
    EXPECT_TRUE(Deployment::Place(1027, 6));
    EXPECT_TRUE(Deployment::Place(2003, 2));
    EXPECT_TRUE(Deployment::Place(1022, 4));
    Deployment::Remove(5);
    // Moving 1027 empties slot 1; 2003 replaces 2030 in slot 2; 1022 leaves slot 3 and replaces
    // 3021 in slot 4; then slot 5 is cleared. An officer is never in two slots.
    EXPECT_EQ(Slots(6), (vector{0, 2003, 0, 1022, 0, 1027}));
    EXPECT_EQ(onField(), 3u);
    Deployment::RemoveAll();
    EXPECT_EQ(onField(), 0u);
}

TEST_F(Officers, FourCardsBecomeOneAndEachFailureAPoint) {
    Own(1001, 401);
    Own(1002, 2);
    PartnerFusion fusion;
    // Two taps find the spares of 1002 and the third finds none; 1003 is not owned, and 1001 adds
    // one. That makes three cards, one short of a fusion.
    for (int tap = 0; tap < 3; ++tap) fusion.Add(1002);
    fusion.Add(1003);
    fusion.Add(1001);
    EXPECT_TRUE(fusion.Fuse().empty()) << "only three of these taps found a spare copy";

    int64_t before = CardsOf("D");
    // The 403 spares allow 100 fusions of four cards, so 400 are laid and three stay out.
    fusion.AddAll();
    fusion.Add(1002);  // beyond the last four: it stays his
    EXPECT_FALSE(fusion.Fuse().empty());
    int64_t successes = CardsOf("C"), failures = 100 - successes;
    // A fusion costs four D cards and gives one card back: a C card on success, a D card and a
    // point on failure.
    EXPECT_EQ(CardsOf("D"), before - 400 + failures);
    EXPECT_EQ(fusion.Points(), failures);
    EXPECT_EQ(fusion.NowPossibleFusionCount(), 0);

    // Needed for both claims below, as a claim costs 20 points. With 70 failures, the first claim
    // gives one card, the second gives two for the 40 points it can use, and 10 points remain.
    ASSERT_GE(failures, 40);
    fusion.Claim(false);
    EXPECT_EQ(CardsOf("C"), successes + 1);
    fusion.Claim(true);
    EXPECT_TRUE(fusion.Claim(true).empty());
    EXPECT_EQ(CardsOf("C"), successes + failures / 20);
    EXPECT_EQ(fusion.Points(), failures % 20);
}

TEST_F(Officers, NeitherUnawakenedLegendsNorSpentCopiesAreFused) {
    auto& legend = Own(1021, 4);
    PartnerFusion fusion{.gradeIndex = 4};
    // One rank below what fusing a legend requires; with 3 the same cards are accepted.
    legend.PartnerRankUpNum = 2;
    fusion.Add(1021);
    EXPECT_TRUE(fusion.cards.empty());

    legend.PartnerRankUpNum = 3;
    fusion.AddAll();
    EXPECT_EQ(fusion.NowPossibleFusionCount(), 1);
    // Lowered after four cards were laid, so Fuse has to compare with the record again. It takes
    // nothing: three spares and the officer make the 4 counted below.
    legend.PartnerCount = 3;
    EXPECT_TRUE(fusion.Fuse().empty());
    EXPECT_EQ(CardsOf("S"), 4);
}

TEST_F(Officers, LaidCardsAreCutDownToWhatIsStillHeld) {
    Own(1001, 5);
    Own(1002, 3);
    PartnerFusion fusion;
    fusion.AddAll();
    UserPartner->GetItem(1001)->PartnerCount = 0;
    UserPartner->GetItem(1002)->PartnerCount = 2;
    fusion.KeepToHeld();
    // An officer without spares is removed, not kept with 0, and 1002 goes down from 3 cards to 2.
    EXPECT_EQ(fusion.cards.size(), 1u);
    EXPECT_EQ(fusion.cards.Get(1002), 2);
}

TEST_F(Officers, NeitherSchoolsNorTroopsPassTheirTop) {
    Own(1001).PartnerLevel = 100'000;
    UserData->AddGood(6011, 1e12f);
    Affairs::School school{Define::PartnerCountryType::Wee};
    // LevelUp ends the loop by refusing; the limit of 1000 keeps a school that never refuses from
    // hanging the test.
    for (int step = 0; step < 1000 && school.LevelUp();) ++step;
    EXPECT_TRUE(school.IsMax() && school.Row());
    EXPECT_TRUE(school.Train());
    // One training at a time, and it can be completed once, only after CompTime seconds have
    // passed.
    EXPECT_FALSE(school.Train());
    EXPECT_FALSE(school.Complete());
    MoveClock(school.Row()->CompTime + 1);
    EXPECT_TRUE(school.Complete());
    EXPECT_FALSE(school.Complete());

    EXPECT_FALSE(Deployment::EnchantTroops(1));
    UserData->AddGood(Goods::FirstCountryBatch, 1e9f);
    // One level below the top, so a single step reaches it. The next is refused with plenty of
    // goods left, which shows that the limit decides and not the purse.
    UserPartner->CountryEnchantLevels[1] = Chart::PartnerBatchEnchant->GetItem(1)->MaxLevel() - 1;
    EXPECT_TRUE(Deployment::EnchantTroops(1));
    EXPECT_FALSE(Deployment::EnchantTroops(1));
}

TEST_F(Officers, AnExchangeTakesItsPriceAndOneCopyOrNothing) {
    Own(2016, 1);
    Own(2017);
    Own(2011, 1);
    // One jewel below the price of 3000.
    UserData->Jewel = 2999;
    EXPECT_TRUE(PartnerGrowth::TryChangeItem(2016).empty());
    UserData->Jewel = 3000;
    // The purse now suffices, so each refusal has another cause: 2017 has no spare copy, 2011 is
    // not of grade A, and 2018 is not owned.
    for (int refused : {2017, 2011, 2018}) EXPECT_TRUE(PartnerGrowth::TryChangeItem(refused).empty()) << refused;

    auto drawn = PartnerGrowth::TryChangeItem(2016);
    ASSERT_EQ(drawn.size(), 1u);
    EXPECT_EQ(drawn.begin()->first / 1000, 2);
    EXPECT_EQ(UserData->Jewel, 0);
    // Before the exchange 2016 had two A cards and 2017 one; one is given up and one drawn, so
    // there are three again.
    EXPECT_EQ(CardsOf("A"), 3);
}

TEST_F(Officers, EveryBondAttemptIsPaidAndItsLinesAreWhatTheLordGets) {
    using enum Brotherhood::Attempt;
    auto& brother = Own(3026);
    EXPECT_EQ(Brotherhood::EnchantBrother(3026), Refused);
    for (int tries = 0; tries < 500 && brother.PartnerBrotherLevel < 25; ++tries) {
        int level = brother.PartnerBrotherLevel;
        // Gives exactly the price, so a remainder of 0 proves that the attempt was paid, whether
        // it raised the level or not.
        UserData->AddGood(Goods::Brother, Brotherhood::GetNeedLevelUpCost(3026));
        bool isRaised = Brotherhood::EnchantBrother(3026) == Raised;
        ASSERT_EQ(brother.PartnerBrotherLevel, level + isRaised);
        ASSERT_EQ(Goods::Owned(Goods::Brother), 0);
    }
    EXPECT_FALSE(Brotherhood::ResetBrother(3026));
    UserData->AddGood(Goods::Brother, 1e6);
    // There are goods enough here, so it is the top level that refuses.
    EXPECT_EQ(Brotherhood::EnchantBrother(3026), Refused);
    EXPECT_TRUE(Brotherhood::ResetBrother(3026));

    auto& options = brother.PartnerBrotherStats;
    ASSERT_EQ(options.size(), 4u);
    // Makes three options equal, so that a line shown with a count is tested too.
    options[1] = options[2] = options[0];
    UserPartner->EquipBrotherSlot(3026);
    Map<Define::StatType, float> shown;
    // Several lines may carry the same stat, so value times count is summed by stat before it is
    // compared with what the lord receives.
    for (auto& line : Brotherhood::LinesOf(3026)) shown[line.stat] += line.value * float(line.times);
    EXPECT_TRUE(shown.Contains(Define::StatType::OhCountryDamage));
    for (auto [stat, value] : shown) EXPECT_FLOAT_EQ(UserPartner->GetPartnerBrotherStatValue(stat), value);
}

TEST_F(Officers, TheRosterOpensAtTheOnlyOneWhoCanGrow) {
    Own(1030);
    UserPartner->UpdatePartnerBatchNum(1030, 1);
    UserData->AddGood(6011, 9000);
    UI->ShowPopupUI("UI_PartnerPopup");
    Run(0.3f);
    Rect list = Screen::RectOf(*Find("_gridLayoutGroup"));
    Rect last = Screen::RectOf(*Find("_gridLayoutGroup")->Children().back());
    // Judged by position: the lower edge of the last child may not lie below that of the list.
    EXPECT_LE(last.y + last.height, list.y + list.height);
}

TEST_F(Officers, ASetsCellTakesANumberForItsNameUntilItIsFilledAgain) {
    auto book = UI->ShowPopupUI("UI_DoGamPopup");
    Run(0.3f);
    auto& cell = *book->object.GetBelow<UI_DoGamItem>(false);
    cell.SetDoGamNum(7);
    EXPECT_EQ(cell._dogamNameText->text, "7");
    // The name and the number share one label, so refreshing has to write the name over the 7.
    book->RefreshUI();
    Run(0.1f);
    EXPECT_HAS(cell._dogamNameText->text, "(Lv.0)");
}
