/*
 * Checks the fight itself: blows, active and passive skills, spirits, the power-up and the country
 * skills. The fixture brings a stage to PLAYING, clears it of monsters and holds the lord still,
 * so that health, buffs and hits change through what a test does. Tests place dummies, write the
 * equipment record or set stats directly, then advance the game by frames and compare with the
 * attack noted at the start. Managers and charts are global, so tests that loop over chart rows
 * reset monsters, buffs and cool times between them.
 */
#include "battle/actors/EnemyControl.h"
#include "battle/actors/EnemyManager.h"
#include "battle/actors/MonsterPlan.h"
#include "battle/actors/PartnerManager.h"
#include "battle/actors/PlayerControl.h"
#include "battle/skills/PlayerCountrySkillManager.h"
#include "battle/skills/PlayerSkillElement.h"
#include "battle/skills/PlayerSkillManager.h"
#include "battle/stage/StageManager.h"
#include "battle/stats/AppendDamageManager.h"
#include "battle/stats/Buff.h"
#include "battle/stats/DamageManager.h"
#include "battle/stats/PartnerStat.h"
#include "battle/stats/PlayerStat.h"
#include "core/PlayerOptionManager.h"
#include "engine/world/numbers.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/skill/UserSkill.h"
#include "tables/skills/PagiSkill.h"
#include "tests/app/Started.h"
#include "tests/tables/Tables.h"

namespace {
using Define::StatType;

// A lord who does nothing by himself, before monsters that do nothing.
class Skills : public Playing {
protected:
    // Waits at most 40 frames of 0.25 s, ten seconds, for the stage to play. Spawning stops before
    // the monsters are cleared, or new ones could follow. Without speed and with an empty ray mask
    // the lord neither walks nor finds a target by himself.
    Skills() {
        PlayerOptionManager::instance->SetAutoPowerUpOption(false);
        for (int i = 0; i < 40 && stage.StageState != StageState::PLAYING; ++i) Game::Frame(0.25f);
        EnemyManager::instance->StopSpawnMonster();
        EnemyManager::instance->ResetManager();
        lord.move->moveSpeed = 0;
        lord.rayCast->layerMask = 0;
        AppendDamageManager::instance->OnChangeDamage += {this, [this](int id) { hits += id == lord.controlID; }};
    }

    Control& Dummy(float ahead = 2, bool isBoss = false) const {
        Control& dummy = EnemyManager::instance->SpawnMonster(
            {.enemyID = isBoss ? 110 : 101, .attack = 100, .hp = 1e6, .walks = false});
        dummy.rayCast->layerMask = 0;
        dummy.object.position = Vec3(lord.Position() + Vec2{ahead, 0});
        dummy.stance->position.x = 1.7f;  // like the last of a file
        return dummy;
    }
    // Takes the lists by value because it pads them to four slots; 0 stands for an empty slot and
    // adds no skill. The pages are written straight into the record, so ChangeEquipment has to
    // follow to bring them into the fight, and the cool times are made ready after that.
    void Equip(vector<int> active, vector<int> passive = {}) const {
        for (auto* page : {&active, &passive}) {
            for (int id : *page)
                if (id) UserSkill->AddSkill(id, 1);
            page->resize(4);
        }
        *UserSkill->GetActiveSkillSlot(0) = active;
        *UserSkill->GetPassiveSkillSlot(0) = passive;
        UserSkill->ChangeEquipment();
        skills.AllCoolTimeFullSkill();
    }
    // Replaces the whole spirit chart with a single row and equips it, so a second call displaces
    // the first spirit. Tests pass 101 percent so that the very next blow must trigger it.
    static void EquipSpirit(string_view type, float percent, float value) {
        Fill(Chart::PagiSkill, Text("SkillID,PagiSkillType,PerValue,AbilValue\n1,{0},{1},{2}", type, percent, value));
        UserSkill->PagiSkill[1] = 1;
    }
    // Fills the target's health first, so the result is the loss from this one blow and cannot
    // exceed the maximum health. Tests also call it just for that fresh start.
    static double Loss(Control& attacker, Control& target, Blow blow = {}) {
        target.stat->SetFullHP();
        target.stat->GetAttack(attacker, blow);
        return target.stat->MaxHp() - target.stat->Hp();
    }
    // Steps 20 frames to the second and drops any remainder: 0.1 s makes two frames.
    static void Play(float seconds) {
        for (int frames = int(seconds * 20); frames > 0; --frames) Game::Frame(0.05f);
    }

