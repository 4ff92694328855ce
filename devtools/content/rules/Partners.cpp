#include "devtools/content/Design.h"

namespace Content {

static void CheckOfficers(Design& design) {
    Rows officers = design["Partner"];
    officers.Are("PartnerID", "{1-4}00{1-9} {1-4}0{10-30}").First().Only("PartnerID", "1001");
    officers.Holds("CountryType", "the country of its id",
                   [](auto& row) { return row.Number("CountryType") == int(row.Number("PartnerID")) / 1000 - 1; });
    auto ladder = Words(officerGrades.name);
    officers.Holds("Grade", "the grade of its number", [&](auto& row) {
        size_t place = (int(row.Number("PartnerID")) % 100 - 1) / 5;
        return place < ladder.size() && row["Grade"] == ladder[place];
    });
    officers.Only("AttackType", "Sword Bow Magic").Within("AttackRange", 0.1, 9.9);
    officers.Above("AttackDelay MoveSpeed MaxGrade Price PartnerCost RankUpNeedCount");

    // The awakenings that the sums count.
    officers.Except("Grade", "SS").Only("RankAbil0{1,2}Type", "AttackRatio HpRatio");
    officers.Where("Grade", "SS")
        .Covers("RankAbil0{1-3}Type", "ReduceDamage Chowal{Per,Ratio} StunPer Element{Atk,Def}Ampli");
    officers.Where("Grade", "D C B").Only("RankAbil03Type", "None");
    int number = 0;
    for (auto& country : Words(countries.name))
        officers.Where("Grade", "A S")
            .Where("CountryType", std::to_string(number++))
            .Only("RankAbil03Type", country + "CountrySkillCoolTime");
}

static void CheckCountries(Design& design) {
    Rows troops = design["PartnerBatchEnchant"], bonds = design["BrotherEnchantAbil"];
    troops.Unique("StatID")
        .Only("PartnerCountryType", countries)
        .Only("StatType", TitledStats())
        .Above("StatAbilValue")
        .Holds("AppendNeedCount", "whole", [](auto& row) { return row["AppendNeedCount"].find('.') == string::npos; });
    bonds.Unique("StatID").Only("PartnerCountryType", countries).Within("NeedLevel", 1, 30 * 25);
    bonds.Covers("StatType", "Pagi{Attack,Hp}Ratio PartnerAttackAmpli SkillDamageAmpli DoublePer");
    int stone = 5022;
    for (auto& country : Words(countries.name)) {
        // The windows use one set of rows for all four.
        size_t troopRows = troops.size() / 4, bondRows = bonds.size() / 4;
        troops.Where("PartnerCountryType", country)
            .Size(troopRows, troopRows)
            .Has("StatType", "AttackPlus HpPlus")
            .Only("NeedItemNum", std::to_string(stone++));
        bonds.Where("PartnerCountryType", country)
            .Size(bondRows, bondRows)
            .Counts("Level", 1)
            .Rises("NeedLevel")
            .Only("MaxLevel", std::to_string(bondRows));
    }
}

void CheckPartners(Design& design) {
    CheckOfficers(design);
    CheckCountries(design);

    Rows sets = design["DoGam"];
    sets.Unique("DoGamID DoGamName").Has("CountryType", countries + "All").Only("CountryType", countries + "All");
    sets.Only("PartnerList", design["Partner"].Of("PartnerID")).Distinct("PartnerList");
    sets.Only("Grade", grades);
    sets.Covers(
        "StatType",
        "{Attack,Hp}{Ratio,Ampli} {Critical,SpecialAttack,Chowal}{Per,Ratio} {Double,Stun}Per RangeCriticalRatio "
        "{Gold,Exp,Item}GetRatio {Boss,Skill,Reduce,AllCountry}Damage SkillCoolTime "
        "{Wee,Chok,Oh,Gun,All}CountrySkillCoolTime Element{Atk,Def}Ratio");

    double mostCost = design["Rank"].Max("PartnerBatch") * design["Partner"].Max("PartnerCost");
    design["PartnerCost"].Unique("AbilID").Within("BatchNeedCost", 1, mostCost).Rises("BatchNeedCost");
    design["Appointment"]
        .Unique("ItemID")
        .Only("NeedRank", design["Rank"].Of("RankID"))
        .Within("NeedRannge", 0, 3)
        .Above("GetPoint CompTime")
        .Rises("GetPoint");
    design["TrainingSchool"]
        .Counts("Level", 0)
        .Above("NeedPoint GetPoint CompTime NeedLevelSumPoint")
        .Has("Level", design.Constants("CONST_TRANING_UP_VALUE").Of("Value"));
}

}
