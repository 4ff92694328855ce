"""What no table says: figures that the game's code fixes, and guesses about the fight and about players."""
from collections import namedtuple
from dataclasses import dataclass, field

# Measured in the game: what clips, skill boxes and spawning must keep for the balance to hold. Times are seconds.
Fight = namedtuple("Fight", "lord_clip officer_clip cast_clip skill_touches country_cool country_touches "
                            "skill_targets approach between_bosses walk waste pace crowding")
FIGHT = Fight(
    lord_clip=0.5, officer_clip=0.5, cast_clip=1.2,  # a cast with the blow that it cuts short
    skill_touches=4, skill_targets=3, country_cool=15, country_touches=1,
    approach=1.0,  # until boss and lord meet
    between_bosses=6.0,
    walk=0.2,  # from one kill to the next while farming, when one blow is enough
    waste=0.25,  # on each kill of several blows
    pace={"DG01": 0.35, "DG03": 0.8, "DG05": 0.55, "DG06": 0.7, "DG07": 0.6, "DG08": 0.9},  # lost on each kill
    crowding=0.85)  # a kill of this length lets half of the monsters reach the lord

GOLD, DIAMONDS, STONES, DICE, FEATHERS, POTIONS = 5001, 5002, 5005, 5006, 5011, 6011
HUNTS, HUNT_HOURS = 5031, 2  # the ticket of a quick subjugation pays as so long an absence
DUNGEONS = ("DG01", "DG02", "DG03", "DG04", "DG05", "DG06", "DG07", "DG08")
TEN_MINUTES_GIFT = {DIAMONDS: 10000, 3018: 1}

# A summon tab: price of one draw of a hundred, the content that opens it, draws from a day's three ads, its 30-ticket.
Tab = namedtuple("Tab", "price content ads ticket")
TABS = {
    "Weapon": Tab(29, "SpawnMenu", 300, 5070), "Amullet": Tab(29, "Amullet", 300, 5072),
    "Ring": Tab(29, "Ring", 300, 5074), "Skill": Tab(145, "SkillMenu", 90, 5076),
    "Partner": Tab(95, "PartnerMenu", 90, 5078), "Bracelet": Tab(95, "ArmletMenu", 90, 5080)}
TICKETS = {tab.ticket + big: (name, draws) for name, tab in TABS.items() for big, draws in enumerate((30, 100))}

# A growth path: the good it eats and the content that must be open. Some live on levels and summons instead.
PATHS = {
    "training": (GOLD, ""), "points": (0, ""), "ranks": (5004, ""), "gear": (STONES, ""), "dice": (DICE, "DiceMenu"),
    "officers": (POTIONS, ""), "troops": (5026, "BatchEnchantMenu"), "bonds": (5009, "BrotherMenu"), "skills": (0, ""),
    "horse": (5007, "HorseStat"), "costumes": (FEATHERS, "CostumeMenu"), "spirit": (5028, "DG06"),
    "books": (5032, "DG07"), "dragons": (5014, "DG08")}

DICE_WANTED = {"AttackRatio": 0.4, "HpRatio": 0.25, "CriticalRatio": 0.2, "BossDamage": 0.15}  # shares of his dice
SUMMONS_WANTED = {"Weapon": 3, "Amullet": 2, "Ring": 2, "Bracelet": 1, "Skill": 2, "Partner": 3}
REPEATS_A_DAY = {"MonsterDefeat": 3, "SpawnEquip": 1, "EnterDungeon": 0.7, "StageClear": 0.5, "SpawnSkill": 0.2,
                 "EnchantSkill": 0.2, "ChangeOptionEquip": 0.2}  # of the missions that repeat
# Attendance, the passes by days and by runs, the wheels, achievements and summon bonuses.
TRACKS_A_DAY = {DIAMONDS: 1500, FEATHERS: 1.5, STONES: 3000, 5004: 2000}
FIRST_DAY = {DIAMONDS: 6000, STONES: 6000, 5004: 15000, 5070: 1}  # more of those, and the welcome mail

USUAL = {1: 3, 2: 2, 3: 1, 4: 1, 5: 0.5, 6: 0.5, 7: 0.5, 8: 0.5, 9: 1, 10: 1, 11: 0.5}
SHARP = {1: 3, 2: 1.5, 3: 2, 4: 1, 5: 1, 6: 1, 7: 0.5, 8: 0.5, 9: 2, 10: 2, 11: 0.5}
MONTH_PRODUCTS = {DIAMONDS: 70000, 5071: 3, 5073: 3, 5075: 3, 5081: 3, FEATHERS: 10}  # both, a day


@dataclass
class Habits:
    hours: tuple = (8, 13, 21)  # of his visits
    minutes: int = 10
    missions: float = 0.8  # share of the day's rewards that he takes, the dungeon keys among them
    ads: float = 0.3
    waste: float = 0.15  # share of his goods that does him no good
    points: dict = field(default_factory=USUAL.copy)  # weights of the stat points, by StatID
    gifts: dict = field(default_factory=dict)  # what he pays for, a day


PLAYERS = {
    "careless": Habits(hours=(12, 22), missions=0.5, ads=0.05, waste=0.25, points=dict.fromkeys(USUAL, 1)),
    "average": Habits(),
    "careful": Habits(hours=(8, 13, 18, 22), missions=1, ads=0.7, waste=0.05, points=SHARP),
    "paying": Habits(ads=1, gifts=MONTH_PRODUCTS),
    "rich": Habits(minutes=20, missions=1, ads=1, waste=0, points=SHARP,
                   gifts=MONTH_PRODUCTS | {DIAMONDS: 1000000}),
}
NEWCOMER = Habits(hours=(8,), minutes=180, missions=1)  # plays on for three hours, and takes what is there
