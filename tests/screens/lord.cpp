/*
 * Tests the raising of the lord's stats and his promotion through ranks. Each kind of stat has
 * rules that build an offer with price, level, lock text and gains from the current records, and a
 * raise that carries the offer out. The tests set levels and purses next to a limit, ask for an
 * offer or raise until none is possible, and compare what is left. Since an offer describes the
 * state it was built from, a new one is needed after every raise.
 */
#include <regex>

#include "records/Amounts.h"
#include "records/Goods.h"
#include "screens/lord/growth/LordGrowth.h"
#include "screens/lord/office/Office.h"
#include "server/data/ConstValue.h"
#include "server/data/Formulas.h"
#include "tables/growth/BookRank.h"
#include "tables/growth/Rank.h"
#include "tables/growth/RankStat.h"
#include "tables/shop/Hotdeal.h"
#include "tests/records/Player.h"

using LordGrowth::Kind;

class Lord : public Player {
protected:
    static LordGrowth::Offer OfferOf(Kind kind, int id, int count = 1) { return RulesOf(kind).offer(id, count); }
    // Builds a fresh offer for each step, as price and lock change with the level. It ends at
    // mostSteps or at the first impossible offer, so a result below mostSteps means that a limit
    // or the purse stopped it.
    static int Raise(Kind kind, int id, int mostSteps, int count = 1) {  // how many were possible
        int steps = 0;
        for (; steps < mostSteps && OfferOf(kind, id, count).IsPossible(); ++steps)
            RulesOf(kind).raise(OfferOf(kind, id, count));
        return steps;
    }
    static void SetHorseLevel(int id, int level) { FindOrAddRow(UserData->HorseStatList, id).HorseStatLevel = level; }
};

TEST_F(Lord, SeveralLevelsAreBoughtWholeOrNotAtAll) {
    UserData->UpdateUserTrainingStat(1, 9);
    double price = 0;
    for (int level = 10; level <= 19; ++level) price += Define::Util::GetTrainingNeedValue(1, float(level));
    // One short of the price of levels 10 to 19 must buy nothing, not nine levels. Adding 3 pays
    // for the ten and leaves 2.
    UserData->Money = float(price) - 1;
    EXPECT_EQ(Raise(Kind::Training, 1, 1, 10), 0);
    UserData->Money += 3;
    EXPECT_EQ(Raise(Kind::Training, 1, 5, 10), 1);
    EXPECT_EQ(UserData->GetTrainingLevel(1), 19);
    EXPECT_NEAR(UserData->Money, 2, 0.01);

    UserData->Money = 3e38f;
    UserData->UpdateUserTrainingStat(3, 195);
    // Ten levels from 195 would pass the cap of 200, so they are refused whole, while single steps
    // still fill the last five. At the cap the lock text changes.
    EXPECT_EQ(OfferOf(Kind::Training, 3, 10).lock, "강화 레벨 초과");
    EXPECT_EQ(Raise(Kind::Training, 3, 9), 5);
    EXPECT_EQ(UserData->GetTrainingLevel(3), 200);
    EXPECT_EQ(OfferOf(Kind::Training, 3, 10).lock, "최대 레벨 도달");

    // Adding 10 here would overflow an int, so the offer must have no step rather than wrap to a
    // negative level.
    UserData->UpdateUserTrainingStat(2, std::numeric_limits<int>::max() - 3);
    EXPECT_FALSE(OfferOf(Kind::Training, 2, 10).hasStep);
}

