/*
 * Carries an active skill from the cast to what its hit boxes do. StartSkill() only asks the lord
 * to use the slot; SpawnSkillElement() makes the boxes, at once or in a series through
 * CoWaitSpawnSkill(). Each box calls Touch() with the skill's ID, and Touch() chooses between
 * Harm() for the other side and Bless() for the caster.
 */
#include "battle/skills/PlayerSkill.h"

#include "battle/actors/EnemyManager.h"
#include "battle/actors/LordControl.h"
#include "battle/skills/PlayerSkillElement.h"
#include "battle/stage/CameraManager.h"
#include "battle/stage/StageManager.h"
#include "battle/stats/Buff.h"
#include "battle/stats/LordStat.h"
#include "core/res/SoundManager.h"

using RealType = PlayerSkill::Item::SkillRealType;

constexpr float leastHealthToSpend = 0.4f, lineSpeed = 8, seriesPause = 0.2f;

static string BuffName(int skillID, string_view type) { return Text("SKILL_{0}_{1}", skillID, type); }
static void PlaySoundOf(int skillID) { SoundManager::instance->PlaySound(Text("Skill_{0}", skillID)); }

void PlayerSkill::StartSkill() {
    if (IsWait() || !owner || owner->IsStun() || StageManager::instance->StageState != StageState::PLAYING) return;
    if (skillChartItem() && !stat->Buffs().IsAleardyHaveSkillBuff(SkillNum)) owner->UseSkill(SkillSlotNum);
}

// A skill paid for with health needs 40% of it left. A heal waits until it fits whole: with 1000
// at most and a value of 0.3, he may cast it at 700 or less.
bool PlayerSkill::CheckAvailableUseSkill() const {
    auto* row = skillChartItem();
    if (!row) return false;
    if (row->SkillRealType0 == RealType::HpReduceBuff) return stat->HpRatio() >= leastHealthToSpend;
    return row->SkillRealType0 != RealType::Heal ||
           stat->MaxHp() - stat->Hp() >= stat->MaxHp() * row->GetValue(stat->growth().SkillLevel(SkillNum));
}

// An empty slot is made ready at once, so it is not left waiting for a skill that is gone.
void PlayerSkill::StartCoolTime() { skillChartItem() ? Cool(CoolTimeFor(stat)) : EndCoolTimeFromStageStart(); }

void PlayerSkill::SpawnSkillElement() {
    if (!skillChartItem()) return;
    const Item& row = *skillChartItem();
    bool isAtFoes = row.SkillTargetType == Item::TargetType::Enemy;
    // A row with a fixed target goes by TargetSame, any other by whether it aims at foes. Those
    // that pass get their boxes one after another, each at a foe sought anew; the rest get them
    // all at once below.
    if (row.FixedTarget ? row.TargetSame : isAtFoes) return void(CoWaitSpawnSkill(SkillNum));

    PlaySoundOf(SkillNum);
    if (isAtFoes)
        for (Control* foe : EnemyManager::instance->FindNearMonsters(*owner, row.TargetCount)) CreateElement(row, *foe);
    else if (auto* element = CreateElement(row, *owner); element && row.MoveType == "Line") {
        element->SetMoveVector({owner->Facing(), 0});
        element->SetMoveSpeed(lineSpeed);
        element->SetMove(true);
    }
}

Routine PlayerSkill::CoWaitSpawnSkill(int skillID) {
    // Things may change during the pause, so the owner is tested in each round and the row is
    // fetched by ID, which keeps the series on its skill even if the slot gets another. Three
    // targets get boxes at about 0, 0.2 and 0.4 seconds.
    for (int made = 0; owner && made < Chart::PlayerSkill->GetItem(skillID)->TargetCount; ++made) {
        Control* foe = EnemyManager::instance->FindMonster(*owner);
        if (!foe) break;
        CreateElement(*Chart::PlayerSkill->GetItem(skillID), *foe);
        PlaySoundOf(skillID);
        co_await Seconds(seriesPause);
    }
}

PlayerSkillElement* PlayerSkill::CreateElement(const Item& row, Control& at) {
    auto* element = PlayerSkillElement::Spawn(row.SkillObject, at.Position(), owner->Facing(), at.stance->position);
    if (!element) return nullptr;
    if (row.MoveType == "None") element->SetOwner(*owner);
    element->SetParent(at, row.IsParent);
    element->FixedTarget = row.FixedTarget;
    if (row.Duration > 0) element->SetDurationTime(row.Duration);
    // The box keeps the ID, not the slot's present skill, because the slot may change while the
    // box is on the field.
    element->OnTriggerAction = {this, [this, id = row.SkillID](Control& touched) { Touch(id, touched); }};
    return element;
}

void PlayerSkill::Touch(int skillID, Control& touched) {
    // A box can outlast its skill's place among the active ones; its touch then does nothing.
    if (!owner || !std::ranges::count(stat->growth().ActiveSkills(), skillID)) return;
    const Item& row = *Chart::PlayerSkill->GetItem(skillID);
    int level = stat->growth().SkillLevel(skillID);
    if (row.SkillRealType0 == RealType::Attack || row.SkillRealType0 == RealType::Debuff) {
        // A box that hurts passes over the caster's own side, and any other kind works on the
        // caster alone.
        if (touched.IsOnLordsSide() != owner->IsOnLordsSide()) Harm(row, level, touched);
    } else if (&touched == owner) Bless(row, level);
}

void PlayerSkill::Harm(const Item& row, int level, Control& foe) {
    if (row.SkillRealType0 == RealType::Attack) {
        // The blow comes before the debuffs, so a weakness it brings is put on only after it.
        foe.stat->GetAttack(*owner, {.skillItem = &row});
        if (row.ShakeValue > 0) StageManager::instance->cameraManager->ShakeCamera(row.ShakeValue, row.ShakeTime);
    }
    // A stun is a state of the foe and not a buff; types not named here are passed over.
    for (auto [type, value] : row.GetDebuffs(level))
        if (type == "Stun") foe.StartStun(row.DebuffTime);
        else if (type == "AttackSpeed" || type == "Weakness" || type == "ReduceDamage")
            foe.buff->AddBuff(BuffName(row.SkillID, type), value, row.DebuffTime);
}

void PlayerSkill::Bless(const Item& row, int level) {
    if (row.SkillRealType0 == RealType::None) return;
    // A heal returns here and brings no buffs, whatever the row lists.
    if (row.SkillRealType0 == RealType::Heal) return stat->GetRecover(stat->MaxHp() * row.GetValue(level));
    // The price is a share of his present health: 1000 with a DamageRatio of 0.2 leaves 800. The
    // buffs follow below.
    if (row.SkillRealType0 == RealType::HpReduceBuff) stat->SetHp(stat->Hp() * (1 - row.DamageRatio));
    for (auto [type, value] : row.GetBuffs(level))
        stat->Buffs().AddBuff(BuffName(row.SkillID, type), value, row.BuffTime);
}