    // Members are initialised in this order, before the constructor's body runs. The lord is
    // reached through stage and attack is read through stat, so those two must stay ahead of them.
    StageManager& stage = *StageManager::instance;
    PlayerSkillManager& skills = *PlayerSkillManager::instance;
    DamageManager& numbers = *DamageManager::instance;
    PlayerControl& lord = *stage.PlayerControl;
    PlayerStat& stat = *PlayerStat::Current();
    const double attack = stat.Attack;
    int hits = 0;
};

// The tolerance is a share of the expected value, so an expected 0 has to be met exactly.
#define EXPECT_ABOUT(value, expected) EXPECT_NEAR(value, expected, 0.011 * (expected))  // a blow spreads by 1 %
}

TEST_F(Skills, AHitIsWeighedByBothSides) {
    Control &monster = Dummy(), &boss = Dummy(4, true);
    monster.buff->AddBuff("Weakness", 0.5f, -1);
    stat.NormalAttackRatio = 2;
    stat.BossAttackRatio = 5;
    // Against the monster, 2 for a normal blow times 1.5 for its weakness gives 3. Against the
    // boss the two ratios multiply, 2 * 5 = 10, and a double blow raises that to 30. The total of
    // 43 is the sum of the three blows.
    EXPECT_ABOUT(Loss(lord, monster), attack * 3);
    EXPECT_ABOUT(Loss(lord, boss), attack * 10);
    stat.DoublePer = 2;
    stat.DoubleRatio = 1.5f;
    EXPECT_ABOUT(Loss(lord, boss), attack * 30);
    EXPECT_ABOUT(AppendDamageManager::instance->totalDamages, attack * 43);
    EXPECT_EQ(numbers.normalDamageNumber->Texts().size(), 3);
    EXPECT_EQ(numbers.doubleDamageText->Texts().size(), 1);

    stat.ReduceNearDamageRatio = 0.5f;
    // The monster strikes for 100. Up close 100 * 0.8 * 0.5 leaves 40, while from afar the near
    // reduction does not count and 80 remain. A reduction of exactly 1 leaves nothing, but above 1
    // the loss is 1 rather than a negative number.
    for (auto [overall, isRanged, loss] :
         {std::tuple(0.2f, false, 40.0), {0.2f, true, 80.0}, {1.f, true, 0.0}, {1.2f, true, 1.0}}) {
        stat.ReduceDamageRatio = overall;
        EXPECT_ABOUT(Loss(monster, lord, {.isRanged = isRanged}), loss);
    }

    EquipSpirit("Dodge", 101, 0);
    // The reduction is still 1.2, under which a blow costs 1, so a loss of 0 shows that the blow
    // was dodged.
    EXPECT_EQ(Loss(monster, lord), 0);
    EXPECT_EQ(numbers.pagiSkillText->Texts(), vector<string>{"투명장막"});
    EquipSpirit("PerDamage", 101, 0.5f);
    // Half of the dummy's 1e6 health. A blow that carries a country number does not get this
    // share.
    EXPECT_ABOUT(Loss(lord, monster), 5e5);
    EXPECT_LT(Loss(lord, monster, {.countryNum = 0}), 1e4);

    monster.stat->SetHp(0);
    hits = 0;
    monster.stat->GetAttack(lord);
    EXPECT_EQ(hits, 0) << "the dead take no hits";
}

