#include "battle/skills/SkillSet.h"

#include "battle/actors/LordControl.h"
#include "battle/skills/PlayerSkillElement.h"
#include "battle/stats/Buff.h"
#include "battle/stats/PlayerStat.h"
#include "core/res/ResourceManager.h"

COMPONENT(PVPPlayerSkillManager);

constexpr int killCutPercent = 5;
constexpr double revivedHealth = 0.5;

static int SkillAt(std::span<const int> page, int slot) { return slot < int(page.size()) ? page[slot] : 0; }

SkillSet::SkillSet() {
    for (int slot = 0; slot < SlotCount; ++slot)
        playerSkills[slot].SkillSlotNum = playerPassive[slot].SkillSlotNum = slot;
}

void SkillSet::Attach(LordControl& owner) {
    _stat = owner.object.Get<LordStat>();
    for (int slot = 0; slot < SlotCount; ++slot) {
        playerSkills[slot].owner = playerPassive[slot].owner = &owner;
        playerSkills[slot].stat = playerPassive[slot].stat = _stat;
    }
    powerUpSkill.Attach(owner, *_stat);
    _stat->OnMoment += {this, &SkillSet::AddBuffPassiveSkillByCheckTime};
    owner.OnStartStage += {this, &SkillSet::StartStage};
    owner.OnDying += {this, &SkillSet::Revive};
}

void SkillSet::StartStage() {
    SetPlayerActiveSkill();
    StartAllSkill();
    AllCoolTimeFullSkill();
    AllRemoveSkillBuff();
    SetPlayerPassiveSkill();
    ResetPassiveCoolTime();
    AddBuffPassiveSkillByCheckTime(SkillCheckTime::PartnerBatch);
    powerUpSkill.StopSkill(true);
    if (_stat->growth().EquippedSpirit(Define::PagiSkillType::PowerUp)) powerUpSkill.PlusGage(1);
}

void SkillSet::FixedStep() {
    if (!_stat || !_stat->IsActive()) return;
    powerUpSkill.Step(IsAutoPowerUp());
    if (IsAutoSkill())
        for (auto& skill : playerSkills) skill.StartSkill();
}

void SkillSet::SetPlayerActiveSkill() {
    if (!_stat) return;
    bool isChanged = false;
    for (auto& skill : playerSkills) {
        int skillID = SkillAt(_stat->growth().ActiveSkills(), skill.SkillSlotNum);
        if (std::exchange(skill.SkillNum, skillID) == skillID) continue;
        skill.StartCoolTime();
        isChanged = true;
    }
    if (isChanged) OnChangeSkill();
}

void SkillSet::SetPlayerPassiveSkill() {
    if (!_stat) return;
    bool isChanged = false;
    for (auto& skill : playerPassive) {
        int skillID = SkillAt(PlayerStat::Current()->growth().PassiveSkills(), skill.SkillSlotNum);
        if (skill.SkillNum == skillID) continue;
        RemovePassiveBuff(skill.SkillNum);
        skill.Init(skillID);
        isChanged = true;
    }
    RefreshPassiveBuff();
    if (isChanged) OnChangeSkill();
}

void SkillSet::RefreshPassiveBuff() {
    for (auto& skill : playerPassive) skill.RefreshSkill();
}

void SkillSet::ResetPassiveCoolTime() {
    for (auto& skill : playerPassive) skill.EndCoolTimeFromStageStart();
}

void SkillSet::RemovePassiveBuff(int skillID) {
    if (_stat && skillID > 0) _stat->Buffs().RemoveBuffAll(Text("{0}_", skillID));
}

void SkillSet::AllRemoveSkillBuff() {
    for (auto& row : Chart::PlayerSkill->List()) RemovePassiveBuff(row.SkillID);
}

// One that is at its limit ends the round for those behind it.
void SkillSet::AddBuffPassiveSkillByCheckTime(SkillCheckTime moment) {
    if (!_stat) return;
    for (auto& skill : playerPassive) {
        if (!skill.Answers(moment)) continue;
        if (moment != SkillCheckTime::KillMonster) {
            if (!skill.Trigger()) return;
        } else if (Random::Range(0, 100) < killCutPercent) AllRemoveSkillCoolTime(skill.CoolTimeCut());
    }
}

void SkillSet::AllRemoveSkillCoolTime(float share) {
    for (auto& skill : playerSkills) skill.RemoveCoolTime(share);
    for (auto& skill : playerPassive) skill.RemoveCoolTime(share);
}

void SkillSet::StartAllSkill() {
    for (auto& skill : playerSkills) skill.StartCoolTime();
}

void SkillSet::AllCoolTimeFullSkill() {
    for (auto& skill : playerSkills) skill.EndCoolTimeFromStageStart();
}

void SkillSet::StoptAllSkill() {
    for (auto& skill : playerSkills) skill.ResetSkillTimer();
}

bool SkillSet::IsAlreadySkill(int skillID) const {
    return Any(playerSkills, [=](auto& skill) { return skill.SkillNum == skillID && skill.skillChartItem(); });
}

bool SkillSet::IsCheckEquipSkill(SkillCheckTime moment) {
    auto* skill = GetPlayerPassiveSkill(moment);
    return skill && !skill->IsWait();
}

PlayerPassiveSkill* SkillSet::GetPlayerPassiveSkill(SkillCheckTime moment) {
    PlayerPassiveSkill* found = nullptr;
    for (auto& skill : playerPassive)
        if (skill.Answers(moment) && (!found || found->IsWait() || !skill.IsWait())) found = &skill;
    return found;
}

void SkillSet::Revive(bool& isRevived) {
    isRevived = IsCheckEquipSkill(SkillCheckTime::Die);
    if (!isRevived) return StoptAllSkill();
    _stat->SetHp(_stat->MaxHp() * revivedHealth);
    GetPlayerPassiveSkill(SkillCheckTime::Die)->StartCoolTime();
    AddBuffPassiveSkillByCheckTime(SkillCheckTime::Die);
}

PlayerSkillElement* SkillSet::SpawnSkill(string_view skillName, const Control& createdControl) {
    return PlayerSkillElement::Spawn(skillName, createdControl.BodyCenter(), 1, createdControl.stance->position);
}

void SkillSet::Remove(PlayerSkillElement& spawned) { ResourceManager::Destroy(&spawned.object); }
