/*
 * Checks the tables by which the lord grows: training, ranks, the horse, the spirit and the books.
 * Many of these rows are found by id, so CheckMeanings ties each id to the stat that the table
 * names. Thresholds are bounded by what a player can gather at most, such as the sum of MaxLevel
 * over all books. CheckLadders looks across tables where a higher row takes the place of a lower
 * one.
 */
#include "devtools/content/Design.h"

namespace Content {

// The lord's stats read these rows by their ids, whatever their StatType says.
static void CheckMeanings(const Rows& rows, string_view key, int id, string_view stats) {
    // There must be as many rows as stats, with ids that count up from the given one. The order of
    // the words is thus the order of the ids: for Training, AttackPlus is 1, HpPlus is 2 and
    // HpRecorverRatio is 3.
    rows.Counts(key, id).Size(Words(stats).size(), Words(stats).size()).Above("GrowingStat");
    // Moves id on with each stat, so this has to come after the count above, which needs the first
    // id.
    for (auto& stat : Words(stats)) rows.Where(key, std::to_string(id++)).Only("StatType", stat);
}

// The office page shows whole percents, and hides the line of None.
static void CheckOfficeAdditions(const Rows& ranks) {
    for (auto& [place, stat] :
         {std::pair("01", "SpecialAttackPer"), {"02", "SpecialAttackRatio"}, {"03", "ChowalAmpli"}}) {
        string type = Text("AdditionStatType{0}", place), value = Text("AdditionStatValue{0}", place);
        // A place that gives nothing must also have the value 0, since its line is hidden and a
        // value there would go unseen.
        ranks.Only(type, Text("None {0}", stat)).Where(type, "None").Only(value, "0");
        ranks.Where(type, stat).Holds(value, "a whole percent", [&](auto& rank) {
            // Rounds to the nearest percent and allows a tiny difference, because a fraction such
            // as 0.07 is not exact in binary. 0.125 gives 12.5, is rounded to 13 and fails; 0.004
            // is rounded to 0 and fails as well.
            double percent = std::round(100 * rank.Number(value));
            return percent >= 1 && std::abs(100 * rank.Number(value) - percent) < 1e-6;
        });
    }
}

static void CheckLord(Design& design) {
    Rows training = design["Training"], ranks = design["Rank"], emperor = design["RankEmperor"];
    CheckMeanings(training, "StatID", 1,
                  "{Attack,Hp}Plus HpRecorverRatio Critical{Per,Ratio} RangeAttackRatio SpecialAttack{Per,Ratio}");
    // ConditionID is a rank only where Condition says Rank, so other rows are not held against the
    // Rank table.
    training.Only("Condition", "None Rank").Where("Condition", "Rank").Only("ConditionID", ranks.Of("RankID"));
    CheckMeanings(
        design["Stat"].Above("MaxLevel NeedCount"), "StatID", 1,
        "{Attack,Hp}Plus Critical{Per,Ratio} {Gold,Exp}GetRatio AttackSpeed {Skill,Boss}Damage {Attack,Hp}Ampli");
    // These ids start at 0, unlike those of Training and Stat: AttackRatio is 0 and
    // RangeCriticalRatio is 5.
    CheckMeanings(design["RankStat"], "RankStatID", 0,
                  "{Attack,Hp}Ratio {Skill,Boss}Damage Range{Attack,Critical}Ratio");

    ranks.Counts("RankID", 0).Size(8, 11);  // seven dice want a rank each; the colours end at 10
    ranks.Unique("RankName").Rises("UnlockLevel").Only("AbilCount", "3");
    ranks.Within("PartnerBatch", 1, 8).NeverFalls("PartnerBatch AbiliValue");  // the field has eight places
    ranks.Where("RankID", "6").Within("UnlockLevel", 500);  // from there on the price has a term in (level - 500)
    CheckOfficeAdditions(ranks);

    emperor.Counts("Level", 0).Rises("ChowalNeedCount").First().Only("ChowalNeedCount", "0");
    // The most that can be asked is the UnlockLevel of the top rank for each row of RankStat. With
    // an UnlockLevel of 1000 and six rows, that is 6000.
    emperor.Within("ChowalNeedCount", 0, ranks.Max("UnlockLevel") * double(design["RankStat"].size()));
    emperor.Only("AdditionStatType01", "ChowalPer").Only("AdditionStatType02", "ChowalRatio");
    emperor.Only("AdditionStatType03", "ChowalAmpli");
}

static void CheckHorse(Design& design) {
    Rows ranks = design["HorseRank"], stats = design["HorseStat"];
    ranks.Counts("RankID", 0).Size(7, 7).Rises("AbilValue").First().Only("RankName", "무급").Only("AbilValue", "0");
    // The picture is named after the rank's id, so rank 3 needs Horse_3. Rank 0 has no such
    // picture and is left out.
    ranks.Except("RankID", "0").Holds("ImagePath", "Horse_ and its rank", [](auto& rank) {
        return rank["ImagePath"] == "Horse_" + rank["RankID"];
    });

    // The last ranks ask for more levels than the plain stats have.
    stats.Counts("StatID", 1).Size(12, 12).Only("MaxLevel", "300").Only("NeedItemNum", design.Items());
    // The twelve stats fall into two halves, and Upgrade tells them apart: 0 for the plain ones
    // with a title, 1 for the other six.
    stats.Where("StatID", "1-6").Only("Upgrade", "0").Only("StatType_0{1-3}", TitledStats());
    stats.Where("StatID", "7-12").Only("Upgrade", "1").Only("UpStatValue_01", "0");  // or level 0 would give it
    stats.Only("StatType_0{1-3}",
               "None {Attack,Hp}EndRatio {Boss,Skill,Reduce,AllCountry}Damage {Gold,Exp,Item}GetRatio "
               "{Attack,Move}Speed Pagi{Attack,Hp}Ratio PartnerAttack{Ratio,Ampli} Range{Attack,Critical}Ratio "
               "SkillDamageAmpli SkillCoolTime SpecialAttack{Per,Ratio} {Short,Long}DamageReduce");
    stats.Has("StatType_0{1-3}", "MoveSpeed {Short,Long}DamageReduce");  // which no other table gives
}

static void CheckSpiritAndBooks(Design& design) {
    Rows spirit = design["Pagi"], books = design["Book"], ranks = design["BookRank"], boxes = design["BookRankReward"];
    for (auto& stats : {spirit, books}) stats.Only("NeedItemID", design.Items()).Above("MaxLevel NeedCount");

    spirit.Unique("PagiStatID").Has("PagiStatID", "1").Within("AddNeedCount", 0);
    spirit.Are("StatType", "Pagi{Attack,Hp,Gold,Exp}Ratio PartnerAttackAmpli SkillDamageAmpli");
    // The sockets open in order, and the sixth within reach. If six stats end at level 100 each,
    // the total can be 600 at most, so a SixSocketLevel of 601 would never come.
    spirit.Where("PagiStatID", "1")
        .InOrder("{First,Second,Third,Four,Five,Six}SocketLevel")
        .Within("SixSocketLevel", 0, spirit.Sum("MaxLevel"));
    // The same bound holds for the spirit's skills, which open by total level too.
    design["PagiSkill"].Within("NeedTotalLevel", 0, spirit.Sum("MaxLevel"));

    books.Counts("StatID", 1).Same("MaxLevel");
    books.Are("StatType", "Throne{Attack,PartnerAttack,Chowal,BossAttack,NormalAttack} DungeonAttack");
    // Seven ranks that count from 0 end at 6, and the MaxRank in the first row must say the same.
    ranks.Counts("RankID", 0).Size(7, 7).Rises("UnlockLevel").First().Only("MaxRank", "6");
    // The first book can speak for all of them, because they were held to one MaxLevel above. The
    // last rank opens at just that level.
    ranks.Last().Only("UnlockLevel", books.First().Of("MaxLevel"));
    ranks.Only("AbilType0{1-3}", "ThroneAttack ThronePartnerAttack EnchantStoneGetRatio StunPer");

    boxes.Counts("RankLevel", 0).Rises("RankNeedCount").First().Only("RankNeedCount", "0");
    // Boxes are earned by the levels of all books together, so the last one may not ask for more
    // than their sum.
    boxes.Within("RankNeedCount", 0, books.Sum("MaxLevel")).Only("GetItemNum", design.Items());
    boxes.Above("MinCount").InOrder("MinCount MaxCount");
    // A second reward is optional. Rows with a MinCount02 below 1 have none, and their other
    // columns for it are not looked at here.
    boxes.Where("a second reward", [](auto& box) { return box.Number("MinCount02") >= 1; })
        .Only("GetItemNum02", design.Items())
        .InOrder("MinCount02 MaxCount02");
}

// Of a ladder's rows only the one that the player has reached counts.
static void CheckLadders(Design& design) {
    // A table with two lists of columns that belong together by place, such as AbilType01 with
    // AbilValue01.
    struct Ladder {
        const char *table, *stats, *values;
    };
    // Reaching a row replaces the one before it, so what a lower row gave must not shrink or
    // vanish higher up. BookRankReward comes twice, since the smallest and the largest count of a
    // reward are each a ladder.
    for (auto& ladder : {
             Ladder{"Rank", "AdditionStatType0{1-3}", "AdditionStatValue0{1-3}"},
             {"RankEmperor", "AdditionStatType0{1-3}", "AdditionStatValue0{1-3}"},
             {"BookRank", "AbilType0{1-3}", "AbilValue0{1-3}"},
             {"BookRankReward", "GetItemNum GetItemNum02", "MinCount MinCount02"},
             {"BookRankReward", "GetItemNum GetItemNum02", "MaxCount MaxCount02"},
             {"SkillPrayNeed", "StatType", "AbilValue"},
         })
        design[ladder.table].NeverTakes(ladder.stats, ladder.values);
}

void CheckGrowth(Design& design) {
    CheckLadders(design);
    CheckLord(design);
    CheckHorse(design);
    CheckSpiritAndBooks(design);
}

}
