/*
 * Checks the arithmetic from growth to damage: shares become stats, buffs change them, rolls and
 * formulas turn them into blows, and totals into combat power. Most tests use a lord whose growth
 * is a plain list; Grow replaces that list and recalculates him, and a partner is tied to him
 * before its own Init. Chance is kept apart from damage, so formulas are tested with given rolls
 * and rolls with chances above 1. The last test goes the other way and lets real records and
 * tables feed the player's stats.
 */
#include "battle/stage/StageManager.h"
#include "battle/stats/Buff.h"
#include "battle/stats/CombatManager.h"
#include "battle/stats/Damage.h"
#include "battle/stats/PartnerStat.h"
#include "battle/stats/PlayerStat.h"
#include "core/Above.h"
#include "records/BackendGameData.h"
#include "records/guild/MyGuild.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "server/Hooks.h"
#include "tables/growth/RankStat.h"
#include "tables/growth/Stat.h"
#include "tables/growth/Training.h"
#include "tests/tables/Tables.h"

namespace {
using enum Source;
using enum Define::StatType;
using Define::PagiSkillType;
using Define::StatType;
using Shares = vector<std::tuple<Source, StatType, double>>;

// A lord who has grown only what a test gives him, on a base of 10 attack and 100 health.
class GivenLord : public LordStat, public Growth {
public:
    // Entries with the same source and type add up, on top of what LookUp gives without them.
    Shares shares;
    Map<PagiSkillType, SpiritSkill> spirits;
    int rank = 0;
    bool hasDarkSet = false;

    // The lord is his own source of growth, so his calculations end up in the overrides below.
    Growth& growth() override { return *this; }
    int Rank() const override { return rank; }
    bool OwnsDarkSet() const override { return hasDarkSet; }
    // An entry counts as equipped even if its values are empty; only a missing key gives nullopt.
    std::optional<SpiritSkill> EquippedSpirit(PagiSkillType type) const override {
        return spirits.Contains(type) ? std::optional(spirits.Get(type)) : std::nullopt;
    }
    // The same level for every skill, whatever its number. The damage test reckons with it.
    int SkillLevel(int) const override { return 11; }
    std::span<const int> ActiveSkills() const override { return {}; }
    std::span<const int> PassiveSkills() const override { return {}; }
    int DeployedCount() const override { return 0; }

private:
    // Every rune type starts at 1, which makes the factor of 2 that the expected figures contain.
    // Base gives 100 for HpPlus and 10 for any other type, and the remaining sources give 0 until
    // a share names them.
    double LookUp(Source source, StatType type) const override {
        double value = source == Rune ? 1 : source != Base ? 0 : type == HpPlus ? 100 : 10;
        for (auto [from, of, share] : shares) value += from == source && of == type ? share : 0;
        return value;
    }
};

class Stats : public Running {
protected:
    // Members are set up before this body runs, so the lord exists before the tables are loaded.
    // His Init comes only with Grow, when they are there.
    Stats() { LoadGameTables(); }

    // Buff is added before the stat, so the object already has it when the stat arrives.
    template <class T> static T& Fighter() {
        Object& object = Object::Create("fighter");
        object.Add<Buff>();
        return object.Add<T>();
    }
    // Replaces the former shares instead of adding to them, so each call starts from the bare
    // base. Spirits, rank, the dark set and buffs are not touched here.
    void Grow(Shares shares) {
        lord.shares = std::move(shares);
        lord.Init();
    }
    PartnerStat& Partner() {
        auto& partner = Fighter<PartnerStat>();
        // Has to be set before Init, since a partner's figures are drawn from the lord's. Call
        // Grow before this, too.
        partner.lord = &lord;
        partner.Init();
        return partner;
    }
    // The balance model is held to the same lord and figures, by veteran.py.
    Json GrowVeteran() {
        // Only these sources may appear in the file's rows, under exactly these names.
        const Map<string, Source> sources{{"Training", Training}, {"LevelUp", LevelUp}, {"Offering", Offering},
                                          {"Horse", Horse},       {"Book", Book},       {"RankStat", RankStat},
                                          {"Troop", Troop},       {"Spirit", Spirit},   {"Emperor", Emperor}};
        Json veteran = Json::Parse(Files::Read("tests/battle/veteran.json").value());
        Shares shares;
        for (Json& row : veteran["shares"].Items()) {
            // The names refer to the parts of the new entry itself, so reading into them fills the
            // list directly. They hold only until the next entry is added.
            auto& [source, type, share] = shares.emplace_back();
            source = sources.Get(row[0].Text());
            Read(row[1], type);
            Read(row[2], share);
        }
        Grow(shares);
        // The whole document is handed back because it also holds the figures to compare with.
        return veteran;
    }