TEST_F(Lord, EveryKindTakesItsPriceOnceAndStopsAtAnEmptyPurse) {
    UserData->Level = 60;
    UserData->TryHorseRankUp();
    for (auto [kind, id, good, twoSteps] : Cases<Kind, int, int, float>{{Kind::Stat, 7, Goods::Honor, 4},
                                                                        {Kind::RankStat, 0, Goods::Crystal, 15.1f},
                                                                        {Kind::Horse, 1, Goods::Fodder, 6},
                                                                        {Kind::Pagi, 1, Goods::Pagi, 40},
                                                                        {Kind::Book, 1, Goods::BookEnchant, 30}}) {
        SCOPED_TRACE(ToText(kind));
        Goods::Charge(good, Goods::Owned(good));
        // The spare 1 is too little for a third step. For Pagi, 41 pays two steps worth 40 and
        // leaves 1, so a step charged twice would show.
        UserData->AddGood(good, twoSteps + 1);
        EXPECT_EQ(Raise(kind, id, 9), 2);
        EXPECT_NEAR(Goods::Owned(good), 1, 0.01);
    }
    ExpectToSurviveRestart();
}

TEST_F(Lord, TheHorsesRankCapsItsStats) {
    // Horse stat 1 stops at 200 on rank 2. Awakening stat 7 opens at rank 4 and gains 100 levels
    // per rank: 100, 200 and then 300 at rank 6, where the lock names the maximum instead of a
    // next grade.
    for (auto [kind, id, rank, level, lock] :
         Cases<Kind, int, int, int, string>{{Kind::Horse, 1, 0, 0, "조련 능력 개방 후 강화 가능합니다."},
                                            {Kind::Horse, 1, 2, 199, ""},
                                            {Kind::Horse, 1, 2, 200, "영웅 등급 각성 후 강화가 가능합니다."},
                                            {Kind::Horse, 1, 5, 300, ""},
                                            {Kind::HorseAwake, 7, 3, 0, "전설 등급 달성 후 해금"},
                                            {Kind::HorseAwake, 7, 4, 100, "신화 등급 달성 후 강화 가능"},
                                            {Kind::HorseAwake, 7, 5, 100, ""},
                                            {Kind::HorseAwake, 7, 5, 200, "초월 등급 달성 후 강화 가능"},
                                            {Kind::HorseAwake, 7, 6, 299, ""},
                                            {Kind::HorseAwake, 7, 6, 300, "최대 레벨 달성"}}) {
        UserData->HorseRank = rank;
        SetHorseLevel(id, level);
        EXPECT_EQ(OfferOf(kind, id).lock, lock) << "rank " << rank << ", level " << level;
    }
}

TEST_F(Lord, AFailedAttemptOnTheHorseCostsItsPriceAndNoLevel) {
    UserData->HorseRank = 4;
    UserData->AddGood(Goods::Fodder, 1e5f);
    int successes = 0;
    for (int attempt = 0; attempt < 40; ++attempt) {
        auto offer = OfferOf(Kind::HorseAwake, 7);
        double before = Goods::Owned(Goods::Fodder);
        // The bool adds 1 for a success and 0 for a failure. The price is charged either way,
        // which the next line checks against the offer made before the attempt.
        successes += RulesOf(Kind::HorseAwake).raise(offer);
        EXPECT_EQ(Goods::Owned(Goods::Fodder), before - offer.price);
    }
    EXPECT_EQ(UserData->GetAllHorseStatLevel(), successes);
    EXPECT_GT(successes, 0);
    EXPECT_LT(successes, 40);
}

TEST_F(Lord, ABookShowsTheLevelsOfItsRankAndNamesTheNextGrade) {
    UserData->BookRank = 3;
    // 45 levels belong to the ranks before, so 50 is shown as 5 of 25. At 45 + 25 = 70 the band is
    // full and the lock names the next grade.
    UserData->GetBookStatData(1)->RankStatLevel = 50;
    EXPECT_EQ(OfferOf(Kind::Book, 1).level, "LV 5 / 25");
    UserData->GetBookStatData(1)->RankStatLevel = 70;
    EXPECT_EQ(OfferOf(Kind::Book, 1).lock, "전설 등급 각성 후 강화가 가능합니다.");
}

