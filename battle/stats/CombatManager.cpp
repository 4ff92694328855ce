#include "battle/stats/CombatManager.h"

#include "battle/stats/PlayerStat.h"
#include "battle/stats/Tiers.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/toasts/Toast.h"
#include "core/util/Holds.h"
#include "core/util/NumberToString.h"
#include "server/Hooks.h"

COMPONENT(CombatManager);

using enum Source;
using Type = Define::StatType;

void CombatTotals::CalcAbilData(LordStat& lord) {
    Growth& g = lord.growth();
    auto sum = [&](Type type, Terms terms) { return g.Sum<double>(type, 0, terms); };

    Tiers attack = AttackTiers(g, nullptr), hp = HpTiers(g, nullptr);
    for (double element : lord.ElementAttack) attack.flat += element;
    attack.spirit -= attack.bond;
    hp.spirit -= hp.bond;
    Attack = attack.Product();
    MaxHp = hp.Product();
    AttackAmpli = attack.ampli - 1;
    HpAmpli = hp.ampli - 1;

    HpRecover = sum(Type::HpRecorverRatio, {Training}) + 0.05f;
    AttackSpeed = sum(Type::AttackSpeed, {Dice, Horse, LevelUp, Option, SkillCollection});
    MoveSpeed = sum(Type::MoveSpeed, {Dice, Horse, Option, SkillCollection});
    CriticalPer = sum(Type::CriticalPer, {Training, LevelUp, Option, Dogam, SkillCollection, Horse, Guild});
    CriticalRatio = sum(Type::CriticalRatio, {Training, Dice}) +
                    sum(Type::CriticalRatio, {LevelUp, Option, Dogam, SkillCollection, Owned, Horse}) *
                        g.Value(Rune, Type::CriticalAmpli);
    SkillDamageRatio = sum(Type::SkillDamage, {LevelUp, RankStat, Dice, Option, Horse, Dogam, SkillCollection, Troop}) *
                       (1 + lord.SkillDamageAmpli);
    BossDamageRatio =
        sum(Type::BossDamage, {LevelUp, RankStat, Dice, Option, Horse, Dogam, SkillCollection, Troop, CostumeOption});
    RangeAttackRatio = sum(Type::RangeAttackRatio, {Training, RankStat, Horse, Option, SkillCollection});
    RangeCriticalRatio = sum(Type::RangeCriticalRatio, {RankStat, Horse, Option, SkillCollection}) + 1;

    SpecialAttackPer = lord.SpecialAttackPer;
    SpecialAttackRatio = lord.SpecialAttackRatio;
    GetGoldRatio = lord.GoldGetRatio - 1;
    GetExpRatio = lord.ExpGetRatio - 1;
    GetItemRatio = lord.ItemGetRatio - 1;
    ShortReduceDamage = lord.ReduceNearDamageRatio;
    LongReduceDamage = lord.ReduceFarDamageRatio;
    ReduceDamage = lord.ReduceDamageRatio;
}

constexpr double AttackPowerWeight = 0.01f, AttackSpeedWeight = 0.015f, RangeAttackWeight = 0.02f;
constexpr double BossDamageWeight = 0.15f, SkillDamageWeight = 0.15f, CountrySkillDamageWeight = 0.04f;
constexpr double CriticalDamageWeight = 0.025f, SuperCriticalDamageWeight = 0.04f;
constexpr double partnerAttackRatioWeight = 0.02f, partnerAmpliRatioWeight = 0.06f;
constexpr double HealthWeight = 0.002, HealthRecorverWeight = 0.02f, BuffWeight = 0.05f;
constexpr double ShortReduceWeight = 0.03f, LongReduceWeight = 0.03f, ReduceWeight = 0.06f;

// Each percent of a stat counts as one more of its weight.
static auto Points(auto ratio) { return 1 + 100 * ratio; }

