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

void PlayerCountrySkill::StartCoolTime() {
    Cool((1 - PlayerStat::current->CountrySkillCoolTime[SkillSlotNum]) * baseCoolTime);
}

PlayerSkillElement* PlayerCountrySkill::StartSkill() {
    Ref<PlayerControl> lord = StageManager::instance->PlayerControl;
    Control* foe = EnemyManager::instance->FindNearMonster(*lord);
    if (!foe) return nullptr;
    StartCoolTime();

    auto country = Country(SkillSlotNum);
    Control& at = country == Country::Oh ? *lord : *foe;
    auto* element = PlayerSkillElement::Spawn(ToText(country) + "Skill", at.Position(), lord->Facing());
    if (!element) return nullptr;
    if (country != Country::Chok) SoundManager::instance->PlaySound("Skill_" + ToText(country));
    element->OnTriggerAction = {lord, [this, lord](Control& touched) {
        if (!touched.IsOnLordsSide()) touched.stat->GetAttack(*lord, {.countryNum = SkillSlotNum});
    }};
    return element;
}

PlayerCountrySkillManager::PlayerCountrySkillManager() {
    for (int slot = 0; auto& skill : playerSkills) skill.SkillSlotNum = slot++;
}

void PlayerCountrySkillManager::Attach() {
    _coolTime = Chart::ConstValue->GetValue(Const::CONST_COUNTRY_SKILL_TIME, 2.8f);
    Above::CheckCountrySkillManager += {this, &PlayerCountrySkillManager::CheckCountrySkillManager};
    StageManager::instance->OnFightStart += {this, &PlayerCountrySkillManager::ResetCountrySkill};
    ResetCountrySkill();
}

void PlayerCountrySkillManager::ResetCountrySkill() {
    for (auto& skill : playerSkills) skill.IsOn = false;
    CheckCountrySkillManager();
}

void PlayerCountrySkillManager::CheckCountrySkillManager() {
    if (!PlayerStat::current) return;
    for (auto& skill : playerSkills) {
        bool isOn = UserPartner->GetIsOnCountrySkill(Country(skill.SkillSlotNum), true);
        if (!std::exchange(skill.IsOn, isOn) && isOn) skill.StartCoolTime();
    }
    OnChange();
}

void PlayerCountrySkillManager::FixedStep() {
    auto& stage = *StageManager::instance;
    if (stage.StageState != StageState::PLAYING || !stage.PlayerControl || !stage.PlayerControl->IsLive()) return;
    for (auto& skill : playerSkills) {
        if (_skillElement && _skillElement->IsActive()) return;
        if (!skill.IsOn || skill.IsWait() || Time::now - skill.preUseTime < _coolTime) continue;
        skill.preUseTime = Time::now;
        _skillElement = skill.StartSkill();
    }
}