TEST_F(Skills, TheKindOfStageHasItsSayInAHit) {
    Control& monster = Dummy();
    stat.ElementAttack = {100, 50, 50, 50, 50};
    stat.ElementDeffence.fill(300);
    const_cast<Chart::Stage::Item&>(*stage.GetNowStageData()).ElementType = Define::DragonType::Fire;
    // On a Boss stage one element counts: 1 + 100 / 100 doubles the blow, and a defence of 300
    // leaves 25 of 100. DG08 fits the sum of all five, 1 + 300 / 100 = 4, with no defence. In the
    // last three kinds the lord's blow takes no health from the monster.
    for (auto [kind, dealt, taken] : {std::tuple(StageType::Boss, 2.0, 25.0),
                                      {StageType::DG01, 1.0, 100.0},
                                      {StageType::DG08, 4.0, 100.0},
                                      {StageType::PVP, 0.0, 0.0},
                                      {StageType::DG02, 0.0, 10.0},
                                      {StageType::GUILD_DG01, 0.0, 10.0}}) {
        SCOPED_TRACE(ToText(kind));
        stage.StageType = kind;
        EXPECT_ABOUT(Loss(lord, monster), attack * dealt);
        EXPECT_ABOUT(Loss(monster, lord), taken);
    }
    EquipSpirit("PerDamage", 101, 0.5f);
    EXPECT_EQ(Loss(lord, monster), 0);
    EXPECT_TRUE(numbers.pagiSkillText->Texts().empty()) << "nothing has struck in the raid";
}

TEST_F(Skills, TheGreatStrikesShowTheirNumberWhenTheirEffectLands) {
    Control& monster = Dummy();
    UserData->Rank = 7;
    // Both strikes are given a chance of 2, so no roll decides the test. The first pass expects
    // the command number; HasDarkSet, set at its end, makes the second pass show the set text.
    stat.ChowalPer = stat.Set01Per = 2;
    for (auto kind : {&DamageManager::commandDamageNumber, &DamageManager::setDamageText}) {
        EXPECT_GT(Loss(lord, monster), attack * 10);
        // The health is lost at once, but the number appears during the frames that follow.
        EXPECT_TRUE((numbers.*kind)->Texts().empty());
        Play(0.5f);
        EXPECT_EQ((numbers.*kind)->Texts().size(), 1);
        stat.HasDarkSet = true;
    }
}

TEST_F(Skills, EveryNumberShowsUnlessGraphicsAreLow) {
    for (int i = 0; i < 50; ++i) numbers.SpawnNormalDamage({}, 12345.0);
    EXPECT_EQ(numbers.normalDamageNumber->Texts().size(), 50);

    numbers.OffAllDamageText();
    PlayerOptionManager::instance->SetMinimumOption(true);
    Dummy().stat->GetAttack(lord);
    EXPECT_TRUE(numbers.normalDamageNumber->Texts().empty());
    EXPECT_EQ(hits, 1) << "the meter still counts";
}

TEST_F(Skills, EveryActiveSkillDoesWhatItsRowSays) {
    using RealType = PlayerSkill::Item::SkillRealType;
    for (auto& row : Chart::PlayerSkill->List()) {
        if (row.SkillType != PlayerSkill::Item::SkillTypeEnum::Active) continue;
        SCOPED_TRACE(row.SkillName);
        EnemyManager::instance->ResetManager();
        skills.AllRemoveSkillBuff();
        Equip({row.SkillID});
        // Half health leaves room both for a heal to raise it and for a skill's cost to lower it.
        // The cast into the empty field must not start the cool time.
        stat.SetHp(stat.MaxHp() / 2);
        skills.StartSkill(0);
        EXPECT_FALSE(skills.playerSkills[0].IsWait()) << "nobody is in range";

        Control& dummy = Dummy();
        hits = 0;
        double leastHp = 1, mostHp = 0;
        bool wasStunned = false;
        // Records the extremes, since health may move back before the checks. The handler refers
        // to locals of this pass and is therefore removed under the same key before they go out of
        // scope.
        stat.OnHpChange += {&dummy, [&] {
            leastHp = std::min(leastHp, stat.HpRatio());
            mostHp = std::max(mostHp, stat.HpRatio());
        }};
        skills.StartSkill(0);
        EXPECT_EQ(skills.playerSkills[0].Remaining(), row.CoolTime);
        // Covers 2.2 s in steps of 0.1 s. The stun is sampled at each step because it may be over
        // by the end, whereas other debuffs must still stand then.
        for (int step = 0; step < 22; ++step, Play(0.1f)) wasStunned |= dummy.IsStun();

        stat.OnHpChange -= &dummy;
        int touches = row.TargetSame ? row.TargetCount : row.MoveType == "Line" ? 1 : 4;
        EXPECT_EQ(hits, row.SkillRealType0 == RealType::Attack ? touches : 0);
        // From 0.5 a heal must add about 0.15; the bound lies just under 0.65 to allow for
        // rounding.
        if (row.SkillRealType0 == RealType::Heal) EXPECT_GT(mostHp, 0.649);
        EXPECT_EQ(leastHp < 0.5, row.SkillRealType0 == RealType::HpReduceBuff);
        for (auto [type, value] : row.GetBuffs(1)) EXPECT_EQ(lord.buff->GetBuffValue(type), value);
        EXPECT_EQ(skills.GetBuffIcons().size(), !row.BuffType.empty());
        for (auto [type, value] : row.GetDebuffs(1))
            EXPECT_TRUE(type == "Stun" ? wasStunned : dummy.buff->GetBuffValue(type) == value);
        EXPECT_FALSE(Object::FindAny<PlayerSkillElement>());
    }
}

