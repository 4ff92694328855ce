#include "server/data/ChartRegistry.h"
#include "server/data/ConstValue.h"
#include "server/data/Expression.h"
#include "server/data/Item.h"
#include "tables/draws/DiceRandom.h"
#include "tables/draws/TreasureEnchant.h"
#include "tables/draws/TreasureRandom.h"
#include "tables/dungeons/DG01.h"
#include "tables/equipment/Costume.h"
#include "tables/events/BlossomEvent.h"
#include "tables/growth/HorseRank.h"
#include "tables/growth/Pagi.h"
#include "tables/growth/Rank.h"
#include "tables/partners/Appointment.h"
#include "tables/partners/Partner.h"
#include "tables/quests/Quest.h"
#include "tables/shop/Reward.h"
#include "tables/shop/Shop.h"
#include "tests/tables/Tables.h"

using Define::StatType;

static string FaultOf(const auto& table, string_view csv) {
    return ErrorOf([&] { Fill(table, csv); });
}

TEST_F(Tables, AreFetchedInTheirOrderUnderTheServicesNames) {
    auto& tables = Chart::Fetched();
    ASSERT_EQ(tables.size(), 79);
    const std::pair<int, string> places[] = {
        {0, "Equipment"},       {9, "ShopData"},     {17, "SkillSpawnRandom"},    {19, "MakePartnerRandom"},
        {58, "TrainingSchool"}, {59, "RewardChart"}, {67, "CosutmeOptionRandom"}, {78, "ConstValue"}};
    for (auto& [place, name] : places) EXPECT_EQ(tables[place]->GetChartFileName(), name);
}

TEST_F(Tables, TheTreasuresAreNeverFetchedButCanBeFilled) {
    EXPECT_FALSE(Chart::TreasureRandom->GetTreasureItem(1));
    EXPECT_FALSE(Chart::TreasureEnchant->GetEnchantItem(1));
    Fill(Chart::TreasureEnchant, "Level,Success,Destroy\n1,70,30");
    EXPECT_EQ(Chart::TreasureEnchant->GetEnchantItem(1)->Success, 70);
    EXPECT_EQ(ErrorOf([] { Fill(Chart::TreasureEnchant, "Level\n1\n1"); }),
              "TreasureEnchant, row 2: Level: '1' is in row 1 already");
}

TEST_F(Tables, AFolderIsLoadedAsFarAsItIsSound) {
    Files::Write(folder + "/ConstValue.csv", "StringName,Value\nCONST_SAVE_TIME,900\n");
    Files::Write(folder + "/Expression.csv", "ExpressionType,A,B,C\nLevelExp,1,x,3\n");
    auto faults = LoadCharts(folder);
    EXPECT_EQ(faults.size(), 78);
    EXPECT_TRUE(Contains(faults[0], "Equipment.csv"));
    EXPECT_TRUE(Any(faults, [](auto& fault) { return fault == "Expression, row 1: B: 'x' is no number"; }));
    EXPECT_EQ(Chart::ConstValue->GetValue(Const::CONST_SAVE_TIME), 900);
}

TEST_F(Tables, ALoadReplacesAllRowsOrNone) {
    Fill(Chart::Rank, "RankID,RankName\n2,b\n1,a");
    EXPECT_EQ(FaultOf(Chart::Rank, "RankID\n7\n8x"), "Rank, row 2: RankID: '8x' is no whole number");
    EXPECT_EQ(FaultOf(Chart::Rank, "RankID\n7\n8\n7"), "Rank, row 3: RankID: '7' is in row 1 already");
    EXPECT_EQ(ErrorOf([] { Chart::Rank->LoadChartDataTemplate(Json::Record()); }),
              "Rank: the table is no list of rows");
    EXPECT_EQ(Chart::Rank->List().size(), 2);
    EXPECT_EQ(Chart::Rank->GetItem(1)->RankName, "a");
    EXPECT_EQ(Chart::Rank->GetLastItem(), 2);
    EXPECT_FALSE(Chart::Rank->GetItem(7));

    Fill(Chart::Rank, "RankID,RankName\n7,c");
    EXPECT_EQ(Chart::Rank->GetItem(7)->RankName, "c");
    EXPECT_EQ(ErrorOf([] { *Chart::Rank->GetItem(1); }), "there is no Rank 1");
}

