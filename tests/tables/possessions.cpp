#include "tables/equipment/Costume.h"
#include "tables/equipment/CostumeUpgrade.h"
#include "tables/equipment/Dragon.h"
#include "tables/equipment/EquipmentChowal.h"
#include "tables/guild/GuildSkill.h"
#include "tables/partners/BrotherEnchantAbil.h"
#include "tables/partners/Grade.h"
#include "tables/partners/PartnerAbil.h"
#include "tables/partners/PartnerCost.h"
#include "tests/tables/Tables.h"

using enum Define::StatType;

TEST_F(Tables, AwakeningHasFourStepsAndARowOfItsOwnForGradeZ) {
    Fill(Chart::EquipmentChowal,
         "ChowalID,EquipmentType,Grade,NeedChowalCount02,NeedChowalCount03,NeedChowalCount04,"
         "NeedChowalCount05,UpAbilValue02,UpAbilValue03,UpAbilValue04,UpAbilValue05\n"
         "1,Ring,,1,2,4,8,1.5,0.5,1,2\n2,Ring,Z,0,0,0,0,0,0,0,0");
    auto& table = *Chart::EquipmentChowal;
    auto ring = Define::EnumEquipmentType::Ring;
    EXPECT_FALSE(table.GetItemOf(ring, 435));
    EXPECT_EQ(table.GetItemOf(ring, 440)->ChowalID, 2);
    EXPECT_EQ(table.GetItemOf(ring, 440)->GetMultiplier(3), 1);
    const struct {
        int level, need, spent;
        float multiplier;
    } cases[] = {{0, -1, 0, 1}, {1, 1, 0, 1}, {2, 2, 1, 1.5}, {3, 4, 3, 2}, {4, 8, 7, 3}, {5, -1, 15, 5}};
    for (auto [level, need, spent, multiplier] : cases) {
        auto item = table.GetItemOf(ring, 436);
        EXPECT_EQ(item->GetNeedCount(level).value_or(-1), need) << level;
        EXPECT_EQ(item->GetSpentCount(level), spent) << level;
        EXPECT_EQ(item->GetMultiplier(level), multiplier) << level;
    }
}

TEST_F(Tables, ACostumesSlotsOpenWithItsLevel) {
    Fill(Chart::Costume,
         "CostumeID,IsRankItem,GetAbilType01,GetAbilValue01,PlusAbilValue01,Abil01Open,GetAbilType06,"
         "GetAbilValue06,PlusAbilValue06,Abil06Open\n"
         "1,False,HpRatio,10,1,1,HpRatio,100,5,20\n2,True,HpRatio,10,1,1,,,,");
    auto& table = *Chart::Costume;
    for (auto [level, value] : {std::pair{19, 28}, {20, 129}, {22, 141}})
        EXPECT_EQ(table.GetItem(1)->GetStatValue(HpRatio, level), value);
    EXPECT_EQ(table.GetItem(2)->GetStatValue(HpRatio, 5), 0);
    EXPECT_EQ(table.GetCostumeEnchantAbil(1, 5, 3), 100);
    EXPECT_EQ(table.GetCostumeEnchantAbilType(1, 6), None);
    EXPECT_EQ(table.GetCostumeEnchantAbilType(3, 0), None);
    EXPECT_EQ(table.GetUnlockAbilLevels(1), (vector{1, 0, 0, 0, 0, 20}));
}

TEST_F(Tables, CostumeAwakeningCostsWhatTheFirstRowSays) {
    auto& table = *Chart::CostumeUpgrade;
    EXPECT_EQ(table.GetFail(1), 100);
    Fill(Chart::CostumeUpgrade,
         "StatID,StatType,UpgradeAbilValue01,UpgradePer03,UpgradeNeed0102,UpgradeNeed0202\n"
         "2,HpRatio,1.5,30,7,8\n1,StunPer,2,90,1,1");
    EXPECT_EQ(table.GetFail(3), 70);
    EXPECT_EQ(table.GetNeedValue01(2), 7);
    EXPECT_EQ(table.GetNeedValue02(2), 8);
    EXPECT_EQ(table.GetNeedValue01(0), std::numeric_limits<float>::max());
    for (auto [step, multiplier] : {std::pair{0, 1}, {1, 2}, {2, 0}, {4, 1}})
        EXPECT_EQ(table.GetStatValue(StunPer, step), multiplier);
    EXPECT_EQ(table.GetStatValue(MoveSpeed, 2), 1);
}

