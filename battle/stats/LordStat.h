#pragma once
#include "battle/stats/Growth.h"
#include "battle/stats/Stat.h"
#include "core/defs/Stats.h"
#include "tables/skills/PlayerSkill.h"

class PartnerStat;
using SkillCheckTime = Chart::PlayerSkill::Item::SkillCheckTime;

// The numbers of a side's lord, summed from his growth and his buffs. His partners fight with them too.
class LordStat : public Stat {
public:
    // Factors
    float GoldGetRatio = 1, ExpGetRatio = 1, ItemGetRatio = 1;
    float BossAttackRatio = 1, NormalAttackRatio = 1, SkillRatio = 1, DoubleRatio = 1;
    // Shares and chances
    float RecoverHp = 0, SkillCoolTime = 0, SkillDamageAmpli = 0, RangeCriticalRatio = 0;
    float ReduceNearDamageRatio = 0, ReduceFarDamageRatio = 0, ReduceDamageRatio = 0;
    float PartnerAttackRatio = 0, PartnerAttackAmpli = 0, AttackFromHp = 0;
    float DoublePer = 0, ChowalPer = 0, ChowalRatio = 0, Set01Per = 0, Set01Ratio = 0;
    float PartnerChowalPer = 0;  // nothing raises it
    float TobalDamageRatio = 0, TobalGetRatio = 0, EnchantStoneGetRatio = 0;
    float GrownAttackSpeed = 0, GrownMoveSpeed = 0;  // of all his side
    std::array<float, 4> CountryDamageRatio{}, CountrySkillCoolTime{},
        SchoolDamageRatio{};                                   // by Define::PartnerCountryType
    std::array<double, 5> ElementAttack{}, ElementDeffence{};  // by Define::DragonType

    bool HasDarkSet = false, IsPowerUpSkill = false;

    Event<> OnUpdate;                // after every recount
    Event<SkillCheckTime> OnMoment;  // for his passive skills
    Event<> OnPlainHit;              // he has struck with anything but a skill

    virtual Growth& growth() = 0;
    void UpdateStat() override;  // after his growth has changed
    void Recount() override;
    LordStat* Leader() final { return this; }
    std::optional<float> Get(Define::StatType type) const;  // one of the factors, shares and chances above

    void Enlist(PartnerStat& partner);
    vector<PartnerStat*> Partners() const;  // those on the field

private:
    void UpdateElementAbil();
    void UpdateAttack();
    void UpdateHp();
    void UpdateCountrySkillDamageRatio();
    void UpdateCountrySkillCoolTimeRatio();
    void UpdateSchoolDamageRatio();

    vector<Ref<PartnerStat>> _partners;
};
