#include "core/defs/Define.h"
#include "devtools/content/Design.h"

namespace Content {

static size_t CountOf(const Line& skill, const string& list) {
    return skill[list].find("None") == string::npos ? skill.List(list).size() : 0;
}

// A skill's buffs or debuffs, and the tokens that show them in its text.
static void CheckEffects(const Rows& skills, const string& effect, const string& token) {
    skills.Holds(effect + "Value", "as long as " + effect + "Type",
                 [&](auto& skill) { return CountOf(skill, effect + "Value") == CountOf(skill, effect + "Type"); });
    skills.Holds("SkillDetail", "within what " + effect + "Value holds", [&](auto& skill) {
        auto names = [&](const char* end) { return skill["SkillDetail"].find(token + end) != string::npos; };
        return CountOf(skill, effect + "Value") >= (names("2_") ? 2 : names("_") ? 1 : 0);
    });
}

void CheckSkills(Design& design) {
    Rows skills = design["PlayerSkill"];
    Rows active = skills.Where("SkillType", "Active"), passive = skills.Where("SkillType", "Passive");
    skills.Within("SkillID", 10000, 99999);  // buffs are found by a part of their name: no id may lie within another
    skills.Only("SkillGrade", design["SkillPrayRandom"].Of("SkillGrade")).Only("SkillType", "Active Passive");
    skills.Above("BaseNeedCount MaxLevel").Only("MoveType", "Line None");
    skills.Only("DebuffType", "None AttackSpeed Weakness ReduceDamage Stun");
    // What is taken from a foe is below 0, and falls with the level.
    Values taken = "AttackSpeed ReduceDamage";
    auto takes = [&](auto& skill) {
        return Any(skill.List("DebuffType"), [&](auto& type) { return taken.Has(type); });
    };
    skills.Where("a debuff that takes", takes)
        .Only("DebuffType", taken)
        .Within("DebuffValue DamageLevelUp", -1, -0.001);
    Rows others = skills.Where("no such debuff", std::not_fn(takes)).Above("DamageLevelUp");
    others.Except("DebuffType", "None").Within("DebuffValue", 0);
    skills.Except("CheckTime", "KillMonster").Only("BuffType", Members<Define::StatType>() + "None");
    CheckEffects(skills, "Buff", "_BUFFVALUE");
    CheckEffects(skills, "Debuff", "_DEBUFFVALUE");

    active.Has("SkillID", "50001 50005 50006 50010 50012 50016").Above("CoolTime SkillRange TargetCount");
    active.Only("SkillRealType", "Attack Heal Buff Debuff HpReduceBuff");
    active.Holds("SkillObject", "an effect", [](auto& skill) { return skill["SkillObject"] != "None"; });
    active.Holds("IsParent", "True, which FixedTarget needs",
                 [](auto& skill) { return skill.Is("IsParent") || !skill.Is("FixedTarget"); });
    active.Where("SkillRealType", "HpReduceBuff").Within("DamageRatio", 0, 0.9);

    passive.Has("SkillID", "60001 60006 60007 60009 60012");
    passive.Only("CheckTime",
                 "None PowerUp PowerUpEnd CriticalAttack PartnerCriticalAttack Die HpTen KillMonster "
                 "PartnerBatch");
    passive.Where("CheckTime", "None").Within("BuffTime", -1, -1);
    passive.Except("CheckTime", "None PartnerBatch").Within("MaxApeendCount", 1);
    passive.Where("CheckTime", "Die").Size(0, 1).Above("CoolTime");  // or the lord never stays dead
    passive.Where("CheckTime", "KillMonster").Only("BuffType", "SkillCoolReduce");

    design["PlayerSkillCollection"]
        .Counts("ItemID", 1)
        .Only("NeedSkillID", skills.Of("SkillID"))
        .Distinct("NeedSkillID")
        .Only("AbilType", TitledStats())
        .Above("MaxLevel");
    design["SkillPrayNeed"].Counts("Level", 1).Above("NeedTotalPoint").Rises("AbilValue");
    design["SkillPrayRandom"]
        .Are("SkillGrade", "C B A S SS")
        .Above("MinCount ConsumeCount")
        .InOrder("MinCount MaxCount");
    design["PagiSkill"]
        .Unique("SkillID SkillName")
        .Has("PagiSkillType", Members<Define::PagiSkillType>())
        .Within("PerValue", 0, 100);
}

}