TEST_F(Tables, OfTwoRowsWithOneKeyTheTableSaysWhichAnswers) {
    Fill(Chart::ConstValue, "StringName,Value\nB,1\nA,2\nB,3");
    EXPECT_EQ(Chart::ConstValue->GetValue({"B"}), 1);
    EXPECT_EQ(Chart::ConstValue->GetValue({"b"}, -5), -5);
    EXPECT_EQ(Chart::ConstValue->List().size(), 3);

    Fill(Chart::Costume, "CostumeID,CostumeName,GetAbilValue01\n5,early,1\n5,late,2");
    EXPECT_EQ(Chart::Costume->GetItem(5)->CostumeName, "late");
    EXPECT_EQ(Chart::Costume->GetCostumeEnchantAbil(5, 0), 1);
}

TEST_F(Tables, ABadCellIsNamedWithTableRowColumnAndValue) {
    const std::pair<string, string> cases[] = {
        {FaultOf(Chart::Item, "ItemID,ArrayItem\n1,"), "Item, row 1: ArrayItem: '' is no whole number"},
        {FaultOf(Chart::Item, "ItemType\ngoods"), "Item, row 1: ItemType: 'goods' is no ItemType"},
        {FaultOf(Chart::Item, "IsGetReward\n1"), "Item, row 1: IsGetReward: '1' is neither true nor false"},
        {FaultOf(Chart::Expression, "ExpressionType\nGetExp\nGetExp"),
         "Expression, row 2: ExpressionType: 'GetExp' is in row 1 already"},
        {FaultOf(Chart::Partner, "CountryType\nWee"), "Partner, row 1: CountryType: 'Wee' is no whole number"},
        {FaultOf(Chart::DiceRandom, "Percent\n5%"), "DiceRandom, row 1: Percent: '5%' is no number"},
        {FaultOf(Chart::ConstValue, "Value\nnan"), "ConstValue, row 1: Value: 'nan' is no number"},
        {FaultOf(Chart::Expression, "A\ninf"), "Expression, row 1: A: 'inf' is no number"},
        {FaultOf(Chart::HorseRank, "BodySort\nlow"), "HorseRank, row 1: BodySort: 'low' is no whole number"},
        {FaultOf(Chart::Shop, "Components,ComponentsCount\n\"1,2\",5"),
         "ShopData, row 1: ComponentsCount: '5' has fewer than 2 entries"},
        {FaultOf(Chart::DG01, "DropItemList,DropItemBaseCounts\n\"1,2\",\"1,2\""),
         "DG01, row 1: DropItemPlusCounts: '0' has fewer than 2 entries"},
        {FaultOf(Chart::Reward, "ItemCount,1\n1,5002"), "RewardChart, row 1: 1: '5002' is not an item and its count"},
        {FaultOf(Chart::BlossomEvent, "StartDate\nsoon"),
         "BlossomEvent, row 1: StartDate: 'soon' is neither a date nor None"},
        {ErrorOf([] { Chart::Appointment->LoadChartDataTemplate(Csv::Parse("ItemID,Name,NeedRank\n1,a,0")); }),
         "Appointment, row 1: NeedRannge: there is no NeedRannge"},
    };
    for (auto& [fault, expected] : cases) EXPECT_EQ(fault, expected);
}