TEST_F(Tables, ADragonsAbilitiesCountFromTheirStep) {
    Fill(Chart::Dragon,
         "DragonType,Step,MaxLevel,LevelNeedCount,AbilType01,AbilValue01,AbilType02,AbilValue02\n"
         "Water,2,9,9,FireAddAtk,9,None,0\nFire,1,0,1,None,0,None,0\nFire,2,50,2,FireAddAtk,1,None,0\n"
         "Fire,3,80,3,FireAddAtk,7,FireAtkRatio,10\nFire,4,99,4,FireAtkDefAmpli,100,None,0");
    auto fire = Define::DragonType::Fire;
    auto& table = *Chart::Dragon;
    EXPECT_EQ(table.StatValueAt(fire, FireAddAtk, 3, 55), 55);
    EXPECT_EQ(table.StatValueAt(fire, FireAtkRatio, 3, 55), 50);
    EXPECT_EQ(table.StatValueAt(fire, FireAtkRatio, 2, 55), 0);
    EXPECT_EQ(table.StatValueAt(fire, FireAtkDefAmpli, 4, 82), 200);
    EXPECT_EQ(table.GetLevelUpCost(fire, 2, 10), 20);
    EXPECT_EQ(table.GetLevelUpCost(fire, 4, 82), 2 * 50 + 3 * 80 + 4 * 82);
}

TEST_F(Tables, ABondStageIsReachedAtExactlyItsLevel) {
    Fill(Chart::BrotherEnchantAbil,
         "StatID,PartnerCountryType,Level,NeedLevel,MaxLevel\n1,Wee,1,1,1\n2,Oh,1,5,2\n3,Oh,2,10,2");
    auto oh = Define::PartnerCountryType::Oh;
    auto& table = *Chart::BrotherEnchantAbil;
    EXPECT_EQ(table.GetNowLevel(4, oh), 0);
    EXPECT_EQ(table.GetNowLevel(5, oh), 1);
    EXPECT_EQ(table.GetNextItem(5, oh)->StatID, 3);
    EXPECT_FALSE(table.GetNextItem(10, oh));
    EXPECT_EQ(table.GetMaxItem(oh)->StatID, 3);
}

TEST_F(Tables, DeploymentTiersAddUp) {
    Fill(Chart::PartnerCost, "AbilID,BatchNeedCost,BatchAbil\n1,10,1\n2,20,2\n3,30,3");
    for (auto [points, bonus] : {std::pair{9, 0}, {25, 3}, {30, 6}})
        EXPECT_EQ(Chart::PartnerCost->GetBatchAbil(points), bonus);
}

TEST(Grades, AnUnknownOneIsBelowAll) {
    using Ability = Chart::PartnerAbil::Item;
    EXPECT_EQ(Chart::CompareTo(Ability{.Grade = "S"}, Ability{.Grade = "A"}), 1);
    EXPECT_EQ(Chart::CompareTo(Ability{.Grade = "SS"}, "SS"), 0);
    EXPECT_EQ(Chart::CompareTo(Ability{.Grade = "?"}, "D"), -1);
    EXPECT_EQ(Chart::CompareTo(Ability{.Grade = "S"}, 7), 0);
}

TEST_F(Tables, AGuildSkillNeedsAllSkillsBeforeIt) {
    Fill(Chart::GuildSkill, "SkillID,NeedIDs,NeedLevel\n1,0,0\n3,\"1,2\",2");
    Map<int, int> levels = {{1, 2}};
    EXPECT_TRUE(Chart::GuildSkill->IsAbleSkillLevelUp(1, &levels));
    EXPECT_FALSE(Chart::GuildSkill->IsAbleSkillLevelUp(1, nullptr));
    EXPECT_FALSE(Chart::GuildSkill->IsAbleSkillLevelUp(3, &levels));
    levels[2] = 2;
    EXPECT_TRUE(Chart::GuildSkill->IsAbleSkillLevelUp(3, &levels));
}