TEST_F(Skills, ACastWaitsForItsTurnItsNeedAndItsOwnBuffs) {
    Dummy();
    Equip({50004, 50015, 50011, 50001});  // a heal, a buff that costs health, a buff, a blow
    auto cooling = [this] {
        string slots;
        for (auto& skill : skills.playerSkills) slots += skill.IsWait() ? "x" : "-";
        return slots;
    };
    Play(0.5f);
    EXPECT_EQ(cooling(), "----") << "not by itself";
    // The heal is refused at full health, and the skill that costs health is refused at 39
    // percent. Neither starts its cool time.
    skills.StartSkill(0);
    stat.SetHp(stat.MaxHp() * 0.39);
    skills.StartSkill(1);
    EXPECT_EQ(cooling(), "----");
    stat.SetFullHP();
    Equip({0, 0, 50011, 50001});
    PlayerOptionManager::instance->SetAutoSkillOption(true);
    Play(0.2f);
    // Both skills are ready, but the automatic casts come one after the other: the blow in the
    // last slot follows within the next 1.5 s.
    EXPECT_EQ(cooling(), "--x-");
    Play(1.5f);
    EXPECT_EQ(cooling(), "--xx");
    // The buff skill is ready again, yet it is not cast while its own buff still runs.
    skills.playerSkills[2].RemoveCoolTime(1);
    Play(1.5f);
    EXPECT_EQ(cooling(), "---x");

    *UserSkill->GetActiveSkillSlot(1) = {50002, 0, 0, 50001};
    float remaining = skills.playerSkills[3].Remaining();
    // On the new page 50002 starts by cooling down, while 50001, which sits in both pages, keeps
    // the time it had left.
    skills.SkillSlotChange(1);
    EXPECT_EQ(cooling(), "x--x");
    EXPECT_EQ(skills.playerSkills[3].Remaining(), remaining);
    EXPECT_EQ(stat.Attack, attack) << "the page takes its buffs along";

    stat.SkillCoolTime = 1.5f;
    skills.playerSkills[0].StartCoolTime();
    // A reduction of 150 percent would make the time negative; it stops at 0.1 s.
    EXPECT_FLOAT_EQ(skills.playerSkills[0].Remaining(), 0.1f);
}

