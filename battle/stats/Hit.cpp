// One hit, from the dodge to its number.
#include "battle/actors/Control.h"
#include "battle/actors/ProjectileControl.h"
#include "battle/models/Model.h"
#include "battle/skills/PlayerSkillElement.h"
#include "battle/skills/SkillSet.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/CameraManager.h"
#include "battle/stage/StageManager.h"
#include "battle/stage/StageRules.h"
#include "battle/stats/AppendDamageManager.h"
#include "battle/stats/Buff.h"
#include "battle/stats/Damage.h"
#include "battle/stats/DamageManager.h"
#include "battle/stats/PlayerStat.h"
#include "core/res/SoundManager.h"
#include "core/util/NumberToString.h"
#include "records/partner/UserPartner.h"
#include "tables/partners/Partner.h"

using Define::DragonType;
using Define::PagiSkillType;
using Define::StatType;

namespace {

constexpr DamageManager::Instance Numbers;
// The damage is multiplied by a draw between 0.99 and 1.01.
constexpr float attackVariance = 0.01f;
constexpr double lowHealth = 0.35;
constexpr double raceDamage = 10;  // of every monster's blow in a race for damage

// The grade matters only together with IsSuperCritical: an SS partner without it is at best
// Critical.
Talent TalentOf(const Chart::Partner::Item& row) {
    if (row.IsSuperCritical) return row.Grade == "SS" ? Talent::Command : Talent::SuperCritical;
    return row.IsCritical ? Talent::Critical : Talent::Plain;
}

// Lives for a single blow. Land() runs the steps in a fixed order, and they hand their results on
// through rolls and damage: dodge, rolls, attack, reductions, stage factors, doubling, health,
// reactions, numbers. It keeps references to both fighters and to the blow, so it must not outlive
// the call that made it.
class Hit {
public:
    Hit(Control& attacker, Control& target, const Blow& blow) : attacker(attacker), target(target), blow(blow) {}
    void Land();

private:
    bool Roll();
    void UseSpiritSkills();
    void Reduce();
    void WeighAgainstMonster();
    void AddElements();
    void React();
    void Show() const;
    void ShowStrike() const;

