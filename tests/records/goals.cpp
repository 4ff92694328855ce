/*
 * These tests ask the sums over the player's records what can be claimed: passes, achievements,
 * newcomers' missions and event missions. Each fills a small table, writes progress straight into
 * the records or through their methods, and then compares the answer before and after a claim. The
 * sums read the shared records anew at each call, so the order of progress, claim and question is
 * what matters.
 */
#include "records/guild/MyGuild.h"
#include "records/sums/Achievement.h"
#include "records/sums/BlossomEventMission.h"
#include "records/sums/NewbieEventMission.h"
#include "records/sums/PartnerSpawnMission.h"
#include "records/sums/Reward.h"
#include "records/sums/SpawnEventMission.h"
#include "tests/records/Player.h"

namespace {

class Goals : public Player {};

TEST_F(Goals, APassHasSomethingToClaimOnTheTracksThatAreOpen) {
    using namespace Chart::Reward;
    Fill(Chart::Shop, "ShopID,ProductID\n1,None\n2,pass");
    // Only row A can have something to claim. B's free steps are claimed below and it has no
    // premium ones, Over ended in 2020, and Calendar is not in the Pass menu.
    Fill(Chart::Reward,
         "Reward_Step,Product_ID,MenuType,MainType,SubType,Condition,ConditionNum,ItemCount,PremiumConditionType,"
         "EndTime,1,2,P1,P2\n"
         R"(A,pass,Pass,Level,Page1,Level,10,2,Purchase,None,"1,1","1,1","1,1","1,1")"
         "\n"
         R"(B,None,Pass,Level,Page2,Level,1,2,None,None,"1,1","1,1",,)"
         "\n"
         R"(Over,None,Pass,Level,Page3,Level,1,2,None,2020-01-01,"1,1","1,1",,)"
         "\n"
         R"(Calendar,None,Daily,None,None,Level,1,2,None,None,"1,1","1,1",,)");
    UserReward->UpdateRewardStep("B", 2, true);
    UserReward->PurchaseInAppProduct(1, 1);  // B has no premium track, whatever else has no product
    // Step n of row A needs level 10 * n. At 19 the free step is claimed and the premium one waits
    // for the purchase; at 20 the second step opens on both tracks, and with all four claimed even
    // level 99 offers nothing.
    for (auto [level, free, premium, isBought, hasClaim] : Cases<int, int, int, bool, bool>{{9, 0, 0, false, false},
                                                                                            {10, 0, 0, false, true},
                                                                                            {19, 1, 0, false, false},
                                                                                            {19, 1, 0, true, true},
                                                                                            {19, 1, 1, true, false},
                                                                                            {20, 2, 1, true, true},
                                                                                            {99, 2, 2, true, false}}) {
        SCOPED_TRACE(Text("{0} {1} {2}", level, free, premium));
        UserData->Level = level;
        UserReward->UpdateRewardStep("A", free, true);
        UserReward->UpdateRewardStep("A", premium, false);
        UserReward->PurchaseInAppProduct(2, isBought);
        EXPECT_EQ(IsGetPassItemBySubType(MainType::Level, SubType::Page1), hasClaim);
        EXPECT_EQ(IsGetPassItemByMainType(MainType::Level), hasClaim);
        EXPECT_EQ(IsGetPassAnyItem(), hasClaim);
        EXPECT_FALSE(IsGetPassItemBySubType(MainType::Level, SubType::Page2) || IsGetPassItemByMainType(MainType::DG));
    }
}

TEST_F(Goals, AnAchievementWaitsForThoseBeforeIt) {
    using namespace Chart::Achievement;
    Fill(Chart::Achievement, "AchievementID,AchievementContentType,RequestCount,NeedIDs\n1,LevelUp,5,0\n2,LevelUp,3,1");
    // Level 4 already satisfies achievement 2, which asks for 3, but it waits for the claim of
    // achievement 1, and that asks for 5.
    UserData->Level = 4;
    EXPECT_FALSE(IsGetAnyoneReward());
    UserData->Level = 5;
    for (int id : {1, 2}) {
        // In the first round this is achievement 1 alone. Claiming it opens the second, which the
        // next round claims.
        EXPECT_TRUE(IsGetAnyoneReward());
        EXPECT_EQ(IsClaimable(*Chart::Achievement->GetItem(2)), id == 2);
        UserReward->GetAchievementReward(id);
    }
    EXPECT_FALSE(IsGetAnyoneReward());
}

TEST_F(Goals, TheNewcomersMissionsReadTheRecords) {
    for (int statID = 1; statID <= 5; ++statID) UserData->UpdateUserTrainingStat(statID, 10 * statID);
    UserData->Rank = 6;
    UserData->ClearStage = 7;
    UserData->Level = 8;
    UserData->HorseStatList = {{1, 4}, {2, 5}};
    UserServerData->CostumeList = {{30101, 5}, {30102, 6}};
    for (int partnerID : {1015, 1016, 2020, 3020, 1021}) UserPartner->AddPartner(partnerID, 9);
    UserPartner->GetItem(1015)->PartnerBrotherLevel = 13;
    UserEquipment->ChangeSpawnCount(14, 15, 16);
    UserEquipment->BraceletSpawnCount = 17;
    // Only the type matters to the progress, so a mission with no other field set will do.
    auto progress = [](auto type) { return Chart::NewbieEventMission::GetProgress({.MissionContentType = type}); };

    using enum Define::NewbieEventMissionContentType;
    // The records hold different numbers, so that a value read from the wrong one shows. Horse
    // stats and costume levels are sums, 4 + 5 and 5 + 6; the brother level 13 counts as 12.
    for (auto [type, reached] : Cases<Define::NewbieEventMissionContentType, int>{
             {LevelAttackAbil, 10},   {LevelHpAbil, 20},     {LevelHpRecoverAbil, 30}, {CriticalPerAbil, 40},
             {CriticalRatioAbil, 50}, {RankUp, 6},           {StageClear, 7},          {LevelUp, 8},
             {HorseStatLevel, 9},     {GetCostume, 2},       {CostumeLevel, 11},       {BrotherLevel, 12},
             {GetHeroPartner, 3},     {GetLegendPartner, 1}, {WeaponSpawn, 14},        {AmulletSpawn, 15},
             {RingSpawn, 16},         {BraceletSpawn, 17},   {EnterGuild, 0},          {None, 0}})
        EXPECT_EQ(progress(type), reached) << ToText(type);
    // The guild comes after the loop, which expects 0 for a player without one.
    MyGuild->SetGuildItem(BackendData::Guild::GuildItem{});
    EXPECT_EQ(progress(EnterGuild), 1);
}

TEST_F(Goals, DayMissionsOpenAtMidnightAndAddUpToRewardsOfTheirOwn) {
    using namespace Chart::NewbieEventMission;
    string rows = "MissionID,MissionContentType,RequestCount,EventDay\n";
    // Mission 9 has no type and belongs to day 0: its progress is the number of missions claimed.
    // Mission 3 asks for 11 summons and stays out of reach at 10.
    Fill(Chart::NewbieEventMission, rows + "1,WeaponSpawn,10,1\n2,WeaponSpawn,10,3\n3,WeaponSpawn,11,1\n9,None,2,0");
    Fill(Chart::SpawnEventMission, rows + "11,WeaponSpawn,10,1\n19,None,1,0");
    UserData->CreateTime = "2027-12-30 23:59:59";
    UserEquipment->ChangeSpawnCount(10, 0, 0);
    // Days go by the calendar, not by 24 hours. The account is made one second before midnight, so
    // day 3 begins a day and a second later. Claiming mission 2 then makes two claims, which opens
    // mission 9 at the same moment.
    for (auto [now, claimable] : Cases<string, IDs>{{"2027-12-30 23:59:59", {1}},
                                                    {"2027-12-31 23:59:59", {}},
                                                    {"2028-01-01 00:00", {2}},
                                                    {"2028-01-01 00:00", {9}}}) {
        SetKoreaTime(now);
        EXPECT_EQ(GetAllReward(), claimable) << now;
        for (int missionID : claimable) UserReward->GetNewbieEventReward(missionID);
        EXPECT_FALSE(GetAllMissionReward());
    }
    // Missions 1, 2 and 9 are claimed, but the one that counts the others is not counted itself.
    EXPECT_EQ(GetClearMissionCount(), 2);
    EXPECT_FALSE(IsNotGetHaveReward() || IsGetMissionReward(3) || IsGetMissionReward(77));
    // The claim is recorded although the mission is not reached, and with it none is left.
    UserReward->GetNewbieEventReward(3);
    EXPECT_TRUE(GetAllMissionReward());
    EXPECT_EQ(Chart::SpawnEventMission::GetAllReward(), IDs{11}) << "the other table's claims are not its own";
}

TEST_F(Goals, TheEventsMissionsAreClaimableOnceTheyAreReached) {
    Fill(Chart::PartnerSpawnMission, "MissionID,RequestCount\n1,50\n2,100\n3,101");
    UserFamiliyEvent->AddPartnerSpawnEventCount(100);
    UserFamiliyEvent->AddPartnerGetReward(1);
    // Mission 1 is claimed, 2 is reached at exactly 100, and 3 lacks one.
    EXPECT_EQ(Chart::PartnerSpawnMission::GetAllReward(), IDs{2});
    EXPECT_FALSE(Chart::PartnerSpawnMission::IsGetMissionReward(77));

    using Chart::BlossomEventMission::IsGetMissionReward;
    Fill(Chart::BlossomEventMission, "MissionID,RequestCount,EventNum\n1,2,5");
    for (bool isReached : {false, true}) {
        UserFamiliyEvent->AddEventMission(1, 1);
        // The argument is the event's number, not the mission's, which is why 1 answers false
        // below although mission 1 is reached.
        EXPECT_EQ(IsGetMissionReward(5), isReached);
    }
    EXPECT_FALSE(IsGetMissionReward(1));
    UserFamiliyEvent->AddEventGetMissionCount(1);
    EXPECT_FALSE(IsGetMissionReward(5));
}

}
