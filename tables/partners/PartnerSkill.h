#pragma once
#include "core/defs/Skills.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::PartnerSkill {

// An officer's skill. The game loads no table of these.
ROW(Item,
    ENUM(Target, Self, Player, FriendlyAll, AttackTarget, EnemyAll);
    int SkillID;  // that of its officer
    Define::SkillType SkillType;
    Target EffectTarget;
    float CoolTime;
    float SkillDuration;
    vector<Define::SkillBuffType> SkillBuffType;
    vector<float> EffectBaseRatio;  // of each of those, at the officer's level 1
    vector<float> EffectUpRatio;    // and for each further one
    float EffectTime;
    float EffectRandom;
    int MaxApeendCount;
    string SkillDetail;
);

}
