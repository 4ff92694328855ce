/*
 * Tests the account record of a player: its saved columns, the guild's times, costumes with their
 * option lines, and dragons. Most tests fill a small design table, set or change the record and
 * compare what it returns, what it tells the layers above and what the service has stored. Steps
 * build on the state left by those before them, and Heard empties what it returns, so their order
 * matters.
 */
#include "records/sums/Costume.h"
#include "records/sums/Dragon.h"
#include "tables/draws/CostumeOption.h"
#include "tables/equipment/CostumeUpgrade.h"
#include "tests/records/Player.h"

namespace {

using enum Define::StatType;
using Define::DragonType;
using GuildContent = Chart::GuildContent::Item::EnumGuildContent;

class Account : public Player {};

// LiveThrough fails on a step that changes nothing, so each one prepares the next: a costume is
// added before it is levelled and worn, and worn before it is taken off.
TEST_F(Account, ALifeStory) {
    LiveThrough({
        [] { UserServerData->UpdateTime(); },
        [] { UserServerData->UpdateLogData("2027-01-05 10:00:00"); },
        [] { UserServerData->UpdatePushAlarm(true); },
        [] { UserServerData->EndFirstStage(); },
        [] { UserServerData->UpdateGuildExitTime(); },
        [] { UserServerData->RefreshGuildDGTime(); },
        [] { UserServerData->AddGuildContentsCount(GuildContent::Dona02); },
        [] { UserServerData->RefreshOtherDay(); },
        [] { UserServerData->AddCostume(30102); },
        [] { UserServerData->UpdateCostumeLevel(30102); },
        [] { UserServerData->UpdateCostumeUpgradeLevel(30102); },
        [] { UserServerData->EquipCostume(30102); },
        [] { UserServerData->ReleaseCostume(30102); },
        [] { UserServerData->SetNowCostumeSocketNum(2); },
        [] { UserServerData->EquipCostumeOption(30102, 1); },
        [] { UserServerData->SetCostumeOption(30102, {30102, 0, 1, true, 0.1f}); },
        [] { UserServerData->ReleaseCostumeOption(30102); },
        [] { UserServerData->PlusDragonUpgradeCount(DragonType::Dark); },
        [] { UserServerData->DragonUpgrade(DragonType::Dark); },
        [] { UserServerData->DragonLevelUp(DragonType::Dark); },
    });
    // The upgrade raised the step to 2 and set the tries, which the step before had raised, back
    // to 0. In a stored row the type is a number.
    EXPECT_EQ(StoredRow("UserServerData")["DragonDatas"].Dump(),
              R"([{"DragonType":3,"NowStep":2,"NowLevel":2,"NowTryEnchant":0}])");
}

TEST_F(Account, ASaveClearsTheForceFlagAndLeavesTheLoginsColumns) {
    // Written past the record in memory, so that a later save could overwrite it with an older
    // value.
    Service::Update("UserServerData", UserServerData->GetInDate(),
                    Json::Record({{"AppendLoginTime", 7}, {"IsForceLoadData", true}}))
        .Blocking();
    // The record learns of the flag only by loading the row again.
    Restart();
    UserServerData->UpdateTime();
    Save();
    EXPECT_EQ(StoredRow("UserServerData")["AppendLoginTime"].Text(), "7");
    EXPECT_EQ(StoredRow("UserServerData")["IsForceLoadData"].Dump(), "false");
}

TEST_F(Account, AGuildTakesHimBackAfterADay) {
    EXPECT_TRUE(UserServerData->IsOkJoinTime());
    UserServerData->UpdateGuildExitTime();
    EXPECT_EQ(Heard(), "UpdateAllGameData");
    // One second short of a day is still refused, and the full day is enough, so the limit itself
    // counts as over.
    Wait(24 * 3600 - 1);
    EXPECT_FALSE(UserServerData->IsOkJoinTime());
    Wait(1);
    EXPECT_TRUE(UserServerData->IsOkJoinTime());
}

TEST_F(Account, TheGuildsDayTurnsAtSix) {
    // Two rules are checked: the raid is closed from 3:00 until 6:00, and a raid before 6:00
    // belongs to the day before. So a raid at 1:30 on the 7th counts for the 6th and allows
    // another at 7:00, while one at 23:00 still bars 2:59 of that night.
    for (auto [lastRaid, now, isOpen, isAllowed] : Cases<string, string, bool, bool>{
             {"2027-01-06 23:00", "2027-01-07 02:59:59", true, false},
             {"2027-01-06 23:00", "2027-01-07 03:00", false, false},
             {"2027-01-06 23:00", "2027-01-07 05:59:59", false, false},
             {"2027-01-06 23:00", "2027-01-07 06:00", true, true},
             {"2027-01-07 01:30", "2027-01-07 07:00", true, true},
             {"2027-01-06 02:30", "2027-01-07 01:00", true, true},
             {"2027-12-31 06:00", "2028-01-01 01:00", true, false},
             {"2026-12-07 12:00", "2027-01-07 12:00", true, true},   // the same day of another month
             {"0001-01-01 00:00", "2027-02-01 01:00", true, true},   // a new account on a first
             {"2027-01-07 12:00", "2027-01-06 12:00", true, false},  // the clock was turned back
         }) {
        UserServerData->GuildDG01Time = lastRaid;
        SetKoreaTime(now);
        EXPECT_EQ(UserServerData->IsOkNowJoinGuildDG(), isOpen) << now;
        EXPECT_EQ(UserServerData->IsOkTodayJoinGuildDG(), isAllowed) << lastRaid << " " << now;
    }
}

class Costumes : public Player {
protected:
    // 1 to 3 are those of the ranks 0 to 2. 12 costs as many feathers as a rank has for its number.
    Costumes() {
        // Costume 12 has the same NeedCount as the costume of rank 1, so a search by that number
        // which forgets IsRankItem would find the wrong one. The 99 of costume 1 would show up in
        // a sum that wrongly counts rank costumes.
        Fill(Chart::Costume,
             "CostumeID,IsRankItem,NeedCount,MaxLevel,GetAbilType01,GetAbilValue01,PlusAbilValue01,"
             "Abil01Open,Abil02Open,Abil03Open,Abil04Open,Abil05Open,Abil06Open\n"
             "1,True,0,1,HpPlus,99,0,0,0,0,0,0,0\n2,True,1,1,,,,,,,,,\n3,True,2,1,,,,,,,,,\n"
             "11,False,300,20,HpPlus,10,1,1,10,20,30,40,50\n12,False,1,1,HpPlus,5,0,1,9,9,9,9,9");
        // With rank 1 the player's own costume is 2, which is what shows when no other is worn.
        UserData->Rank = 1;
    }
    // The worn costume is kept twice, as a number and as a flag on the owned ones. Showing both
    // reveals a flag left on an old costume. Costumes of a rank show the number alone.
    static string Worn() {
        string worn = Text("{0}", UserServerData->CostumeEquipNum);
        for (auto& costume : UserServerData->CostumeList)
            if (costume.CostumeEquip) worn += Text(" +{0}", costume.CostumeID);
        return worn;
    }
};

TEST_F(Costumes, ASecondCopyBecomesFeathers) {
    EXPECT_TRUE(UserServerData->AddCostume(11));
    // The second copy is refused and paid out as the 300 of its NeedCount. 77 has no row, so it is
    // refused without any pay.
    EXPECT_FALSE(UserServerData->AddCostume(11));
    EXPECT_FALSE(UserServerData->AddCostume(77));
    EXPECT_EQ(Heard(), R"(GetRewardItem {"5011":300.0} 0)");
    EXPECT_EQ(UserServerData->CostumeList.size(), 1u);
}

TEST_F(Costumes, TheyArePutOnAndTakenOff) {
    UserServerData->AddCostume(11);
    constexpr bool on = true, off = false;
    // Each step starts from what the one before has left on.
    auto expect = [](const Cases<bool, int, bool, string>& steps) {
        for (auto [putsOn, id, isDone, worn] : steps) {
            EXPECT_EQ(putsOn ? UserServerData->EquipCostume(id) : UserServerData->ReleaseCostume(id), isDone) << id;
            EXPECT_EQ(Worn(), worn) << id;
        }
    };
    // Refused are 3, which belongs to a higher rank, 12, which is not owned yet, and 77, which has
    // no row.
    expect({{on, 3, false, "0"}, {on, 12, false, "0"}, {on, 77, false, "0"}, {on, 11, true, "11 +11"}});
    UserServerData->AddCostume(12);
    // Putting on 12 takes 11 off. Taking off what is not worn fails, and taking off 12 brings back
    // the rank's costume.
    expect({{on, 11, false, "11 +11"}, {on, 12, true, "12 +12"}, {off, 11, false, "12 +12"}, {off, 12, true, "2"}});
    // The own rank's costume cannot be taken off, but that of a lower rank can be put on and taken
    // off.
    expect({{off, 2, false, "2"}, {on, 11, true, "11 +11"}, {on, 1, true, "1"}, {off, 1, true, "2"}});
}

TEST_F(Costumes, NoneIsMinusOneInOldRowsAndZeroInNewOnes) {
    // Each of -1, 0 and an unknown number shows the rank's costume, but only -1 also counts as
    // wearing it.
    for (auto [stored, isEquipped, shown] :
         Cases<int, bool, int>{{-1, true, 2}, {0, false, 2}, {1, false, 1}, {77, false, 2}}) {
        UserServerData->CostumeEquipNum = stored;
        EXPECT_EQ(UserServerData->GetNowEquipCostumeNumber(), shown) << stored;
        EXPECT_EQ(UserServerData->IsEquipCostume(2), isEquipped) << stored;
    }
    // No costume belongs to rank 9, so there is nothing to fall back on and the answer is 0.
    UserData->Rank = 9;
    EXPECT_EQ(UserServerData->GetNowEquipCostumeNumber(), 0);
}

TEST_F(Costumes, ANewRankReplacesOnlyALowerRanksCostume) {
    UserServerData->AddCostume(11);
    // The rank is already 2 from the second case on, and costume 2 still gives way to 3: what is
    // worn decides, not whether the rank rose.
    for (auto [before, after] : Cases<int, int>{{0, 0}, {11, 11}, {2, 3}}) {
        UserServerData->CostumeEquipNum = before;
        UserData->UpdateRank(2);
        EXPECT_EQ(UserServerData->CostumeEquipNum, after);
        EXPECT_EQ(Contains(Heard(), "UpdateUserAvatarImageAndFlagImage"), after != before);
    }
}

TEST_F(Costumes, OnlyTheLinesInThisPagesSocketsCount) {
    Fill(Chart::CostumeOption, "DiceRandomID,StatType\n1,HpPlus\n2,AttackPlus");
    auto& account = *UserServerData;
    account.SetCostumeOption(11, {11, 0, 1, false, 100});
    account.SetCostumeOption(11, {11, 0, 1, false, 2});  // in its place
    account.SetCostumeOption(11, {11, 1, 2, false, 50});
    account.SetCostumeOption(11, {11, 2, 77, false, 50});
    account.SetCostumeOption(12, {12, 0, 1, false, 3});
    EXPECT_EQ(account.GetCostumeOptions(11).size(), 3u);
    // Lines count only while their costume sits in a socket.
    EXPECT_EQ(account.GetCostumeOptionStat(HpPlus), 0);

    // Moving 11 to another socket leaves the sum at 2, since it gives up the first one, and
    // setting it there again reports no change. 12 adds 3; moved to socket 2 it pushes 11 out, so
    // 3 is left.
    for (auto [costumeID, socket, isDone, sum] : Cases<int, int, bool, float>{
             {11, 0, true, 2}, {11, 2, true, 2}, {11, 2, false, 2}, {12, 0, true, 5}, {12, 2, true, 3}}) {
        EXPECT_EQ(account.EquipCostumeOption(costumeID, socket), isDone);
        EXPECT_EQ(account.GetCostumeOptionStat(HpPlus), sum);
    }
    EXPECT_EQ(Write(account.GetNowCostumeSocket()).Dump(),
              R"([{"SlotNum":0,"CostumeNum":0},{"SlotNum":2,"CostumeNum":12}])");
    // An emptied socket holds costume 0, which must not count as a costume in use.
    EXPECT_FALSE(account.IsEquipCostumeOption(0));

    // Another page has sockets of its own: nothing set on the first page counts here or can be
    // released from here.
    account.SetNowCostumeSocketNum(1);
    EXPECT_EQ(account.GetCostumeOptionStat(HpPlus), 0);
    EXPECT_FALSE(account.ReleaseCostumeOption(12));
    EXPECT_TRUE(account.GetNowCostumeSocket().empty());
    // Reading or releasing on the new page must not leave an empty entry for it.
    EXPECT_EQ(account.CostumeOptionDict.size(), 1u);
}

TEST_F(Costumes, LevelsOpenLinesAndAwakeningsAndRaiseTheSum) {
    Fill(Chart::CostumeUpgrade, "StatType,UpgradeAbilValue01,UpgradeAbilValue02,UpgradeAbilValue03\nHpPlus,2,3,4");
    auto& account = *UserServerData;
    EXPECT_EQ(account.GetNowEmptyOptionCount(11), 0);
    // The order matters: 11 has to be the second in the list, because the loop replaces the entry
    // at index 1.
    for (int costumeID : {1, 11, 12}) account.AddCostume(costumeID);
    // An owned costume without a row must be passed over in the sum.
    account.CostumeList.Add({77, 5});
    // This fills one line, so one fewer than the level has opened is empty.
    account.SetCostumeOption(11, {.ItemNum = 11});
    // Costume 11 gives 10 and one more for each level after the first, so 29 at level 20. Step 2
    // multiplies that by 3 and step 3 by 4, while 12 always adds its 5. The lines open at levels
    // 1, 10 and 20. Awakening needs the highest level, 20, and ends with the third step.
    for (auto [level, step, emptyLines, canAwaken, sum] :
         Cases<int, int, int, bool, float>{{1, 0, 0, false, 10 + 5},
                                           {19, 0, 1, false, 28 + 5},
                                           {20, 2, 2, true, 29 * 3 + 5},
                                           {20, 3, 2, false, 29 * 4 + 5}}) {
        account.CostumeList[1] = {11, level, false, step};
        EXPECT_EQ(account.GetNowEmptyOptionCount(11), emptyLines) << level;
        EXPECT_EQ(account.IsOkUpgradeCostume(11), canAwaken) << level;
        EXPECT_EQ(Chart::Costume::GetCostumeGetStatValue(HpPlus), sum) << level;
    }
    EXPECT_FALSE(account.IsOkUpgradeCostume(77));
}

TEST_F(Costumes, TwoStepsOnlyAskALevel) {
    Fill(Chart::Costume, "CostumeID,IsRankItem,NeedCount,NeedRank02,NeedRank03\n21,False,300,5,10");
    auto& account = *UserServerData;
    account.AddCostume(21);
    // Level 5 opens the first step and level 10 the second. At 9 the first is already taken, and
    // at 99 there is no further one.
    for (auto [level, isRaised, step] :
         Cases<int, bool, int>{{4, false, 0}, {5, true, 1}, {9, false, 1}, {10, true, 2}, {99, false, 2}}) {
        account.CostumeList[0].CostumeLevel = level;
        EXPECT_EQ(account.UpgradeCostumeRank(21), isRaised) << level;
        EXPECT_EQ(account.GetCostumeData(21)->CostumeUpgrade, step) << level;
    }
}

// The rows leave out step 3 on purpose, to see a dragon pass through a step the table does not
// know.
TEST_F(Account, ADragonEvolves) {
    constexpr auto fire = DragonType::Fire;
    Fill(Chart::Dragon,
         "DragonType,Step,UpgradeNeedCount,MaxUpgradeCount,MaxLevel,AbilType01,AbilValue01\n"
         "Fire,1,1,2,0,None,0\nFire,2,5,1,2,FireAddAtk,1.5\nFire,4,5,9,1,None,0");
    auto& account = *UserServerData;
    auto state = [&] {  // may evolve, can pay, cannot fail; its ability now and a level higher
        return Text("{0:d}{1:d}{2:d} {3} {4}", account.IsDragonUpgrade(fire), account.IsOkDragonUpgrade(fire),
                    account.IsOkDragonForceUpgrade(fire), Chart::Dragon::GetStatValue(fire, FireAddAtk),
                    Chart::Dragon::GetStatNextValue(fire, FireAddAtk));
    };
    // The first step has a highest level of 0, so this must change nothing and leave no mark for
    // saving.
    account.DragonLevelUp(fire);
    EXPECT_FALSE(account.IsChangedData());
    EXPECT_EQ(state(), "100 0 0");
    UserData->AddGood(5013, 4);
    account.PlusDragonUpgradeCount(fire);
    EXPECT_EQ(state(), "110 0 0");
    // This is the second try, as many as MaxUpgradeCount, and from then on the upgrade cannot
    // fail.
    account.PlusDragonUpgradeCount(fire);
    EXPECT_EQ(state(), "111 0 0");
    account.DragonUpgrade(fire);
    // Step 2 gives 1.5 for each level. It must reach level 2, its highest, before it may evolve
    // again.
    EXPECT_EQ(state(), "000 1.5 3");
    account.DragonLevelUp(fire);
    EXPECT_EQ(state(), "100 3 4.5");
    // The upgrade goes ahead although the state just said it cannot be paid: asking first is up to
    // the caller.
    account.DragonUpgrade(fire);
    // The ability of step 2 goes on being shown, but the dragon may not evolve by the usual
    // question.
    EXPECT_EQ(state(), "000 3 4.5") << "a step without a row";
    account.DragonUpgrade(fire);
    EXPECT_FALSE(account.IsDragonUpgrade(fire)) << "the last step";

    // A dragon with no entry yet counts as being on step 1, so its first upgrade makes one with
    // step 2. Written this way the type is a name, not the number of the stored row.
    account.DragonUpgrade(DragonType::Water);
    EXPECT_EQ(Write(*account.GetDragonData(DragonType::Water)).Dump(),
              R"({"DragonType":"Water","NowStep":2,"NowLevel":1,"NowTryEnchant":0})");
}

}
