/*
 * Checks what a player can do with skills: level them, raise a collection, offer copies and wear
 * spirit skills in presets. The fixture fills small design tables; the tests then call UserSkill
 * and compare its state through getters, dumps and the events from Heard. Heard empties its list,
 * so each call covers what happened since the last.
 */
#include "tables/growth/Pagi.h"
#include "tables/skills/PagiSkill.h"
#include "tests/records/Player.h"

namespace {

using Define::PagiSkillType;
using SkillType = Chart::PlayerSkill::Item::SkillTypeEnum;

class Skills : public Player {
protected:
    // Three skills are of grade C and one of grade A. Collection 7 needs both 50001 and 4, quoted
    // because of the comma, and spirit skills 1 and 2 share the type PerDamage.
    Skills() {
        Fill(Chart::PlayerSkill,
             "SkillID,SkillGrade,SkillType,BaseNeedCount,MaxLevel,BuffType,BuffValue,DebuffType,DebuffValue\n"
             "50001,C,Active,5,4,None,0,None,0\n2,C,Active,5,1,None,0,None,0\n3,C,Passive,5,1,None,0,None,0\n"
             "4,A,Passive,5,9,None,0,None,0");
        Fill(Chart::PlayerSkillCollection,
             "ItemID,AbilType,BaseAbilValue,LevelUpAbilValue,MaxLevel,NeedSkillID\n7,HpRatio,1,0.25,10,\"50001,4\"");
        Fill(Chart::PagiSkill,
             "SkillID,PagiSkillType,AbilValue,PerValue\n1,PerDamage,0,0.5\n2,PerDamage,0,0.75\n3,PlusMonster,2,0");
    }
    static IDs Spirits() {
        IDs ids;
        for (int slot = 1; slot <= 3; ++slot) ids.push_back(UserSkill->GetEquipPagiSkillID(slot));
        return ids;
    }
};

TEST_F(Skills, ALifeStory) {
    LiveThrough({
        [] {
        UserSkill->AddSkill(4, 30);
        UserSkill->AddSkill(2, 11);
        UserSkill->AddSkill(50001, 5);
    },
        [] { UserSkill->LevelUpSkill(50001); },
        [] { UserSkill->LevelUpAllSkill(SkillType::Passive); },
        [] { UserSkill->LevelUpSkillCollect(Chart::PlayerSkillCollection->List()[0]); },
        [] { UserSkill->PraySkillPointUp("C", 40, 10); },
        [] { UserSkill->SetSkillSlot(3); },
        [] {
        *UserSkill->GetPassiveSkillSlot(3) = {0, 4, 3, 0};
        UserSkill->ChangeEquipment();
    },
        [] { UserSkill->RemoveSkillSlot(3, 3); },
        [] { UserSkill->SetPagiSkillSlot(2); },
        [] {
        UserSkill->SetPagiSkill(2, 3);
        UserSkill->SetPagiSkill(1, 1);
    },
        [] { UserSkill->SetCheckPagiSlotSkill(); },
        [] { UserSkill->SetPagiSkillReset(); },
    });
    // Preset 2 is stored as PagiSkill03. A reset keeps the slots, in the order they were filled,
    // and sets them to 0.
    EXPECT_EQ(StoredRow("UserSkill")["PagiSkill03"].Dump(), R"({"2":0,"1":0})");
    EXPECT_TRUE(UserSkill->IsNowEquipSkill(4) && UserSkill->IsEquipAnySkill());
    EXPECT_FALSE(UserSkill->IsNowEquipSkill(3));
    UserSkill->SetSkillSlot(9);
    EXPECT_FALSE(UserSkill->IsNowEquipSkill(4) || UserSkill->IsEquipAnySkill());
}

TEST_F(Skills, EachLevelCostsTwoCopiesMore) {
    Hear("Level", UserSkill->HandleSkillLevelChange);
    UserSkill->AddSkill(50001, 4);
    UserSkill->AddSkill(4, 100);
    EXPECT_FALSE(UserSkill->LevelUpSkill(50001) || UserSkill->IsPossibleLevelUp(SkillType::Active));
    UserSkill->AddSkill(50001, 96);
    EXPECT_FALSE(UserSkill->IsAnySkillLevelUp());
    // Skill 50001 rises from level 1 to 4 for 5 + 7 + 9 = 21 of its 100 copies. The other 79 would
    // pay for more, but MaxLevel is 4. Quests count each level, while the Level event comes once
    // for the call.
    EXPECT_TRUE(UserSkill->LevelUpAllSkill(SkillType::Active));
    EXPECT_TRUE(UserSkill->IsAnySkillLevelUp());
    string counted = "AddQuestValue EnchantSkill 1, AddMission EnchantSkill 1, ";
    EXPECT_EQ(Heard(), counted + counted + counted + "Level");
    EXPECT_EQ(UserSkill->GetSkillCount(50001), 100 - 5 - 7 - 9);
    EXPECT_EQ(UserSkill->GetSkillLevel(4), 1);
    EXPECT_FALSE(UserSkill->LevelUpAllSkill(SkillType::Active));
    EXPECT_EQ(Heard(), "");
}

TEST_F(Skills, ACollectionFollowsItsLowestSkill) {
    auto& collection = Chart::PlayerSkillCollection->List()[0];
    EXPECT_FALSE(UserSkill->IsPossibleLevelUpCollect());
    UserSkill->SkillList = {{50001, 4}, {4, 3}};
    // The lower of the levels 4 and 3 allows three rises, and level 3 is worth 1 + 2 * 0.25 = 1.5.
    for (bool rises : {true, true, true, false}) EXPECT_EQ(UserSkill->LevelUpSkillCollect(collection), rises);
    EXPECT_TRUE(Heard().ends_with("AddQuestValue EnchantSkillCollect 1"));
    EXPECT_EQ(UserSkill->GetSkillCollectStatType(Define::StatType::HpRatio), 1.5f);
}

TEST_F(Skills, AnOfferingTakesAllItsCopiesOrNone) {
    UserSkill->SkillList = {{50001, 3, 50}, {2, 1, 4}, {4, 9, 50}, {3, 1, 9}};
    auto before = Snapshot();
    // Skill 50001 gives no copies because it is below its MaxLevel, and 4 is of grade A. Skills 2
    // and 3 have 4 + 9 = 13, too few for 14; an offering of 10 takes 4 and 6.
    EXPECT_FALSE(UserSkill->PraySkillPointUp("C", 7, 14));
    EXPECT_EQ(ChangesSince(before), "");
    EXPECT_TRUE(UserSkill->PraySkillPointUp("C", 7, 10));
    for (auto [skillID, copies] : Cases<int, int>{{50001, 50}, {2, 0}, {4, 50}, {3, 3}})
        EXPECT_EQ(UserSkill->GetSkillCount(skillID), copies);
    EXPECT_EQ(UserSkill->NowPrayPoint, 7);
}

TEST_F(Skills, APresetHoldsOneSpiritSkillOfAType) {
    // Each row builds on the slots the last one left. A skill drives out another of its type even
    // from another slot, slot 0 and skill 77 change nothing, and true is returned when PlusMonster
    // comes or goes.
    for (auto [slot, skillID, mustRestart, slots] : Cases<int, int, bool, IDs>{
             {1, 1, false, {1, 0, 0}},
             {2, 2, false, {0, 2, 0}},
             {3, 2, false, {0, 0, 2}},
             {1, 3, true, {3, 0, 2}},
             {0, 1, false, {3, 0, 2}},
             {1, 77, false, {3, 0, 2}},
             {1, 1, true, {1, 0, 0}},
         }) {
        EXPECT_EQ(UserSkill->SetPagiSkill(slot, skillID), mustRestart);
        EXPECT_EQ(Spirits(), slots);
    }
    EXPECT_EQ(UserSkill->GetEquipPagiSkillPerValue(PagiSkillType::PerDamage), 0.5f);
    EXPECT_FALSE(UserSkill->IsEquipPagiSkill(PagiSkillType::PlusMonster));
}

TEST_F(Skills, ChangingTheNumberOfMonstersRestartsTheStage) {
    UserSkill->SetPagiSkill(1, 3);
    // SetPagiSkill only returned the need to restart, so the first row hears nothing. Leaving
    // preset 0 loses the extra monsters and coming back restores them.
    for (auto [preset, restarts] : Cases<int, bool>{{0, false}, {1, true}, {2, false}, {5, false}, {0, true}}) {
        UserSkill->SetPagiSkillSlot(preset);
        EXPECT_EQ(Heard(), restarts ? "RestartNormalStage" : "") << preset;
    }
    EXPECT_EQ(UserSkill->GetEquipPagiSkillValue(PagiSkillType::PlusMonster), 2);
}

TEST_F(Skills, LockedSpiritSlotsAreEmptied) {
    UserSkill->PagiSkill = UserSkill->PagiSkill03 = {{1, 1}, {2, 3}, {3, 2}, {7, 2}};
    Fill(Chart::Pagi, "PagiStatID\n2");
    UserSkill->SetCheckPagiSlotSkill();
    EXPECT_EQ(Spirits(), (IDs{1, 3, 2}));

    Fill(Chart::Pagi, "PagiStatID,FirstSocketLevel,SecondSocketLevel,ThirdSocketLevel\n1,0,1,2");
    UserData->UpdateUserPagiStat(1);
    // At level 1 the sockets asking for 0 and 1 are open and the one asking for 2 is not.
    // PagiSkill03 is checked although another preset is in use, and slot 7, which has no socket,
    // ends at 0.
    UserSkill->SetCheckPagiSlotSkill();
    EXPECT_EQ(Spirits(), (IDs{1, 3, 0}));
    EXPECT_EQ(Write(UserSkill->PagiSkill03).Dump(), R"({"1":1,"2":3,"3":0,"7":0})");
}

}