    GivenLord& lord = Fighter<GivenLord>();
};

// The tolerance is relative: 20 may be off by 0.0002, 2,000,000 by 20. An expected 0 would allow
// no difference at all.
#define EXPECT_CLOSE(value, expected) EXPECT_NEAR(value, expected, 1e-5 * std::abs(expected))
}

TEST_F(Stats, SharesOfOneTierAddUpAndTiersMultiply) {
    // Examples: (10 + 5 + 5) * 2 = 40 for the flat shares; Dice and AdsBuff share a tier, so 20 *
    // (1 + 0.5 + 0.5) = 40; Dice and Deployed do not, so 20 * 1.5 * 1.5 = 45. In the last row six
    // tiers double the health one after the other, 2^6 = 64.
    for (auto& [shares, attack, hp] : vector<std::tuple<Shares, double, double>>{
             {{}, 20, 200},  // without runes their factor is 2
             {{{Rune, EquipmentAttackAmpli, 1}}, 30, 200},
             {{{Set, AttackHpPlus, 5}, {Training, AttackPlus, 5}}, 40, 210},
             {{{Friendship, AttackRatio, 0.35}, {Friendship, HpRatio, 0.35}}, 27, 200},
             {{{Dice, AttackRatio, 0.5}, {AdsBuff, AttackRatio, 0.5}}, 40, 200},
             {{{Dice, AttackRatio, 0.5}, {Deployed, AttackAmpli, 0.5}}, 45, 200},
             {{{Owned, AttackHpAmpli, 0.5}, {Possession, AttackHpAmpli, 0.5}}, 40, 400},
             {{{Guild, PagiAttackRatio, 0.5}, {Guild, PagiHpRatio, 0.5}}, 30, 200},
             {{{Equipped, EquipHpRatio, 1},
               {Office, HpRatio, 1},
               {HorseRank, HpAmpli, 1},
               {PartnerRank, HpEndRatio, 1},
               {Bond, PagiHpRatio, 1},
               {Costume, CostumeHpRatio, 1}},
              20,
              200 * 64}}) {
        Grow(shares);
        EXPECT_CLOSE(lord.Attack, attack);
        EXPECT_CLOSE(lord.MaxHp(), hp);
    }
}

TEST_F(Stats, AmplificationsEachHaveTheirOwnRule) {
    // Gold gives (1 + 0.5) * (1 + 1) = 3, and the share of PagiExpRatio must not leak into it.
    // ChowalRatio gives (1 + 1) * (1 + 0.5) = 3. Critical damage comes to 0.2 more than its two
    // shares.
    for (auto& [type, shares, expected] : vector<std::tuple<StatType, Shares, double>>{
             {HpRecorverRatio, {}, 0.05},
             {CriticalRatio, {{Training, CriticalRatio, 0.1}, {Option, CriticalRatio, 0.2}}, 0.5},
             {GoldGetRatio, {{AdsBuff, GoldGetRatio, 0.5}, {Spirit, PagiGoldRatio, 1}, {Spirit, PagiExpRatio, 9}}, 3},
             {SpecialAttackRatio, {{Horse, SpecialAttackRatio, 1}}, 1},
             {SpecialAttackRatio, {{Horse, SpecialAttackRatio, 1}, {Set, SpecialAttackAmpli, 1.2}}, 1.2},
             {ChowalRatio, {{Emperor, ChowalRatio, 1}, {Set, ChowalRatio, 1}, {Emperor, ChowalAmpli, 0.5}}, 3},
             {SkillCoolTime, {{Dice, SkillCoolTime, 1.5}}, 1.5}}) {
        Grow(shares);
        EXPECT_CLOSE(*lord.Get(type), expected) << ToText(type);
    }

    Grow({{Troop, OhCountryDamage, 0.5},
          {Dogam, AllCountryDamage, 0.5},
          {Set, AllCountryDamageAmpli, 1.5},
          {PartnerRank, GunCountrySkillCoolTime, 0.25},
          {Set, AllCountrySkillCoolTime, 0.125},
          {Dragon, DarkAddAtk, 10},
          {Dragon, DarkAddDef, 20},
          {Dragon, DarkAtkRatio, 1},
          {Dogam, ElementAtkRatio, 1},
          {Dragon, DarkAtkDefAmpli, 0.5},
          {PartnerRank, ElementDefAmpli, 0.5}});
    // The shares for one country and for all add up before the amplifier: (0.5 + 0.5) * 1.5 = 1.5
    // for the one named and 0.5 * 1.5 = 0.75 for the others. Cooldowns only add up, 0.25 + 0.125 =
    // 0.375.
    EXPECT_EQ(lord.CountryDamageRatio, (std::array{0.75f, 0.75f, 1.5f, 0.75f}));
    EXPECT_EQ(lord.CountrySkillCoolTime, (std::array{0.125f, 0.125f, 0.125f, 0.375f}));
    // 10 * (1 + 1 + 1) * 1.5 = 45: the two ratios add up and the amplifier multiplies.
    EXPECT_EQ(lord.ElementAttack, (std::array{0.0, 0.0, 0.0, 45.0, 0.0}));
    // 20 * (1 + 0.5 + 0.5) = 40: here the two amplifiers share one tier.
    EXPECT_EQ(lord.ElementDeffence, (std::array{0.0, 0.0, 0.0, 40.0, 0.0}));
}

