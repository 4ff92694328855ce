#pragma once
#include "core/defs/Skills.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::PlayerSkill {

// The words in a SkillDetail that stand for the skill's values.
ENUM(SkillDetailType, DAMAGE, TARGET, DURATION, _BUFFVALUE_, _BUFFVALUE2_, _BUFFTIME, _BUFFTIME2, _DEBUFFVALUE_,
     _DEBUFFVALUE2_, _DEBUFFTIME, _DEBUFFTIME2, MAX);

struct Effect {
    string_view type;
    float value;
};

ROW(Cells,
    ENUM(SkillTypeEnum, Active, Passive, None);
    ENUM(TargetType, Player, Enemy, None);
    ENUM(SkillRealType, Attack, Heal, Buff, Debuff, HpReduceBuff, None);
    ENUM(SkillCheckTime, PowerUp, PowerUpEnd, CriticalAttack, PartnerCriticalAttack, Attack, Die, HpTen, Stun,
         KillMonster, PartnerBatch, None);
    int SkillID;
    Sprite ItemSprite COLUMN(SkillID);
    string SkillGrade;
    string SkillName;
    SkillTypeEnum SkillType;
    TargetType SkillTargetType COLUMN(TargetType);
    SkillRealType SkillRealType0 COLUMN(SkillRealType);
    SkillCheckTime CheckTime;  // when a passive skill fires
    string SkillStartAction;
    string SkillEndAction;
    bool OnAnimation;
    float Duration;  // of the effect object; 0 or less: unlimited
    float CoolTime;
    float SkillRange;
    float DamageRatio;
    float DamageLevelUp;
    float ShakeValue;
    float ShakeTime;
    string SkillObject;
    float CreateDelay;
    bool TargetSame;
    int TargetCount;
    int MaxTargetCount;
    bool FixedTarget;
    int BaseNeedCount;
    int MaxLevel;
    bool WaitForEnd;
    float BuffTime;
    float DebuffTime;
    string MoveType;  // "Line" or "None"
    string SkillDetail;
    int MaxApeendCount;  // how often its buff stacks
    bool IsParent;  // the effect object follows the caster
    bool HitSound;
);
struct Item : Cells {
    vector<string> BuffType, DebuffType;
    vector<float> BuffValue, DebuffValue;  // at level 1

    // A level below 1 counts as 1.
    float GetValue(int level) const { return DamageRatio + Growth(level); }
    vector<Effect> GetBuffs(int level) const { return Pair(BuffType, BuffValue, level); }
    vector<Effect> GetDebuffs(int level) const { return Pair(DebuffType, DebuffValue, level); }
    int GetNeedCount(int level) const { return BaseNeedCount + 2 * (std::max(level, 1) - 1); }  // copies, to leave it

private:
    float Growth(int level) const { return DamageLevelUp * float(std::max(level, 1) - 1); }
    vector<Effect> Pair(const vector<string>& types, const vector<float>& values, int level) const;
};
void Read(const Json& from, Item& to);

// The lord's skills.
class Manager : public Base::Table<Item, &Item::SkillID> {};

}
namespace Chart {
inline Ref<BackendData::Chart::PlayerSkill::Manager> PlayerSkill;
}
