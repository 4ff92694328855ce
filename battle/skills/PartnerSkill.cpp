/*
 * Turns one row of skill data into buffs for whomever the row's target names. Effects() works out
 * their names and strengths, StartSkill() gives them out, and EndSkill() builds the same names
 * again to take them back, so the row must stay the same in between. For a whole side or all
 * monsters, a subscription to AddSpawnBuff() also serves newcomers until EndSkill() drops it.
 */
#include "battle/skills/PartnerSkill.h"

#include "battle/actors/EnemyManager.h"
#include "battle/actors/PartnerManager.h"
#include "battle/actors/PlayerControl.h"
#include "battle/stage/StageManager.h"
#include "battle/stats/Buff.h"
#include "battle/stats/Stat.h"
#include "records/partner/UserPartner.h"

COMPONENT(PartnerSkill);
COMPONENT(PartnerSkillManager);

void PartnerSkill::InitSkillNum(int partnerNum) {
    _partnerNum = partnerNum;
    EnemyManager::instance->OnEnemySpawn -= this;
    object.Get<Stat>()->UpdateStat();
}

// StartSkillDurationTime() runs on the length set here, so this must come first whenever the row
// changes.
void PartnerSkill::ResetSkill() {
    if (!partnerSkillData) return;
    _timerBuffer.time = partnerSkillData->CoolTime;
    _durationTimerBuffer.time = partnerSkillData->SkillDuration;
    _timerBuffer.timer = _durationTimerBuffer.timer = 0;
}

// Others get only what is a stat. He himself gets all but what needs a blow to come about.
vector<PartnerSkill::Effect> PartnerSkill::Effects() const {
    using Kind = Define::SkillBuffType;
    constexpr Kind byBlows[] = {Kind::AttackRandomAttackSpeed, Kind::MakeAttackSpeedReduce, Kind::AttackSpeedByAttack,
                                Kind::AttackRatioByAttack};
    const Item& row = *partnerSkillData;
    auto owned = UserPartner->GetItem(row.SkillID);
    // Strength grows from the second level on: a base of 0.1 with 0.02 a level gives 0.1 at level
    // 1 and 0.18 at level 5. An officer who is not owned counts as level 1.
    float gained = owned ? float(owned->PartnerLevel - 1) : 0;
    vector<Effect> effects;
    // The ratio lists are read at the same index as SkillBuffType, so they must be at least as
    // long.
    for (size_t i = 0; i < row.SkillBuffType.size(); ++i) {
        Kind kind = row.SkillBuffType[i];
        if (row.EffectTarget == Item::Target::Self ? std::ranges::count(byBlows, kind)
                                                   : !Define::IsStatType(ToText(kind)))
            continue;
        // For the lord this kind starts from the row's chance instead of its base ratio; the gain
        // by level is added either way.
        bool isChance = kind == Kind::DodgePerRandom && row.EffectTarget == Item::Target::Player;
        float base = isChance ? row.EffectRandom : row.EffectBaseRatio.at(i);
        effects.push_back({Text("{0}_{1}", row.SkillID, ToText(kind)), base + row.EffectUpRatio.at(i) * gained});
    }
    return effects;
}

// Also the handler of both subscriptions, so it looks for a row itself. A newcomer is given the
// whole SkillDuration, not what is left of it.
void PartnerSkill::AddSpawnBuff(Control& control) const {
    if (!partnerSkillData) return;
    for (auto& [buffName, value] : Effects())
        control.buff->AddBuff(buffName, value, partnerSkillData->SkillDuration, partnerSkillData->EffectTime);
}

void PartnerSkill::StartSkill() {
    if (!partnerSkillData || !UserPartner->GetItem(partnerSkillData->SkillID)) return;
    const Item& row = *partnerSkillData;
    switch (row.EffectTarget) {
        case Item::Target::Self: return AddSpawnBuff(*object.Get<Control>());
        case Item::Target::Player: return AddSpawnBuff(*StageManager::instance->PlayerControl);
        case Item::Target::FriendlyAll:
            // The lord is served apart from the partners, and EndSkill() has to take the buffs
            // back in the same two steps.
            AddSpawnBuff(*StageManager::instance->PlayerControl);
            for (auto& [buffName, value] : Effects())
                PartnerManager::instance->AddAllBuff(buffName, value, row.SkillDuration);
            return PartnerManager::instance->OnAddPartner += {this, &PartnerSkill::AddSpawnBuff};
        case Item::Target::EnemyAll:
            for (auto& [buffName, value] : Effects())
                EnemyManager::instance->AddBuff(buffName, value, row.SkillDuration);
            return EnemyManager::instance->OnEnemySpawn += {this, &PartnerSkill::AddSpawnBuff};
        case Item::Target::AttackTarget: return;
    }
}

void PartnerSkill::StartSkillDurationTime() {
    if (partnerSkillData && partnerSkillData->SkillType != Define::SkillType::Passive)
        Scheduler::Timer::instance->TimerStart(_durationTimerBuffer, {}, {this, &PartnerSkill::EndSkill});
}

// Both subscriptions are dropped whatever the target, and before the buffs, so that nobody who
// comes later is given them again.
void PartnerSkill::EndSkill() {
    if (!partnerSkillData) return;
    using enum Item::Target;
    Item::Target target = partnerSkillData->EffectTarget;
    PartnerManager::instance->OnAddPartner -= this;
    EnemyManager::instance->OnEnemySpawn -= this;
    for (auto& [buffName, value] : Effects()) {
        if (target == Self) object.Get<Buff>()->RemoveBuff(buffName);
        if (target == Player || target == FriendlyAll)
            StageManager::instance->PlayerControl->buff->RemoveBuff(buffName);
        if (target == FriendlyAll) PartnerManager::instance->RemoveAllBuff(buffName);
        if (target == EnemyAll) EnemyManager::instance->RemoveBuff(buffName);
    }
}
