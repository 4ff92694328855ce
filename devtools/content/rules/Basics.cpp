/*
 * Checks the tables that much of the other content refers to: signs and stat names in the cells,
 * items, named constants, growth curves and content locks. CheckBasics hands one Design to five
 * checks, each of which picks rows from it and chains its demands on them. Many limits come from
 * other tables, such as the number of Stage rows or the ids in Quest and Rank, so a change in one
 * table can bring up faults in another. The curve checks call the game's own formulas in
 * Define::Util, so the result follows that code and not a copy of it.
 */
#include "core/defs/Locks.h"
#include "devtools/content/Design.h"
#include "server/data/ChartRegistry.h"
#include "server/data/Formulas.h"

namespace Content {

// What holds in all tables.
static void CheckCells(Design& design) {
    // Columns that are let off the sign check below. Braces spell out variants:
    // Foot{Front,Back}Top names FootFrontTop and FootBackTop.
    Values mayBeNegative =
        "{Buff,Debuff}Time DebuffValue DamageLevelUp SpawnCount Foot{Front,Back}Top {Body,Back,Acc}Sort";
    Values shown = TitledStats() + "None CountryDamage";  // the bond window has its own words for the last
    // A column falls in one of three groups: stat names, exempt ones, and those that must hold no
    // negative number. The sign test looks at the start of a cell and after a comma, because a
    // cell can hold a list: both -5 and 5,-3 are reported.
    for (auto table : Chart::Fetched()) {
        Rows rows = design[table->name];
        for (auto& column : rows.Columns()) {
            // The column's name alone decides whether it holds stats, so BaseStatType_01,
            // SetAbilType01 and AbilType02 all match. A new stat column has to keep to this naming
            // or it is tested as a number. An empty cell passes here; tables where that does harm
            // forbid it themselves.
            if (Contains(column, "StatType") || (Contains(column, "Abil") && Contains(column, "Type")))
                rows.Holds(column, "a stat that has a title",
                           [&](auto& row) { return row[column].empty() || shown.Has(row[column]); });
            else if (!mayBeNegative.Has(column))
                rows.Holds(column, "free of negative numbers",
                           [&](auto& row) { return !row[column].starts_with('-') && !Contains(row[column], ",-"); });
        }
    }
}

static void CheckItems(Design& design) {
    Rows items = design["Item"];
    items.Only("Grade", grades).Unique("ItemName ItemDetail").Only("ArrayItem", design.Items() + "0");
    items.Holds("ItemDetail", "a description", [](auto& item) { return !item["ItemDetail"].empty(); });
    // The numbers that the code names.
    items.Has("ItemID", "5000-5032 5042-5046 5070-5081 6011-6030 8002 9001 9006 9500-9510 10006-10026 100001-100005");
    // What a bundle may hold depends on its type, so these two lines narrow the general demand on
    // ArrayItem above, which also lets 0 through.
    items.Where("ItemType", "Array").Only("ArrayItem", items.Where("ItemType", "Goods").Of("ItemID"));
    items.Where("ItemType", "PartnerRandom").Only("ArrayItem", items.Where("ItemType", "Partner").Of("ItemID"));

    // Says where a type of item has its own table, and what that table calls the id, grade and
    // name which Item repeats.
    struct Kind {
        const char *type, *table, *key, *grade, *name;
    };
    for (auto [type, table, key, grade, name] : {Kind{"Equipment", "Equipment", "ItemID", "ItemGrade", "ItemName"},
                                                 Kind{"Partner", "Partner", "PartnerID", "Grade", "PartnerName"},
                                                 Kind{"Skill", "PlayerSkill", "SkillID", "SkillGrade", "SkillName"},
                                                 Kind{"Costume", "Costume", "CostumeID", "Grade", "CostumeName"}}) {
        Rows own = items.Where("ItemType", type);
        // This runs from Item to the other table: an item of the type needs a row there. The two
        // Agrees below compare the copied cells, for Equipment its ItemGrade and ItemName with the
        // Grade and ItemName of the Item row that has the same ItemID.
        own.Only("ItemID", design[table].Of(key));
        design[table]
            .Unique(key)
            .Agrees(grade, key, own, "ItemID", "Grade")
            .Agrees(name, key, own, "ItemID", "ItemName");
    }
}

// Sorts the names in ConstValue into groups by the range their Value must keep. The groups are
// joined once to demand that the names exist, and then checked one by one, so a new constant
// belongs in the group with its range.
static void CheckConstants(Design& design) {
    const string bands = "40,60,90,120,150,180,210,240,270,300,330,360,390,420,450";
    // The bands are pasted between braces, which gives CONST_STAGE_DIFF_40 up to
    // CONST_STAGE_DIFF_450. The attack factors have one band more, 720.
    Values stageFactors = "CONST_STAGE_DIFF_{" + bands + "} CONST_STAGE_ATK_DIFF_{" + bands +
                          ",720} CONST_STAGE_NORMAL_DIFF_{40,60,90,120}";
    // Braces can mix single digits and ranges: 1,3,4,6-8 gives DG01, DG03, DG04, DG06, DG07 and
    // DG08, each with an HP and an ATTACK factor.
    Values factors = "CONST_DG0{1,3,4,6-8}_DIFFICULT_{HP,ATTACK} CONST_GUILD_DG_STEP";
    Values rankNeeds = "CONST_RANK_NEED_{850,900,950,1000,1050,1100,1150,1200,1250,1300}";
    Values switches =
        "CONST_{START_SCENE,BOARD_OPEN,GUILD_COTENT,CHOBO_EVENT,HOTDEAL_POPUP,ELEMENT_EFFECT} "
        "CONST_RANK_NEED_CHANGE";
    Values stages = "CONST_{OPEN_GUIDE,SPEED_END,GUILD_CREATE}_STAGE CONST_EVENT_COUPON_0{1-3}";
    Values amounts =
        "CONST_{D,C,B,A,S}_FUSION_REWARD_COUNT CONST_BASE_{HP,ATTACK} CONST_ROULLET_NEEDCOUNT CONST_DG01_ADDTIME "
        "CONST_OFFLINE_{MAX_OFFLINETIME,MONSTER_COUNT} CONST_{SUPERCRITICAL,COMMAND,COUNTRY}_DAMAGE "
        "CONST_MAX_BATCH_{ENCHANT,BASE_ENCHANT}_LEVEL CONST_HOTTIME_{HOUR,ITEM_PER,GOLD_PER} CONST_MAX_GUILD_MEMBER "
        "CONST_{GUILD_CREATE,CHANGE_BROTHER,COSTUME_LUCKY,EQUIPMENT_CHANGE,EQUIPMENT_DECOMPOSE}_COST "
        "CONST_ELEMENT_{DEF,ATK,ATK_MAX,DEFHP,LOG_DEF}_COST CONST_CHOBO_{END_LEVEL,GOLD_RATIO,ITEM_RATIO,EXP_RATIO} "
        "CONST_{TRANING_UP_VALUE,COUNTRY_SKILL_TIME,MAX_STAGE,RANK_LOG_VALUE}";

    design["ConstValue"]
        .Unique("StringName")
        .Has("StringName", stageFactors + factors + rankNeeds + switches + stages + amounts);
    design.Constants(stageFactors).Within("Value", 1, 1.25);
    design.Constants(factors).Above("Value", 1);  // or a run, or the search for its step, never ends
    design.Constants(rankNeeds).Within("Value", 100).Rises("Value");
    design.Constants(switches).Only("Value", "0 1");
    design.Constants(stages).Only("Value", design["Stage"].Of("StageLevel"));
    design.Constants(amounts + "CONST_{SAVE_TIME,SERVER_TIME_VALUE,DATA_SAVE_CHECK_TIME}").Above("Value");
    // The code has a constant of its own for this value, so the two must change together. Only its
    // integer part is compared.
    design.Constants("CONST_RANK_LOG_VALUE").Only("Value", Text("{0}", int(Constants::RankLogValue)));
    Rows guildOpens = design["ContentLock"].Where("ContentType", "GuildMenu").Where("LockType", "Stage");
    design.Constants("CONST_GUILD_CREATE_STAGE").Above("Value", guildOpens.Max("OpenValue"));  // to join is easier
    design.Constants("CONST_DG0{7,8}_DIFFICULT_HP").Same("Value");
    design.Constants("CONST_DG0{7,8}_DIFFICULT_ATTACK").Same("Value");

    // One past the last stage. This holds because CheckStages demands that StageLevel counts up
    // from 1: 500 rows give 501, and CONST_MAX_STAGE must be just that.
    int beyond = int(design["Stage"].size()) + 1;
    design.Constants("CONST_MAX_STAGE").Only("Value", std::to_string(beyond));
    // Boss health is reckoned one stage past the end and must be neither infinite nor NaN. The row
    // is not used, as the formula takes only a curve and a stage.
    design.Constants("CONST_STAGE_DIFF_450").Holds("Value", "low enough for the last boss's health", [&](auto&) {
        return std::isfinite(Define::Util::GetStageExpressionValue(Define::ExpressionType::BossHP, beyond));
    });
}

static void CheckCurves(Design& design) {
    Rows curves = design["Expression"];
    curves.Are("ExpressionType", Members<Define::ExpressionType>());
    curves.Holds("A", "enough, with C, to start above 0",
                 [](auto& row) { return row.Number("A") + row.Number("C") > 0; });
    // Prices are cut to whole numbers, and nothing is sold for 0.
    curves
        .Where("ExpressionType",
               "Training{ATK,HP,HPRecorver,CP,CR,RangeAttackRatio,ATK02,HP02} RankNeedCount LevelExp "
               "TrainingSpecialAttack{Per,Ratio} GUILD_LEVEL")
        .Above("B")
        .Holds("A", "enough, with C, to start at 1", [](auto& row) { return row.Number("A") + row.Number("C") >= 1; });

    // Turns a curve's name into the enum that the formula wants. The name must be a member of that
    // enum, which the Are demand above asks of the whole column.
    auto valueAt = [](string_view curve, float x) {
        Define::ExpressionType type;
        Parse(curve, type);
        return Define::Util::GetExpressionValue(type, x);
    };
    // The yardstick for the first price of attack and health. If GetGold gives 12 at 1, a first
    // price of 120 passes and 121 does not.
    float tenKills = 10 * Define::Util::GetExpressionValue(Define::ExpressionType::GetGold, 1.f);
    curves.Where("ExpressionType", "TrainingATK TrainingHP")
        .Holds("A", "low enough for ten kills' gold",
               [&](auto& row) { return valueAt(row["ExpressionType"], 1) <= tenKills; });

    // Dungeon curves are reckoned in single floats, as far as the step or the kill at which the next one takes over.
    const std::pair<const char*, float> reaches[] = {{"DG01{,_30,_60,_100,_150,_200,_300,_350,_400,_500}", 1000},
                                                     {"DG0{3,4}", 1000},
                                                     {"DG05{,_30}", 60},
                                                     {"DG05_60", 100},
                                                     {"DG05_100", 150},
                                                     {"DG05_150", 1000}};
    // Only the end point of a curve is reckoned. The first entry covers DG01_HP, DG01_ATK,
    // DG01_30_HP and so on up to DG01_500_ATK, all at 1000, while DG05_60 is tried at 100, where
    // DG05_100 takes over.
    for (auto [kinds, last] : reaches)
        curves.Where("ExpressionType", kinds + string("_{HP,ATK}"))
            .Holds("B", Text("low enough for a float at {0}", last),
                   [&](auto& row) { return std::isfinite(valueAt(row["ExpressionType"], last)); });

    for (string dungeon : {"DG01", "DG05"})
        for (string value : {"ATK", "HP"}) {
            string before = Text("{0}_{1}", dungeon, value);
            // Compares the curves on both sides of each seam. At 60, DG01_60_HP for kill 61 must
            // be no less than DG01_30_HP for kill 60.
            for (int kills : {30, 60, 100, 150, 200, 300, 350, 400, 500}) {
                string next = Text("{0}_{1}_{2}", dungeon, kills, value);
                curves.Where("ExpressionType", next)
                    .Holds("A", "so high that no monster is weaker than the last of " + before,
                           [&](auto&) { return valueAt(next, float(kills + 1)) >= valueAt(before, float(kills)); });
                // The curve just checked is the lower side of the next seam, so the kill counts
                // must stay in rising order.
                before = next;
            }
        }
}

// The meaning of OpenValue hangs on LockType: a quest id, a stage or a rank id. Each type is
// therefore held against a table of its own.
static void CheckLocks(Design& design) {
    Rows locks = design["ContentLock"];
    locks.Are("ContentType", Members<ContentLockType>());
    locks.Where("LockType", "Quest").Only("OpenValue", design["Quest"].Of("QuestID"));
    // The last stage is left out: with 500 stages, 499 is the highest that may open something.
    locks.Where("LockType", "Stage").Within("OpenValue", 1, double(design["Stage"].size()) - 1);
    locks.Where("LockType", "RankUp").Only("OpenValue", design["Rank"].Of("RankID"));
    locks.Where("ContentType", "DiceMenu").Only("LockType", "RankUp").Above("OpenValue");  // rank 0 has no die
}

void CheckBasics(Design& design) {
    CheckCells(design);
    CheckItems(design);
    CheckCurves(design);
    CheckLocks(design);
    CheckConstants(design);
}

}
