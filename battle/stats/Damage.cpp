/*
 * Decides by chance what kind of blow is struck and works out how hard it is. RollForLord and
 * RollForPartner fill a Rolls, which CalcDamage then takes along with the blow; it multiplies the
 * attack by the book's shares and by a factor chosen from those flags. The victim's guard is not
 * weighed in CalcDamage: LeftAfter and the element functions hand the caller shares, amounts and
 * divisors to apply himself. Nothing here changes a stat, so the lord's stats must be recounted
 * before a blow is weighed.
 */
#include "battle/stats/Damage.h"

#include <numeric>

#include "battle/stats/LordStat.h"
#include "server/data/ConstValue.h"
#include "tables/equipment/SetItem.h"

using Define::PagiSkillType;
using Define::StatType;

constexpr int darkSetID = 5, commandRank = 7;

// The chance is a share of 1: 0.25 succeeds when the draw from 0 to 100 falls below 25. Zero or
// less fails without a draw.
static bool Roll(float chance) { return chance > 0 && Random::Range(0.f, 100.f) < chance * 100; }
static float Constant(Const::Key key) { return Chart::ConstValue->GetValue(key); }

static float SpiritValue(LordStat& lord, PagiSkillType type) {
    auto skill = lord.growth().EquippedSpirit(type);
    return skill ? skill->value : 0;
}

bool RollSpiritSkill(LordStat& lord, PagiSkillType type) {
    auto skill = lord.growth().EquippedSpirit(type);
    // Unlike the chance in Roll, percent is already out of 100 and is compared as it stands: 5
    // means 5%.
    return skill && Random::Range(0.f, 100.f) < skill->percent;
}

static bool IsDarkSpiritAttack(LordStat& lord) {
    auto set = Chart::SetItem->GetItem(darkSetID);
    // The row's share and the lord's own make one chance: 0.02 and 0.03 give a single roll at 5%.
    return set && lord.HasDarkSet && Roll(lord.Set01Per + set->SetAbilValuePer);
}

bool IsStun(const Stat& attacker) { return Roll(attacker.StunPer); }
bool IsPartnerChowalAttack(const LordStat& lord) { return Roll(lord.PartnerChowalPer); }

Rolls RollForLord(LordStat& lord, const Blow& blow) {
    Rolls rolls;
    // A country's blow keeps all flags false; LordsFactor picks its formula by countryNum alone.
    if (blow.countryNum >= 0) return rolls;
    // Each kind rolls only if the one before it failed, but the check reaches back a single step:
    // a dark strike can also be super critical, and a command also critical. LordsFactor tests
    // dark and command first, so the extra flag does not change the damage.
    rolls.isDark = IsDarkSpiritAttack(lord);
    rolls.isCommand = !rolls.isDark && lord.growth().Rank() >= commandRank && Roll(lord.ChowalPer);
    rolls.isSuperCritical = !rolls.isCommand && Roll(lord.SpecialAttackPer);
    rolls.isCritical = !rolls.isSuperCritical && Roll(lord.GetCriticalPer());
    rolls.isDouble = Roll(lord.DoublePer);
    rolls.isStun = !blow.skillItem && IsStun(lord);
    return rolls;
}

Rolls RollForPartner(LordStat& lord, Talent talent) {
    Rolls rolls;
    // With this spirit a super critical or critical is certain for a partner whose talent reaches
    // it; a command must still be rolled.
    bool isSure = lord.growth().EquippedSpirit(PagiSkillType::PartnerSuperAttack).has_value();
    // A miss falls through to the next lower kind, so at most one of the three flags is set.
    if (talent == Talent::Command && Roll(lord.ChowalPer)) rolls.isCommand = true;
    else if (talent >= Talent::SuperCritical && (isSure || Roll(lord.SpecialAttackPer))) rolls.isSuperCritical = true;
    else rolls.isCritical = talent >= Talent::Critical && (isSure || Roll(lord.GetCriticalPer()));
    rolls.isDouble = Roll(lord.DoublePer);
    return rolls;
}

// What a country's skill makes of a blow; a command strikes as all four at once.
static double CountryFactor(const LordStat& lord, float countryRatio) {
    // SkillRatio itself starts at 1, so with no shares at all this gives 2, and a country ratio of
    // 0.5 makes it 2.5.
    return double(countryRatio + 1 + lord.SkillRatio) * (1 + lord.SkillDamageAmpli);
}

static double CommandFactor(const LordStat& lord) {
    float countries = std::accumulate(lord.CountryDamageRatio.begin(), lord.CountryDamageRatio.end(), 0.f);
    return CountryFactor(lord, countries) * Constant(Const::CONST_COMMAND_DAMAGE) * (1 + lord.ChowalRatio);
}

static double CriticalFactor(const Stat& attacker, double extra) { return 2 + attacker.GetCiritcalRatio() + extra; }
static double SpecialFactor(const Stat& attacker, double extra) { return 2 + attacker.SpecialAttackRatio + extra; }
// Rage counts in the critical half and the skill in the special half, so the two multiply each
// other instead of adding up.
static double SuperCriticalFactor(const Stat& attacker, double rage, double skill) {
    return CriticalFactor(attacker, rage) * SpecialFactor(attacker, skill) *
           Constant(Const::CONST_SUPERCRITICAL_DAMAGE);
}

