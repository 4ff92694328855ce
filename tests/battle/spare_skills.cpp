// The skills that the fight itself never starts.
#include "battle/opponent/PVPPlayerControl.h"
#include "battle/skills/PartnerSkill.h"
#include "battle/skills/PlayerSkillElement.h"
#include "battle/skills/PlayerSkillManager.h"
#include "battle/skills/PlayerSkillUseCheck.h"
#include "battle/skills/Skill.h"
#include "battle/stats/Buff.h"
#include "engine/motion/animator.h"
#include "tests/battle/Fighting.h"

// Base for tests that start skills by hand. It switches automatic casting off and clears the field
// first, so that the casts a test sees come from its own calls.
class SpareSkills : public Fighting {
protected:
    SpareSkills() {
        PlayerOptionManager::instance->SetAutoSkillOption(false);
        EmptyField();
    }
    // The condition is never true, so RunUntil goes on for the whole time; its result says nothing
    // here and is dropped.
    static void Pass(float seconds) {
        RunUntil(seconds, [] { return false; });
    }
};

TEST_F(SpareSkills, AnOfficersSkillReachesItsTargetsAndNewcomersUntilItEnds) {
    using Target = PartnerSkill::Item::Target;
    using Kind = Define::SkillBuffType;
    Deploy({1001, 2001});
    UserPartner->GetItem(1001)->PartnerLevel = 3;
    auto& partners = *PartnerManager::instance;
    Ref<PartnerControl> officer = partners.Partners().at(0);
    PartnerSkill& skill = *officer->partnerSkill;
    skill.StartSkill();  // without a row
    EXPECT_NE(&*PartnerSkillManager::instance, nullptr);

    // He, the lord, an officer who comes later, a monster, a monster that comes later.
    for (auto [target, reached] : Cases<Target, string>{{Target::Self, "x----"},
                                                        {Target::Player, "-x---"},
                                                        {Target::FriendlyAll, "xxx--"},
                                                        {Target::EnemyAll, "---xx"},
                                                        {Target::AttackTarget, "-----"}}) {
        SCOPED_TRACE(ToText(target));
        // With a base of 1, a step of 0.5 and level 3 the buff is worth 1 + 0.5 * (3 - 1) = 2, the
        // figure that marks looks for.
        skill.partnerSkillData = {.SkillID = 1001,
                                  .EffectTarget = target,
                                  .SkillDuration = 1,
                                  .SkillBuffType = {Kind::CriticalPer, Kind::Undead, Kind::AttackSpeedByAttack},
                                  .EffectBaseRatio = {1, 1, 1},
                                  .EffectUpRatio = {0.5f, 0, 0}};
        skill.InitSkillNum(1001);
        skill.ResetSkill();
        Control& monster = Place(30);
        skill.StartSkill();
        skill.StartSkillDurationTime();
        Pass(0.7f);  // the newcomers' own buffs would outlast the skill
        partners.ReSpawnPartner(2);
        // The order here is the order of the letters in reached. The last monster is placed only
        // now, 0.7 s into the skill, just after the second officer has been spawned again.
        vector<Control*> all{officer, &Lord(), partners.Partners().at(1), &monster, &Place(30)};
        auto marks = [&] {
            string shown;
            for (Control* each : all) shown += each->buff->GetBuffValue("1001_CriticalPer") == 2 ? "x" : "-";
            return shown;
        };
        EXPECT_EQ(marks(), reached);
        for (Control* each : all) {
            // Undead comes to the officer alone, and only with the target Self: FriendlyAll marks
            // him too but does not give it.
            EXPECT_EQ(each->buff->IsHaveSkillBuffType(Kind::Undead), each == officer && target == Target::Self);
            EXPECT_FALSE(each->buff->IsHaveSkillBuffType(Kind::AttackSpeedByAttack));
        }
        // This makes 1.2 s since the start, beyond the skill's 1 s, but only 0.5 s since the
        // newcomers came. A buff that gave them a full second of their own would still show as an
        // x.
        Pass(0.5f);
        all.back() = &Place(30);
        EXPECT_EQ(marks(), "-----");
    }
}

TEST_F(SpareSkills, AButtonsCheckCastsOnlyWhenItsOwnTimerIsReady) {
    UserSkill->AddSkill(50001, 1);
    UserSkill->EquipSkill(50001, 1);
    EXPECT_TRUE(PlayerSkillManager::instance->IsAlreadySkill(50001));
    Lord().object.Add<SkillUseCheck>();
    Enter(StageType::PVP);
    for (Control* fighter : {static_cast<Control*>(&Lord()), &*EnemyManager::instance->opponent}) {
        auto& check = *fighter->object.Get<PlayerSkillUseCheck>();
        int clicks = 0, uses = 0;
        check.OnSkillButtonClicked += {this, [&] { ++clicks; }};
        check.OnUsedSkill += {this, [&] { ++uses; }};
        check.Init(dynamic_cast<LordControl&>(*fighter));
        check.HandlOnSkillCoolTime(1, 1);
        ASSERT_TRUE(RunUntil(3, [&] { return !fighter->attack->isUseSkill; }));
        // No time runs between these calls, so the second try at slot 1 meets the state that the
        // first one left. All four together must give two clicks and one use.
        for (int slot : {0, 1, 1, 9}) check.UseSkill(slot, false);
        EXPECT_EQ(std::pair(clicks, uses), std::pair(2, 1));
        EXPECT_EQ(fighter->attack->NowSkillIndex, 1);
        Pass(1.1f);
        EXPECT_TRUE(check.IsAvaliableUseSkillButton(1));
    }
}

TEST_F(SpareSkills, AClipMayCallItsBoxsOwnerPlayASoundAndBeginAnew) {
    Ref<PlayerSkillElement> box = SkillSet::SpawnSkill("Skill_50004", Lord());  // its clip ends it after 1.2 s
    int starts = 0;
    box->StartSkillElementAction = {this, [&] { ++starts; }};
    // 1 s is short of the clip's 1.2 s, so the box is still there to take the events. Begun anew,
    // it is active another 1 s later, and 0.4 s more makes 1.4 s since the new start and ends it.
    Pass(1);
    for (auto* event : {"StartSkill", "PlaySound", "StartSkillElement"})
        box->object.Get<Animator>()->OnEvent(event, "Skill_50004");
    Pass(1);
    EXPECT_EQ(starts, 1);
    EXPECT_TRUE(box && box->IsActive());
    Pass(0.4f);
    // Either end will do: the box is gone, or it is still there but inactive.
    EXPECT_FALSE(box && box->IsActive());
}

TEST_F(SpareSkills, ABareSkillPutsItsObjectOnTheFieldAndItsBuffsOnItsUser) {
    ::Skill drum;
    drum.SetSkillID(50011);
    // The condition fails before the first use and holds once UseSkill and StartAction have run,
    // in this order.
    EXPECT_FALSE(drum.IsCheckCondition());
    drum.UseSkill(Lord());
    drum.StartAction();
    EXPECT_TRUE(drum.IsCheckCondition());
    EXPECT_EQ(Lord().buff->GetEquipBuffItem("AttackRatio"), 1);
    EXPECT_TRUE(Object::FindAny<PlayerSkillElement>());
}