TEST_F(Stats, BuffsRenewOrStackAndReachThePartnersUntilEachExpires) {
    Grow({{Dice, AttackSpeed, 0.25}});
    PartnerStat& partner = Partner();
    EXPECT_CLOSE(partner.Hp(), 40);
    EXPECT_EQ(partner.GetAttackSpeed(), 1.25f);

    Buff& buffs = lord.Buffs();
    buffs.AddBuff("SKILL_1_AttackRatio", 9, 0.5f);
    // The same name without stacking renews the buff: the 9 is gone, and 1 holds for 3 s from now.
    buffs.AddBuff("SKILL_1_AttackRatio", 1, 3);
    buffs.AddBuff("1_AttackRatio", 0.5f, 1, 0, true);  // its name lies within the older one's
    Run(0.5f);
    buffs.AddBuff("1_AttackRatio", 0.5f, 1, 0, true);
    buffs.AddBuff("2_AttackSpeed", 0.5f, -1);
    // Read at 0.5, 1.2, 1.9, 2.6 and 3.3 s. First 20 * (1 + 1 + 0.5 + 0.5) = 60; the stacked
    // halves end at 1 s and 1.5 s, giving 50 and then 40, and the renewed buff ends at 3 s, giving
    // 20.
    for (double attack : {60, 50, 40, 40, 20}) {
        EXPECT_EQ(partner.Attack, attack);
        Run(0.7f);
    }
    // 1.25 from growth and 0.5 from the buff with the duration of -1, which has not run out.
    // Unlike the attack buffs, this one does not reach the partner.
    EXPECT_EQ(lord.GetAttackSpeed(), 1.75f);
    EXPECT_EQ(partner.GetAttackSpeed(), 1.25f);

    buffs.AddBuff("3_AttackRatioByAttackSpeed", 0.01f, -1);  // counts as AttackRatio and AttackSpeed too
    // The speed is now 1.75 + 0.01 = 1.76, which is 76 hundredths above 1. Each of them brings
    // 0.01 of attack, beside the 0.01 that counts as AttackRatio.
    EXPECT_CLOSE(lord.Attack, 20 * (1 + 0.01 + 0.01 * 76));
    buffs.AllRemoveBuff();
    EXPECT_EQ(lord.Attack, 20);
}

TEST_F(Stats, ABuffIsFoundByAPartOfItsNameAndTheOldestLeavesFirst) {
    Grow({});
    Buff& buffs = lord.Buffs();
    buffs.AddBuff("SKILL_71_Shield", 1, -1, 4);
    // Some time between them makes the first shield clearly the oldest.
    Run(0.1f);
    for (float value : {2, 4}) buffs.AddBuff("71_Shield", value, -1, 9, true);
    // Gives the first of the two stacked shields. The longer name contains this one and is older,
    // but its 1 is not taken.
    EXPECT_EQ(buffs.GetEquipBuffItem("71_Shield"), 2);
    EXPECT_EQ(buffs.GetBuffEffectTime(Define::SkillBuffType::Shield), 4);
    // 7 is found because it lies within 71.
    EXPECT_TRUE(buffs.IsAleardyHaveSkillBuff(7));
    EXPECT_FALSE(buffs.IsHaveSkillBuffType(Define::SkillBuffType::Stun));
    // Removal goes by a part of the name and takes one buff, the oldest: the 1 of SKILL_71_Shield
    // leaves, and 2 + 4 = 6 remain. A name that fits nothing changes nothing.
    buffs.RemoveBuff("71_Shield");
    buffs.RemoveBuff("nothing");
    EXPECT_EQ(buffs.GetBuffValue("Shield"), 6);
}