TEST_F(Tables, AnOptionalColumnMayBeMissingOrEmpty) {
    Fill(Chart::HorseRank, "RankID,BodySort\n0,\n1,3");
    EXPECT_EQ(Chart::HorseRank->GetItem(0)->BodySort, -7);
    EXPECT_EQ(Chart::HorseRank->GetItem(1)->BodySort, 3);
    EXPECT_EQ(Chart::HorseRank->GetItem(1)->AccSort, -1);

    Fill(Chart::Pagi, "PagiStatID,StatType\n1,Luck");
    EXPECT_EQ(Chart::Pagi->GetItem(1)->StatType, StatType::None);
    EXPECT_EQ(Chart::Pagi->GetItem(1)->FourSocketLevel, std::numeric_limits<int>::max());
}

TEST_F(Tables, ABundleLeavesOutItsZeros) {
    Fill(Chart::Item, "ItemID,ArrayItem\n1,0\n2,\"5001,0,5002\"");
    EXPECT_TRUE(Chart::Item->GetItem(1)->ArrayItem.empty());
    EXPECT_EQ(Chart::Item->GetItem(2)->ArrayItem, (vector{5001, 5002}));
}

TEST_F(Tables, AQuestsRewardsAreAListInOneCell) {
    Fill(Chart::Quest, R"(QuestID,RewardItem
1,
2,[]
3,"[{""Type"":""Item"",""Id"":5002,""Count"":""1.5""},{""Type"":""Weapon"",""Id"":""7"",""Count"":1}]")");
    EXPECT_TRUE(Chart::Quest->GetItem(1)->RewardItem.empty());
    EXPECT_TRUE(Chart::Quest->GetItem(2)->RewardItem.empty());
    auto& rewards = Chart::Quest->GetItem(3)->RewardItem;
    ASSERT_EQ(rewards.size(), 2);
    EXPECT_EQ(rewards[0].Count, 1.5f);
    EXPECT_EQ(rewards[1].Id, 7);
    EXPECT_EQ(rewards[1].RewardItemType, Define::RewardItemType::Weapon);

    const std::pair<string, string> cases[] = {
        {"QuestID,QuestType,QuestRepeatType\n7,Nap,Never", "Q7 - 지정되지 않은 QuestType 입니다.\nQuestType: 'Nap'"},
        {"QuestID,QuestRepeatType\n7,Never", "Q7 - 지정되지 않은 QuestRepeatTypeEnum 입니다."},
        {"QuestID,RewardItem\n7,5002", "Q7 - RewardItem 파싱 도중 에러가 발생했습니다.\nRewardItem: '5002'"},
        {"QuestID,RewardItem\n7,\"[{\"\"Type\"\":\"\"Pet\"\"}]\"", "Type: 지정되지 않은 RewardItemType 입니다."},
    };
    for (auto& [csv, part] : cases) EXPECT_PRED2(Contains, FaultOf(Chart::Quest, csv), part);
}

TEST_F(Tables, OnlySomeKnowAnEnumerationsMemberByItsNumber) {
    EXPECT_EQ(FaultOf(Chart::Item, "ItemID,ItemType\n1,0"), "Item, row 1: ItemType: '0' is no ItemType");
    EXPECT_EQ(FaultOf(Chart::Pagi, "PagiStatID,StatType\n1,1"), "");
    EXPECT_EQ(Chart::Pagi->GetItem(1)->StatType, StatType(1));
}

TEST_F(Tables, APictureIsKeptOnceItIsFound) {
    Map<string, Sprite> images;
    EXPECT_FALSE(Chart::Item->AddOrGetImageDictionary(images, "", "nothing"));
    EXPECT_TRUE(images.empty());
    images["known"] = {"5001"};
    EXPECT_EQ(Chart::Item->AddOrGetImageDictionary(images, "", "known"), Sprite{"5001"});
}

TEST_F(Tables, ASweepOfTheFirstDungeonCapsOnlyDiamonds) {
    Fill(Chart::DG01,
         "DropItemList,DropItemBaseCounts,DropItemPlusCounts\n"
         R"("5002,5006","10,10","5,5")");
    EXPECT_EQ(Write(Chart::DG01->GetSweepReward(300)).Dump(),
              Write(Map<int, float>{{5002, 1000}, {5006, 1510}}).Dump());
}
