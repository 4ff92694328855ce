/*
 * Plants wrong cells in the game's tables and checks that the design check names each one where it
 * stands. FaultsWith loads the real tables, replaces the changed ones in memory and returns the
 * faults as lines, so the files themselves stay as they are. The tests go from single cells
 * through groups of rows to the world files beside the tables, and end with tables that cannot be
 * loaded. Since they start from the real content, a change there can require new rows or numbers
 * here.
 */
#include "devtools/content/Design.h"
#include "services/Csv.h"
#include "tests/support/Running.h"

namespace {

// A wrong cell, and a part of the line that must report it.
struct Plant {
    string table;
    // Counted from one without the header, as in the reports.
    size_t row;
    string column, cell, fault;
};

class ContentCheck : public Running {
protected:
    // The faults of the game's tables with all these cells changed, a line each.
    string FaultsWith(const vector<Plant>& plants) {
        // The changed tables are collected first and loaded when all cells are set, so several
        // plants in one table add up and the check sees them together. Two plants for the same
        // cell would not work: the later one would overwrite the earlier, whose fault would then
        // be missing.
        const string folder = Files::DataFolder() + "/content/tables";
        Content::Design design(folder);
        Map<string, Json> changed;
        for (auto& plant : plants) {
            // Read once for each table; reading it again would drop the cells already changed.
            if (!changed.Contains(plant.table)) changed[plant.table] = Csv::Read(folder + '/' + plant.table + ".csv");
            changed[plant.table][plant.row - 1].Set(plant.column, plant.cell);
        }
        for (auto& [table, rows] : changed) design.Load(table, rows);
        string faults;
        for (auto& fault : design.Check()) faults += fault + '\n';
        return faults;
    }