    // The order of these members matters, as their initializers read the ones above: victim needs
    // target, isLord needs lord, and takesHealth needs kind, isRace and isOnMonster.
    Control &attacker, &target;
    const Blow& blow;
    Stat& victim = *target.stat;
    LordStat* const lord = attacker.stat->Leader();  // of the attacker's side; none for a monster
    const bool isLord = attacker.stat == lord, isOnLord = &victim == victim.Leader();
    const bool isOnMonster = !victim.Leader();
    StageManager& stage = *StageManager::instance;
    const StageType kind = stage.StageType;
    const bool isRace = kind == StageType::DG02 || kind == StageType::GUILD_DG01;
    // In a duel, and for monsters in a race for damage, health stays untouched; the damage is
    // reported to the stage instead.
    const bool takesHealth = kind != StageType::PVP && !(isRace && isOnMonster);
    Rolls rolls;
    double damage = 0;
};

void Hit::Land() {
    // The dodge comes first, so a dodged blow rolls nothing, stuns nobody and sets off no spirit
    // skill.
    if (isOnLord && RollSpiritSkill(*victim.Leader(), PagiSkillType::Dodge))
        return Numbers->SpawnPagiSkillText(target.Head(), "투명장막");
    if (lord && !Roll()) return;

    damage = CalcDamage(*attacker.stat, blow, rolls) * Random::Range(1 - attackVariance, 1 + attackVariance);
    if (lord && kind == StageType::Normal) damage *= lord->NormalAttackRatio;
    Reduce();
    if (lord && isOnMonster) WeighAgainstMonster();
    // A negative amount would raise the victim's health in SetHp below. Zero still lands and is
    // shown.
    if (damage < 0) return;

    // The double text shows the amount before doubling. At 100 with a DoubleRatio of 1.5 it says
    // 100, while the lord then deals 300 and a partner 200.
    if (rolls.isDouble) {
        Numbers->SpawnDoubleDamageText(target.Head(), damage);
        if (!isRace) damage *= 2;
        if (isLord) damage *= lord->DoubleRatio;
    }
    if (takesHealth) {
        // Here a race means a monster struck the lord's side, so the fixed amount replaces all
        // that was reckoned. AddElements leaves it alone, since it acts only on other kinds of
        // stage.
        if (isRace) damage = raceDamage;
        AddElements();
        // Health must change before React() and Show(), which both read it to tell a kill from a
        // survivor.
        victim.SetHp(victim.Hp() - damage);
    }
    React();
    Show();
}

// False for a partner without a row.
bool Hit::Roll() {
    if (isLord) {
        rolls = RollForLord(*lord, blow);
        // A lord for whom IsOnLordsSide() is false never stuns.
        rolls.isStun &= attacker.IsOnLordsSide();
        // Skills and countries' blows set off no spirit skills.
        if (!blow.skillItem && blow.countryNum < 0) UseSpiritSkills();
    } else if (auto row = Chart::Partner->GetItem(attacker.controlID)) rolls = RollForPartner(*lord, TalentOf(*row));
    else return false;

    if (rolls.isCritical || rolls.isSuperCritical)
        lord->OnMoment(isLord ? SkillCheckTime::CriticalAttack : SkillCheckTime::PartnerCriticalAttack);
    // A stun that is still running is not renewed.
    if (rolls.isStun && !target.IsStun()) {
        target.StartStun(Random::Range(0.3f, 1.f));
        Numbers->SpawnBuffStatText(target.centerPivot(), "스턴");
    }
    return true;
}

void Hit::UseSpiritSkills() {
    Growth& growth = lord->growth();
    // This takes a share of the victim's full health directly, past all reductions: 0.05 of 2000
    // is 100. The roll succeeds only with the spirit equipped, so the value can be read without a
    // check.
    if (!isRace && RollSpiritSkill(*lord, PagiSkillType::PerDamage)) {
        Numbers->SpawnPagiSkillText(target.Head(), "급소타격");
        if (takesHealth)
            victim.SetHp(victim.Hp() - victim.MaxHp() * growth.EquippedSpirit(PagiSkillType::PerDamage)->value);
    }
    // The drain needs no roll and works on each plain blow. A lord at zero health is not brought
    // back by it.
    if (auto drain = growth.EquippedSpirit(PagiSkillType::GetHpPer); drain && lord->Hp() > 0)
        lord->SetHp(lord->Hp() + lord->MaxHp() * drain->value);
}

void Hit::Reduce() {
    const Buff& buffs = victim.Buffs();
    damage *= 1 + buffs.GetBuffValue(StatType::Weakness);
    float overall = buffs.GetBuffValue(StatType::ReduceDamage);
    // Only a monster's blow meets the leader's near or far guard; between two lords' sides the
    // buffs alone count. With damage 100, weakness 0.2, near guard 0.25 and overall 0.1 + 0.3, it
    // becomes 100 * 1.2 * 0.75 * 0.6 = 54.
    if (LordStat* guard = lord ? nullptr : victim.Leader()) {
        damage *= LeftAfter(blow.isRanged ? guard->ReduceFarDamageRatio : guard->ReduceNearDamageRatio);
        overall += guard->ReduceDamageRatio;
    }
    damage *= LeftAfter(overall);
}

void Hit::WeighAgainstMonster() {
    auto book = [this](StatType type) { return 1 + lord->growth().Value(Source::Book, type); };
    if (kind == StageType::GUILD_DG01) damage *= 1 + lord->TobalDamageRatio;
    else if (kind != StageType::Normal && kind != StageType::Boss) damage *= book(StatType::DungeonAttack);
    // The race counts the damage at this point, before the boss factors and the doubling; those
    // still change the number shown and what AppendDamageManager gets.
    if (isRace) stage.Rules().CountDamage(damage);

    if (target.isBoss) {
        damage *= lord->BossAttackRatio;
        if (isLord && kind == StageType::Boss) damage *= book(StatType::ThroneBossAttack);
    } else if (kind == StageType::Normal) damage *= book(StatType::ThroneNormalAttack);
}

void Hit::AddElements() {
    if (kind == StageType::DG08 && lord) {
        // Each element is reckoned from the plain damage, so they do not compound and their order
        // does not matter.
        double plain = damage;
        for (int element = 0; element < int(DragonType::None); ++element)
            damage += GetElementAttackRatio(*lord, DragonType(element), plain);
    }
    if (kind != StageType::Normal && kind != StageType::Boss) return;
    auto row = stage.GetNowStageData();
    if (!row || row->ElementType == DragonType::None) return;
    // The lord's side gains an amount from the stage's element, while a monster's blow is divided
    // by the guard of the victim's leader.
    if (lord) damage += GetElementAttackRatio(*lord, row->ElementType, damage);
    else if (LordStat* guard = victim.Leader()) damage /= GetElementDeffenceRatio(*guard, row->ElementType);
}

void Hit::React() {
    // The moment comes at 35% health or less, and again on each later hit that leaves him there.
    if (target.controlType == ControlType::Player && victim.HpRatio() <= lowHealth)
        victim.Leader()->OnMoment(SkillCheckTime::HpTen);
    if (victim.Hp() <= 0) {
        if (isOnMonster) UserPartner->UpdateMonsterKill();
        PlayerStat::Current()->OnMoment(SkillCheckTime::KillMonster);
    }
    if (!lord) return;
    if (kind == StageType::PVP) stage.OnDuelDamage(attacker.IsOnLordsSide(), damage);
    else AppendDamageManager::instance->AddAppendDamage(attacker.controlID, damage);
    if (isLord && !blow.skillItem) lord->OnPlainHit();
}

void Hit::Show() const {
    // Survivors alone flash, and partners do not.
    if (victim.Hp() > 0 && (isOnMonster || target.controlType == ControlType::Player)) target.model->ChangeHitedColor();
    // A partner's hit on a monster always sounds, the lord's only if his skill asks for it, and a
    // monster's only when a boss strikes the lord.
    bool isLoud =
        lord ? isOnMonster && (!isLord || (blow.skillItem && blow.skillItem->HitSound)) : isOnLord && attacker.isBoss;
    if (isLoud) SoundManager::instance->PlaySound("HitSound");
    if (!lord) return Numbers->SpawnNormalEnemyDamage(target.Head(), damage);

    auto sayAndShake = [this](auto spawn, float amount) {
        ((*Numbers).*spawn)(target.Head(), damage);
        stage.cameraManager->ShakeCamera(amount, 0.15f);
    };
    if (blow.countryNum >= 0) sayAndShake(&DamageManager::SpawnCountryDamage, 0.2f);
    else if (rolls.isDark || rolls.isCommand) ShowStrike();
    else if (rolls.isSuperCritical) sayAndShake(&DamageManager::SpawnSuperCriticalDamage, 0.2f);
    else if (rolls.isCritical) sayAndShake(&DamageManager::SpawnCriticalDamage, 0.1f);
    else Numbers->SpawnNormalDamage(target.Head(), damage);

    if (blow.pc) blow.pc->_projectileHited->StartHitedParticle();
    else stage.field->Show("NormalMonsterHitedEffect", target.centerPivot()).scale.x = attacker.Facing();
}

// The number comes when the effect strikes. The dead are touched by nothing, so a kill tells its own at once.
void Hit::ShowStrike() const {
    // The flag and the amount are copied because the effect calls this later, when the Hit is
    // gone.
    auto tell = [isDark = rolls.isDark, amount = damage](Control& struck) {
        if (isDark) Numbers->SpawnSet01Damage(struck.Chest(), "악령의 심판\n" + Extension::ToMoneyStringCount(amount));
        else Numbers->SpawnCommandDamage(struck.Head(), amount);
    };
    if (victim.Hp() <= 0) {
        Numbers->SpawnCommandDamage(target.Head(), damage);
        if (rolls.isDark) tell(target);
    }
    auto* effect = SkillSet::SpawnSkill(rolls.isDark ? "SetSkill01" : "CommandSkill", target);
    if (!effect) return;
    effect->FixedTarget = true;
    effect->SetParent(target, true);
    effect->OnTriggerAction = {effect, tell};
}

}