TEST_F(Stats, TheOtherElementCurvesAreNeutralWithoutPower) {
    using enum Define::DragonType;
    Grow({{Dragon, FireAddAtk, 99}, {Dragon, FireAddDef, 16}});
    // Fire alone has power, so every curve must differ from 1 for Fire and be exactly 1 for Water
    // and None.
    for (Define::DragonType element : {Fire, Water, Define::DragonType::None})
        for (double curve :
             {double(GetElementAttackRatio(lord, element)), GetElementAttackLog(lord, element, 10),
              CalculateElementFinalDamage(lord, element, "Log"), CalculateElementFinalDamage(lord, element, "sqrt")})
            EXPECT_EQ(curve != 1, element == Fire);
    // Exactly 1 even for Fire, which does have power.
    EXPECT_EQ(CalculateElementFinalDamage(lord, Fire, "linear"), 1);
    EXPECT_CLOSE(GetElementTotalAttackRatio(lord, 2) * (GetElementAttackRatio(lord, Fire) - 1), 2 * 99 * 99);
}

TEST_F(Stats, HealthStaysInItsBoundsAndEachDeathIsToldOnce) {
    auto& monster = Fighter<Stat>();
    int deaths = 0;
    monster.OnDieAction += {this, [&] { ++deaths; }};
    monster.SetStat(1, 100);
    // Each row starts from what the last one left. 150 is cut to 100, the second -5 tells no new
    // death, and 50 brings the monster back, so that NaN, taken as 0, is a second death.
    for (auto [set, hp, dead] :
         vector<std::tuple<double, double, int>>{{150, 100, 0}, {-5, 0, 1}, {-5, 0, 1}, {50, 50, 1}, {NAN, 0, 2}}) {
        monster.SetHp(set);
        EXPECT_EQ(monster.Hp(), hp);
        EXPECT_EQ(deaths, dead);
    }
}

TEST_F(Stats, EachKindOfBlowHasItsFormula) {
    GrowVeteran();
    const Chart::PlayerSkill::Item* skill = Chart::PlayerSkill->GetItem(50001);  // 4.2 at level 11
    // In numbers: led is 3600 and term is 6.84. A critical skill blow then deals 2200 * (2.5 +
    // 6.84) = 20548, whereas without a critical the skill adds nothing to own.
    constexpr double own = 2200, led = 2000 * 1.5 * 1.2, term = (4.2 + 1.5) * 1.2;
    // country is 24750 and command 194906.25, on which the dark blow puts another 1.5.
    constexpr double country = own * 2.5 * 2.5 * 1.5 * 1.2, command = country * 3.5 * 1.5 * 1.5;
    PartnerStat& partner = Partner();
    // The rolls are given rather than drawn, so every row has one exact result.
    struct Case {
        Stat& attacker;
        Blow blow;
        Rolls rolls;
        double damage;
    };
    for (auto [attacker, blow, rolls, damage] : std::initializer_list<Case>{
             {lord, {}, {}, own},
             {lord, {}, {.isCritical = true}, own * 2.5},
             {lord, {}, {.isSuperCritical = true}, own * 2.5 * 2.5 * 1.2},
             {lord, {.skillItem = skill}, {}, own},
             {lord, {.skillItem = skill}, {.isCritical = true}, own * (2.5 + term)},
             {lord, {.skillItem = skill}, {.isSuperCritical = true}, own * 2.5 * (2.5 + term) * 1.2},
             {lord, {.countryNum = 0}, {}, country * 2.75},
             {lord, {.countryNum = 1}, {}, country * 2.75 / 3.5},
             {lord, {}, {.isCritical = true, .isCommand = true}, command},
             {lord, {}, {.isCritical = true, .isDark = true}, command * 1.5},
             {partner, {}, {}, led},
             {partner, {}, {.isCritical = true}, led * 2.5},
             {partner, {}, {.isSuperCritical = true}, led * 2.5 * 2 * 1.2},
             {partner, {}, {.isCommand = true}, led * 2.5 * 2 * 3.5 * 1.2 * 1.5 * 1.5},
             {Fighter<Stat>(), {}, {}, 10}})
        EXPECT_CLOSE(CalcDamage(attacker, blow, rolls), damage);

    // With both boosts the lord's critical goes from 2.5 to 2.2 * 3 times his own blow, the
    // partner's from 2.5 to 2.2 * 2.5.
    lord.IsPowerUpSkill = true;
    lord.Buffs().AddBuff("AttackPowerUp", 1, -1);
    EXPECT_CLOSE(CalcDamage(lord, {}, {.isCritical = true}), own * 2.2 * 3);
    EXPECT_CLOSE(CalcDamage(partner, {}, {.isCritical = true}), led * 2.2 * 2.5);

    Grow({{Set, AttackFromHp, 0.1}, {Book, ThronePartnerAttack, 0.5}, {BookRank, ThronePartnerAttack, 0.5}});
    // Grow leaves this flag and the buffs alone, so both have to be cleared by hand before the
    // next figure.
    lord.IsPowerUpSkill = false;
    lord.Buffs().RemoveBuffAll("");
    // Set after Grow without a new calculation, so it has to be looked up when the blow is
    // reckoned. It joins the 0.1 of AttackFromHp: (20 + 200 * 0.3) * 2 = 160, where the 2 is 1 +
    // 0.5 + 0.5 from the two books.
    lord.spirits[PagiSkillType::AttackByHp] = {0.2f, 0};
    EXPECT_CLOSE(CalcDamage(partner, {}, {}), (20 + 200 * 0.3) * 2);
}