static double LordsFactor(LordStat& lord, const Blow& blow, const Rolls& rolls) {
    Growth& growth = lord.growth();
    double rage = lord.IsPowerUpSkill ? lord.RangeCriticalRatio : 0;
    if (rolls.isCommand || rolls.isDark || blow.countryNum >= 0) {
        double factor = CriticalFactor(lord, rage) * SpecialFactor(lord, 0) * Constant(Const::CONST_COUNTRY_DAMAGE) *
                        (1 + SpiritValue(lord, PagiSkillType::SpecialDamage));
        if (blow.countryNum == int(Define::PartnerCountryType::Chok)) factor /= 3.5;
        // at() throws for a country number beyond the array.
        if (blow.countryNum >= 0) return factor * CountryFactor(lord, lord.CountryDamageRatio.at(blow.countryNum));
        factor *= CommandFactor(lord) * (1 + growth.Value(Source::Book, StatType::ThroneChowal));
        // The row can be dereferenced because RollForLord sets isDark only after finding it.
        return rolls.isDark ? factor * (1 + Chart::SetItem->GetItem(darkSetID)->SetAbilValue03 + lord.Set01Ratio)
                            : factor;
    }

    double skill = 0;  // it tells on critical blows alone
    if (auto* row = blow.skillItem)
        skill = (row->GetValue(growth.SkillLevel(row->SkillID)) + lord.SkillRatio) * (1 + lord.SkillDamageAmpli);
    // With a critical ratio of 0.5, a skill of 3 and no rage, the factor is 2 + 0.5 + 3 = 5.5.
    if (rolls.isCritical) return CriticalFactor(lord, skill + rage);
    return rolls.isSuperCritical ? SuperCriticalFactor(lord, rage, skill) : 1;
}

static double PartnersFactor(const Stat& partner, const LordStat& lord, const Rolls& rolls) {
    double factor = (1 + lord.PartnerAttackRatio) * (1 + lord.PartnerAttackAmpli);
    // The critical and special ratios are the partner's own; the country shares and the command's
    // ratio are his lord's.
    if (rolls.isCommand) return factor * CriticalFactor(partner, 0) * SpecialFactor(partner, 0) * CommandFactor(lord);
    if (rolls.isCritical) return factor * CriticalFactor(partner, 0);
    return rolls.isSuperCritical ? factor * SuperCriticalFactor(partner, 0, 0) : factor;
}

double CalcDamage(Stat& attacker, const Blow& blow, const Rolls& rolls) {
    LordStat* lord = attacker.Leader();
    if (!lord) return attacker.Attack;
    Growth& growth = lord->growth();
    // The bonus from health uses the lord's maximum even when a partner strikes: 10000 health with
    // shares of 0.02 and 0.01 adds 300.
    double damage =
        attacker.Attack + lord->MaxHp() * (SpiritValue(*lord, PagiSkillType::AttackByHp) + lord->AttackFromHp);
    if (&attacker == lord)
        return damage * growth.Sum<double>(StatType::ThroneAttack, 1, {Source::Book, Source::BookRank}) *
               LordsFactor(*lord, blow, rolls);
    return damage * growth.Sum<double>(StatType::ThronePartnerAttack, 1, {Source::Book, Source::BookRank}) *
           PartnersFactor(attacker, *lord, rolls);
}

// A reduction of 0.3 leaves 0.7. Above 1 a sliver just under 1% still gets through, so the share
// never turns negative.
double LeftAfter(float reduction) { return reduction > 1 ? 0.00999999f : 1 - reduction; }

static double PowerOf(const std::array<double, 5>& powers, Define::DragonType element) {
    // The cast turns a negative element into a huge index, so one comparison catches both ends.
    return size_t(element) < powers.size() ? powers[size_t(element)] : 0;
}

double GetElementAttackRatio(const LordStat& lord, Define::DragonType element, double attack) {
    double power = PowerOf(lord.ElementAttack, element);
    if (power <= 0) return 1;
    // This is an amount that grows with the attack, not a factor; the caller adds it to the blow.
    return Constant(Const::CONST_ELEMENT_ATK_COST) * attack *
           float(power / Constant(Const::CONST_ELEMENT_ATK_MAX_COST));
}

float GetElementDeffenceRatio(const LordStat& lord, Define::DragonType element) {
    // A power equal to the constant gives 2, which halves the blow it divides; no power gives 1.
    return float(PowerOf(lord.ElementDeffence, element) / Constant(Const::CONST_ELEMENT_DEF_COST)) + 1;
}

float GetElementAttackRatio(const LordStat& lord, Define::DragonType element) {
    return float(PowerOf(lord.ElementAttack, element) * Constant(Const::CONST_ELEMENT_ATK_COST)) + 1;
}

double GetElementAttackLog(const LordStat& lord, Define::DragonType element, double attack) {
    double power = PowerOf(lord.ElementAttack, element);
    // The logarithm flattens growth: a power of 99 counts as 2, and 999 as 3.
    return power > 0 ? std::log10(power + 1) * attack * Constant(Const::CONST_ELEMENT_ATK_COST) : 1;
}

double GetElementTotalAttackRatio(const LordStat& lord, double attack) {
    double power = std::accumulate(lord.ElementAttack.begin(), lord.ElementAttack.end(), 0.0);
    return power / Constant(Const::CONST_ELEMENT_ATK_COST) * attack;
}

double CalculateElementFinalDamage(const LordStat& lord, Define::DragonType element, string method) {
    double guard = PowerOf(lord.ElementDeffence, element), curve = 0;
    // The cast is needed because tolower is undefined for negative char values. The string is the
    // function's own copy.
    for (char& letter : method) letter = char(std::tolower(uint8_t(letter)));
    // No guard, or a method other than these two, leaves the curve at 0 and the result at 1.
    if (guard > 0 && method == "log") curve = std::log(Constant(Const::CONST_ELEMENT_LOG_DEF_COST) * guard);
    if (guard > 0 && method == "sqrt") curve = std::sqrt(guard);
    return Constant(Const::CONST_ELEMENT_DEF_COST) * curve + 1;
}
