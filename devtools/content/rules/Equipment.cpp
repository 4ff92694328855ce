/*
 * Checks what the lord wears and raises: gear, its sets and awakenings, runes, costumes and
 * dragons. Much of it guards numbering, since sets are tied to blocks of gear ids and some rows
 * are found by their place, so a moved or inserted row can upset another table. Other demands make
 * sure that a stat is given somewhere at all. CheckEquipment runs three checks that take nothing
 * from each other.
 */
#include "core/defs/Define.h"
#include "devtools/content/Design.h"

namespace Content {

static void CheckGear(Design& design) {
    Rows gear = design["Equipment"], sets = design["SetItem"];
    gear.Only("EquipmentType", gearKinds).Only("MainStatType", TitledStats()).Above("MaxLevel Price MainStatValue");
    gear.Only("BaseStatType_0{1-3}", TitledStats() + "None").Within("ItemStar", 1, 5).Within("OptionCount", 0, 5);
    // Each kind has a block of 200 ids and uses the first 40: Weapon 1 to 40, Amullet 201 to 240,
    // Ring 401 to 440 and Bracelet 601 to 640. The order of the words below therefore fixes the
    // ids.
    int first = 1;
    for (auto& name : Words("Weapon Amullet Ring Bracelet")) {
        Rows kind = gear.Where("EquipmentType", name);
        // Turns places within a kind into ids. For Ring, where first is 401, places 36 to 39
        // become 436 to 439.
        auto numbers = [&](int from, int to) {
            return kind.Where("ItemID", Text("{0}-{1}", first + from - 1, first + to - 1));
        };
        kind.Counts("ItemID", first).Size(40, 40);
        numbers(1, 35).Only("ItemGrade", "D C B A S SS SSS").Rises("MainStatValue");
        numbers(36, 39).Only("ItemGrade", "SSSS");
        numbers(40, 40).Only("ItemGrade", "Z");

        // Stats read a kind's first row, previews of Z items its second.
        Rows awakening = design["EquipmentChowal"].Where("EquipmentType", name);
        awakening.Size(2, 2).Unique("Grade").Same("UpAbilValue0{2-5}").Last().Only("Grade", "Z");
        // Starts again from awakening, because the chain above has narrowed itself to the last
        // row.
        awakening.Above("NeedChowalCount0{2-5} UpAbilValue0{3-5}").Above("UpAbilValue02", 1);

        // The four SSSS pieces of a kind are shared out among sets 1 to 4, and the single Z piece
        // goes to set 5.
        sets.Where("SetID", "1-4").Are(name + "ID", numbers(36, 39).Of("ItemID"));
        sets.Where("SetID", "5").Only(name + "ID", numbers(40, 40).Of("ItemID"));
        first += 200;
    }
    sets.Counts("SetID", 1).Size(5, 5).Only("SetAbilType0{1,3}", TitledStats());
    sets.Only("SetAbilType02", TitledStats() + "None");  // an empty cell would mean AttackPlus
    sets.Has("SetAbilType0{1-3}",
             "Attack{FromHp,HpPlus} {AllCountryDamage,SpecialAttack}Ampli");  // which no other table gives
    sets.Where("SetID", "1-4").Are("PartnerCountryType", countries);
    sets.Where("SetID", "5").Within("SetAbilValuePer", 0.001, 1);

    Rows runes = design["SoleStat"];
    runes.Unique("ItemID").Tiers("BigNum").InOrder("NeedLevel MaxLevel").Only("Grade", grades);
    runes.Only("StatType", "Equipment{Attack,Hp}Ampli CriticalAmpli").Above("EnchantLevelMax NeedLevelUpCount");
    for (auto& tier : runes.By("BigNum")) tier.Same("NeedLevel");
}

static void CheckCostumes(Design& design) {
    // NeedCount has two meanings, a rank id for costumes with IsRankItem and a price for the rest,
    // so the rows are split first.
    Rows costumes = design["Costume"], upgrades = design["CostumeUpgrade"];
    Rows worn = costumes.Where("IsRankItem True", [](auto& row) { return row.Is("IsRankItem"); });
    Rows bought = costumes.Except("CostumeID", worn.Of("CostumeID"));
    // Ids and ranks run in step: 30001 goes with rank 0, 30002 with rank 1, and so on up to the
    // last rank.
    worn.Counts("CostumeID", 30001).Counts("NeedCount", 0).Are("NeedCount", design["Rank"].Of("RankID"));
    bought.Above("NeedCount", design["Rank"].Max("RankID"));  // or its price reads like a rank
    // The six stats open in order, and the last of them no later than MaxLevel, so that all can be
    // reached.
    bought.Only("SetItem", design["SetItem"].Of("SetID") + "0").InOrder("Abil0{1-6}Open MaxLevel");
    // Each level needs a row of odds in CostumeEnchantRandom, so MaxLevel ends where its rows do.
    bought.Within("MaxLevel", 1, double(design["CostumeEnchantRandom"].size()));
    bought.Has("GetAbilType0{1-6}", "Costume{Attack,Hp}Ratio Set01{Per,Ratio}");  // which no other table gives
    bought.Only("GetAbilType0{1-6}", upgrades.Of("StatType"));  // or awakening would turn the stat to 0

    upgrades.Unique("StatID StatType").Only("StatType", TitledStats());
    upgrades.Within("UpgradeAbilValue01", 1).InOrder("UpgradeAbilValue0{1-3}");
    // Chances, costs and items are asked of the first row alone, unlike the values above.
    upgrades.First().Within("UpgradePer0{1-3}", 1, 100).Above("UpgradeNeed0{1,2}0{1-3}");
    upgrades.First().Only("UpgradeItem01", "5011").Only("UpgradeItem02", "5018");
}

static void CheckDragons(Design& design) {
    for (auto& element : Members<Define::DragonType>().words) {
        Rows dragon = design["Dragon"].Where("DragonType", element);
        // Four rising rows with four allowed values leave one choice: UnlockAbilCount is 0, 2, 4
        // and 5 for steps 1 to 4.
        dragon.Counts("Step", 1).Size(4, 4).Rises("MaxLevel UnlockAbilCount").Only("UnlockAbilCount", "0 2 4 5");
        dragon.Within("UpgraderPer", 1, 100).Above("UpgradeNeedCount MaxUpgradeCount LevelNeedCount");
        dragon.Where("Step", "1")
            .Within("UpgraderPer", 1, 99)
            .Only("AbilType0{1,2}", "None")
            .Only("AbilValue0{1,2}", "0");
        // Three steps share three stats. For Fire these are FireAddAtk, FireAtkRatio and
        // FireAtkDefAmpli; the second stat below has only two, and step 4 goes without.
        dragon.Where("Step", "2-4").Are("AbilType01", element + "{AddAtk,AtkRatio,AtkDefAmpli}");
        dragon.Where("Step", "2-3").Are("AbilType02", element + "{AddDef,DefRatio}");
        dragon.Where("Step", "4").Only("AbilType02", "None");
    }
    for (auto& step : design["Dragon"].By("Step")) step.Same("UpgraderPer");  // all dragons roll by the Fire rows
}

void CheckEquipment(Design& design) {
    CheckGear(design);
    CheckCostumes(design);
    CheckDragons(design);
}

}
