/*
 * Turns a lord's growth and buffs into the stats that a fight reads. Most are plain sums listed in
 * one table; Recount() fills those first, amplifies some, then works out elements, attack, health
 * and the countries' ratios, and last has the active partners recount. UpdateStat() does the same
 * after dropping the remembered growth, so it is the one to call when growth has changed, while
 * Recount() is enough for a change of buffs.
 */
#include "battle/stats/LordStat.h"

#include "battle/stats/Buff.h"
#include "battle/stats/PartnerStat.h"
#include "battle/stats/Tiers.h"

using enum Source;
using Type = Define::StatType;

namespace {

// One row of the table: the field to fill, the stat to ask for, the value to start from and the
// sources to add. Fields that serve as factors start from 1, chances and additions mostly from 0.
struct Sum {
    float LordStat::* field;
    Type type;
    float from;
    Terms terms;
};

// Every stat that is a plain sum. Recount() amplifies some of them afterwards.
// clang-format off
const Sum sums[] = {
    {&LordStat::RecoverHp,             Type::HpRecorverRatio,  0.05f, {Training, Set, Buffs}},
    {&LordStat::CriticalPer,           Type::CriticalPer,          0, {Training, LevelUp, Option, Dogam, Guild, Buffs}},
    {&LordStat::CriticalRatio,         Type::CriticalRatio,        0, {Training, Dice, Buffs}},
    {&LordStat::StunPer,               Type::StunPer,              0, {Buffs, BookRank, Costume, Dogam, PartnerRank}},
    {&LordStat::GoldGetRatio,          Type::GoldGetRatio,         1,
     {LevelUp, Dice, Option, Horse, Dogam, SkillCollection, Brothers, AdsBuff, Troop, CostumeOption, Costume, Guild}},
    {&LordStat::ExpGetRatio,           Type::ExpGetRatio,          1,
     {LevelUp, Dice, Option, Horse, Dogam, SkillCollection, Brothers, AdsBuff, Troop, CostumeOption, Costume, Guild}},
    {&LordStat::ItemGetRatio,          Type::ItemGetRatio,         1,
     {Horse, Dice, Option, Dogam, SkillCollection, Brothers, Costume, CostumeOption}},
    {&LordStat::BossAttackRatio,       Type::BossDamage,           1,
     {LevelUp, RankStat, Horse, Dice, Option, Dogam, SkillCollection, Troop, CostumeOption}},
    {&LordStat::NormalAttackRatio,     Type::NormalDamage,         1, {CostumeOption}},
    {&LordStat::SkillRatio,            Type::SkillDamage,          1,
     {LevelUp, RankStat, Horse, Dice, Option, Dogam, SkillCollection, Buffs, Troop}},
    {&LordStat::SkillCoolTime,         Type::SkillCoolTime,        0, {Option, Dice, Horse, Dogam, SkillCollection}},
    {&LordStat::RangeCriticalRatio,    Type::RangeCriticalRatio,   0,
     {RankStat, Horse, Dice, Option, Dogam, SkillCollection}},
    {&LordStat::SpecialAttackPer,      Type::SpecialAttackPer,     0,
     {Training, Dogam, Horse, Office, CostumeOption, Guild}},
    {&LordStat::SpecialAttackRatio,    Type::SpecialAttackRatio,   0, {Training, Dogam, Owned, Horse, Office}},
    {&LordStat::ReduceNearDamageRatio, Type::ShortDamageReduce,    0, {Dice, Option, Horse, Costume}},
    {&LordStat::ReduceFarDamageRatio,  Type::LongDamageReduce,     0, {Dice, Option, Horse, Costume}},
    {&LordStat::ReduceDamageRatio,     Type::ReduceDamage,         0, {Horse, Set, PartnerRank, Dogam, Costume}},
    {&LordStat::PartnerAttackRatio,    Type::PartnerAttackRatio,   0, {Deployed, Troop, Horse}},
    {&LordStat::AttackFromHp,          Type::AttackFromHp,         0, {Set}},
    {&LordStat::PartnerAttackAmpli,    Type::PartnerAttackAmpli,   0, {Set, Spirit, Horse, Bond}},
    {&LordStat::SkillDamageAmpli,      Type::SkillDamageAmpli,     0, {Offering, Spirit, Horse, Bond, Costume, Set}},
    {&LordStat::TobalDamageRatio,      Type::TobalDamage,          0, {Guild, CostumeOption}},
    {&LordStat::TobalGetRatio,         Type::TobalRatio,           0, {Guild}},
    {&LordStat::DoublePer,             Type::DoublePer,            0, {Bond, Dogam, Costume}},
    {&LordStat::DoubleRatio,           Type::DoubleRatio,          1, {CostumeOption, Costume}},
    {&LordStat::ChowalPer,             Type::ChowalPer,            0, {PartnerRank, Dogam, Costume, Emperor}},
    {&LordStat::ChowalRatio,           Type::ChowalRatio,          0,
     {PartnerRank, Dogam, CostumeOption, Costume, Emperor, Set}},
    {&LordStat::EnchantStoneGetRatio,  Type::EnchantStoneGetRatio, 0, {BookRank, Costume}},
    {&LordStat::Set01Per,              Type::Set01Per,             0, {Costume}},
    {&LordStat::Set01Ratio,            Type::Set01Ratio,           0, {Costume}},
    {&LordStat::GrownAttackSpeed,      Type::AttackSpeed,          0, {Dice, Horse, LevelUp, Option}},
    {&LordStat::GrownMoveSpeed,        Type::MoveSpeed,            0, {Horse, Dice}},
};
// clang-format on

// The stats of the countries, and those of the elements, follow each other in their order.
Type Nth(Type first, int steps) { return Type(int(first) + steps); }

// Country 0 reads ofWee itself, country 1 the next stat, and so on. A term without a type follows
// that stat, while one with its own type adds the same share to every country. Buffs are not
// passed, so a Buffs term would add 0.
void SumByCountry(std::array<float, 4>& ratios, Growth& growth, Type ofWee, Terms terms) {
    for (int country = 0; float& ratio : ratios) ratio = growth.Sum(Nth(ofWee, country++), 0, terms);
}

// A set's amplification is the whole factor, not what is added to 1.
float SetFactor(Growth& growth, Type type) {
    float factor = float(growth.Value(Set, type));
    // Zero means that no set amplifies, and must become 1 or it would wipe out the stat.
    return factor > 0 ? factor : 1;
}

}