double CombatTotals::GetCombat(LordStat& lord) const {
    Growth& g = lord.growth();
    double ofAttack = 1 + AttackPowerWeight + AttackSpeedWeight * (Points(AttackSpeed) + Points(MoveSpeed)) +
                      CriticalDamageWeight * Points(CriticalPer) * Points(CriticalRatio) +
                      SuperCriticalDamageWeight * Points(SpecialAttackPer) * Points(SpecialAttackRatio) +
                      SkillDamageWeight * Points(SkillDamageRatio) * Points(lord.SkillCoolTime) +
                      BossDamageWeight * Points(BossDamageRatio) +
                      RangeAttackWeight * (100 * RangeCriticalRatio) * Points(RangeAttackRatio) *
                          (1 + g.Value(Deployed, Type::RangeTime)) +
                      partnerAttackRatioWeight * ((lord.PartnerAttackRatio + 1) * 100) +
                      partnerAmpliRatioWeight * Points(lord.PartnerAttackAmpli) + 0.6 * Points(lord.DoublePer) +
                      0.3 * Points(lord.DoubleRatio) + 0.6 * Points(lord.ChowalPer) + 0.3 * Points(lord.ChowalRatio) +
                      0.05 * Points(lord.NormalAttackRatio) + 0.05 * Points(lord.TobalDamageRatio) +
                      0.1 * (100 * lord.Set01Per) + 0.1 * (100 * lord.Set01Ratio);
    for (size_t country = 0; country < lord.CountryDamageRatio.size(); ++country)
        ofAttack += CountrySkillDamageWeight * Points(lord.CountryDamageRatio[country]) *
                    Points(lord.CountrySkillCoolTime[country]);
    ofAttack += 0.1 * Points(g.Sum<double>(Type::ThroneAttack, 0, {Book, BookRank}));
    for (Type book : {Type::DungeonAttack, Type::ThronePartnerAttack, Type::ThroneChowal, Type::ThroneNormalAttack,
                      Type::ThroneBossAttack})
        ofAttack += 0.1 * Points(g.Value(Book, book));

    double ofHp = 0.05 + HealthWeight + HealthRecorverWeight * Points(HpRecover) +
                  ShortReduceWeight * Points(ShortReduceDamage) + LongReduceWeight * Points(LongReduceDamage) +
                  ReduceWeight * Points(ReduceDamage) + lord.AttackFromHp * 0.01f +
                  BuffWeight * (Points(GetGoldRatio) + Points(GetExpRatio) + Points(GetItemRatio));
    return Attack * ofAttack + MaxHp * ofHp;
}

void CombatManager::Created() {
    Above::GetNowCombat = {this, &CombatManager::GetNowCombat};
    Above::Grown += {this, [this](bool isAnnounced) {
        _isOutdated = true;
        _isAnnounced |= isAnnounced;
    }};
}

void CombatManager::AfterUpdate() {
    // Current comes first: it recounts the lord, also while a button is held.
    if (_isOutdated && PlayerStat::Current() && !PowerHold::IsHeld()) RefreshCombat(_isAnnounced);
}

void CombatManager::InitCombat() {
    if (!_lord) RefreshCombat(false);
}

double CombatManager::GetNowCombat() {
    if (!_isOutdated || !PlayerStat::Current()) return _nowCombat;
    CalcAbilData(*_lord);
    return GetCombat(*_lord);
}

void CombatManager::RefreshCombat(bool isAlarm) {
    PlayerStat* lord = PlayerStat::Current();
    if (!lord) return;
    if (!_lord) _nowCombat = 0;
    _lord = lord;
    _isOutdated = _isAnnounced = false;
    CalcAbilData(*_lord);
    double combat = GetCombat(*_lord), change = std::abs(combat - _nowCombat);
    if (change == 0) return;
    if (change < _nowCombat * 1e-9) return LogDebug(Text("전투력 변화 소량 {0}", change / _nowCombat));

    if (isAlarm && _nowCombat > 0) {
        bool rose = combat > _nowCombat;
        AlarmManager::instance->ShowCombatAnnounce(
            Text("{0} {1}{2})</color>", Extension::ToMoneyStringCount(combat), rose ? "<#00ff00>(+" : "<#ff0000>(",
                 Extension::ToMoneyStringCount(change)),
            rose ? AnnounceType::Normal : AnnounceType::Warning);
    }
    _nowCombat = combat;
    OnChangeCombat();
}
