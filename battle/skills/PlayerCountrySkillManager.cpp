/*
 * Fires the country skills without the player's hand. CheckCountrySkillManager() learns from
 * UserPartner which are on and begins their first cool time; FixedStep() starts one that is on and
 * has cooled, and StartSkill() begins the next cool time and puts the effect on the field.
 * IsSpawning ties them together: while one skill's effect lasts, none of the others may start.
 */
#include "battle/skills/PlayerCountrySkillManager.h"

#include "battle/actors/EnemyManager.h"
#include "battle/actors/PlayerControl.h"
#include "battle/skills/PlayerSkillElement.h"
#include "battle/stage/StageManager.h"
#include "battle/stats/PlayerStat.h"
#include "core/res/SoundManager.h"
#include "records/partner/UserPartner.h"
#include "server/data/ConstValue.h"

COMPONENT(PlayerCountrySkillManager);

using Country = Define::PartnerCountryType;

constexpr float baseCoolTime = 15;

// The slot picks the country's reduction: 0.2 leaves 0.8 * 15 = 12 seconds.
void PlayerCountrySkill::StartCoolTime() {
    _hasBegun = true;
    Cool((1 - PlayerStat::Current()->CountrySkillCoolTime[SkillSlotNum]) * baseCoolTime);
}

// Clearing _hasBegun lets the next check start a fresh cool time, and clearing IsSpawning keeps an
// effect of the last fight from holding back the others.
void PlayerCountrySkill::EndCoolTime() {
    _hasBegun = IsSpawning = false;
    Scheduler::Timer::instance->TimerStop(skillCoolTimer);
}

void PlayerCountrySkill::StartSkill() {
    Ref<PlayerControl> lord = StageManager::instance->PlayerControl;
    Control* foe = EnemyManager::instance->FindNearMonster(*lord);
    // Leaving before the cool time begins keeps the skill ready, so it is tried again once
    // _coolTime has passed.
    if (!foe) return;
    StartCoolTime();

    auto country = Country(SkillSlotNum);
    // Oh's effect appears at the lord himself, the others' at the nearest foe.
    Control& at = country == Country::Oh ? *lord : *foe;
    auto* element =
        PlayerSkillElement::Spawn(ToText(country) + "Skill", at.Position(), lord->Facing(), at.stance->position);
    if (!element) return;
    if (country != Country::Chok) SoundManager::instance->PlaySound("Skill_" + ToText(country));
    element->OnTriggerAction = {lord, [this, lord](Control& touched) {
        if (!touched.IsOnLordsSide()) touched.stat->GetAttack(*lord, {.countryNum = SkillSlotNum});
    }};
    // Set only once the element exists, because only its end callback clears the flag in the
    // course of a fight.
    IsSpawning = true;
    element->EndSkillElementAction = {this, [this] { IsSpawning = false; }};
}

PlayerCountrySkillManager::PlayerCountrySkillManager() {
    for (int slot = 0; auto& skill : playerSkills) skill.SkillSlotNum = slot++;
}

void PlayerCountrySkillManager::Attach() {
    _coolTime = Chart::ConstValue->GetValue(Const::CONST_COUNTRY_SKILL_TIME, 2.8f);
    Above::CheckCountrySkillManager += {this, &PlayerCountrySkillManager::CheckCountrySkillManager};
    Above::RemovePartners += {this, &PlayerCountrySkillManager::CheckCountrySkillManager};
    StageManager::instance->OnFightStart += {this, &PlayerCountrySkillManager::ResetCountrySkill};
    ResetCountrySkill();
}

void PlayerCountrySkillManager::ResetCountrySkill() {
    // All are cleared before the check, so each skill that is on begins a whole cool time with the
    // fight.
    for (auto& skill : playerSkills) skill.EndCoolTime();
    CheckCountrySkillManager();
}

void PlayerCountrySkillManager::CheckCountrySkillManager() {
    // StartCoolTime() reads the player's stat, so nothing can be decided before there is one.
    if (!PlayerStat::Current()) return;
    for (auto& skill : playerSkills) {
        skill.IsOn = IsSkillOn(Country(skill.SkillSlotNum));
        if (skill.IsOn && !skill.HasCoolTimeBegun()) skill.StartCoolTime();
    }
    OnChange();
}

bool PlayerCountrySkillManager::IsSkillOn(Country partnerCountry) {
    return UserPartner->GetIsOnCountrySkill(partnerCountry, true);
}

bool PlayerCountrySkillManager::IsPossibleSkillSpawn() const {
    return std::ranges::none_of(playerSkills, &PlayerCountrySkill::IsSpawning);
}

void PlayerCountrySkillManager::FixedStep() {
    auto& stage = *StageManager::instance;
    if (stage.StageState != StageState::PLAYING || !stage.PlayerControl || !stage.PlayerControl->IsLive()) return;
    for (auto& skill : playerSkills) {
        // The test for a free field is made anew for each skill, so when two are ready in one step
        // the lower slot goes first and the other waits.
        if (!skill.IsOn || skill.IsWait() || Time::now - skill.preUseTime < _coolTime || !IsPossibleSkillSpawn())
            continue;
        // Stamped before the attempt, so one that finds no foe must wait out _coolTime too.
        skill.preUseTime = Time::now;
        skill.StartSkill();
    }
}
