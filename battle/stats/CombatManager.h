#pragma once

class LordStat;

// A lord's totals as his stat sheet shows them: without what only holds in a fight. 0 is no bonus.
struct CombatTotals {
    double Attack = 0, MaxHp = 0, AttackAmpli = 0, HpAmpli = 0, HpRecover = 0;
    double AttackSpeed = 0, MoveSpeed = 0;
    double CriticalPer = 0, CriticalRatio = 0, SpecialAttackPer = 0, SpecialAttackRatio = 0;
    double SkillDamageRatio = 0, BossDamageRatio = 0, RangeAttackRatio = 0, RangeCriticalRatio = 0;
    double GetGoldRatio = 0, GetExpRatio = 0, GetItemRatio = 0;
    double ShortReduceDamage = 0, LongReduceDamage = 0, ReduceDamage = 0;

    void CalcAbilData(LordStat& lord);
    double GetCombat(LordStat& lord) const;  // all of them, weighed into one number
};

// The player's combat power, and the toast that tells its changes. All that has grown in a frame is told together.
class CombatManager : public Singleton<CombatManager>, public CombatTotals {
public:
    Event<> OnChangeCombat;

    void InitCombat();  // once for each lord, without a toast
    void RefreshCombat(bool isAlarm);
    double GetNowCombat();

private:
    void Created() override;
    void AfterUpdate() override;

    Ref<LordStat> _lord;
    double _nowCombat = 0;
    bool _isOutdated = false, _isAnnounced = false;
};
