/*
 * Record tables go to the service and back here. RoundTrip inserts a starting row, lets the test's
 * lambda change the table, saves it, loads the stored row into a second object and compares the
 * two. Some tests also check the stored text it returns. The last test stays in memory and checks
 * what missions pay and exchanges cost.
 */
#include "records/dormant/EventTables.h"
#include "records/dormant/ItemInventory.h"
#include "records/dormant/QuestAchievement.h"
#include "records/dormant/UserTreasure.h"
#include "records/dormant/Weapons.h"
#include "tables/events/BlossomEventMission.h"
#include "tables/events/BlossomEventReward.h"
#include "tests/records/Player.h"

namespace {

namespace Tables = BackendData::GameData;

// On an account without rows: two of these tables bear the names of others.
class Dormant : public Online {
protected:
    Dormant() { LoadGameTables(); }

    // Answers the stored row.
    template <class Table> static string RoundTrip(void change(Table&)) {
        Table table, again;
        table.Inserted(Service::Insert(table.name, table.StartNew()).Blocking().body["inDate"].Text());
        change(table);
        EXPECT_TRUE(table.IsChangedData() && table.IsChangedLocalData) << table.name;
        EXPECT_TRUE(table.UpdateNoAsync().IsSuccess());
        // The row is loaded twice, since a Load that added to a list or map instead of replacing
        // it would show only the second time.
        for (int load = 0; load < 2; ++load) again.Load(Service::OwnRows(table.name).Blocking().Rows()[0]);
        EXPECT_EQ(again.GetParam().Dump(), table.GetParam().Dump());
        return again.GetParam().Remove("LastInitTime").Dump();
    }
};

TEST_F(Dormant, EachTableGoesToTheServiceAndComesBackTheSame) {
    EXPECT_EQ(RoundTrip<Tables::ItemInventory>([](auto& items) {
        items.AddItem(5001, 3);
        items.AddItem(5001, 3);
    }),
              R"({"ItemInventory":{"5001":6}})");
    // Treasure 8 was never added, so enchanting it must leave no entry.
    EXPECT_EQ(RoundTrip<Tables::UserTreasure>([](auto& treasures) {
        for (int count : {2, 1}) treasures.AddTreasure(7, count);
        for (int id : {7, 8}) treasures.EnchantTreasure(id);
    }),
              R"({"TreasureList":[{"TreasureLevel":1,"TreasureID":7,"TreasureCount":3}]})");
    // b takes place 1 from a and then moves to 2. One entry remains, because a is out and a weapon
    // has one place.
    EXPECT_EQ(RoundTrip<Tables::WeaponEquip::Manager>([](auto& places) {
        for (auto [before, place] :
             Cases<string, Tables::WeaponEquip::Item>{{"", {0, "a"}}, {"a", {1, "b"}}, {"", {2, "b"}}})
            places.ChangeEquip(place.Position, before, place.MyWeaponId);
    }),
              R"({"WeaponEquip":{"b":2}})");
    // Quest 4 has to come in by a loaded row, as setting an unknown one throws. That row keeps the
    // table's own inDate.
    EXPECT_EQ(RoundTrip<Tables::QuestAchievement::Manager>([](auto& quests) {
        EXPECT_EQ(ErrorOf([&] { quests.SetAchieve(4); }), "there is no QuestAchievement 4");
        quests.Load(Json::Parse(R"({"updatedAt":"","QuestAchievement":{"4":{"IsAchieve":false,"QuestId":4}}})")
                        .Set("inDate", quests.GetInDate()));
        quests.SetAchieve(4);
    }),
              R"({"QuestAchievement":{"4":{"IsAchieve":true,"QuestId":4}}})");
    // The new day sets mission 3 to 0 but keeps its key.
    EXPECT_EQ(RoundTrip<Tables::UserGuildEvent>([](auto& event) {
        event.AddEventMission(3, 2);
        event.RefreshOtherDay();
        event.AddEventMission(4, 1);
    }),
              R"({"EventMissionCounts":{"3":0,"4":1},"GetMissionRewards":{}})");
    RoundTrip<Tables::UserBlossomEvent>([](auto& event) { event.OpenPuzzleIndexNumber(7); });
    RoundTrip<Tables::UserDungeon>([](auto& dungeon) {
        dungeon.DungeonKeys[8001] = 2.5;
        dungeon.UpdateUserData(1, 1);
    });
    RoundTrip<Tables::WeaponInventory::Manager>([](auto& weapons) {
        weapons.GetWeapon(weapons.AddWeapon(2))->LevelUp();
        EXPECT_EQ(ErrorOf([&] { weapons.AddWeapon(9999); }), "there is no Equipment 9999");
        // ASSERT_EQ leaves the lambda when it fails, so begin()[1] is not reached with fewer
        // entries. The refused 9999 must have added nothing.
        ASSERT_EQ(weapons.Dictionary().size(), 2) << "both were added in one millisecond";
        auto& second = weapons.Dictionary().begin()[1].second;
        EXPECT_EQ(second.WeaponLevel, 2);
        EXPECT_EQ(second.GetCurrentWeaponStat().UpgradePrice, Chart::Equipment->GetItem(2)->Price);
    });
}

using Blossoms = Player;

TEST_F(Blossoms, MissionsPayInTheEventsItemAndNoExchangeIsFree) {
    Fill(Chart::BlossomEventMission,
         "MissionID,RewardItem\n"
         R"(1,"[{""Type"":""Item"",""Id"":5002,""Count"":9}]")");
    Fill(Chart::BlossomEventReward, "RewardID,RewardItemNum,RewardItemCount,NeedItemCount\n1,5002,100,4");
    Tables::UserBlossomEvent event;
    event.AddEventGetMissionCount(1);
    EXPECT_EQ(std::pair(event.EventItemCount, UserData->Jewel), std::pair(9, int64_t(0)));
    // Each exchange costs 4 of the 9 items. Three would cost 12, and 4 * 2^30 is 2^32, which wraps
    // to 0 in 32 bits and would look free. Only the last count goes through: it takes 8 and pays 2
    // * 100.
    for (int count : {3, 0, -1, 1 << 30, 2}) event.AddEventGetRewardCount(1, count);
    EXPECT_EQ(std::tuple(event.EventItemCount, UserData->Jewel, event.GetEventItemExchangeCount(1)),
              std::tuple(1, 200, 2));
}

}
