/*
 * Checks what a fight is made of: monsters, stages, dungeons with their step rewards, and the
 * guild's doings and skills. CheckBattle looks at the Enemy table first and then passes its ids to
 * the stage and dungeon checks, which hold the monsters they name against that set. CheckRange
 * serves both of these where monsters are drawn from a span of ids. Other limits are read from the
 * design as well, such as the MaxLevel in StageInfo that bounds the step rewards.
 */
#include "battle/stats/EnemyStat.h"
#include "core/defs/Constants.h"
#include "core/defs/Define.h"
#include "devtools/content/Design.h"

namespace Content {

// Monsters are drawn from all ids between a list's first and last entry.
static void CheckRange(const Rows& rows, string_view column, const Values& enemies) {
    // Only the two ends of the list count here; entries between them are not looked at. std::stoi
    // throws on text without a number, so both ends have to be numeric.
    rows.Holds(column, "a rising range of ids that Enemy.csv has", [&](auto& row) {
        auto list = row.List(column);
        // Climbs from the first id until it meets the last one or a gap. For a list from 101 to
        // 105 with no enemy 103, id stops at 103 and the row fails. A falling list such as 105,101
        // never enters the loop and fails because the ends differ.
        int64_t id = std::stoi(list.front()), last = std::stoi(list.back());
        while (id < last && enemies.Has(std::to_string(id))) ++id;
        // The loop ends on the last id without looking it up, so that one needs a test of its own.
        // It is also the only lookup for a list with a single entry.
        return id == last && enemies.Has(list.back());
    });
}

static void CheckStages(Design& design, const Values& enemies) {
    Rows stages = design["Stage"];
    // Counting from 1 without gaps is what lets CheckConstants and CheckLocks take the number of
    // rows for the last stage.
    stages.Counts("StageLevel", 1).Within("StageAct", 1, 6).Within("StageSubAct", 1, 10).Only("CountryType", countries);
    stages.Only("BossInfo", enemies).Above("AttackWait BossAttackWait");
    stages.Only("ElementType", Members<Define::DragonType>() + "None");  // an empty cell would mean Fire
    // The last StageLevel must be a multiple of TotalStepStageCount. If that were 100, a table
    // that ends at 500 would pass and one that ends at 510 would not.
    stages.Last().Holds("StageLevel", "the end of a difficulty",
                        [](auto& last) { return int(last.Number("StageLevel")) % Define::TotalStepStageCount == 0; });
    CheckRange(stages, "EnemyList", enemies);
    // A stage has eight drop slots, whose columns end in 01 to 08. A count of 0 marks a slot as
    // unused, so those rows are dropped before an item and a chance are asked for. The last demand
    // then catches counts between 0 and 1.
    for (auto& slot : Words("0{1-8}"))
        stages.Except("DropItemCount" + slot, "0")
            .Only("DropItemNum" + slot, design.Items())
            .Within("DropItemPer" + slot, 0, 100)
            .Within("DropItemCount" + slot, 1);

    Rows kinds = design["StageInfo"];
    kinds.Are("StageType", Members<StageType>());
    kinds.Where("StageType", "Boss DG02 DG04").Only("SpawnCount", "1");
    // Size(0, 0) turns the search round: no Normal or DG01 row with a SpawnCount of 0 may be
    // found.
    kinds.Where("StageType", "Normal DG01").Where("SpawnCount", "0").Size(0, 0);
    kinds.Where("StageType", "DG0{1-8}").Only("NeedItem", design.Items()).Unique("NeedItem");
    // A level of DG03 is a row of the table DG03, so MaxLevel cannot go beyond the number of its
    // rows.
    kinds.Where("StageType", "DG03").Within("MaxLevel", 1, double(design["DG03"].size()));
    kinds.Where("StageType", "DG04").Above("MaxLevel");
}

static void CheckDungeons(Design& design, const Values& enemies) {
    // Both tables have the same columns, so one chain serves them. The counts may be 0 here,
    // unlike those of a used drop slot in a stage.
    for (auto table : {"DG01", "DG02"})
        design[table]
            .Only("MonsterIDs", enemies)
            .Only("DropItemList", design.Items())
            .Distinct("DropItemList")
            .Paired("DropItemList DropItemBaseCounts DropItemPlusCounts")
            .Within("DropItemBaseCounts DropItemPlusCounts", 0);
    CheckRange(design["DG01"].Size(1, 1), "MonsterIDs", enemies);

    // The first monster of a row tells which dungeon it is.
    Values special = "2024 4025-4028 4032";
    // Picks the DG02 rows whose first monster is in the given set. Later entries do not matter: a
    // row that starts with 2024 and also lists 4025 belongs to 2024.
    auto led = [&](const Values& by) {
        return design["DG02"].Where("the monster " + by.name,
                                    [&](auto& row) { return by.Has(row.List("MonsterIDs")[0]); });
    };
    // Each of these monsters leads one row and is alone in it. 4028 is taken out because its row
    // draws from a span of ids and is checked below.
    for (auto& monster : (special - "4028").words) led(monster).Size(1, 1).Only("MonsterIDs", monster);
    led("2024 4027").Above("Hp");
    led("4032").Only("DropItemList", design.Items() - "5013");
    CheckRange(led("4028").Size(1, 1).Only("MonsterIDs", enemies - "2024 4025-4027"), "MonsterIDs", enemies);
    // Once the special leaders are set aside, one row must be left, and the monsters it lists must
    // have the id of an officer.
    led(enemies - special).Size(1, 1).Only("MonsterIDs", design["Partner"].Of("PartnerID") - special);

    Rows levels = design["DG03"];
    // Officer cards of the grades D to S. The first entry of DropItemList in DG03 has to be one of
    // these.
    Values cards = design["Item"].Where("ItemType", "Partner PartnerRandom").Where("Grade", "D C B A S").Of("ItemID");
    levels.Counts("Level", 1).Only("CountryType", countries).First().Only("CountryType", "Wee");
    levels.Within("MonsterCount", 1, 45);  // what thirty seconds allow
    levels.Only("DropItemList", design.Items()).Distinct("DropItemList").Paired("DropItemList DropItemCount");
    levels.Only("SoulStoneNums", design["Item"].Where("ItemType", "Goods").Of("ItemID")).Above("TotalSoulStoneCount");
    levels.Holds("DropItemList", "led by an officer",
                 [&](auto& row) { return cards.Has(row.List("DropItemList")[0]); });
    levels.Holds("DropItemCount", "led by a whole number",
                 [](auto& row) { return row.List("DropItemCount")[0].find('.') == string::npos; });
    CheckRange(levels, "MonsterList", enemies);

    Rows steps = design["DGStepReward"];
    steps.Unique("StepID")
        .Only("DGType", "DG01 DG03 DG04")
        .Only("RewardItemID", design.Items())
        .Above("RewardItemCount");
    // Steps count from 1 anew in each dungeon, so the table is split by DGType before order and
    // growth are checked.
    for (auto& dungeon : steps.By("DGType")) dungeon.Counts("StepNum", 1).Rises("RequestCount");
    // A step may not ask for more than the dungeon has: with a MaxLevel of 200, a RequestCount of
    // 201 fails.
    for (auto dungeon : {"DG03", "DG04"})
        steps.Where("DGType", dungeon)
            .Within("RequestCount", 1, design["StageInfo"].Where("StageType", dungeon).Max("MaxLevel"));
}

static void CheckGuild(Design& design) {
    Rows doings = design["GuildContent"];
    doings.Are("ContentName", "Attend Dona0{1-3} GuildDG ExitGuild SkillRefresh").Above("DoCount");
    doings.Only("DoLimited", "Day Week").Only("NeedItem GetItem", design.Items() + "0");  // nothing resets a month
    doings.Where("ContentName", "Dona0{1-3}").Above("NeedItem NeedCount GetItem GetCount").Rises("GetCount");
    doings.Where("ContentName", "Attend Dona0{1-3}").Only("GoodsCount", "10");  // as the members' list reckons
    doings.Where("ContentName", "ExitGuild").Only("DoLimited", "Day").Only("DoCount", "3");  // as the refusals say
    doings.Where("ContentName", "SkillRefresh").Only("DoLimited", "Week").Only("DoCount", "1");
    // RankUID means different things by row: dates for Attend, a guild leaderboard for GuildDG,
    // and the leaderboard titled Stage for ExitGuild.
    doings.Where("ContentName", "Attend").Dates("RankUID");
    doings.Where("ContentName", "GuildDG").Only("RankUID", design["leaderboards"].Where("kind", "guild").Of("uuid"));
    doings.Where("ContentName", "ExitGuild").Only("RankUID", design["leaderboards"].Where("title", "Stage").Of("uuid"));

    Rows skills = design["GuildSkill"];
    skills.Unique("SkillID").Tiers("BigNum").Above("MaxLevel NeedSkillPoint AbilValue");
    skills.Covers("StatType", "CriticalPer {Exp,Gold}GetRatio SpecialAttackPer PagiAttackRatio Tobal{Damage,Ratio}");
    skills.Where("NeedIDs", "0").Only("NeedLevel", "0");
    // A needed skill must have a lower BigNum, which also rules out circles of skills that wait
    // for each other. Its MaxLevel must reach NeedLevel: a skill that ends at 5 cannot be wanted
    // at 10. An id without a row fails too, because Any then finds nothing.
    skills.Except("NeedIDs", "0").Holds("NeedIDs", "of an earlier tier, and able to reach NeedLevel", [&](auto& skill) {
        return All(skill.List("NeedIDs"), [&](auto& id) {
            return Any(skills.Where("SkillID", id), [&](auto& needed) {
                return needed.Number("BigNum") < skill.Number("BigNum") &&
                       needed.Number("MaxLevel") >= skill.Number("NeedLevel");
            });
        });
    });
}

void CheckBattle(Design& design) {
    Rows enemies = design["Enemy"];
    enemies.Has("EnemyID", "8 2024 4025-4028 4032").Above("AttackSpeed MoveSpeed AttackRange AttackWaitTime");
    enemies.Within("AttackRange", 0, 9.9);  // an arrow flies 10 units
    enemies.Only("HorseID", "None Horse_{1-8}");
    // The template must exist and carry one of the two stat components. This relies on the layouts
    // having been loaded, which main does before it runs the checks.
    enemies.Holds("ControlName", "a template of monsters.layout", [](auto& enemy) {
        auto& name = enemy["ControlName"];
        return HasLayout(name) && (LayoutHas(name, TypeOf<EnemyStat>()) || LayoutHas(name, TypeOf<BossStat>()));
    });
    CheckStages(design, enemies.Of("EnemyID"));
    CheckDungeons(design, enemies.Of("EnemyID"));
    CheckGuild(design);
}

}