TEST_F(Stats, SureChancesShowWhichRollComesFirstAndWhoHasIt) {
    // Lists the rolls that hold, in a fixed order and each with a trailing space; none gives an
    // empty text.
    auto told = [](Rolls r) {
        return string(r.isDark ? "dark " : "") + (r.isCommand ? "command " : "") + (r.isSuperCritical ? "super " : "") +
               (r.isCritical ? "critical " : "") + (r.isDouble ? "double " : "") + (r.isStun ? "stun " : "");
    };
    // Chances of 2 are above certainty, so a roll that is missing below was ruled out by a rule
    // and not by luck.
    Grow({{Training, CriticalPer, 2},
          {Training, SpecialAttackPer, 2},
          {Emperor, ChowalPer, 2},
          {Bond, DoublePer, 2},
          {Costume, StunPer, 2},
          {Costume, Set01Per, 2}});
    // A super critical takes the place of the plain one. Commands are absent at rank 0, although
    // their chance is sure.
    EXPECT_EQ(told(RollForLord(lord, {})), "super double stun ");
    // A skill blow loses the stun, and a country's blow below loses every roll.
    EXPECT_EQ(told(RollForLord(lord, {.skillItem = Chart::PlayerSkill->GetItem(50001)})), "super double ");
    EXPECT_EQ(told(RollForLord(lord, {.countryNum = 2})), "");
    // The talent decides which critical a partner may have; the double comes with each of them.
    EXPECT_EQ(told(RollForPartner(lord, Talent::Plain)), "double ");
    EXPECT_EQ(told(RollForPartner(lord, Talent::Critical)), "critical double ");
    EXPECT_EQ(told(RollForPartner(lord, Talent::SuperCritical)), "super double ");
    EXPECT_EQ(told(RollForPartner(lord, Talent::Command)), "command double ");
    EXPECT_FALSE(IsPartnerChowalAttack(lord)) << "it has a chance of its own, which nothing raises";
    // No recalculation follows, so the rank must be read at the roll itself. Now the command comes
    // first, with a plain critical.
    lord.rank = 7;
    EXPECT_EQ(told(RollForLord(lord, {})), "command critical double stun ");
    lord.hasDarkSet = true;
    // The dark set goes in with a recalculation. The dark blow then displaces the command, and a
    // super critical the plain one.
    lord.UpdateStat();
    EXPECT_EQ(told(RollForLord(lord, {})), "dark super double stun ");

    // Without any chances the talents Critical and Command still bring theirs, and the double is
    // gone. The spirit has empty values but counts as equipped.
    Grow({});
    lord.spirits[PagiSkillType::PartnerSuperAttack] = {};
    EXPECT_EQ(told(RollForPartner(lord, Talent::Plain)), "");
    EXPECT_EQ(told(RollForPartner(lord, Talent::Critical)), "critical ");
    EXPECT_EQ(told(RollForPartner(lord, Talent::Command)), "super ");
}

