/*
 * Equipment is gained, combined, awakened, worn and measured here against small tables with easy
 * numbers. Gear fills those tables before each test, Own puts items into the shared UserEquipment,
 * and Held prints the list in its own order, so that a test can compare both the counts and the
 * sorting. Heard gives the events since it was last called, which is why Own calls it: a test then
 * hears just what its own step caused. The player starts with item 1 and no spare copy of it, so
 * that item turns up in most results.
 */
#include "server/data/ContentLock.h"
#include "tables/draws/EquipOptionRandom.h"
#include "tables/equipment/EquipmentChowal.h"
#include "tables/equipment/SoleStat.h"
#include "tests/records/Player.h"

namespace {

using Define::StatType;
using Kind = Define::EnumEquipmentType;
using Chart::RandomReward::RandomType;

class Gear : public Player {
protected:
    // IDs are 200 * kind + step, so 36 is a weapon, 236 the same step of the next kind. Steps 1 to
    // 35 are grade D, 36 to 39 SSSS and 40 is Z. Only weapons get awakening rows, which lets 236
    // serve as an item that cannot be awakened.
    Gear() {
        // An item's main stat is its step, and one more for each level.
        string rows =
            "ItemID,EquipmentType,ItemGrade,MainStatType,MainStatValue,MainStatPlusValue,BaseStatType_01,"
            "BaseStatValue_01,BasePlusValue_01,BaseStatType_03,BaseStatValue_03";
        for (int kind = 0; kind < 4; ++kind)
            for (int step = 1; step <= 40; ++step)
                rows += Text("\n{0},{1},{2},AttackRatio,{3},1,HpRatio,1,0.5,HpRatio,2", 200 * kind + step,
                             ToText(Kind(kind)),
                             step == 40  ? "Z"
                             : step > 35 ? "SSSS"
                                         : "D",
                             step);
        Fill(Chart::Equipment, rows);
        Fill(Chart::EquipmentChowal,
             "ChowalID,Grade,EquipmentType,NeedChowalCount02,NeedChowalCount03,UpAbilValue02,UpAbilValue03\n"
             "1,SSSS,Weapon,1,2,2,1\n2,Z,Weapon,7,8,10,1");
    }
    // The first copy makes the item held and is not part of ItemCount, so one more is added when
    // he has none. Own(35, 5) thus adds 6 at first and 5 later. Tests keep the returned reference
    // while other items are added, so the list must not move its elements.
    BackendData::GameData::ItemData& Own(int itemID, int64_t spare = 0) {
        UserEquipment->AddItem(itemID, spare + !UserEquipment->IsHaveItem(itemID));
        Heard();
        return *UserEquipment->GetItem(itemID);
    }
    static string Held() {  // id+spare copies
        string held;
        for (auto& item : UserEquipment->EquipmentList) held += Text("{0}+{1} ", item.ItemID, item.ItemCount);
        return string(Trim(held));
    }
};

TEST_F(Gear, ALifeStory) {
    LiveThrough({
        [] {
        UserEquipment->AddItem(401, 1);
        UserEquipment->AddItem(36, 3);
        UserEquipment->AddItem(1, 40);
    },
        [] { UserEquipment->AddStone(1234567.9f); },
        [] { UserEquipment->LevelUpItem(36); },
        [] { UserEquipment->EquipItem(401, Kind::Ring); },
        [] { UserEquipment->AutoBetterEquipment(Kind::Weapon); },
        [] { UserEquipment->RemoveItem(1, 1); },
        [] { UserEquipment->SetSearchQuestEquipment({{1}}); },
        [] { UserEquipment->CombineItem(1, 1); },
        [] { UserEquipment->AllCombineItem(Kind::Weapon); },
        [] { UserEquipment->UpdateChowalLevelItem(36); },
        [] { UserEquipment->SetEquipOption(36, {36, 2, 1, true, 0.0731f}); },
        [] { UserEquipment->LevelUpRuneItem(Chart::SoleStat->List()[0].ItemID); },
        [] { UserEquipment->ChangeSpawnCount(30, 0, 100); },
        [] { UserEquipment->PlusBaraceletSpawnCount(10); },
        [] { UserEquipment->UpdateRewardLevel(RandomType::Ring); },
        [] { UserEquipment->EquipPresetItem({.EquipmentData = {{Kind::Weapon, 2}, {Kind::Amullet, 201}}}); },
    });
    // Item 1 goes from 40 spare copies to 39 by removal, 38 by the search quest and 33 by the
    // first combination, which makes item 2. Combining all turns 30 of them into six more of item
    // 2, and five of those into item 3, leaving 3, 1 and 0. Item 36 had 2 and paid one for its
    // awakening.
    EXPECT_EQ(Held(), "1+3 2+1 3+0 36+1 401+0");
    EXPECT_EQ(UserEquipment->GetEquipID(Kind::Weapon), 2);
    // The preset names no ring, so the one put on earlier comes off. Amulet 201 is named but not
    // held, hence level 0 below.
    EXPECT_EQ(UserEquipment->GetEquipID(Kind::Ring), 0);
    EXPECT_EQ(UserEquipment->GetEquipLevel(Kind::Weapon), 2);
    EXPECT_EQ(UserEquipment->GetEquipLevel(Kind::Amullet), 0);
}

TEST_F(Gear, GainingAndEquipping) {
    Hear("State", UserEquipment->OnEquipStateChange);
    Hear("Equip", UserEquipment->OnEquipChange);
    Hear("Stone", UserEquipment->HandleEnchantStoneChange);
    // AddItem answers whether the item is new to the list. Stones are kept as a count and never
    // are.
    EXPECT_FALSE(UserEquipment->AddItem(5005, 10));
    EXPECT_EQ(Heard(), "Stone 10, State");
    EXPECT_TRUE(UserEquipment->AddItem(36, 3));
    EXPECT_EQ(Heard(), "RecommendItem 36, State");
    UserEquipment->EquipItem(36, Kind::Weapon);
    // Putting on what is already worn must raise no second event.
    UserEquipment->EquipItem(36, Kind::Weapon);
    EXPECT_EQ(Heard(), "ChangeWeaponModel, Equip");
    EXPECT_TRUE(UserEquipment->AddItem(35, 1));
    // Both calls must answer false for the second to run at all. Removing 3 of 2 spare copies
    // takes none and raises no event, so the two State events below come from the two additions.
    EXPECT_FALSE(UserEquipment->AddItem(35, 2) || UserEquipment->RemoveItem(35, 3));
    EXPECT_EQ(Heard(), "State, State");
    EXPECT_EQ(Held(), "1+0 36+2 35+2");
    EXPECT_EQ(std::pair(UserEquipment->GetChowalLevel(35), UserEquipment->GetChowalLevel(36)), std::pair(0, 1));

    UserEquipment->EquipItem(7, Kind::Weapon);  // which he does not hold
    EXPECT_EQ(UserEquipment->GetEquipID(Kind::Weapon), 0);
}

TEST_F(Gear, FiveCopiesMakeOneOfTheNextStep) {
    Own(35, 5);
    Own(39, 5);
    Own(34, 9);
    // Ten copies are needed where 9 are there, and five times INT64_MAX would overflow. Item 35 is
    // the last of its grade and needs CombineItemLastGrade, 39 does not combine into the Z item,
    // and 7 is not held.
    for (auto [itemID, count] : Cases<int, int64_t>{{34, 2}, {34, INT64_MAX}, {35, 1}, {39, 1}, {7, 1}})
        EXPECT_FALSE(UserEquipment->CombineItem(itemID, count)) << itemID;
    // Item 34 pays five of 9, which lifts 35 from 5 to 6; the second call then takes five of
    // those. It adds no item to the list itself.
    EXPECT_TRUE(UserEquipment->CombineItem(34, 1) && UserEquipment->CombineItemLastGrade(35, 1));
    EXPECT_EQ(Held(), "1+0 35+1 39+5 34+4");
    EXPECT_FALSE(UserEquipment->GetIsPossibleAnyCombineEquipment(Kind::Weapon));

    auto& first = Own(1, 10);
    EXPECT_TRUE(UserEquipment->CombineItem(1, 2));
    EXPECT_EQ(Heard(), "AddQuestValue CombineWeapon 2, AddMission UpgradeEquip 2, RecommendItem 2");
    // Of the two copies made, the first makes item 2 held and one is spare. A newly made item also
    // puts the list in order of ID, and the reference taken before must still name the same
    // element.
    EXPECT_EQ(Held(), "1+0 2+1 34+4 35+1 39+5");
    EXPECT_EQ(&first, &UserEquipment->EquipmentList[0]);
}

// One pass goes through the list in its order, and the map keeps the order in which its items are
// written. With 1 before 2, the five new copies of 2 are combined as well; with 2 first, its turn
// is over and they stay. Items made on the way get their turn too: 155 gives 31, of which 30 are
// spare and give 6, of which 5 are spare and give 1. Nine copies of 35 end in an empty result,
// while four of item 1 give no result at all.
TEST_F(Gear, CombiningAllFollowsTheList) {
    for (auto [items, made, held] : Cases<Map<int, int>, string, string>{
             {{{1, 25}, {2, 0}}, R"({"2":5.0,"3":1.0})", "1+0 2+0 3+0"},
             {{{2, 0}, {1, 25}}, R"({"2":5.0})", "1+0 2+5"},
             {{{1, 155}}, R"({"2":31.0,"3":6.0,"4":1.0})", "1+0 2+0 3+0 4+0"},
             {{{35, 9}, {1, 0}}, "{}", "1+0 35+9"},
             {{{201, 9}, {1, 4}}, "none", "201+9 1+4"},
         }) {
        UserEquipment->EquipmentList = {};
        for (auto [itemID, spare] : items) Own(itemID, spare);
        auto result = UserEquipment->AllCombineItem(Kind::Weapon);
        EXPECT_EQ(result ? Write(*result).Dump() : "none", made);
        EXPECT_EQ(Held(), held);
    }
}

TEST_F(Gear, ASearchQuestTakesOneCopyOfEachOrNothing) {
    Own(2, 1'000'000'000'000);
    Own(3, 1);
    auto chosen = UserEquipment->GetSearchQuestEquipment({{"Weapon", "D", 3}});
    // Item 3 has one spare copy and three are asked for, so only item 2 is offered. The number
    // beside the ID is what he holds, not a price: handing it in takes a single copy.
    EXPECT_EQ(chosen, (vector<NowBatchingItem>{{2, 1'000'000'000'000}}));
    EXPECT_FALSE(UserEquipment->IsHaveItemCount({{"Weapon", "D", 3}, {"Ring", "D", 1}}));
    // The second item has no spare copy, is the same one again, or is not held. The copy of item 3
    // must stay in each case.
    for (int second : {1, 3, 9}) EXPECT_FALSE(UserEquipment->SetSearchQuestEquipment({{3}, {second}}));
    EXPECT_TRUE(UserEquipment->SetSearchQuestEquipment(*chosen));
    EXPECT_EQ(Held(), "1+0 2+999999999999 3+1");
}

TEST_F(Gear, SummonsRaiseALevelAndEarnItsBonus) {
    auto fill = [](int lastNeed) {
        string rows = "RandomType,RandomLevel,NeedCount\nWeapon,1,5";
        for (int level = 2; level <= 7; ++level) rows += Text("\nWeapon,{0},{1}", level, level < 7 ? 10 : lastNeed);
        Fill(Chart::RandomReward, rows);
    };
    fill(100);
    // A row's NeedCount is the price of reaching its level, and the first row's 5 plays no part.
    // Level 6 takes 5 * 10 = 50 and level 7 another 100, so 150. Past the table the last price
    // repeats, giving 8 at 250, and the level stops at INT_MAX.
    for (auto [summons, level] :
         Cases<int64_t, int>{{9, 1}, {10, 2}, {149, 6}, {150, 7}, {249, 7}, {250, 8}, {INT64_MAX, INT_MAX}}) {
        UserEquipment->WeaponSpawnCount = summons;
        EXPECT_EQ(UserEquipment->NowGetRewardLevel(RandomType::Weapon), level) << summons;
    }
    // Here the first row's 5 does count. With none claimed 5 + 10 are needed, with five claimed 5
    // + 50 + 100 = 155, and each later one adds 100.
    for (auto [claimed, need] : Cases<int, int>{{0, 15}, {5, 155}, {6, 255}, {7, 355}, {9, 555}})
        for (int summons : {need - 1, need}) {
            UserEquipment->GetWeaponRewardLevel = claimed;
            UserEquipment->WeaponSpawnCount = summons;
            EXPECT_EQ(UserEquipment->GetSpawnReward(RandomType::Weapon, std::min(claimed + 1, 7)), summons == need)
                << summons;
        }
    EXPECT_EQ(UserEquipment->GetUseSpawnCount(RandomType::Weapon), 355);
    EXPECT_EQ(UserEquipment->NowGetRewardLevel(RandomType::Partner), 1);
    // A last price of 0 must end the climb at level 7, or repeating it would never use the summons
    // up.
    fill(0);
    EXPECT_EQ(UserEquipment->NowGetRewardLevel(RandomType::Weapon), 7);
}

TEST_F(Gear, AwakeningCostsTheItemsOwnCopies) {
    Own(36, 2);
    Own(40, 7);
    Own(35, 9);
    Own(236, 9);
    EXPECT_TRUE(UserEquipment->UpdateChowalLevelItem(36));
    EXPECT_EQ(Heard(), "UpdateAllGameData");
    EXPECT_TRUE(UserEquipment->UpdateChowalLevelItem(40));
    Own(37, 9).ChowalLevel = 5;
    // Item 36 has one copy left and its next level costs 2. Items 35 and 236 have no row in the
    // table, 37 is at level 5 already, and 38 is not held.
    for (int itemID : {36, 35, 236, 37, 38}) EXPECT_FALSE(UserEquipment->UpdateChowalLevelItem(itemID)) << itemID;
    EXPECT_EQ(Held(), "1+0 36+1 40+0 35+9 236+9 37+9");
}

TEST_F(Gear, RunesCostStonesAndWorkByPoints) {
    Fill(Chart::SoleStat,
         "ItemID,StatType,StatValue,StatLevelUpValue,NeedLevelUpCount,EnchantLevelMax,NeedLevel\n"
         "1,CriticalAmpli,0.5,0.25,10,2,7");
    EXPECT_FALSE(UserEquipment->LevelUpRuneItem(1));
    UserEquipment->AddStone(100);
    // The third rise is stopped by EnchantLevelMax, not by a lack of stones. The first two cost 30
    // together, so the price grows with the level.
    for (bool rises : {true, true, false}) EXPECT_EQ(UserEquipment->LevelUpRuneItem(1), rises);
    EXPECT_FALSE(UserEquipment->LevelUpRuneItem(2));
    EXPECT_EQ(UserEquipment->GetItemCount(5005), 70);

    Own(36).ChowalLevel = Own(40).ChowalLevel = 3;
    EXPECT_EQ(UserEquipment->GetRuneStatValue(StatType::CriticalAmpli), 1);
    // This item brings the points to the rune's NeedLevel of 7. Until then the stat stays at its
    // plain 1; now the rune adds 0.5 + 0.25 for its second level.
    Own(636).ChowalLevel = 2;
    EXPECT_EQ(UserEquipment->GetTotalSolePoint(), 7);
    EXPECT_EQ(UserEquipment->GetRuneStatValue(StatType::CriticalAmpli), 1.75f);
}

TEST_F(Gear, TopItemsAreExchangedAndMadeIntoAZItem) {
    auto z = Chart::Equipment->GetItem(240);
    for (int itemID : {236, 237, 238}) Own(itemID, 5).ChowalLevel = 5;
    // 239 is the one top amulet he lacks. Once he holds all four there is none to offer, and
    // GetSSSEquipment picks any of the other three.
    EXPECT_EQ(UserEquipment->GetOtherSSSEquipment(236), 239);
    EXPECT_EQ(UserEquipment->GetSSSEquipment(240), 0);

    Own(239, 4).ChowalLevel = 5;
    EXPECT_FALSE(UserEquipment->IsHaveGetOtherSSSEquipment(236));
    int other = UserEquipment->GetSSSEquipment(236);
    EXPECT_TRUE(other >= 237 && other <= 239);
    // Item 239 has 4 spare copies and five of each top item are needed. The refusal must take
    // nothing, since one more copy then suffices.
    EXPECT_FALSE(UserEquipment->MakeZItem(z) || UserEquipment->MakeZItem(nullptr));
    Own(239, 1);
    EXPECT_TRUE(UserEquipment->MakeZItem(z));
    EXPECT_EQ(Held(), "1+0 236+0 237+0 238+0 239+0 240+0");
}

TEST_F(Gear, ASetIsHeldOrWorn) {
    Fill(Chart::SetItem, "SetID,WeaponID,AmulletID,RingID,BraceletID\n5,1,201,401,601");
    Own(201);
    Own(401);
    EXPECT_FALSE(UserEquipment->IsDarkSpritSetAllEquip());
    Own(601).ItemIsEquip = true;
    // Two pieces of the four are worn, as the count below says, so the answer rests on holding
    // them all.
    EXPECT_TRUE(UserEquipment->IsDarkSpritSetAllEquip());
    EXPECT_EQ(UserEquipment->GetEquipSetCount(Chart::SetItem->GetItem(5)), 2);
}

TEST_F(Gear, StatsOfWhatIsHeldAndWorn) {
    Fill(Chart::EquipOptionRandom, "OptionID,StatType\n1,BossDamage");
    auto& z = Own(40);
    z.ItemLevel = 3;
    UserEquipment->EquipItem(40, Kind::Weapon);
    // Held items add up: 40 at level 3 gives 1 + 2 * 0.5 + 2 = 4, and item 1 at level 1 gives 1 +
    // 2 = 3.
    EXPECT_EQ(UserEquipment->GetGetEquipStat(StatType::HpRatio), 7);
    for (auto [level, factor] : Cases<int, float>{{1, 1}, {2, 2}, {3, 3}}) {
        z.ChowalLevel = level;
        // The main stat is 40 + 2 for level 3. The factors are 2 and 2 + 1, as in the SSSS row.
        EXPECT_EQ(UserEquipment->GetEquipEquipStat(StatType::AttackRatio), 42 * factor);
    }

    UserEquipment->SetEquipOption(40, {40, 1, 1, false, 9});
    auto* line = UserEquipment->GetItemOption(40)[0];
    UserEquipment->SetEquipOption(1, {1, 1, 1, false, 100});
    UserEquipment->SetEquipOption(40, {40, 2, 1, false, 2});
    UserEquipment->SetEquipOption(40, {40, 1, 1, true, 1});
    EXPECT_EQ(UserEquipment->GetOptionStat(StatType::BossDamage), 3);
    EXPECT_TRUE(line->IsLock);
}

TEST_F(Gear, TheBestItemIsTheFirstThatBeatsAllOthers) {
    EXPECT_FALSE(UserEquipment->IsAnyLevelUp());
    Own(1).ItemLevel = 3;
    EXPECT_TRUE(UserEquipment->IsAnyLevelUp());
    // Item 1 at level 3 has 1 + 2 = 3, the same as item 3, and a tie changes nothing. Likewise 5
    // and 4 + 1 tie below, and 5 wins as the earlier in the list.
    Own(3);
    EXPECT_FALSE(UserEquipment->AutoBetterEquipment(Kind::Weapon));
    Own(5);
    Own(4).ItemLevel = 2;
    EXPECT_TRUE(UserEquipment->AutoBetterEquipment(Kind::Weapon));
    EXPECT_EQ(UserEquipment->GetEquipID(Kind::Weapon), 5);

    Own(40).ChowalLevel = 2;
    // At level 300 this has 39 + 299 = 338, against 40 times the 10 of the Z row.
    Own(39).ItemLevel = 300;
    UserEquipment->AutoBetterEquipment(Kind::Weapon);
    EXPECT_EQ(UserEquipment->GetEquipID(Kind::Weapon), 40);
    EXPECT_FALSE(UserEquipment->IsHaveBetterEquipment(Kind::Weapon));
    EXPECT_FALSE(UserEquipment->IsHaveBetterWeapon()) << "the automatic equip could not put its dot out";

    // The spare rings are both better and enough to combine, but neither may be shown before stage
    // 1 is cleared.
    Fill(Chart::ContentLock, "ContentType,LockType,OpenValue\nRing,Stage,1");
    Own(401, 5);
    EXPECT_FALSE(UserEquipment->IsHaveBetterRing() || UserEquipment->GetIsPossibleAnyCombineEquipment(Kind::Ring));
    UserData->UpdateUserClearStage(1);
    EXPECT_TRUE(UserEquipment->IsHaveBetterRing() && UserEquipment->GetIsPossibleAnyCombineEquipment(Kind::Ring));
}

}