void Stat::GetAttack(Control& attacker, const Blow& blow) {
    // The dead take no more blows, so a monster's death is not counted again by later hits.
    if (_hp > 0) Hit(attacker, *object.Get<Control>(), blow).Land();
}

// Takes a finished amount: no dodge, rolls, reductions or elements.
void Stat::GetAttack(Control& attacker, double damage) {
    if (_hp <= 0) return;
    Control& target = *object.Get<Control>();
    StageRules& rules = StageManager::instance->Rules();
    bool isMonster = !Leader(), isByMonster = !attacker.stat->Leader();
    // A monster in a race for damage has the amount counted and keeps its health.
    if (isMonster && rules.IsDamageRace()) rules.CountDamage(damage);
    else SetHp(_hp - damage);
    if (isMonster && _hp <= 0) UserPartner->UpdateMonsterKill();
    if (isMonster && !isByMonster) target.model->ChangeHitedColor();
    if (isByMonster) Numbers->SpawnNormalEnemyDamage(target.Position(), damage);
    else Numbers->SpawnNormalDamage(target.Position(), damage);
}

void Stat::GetRecover(double value) {
    if (_hp <= 0) return;
    double before = _hp;
    SetHp(_hp + value);
    // Shows the health really gained, not the value asked for, and never less than 0.
    Numbers->SpawnRecoverDamage(object.Get<Control>()->centerPivot(),
                                "+" + Extension::ToMoneyStringCount(std::max(_hp - before, 0.0)));
}