    // Finds the row by content, so that a test survives rows being added above it. The first match
    // counts. The cell must exist, since otherwise the result is one past the last row, which
    // FaultsWith cannot change.
    static size_t RowOf(const string& table, string_view column, string_view cell) {
        auto rows = Csv::Read(Files::DataFolder() + "/content/tables/" + table + ".csv").Items();
        return std::ranges::find(rows, cell, [&](auto& row) { return row[column].Text(); }) - rows.begin() + 1;
    }
    // A constant is a row of its own, found by its StringName, with its number in the Value
    // column.
    static Plant Constant(string_view key, string value, string fault) {
        return {"ConstValue", RowOf("ConstValue", "StringName", key), "Value", value, fault};
    }
};

TEST_F(ContentCheck, NamesFileRowAndColumnOfEachWrongCell) {
    // All of these are planted at once, so each fault has to be reported in spite of the others. A
    // fault may depend on other rows or tables: StageLevel 32 in row 30 is wrong because row 29
    // has 29, and an OpenValue of 9999 because no quest has that id. The last field is the part of
    // the message that gives the reason, so it must fit the real content.
    const vector<Plant> plants = {
        {"Item", 2, "Grade", "E", "is not one of D C B"},
        {"Item", 4, "ItemName", "목검", "is in row 1 already"},
        Constant("CONST_GUILD_DG_STEP", "1", "is not above 1"),
        Constant("CONST_STAGE_DIFF_450", "1.4", "is not low enough for the last boss's health"),
        Constant("CONST_RANK_LOG_VALUE", "1000", "is not one of 1000000"),
        Constant("CONST_ELEMENT_DEF_COST", "0", "is not above 0"),
        {"Expression", RowOf("Expression", "ExpressionType", "NormalHP"), "A", "0", "is not enough"},
        {"Expression", RowOf("Expression", "ExpressionType", "DG05_60_HP"), "B", "20", "is not low enough for a float"},
        {"Expression", RowOf("Expression", "ExpressionType", "TrainingHP"), "A", "500", "for ten kills' gold"},
        {"Expression", RowOf("Expression", "ExpressionType", "DG01_100_ATK"), "A", "1e-5", "is not so high"},
        {"DoGam", 1, "StatValue", "-0.1", "is not free of negative numbers"},
        {"PartnerCost", 1, "StatType", "AttackPowerUp", "is not a stat that has a title"},
        {"Stage", 41, "EnemyList", "101,2000000000", "is not a rising range"},
        {"GuildContent", 5, "RankUID", "stage", "is not one of the uuid of leaderboards.json"},
        {"Mission", 1, "RewardItem", R"([{"Type":"Item","Id":5002,"Count":0}])", "with counts above 0"},
        {"Mission", 9, "MissionType", "DailyTotal", "is not one of Daily"},
        {"RewardChart", 2, "ItemCount", "-7", "is not free of negative numbers"},
        {"ContentLock", 2, "OpenValue", "9999", "is not one of the QuestID of Quest.csv"},
        {"Stage", 30, "StageLevel", "32", "is not one more than the 29 of row 29"},
        {"Stage", 40, "EnemyList", "101,201", "is not a rising range"},
        {"Stage", 50, "DropItemNum03", "4999", "is not one of the ItemID of Item.csv"},
        {"Stage", 51, "ElementType", "", "is not one of"},
        {"StageInfo", 2, "SpawnCount", "-1", "is not one of 1"},
        {"Enemy", 4, "AttackRange", "12", "is not within"},
        {"Enemy", 5, "ControlName", "MonsterControl_05", "is not a template of monsters.layout"},
        {"Enemy", 6, "ControlName", "UI_ShopPopup", "is not a template of monsters.layout"},
        {"DG02", 1, "Hp", "0", "is not above 0"},
        {"DG02", 3, "DropItemList", "5009,5009", "is not free of repeated entries"},
        {"DG03", 1, "CountryType", "Oh", "is not one of Wee"},
        {"DG03", 2, "DropItemCount", "1.5,1,1,1,1", "is not led by a whole number"},
        {"DGStepReward", 3, "RequestCount", "1", "is not above the"},
        {"GuildContent", 1, "RankUID", "soon", "is not a date"},
        {"GuildContent", 2, "DoLimited", "Month", "is not one of Day Week"},
        {"GuildSkill", 4, "NeedIDs", "7", "is not of an earlier tier"},
        {"GuildSkill", 14, "BigNum", "8", "is not the same as, or one more than,"},
        {"Training", 4, "StatType", "HpPlus", "is not one of CriticalPer"},
        {"Rank", 7, "UnlockLevel", "499", "is not at least 500"},
        {"Rank", 5, "AdditionStatValue01", "0.015", "is not a whole percent"},
        {"HorseStat", 7, "UpStatValue_01", "0.1", "is not one of 0"},
        {"Pagi", 1, "ThirdSocketLevel", "1", "is not above its SecondSocketLevel"},
        {"BookRank", 7, "UnlockLevel", "9999", "is not one of the MaxLevel of Book.csv"},
        {"BookRank", 4, "AbilValue03", "0.05", "leaves less EnchantStoneGetRatio than row 3 gives"},
        {"PlayerSkill", 1, "IsParent", "False", "is not True, which FixedTarget needs"},
        {"PlayerSkill", 2, "SkillDetail", "_BUFFVALUE_%", "is not within what BuffValue holds"},
        {"PlayerSkill", RowOf("PlayerSkill", "CheckTime", "PowerUp"), "MaxApeendCount", "0", "is not at least 1"},
        {"PlayerSkillCollection", 1, "NeedSkillID", "59999", "is not one of the SkillID of PlayerSkill.csv"},
        {"Equipment", 9, "ItemGrade", "B", "is not 'C', its Grade in Item.csv"},
        {"EquipmentChowal", 2, "UpAbilValue03", "9", "is not the same as in the first row"},
        {"SoleStat", 1, "MaxLevel", "1", "is not above its NeedLevel"},
        {"Costume", 12, "NeedCount", "10", "is not above 10"},
        {"Dragon", 6, "UpgraderPer", "1", "is not the same as in the first row"},
        {"Partner", 31, "CountryType", "0", "is not the country of its id"},
        {"PartnerCost", 8, "BatchNeedCost", "110", "is not within 1 to 96"},
        {"PartnerBatchEnchant", 1, "NeedItemNum", "5023", "is not one of 5022"},
        {"PartnerBatchEnchant", 1, "AppendNeedCount", "0.5", "is not whole"},
        {"PartnerFusionRandom", 1, "Freq01", "30", "is not within 0 to 1"},
        {"HorseEnchant", 10, "Destroy", "50", "is not the rest of 100"},
        {"CosutmeOptionRandom", 1, "StatType", "AttackRatio", "is not one of Pagi"},
        {"Quest", 1, "QuestType", "DG05Enter", "needs DG05, which is still locked"},
        {"Quest", 7, "NextQuestID", "7", "is not one more than"},
        {"ShopData", 2, "ProductID", "special_raise", "is in row 1 already"},
        {"ShopData", 3, "ComponentsCount", "1,1,1,1", "is not as long as Components"},
        {"Hotdeal", 1, "Cost", "1", "its Price in ShopData.csv"},
        {"RewardChart", 1, "P7", "4999,1", "is not an item of Item.csv"},
        {"BlossomEvent", 2, "StartDate", "2999-01-01", "is not in the past"},
        {"BlossomEvent", 4, "EndDate", "None", "is not a date"},
        {"SpawnEventMission", 1, "MissionID", "10301", "without the MissionID of NewbieEventMission.csv"},
    };
    string faults = FaultsWith(plants);
    for (auto& [table, row, column, cell, fault] : plants) {
        auto has = [](string_view line, const string& part) { return line.find(part) != line.npos; };
        // One line has to hold everything. For the first plant it starts with "Item.csv, row 2 (",
        // goes on somewhere with "), Grade: 'E' " and contains "is not one of D C B". What stands
        // between the parentheses is left open.
        auto reports = [&](string_view line) {
            return line.starts_with(Text("{0}.csv, row {1} (", table, row)) &&
                   has(line, Text("), {0}: '{1}' ", column, cell)) && has(line, fault);
        };
        // Asks for one matching line per plant and does not count the lines, because a wrong cell
        // may cause further faults elsewhere.
        EXPECT_TRUE(Any(Split(faults, '\n'), reports)) << table << ' ' << column << ' ' << cell << " among\n" << faults;
    }
}

TEST_F(ContentCheck, NamesTheGroupOfRowsThatIsWrongTogether) {
    // Here the message names the group instead of the planted row, so the row only says where to
    // plant. Giving the first partner another id, for example, takes its 2.65 out of grade D,
    // whose sum falls from 53 to 50.35. Turning HpTen into Die makes a second row where one is
    // allowed.
    const vector<Plant> plants = {
        {"EquipmentRandom", 1, "Freq01", "23",
         "rows with EquipmentType Weapon and RandomLevel 1, Freq01: adds up to 99, not 100"},
        {"PartnerRandom", 1, "ItemID", "1021", "rows with ItemID of grade D, Freq01: adds up to 50.35, not 53"},
        {"PuzzleEvent", 1, "PossibleCount", "9", "rows with PuzzlePanNum 1, PossibleCount: adds up to 24, not 25"},
        {"ContentLock", 1, "ContentType", "None", "all rows, ContentType: 'SpawnMenu' is missing"},
        {"HorseStat", 6, "StatType_01", "SkillDamage", "all rows, StatType_0{1-3}: 'MoveSpeed' is missing"},
        {"BrotherRandom", 2, "StatType", "HpRatio",
         "rows with StatNum 1 and RandomGrade D, StatType: 'AttackRatio' is missing"},
        {"DG02", 2, "MonsterIDs", "4026", "rows with the monster 4025, count: 0 rows, fewer than 1"},
        {"PlayerSkill", RowOf("PlayerSkill", "CheckTime", "HpTen"), "CheckTime", "Die",
         "rows with SkillType Passive and CheckTime Die, count: 2 rows, more than 1"},
    };
    string faults = FaultsWith(plants);
    // The fault must follow the file name directly, so these texts are the start of the message
    // and not just some part of it.
    for (auto& plant : plants) EXPECT_NE(faults.find(plant.table + ".csv, " + plant.fault), string::npos) << faults;
}

TEST_F(ContentCheck, TheWorldMustAgreeWithTheTables) {
    // The cells are changed in the tables, but the faults appear in the world files that refer to
    // them: a guild capacity of 20 no longer agrees with the constant 30, and an entry still hands
    // out item 5070 after its row was renumbered. The faults are checked below, so the plants
    // carry none.
    string faults = FaultsWith(
        {Constant("CONST_MAX_GUILD_MEMBER", "30", ""), {"Item", RowOf("Item", "ItemID", "5070"), "ItemID", "4070"}});
    EXPECT_TRUE(Contains(faults, "rules.json, row 1 (appVersion 1.0.0), guildCapacity: '20' is not one of")) << faults;
    EXPECT_TRUE(Contains(faults, "(from PLUM72), item: '5070' is not one of the ItemID")) << faults;
}

TEST_F(ContentCheck, NamesTheFileOfTheWorldThatIsWrong) {
    const string content = Files::DataFolder() + "/content/", world = folder + "/world/";
    // The world is looked for beside the tables. A link to the real tables next to a copy of the
    // world lets the test edit the world without touching the game's files.
    std::filesystem::create_directory_symlink(content + "tables", folder + "/tables");
    // Each entry is a file, the text to replace, its replacement and a part of the expected fault.
    // The text must occur in the real file, or nothing changes and no fault is found.
    for (auto [file, from, to, fault] : vector<std::array<string, 4>>{
             {"seasons.json", "28", "0", "seasons.json: days: a season lasts at least one"},
             {"seasons.json", "11", "12", "seasons.json, row 6 (event 12), event: '12' is not one of"},
             {"welcome-mail.json", "0.125", "0", "welcome-mail.json, row 4 (title 오늘만"},
             {"community.json", "weight", "wait", "entry 2: articles: entry 2: odds: 'wait' is unknown"},
             {"players.csv", "도원결의", "도원", "players.csv: row 21: there is no guild 도원"}}) {
        // Removes the edit of the round before. Copying over existing files would also throw, as
        // no option to overwrite is given.
        std::filesystem::remove_all(world);
        // Without the recursive option this takes the files directly in the folder and no
        // subfolders.
        std::filesystem::copy(content + "world", world);
        Files::Write(world + file, Replace(*Files::Read(world + file), from, to));
        auto faults = Content::Design(folder + "/tables").Check();
        // Exactly one fault shows that the edit has no further effects and that the content has no
        // faults of its own. It is an ASSERT because the next line reads the first entry.
        ASSERT_EQ(faults.size(), 1) << fault;
        EXPECT_TRUE(Contains(faults[0], fault)) << faults[0];
    }
}

TEST_F(ContentCheck, ATableThatTheGameRefusesIsReportedAlone) {
    // Sword cannot be read as an ItemType, so the table fails while loading. The Rank cell is
    // wrong as well, but must not be reported: checks across tables mean little when one of them
    // is not there.
    string faults = FaultsWith({{"Item", 3, "ItemType", "Sword"}, {"Rank", 7, "UnlockLevel", "1"}});
    EXPECT_TRUE(faults.starts_with("Item, row 3: ItemType: ")) << faults;
    EXPECT_EQ(std::ranges::count(faults, '\n'), 1) << faults;

    // The test's own folder holds no tables. Constructing the design does not throw; what could
    // not be read comes out of Check.
    auto missing = Content::Design(folder).Check();
    // Has to be raised when a table is added. Stopping here matters, as the next line reads the
    // first entry.
    ASSERT_EQ(missing.size(), 81);  // and the world
    EXPECT_EQ(missing[0], folder + "/Equipment.csv cannot be read");
}

}
