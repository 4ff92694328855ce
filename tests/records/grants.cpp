/*
 * Hands items to Rewards::Grant, by single id or as a list of ids and amounts, and checks both
 * sides of the result: the map it returns and the records it has changed. Some tests first replace
 * a table with a few rows through Fill, so that the expected amounts follow from those rows.
 */
#include "server/data/Item.h"
#include "tables/equipment/Costume.h"
#include "tests/records/Player.h"

namespace {

class Grants : public Player {};

TEST_F(Grants, TheyReachTheRecordThatHoldsThem) {
    for (int itemID : {5002, 5005, 2, 1001, 50002, 9500}) Rewards::Grant(itemID, 3);
    EXPECT_EQ(UserData->Jewel, 3);
    EXPECT_EQ(UserEquipment->EquipmentStone, 3);
    // The first copy is the owned entry itself and the count holds the spares, so three copies
    // leave 2.
    EXPECT_EQ(UserEquipment->GetItemCount(2), 2);
    EXPECT_EQ(UserPartner->GetItem(1001)->PartnerCount, 2);
    EXPECT_EQ(UserSkill->GetSkillCount(50002), 2);
    EXPECT_TRUE(UserData->IsAdsPurchase);

    auto granted = Rewards::Grant(5026, 100);
    float sum = 0;
    for (int itemID : {5022, 5023, 5024, 5025}) {
        EXPECT_EQ(granted[itemID], UserData->GetGoodCount(itemID));
        sum += granted[itemID];
    }
    EXPECT_EQ(sum, 100);
}

TEST_F(Grants, EveryItemOfTheGameLeavesItsMarkOnARecord) {
    for (auto& item : Chart::Item->List()) {
        // Marks pending changes as saved before each grant. Otherwise the first item's change
        // would satisfy the check for the items after it.
        for (auto& [title, table] : GameDataList)
            if (auto unsaved = table->Unsaved()) table->Saved(*unsaved);
        EXPECT_FALSE(Rewards::Grant(item.ItemID, 1).empty()) << item.ItemID;
        EXPECT_TRUE(Any(GameDataList, [](auto& entry) { return entry.second->IsChangedData(); })) << item.ItemID;
    }
    EXPECT_TRUE(Rewards::Grant(-7, 1).empty());
}

TEST_F(Grants, ABundleGivesEachOfItsGoodsAndACardOneOfItsPartners) {
    Fill(Chart::Item,
         "ItemID,ItemType,ArrayItem\n1001,Partner,0\n2001,Partner,0\n5002,Goods,0\n"
         "9001,Array,\"5002,5005,5042\"\n10006,PartnerRandom,\"1001,2001\"");
    auto granted = Rewards::Grant({{9001, 3}, {10006, 40}, {1001, 1}, {5002, 4}});
    // Jewel is good 5002: three from the bundles and four given directly.
    EXPECT_EQ(std::tuple(UserData->Jewel, UserEquipment->EquipmentStone, UserData->GetGoodCount(5042)),
              std::tuple(7, 3, 3));
    // The map lists a bundle under its own id, so 5002 shows the direct 4 and not 7. The 41
    // partners are forty cards and one direct copy.
    EXPECT_EQ(std::tuple(granted[9001], granted[5002], granted[1001] + granted[2001]), std::tuple(3, 4, 41));
    for (int partnerID : {1001, 2001}) EXPECT_EQ(UserPartner->GetItem(partnerID)->PartnerCount + 1, granted[partnerID]);
}

TEST_F(Grants, ACardThatNamesNobodyGivesNothingAndSaysSo) {
    Fill(Chart::Item, "ItemID,ItemType,ArrayItem\n10006,PartnerRandom,0");
    testing::internal::CaptureStderr();
    EXPECT_TRUE(Rewards::Grant(10006, 1).empty());
    EXPECT_TRUE(Contains(testing::internal::GetCapturedStderr(), "Item 10006"));
}

TEST_F(Grants, SpareCostumesBecomeFeathers) {
    Fill(Chart::Costume, "CostumeID,NeedCount\n30101,30");
    // One of the three copies is kept and two turn into 30 feathers each. A later copy is all
    // spare.
    EXPECT_EQ(Write(Rewards::Grant(30101, 3)).Dump(), R"({"5011":60.0,"30101":1.0})");
    EXPECT_EQ(Write(Rewards::Grant(30101, 1)).Dump(), R"({"5011":30.0})");
    EXPECT_EQ(UserData->GetGoodCount(5011), 90);
}

TEST_F(Grants, OnlyWhatIsNewRefreshesTheStats) {
    bool hasGrown = false;
    Above::Grown += {this, [&] { hasGrown = true; }};
    for (int itemID : {2, 1001, 30101})
        for (bool isNew : {true, false}) {
            Rewards::Grant(itemID, 1);
            // Reading the flag also clears it, so the second grant of the same id starts from
            // false.
            EXPECT_EQ(std::exchange(hasGrown, false), isNew) << itemID;
        }
}

}