void LordStat::UpdateStat() {
    // Must come before anything is read, or the sums would use the old shares.
    growth().Forget();
    // Refreshed here only; a bare Recount() leaves it as it was.
    HasDarkSet = growth().OwnsDarkSet();
    Recount();
}

void LordStat::Recount() {
    Growth& g = growth();
    // This assigns rather than adds, so the multiplications below start from fresh sums and do not
    // pile up from one recount to the next.
    for (auto& sum : sums) this->*sum.field = g.Sum(sum.type, sum.from, sum.terms, &Buffs());
    // Only these five sources are amplified by the runes. Training, Dice and Buffs are already in
    // the field and stay as they are.
    CriticalRatio += g.Sum(Type::CriticalRatio, 0, {LevelUp, Owned, Option, Dogam, SkillCollection}) *
                     g.Sum(Type::CriticalAmpli, 1, {Rune});
    // The spirit multiplies the finished sum: 1.5 with a spirit share of 0.2 becomes 1.8.
    GoldGetRatio *= g.Sum(Type::PagiGoldRatio, 1, {Spirit});
    ExpGetRatio *= g.Sum(Type::PagiExpRatio, 1, {Spirit});
    SpecialAttackRatio *= SetFactor(g, Type::SpecialAttackAmpli);
    ChowalRatio *= 1 + g.Sum(Type::ChowalAmpli, 0, {Emperor, Office});

    Stat::Recount();
    UpdateElementAbil();
    UpdateAttack();
    UpdateHp();
    UpdateCountrySkillDamageRatio();
    UpdateCountrySkillCoolTimeRatio();
    UpdateSchoolDamageRatio();

    // Partners follow once their lord's stats are done, so what they read from him is new.
    // OnUpdate comes last, when all of them are finished.
    for (PartnerStat* partner : Partners()) partner->Recount();
    OnUpdate();
}

