/*
 * Fills the player's records, takes a copy of them into UserPVPData with SetData, and compares
 * what the two sides add up to. Most sums have to agree for each stat type; runes, costumes and
 * buffs are checked against fixed numbers instead. The remaining tests settle what the copy shares
 * with the player's records after SetData, and whether it survives being stored, cleared by a
 * restart and loaded again.
 */
#include "records/pvp/UserPVPData.h"
#include "records/sums/Book.h"
#include "records/sums/BookRank.h"
#include "records/sums/BrotherEnchantAbil.h"
#include "records/sums/Costume.h"
#include "records/sums/DoGam.h"
#include "records/sums/HorseStat.h"
#include "records/sums/Pagi.h"
#include "records/sums/Partner.h"
#include "records/sums/RankEmperor.h"
#include "records/sums/SetItem.h"
#include "records/sums/Stat.h"
#include "tables/draws/DiceRandom.h"
#include "tables/equipment/CostumeUpgrade.h"
#include "tables/equipment/SoleStat.h"
#include "tests/records/Player.h"

namespace {

using Define::StatType;

// Two sums that are both zero would agree without proving anything, so the constructor puts
// entries into the records that the sums read.
class Snapshot : public Player {
protected:
    // Something of everything.
    Snapshot() {
        UserData->Level = 500;
        UserData->HorseRank = UserData->BookRank = 2;
        for (int id = 1; id <= 3; ++id) {
            UserData->HorseStatList.Add({id, 120});
            UserData->PagiStatList.Add({id, 9});
            UserData->RankStatList.Add({id, 3000});
        }
        UserData->DiceDict[0][0] = {.DiceNum = Chart::DiceRandom->List()[0].DiceRandomID, .DiceValue = 2};
        // All pieces of the first set are worn together, so that the set's own stat has a chance
        // to count.
        for (int piece : Chart::SetItem->List()[0].Pieces())
            UserEquipment->EquipmentList.Add({.ItemID = piece, .ItemLevel = 4, .ItemIsEquip = true, .ChowalLevel = 3});
        UserEquipment->ItemOptions.Add({.ItemNum = 1, .OptionID = 1, .OptionValue = 3});
        // Odd ids get 1 and even ids 0 in the fourth value, so the sums meet both kinds of entry.
        for (auto& row : Chart::Partner->List())
            UserPartner->PartnerList.Add({row.PartnerID, 5, 0, row.PartnerID % 2, 3, -1, true, 9});
        UserPartner->CountryEnchantLevels[1] = 4;
        UserServerData->EquipCostumeOption(11, 0);
        UserServerData->SetCostumeOption(11, {.ItemNum = 11, .OptionID = 1, .OptionValue = 5});
        UserSkill->SkillCollectLevel[1] = 2;
        UserSkill->ActiveSkillSlotDict[0][0] = 50001;
        UserSkill->SetPagiSkill(1, 1);
        // Has to come last: an entry added to the player's lists after this call is not in the
        // copy.
        UserPVPData->SetData(1234);
    }
};

TEST_F(Snapshot, AddsUpAsThePlayersRecordsDo) {
    auto& opponent = *UserPVPData;
    // Both results are dropped; the calls are made for their effect, ahead of the two lookups by
    // type in the loop.
    Chart::DoGam::GetNowOnDogamAbils();
    Chart::DoGam::GetNowOnPVPDogamAbils();
    // Walks the numbers below None, so a stat type placed after None would go unchecked.
    for (int number = 0; number < int(StatType::None); ++number) {
        auto type = StatType(number);
        SCOPED_TRACE(ToText(type));
// The comparison is exact, also for floats, so even a rounding difference between the two ways of
// adding shows up.
#define SAME(his, mine) EXPECT_EQ(his(type), mine(type))
        SAME(opponent.GetEquipEquipStat, UserEquipment->GetEquipEquipStat);
        SAME(opponent.GetGetEquipStat, UserEquipment->GetGetEquipStat);
        SAME(opponent.GetOptionStat, UserEquipment->GetOptionStat);
        SAME(opponent.GetDiceStat, UserData->GetDiceStat);
        SAME(opponent.GetCostumeOptionStat, UserServerData->GetCostumeOptionStat);
        SAME(opponent.GetSkillCollectStatType, UserSkill->GetSkillCollectStatType);
        SAME(UserPartner->GetPVPPartnerBrotherStatValue, UserPartner->GetPartnerBrotherStatValue);
        SAME(UserPartner->GetPVPStatAbilValueByStatType, UserPartner->GetStatAbilValueByStatType);
        SAME(Chart::BookRank::GetPVPStatValue, Chart::BookRank::GetStatValue);
        SAME(Chart::BrotherEnchantAbil::GetPVPStatValue, Chart::BrotherEnchantAbil::GetStatValue);
        SAME(Chart::DoGam::GetNowPVPDogamAbil, Chart::DoGam::GetNowDogamAbil);
        SAME(Chart::HorseStat::GetPVPStatValue, Chart::HorseStat::GetStatValue);
        SAME(Chart::Pagi::GetPVPStatValueByType, Chart::Pagi::GetStatValueByType);
        SAME(Chart::SetItem::GetPVPSetStatValue, Chart::SetItem::GetSetStatValue);
#undef SAME
    }
    EXPECT_EQ(opponent.GetEquipPagiSkillValue(Define::PagiSkillType::StageTime), 5);
    EXPECT_EQ(opponent.GetPartnerBatchAttack(), UserPartner->GetPartnerBatchAttack());
    EXPECT_EQ(opponent.GetPartnerHaveAbil(), UserPartner->GetPartnerHaveAbil());
    EXPECT_EQ(Chart::Partner::GetPVPRankUpAttackValue(), Chart::Partner::GetRankUpAttackValue());
    EXPECT_EQ(Chart::Stat::GetPVPStatValue(1, 5), Chart::Stat::GetStatValue(1, 5));
    EXPECT_EQ(Chart::RankEmperor::GetPVPNowLevelItem()->Level, Chart::RankEmperor::GetNowLevel());
}

TEST_F(Snapshot, HasRulesOfItsOwnForRunesCostumesAndBuffs) {
    Fill(Chart::SoleStat, "ItemID,StatType,StatValue,NeedLevel\n1,HpRatio,2,999");
    Fill(Chart::Costume, "CostumeID,GetAbilType01,GetAbilValue01\n11,HpRatio,10");
    Fill(Chart::CostumeUpgrade, "StatType,UpgradeAbilValue01\nHpRatio,3");
    UserEquipment->SoleRuneDatas = {{1, 1}, {77, 1}};
    UserServerData->CostumeList = {{11, 1, false, 1}};
    UserData->AttackAdsLevel = 3;
    // The constructor has already taken a copy, from before these runes and costumes, so it is
    // taken again.
    UserPVPData->SetData(1);
    // Rune 77 has no row in the filled table, and rune 1 still counts although its NeedLevel is
    // 999.
    EXPECT_EQ(UserPVPData->GetRuneStatValue(StatType::HpRatio), 3);
    // This is the costume row's own 10; the 3 that the upgrade row offers for the same stat is not
    // in it.
    EXPECT_EQ(Chart::Costume::GetPVPCostumeGetStatValue(StatType::HpRatio), 10);
    // An ads level of 3 gives 1.3, while GOLD, whose level is not set here, gives 0 and not 1.
    EXPECT_FLOAT_EQ(UserPVPData->GetAdsBuffAbilValue(AdsType::ATTACK), 1.3f);
    EXPECT_EQ(UserPVPData->GetAdsBuffAbilValue(AdsType::GOLD), 0);
}

TEST_F(Snapshot, SharesThePlayersEntriesButNotHisLists) {
    // Changes an entry that existed when the copy was taken, so both sides see level 6. The skill
    // added next is a new entry and stays unknown to the copy, yet the slot it is put in is seen.
    ++UserPartner->GetItem(1001)->PartnerLevel;
    UserSkill->AddSkill(50002, 1);
    UserSkill->ActiveSkillSlotDict[0][1] = 50002;
    UserSkill->SetSkillSlot(1);
    // Asking the copy for a horse stat that does not exist must not add one to the player's list
    // of 3.
    UserPVPData->GetHorseStatData(99);
    EXPECT_EQ(UserPartner->GetPVPItem(1001)->PartnerLevel, 6);
    EXPECT_FALSE(UserPVPData->GetSkill(50002));
    EXPECT_TRUE(UserPVPData->IsNowEquipSkill(50002));
    EXPECT_EQ(UserData->HorseStatList.size(), 3);

    // Ends the player's records while the copy lives on. The shared entries have to be kept alive
    // by the copy itself.
    GameDataList.Clear();
    EXPECT_EQ(UserPVPData->GetPartnerItem(1001)->PartnerLevel, 6) << "the player's records may end before it";
    EXPECT_TRUE(UserPVPData->IsNowEquipSkill(50001));
}

TEST_F(Snapshot, GoesToTheServiceAndComesBackTheSame) {
    EXPECT_FALSE(UserPVPData->IsChangedData());
    // The row is inserted first and its inDate handed back, so that the later Update has a stored
    // row to write to.
    UserPVPData->Inserted(Service::Insert("UserPVPData", UserPVPData->StartNew()).Blocking().body["inDate"].Text());
    // Changed after SetData and without telling the copy; the 7 read back at the end shows that
    // Update sends the shared dice as they are now.
    UserData->DiceDict[0][1].DiceValue = 7;
    UserPVPData->Update();
    Run(0.1f);
    // Taken before Restart, which empties the record, as the zero sum after it confirms.
    string sentRow = UserPVPData->GetParam().Dump();
    Restart();
    EXPECT_EQ(UserPVPData->GetNowTotalBatchCount() + UserPVPData->Level, 0);
    UserPVPData->Load(StoredRow("UserPVPData"));
    EXPECT_EQ(UserPVPData->GetParam().Dump(), sentRow);
    EXPECT_EQ(UserPVPData->DiceDict[1].DiceValue, 7);

    // A row with no columns of its own gives starting values, not those of the row loaded before:
    // level and combat 1, no costume as -1, no collected skills.
    UserPVPData->Load(Json::Record({{"inDate", "1"}, {"updatedAt", ""}}));
    EXPECT_EQ(std::tuple(UserPVPData->Level, UserPVPData->Combat, UserPVPData->CostumeEquipNum), std::tuple(1, 1, -1));
    EXPECT_TRUE(UserPVPData->GetPartnerItem(1001) && UserPVPData->SkillCollectLevel.empty());
}

}