TEST_F(Lord, EachKindWritesItsValuesInItsOwnWay) {
    UserData->HorseRank = 6;
    SetHorseLevel(1, 300);
    UserData->GetBookStatData(1)->RankStatLevel = Chart::BookRank->GetItem(1)->UnlockLevel;
    for (auto [kind, id, pattern] :
         Cases<Kind, int, string>{{Kind::Training, 3, R"(\+0\.00% <#00ff00>▶ \+\d+\.\d\d%</color>)"},
                                  {Kind::Stat, 7, R"(\+0\.00% <#00ff00>▶ \+0\.00%</color>)"},  // it is locked
                                  {Kind::RankStat, 0, R"(0\.0% <#00ff00>▶ \d+\.\d%</color>)"},
                                  {Kind::Pagi, 3, R"(.+ 0\.00% <#00ff00>▶ 0\.03%</color>)"},  // too little for one
                                  {Kind::Horse, 1, R"(<#00ff00>[^▶+]+)"},
                                  {Kind::Book, 1, R"(.+ \+.+ <#00ff00>▶ \+.+</color>)"}}) {  // at the top of its band
        auto offer = OfferOf(kind, id);
        string text = GainText(RulesOf(kind).wording, offer.gains[0], offer.hasNext);
        // The whole text has to match. The regex works on bytes, so the class in the Horse pattern
        // bars each byte of the arrow, and a text for a stat at its end may hold neither arrow nor
        // plus.
        EXPECT_TRUE(std::regex_match(text, std::regex(pattern))) << text;
    }
}

TEST_F(Lord, AnEmperorsStatsHaveTwoBandsBeyondTheTables) {
    UserData->Rank = 7;
    double perLevel = Chart::ConstValue->GetValue(Const::CONST_RANK_NEED_1300);
    // Up to 1900 the extra price is level - 500 units: 801 at 1301 and 1400 at 1900. Level 1901
    // adds four units instead of one. The stored level is one lower, since the offer prices the
    // next one.
    for (auto [level, times] : Cases<int, int>{{1301, 801}, {1900, 1400}, {1901, 1404}}) {
        FindOrAddRow(UserData->RankStatList, 0).RankStatLevel = level - 1;
        double base = Define::Util::GetExpressionValue(Define::ExpressionType::RankNeedCount, float(level));
        EXPECT_NEAR(OfferOf(Kind::RankStat, 0).price, base + perLevel * times, 1) << level;
    }
}

TEST_F(Lord, FriendlinessNeedsMoreKillsThanItsGoal) {
    // A goal of 200 is met at 201 and not at 200; likewise 1000 kills are one short of the third
    // level.
    for (auto [kills, levels] : Cases<int, int>{{200, 0}, {201, 1}, {1000, 2}, {1001, 3}}) {
        UserPartner->WeeFriendlyLevel = 0;
        UserPartner->WeePartnerKillCount = kills;
        EXPECT_EQ(Raise(Kind::Friendly, 0, 9), levels) << kills;
    }
}

TEST_F(Lord, EachRankIsEarnedByAllItsStatsAndOffersItsDeal) {
    UserData->Crystal = 1e12f;
    while (auto next = Chart::Rank->GetItem(UserData->Rank + 1)) {
        for (auto& row : Chart::RankStat->List()) {
            // Asked before each stat is raised, so a promotion is refused as long as even the last
            // one is behind. The 10,000 steps are only a bound: raising has to stop by itself at
            // the level the next rank asks for.
            ASSERT_FALSE(Office::Promote());
            Raise(Kind::RankStat, row.RankStatID, 10'000);
            ASSERT_EQ(UserData->GetRankStatData(row.RankStatID)->RankStatLevel, next->UnlockLevel);
        }
        ASSERT_TRUE(Office::Promote());
        EXPECT_PRED2(Contains, Heard(), "UpdateAllGameData");
        if (auto deal = Chart::Hotdeal->GetItemByRank(UserData->Rank))
            EXPECT_TRUE(UserReward->HotdealLists.Contains(deal->HotDealID));
    }
    EXPECT_FALSE(Office::Promote());
    EXPECT_EQ(Raise(Kind::RankStat, 0, 1), 0);
}