TEST_F(Skills, EveryPassiveSkillComesAtItsMomentUpToItsLimit) {
    UserPartner->AddPartner(1001, 1);
    UserPartner->UpdatePartnerBatchNum(1001, 1);
    for (auto& row : Chart::PlayerSkill->List()) {
        if (row.SkillType != PlayerSkill::Item::SkillTypeEnum::Passive) continue;
        SCOPED_TRACE(row.SkillName);
        Equip({50001}, {row.SkillID});
        auto [type, value] = row.GetBuffs(1).at(0);
        // A negative BuffTime marks a passive skill that works from the moment it is equipped. The
        // others give nothing until their moment comes.
        EXPECT_EQ(lord.buff->GetBuffValue(type), row.BuffTime < 0 ? value : 0);

        skills.playerSkills[0].StartCoolTime();
        // Repeats the moment 200 times without a frame between, so stacking buffs reach their
        // limit and the active skill cools down only if a passive skill cuts its time. A limit of
        // 0 counts as one application.
        for (int i = 0; i < 200; ++i) stat.OnMoment(row.CheckTime);
        bool cuts = row.CheckTime == SkillCheckTime::KillMonster;
        EXPECT_EQ(skills.playerSkills[0].RemainingShare() < 0.8f, cuts);
        EXPECT_FLOAT_EQ(lord.buff->GetBuffValue(type), cuts ? 0 : value * float(std::max(row.MaxApeendCount, 1)));
    }
    UserPartner->UpdatePartnerBatchNum(1001, 0);
    EXPECT_EQ(lord.buff->GetBuffValue(StatType::AttackRatio), 0) << "the last counts the deployed";
}

TEST_F(Skills, TheRecordAloneBringsSlotsAndLevelsToTheFight) {
    UserSkill->AddSkill(60001, 99);
    UserSkill->EquipSkill(60001, 0);
    EXPECT_FLOAT_EQ(stat.Attack, attack * 1.05);
    UserSkill->LevelUpSkill(60001);
    UserSkill->EquipSkill(60001, 1);
    // Level 1 gives 5 percent and level 2 gives 7. Equipping the skill in a second slot moves it
    // there; counted twice it would give 14.
    EXPECT_FLOAT_EQ(stat.Attack, attack * 1.07);
    UserSkill->RemoveSkillSlot(0, 60001);
    EXPECT_EQ(stat.Attack, attack);
}

TEST_F(Skills, ABoxEndsOnceWithTheMonsterThatCarriesIt) {
    Control& monster = Dummy();
    int ends = 0;
    PlayerSkillElement& box = *skills.SpawnSkill("Skill_50001", monster);
    box.SetParent(monster, true);
    box.EndSkillElementAction = {this, [&] { ++ends; }};
    Play(0.1f);
    // Clearing the monsters takes away the box's parent, which must end the box and call its
    // action once.
    EnemyManager::instance->ResetManager();
    Play(0.1f);
    EXPECT_EQ(ends, 1);
    PlayerSkillElement& again = *skills.SpawnSkill("Skill_50001", lord);
    // Whether new or used before, a spawned box must start without a target or an end action, or
    // the old action would count again.
    EXPECT_FALSE(again.targetControl || again.EndSkillElementAction);
    skills.Remove(again);
    Play(2);
    EXPECT_EQ(ends, 1);
}

TEST_F(Skills, BlowsBringThePassiveSkillsAndTheLampRevivesOnce) {
    Control& monster = Dummy();
    Equip({}, {60007, 60003, 60005});  // after a critical hit, at low health, at death
    stat.CriticalPer = 2;
    monster.stat->GetAttack(lord);
    EXPECT_FLOAT_EQ(stat.Attack, attack * 1.04);

    // Loss starts from full health, so this blow leaves about 40 percent, too much for the
    // low-health skill. The next leaves about 30 percent and brings its icon.
    monster.stat->Attack = stat.MaxHp() * 0.6;
    Loss(monster, lord);
    EXPECT_EQ(skills.GetBuffIcons().size(), 1);
    monster.stat->Attack = stat.MaxHp() * 0.7;
    Loss(monster, lord);
    EXPECT_EQ(skills.GetBuffIcons().size(), 2);

    monster.stat->Attack = 1e9;
    // Struck directly, since Loss would refill the health first. The first deadly blow is answered
    // by a revival at half health; the second kills, as the lamp is then waiting.
    stat.GetAttack(monster);
    EXPECT_TRUE(lord.IsLive());
    EXPECT_EQ(stat.HpRatio(), 0.5);
    stat.GetAttack(monster);
    EXPECT_TRUE(lord.IsDead());

    Pass(6);
    EXPECT_FALSE(skills.playerPassive[2].IsWait());
    EXPECT_TRUE(skills.GetBuffIcons().empty());
}

