/*
 * Checks the tables from which things are drawn by chance: gear, skills and officers, stat
 * options, enhancements and prize wheels. Weights only mean something within the rows that are
 * drawn together, so a check first narrows a table to one pool and then asks for its sum.
 * CheckShownOdds compares such sums by grade with the figures that the odds windows print, both
 * for summons and for gear. Those figures are written out here, so the window, the table and these
 * lists must change together.
 */
#include "devtools/content/Design.h"

namespace Content {

// The odds windows print figures of their own: a draw must keep them, in percent by grade from D upwards.
static void CheckShownOdds(Design& design, const Rows& draw, const vector<double>& shown) {
    // The words give the order of the grades, so shown[0] belongs to D. For 60, 35.11 and 4.89 the
    // weights of D, C and B are checked and higher grades are not looked at. There must be no more
    // figures than grades.
    auto ladder = Words(grades.name);
    for (size_t i = 0; i < shown.size(); ++i) {
        Values ids = design["Item"].Where("Grade", ladder[i]).Of("ItemID");
        // Gives the set of ids a readable name, so that a fault can speak of a grade instead of a
        // row of numbers.
        ids.name = "of grade " + ladder[i];
        draw.Where("ItemID", ids).AddsUp("Freq01", shown[i]);
    }
}

static void CheckGearOdds(Design& design) {
    // One list for each RandomLevel from 1 to 7, and each adds up to 100. Level 3 has 40 for D, 50
    // for C, 8.6 for B, 1.3 for A and 0.1 for S.
    const vector<double> byLevel[] = {{60, 35.11, 4.89},
                                      {55, 38, 6.3, 0.7},
                                      {40, 50, 8.6, 1.3, 0.1},
                                      {25, 42, 27.6, 5.2, 0.15, 0.05},
                                      {9.5, 25, 40, 23.39, 2, 0.1, 0.01},
                                      {0, 15, 52, 29.73, 2.75, 0.5, 0.02},
                                      {0, 0, 40, 54.44, 4.48, 1, 0.08}};
    // The shares of one to five stars, which also add up to 100 and are the same at all seven
    // levels.
    const double byStar[] = {40, 28, 20, 8, 4};
    // Level 10 is allowed in the column, but there are no figures for it here, so the loop ends at
    // 7. CheckSummons adds up level 10 along with the others.
    for (auto& pools : design["EquipmentRandom"].Only("RandomLevel", "1-7 10").By("EquipmentType"))
        for (int level = 1; level <= 7; ++level) {
            Rows pool = pools.Where("RandomLevel", std::to_string(level));
            CheckShownOdds(design, pool, byLevel[level - 1]);
            // The stars divide the same pool a second time, across the grades. The weight of an S
            // item with three stars counts once in the sum for S and once in the sum for three
            // stars, so changing one weight can upset both.
            for (int star = 1; star <= 5; ++star) {
                Values ids = design["Equipment"].Where("ItemStar", std::to_string(star)).Of("ItemID");
                ids.name = Text("of {0} stars", star);
                pool.Where("ItemID", ids).AddsUp("Freq01", byStar[star - 1]);
            }
        }
}

static void CheckSummons(Design& design) {
    Rows officers = design["Partner"];
    design["SkillSpawnRandom"].Only("ItemID", design["PlayerSkill"].Of("SkillID")).AddsUp("Freq01");
    design["PartnerRandom"].Only("ItemID", officers.Of("PartnerID")).AddsUp("Freq01");
    // The leading 0 says that skills of grade D must have no weight in this draw.
    CheckShownOdds(design, design["SkillSpawnRandom"], {0, 40, 32, 21, 7});
    CheckShownOdds(design, design["PartnerRandom"], {53, 40, 6.8, 0.2});
    // Freq01 is a fraction in this table, above 0 and at most 1, while the summon tables above use
    // percents.
    design["PartnerFusionRandom"].Are("GradeID", "D C B A S").Above("Freq01").Within("Freq01", 0, 1);
    design["MakePartnerRandom"].Agrees("Grade", "ItemID", officers, "PartnerID", "Grade");
    // Each grade is a pool of its own here, so the sums are taken grade by grade and not over the
    // table.
    for (auto& grade : Words("D C B A S")) design["MakePartnerRandom"].Where("Grade", grade).AddsUp("Freq01");

    Rows gear = design["EquipmentRandom"], levels = design["RandomReward"];
    gear.Agrees("EquipmentType", "ItemID", design["Equipment"], "ItemID", "EquipmentType");
    gear.Where("RandomLevel", "10").Only("ItemID", design["Equipment"].Where("ItemGrade", "SSSS").Of("ItemID"));
    levels.Unique("RandomID").Only("RewardID", design.Items()).Above("RewardCount");
    levels.Where("RandomLevel", "1").Only("NeedCount", "0");
    // Kinds of gear are drawn apart from each other. Each has its own pools by level, and its own
    // seven reward levels to match byLevel in CheckGearOdds. Level 1 costs nothing, and each later
    // level must ask for more than the one before.
    for (auto& kind : gearKinds.words) {
        Rows pools = gear.Where("EquipmentType", kind);
        for (auto& level : Words("1-7 10")) pools.Where("RandomLevel", level).Unique("ItemID").AddsUp("Freq01");
        levels.Where("RandomType", kind).Counts("RandomLevel", 1).Size(7, 7).Rises("NeedCount");
    }
}

// `counted` are the stats that the lord takes from this kind of option.
static void CheckOptions(const Rows& options, string_view key, const Values& ladder, const Values& counted) {
    options.Unique(key).Above(key).AddsUp("Percent").Only("StatType", counted).InOrder("MinValue MaxValue");
    // A stat that appears at all must come in the grades of the whole ladder. One that is offered
    // in D alone is reported.
    for (auto& stat : options.By("StatType")) stat.Are("Grade", ladder);
}

static void CheckEnhancements(Design& design) {
    // Odds are found by a row's place, prices by its Level.
    for (auto [table, price] : {std::pair{"HorseEnchant", "NeedItemCount"},
                                {"CostumeEnchantRandom", "BaseNeedCount"},
                                {"BrotherEnchantRandom", "BaseNeedCount"}})
        design[table]
            .Counts("Level", 1)
            .Above(price)
            .Within("Success", 0.001, 100)
            .Holds("Destroy", "the rest of 100",
                   [](auto& row) { return std::abs(row.Number("Success") + row.Number("Destroy") - 100) <= 0.001; });
    design["HorseEnchant"].Size(600);
    design["BrotherEnchantRandom"].Size(25);
    design["CostumeEnchantRandom"].Within("Success", 0, 50);  // luck doubles it

    // StatNum splits this table in two. Rows with 1 form the weighted pools, one for each grade;
    // rows with 0 hold the CountryDamage of each officer grade and stay out of the sums.
    Rows bonds = design["BrotherRandom"];
    bonds.Unique("RandomID").Above("RandomID").Only("StatNum", "0 1").Only("StatType", TitledStats() + "CountryDamage");
    Rows drawn = bonds.Where("StatNum", "1");
    bonds.Where("StatNum", "0").Are("RandomGrade", officerGrades).Only("StatType", "CountryDamage");
    for (auto& grade : officerGrades.words)  // a bond that moves to another grade looks for its stats there
        drawn.Where("RandomGrade", grade).AddsUp("percent").Are("StatType", drawn.Of("StatType"));
}

static void CheckWheels(Design& design) {
    Rows wheel = design["RouletteRandom"], event = design["EventRouletteRandom"], posts = design["AppointmentRandom"];
    for (auto& prizes : {wheel, event, posts})
        prizes.Agrees("RewardItemType", "ItemNum", design["Item"], "ItemID", "ItemType").Above("RewardCount");
    // RouletteNum may repeat further down, because the pools 20 and 100 have several rows each, so
    // over the whole table it need only never fall. The rows 1 to 10 are counted one by one and
    // weighed as a pool of their own.
    for (auto& prizes : {wheel, event})
        prizes.NeverFalls("RouletteNum").Where("RouletteNum", "1-10").Counts("RouletteNum", 1).AddsUp("percent");
    wheel.Only("RouletteNum", "1-10 20 100");
    for (auto pool : {"20", "100"}) wheel.Where("RouletteNum", pool).Unique("ItemNum").AddsUp("percent");
    // The rows 101 to 103 are not weighed like the first ten. They are held to a price that grows
    // from row to row.
    event.Except("RouletteNum", "1-10").Are("RouletteNum", "101-103").Above("NeedCount").Rises("NeedCount");
    posts.Unique("RandomNum").Above("RandomNum").AddsUp("percent");
}

void CheckDraws(Design& design) {
    CheckSummons(design);
    CheckGearOdds(design);
    CheckEnhancements(design);
    CheckWheels(design);

    // Stats that dice and gear options have in common. Gear may give two more, which are added in
    // its own call.
    Values ofDice =
        "{Attack,Hp,Critical,RangeCritical}Ratio {Boss,Skill}Damage {Gold,Exp,Item}GetRatio "
        "{Attack,Move}Speed SkillCoolTime ShortDamageReduce";
    // The ladder differs by table: dice and costumes take the officer grades with SSS added, gear
    // takes them without SS.
    CheckOptions(design["DiceRandom"], "DiceRandomID", officerGrades + "SSS", ofDice);
    CheckOptions(design["EquipOptionRandom"], "OptionID", officerGrades - "SS",
                 ofDice + "CriticalPer LongDamageReduce");
    CheckOptions(design["CosutmeOptionRandom"], "DiceRandomID", officerGrades + "SSS",
                 "Pagi{Attack,Hp}Ratio {Boss,Normal,Tobal}Damage {Gold,Exp,Item}GetRatio {Double,Chowal}Ratio "
                 "SpecialAttackPer");
}

}
