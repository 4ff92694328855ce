#include "core/defs/Define.h"
#include "devtools/content/Design.h"

namespace Content {

// What must be open to meet a goal.
static const std::pair<const char*, Values> goalsBehind[] = {
    {"SpawnMenu", "Spawn{Weapon,Amullet,Ring,Skill,Partner}"},
    {"Amullet", "{Spawn,Change,Enchant}Amullet"},
    {"Ring", "{Spawn,Change}Ring"},
    {"SkillMenu", "{Spawn,Equip,Auto,EquipPassive,Enchant}Skill EnchantSkillCollect"},
    {"PartnerMenu", "{Spawn,Enchant,Make}Partner Partner{RankUp,Fusion} FriendlyEnchant"},
    {"PartnerBatchMenu", "BatchPartner BatchPartner02"},
    {"AdsMenu", "AdsAttack"},
    {"StageAutoButton", "AutoStageClear"},
    {"GameSpeed", "SpeedUp"},
    {"DungeonMenu", "DG0{1-5}Enter"},
    {"DG02", "DG02Enter"},
    {"DG03", "DG03Enter"},
    {"DG04", "DG04Enter"},
    {"DG05", "DG05Enter"},
    {"DiceMenu", "DiceSet01"},
    {"HorseStat", "Horse{LevelUp,Stat,GradeC}"},
    {"MissionMenu", "MissionClear"},
    {"RoulleteMenu", "UseRullete"},
    {"QuestMenu", "{Equipment,Partner}Quest"},
    {"TobalMenu", "UseTobal"},
    {"AchievementMenu", "GetAchievement"},
    {"BrotherMenu", "{Equip,Enchant}Brother"},
};

// Walks the chain as a player who has done what it asked, and no more.
static void CheckGoalsAreOpen(Design& design) {
    Map<string, double> reached;
    Rows locks = design["ContentLock"];
    for (auto& quest : design["Quest"]) {
        const string& goal = quest["QuestType"];
        reached["Quest"] = quest.Number("QuestID");
        for (auto& [content, goals] : goalsBehind)
            if (goals.Has(goal))
                for (auto& lock : locks.Where("ContentType", content))
                    if (reached[lock["LockType"]] < lock.Number("OpenValue"))
                        quest.Fault("QuestType", Text("'{0}' needs {1}, which is still locked", goal, content));
        if (goal == "StageClear") reached["Stage"] = quest.Number("RequestCount");
        if (goal == "RankUp") reached["RankUp"] = quest.Number("RequestCount");
    }
}

void CheckQuests(Design& design) {
    for (auto& table : Words("Quest Mission Achievement {Blossom,Newbie,Spawn}EventMission PartnerSpawnMission"))
        design[table]
            .Above("RequestCount")
            .Only("RewardItem", design.Items())
            .Holds("RewardItem", "a reward with counts above 0", [](auto& row) {
            auto rewards = row.Rewards();
            return !rewards.empty() && All(rewards, [](auto& reward) { return reward.Count > 0; });
        });

    double lastStage = double(design["Stage"].size()) - 1;  // the boss of the very last is not to be beaten
    for (auto [table, type] : {std::pair{"Quest", "QuestType"},
                               {"Achievement", "AchievementContentType"},
                               {"NewbieEventMission", "MissionContentType"}}) {
        design[table].Where(type, "StageClear").Within("RequestCount", 1, lastStage).Rises("RequestCount");
        design[table].Where(type, "RankUp").Only("RequestCount", design["Rank"].Of("RankID"));
    }

    Rows quests = design["Quest"];
    quests.Counts("QuestID", 1).Counts("NextQuestID", 2).Only("QuestType", Members<Define::QuestType>());
    quests.Except("QuestType", "StageClear RankUp").Holds("QuestContent", "naming its count", [](auto& quest) {
        int count = int(quest.Number("RequestCount"));
        return count == 1 || quest["QuestContent"].find(std::to_string(count)) != string::npos;
    });
    CheckGoalsAreOpen(design);
    // Three a day: elsewhere the chain could stand still until midnight.
    quests.Where("QuestType", "AdsAttack")
        .Only("QuestID", design["ContentLock"].Where("ContentType", "AdsMenu").Of("OpenValue"));

    Rows missions = design["Mission"];
    missions.Only("MissionType", Members<Define::MissionType>());
    missions.Only("MissionContentType", Members<Define::MissionContentType>());
    Rows total = missions.Where("MissionContentType", "DailyMission");
    double others = double(missions.Where("MissionType", "Daily").size() - total.size());
    total.Size(1, 1).Only("MissionType", "Daily").Within("RequestCount", 1, others);

    Rows feats = design["Achievement"];
    feats.Only("AchievementType", design["AchievementMenu"].Unique("AchievementType").Of("AchievementType"));
    feats.Only("AchievementContentType", Members<Define::AchievementContentType>());
    feats.Only("NeedIDs", feats.Of("AchievementID") + "0").Holds("NeedIDs", "before it", [](auto& feat) {
        return All(feat.List("NeedIDs"), [&](auto& id) { return std::stoi(id) < feat.Number("AchievementID"); });
    });

    Rows errands = design["SearchQuest"];
    errands.Unique("SearchQuestID").Paired("NeedEquipTypes NeedGrades").Only("QuestGrade NeedGrades", grades);
    errands.Only("RewardItemNum", design.Items()).Above("RewardItemCount SpendMinTime");
    errands.Where("SearchQuestType", "Equipment").Size(4).AddsUp("Percent").Only("NeedEquipTypes", gearKinds);
    errands.Where("SearchQuestType", "Partner").Size(4).AddsUp("Percent").Only("NeedEquipTypes", "Partner");
}

}
