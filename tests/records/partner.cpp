/*
 * Drives UserPartner through gaining, levelling, fusing, deploying, appointing and bonding
 * partners, and checks the record, the goods spent and the messages sent. The fixture replaces the
 * partner and bond tables with regular rows, so that an id tells its country and grade and sums
 * can be done by hand. Own() gives a test its partners and throws away the messages this causes,
 * so that the next Heard() holds just what the step under test has sent. Draws of bond options
 * return the fixture's drawn value and are therefore predictable.
 */
#include "core/defs/Constants.h"
#include "server/data/ConstValue.h"
#include "server/data/ContentLock.h"
#include "tables/draws/BrotherRandom.h"
#include "tables/partners/Appointment.h"
#include "tables/partners/PartnerBatchEnchant.h"
#include "tables/partners/PartnerCost.h"
#include "tests/records/Player.h"

namespace {

using Define::StatType;
using enum Define::PartnerCountryType;

// An id is 1000 x (country + 1) + number: Wee has 1001 to 1030, Chok 2001 onwards, Oh 3001 onwards
// and Gun 4001 onwards. The number sets the grade: 1 to 10 is B, 11 to 20 A, 21 to 25 S and 26 to
// 30 SS. So 2021 is a Chok partner of grade S.
class Partners : public Player {
protected:
    Partners() {
        string rows =
            "PartnerID,CountryType,Grade,MaxGrade,Price,RankUpNeedCount,PartnerCost,Attack,GrowingAttack,"
            "BatchAttackRatio,RankAbil01Type,RankAbil01Ratio,RankAbil03Type,RankAbil03Ratio";
        for (int country = 0; country < 4; ++country)
            for (int number = 1; number <= 30; ++number)
                rows += Text("\n{0},{1},{2},3,100,5,2,1,0.5,0.25,StunPer,0.125,StunPer,0.5",
                             1000 * (country + 1) + number, country,
                             number > 25   ? "SS"
                             : number > 20 ? "S"
                             : number > 10 ? "A"
                                           : "B");
        Fill(Chart::Partner, rows);
        // Row 1, with StatNum 0, is what a bond gives by itself; the rows with StatNum 1 are
        // options that can be drawn. Option 12 is option 2 for grade A, ten higher and with twice
        // the value.
        Fill(Chart::BrotherRandom,
             "RandomID,StatNum,RandomGrade,StatType,StatAbilValue,StatUpValue\n"
             "1,0,B,CountryDamage,100,10\n2,1,B,HpRatio,8,1\n3,1,B,CountryDamage,1,0\n4,1,B,BossDamage,1,0\n"
             "12,1,A,HpRatio,16,1");
        // Takes the place of the real draw. It reads drawn at the moment of the call, so a test
        // can change the result between two draws.
        Above::GetBrotherStat = {this, [this](string_view) { return drawn; }};
    }
    // One copy more than spare is added, because the first becomes the entry itself and does not
    // show in PartnerCount. Slot 0 leaves the partner undeployed. The reference stays good while
    // other partners are added.
    BackendData::GameData::PartnerData& Own(int partnerID, int64_t spare = 0, int slot = 0) {
        UserPartner->AddPartner(partnerID, spare + 1);
        if (slot) UserPartner->UpdatePartnerBatchNum(partnerID, slot);
        Heard();
        return *UserPartner->GetItem(partnerID);
    }
    int drawn = 2;
};

TEST_F(Partners, ALifeStory) {
    // Among the steps below, 9'007'199'254'740'993 is 2^53 + 1, the first whole number a double
    // cannot hold, so the count has to stay an integer all the way to the stored row and back.
    UserData->AddGood(6011, 1000);
    LiveThrough({
        [] { UserPartner->AddPartner({{4021, 2}, {1001, 9'007'199'254'740'993}, {2011, 5}}); },
        [] { UserPartner->AddPartnerSpawnCount(30); },
        [] { UserPartner->LevelUpParnter(1001); },
        [] { UserPartner->TryRankUp(1001); },
        [] { UserPartner->AddPartnerFromFuse({}, {}, {{2011, 4}}); },
        [] { UserPartner->AddPartnerFailFusionCount(Chok, "S", 3); },
        [] { UserPartner->AddPartnerFailRewardCount(Gun, "A", 1); },
        [] { UserPartner->UpdatePartnerBatchNum(2011, 1); },
        [] {
        // Beyond 2^24 a float no longer holds every whole number: 20,000,000 + 1 would stay
        // 20,000,000. The total of 20,000,001 expected below needs integer counting.
        UserPartner->UpdateMonsterKill(2e7f);
        UserPartner->UpdateMonsterKill();
    },
        [] { UserPartner->UpdateFriendlyLevel(Chok); },
        [] { UserPartner->AllRemovePartnerBatch(); },
        [] {
        UserPartner->LevelUpPartnerBatchEnchant(7);
        UserPartner->LevelUpPartnerBatchEnchant(2);
    },
        [] { UserPartner->SetAutoDungeonPartner(Gun); },
        [] { UserPartner->RemoveDungeonPartner(4021); },
        [] { UserPartner->SetSearchQuestPartner({{1001}}, 0); },
        [] { UserPartner->CompleteSearchQuestPartner(0); },
        [] { UserPartner->StartBatchAppointment(1, 4021); },
        [] { UserPartner->CancleBatchAppointment(1); },
        [] { UserPartner->EquipBrotherSlot(1001); },
        [] { UserPartner->BrotherLevelUpPartner(1001); },
        [] { UserPartner->AddPartnerBrotherStat(1001, 4); },
        [] { UserPartner->ResetBrotherStat(1001); },
        [] { UserPartner->EquipBrotherPreset({.BrotherData = {{Chok, 2011}}}); },
    });
    EXPECT_EQ(UserPartner->GetKillCount(Chok), 20'000'001);
    EXPECT_EQ(StoredRow("UserPartner")["ChokPartnerFailFusionCount"].Dump(), R"({"GradeS":3})");
    EXPECT_EQ(UserPartner->GetPartnerFailFusionCount(Chok, "S"), 3);
    // What AddPartnerFailRewardCount has added is read through GetPartnerGetFusionCount.
    EXPECT_EQ(UserPartner->GetPartnerGetFusionCount(Gun, "A"), 1);
    // 1001 was sworn earlier, but the preset names a brother for Chok alone. Equipping it replaces
    // all slots and so empties the one of Wee.
    EXPECT_EQ(UserPartner->GetBrotherSlotEquipNum(Wee), 0);
}

TEST_F(Partners, GainsAreRecommendedAndLegendsAnnouncedCopyByCopy) {
    Hear("Count", UserPartner->OnPartnerCountChange);
    EXPECT_TRUE(UserPartner->AddPartner(2020, 3));
    EXPECT_EQ(Heard(), "RecommendItem 2020, Count");
    auto& held = Own(2020, 2, 1);  // the one slot of a new lord is taken
    // A grade B partner is no better than the deployed 2020 of grade A, so there is no
    // recommendation.
    UserPartner->AddPartner(1001, 1);
    EXPECT_EQ(Heard(), "Count");
    // Grade S is announced in the chat once for each copy, while recommendation and count change
    // come once for the call.
    UserPartner->AddPartner(1023, 2);
    EXPECT_EQ(Heard(), "ChatContents GetPartner 1023 0, ChatContents GetPartner 1023 0, RecommendItem 1023, Count");
    // The third argument turns the chat message into GetChangePartner. Neither of these two calls
    // raises the count event.
    EXPECT_FALSE(UserPartner->AddPartner(1023, 1, true));
    EXPECT_FALSE(UserPartner->AddPartner(1023, -9, false, false));
    EXPECT_EQ(Heard(), "ChatContents GetChangePartner 1023 0");

    // There were two spares, and taking nine stops at 0 instead of going negative.
    EXPECT_EQ(UserPartner->GetItem(1023)->PartnerCount, 0);
    // The list is ordered by id, 1001, 1023, 2020, so the partner gained first now stands last,
    // and the reference taken before the others came still points to it.
    EXPECT_EQ(&UserPartner->PartnerList[2], &held);
    // Three copies at first left 2 spares, and the three from Own() are all spare: 2 + 3.
    EXPECT_EQ(held.PartnerCount, 5);

    Service::SetNickname(Constants::CHECK_ID).Blocking();
    UserPartner->AddPartner(1023, 1);
    EXPECT_EQ(Logged(), R"(GetItem {"Num":1023,"Count":1} 10)");
}

TEST_F(Partners, LevelsCostGoodsAndRankUpsCopies) {
    auto& partner = Own(2001, 55);
    EXPECT_FALSE(UserPartner->IsAnyPartnerLevelUp());
    UserData->AddGood(6016, 299);
    // A step costs Price x level. The first takes 100 of the 299 and leaves 199, one short of the
    // 200 for the second.
    for (bool rises : {true, false}) EXPECT_EQ(UserPartner->LevelUpParnter(2001), rises);
    UserData->AddGood(6016, 1001);
    // 199 + 1001 pays the 200 and leaves 1000. The partner is now at level 3, its MaxGrade, so the
    // next try fails and costs nothing.
    for (bool rises : {true, false}) EXPECT_EQ(UserPartner->LevelUpParnter(2001), rises);
    EXPECT_TRUE(UserPartner->IsAnyPartnerLevelUp());
    partner.PartnerLevel = 4;
    EXPECT_FALSE(UserPartner->LevelUpParnter(2001)) << "beyond the top level";
    EXPECT_EQ(UserData->GetGoodCount(6016), 1000);

    Heard();
    EXPECT_TRUE(UserPartner->TryRankUp(2001));
    EXPECT_EQ(Heard(), "AddQuestValue PartnerRankUp 1, UpdateAllGameData");
    while (UserPartner->TryRankUp(2001)) continue;
    // Each rank costs RankUpNeedCount x the rank reached: 5 + 10 + 15 + 20 = 50 of the 55 copies.
    EXPECT_EQ(std::pair(partner.PartnerRankUpNum, partner.PartnerCount), std::pair(4, int64_t(5)));
}

TEST_F(Partners, FusionTakesSpareCopiesInFours) {
    Own(1001, 11);
    Own(1002);
    Own(1003, 6);
    Own(1004, 1);
    Own(2001, 9);
    // Wee's B copies are 11 + 0 + 6 + 1 = 18, enough for four fusions of four. The Chok partner is
    // not counted.
    EXPECT_EQ(UserPartner->GetFusionPossibleCount("B", Wee), 4);
    // The two copies beyond 16 are left out from the end of the list: 1004 loses its one and drops
    // out, 1003 goes from 6 to 5. 1002 stays in with 0.
    EXPECT_EQ(Write(UserPartner->GetAllFusionDict("B", Wee)).Dump(), R"({"1001":11,"1002":0,"1003":5})");
    auto& legend = Own(1021, 4);
    // Copies of grade S are still wanted for rank ups at rank 2; from rank 3 on they can be fused.
    legend.PartnerRankUpNum = 2;
    EXPECT_TRUE(UserPartner->GetAllFusionDict("S", Wee).empty());
    legend.PartnerRankUpNum = 3;
    EXPECT_EQ(UserPartner->GetFusionPossibleCount("S", Wee), 1);

    // The copies in the last list are taken first, then the first two lists are added. 1003 goes
    // from 6 to 0, since 8 is more than it has, and then to 1; adding first would end at 0. Taking
    // from 1009, which is not owned, does not create it.
    UserPartner->AddPartnerFromFuse({{1011, 1}}, {{1003, 1}}, {{1003, 8}, {1009, 4}});
    EXPECT_EQ(UserPartner->GetItem(1003)->PartnerCount, 1);
    EXPECT_TRUE(UserPartner->IsHaveItem(1011));
    EXPECT_FALSE(UserPartner->IsHaveItem(1009));
}

TEST_F(Partners, SumsOverTheOwnedAndTheDeployed) {
    Fill(Chart::PartnerCost, "AbilID,BatchNeedCost,BatchAbil\n1,2,1\n2,4,2\n3,5,4");
    Own(1011, 0, 1).PartnerLevel = 3;
    Own(1026, 0, 2).PartnerRankUpNum = 2;
    Own(2026).PartnerRankUpNum = Own(1012).PartnerRankUpNum = 3;
    Own(1013).PartnerRankUpNum = 4;
    // An owned partner gives Attack plus GrowingAttack for each level above the first: 1011 at
    // level 3 gives 1 + 2 x 0.5 = 2 and the other four give 1 each.
    EXPECT_EQ(UserPartner->GetPartnerHaveAbil(), 6);
    // Counts the deployed alone: 2 x 0.25.
    EXPECT_EQ(UserPartner->GetPartnerBatchAttack(), 0.5f);
    // The two deployed partners cost 2 each. A total of 4 reaches the rows that need 2 and 4,
    // whose values add up to 1 + 2, but not the one that needs 5.
    EXPECT_EQ(UserPartner->GetNowPartnerCostAbil(), 3);
    EXPECT_EQ(UserPartner->GetPartnerStunPer(), 0.75f);
    EXPECT_EQ(UserPartner->GetPartnerRankUpCoolTime(Wee), 0.5f);
    // Levels of the Wee partners, deployed or not: 3 + 1 + 1 + 1.
    EXPECT_EQ(UserPartner->GetPartnerLevelSumPoint(Wee), 6);
    // A collection is as high as its lowest partner. One that is not owned, or an empty
    // collection, makes it 0.
    for (auto [ids, level] : Cases<IDs, int>{{{1011}, 3}, {{1011, 1012}, 1}, {{1011, 3001}, 0}, {{}, 0}})
        EXPECT_EQ(UserPartner->GetPartnerDogamLevel(ids), level);
}

TEST_F(Partners, SlotsAndTheOrderOnScreen) {
    using Page = Define::PartnerRandomCountryType;
    Own(1003, 0, 1);
    Own(4010, 0, 2);
    Own(2028, 0, 3);
    Own(2003, 0, 4);
    Own(1028);
    Own(1005);
    EXPECT_FALSE(UserPartner->GetIsOnCountrySkill(Wee, true));
    // Slot 4 is taken by 2003, which is pushed out and appears among the undeployed further down.
    UserPartner->UpdatePartnerBatchNum(1028, 4);
    EXPECT_EQ(Heard(),
              "SetQuestValue BatchPartner 4, SetQuestValue BatchPartner02 4, AddPartnerBatchBuffs, "
              "CheckCountrySkillManager");
    EXPECT_TRUE(UserPartner->GetIsOnCountrySkill(Wee, false));
    // The order is by slot, with slot 1 at the end: slots 2, 3, 4, 1.
    EXPECT_EQ(UserPartner->GetBatchList(), (IDs{4010, 2028, 1028, 1003}));
    // The higher number within a country comes first, 28 before 10 before 3, and on a tie the
    // lower id.
    EXPECT_EQ(UserPartner->GetNowBatchPartner(), (IDs{1028, 2028, 4010, 1003}));
    // The deployed come first as a group, then the rest in the same order, which is why 1003
    // stands before 1005.
    EXPECT_EQ(UserPartner->GetNowHavePartner(Page::All), (IDs{1028, 2028, 4010, 1003, 1005, 2003}));
    EXPECT_EQ(UserPartner->GetNowHavePartner(Page::Wee), (IDs{1028, 1003, 1005}));

    UserPartner->AllRemovePartnerBatch();
    EXPECT_EQ(Heard(), "AddPartnerBatchBuffs, RemovePartners");
    UserPartner->EquipBrotherSlot(1005);
    // True asks about sworn brothers and false about the deployed. 1005 is sworn without being
    // deployed, so the first holds and the second does not.
    EXPECT_TRUE(UserPartner->GetIsOnCountrySkill(Wee, true));
    EXPECT_FALSE(UserPartner->GetIsOnCountrySkill(Wee, false));
}

TEST_F(Partners, HelperTimeIsDroppedWhileSomeRemains) {
    UserPartner->AddHelperTime(10);
    // Not added, because 10 are still left. Otherwise taking 20 would leave 3590; as it is, it
    // stops at 0.
    UserPartner->AddHelperTime(3600);
    UserPartner->RemoveHelperTime(20);
    EXPECT_EQ(UserPartner->RemainHelperTime, 0);
}

TEST_F(Partners, ADungeonLineUpHoldsFive) {
    for (int partnerID = 3001; partnerID <= 3007; ++partnerID) Own(partnerID);
    // Seven are owned and the five with the highest numbers are picked.
    EXPECT_EQ(UserPartner->SetAutoDungeonPartner(Oh), (IDs{3007, 3006, 3005, 3004, 3003}));
    EXPECT_FALSE(UserPartner->AddDungeonPartner(3001) || UserPartner->IsPossibleDungeonPartnerBatch(Oh));
    UserPartner->RemoveDungeonPartner(3005);
    // There is room again, so the refusal comes from 3006 being in the line-up already.
    EXPECT_FALSE(UserPartner->AddDungeonPartner(3006));
    EXPECT_TRUE(UserPartner->IsPossibleDungeonPartnerBatch(Oh));
    EXPECT_EQ(UserPartner->GetDungeonWaitList(Oh), (IDs{3005, 3002, 3001}));
}

TEST_F(Partners, ASearchQuestTakesAllItsPartnersOrNone) {
    Own(1011);
    Own(1012);
    Own(1013);
    // There are three A partners but no B, and each demand has to be met.
    EXPECT_FALSE(UserPartner->IsHaveItemCount({{"", "A", 2}, {"", "B", 1}}));
    EXPECT_TRUE(UserPartner->SetSearchQuestPartner({{1011}}, 0));
    // 1011 is away on quest 0, so the next free A partner is offered.
    EXPECT_EQ(UserPartner->GetSearchQuestPartner({{"", "A", 1}}), IDs{1012});
    // The second partner is in turn busy, the same as the first, and not owned. Each time 1012
    // alone would be possible, but it must not be left behind on quest 1.
    for (int second : {1011, 1012, 4001}) EXPECT_FALSE(UserPartner->SetSearchQuestPartner({{1012}, {second}}, 1));
    EXPECT_EQ(UserPartner->GetSearchQuestBatch(1), IDs{});
    UserPartner->CompleteSearchQuestPartner(0);
    EXPECT_TRUE(UserPartner->IsHaveItemCount({{"", "A", 3}}));
}

TEST_F(Partners, WhoMayBeAppointed) {
    Fill(Chart::Appointment, "ItemID,NeedRannge\n1,1\n2,0");
    auto offered = [] {
        IDs ids;
        for (auto* item : UserPartner->GetAppointPartnerItem(1)) ids.push_back(item->ItemID);
        return ids;
    };
    Own(1020).PartnerRankUpNum = 3;
    Own(1021);
    Own(1026);
    // 1026 is SS and offered at rank 0. 1021 is S and not yet ranked up, and 1020 is A, for which
    // even rank 3 is not enough.
    EXPECT_EQ(offered(), IDs{1026});
    EXPECT_TRUE(UserPartner->IsHaveAppointPartnerItem(1)) << "who is offered can be chosen";
    // A single rank up makes an S partner eligible.
    Own(2021).PartnerRankUpNum = 1;
    EXPECT_EQ(offered(), (IDs{2021, 1026}));
    EXPECT_TRUE(UserPartner->IsHaveAppointPartnerItem(1));
    UserPartner->StartBatchAppointment(2, 2021);
    // Being appointed to post 2 takes 2021 off the offer for post 1.
    EXPECT_EQ(offered(), IDs{1026});
}

TEST_F(Partners, AnAppointmentPaysOnceWhenItsTimeIsUp) {
    Fill(Chart::Appointment, "ItemID,GetPoint,CompTime\n3,20,3600");
    Clock::Set(DateTime::Of(2027, 1, 31, 14, 30));  // in Korea, half an hour before a Monday that opens a month
    UserPartner->StartBatchAppointment(3, 1021);
    ExpectToSurviveRestart();
    // The start is 23:30 in Korea, so an hour's duration crosses into the next day, week and
    // month.
    EXPECT_EQ(UserPartner->GetCompleteAppointmentTime(3), "2027-02-01 00:30:00");
    SetKoreaTime("2027-02-01 00:29:59");
    EXPECT_FALSE(UserPartner->CompleteAppointment(3));
    Wait(1);
    EXPECT_FALSE(UserPartner->IsCompleteAppointment(3));
    // The appointment is already gone when the reward is announced, so whatever reacts to the
    // reward cannot collect it again.
    Rewards::OnGiven += {this, [] { EXPECT_FALSE(UserPartner->IsBatchAppointment(3)); }};
    for (bool pays : {true, false}) EXPECT_EQ(UserPartner->CompleteAppointment(3), pays);
    EXPECT_EQ(Heard(), R"(GetRewardItem {"5030":20.0} 1)");
    EXPECT_EQ(UserReward->TotalAdminCount, 20);
    EXPECT_EQ(UserData->GetGoodCount(5030), 20);
    EXPECT_EQ(UserPartner->GetStartAppointmentTime(3), "");

    UserPartner->StartBatchAppointment(3, 2021);
    ASSERT_EQ(UserPartner->AppointPartnerList.size(), 1u);
    // A start time that cannot be read counts as long past. Otherwise the partner would stay bound
    // to the post for good.
    UserPartner->AppointPartnerList[0].StartTime = "31 janvier";
    EXPECT_TRUE(UserPartner->IsCompleteAppointment(3) && UserPartner->CompleteAppointment(3));
}

TEST_F(Partners, KillsMakeFriends) {
    Hear("Friendly", UserPartner->OnPartnerFriendlyChange);
    UserPartner->UpdateMonsterKill();
    // With nobody deployed no country gains, and no event is raised.
    EXPECT_EQ(Heard(), "");
    Own(2001, 0, 1);
    Own(2002, 0, 2);
    Own(2003, 0, 3);
    Own(3001, 0, 4);
    Own(1001);
    UserPartner->UpdateMonsterKill(150.7f);
    UserPartner->UpdateMonsterKill(1);
    EXPECT_EQ(Heard(), "Friendly, Friendly");
    // Kills are multiplied by the country's deployed partners and then cut to a whole number. Chok
    // has three: 452.1 becomes 452, and 3 more make 455. Oh has one: 150 + 1. The Wee partner is
    // not deployed and earns nothing.
    for (auto [country, kills] : {std::pair{Wee, 0}, {Chok, 455}, {Oh, 151}})
        EXPECT_EQ(UserPartner->GetKillCount(country), kills);

    UserPartner->UpdateFriendlyLevel(Chok);
    for (int kills : {500, 501}) {
        UserPartner->ChokPartnerKillCount = kills;
        // The next level needs more than 500 kills, not exactly 500.
        EXPECT_EQ(UserPartner->IsPossibleLevelUpAnyFriendly(), kills == 501);
    }
}

TEST_F(Partners, TroopsGrowToTheirCap) {
    Fill(Chart::ContentLock, "ContentType,LockType,OpenValue\nBatchEnchantMenu,RankUp,1");
    Fill(Chart::ConstValue, "StringName,Value\nCONST_MAX_BATCH_BASE_ENCHANT_LEVEL,4\nCONST_MAX_BATCH_ENCHANT_LEVEL,9");
    Fill(Chart::PartnerBatchEnchant,
         "StatID,StatType,StatAbilValue,AppendNeedCount,PartnerCountryType,NeedItemNum,LockContent\n"
         "1,HpPlus,10,2,Oh,5024,None\n2,BossDamage,1,2,Oh,5024,BatchEnchantMenu");
    // The level rises although no goods 5024 have been added, so this call does not depend on
    // them; three levels of 10 give the 30.
    for (int i = 0; i < 3; ++i) UserPartner->LevelUpPartnerBatchEnchant(1);
    EXPECT_EQ(UserPartner->GetStatAbilValueByStatType(StatType::HpPlus), 30);
    UserData->AddGood(5024, 6);
    // From level 3, six pieces are too few and seven are enough.
    EXPECT_FALSE(UserPartner->IsLevelUpByCountry(Oh));
    UserData->AddGood(5024, 1);
    EXPECT_TRUE(UserPartner->IsLevelUpByCountry(Oh));
    UserData->AddGood(5024, 100);
    UserPartner->LevelUpPartnerBatchEnchant(1);
    // Goods are plentiful, but row 1 has reached the base cap of 4 and row 2 is locked until rank
    // 1.
    EXPECT_FALSE(UserPartner->IsLevelUpByCountry(Oh));
    UserData->UpdateRank(1);
    EXPECT_TRUE(UserPartner->IsLevelUpByCountry(Oh));
    // The table has no row for Wee, so neither goods nor rank can help.
    EXPECT_FALSE(UserPartner->IsLevelUpByCountry(Wee));
}

TEST_F(Partners, OneSwornBrotherACountry) {
    Own(1001);
    Own(1002);
    Own(2001);
    EXPECT_FALSE(UserPartner->EquipBrotherSlot(1003)) << "not owned";
    EXPECT_TRUE(UserPartner->EquipBrotherSlot(1001));
    EXPECT_EQ(Heard(), "AddQuestValue EquipBrother 1, CheckCountrySkillManager");
    // Chok has a slot of its own, while 1002 takes the Wee slot from 1001.
    EXPECT_TRUE(UserPartner->EquipBrotherSlot(2001) && UserPartner->EquipBrotherSlot(1002));
    EXPECT_FALSE(UserPartner->GetIsBrotherSlotEquip(1001));
    // Equipping the sworn brother again takes him off: the call returns false and the slot reads
    // 0.
    EXPECT_FALSE(UserPartner->EquipBrotherSlot(1002));
    EXPECT_EQ(UserPartner->GetBrotherSlotEquipNum(Wee), 0);
    EXPECT_EQ(UserPartner->GetBrotherSlotEquipNum(Chok), 2001);
    // Adds the bond levels of all owned Wee partners, 1 + 1, though neither is sworn now.
    EXPECT_EQ(UserPartner->GetBrotherTotalLevel(Wee), 2);
}

TEST_F(Partners, ABondDrawsItsOptionsAsItGrows) {
    auto& partner = Own(1001);
    // Each draw returns the level being reached, so the list of options tells at which levels they
    // were drawn.
    for (int level = 2; level <= 26; ++level) {
        drawn = level;
        UserPartner->BrotherLevelUpPartner(1001);
    }
    // An option comes at levels 6, 11, 16 and 21. Level 26 brings no fifth.
    EXPECT_EQ(partner.PartnerBrotherStats, (IDs{6, 11, 16, 21}));
    // Draws all four again, now with drawn at 26; the parentheses in IDs(4, 26) mean four times
    // 26.
    UserPartner->ResetBrotherStat(1001);
    EXPECT_EQ(partner.PartnerBrotherStats, IDs(4, 26));

    // Without a table row for 1001 there is no grade to draw for, and the old options have to
    // stay.
    Fill(Chart::Partner, "PartnerID\n1002");
    UserPartner->ResetBrotherStat(1001);
    EXPECT_EQ(partner.PartnerBrotherStats, IDs(4, 26));
}

TEST_F(Partners, WhatABondGives) {
    auto& partner = Own(1001);
    UserPartner->EquipBrotherSlot(1001);
    // The bond's own damage is 100 and grows by 10 a level up to level 5, hence 140, and goes to
    // the partner's country alone. Each option then covers five levels: option 2 starts with 8 at
    // level 6 and reaches 12 at level 10, when the next takes over. At level 12 two of them give
    // 12 + 9 = 21. Options of another stat hold their place but add nothing to HpRatio.
    for (auto [level, options, type, value] : Cases<int, IDs, StatType, float>{
             {1, {}, StatType::WeeCountryDamage, 100},
             {5, {}, StatType::WeeCountryDamage, 140},
             {6, {3}, StatType::WeeCountryDamage, 141},
             {6, {3}, StatType::ChokCountryDamage, 0},
             {5, {2}, StatType::HpRatio, 0},
             {6, {2}, StatType::HpRatio, 8},
             {10, {2}, StatType::HpRatio, 12},
             {12, {2, 2}, StatType::HpRatio, 21},
             {25, {2, 2, 4, 4}, StatType::HpRatio, 24},
             {21, {2, 2, 2, 4}, StatType::HpRatio, 48},
             {21, {2, 2, 4, 2}, StatType::HpRatio, 40},
             {21, {2, 2, 2, 2}, StatType::HpRatio, 60},
             {25, {12, 77}, StatType::HpRatio, 0},
         }) {
        partner.PartnerBrotherLevel = level;
        partner.PartnerBrotherStats = options;
        // Three equal options count the last of them once more, four count it twice more. {2, 2,
        // 2, 4} gives 36 + 12, {2, 2, 4, 2} gives 32 + 8 and four equal ones 44 + 16. Option 12 is
        // for grade A and 77 has no row, so partner 1001 of grade B gets nothing from either.
        EXPECT_EQ(UserPartner->GetPartnerBrotherStatValue(type), value) << level << " " << Write(options).Dump();
    }
}

TEST_F(Partners, ABondMovesWholeOrCostsNothing) {
    Fill(Chart::ConstValue, "StringName,Value\nCONST_CHANGE_BROTHER_COST,50");
    auto &from = Own(1002), &to = Own(1011);
    Own(1001);
    Own(2011);
    UserPartner->UpdateAllLevelUpPartner();
    Own(1012);
    // Offered are partners of the same country whose grade is not lower. 1012 came after
    // UpdateAllLevelUpPartner and is not listed, which also leaves nobody for 1011.
    EXPECT_EQ(UserPartner->GetBrotherPartnerChangeCountryList(Wee, 1002), (IDs{1011, 1001}));
    EXPECT_EQ(UserPartner->GetBrotherPartnerChangeCountryList(Wee, 1011), IDs{});

    to.PartnerBrotherStats = {13, 14};
    // Each case fails for one reason: 49 goods against a cost of 50, one option where the target
    // has two, option 4 without a grade A row for its stat, the partner itself as target, and a
    // target that is not owned.
    for (auto [options, toID, goods] : Cases<IDs, int, float>{
             {{2, 2}, 1011, 49}, {{2}, 1011, 50}, {{2, 4}, 1011, 50}, {{2, 2}, 1002, 50}, {{2, 2}, 1030, 50}}) {
        from.PartnerBrotherStats = options;
        UserData->GoodsDicts[5009] = goods;
        auto before = Snapshot();
        EXPECT_FALSE(UserPartner->ChangeBrotherStat(1002, toID));
        EXPECT_EQ(ChangesSince(before), "");
    }
    // Builds on what the last case left: options {2, 2} and exactly 50 goods.
    EXPECT_TRUE(UserPartner->ChangeBrotherStat(1002, 1011));
    // The options replace the target's own and turn into their grade A row, 2 into 12. The giver
    // falls back to level 1 without options.
    EXPECT_EQ(to.PartnerBrotherStats, (IDs{12, 12}));
    EXPECT_EQ(std::pair(from.PartnerBrotherLevel, from.PartnerBrotherStats), std::pair(1, IDs{}));
    EXPECT_EQ(UserData->GetGoodCount(5009), 0);
}

}
