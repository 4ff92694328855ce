"""How much the average player's progress hangs on each important value."""
from model.assumed import PLAYERS
from model.player import Player
from model.tables import Tables, load

DAYS = (1, 7, 30, 60, 90, 120)
IMPORTANT = {  # curves, beginnings of constants' names, beginnings of columns
    "Expression": "BossHP BossATK NormalHP NormalATK GetGold GetExp LevelExp TrainingATK RankNeedCount DG01_HP "
                  "DG01_GOLD DG02_REWARD DG05_REWARD",
    "ConstValue": "CONST_STAGE_DIFF CONST_STAGE_ATK_DIFF CONST_STAGE_NORMAL_DIFF CONST_OFFLINE_MONSTER_COUNT "
                  "CONST_CHOBO_GOLD_RATIO",
    "Training": "GrowingStat", "Stat": "GrowingStat", "Rank": "AbiliValue", "RankStat": "GrowingStat",
    "Equipment": "MainStatValue MainStatPlusValue BaseStatValue", "DiceRandom": "MinValue",
    "Partner": "BatchAttackRatio BatchGrowingRatio RankAbil Price", "PartnerFusionRandom": "Freq01",
    "PartnerBatchEnchant": "StatAbilValue", "BrotherRandom": "StatAbilValue StatUpValue",
    "PlayerSkill": "DamageRatio BuffValue DamageLevelUp",
    "PlayerSkillCollection": "LevelUpAbilValue", "HorseRank": "AbilValue", "HorseStat": "UpStatValue",
    "Costume": "PlusAbilValue", "Pagi": "PlusLevelStatValue", "Book": "PlusLevelStatValue", "Dragon": "AbilValue01",
    "Stage": "DropItemPer", "DG02": "DropItemBaseCounts DropItemPlusCounts", "DG03": "TotalSoulStoneCount",
    "Fight": "lord_clip walk pace skill_touches approach crowding"}
CHANGES = [(table, what) for table, names in IMPORTANT.items() for what in names.split()]


def scaled(cell, factor):
    if isinstance(cell, dict):
        return {key: inner * factor for key, inner in cell.items()}
    return cell if isinstance(cell, str) else cell * factor


def changed(row, table, what, factor):
    if table == "Expression":
        return row._replace(A=row.A * factor, C=row.C * factor) if row.ExpressionType == what else row
    if table == "ConstValue":
        rest = int("_DIFF" in what)  # a stage factor moves by its distance from 1
        return row._replace(Value=rest + (row.Value - rest) * factor) if row.StringName.startswith(what) else row
    return row._replace(**{name: scaled(cell, factor) for name, cell in row._asdict().items() if name.startswith(what)})


def stages(table, what, factor):
    """The average player's stage on the DAYS, with one value changed."""
    rows = load()
    rows[table] = [changed(row, table, what, factor) for row in rows[table]]
    diary = Player(Tables(rows), PLAYERS["average"]).live(DAYS[-1])
    return [diary[day - 1]["stage"] for day in DAYS]


def collapses(reached, usual):
    return any(not 0.6 * b <= a <= 1.5 * b for a, b in zip(reached, usual)) or reached[-1] < reached[-2] + 5