void LordStat::UpdateAttack() {
    const Buff& buffs = Buffs();
    Attack = AttackTiers(growth(), &buffs).Product();
    // The second buff pays for each hundredth of added attack speed: a buff of 0.01 with 0.2 added
    // speed gives 0.01 * 20 = 0.2, or 20% more attack.
    Attack *= 1 + buffs.GetBuffValue(Type::AttackRatio) +
              buffs.GetBuffValue(Type::AttackRatioByAttackSpeed) * (100 * _addAttackSpeed);
    // While the power-up lasts, its buff and three growth sources add up to one more factor. The
    // buff is asked for AttackPowerUp, the others for RangeAttackRatio.
    if (IsPowerUpSkill)
        Attack *= growth().Sum(Type::RangeAttackRatio, 1,
                               {{Source::Buffs, Type::AttackPowerUp}, Training, RankStat, Horse}, &buffs);
}

void LordStat::UpdateHp() { SetMaxHp(HpTiers(growth(), &Buffs()).Product()); }

void LordStat::UpdateCountrySkillDamageRatio() {
    constexpr Type all = Type::AllCountryDamage;
    // Brothers and Troop give each country its own share; the other three sources give all
    // countries the same.
    SumByCountry(CountryDamageRatio, growth(), Type::WeeCountryDamage,
                 {Brothers, Troop, {Dogam, all}, {Set, all}, {Horse, all}});
    // The amplifier multiplies the finished sum, so it must follow it: 0.4 with a factor of 1.5
    // becomes 0.6.
    for (float& ratio : CountryDamageRatio) ratio *= SetFactor(growth(), Type::AllCountryDamageAmpli);
}

void LordStat::UpdateCountrySkillCoolTimeRatio() {
    constexpr Type all = Type::AllCountrySkillCoolTime;
    SumByCountry(CountrySkillCoolTime, growth(), Type::WeeCountrySkillCoolTime,
                 {PartnerRank, Dogam, {Dogam, all}, {Set, all}});
}

void LordStat::UpdateSchoolDamageRatio() { SumByCountry(SchoolDamageRatio, growth(), Type::WeeSchoolDamage, {Troop}); }

void LordStat::UpdateElementAbil() {
    Growth& g = growth();
    for (int element = 0; element < int(ElementAttack.size()); ++element) {
        // The dragon's stats lie in equal blocks, one for each element, and the distance from
        // FireAddAtk to WaterAddAtk is the length of a block. Element 0 reads the fire stat
        // itself, element 1 the one a block further. Changing the enum's order breaks this.
        auto dragon = [&](Type ofFire) {
            return g.Value(Dragon, Nth(ofFire, element * (int(Type::WaterAddAtk) - int(Type::FireAddAtk))));
        };
        // The flat power is multiplied by two sums. Flat 100, ratio 0.2, collected 0.1, ranked 0
        // and an amplifier of 0.5 give 100 * (0.1 + 1.2) * (0 + 1.5) = 195. Without flat power the
        // result is 0, whatever the ratios. The last amplifier serves attack and defence alike.
        auto power = [&](Type flat, Type ratio, Type collected, Type ranked) {
            return dragon(flat) * (g.Value(Dogam, collected) + (1 + dragon(ratio))) *
                   (g.Value(PartnerRank, ranked) + (1 + dragon(Type::FireAtkDefAmpli)));
        };
        ElementAttack[element] =
            power(Type::FireAddAtk, Type::FireAtkRatio, Type::ElementAtkRatio, Type::ElementAtkAmpli);
        ElementDeffence[element] =
            power(Type::FireAddDef, Type::FireDefRatio, Type::ElementDefRatio, Type::ElementDefAmpli);
    }
}

// Knows only the stats in the table; for others, such as attack or health, the result is empty.
// The value is the field as Recount() left it, amplifications included.
std::optional<float> LordStat::Get(Type type) const {
    auto* sum = std::ranges::find(sums, type, &Sum::type);
    if (sum == std::end(sums)) return {};
    return this->*sum->field;
}

void LordStat::Enlist(PartnerStat& partner) {
    // Clears out null entries and the partner's own earlier one, so enlisting twice leaves him in
    // the list once, at its end.
    std::erase_if(_partners, [&](PartnerStat* known) { return !known || known == &partner; });
    _partners.push_back(&partner);
}

// Gives a new list, so enlisting while a caller walks through it does no harm to his loop.
// Inactive partners are left out but stay enlisted.
vector<PartnerStat*> LordStat::Partners() const {
    vector<PartnerStat*> present;
    for (PartnerStat* partner : _partners)
        if (partner && partner->IsActive()) present.push_back(partner);
    return present;
}