TEST_F(Skills, BlowsFillThePowerUpWhichHastensTheWholeSide) {
    Control& monster = Dummy();
    PowerUpSkill& powerUp = skills.powerUpSkill;
    Equip({50001}, {60002});  // recovery after the power-up
    EXPECT_FLOAT_EQ(powerUp.appendGage, 0.8f) << "the head start";
    monster.stat->GetAttack(lord, {.skillItem = skills.playerSkills[0].skillChartItem()});
    PlayerOptionManager::instance->SetAutoPowerUpOption(true);
    // The gauge starts at 0.8 and the fourth plain blow must close the gap, not an earlier one.
    // The skill's blow before the loop may not bring the start forward.
    for (int blow = 0; blow < 4; ++blow) {
        Play(0.1f);
        EXPECT_FALSE(powerUp.IsUsed);
        monster.stat->GetAttack(lord);
    }
    UserPartner->AddPartner(1001, 1);
    UserPartner->UpdatePartnerBatchNum(1001, 1);
    PartnerManager::instance->ReSpawnPartner(1);
    // No frame has run since the gauge filled, so this is the attack without the power-up, with
    // the partner already counted. The bonus must hold 7 s later and be gone after 2 more.
    stat.UpdateStat();
    double calm = stat.Attack;
    Stat& partner = *stat.Partners().at(0);

    Pass(7);
    EXPECT_EQ(partner.Attack, calm * 2);
    EXPECT_EQ(partner.GetAttackSpeed(), 1.5f);
    EXPECT_EQ(stat.GetMoveSpeedRatio(), 1.5f);
    Pass(2);
    EXPECT_EQ(partner.Attack, calm);
    EXPECT_EQ(partner.GetAttackSpeed(), 1);
    EXPECT_FLOAT_EQ(stat.RecoverHp, 0.08f);
    powerUp.StartSkill();
    EXPECT_FALSE(powerUp.IsUsed) << "its gauge is empty";
    powerUp.IsOnCounting = false;
    // While IsOnCounting is off, even a full charge adds nothing.
    powerUp.PlusGage(1);
    EXPECT_EQ(powerUp.appendGage, 0);
}

TEST_F(Skills, TheCountriesCoolDownFirstAndThenStrikeOneAtATime) {
    Dummy();
    for (int id : {1021, 2021, 3021, 4021}) {
        UserPartner->AddPartner(id, 1);
        UserPartner->EquipBrotherSlot(id);
    }
    // Shortens just the cool times started here; setting it back to 0 lets the next ones run in
    // full, so no country strikes twice during the test.
    stat.CountrySkillCoolTime.fill(0.8f);
    auto& countries = PlayerCountrySkillManager::instance->playerSkills;
    for (auto& skill : countries) {
        ASSERT_TRUE(skill.IsOn);
        skill.StartCoolTime();
    }
    stat.CountrySkillCoolTime.fill(0);
    Play(2.9f);
    // Nothing has struck after 2.9 s; from then on one more hit is due every 1.25 s, up to four.
    // Meanwhile no two skill elements may exist at once.
    for (int struck = 0; struck <= 4; ++struck) {
        EXPECT_EQ(hits, struck);
        EXPECT_LE(SceneRoot().GetAllBelow<PlayerSkillElement>(false).size(), 1);
        Play(1.25f);
    }

    float remaining = countries[0].Remaining();
    countries[0].IsOn = false;
    Above::CheckCountrySkillManager();
    EXPECT_EQ(countries[0].Remaining(), remaining) << "switched on again, it keeps its timer";
}

TEST_F(Skills, ACountrysSkillLeavesWithTheOfficerWhoLentIt) {
    auto& wee = PlayerCountrySkillManager::instance->playerSkills[0];
    UserPartner->AddPartner(1030, 1);
    UserPartner->UpdatePartnerBatchNum(1030, 1);
    EXPECT_TRUE(wee.IsOn);
    // No frame runs between the calls, so the skill has to switch with the record itself.
    UserPartner->AllRemovePartnerBatch();
    EXPECT_FALSE(wee.IsOn);
}
