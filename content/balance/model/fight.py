"""What the stats `s` of the lord of player `p` come to on the field."""


def striking(p):
    """The share of his time that casts leave the lord for plain blows."""
    return 1 - sum(p.t.fight.cast_clip / cool for _, cool in p.casts)


def damage(p, s, boss=False, charged=False, alone=False, crowd=False):
    """Damage a second; charged: while the power-up runs; alone: without officers; crowd: skills touch several."""
    c, f = p.t.const, p.t.fight
    attack = s["attack"] * (2 + s["RangeAttackRatio"] if charged else 1)
    critical, special = 2 + s["critical"] + charged * s["RangeCriticalRatio"], 2 + s["SpecialAttackRatio"]
    often, sure, speed = min(1, s["CriticalPer"]), min(1, s["SpecialAttackPer"]), 1 + s["AttackSpeed"] + 0.5 * charged
    skill, ampli = 1 + s["SkillDamage"], 1 + s["SkillDamageAmpli"]
    country = critical * special * c["CONST_COUNTRY_DAMAGE"] * ampli
    command = country * (4 * s["country"] + 1 + skill) * c["CONST_COMMAND_DAMAGE"]
    command *= (1 + s["ChowalRatio"] * (1 + s["ChowalAmpli"])) * (1 + s["ThroneChowal"])

    def blow(extra=0.0):
        plain = sure * critical * (special + extra) * c["CONST_SUPERCRITICAL_DAMAGE"]
        plain += (1 - sure) * (often * (critical + extra) + 1 - often)
        return plain + min(1, s["ChowalPer"]) * max(0, command - plain) * (p.rank >= 7)  # in the place of a plain one

    hits = blow() * speed / f.lord_clip * striking(p)
    casts = sum(blow((ratio + skill) * ampli) / cool for ratio, cool in p.casts)
    hits += casts * f.skill_touches * (f.skill_targets if crowd else 1)
    countries = min(4, sum(here for here, row in p.team if row.Grade in ("S", "SS")))
    hits += countries * f.country_touches / f.country_cool * country * (s["country"] + 1 + skill) * 0.8  # Chok: softer
    hits *= (1 + s["ThroneAttack"]) * (1 + s["ThroneBossAttack"] * boss)

    officer_critical = often * (2 + s["critical"]) + 1 - often
    officer_special = sure * (2 + s["critical"]) * 2 * c["CONST_SUPERCRITICAL_DAMAGE"] + (1 - sure) * officer_critical
    led = (1 + s["PartnerAttackRatio"]) * (1 + s["PartnerAttackAmpli"])
    led *= 1 + s["ThronePartnerAttack"] + s["book of officers"]
    for here, row in () if alone else p.team:
        hit = officer_special if row.IsSuperCritical == "True" else officer_critical if row.IsCritical == "True" else 1
        hits += here / (row.AttackDelay + f.officer_clip / speed) * hit * led
    hits *= 1 + s["BossDamage"] if boss else 1 + s["ThroneNormalAttack"]
    return attack * hits * (1 + s["Weakness"]) * (1 + min(1, s["DoublePer"]))


def strength(p, s, boss=True, **how):
    """Damage a second over half a minute: twenty blows fill the power-up, it lasts eight seconds."""
    charged = 0.8 * 8 / (8 + 20 * p.t.fight.lord_clip / (1 + s["AttackSpeed"]) / striking(p))
    return charged * damage(p, s, boss, True, **how) + (1 - charged) * damage(p, s, boss, **how)


def in_reach(p, kind, seconds):
    """Monsters that strike the lord, when a kill takes so long."""
    return p.t.kinds[kind].SpawnCount * seconds / (seconds + p.t.fight.crowding)


def element(p, s, stage):
    """What the dragon of the stage's element adds to blows and takes from the enemy's."""
    has_element = p.t.rows["Stage"][stage - 1].ElementType != "None"
    return 1 + s["element"] / p.t.const["CONST_ELEMENT_ATK_MAX_COST"] * has_element


def taken(p, s, stage, curve):
    near_and_far = 1 - (s["ShortDamageReduce"] + s["LongDamageReduce"]) / 2
    return p.t.line[curve][stage + 1] / element(p, s, stage) * max(0.01, 1 - s["ReduceDamage"]) * near_and_far


def boss_fight(p, s, stage):
    """Seconds that the boss of a stage takes, and how many times over the lord bears his blows."""
    approach = p.t.fight.approach
    seconds = approach + p.t.line["BossHP"][stage + 1] / strength(p, s) / element(p, s, stage)
    lasts = min(30, seconds)
    blows = max(1, (lasts - approach) / p.t.rows["Stage"][stage - 1].BossAttackWait)
    return seconds, s["hp"] * (1 + (0.05 + s["HpRecorverRatio"]) * (lasts // 5)) / blows / taken(p, s, stage, "BossATK")


def farm(p, s, stage):
    """Kills a minute at a stage, the lord's deaths included."""
    f = p.t.fight
    speed = 1 + s["AttackSpeed"]
    beat = 1 / (speed / f.lord_clip + sum(here / (row.AttackDelay + f.officer_clip / speed) for here, row in p.team))
    wearing = p.t.line["NormalHP"][stage + 1] / strength(p, s, boss=False, crowd=True) / element(p, s, stage)
    rate = 60 / max(f.walk / (1 + s["MoveSpeed"]) + 0.8 * beat, f.waste + wearing)
    blows = in_reach(p, "Normal", 60 / rate) / p.t.rows["Stage"][stage - 1].AttackWait
    loss = blows * taken(p, s, stage, "NormalATK") - s["hp"] * (0.05 + s["HpRecorverRatio"]) / 5
    return rate * s["hp"] / (s["hp"] + 8 * loss) if loss > 0 else rate


def shown_power(p, s):
    """The combat power on the screen."""
    def one(stat):
        return 1 + 100 * s[stat]

    weight = (
        35.41 + 0.015 * (one("AttackSpeed") + one("MoveSpeed")) + 0.025 * one("CriticalPer") * one("critical")
        + 0.04 * one("SpecialAttackPer") * one("SpecialAttackRatio")
        + 0.15 * (1 + 100 * s["SkillDamage"] * (1 + s["SkillDamageAmpli"])) * one("SkillCoolTime")
        + 0.15 * one("BossDamage") + 0.16 * one("country") * one("AllCountrySkillCoolTime")
        + 0.1 * sum(one(row.StatType) for row in p.t.rows["Book"])
        + 2 * (1 + s["RangeCriticalRatio"]) * one("RangeAttackRatio")
        + 2 * (1 + s["PartnerAttackRatio"]) + 0.06 * one("PartnerAttackAmpli")
        + 0.6 * one("DoublePer") + 0.6 * one("ChowalPer") + 0.3 * one("ChowalRatio"))
    health = (0.102 + 0.02 * one("HpRecorverRatio") + 0.06 * one("ReduceDamage")
              + 0.03 * (one("ShortDamageReduce") + one("LongDamageReduce"))
              + 0.05 * (one("GoldGetRatio") + one("ExpGetRatio") + one("ItemGetRatio")))
    return s["attack"] / (1 + s["buff"]) * (1 + weight) + s["hp"] * (0.05 + health)
