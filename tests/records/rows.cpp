/*
 * Checks how a player's data tables are written as JSON rows, read back, and kept from being saved
 * at the wrong moment. Rows leave a table through GetParam, StartNew, Unsaved or GetRankParam and
 * enter it through Load; local files enter through SetLocalDataToLocal. The tables are shared
 * globals: CreateGameData puts tables without a loaded row in their place, and Restart reads them
 * from the service again. The expected dates hold only while the fixture's clock starts at noon on
 * 6 January 2027.
 */
#include "records/NewDay.h"
#include "server/data/LocalForm.h"
#include "services/SaveFile.h"
#include "tests/records/Player.h"

namespace {

using BackendData::GameData::SkillData;

class StoredRows : public Player {
protected:
    // Joins the member names in the order the row holds them, so a comparison fails on a moved
    // column as well as on a missing one. {"a":1,"b":2} gives "a b".
    static string Columns(const Json& row) {
        string names;
        for (auto& [name, value] : row.Members()) names += (names.empty() ? "" : " ") + name;
        return names;
    }
    // Searches by stored name, so the variable UserFamiliyEvent is found as UserFamilyEvent. The
    // name has to be one that GameDataList holds.
    static BackendData::Base::GameData& Table(string_view name) {
        return *std::ranges::find_if(GameDataList, [=](auto& entry) { return entry.second->name == name; })->second;
    }
};

TEST_F(StoredRows, ANewProfile) {
    Json row = UserData->GetParam();
    EXPECT_EQ(Columns(row),
              "Level Rank HorseRank BookRank Money Crystal Dice Jewel Honor Exp ClearStage NowStage CreateTime "
              "LastLoginTime LevelUpStatList AttackAdsLevel HpAdsLevel GoldAdsLevel ExpAdsLevel AttackAdsCount "
              "HpAdsCount GoldAdsCount ExpAdsCount AttackAdsKillCount HpAdsKillCount GoldAdsKillCount ExpAdsKillCount "
              "AttackAdsOnTime HpAdsOnTime GoldAdsOnTime ExpAdsOnTime IsAdsPurchase DungeonClearLevel "
              "DungeonAdsSweepCount DungeonClearCount GoodsDicts FlagNum FlagMarkNum FlagChangeTime DiceDict "
              "NowDiceSlotNum");
    // Values are compared as text because the form matters too: the same noon is written year
    // first in CreateTime and month first in LastLoginTime, and a floating zero keeps its ".0".
    // Rank and ClearStage start at 0 here, though a stored row that lacks them is read as 1.
    for (auto [column, value] : Cases<string, string>{
             {"Level", "1"},
             {"Rank", "0"},
             {"ClearStage", "0"},
             {"NowStage", "1"},
             {"CreateTime", "2027-01-06 12:00:00"},
             {"LastLoginTime", "01/06/2027 12:00:00"},
             {"HpAdsOnTime", "1/1/0001 12:00:00 AM"},
             {"LevelUpStatList", R"([{"StatID":1,"StatLevel":0},{"StatID":2,"StatLevel":0}])"},
             {"DungeonAdsSweepCount", R"({"DG01":0,"DG03":0})"},
             {"GoodsDicts", R"({"5001":0.0})"},
         })
        EXPECT_EQ(row[column].Text(), value) << column;
    EXPECT_EQ(Columns(row["DiceDict"]), "0 1 2 3 4");
    EXPECT_EQ(row["DiceDict"]["4"][6].Dump(), R"({"DiceNum":0,"Grade":"D","IsLock":false,"DiceValue":0.0})");
}

TEST_F(StoredRows, NewEquipmentPartnersAndSkills) {
    // Comparing the whole dump fixes the number types as well: EquipmentStone is floating and
    // prints 0.0, while ItemCount is whole and prints 0.
    EXPECT_EQ(UserEquipment->GetParam().Dump(),
              R"({"EquipmentList":[{"ItemID":1,"ItemLevel":1,"ItemCount":0,"ItemIsEquip":true,"ChowalLevel":0}],)"
              R"("WeaponSpawnLevel":1,"AmulletSpawnLevel":1,"RingSpawnLevel":1,"BraceletSpawnLevel":0,)"
              R"("WeaponSpawnCount":0,"AmulletSpawnCount":0,"RingSpawnCount":0,"BraceletSpawnCount":1,)"
              R"("GetWeaponRewardLevel":0,"GetAmulletSpawnLevel":0,"GetRingSpawnLevel":0,"GetBraceletSpawnLevel":0,)"
              R"("EquipmentStone":0.0,"ItemOptions":[],"SoleRuneDatas":[]})");
    string presets = R"({"0":[0,0,0,0],"1":[0,0,0,0],"2":[0,0,0,0],"3":[0,0,0,0],"4":[0,0,0,0]})";
    EXPECT_EQ(UserSkill->GetParam().Dump(),
              R"({"NowSkillSlot":0,"SkillList":[{"SkillID":50001,"SkillLevel":1,"SkillCount":0}],)"
              R"("ActiveSkillSlotDict":)" +
                  presets + R"(,"PassiveSkillSlotDict":)" + presets +
                  R"(,"SkillCollectLevel":{},"PagiSkill":{},"NowPrayPoint":0,"NowPagiSkillSlot":0,"PagiSkill02":{},)"
                  R"("PagiSkill03":{}})");
    EXPECT_EQ(
        Columns(UserPartner->GetParam()),
        "PartnerList AppointPartnerList WeePartnerKillCount ChokPartnerKillCount OhPartnerKillCount "
        "GunPartnerKillCount PartnerSpawnCount PartnerSpawnLevel WeeFriendlyLevel OhFriendlyLevel "
        "ChokFriendlyLevel GunFriendlyLevel WeeDungeon ChokDungeon OhDungeon GunDungeon WeePartnerFailFusionCount "
        "WeePartnerFailRewardCount ChokPartnerFailFusionCount ChokPartnerFailRewardCount OhPartnerFailFusionCount "
        "OhPartnerFailRewardCount GunPartnerFailFusionCount GunPartnerFailRewardCount CountryEnchantLevels");
    ExpectToSurviveRestart();
}

TEST_F(StoredRows, NewAccountQuestsRewardsAndEvents) {
    string tables;
    for (auto& [title, table] : GameDataList) tables += table->name + " ";
    EXPECT_EQ(tables,
              "UserServerData UserData UserEquipment UserPartner UserQuest UserSkill UserReward UserFamilyEvent ");

    // StartNew is asked of tables that have loaded no row. FirstPushAlarm must be set before the
    // call, because the new row takes its IsPushAlarm from it.
    CreateGameData();
    UserServerData->FirstPushAlarm = true;
    Json account = UserServerData->StartNew();
    UserServerData->FirstPushAlarm = false;
    EXPECT_EQ(account["DeviceID"].Text(), Device::Id());
    // DeviceID depends on the device, so it is compared on its own above and taken out before the
    // rest is held against fixed text.
    EXPECT_EQ(account.Remove("DeviceID").Dump(),
              R"({"LastSaveTime":"1/6/2027 12:00:00 PM","LastLogTime":"0001-01-01 00:00:00","IsPushAlarm":true,)"
              R"("IsForceLoadData":false,"GuildExitTime":"0001-01-01 00:00:00","GuildDG01Time":"0001-01-01 00:00:00",)"
              R"("GuildContents":{},"IsEndFirstScene":false,"CostumeEquipNum":0,"CostumeList":[],"CostumeOptions":[],)"
              R"("CostumeOptionDict":{},"NowCostumeSlotNum":0,"DragonDatas":[]})");
    EXPECT_EQ(UserQuest->StartNew().Dump(),
              R"({"QuestID":1,"NextQuestID":2,"QuestNowStep":0,"MissionList":[],"DailyTotalMissionDone":false,)"
              R"("DailyTotalMissionAdsIsDone":false,"EquipSearchQuestList":[],"PartnerSearchQuestList":[],)"
              R"("EquipSearchQuestCompleteCount":0,"PartnerSearchQuestCompleteCount":0})");
    EXPECT_EQ(UserReward->StartNew().Dump(),
              R"({"ShopPurchaseDict":{},"PassPurchaseList":[],"AcheivementsRewardList":[],"RewardSteps":{},)"
              R"("LastRewardGetTimes":{},"LastInitTime":"1/6/2027 12:00:00 PM","TotalRoulleteCount":0,)"
              R"("AppendRoulleteCount":0,"TodayRoulletCount":0,"AdsContentCount":{},"MakeItemDict":{},)"
              R"("IsFirstGetPurchase":false,"IsGetNewbieReward":false,"NewbieSecond":0.0,"DGStepRewardList":[],)"
              R"("NewbieRewardList":[],"HotTimeEndTime":"0001-01-01 00:00:00","HotdealLists":{},"TotalAdminCount":0,)"
              R"("StoreReceipts":[],"OwedMail":{},"OwedCoupons":[]})");
    EXPECT_EQ(Columns(UserFamiliyEvent->StartNew()),
              "ExchangeRewardCount EventMissionCounts GetMissionRewards PartnerEventGetRewards PartnerSpawnCount "
              "PartnerEventSpawnEventNum PuzzleEventRewards PuzzleEventOpenNumRewards ExchangeEventNum PuzzleEventNum "
              "PuzzleTicketCount BingoEventNum BingoTicketCount GetBingoRewardCount BingoEventOpenNumRewards "
              "EventItemCount RoulletEventNum AppendRoulletCount GetRoulletRewardCount TodayRoulletCount LastInitTime");
}

// Each case changes or removes one column of a readable row, loads it and compares what GetParam
// would write back. A missing column does not always get a new player's value: CostumeEquipNum
// becomes -1 instead of 0, and NewbieSecond 1000.0 instead of 0.0. A missing EquipmentList brings
// back the starting item, while an empty one stays empty.
TEST_F(StoredRows, OldFormsAreRead) {
    // Text puts this into each {0} of the skill slot case below. There the stored [7] is filled up
    // to four slots, and presets 0, 2, 3 and 4 are added behind the stored 1.
    string four = "[0,0,0,0]";
    // The third value is JSON text, so true is a boolean and "TRUE" in quotes a text. The big
    // numbers catch a detour through floating point: 9007199254740993 is 2^53 + 1, which a double
    // cannot hold, and 16777217 is 2^24 + 1, too fine for a float. "12.9" loses its fraction, and
    // the key "2" of DungeonClearCount is an enum's number that comes back as its name, DG03.
    for (auto [table, column, stored, read] : Cases<string, string, string, string>{
             // An empty text leaves the column out.
             {"UserData", "Rank", "", "1"},
             {"UserData", "ClearStage", "", "1"},
             {"UserData", "DiceDict", "", "{}"},
             {"UserData", "Jewel", R"("9007199254740993")", "9007199254740993"},
             {"UserData", "IsAdsPurchase", R"("TRUE")", "true"},
             {"UserData", "DungeonClearCount", "true", "{}"},
             {"UserData", "DungeonClearCount", R"("TRUE")", "{}"},
             {"UserData", "DungeonClearCount", R"("")", "{}"},
             {"UserData", "DungeonClearCount", R"({"2":7})", R"({"DG03":7})"},
             {"UserData", "CreateTime", R"("2024-01-31 오후 3:04:05")", R"("2024-01-31 오후 3:04:05")"},
             {"UserPartner", "WeePartnerKillCount", "9007199254740993", "9007199254740993"},
             {"UserPartner", "GunPartnerKillCount", R"("12.9")", "12"},
             {"UserPartner", "OhPartnerKillCount", R"("1.6777217E+07")", "16777217"},
             {"UserPartner", "PartnerList", R"([{"PartnerID":1001,"Other":1}])",
              R"([{"PartnerID":1001,"PartnerLevel":0,"PartnerCount":0,"PartnerBatchNum":0,"PartnerRankUpNum":0,)"
              R"("PartnerQuestSlotNum":-1,"PartnerEquipBrother":false,"PartnerBrotherLevel":0,)"
              R"("PartnerBrotherStats":[]}])"},
             {"UserServerData", "CostumeEquipNum", "", "-1"},
             {"UserServerData", "LastSaveTime", "", R"("2027-01-06 12:00:00")"},
             {"UserServerData", "GuildExitTime", R"("True")", R"("0001-01-01 00:00:00")"},
             {"UserReward", "IsGetNewbieReward", "", "true"},
             {"UserReward", "NewbieSecond", "", "1000.0"},
             {"UserReward", "LastInitTime", "", R"("1/6/2027 12:00:00 PM")"},
             {"UserQuest", "TrainingSchoolLevel", R"({"Chok":"2"})", R"({"Chok":2})"},
             {"UserEquipment", "EquipmentList", "[]", "[]"},
             {"UserEquipment", "EquipmentList", "",
              R"([{"ItemID":1,"ItemLevel":1,"ItemCount":0,"ItemIsEquip":true,"ChowalLevel":0}])"},
             {"UserSkill", "ActiveSkillSlotDict", R"({"1":[7]})",
              Text(R"({{"1":[7,0,0,0],"0":{0},"2":{0},"3":{0},"4":{0}}})", four)},
         }) {
        Json row = StoredRow(table);
        Table(table).Load(stored.empty() ? row.Remove(column) : row.Set(column, Json::Parse(stored)));
        EXPECT_EQ(Table(table).GetParam()[column].Dump(), read) << column << " " << stored;
        // Filling in defaults or converting a value must not count as a change, or reading a row
        // would already be a reason to save it.
        EXPECT_FALSE(Table(table).IsChangedData());
    }
    // Both columns hold plain texts where a dictionary belongs; they are read as empty
    // dictionaries and raise no error.
    UserQuest->Load(StoredRow("UserQuest").Set("TrainingSchoolTime", "True").Set("TrainingSchoolLevel", ""));
    EXPECT_TRUE(UserQuest->TrainingSchoolTime.empty() && UserQuest->TrainingSchoolLevel.empty());
}

// A failed Load must leave the table as it was and also stop it from being written, since a save
// would put the values in memory over a row that could not be read. The error leads from the table
// through column and key to the value.
TEST_F(StoredRows, AnUnreadableRowIsNamedAndNeverSavedOver) {
    // Number columns differ in strictness: PartnerSpawnLevel refuses 1.5, while
    // GunPartnerKillCount takes "12.9" as 12 in OldFormsAreRead. List entries are counted from
    // one: in the SkillList case the empty record at index 0 is accepted, and index 1 is reported
    // as entry 2.
    for (auto [name, column, stored, error] : Cases<string, string, string, string>{
             {"UserData", "Level", "", "UserData: Level: there is no Level"},
             {"UserData", "updatedAt", "", "UserData: there is no updatedAt"},
             {"UserData", "Jewel", "null", "UserData: Jewel: 'null' is no whole number"},
             {"UserData", "Money", R"("NaN")", "UserData: Money: 'NaN' is no number"},
             {"UserData", "GoodsDicts", "[]", "UserData: GoodsDicts: '[]' is no record"},
             {"UserData", "DungeonClearLevel", R"({"DG99":1})",
              "UserData: DungeonClearLevel: DG99: 'DG99' is no EnumDungeonType"},
             {"UserPartner", "PartnerSpawnLevel", "1.5", "UserPartner: PartnerSpawnLevel: '1.5' is no whole number"},
             {"UserPartner", "WeePartnerKillCount", R"("several")",
              "UserPartner: WeePartnerKillCount: 'several' is no number"},
             {"UserServerData", "DeviceID", "", "UserServerData: DeviceID: there is no DeviceID"},
             {"UserQuest", "TrainingSchoolTime", R"({"Han":"NONE"})",
              "UserQuest: TrainingSchoolTime: Han: 'Han' is no PartnerCountryType"},
             {"UserReward", "ShopPurchaseDict", R"({"701":"x"})",
              "UserReward: ShopPurchaseDict: 701: 'x' is no whole number"},
             {"UserFamilyEvent", "BingoTicketCount", R"("many")",
              "UserFamilyEvent: BingoTicketCount: 'many' is no number"},
             {"UserEquipment", "EquipmentStone", "", "UserEquipment: EquipmentStone: there is no EquipmentStone"},
             {"UserSkill", "SkillList", R"([{},{"SkillLevel":"x"}])",
              "UserSkill: SkillList: entry 2: SkillLevel: 'x' is no whole number"},
         }) {
        auto& table = Table(name);
        Json row = StoredRow(name);
        stored.empty() ? row.Remove(column) : row.Set(column, Json::Parse(stored));
        string before = table.GetParam().Dump();
        EXPECT_EQ(ErrorOf([&] { table.Load(row); }), error);
        EXPECT_EQ(table.GetParam().Dump(), before);
        // Without a mark Unsaved would have nothing to give anyway; marking shows that the failed
        // load is what holds the save back.
        table.MarkChanged();
        EXPECT_FALSE(table.Unsaved());
        EXPECT_FALSE(table.GetRankParam()) << "a score's upload writes the whole row too";
        EXPECT_NE(ErrorOf([&] { table.StartNew(); }), "");
    }
}

// Saved gets back the copy that Unsaved gave, and clears the mark only if nothing has changed
// since that copy was taken.
TEST_F(StoredRows, AChangeDuringASaveKeepsItsMark) {
    UserData->AddDiamond(1);
    auto first = *UserData->Unsaved();
    UserData->AddDiamond(1);
    auto second = *UserData->Unsaved();
    EXPECT_EQ(first.row["Jewel"].Text(), "1");

    // The second diamond came after first was taken, so confirming first leaves the table marked.
    // Confirming second, with Jewel at 2, clears it, and the repeated reply for first must not set
    // the mark again.
    UserData->Saved(first);
    EXPECT_TRUE(UserData->IsChangedData());
    UserData->Saved(second);
    UserData->Saved(first);  // a late reply
    EXPECT_FALSE(UserData->Unsaved());

    CreateGameData();
    UserData->AddDiamond(1);
    EXPECT_FALSE(UserData->Unsaved()) << "it was never loaded";
}

// A level set in NowDG02Level travels in the rank row until UpdateDG02RankValue confirms that same
// level. The ordinary row from GetParam leaves it out.
TEST_F(StoredRows, TheRankRowCarriesALevelUntilTheLeaderboardHasIt) {
    // Gives an empty text for a column the rank row does not carry, which keeps "nothing waiting"
    // apart from a waiting score of "0.0".
    auto score = [](string_view column) {
        Json row = *UserData->GetRankParam();
        return row.Has(column) ? row[column].Text() : "";
    };
    EXPECT_EQ(UserData->GetRankParam()->Dump(), UserData->GetParam().Dump());
    UserData->NowDG02Level = 1000;
    UserData->NowDG02WeekLevel = 0.5;
    EXPECT_TRUE(Contains(Columns(*UserData->GetRankParam()), "IsAdsPurchase DG02_LEVEL DG02_WEEK_LEVEL DungeonClear"));
    EXPECT_FALSE(UserData->GetParam().Has("DG02_LEVEL"));
    EXPECT_EQ(score("DG02_WEEK_LEVEL"), "0.0");

    // Neither the refresh nor a confirmation of level 100 may take out the waiting 1000, which the
    // row carries as 3000000.0.
    UserData->RefreshDG02RankValue();    // the upload has failed
    UserData->UpdateDG02RankValue(100);  // an earlier one has come through
    EXPECT_EQ(score("DG02_LEVEL"), "3000000.0");
    // Confirming 1000 ends the wait for DG02_LEVEL, and the score stays in the field of that name.
    // The weekly score waits on its own and is still in the row.
    UserData->UpdateDG02RankValue(1000);
    EXPECT_EQ(score("DG02_LEVEL"), "");
    EXPECT_EQ(UserData->DG02_LEVEL, 3'000'000);
    EXPECT_EQ(score("DG02_WEEK_LEVEL"), "0.0");
}

TEST_F(StoredRows, AWaitingLevelEndsWithItsLeaderboardsPeriod) {
    // To Thursday, before and after four; to Monday.
    for (auto [hours, isDayLeft, isWeekLeft] :
         Cases<double, bool, bool>{{15.9, true, true}, {0.2, false, true}, {96, false, false}}) {
        // The levels are set anew in each round, but the waits add up. From Wednesday noon, 15.9
        // hours lead to 03:54 on Thursday, 0.2 more to 04:06, past the daily change at four, and
        // 96 more to 04:06 on Monday, past the weekly one as well.
        UserData->NowDG02Level = UserData->NowDG02WeekLevel = 1000;
        Wait(hours * 3600);
        RefreshIfNewDay();
        UserData->DropEndedScores();
        EXPECT_EQ(UserData->GetRankParam()->Has("DG02_LEVEL"), isDayLeft) << hours;
        EXPECT_EQ(UserData->GetRankParam()->Has("DG02_WEEK_LEVEL"), isWeekLeft) << hours;
    }
}

// The reset must reach the service without a save of the whole row: after the second restart
// DG02_LEVEL is 0, the weekly 6 is untouched, and the three diamonds, still unsaved, are gone. A
// longer run before that restart could let an ordinary save store them.
TEST_F(StoredRows, AScoreIsResetOnTheServiceAtOnce) {
    Service::Update("UserData", UserData->GetInDate(), Json::Record({{"DG02_LEVEL", 5}, {"DG02_WEEK_LEVEL", 6}}))
        .Blocking();
    Restart();
    UserData->AddDiamond(3);
    UserData->RefreshDG02RankValue();
    Run(0.5f);
    Restart();
    EXPECT_EQ(std::tuple(UserData->DG02_LEVEL, UserData->DG02_WEEK_LEVEL, UserData->Jewel), std::tuple(0, 6, 0));
}

// Saved IDs may have no row in the design tables. Such entries must survive a restart, be named in
// the log and add nothing to the stats, and calls that would raise or equip them are refused.
TEST_F(StoredRows, IDsWithoutADesignRowAreKeptLoggedAndCountForNothing) {
    UserPartner->PartnerList.Add({.PartnerID = 1977, .PartnerLevel = 9, .PartnerCount = 99, .PartnerBatchNum = 1});
    UserPartner->MarkChanged();
    UserEquipment->EquipmentList = {{.ItemID = 177, .ItemLevel = 9, .ItemCount = 99, .ItemIsEquip = true}};
    UserEquipment->SetEquipOption(177, {.ItemNum = 177, .OptionID = 9977, .OptionValue = 1});
    UserSkill->AddSkill(59977, 99);
    UserReward->PurchaseInAppProduct(9977, 1);
    UserReward->AddMakeItem(9977, 1);
    UserFamiliyEvent->AddEventMission(9977, 1);
    UserFamiliyEvent->PuzzleEventRewards[0] = 9977;
    UserServerData->DragonDatas.Add({.DragonType = Define::DragonType::Dark, .NowStep = 77});
    UserServerData->MarkChanged();
    // Capturing starts after the changes, so the lines looked for come from the restart.
    testing::internal::CaptureStderr();
    ExpectToSurviveRestart();
    string log = testing::internal::GetCapturedStderr();
    for (auto line : {"Partner has no row 1977", "Equipment has no row 177", "EquipOptionRandom has no row 9977",
                      "ShopData has no row 9977", "MakeItem has no row 9977", "BlossomEventMission has no row 9977",
                      "PuzzleEvent has no row 9977", "Dragon Dark has no step 77"})
        EXPECT_TRUE(Contains(log, line)) << log;

    EXPECT_EQ(UserPartner->GetPartnerHaveAbil() + UserPartner->GetPartnerBatchAttack(), 0);
    EXPECT_FALSE(UserPartner->TryRankUp(1977) || UserPartner->EquipBrotherSlot(1977));
    EXPECT_EQ(UserEquipment->GetOptionStat(Define::StatType::AttackPlus), 0);
    EXPECT_EQ(UserEquipment->GetEquipID(Define::EnumEquipmentType::Weapon), 0);
    EXPECT_FALSE(UserEquipment->UpdateChowalLevelItem(177) || UserEquipment->IsHaveSetItem(99));
    EXPECT_FALSE(UserSkill->LevelUpSkill(59977));
}

TEST_F(StoredRows, CountsBelowOneChangeNothing) {
    // The stocks, the mission and the dungeon level give the calls below something to take or pay
    // out, so an unchanged snapshot is not just due to empty tables.
    UserEquipment->AddItem(1, 10);
    UserEquipment->AddItem(35, 10);
    UserQuest->AddMission(1, 5000);
    UserData->SetDungeonLevel(EnumDungeonType::DG01, 5);
    auto before = Snapshot();
    // Reading the events empties their list, so those of the preparation do not show up in the
    // last check.
    Heard();
    for (int count : {0, -3}) {
        UserData->UpdateUserTrainingStat(1, count);
        UserData->UpdateUserLevelUpStat(1, count);
        UserData->AddDungeonCount(EnumDungeonType::DG02, count);
        UserData->GetDungeonSweepClearReward(EnumDungeonType::DG01, count, false);
        UserPartner->AddPartner(1021, count);
        UserPartner->AddPartnerSpawnCount(count);
        UserPartner->AddPartnerFailFusionCount(Define::PartnerCountryType::Oh, "A", count);
        // Item 2 is not owned and item 1 is: a count below one may neither create an entry nor
        // lower an existing one.
        UserEquipment->AddItem(2, count);
        UserEquipment->AddItem(1, count);
        UserEquipment->RemoveItem(1, count);
        UserEquipment->CombineItem(1, count);
        UserEquipment->CombineItemLastGrade(35, count);
        UserSkill->AddSkill(50002, count);
        UserSkill->PraySkillPointUp("C", 10, count);
        UserQuest->AddQuestData(count);
        UserQuest->AddMission(2, count);
        UserQuest->CompleteMission(1, count);
        UserReward->PurchaseInAppProduct(101, count);
        UserReward->AddMakeItem(1, count);
        UserReward->GetTotalAdminCount(count);
        UserFamiliyEvent->AddEventMission(101, count);
        UserFamiliyEvent->AddEventItemCount(count);
        UserFamiliyEvent->AddEventGetRewardCount(1, count);
        UserFamiliyEvent->AddPartnerSpawnEventCount(count);
        UserFamiliyEvent->AddPuzzleTicket(float(count));
        UserFamiliyEvent->RemoveBingoTicket(float(count));
        Rewards::Grant(5001, float(count));
    }
    EXPECT_EQ(ChangesSince(before), "");
    EXPECT_EQ(Heard(), "");
}

TEST_F(StoredRows, LocalRecordsHaveEachFieldTwiceAndTheLaterOneCounts) {
    EXPECT_EQ(LocalForm::FromPlain(Write(SkillData{50001, 3, 7})).Dump(),
              R"({"<SkillID>_field":50001,"<SkillLevel>_field":3,"<SkillCount>_field":7,)"
              R"("SkillID":50001,"SkillLevel":3,"SkillCount":7})");
    SkillData skill;
    // SkillLevel appears as 2 and later as 4, so 4 is kept; SkillID is there only in its bracketed
    // form and still arrives as 9. Other matches no field and is passed over, and the missing
    // SkillCount stays 0.
    Read(LocalForm::ToPlain(Json::Parse(R"({"SkillLevel":2,"Other":1,"<SkillLevel>_field":4,"<SkillID>_field":9})")),
         skill);
    EXPECT_EQ(std::tuple(skill.SkillID, skill.SkillLevel, skill.SkillCount), std::tuple(9, 4, 0));
}

TEST_F(StoredRows, EveryRecordComesBackFromALocalFile) {
    using namespace BackendData::GameData;
    // Comparing dumps spares the record types a comparison of their own. The lambda has to return
    // nothing, because ASSERT_TRUE leaves it with a bare return when the list cannot be loaded.
    auto expect = []<class Record>(Record record) {
        SaveFile("시험군주", "Records").Set("List", LocalForm::FromPlain(Write(vector{record, record}))).Save();
        Json stored;
        ASSERT_TRUE(SaveFile("시험군주", "Records").Load("List", stored));
        vector<Record> read;
        Read(LocalForm::ToPlain(stored), read);
        EXPECT_EQ(Write(read).Dump(), Write(vector{record, record}).Dump());
    };
    // Several values are ones that a careless round trip would damage: 5,000,000,000 does not fit
    // into 32 bits, 0.1f and 0.3f must keep their digits, and the text "null" must not turn into a
    // null.
    expect(ItemData{36, 2, 5'000'000'000, true, 3});
    expect(ItemOptionData{36, 1, 4, true, 0.1f});
    expect(PartnerData{1021, 2, 3, 4, 1, 0, true, 11, {5, 6}});
    expect(DiceData{3, "SS", true, 0.3f});
    expect(UserDataRow::TrainingStatData{1, 2});
    expect(UserDataRow::RankStatData{3, 4});
    expect(UserDataRow::HorseStatData{5, 6});
    expect(HorseData{7, 8, true});
    expect(MissionData{1, 2.5, true, 3});
    expect(SearchQuestData{1, true, "then", "null"});
}

TEST_F(StoredRows, ALocalFileFillsOnlyItsOwnColumnsAndOnlyBeforeTheRowIsThere) {
    SaveFile("../시험군주", "UserSkill").Save();
    EXPECT_FALSE(UserSkill->SetLocalDataToLocal()) << "no other name leads to his folder";
    SaveFile file("시험군주", "UserSkill");
    file.Set("SkillList", LocalForm::FromPlain(Write(vector<SkillData>{{50002, 3, 7}})));
    file.Set("NowPrayPoint", 50).Set("LastLocalDataTime", "then").Save();
    // With a row loaded the call still returns true, but takes LastLocalDataTime from the file and
    // not the skills.
    EXPECT_TRUE(UserSkill->SetLocalDataToLocal());
    EXPECT_FALSE(UserSkill->IsHaveSkill(50002)) << "the player can edit the file";
    EXPECT_EQ(UserSkill->LastLocalDataTime, "then");

    // The fresh tables have no row yet, so now the skills are taken. NowPrayPoint is not a column
    // the file may fill and stays at 0 despite the 50 stored there.
    CreateGameData();
    EXPECT_TRUE(UserSkill->SetLocalDataToLocal());
    EXPECT_EQ(UserSkill->GetSkillCount(50002), 7);
    EXPECT_EQ(UserSkill->NowPrayPoint, 0);
    EXPECT_FALSE(UserData->SetLocalDataToLocal());

    // The file may fill the column own but not other. Both are set to 7, so comparing the rest of
    // the row with a copy taken before shows that other was passed over.
    for (auto [name, own, other] :
         Cases<string, string, string>{{"UserQuest", "QuestID", "TrainingSchoolLevel"},
                                       {"UserEquipment", "WeaponSpawnCount", "SoleRuneDatas"},
                                       {"UserPartner", "PartnerSpawnCount", "WeePartnerKillCount"},
                                       {"UserReward", "TodayRoulletCount", "TotalAdminCount"},
                                       {"UserFamilyEvent", "LastInitTime", "EventItemCount"}}) {
        Json expected = Table(name).GetParam();
        SaveFile("시험군주", name).Set(own, "7").Set(other, "7").Save();
        EXPECT_TRUE(Table(name).SetLocalDataToLocal());
        EXPECT_EQ(Table(name).GetParam()[own].Text(), "7");
        EXPECT_EQ(Table(name).GetParam().Remove(own).Dump(), expected.Remove(own).Dump());
        EXPECT_NE(Table(name).StartNew()[own].Text(), "7") << "nor does it become a new player's row";
    }

    // One bad value makes the whole file count for nothing: the row is unchanged, and because
    // LastLocalDataTime is appended to the dump compared with before, it must still be empty.
    string before = UserPartner->GetParam().Dump();
    SaveFile("시험군주", "UserPartner").Set("WeeFriendlyLevel", "x").Set("LastLocalDataTime", "then").Save();
    EXPECT_EQ(ErrorOf([] { UserPartner->SetLocalDataToLocal(); }),
              "the local file UserPartner: WeeFriendlyLevel: 'x' is no whole number");
    EXPECT_EQ(UserPartner->GetParam().Dump() + UserPartner->LastLocalDataTime, before);
}

}