TEST_F(Stats, TheBalanceModelCountsAsTheGameDoes) {
    // Fresh totals for every call, so nothing is carried from one lord to the next.
    auto combat = [this] {
        CombatTotals totals;
        totals.CalcAbilData(lord);
        return totals.GetCombat(lord);
    };
    Grow({});
    // Must be taken before the next line, where making the lambda runs GrowVeteran and changes the
    // lord.
    double newcomer = combat();
    auto figure = [veteran = GrowVeteran()](string_view name) { return std::stod(veteran[name].Text()); };
    EXPECT_CLOSE(newcomer, figure("newcomer's power"));
    EXPECT_CLOSE(combat(), figure("power"));

    lord.rank = int(figure("rank"));
    constexpr int blows = 40'000;
    double sum = 0;
    // Random blows this time, with rolls and damage together; so many of them keep the mean within
    // 700 of the model's.
    for (int i = 0; i < blows; ++i) sum += CalcDamage(lord, {}, RollForLord(lord, {}));
    EXPECT_NEAR(sum / blows, figure("mean blow"), 700);

    // Added only after the blows, whose mean it would raise.
    lord.Buffs().AddBuff("1_AttackAmpli", 1, -1);
    EXPECT_CLOSE(combat(), figure("power")) << "buffs do not count";
}

TEST_F(Stats, ThePlayersRecordsReachHisStatsAndHisCombatPower) {
    CreateGameData();
    // Empties the shared list when the test ends, so that later tests do not find these records.
    AtEnd end = [] { GameDataList.Clear(); };
    for (auto& [title, table] : GameDataList) table->StartNew();
    auto& player = Fighter<PlayerStat>();
    auto& combat = *CombatManager::instance;
    player.Init();
    EXPECT_GT(combat.GetNowCombat(), 0);
    int changes = 0;
    combat.OnChangeCombat += {this, [&] { ++changes; }};
    // -1 stands for a stat that is not known at all, which keeps it apart from a real 0.
    auto asked = [](StatType type) { return PlayerStat::Current()->Get(type).value_or(-1); };

    double attack = player.Attack;
    // Ten steps of training double the base attack, and the two friendship levels below bring 0.35
    // together.
    UserData->UpdateUserTrainingStat(1, 10);
    UserPartner->WeeFriendlyLevel = 30;
    UserPartner->GunFriendlyLevel = 5;
    // Both calls refresh the combat power, yet the change may be told only once.
    StageManager::instance->RefreshStatAndCombatNoAlarm();
    combat.RefreshCombat(false);
    EXPECT_CLOSE(player.Attack, attack * 2 * 1.35);
    EXPECT_EQ(changes, 1);

    // Every row of the three ladders reaches the stat that it names.
    UserData->Level = 200;
    // Cleared first, so that each row counts exactly one step.
    UserData->LevelUpStatList = {};
    for (auto& row : Chart::Stat->List()) UserData->LevelUpStatList.Add({row.StatID, 1});
    for (auto& row : Chart::Training->List()) UserData->UpdateUserTrainingStat(row.StatID, 1);
    for (auto& row : Chart::RankStat->List()) UserData->UpdateUserRankStat(row.RankStatID);
    player.UpdateStat();
    // After one step a row's value must equal its GrowingStat. Training's AttackPlus is left out,
    // because it still holds the ten steps from above.
    auto expectRows = [&](Source source, auto& table) {
        for (auto& row : table->List())
            if (source != Training || row.StatType != AttackPlus)
                EXPECT_CLOSE(player.growth().Value(source, row.StatType), row.GrowingStat) << row.StatName;
    };
    expectRows(LevelUp, Chart::Stat);
    expectRows(Training, Chart::Training);
    expectRows(RankStat, Chart::RankStat);

    BackendData::Guild::GuildItem guild{};
    guild.skillList = {{1, 4}};
    // No UpdateStat follows, so setting the guild must itself reach the stats: 1.03 with its skill
    // and back to 1.01 without.
    MyGuild->SetGuildItem(guild);
    EXPECT_CLOSE(asked(GoldGetRatio), 1.03);
    MyGuild->SetGuildItem({});
    EXPECT_CLOSE(asked(GoldGetRatio), 1.01);
    EXPECT_EQ(asked(TobalRatio), 0);
}
