#include "battle/skills/PowerUpSkill.h"

#include "battle/actors/LordControl.h"
#include "battle/stats/Buff.h"
#include "battle/stats/LordStat.h"
#include "battle/stats/PartnerStat.h"
#include "core/res/SoundManager.h"

constexpr float baseSeconds = 8, gaugeStep = 0.05f, haste = 0.5f;

static vector<Stat*> SideOf(LordStat& lord) {
    vector<Stat*> side{&lord};
    for (PartnerStat* partner : lord.Partners()) side.push_back(partner);
    return side;
}

void PowerUpSkill::Attach(LordControl& owner, LordStat& stat) {
    OwnerControl = &owner;
    _stat = &stat;
    appendGage = m_useTime = 0;
    IsUsed = false;
    IsUsable = true;
    stat.OnPlainHit += {this, [this] { PlusGage(0); }};
}

void PowerUpSkill::PlusGage(float ratio) {
    if (appendGage >= 1 || !IsOnCounting || !_stat) return;
    appendGage += float(_stat->growth().Value(Source::Deployed, Define::StatType::RangeCharge)) + gaugeStep + ratio;
    OnChange();
}

void PowerUpSkill::Step(bool startsByItself) {
    if (IsUsed) {
        if (!IsOnCounting || (m_useTime += Time::fixedStep) <= TotalTime) return;
        SoundManager::instance->PlaySound("RangeEndSound");
        StopSkill(false);
    } else if (appendGage >= 1) {
        IsUsable = true;
        if (startsByItself) StartSkill();
    }
}

void PowerUpSkill::StartSkill() {
    if (!IsUsable || !OwnerControl || !OwnerControl->IsLive()) return;
    IsUsable = false;
    IsUsed = _stat->IsPowerUpSkill = true;
    _stat->UpdateStat();
    TotalTime = float(_stat->growth().Value(Source::Deployed, Define::StatType::RangeTime)) + baseSeconds;
    StartAction();
    for (Stat* each : SideOf(*_stat)) {
        each->Buffs().AddBuff("MoveSpeed_PowerUp", haste, TotalTime);
        each->Buffs().AddBuff("AttackSpeed_PowerUp", haste, TotalTime);
    }
    _stat->Buffs().AddBuff("AttackPowerUp", 1, TotalTime);
    _stat->OnMoment(SkillCheckTime::PowerUp);

    OwnerControl->SetPowerUp(true);
    SoundManager::instance->PlaySound("RangeSound");
    SoundManager::instance->PlaySound("RangeLoopSound");
    OnChange();
}

void PowerUpSkill::StopSkill(bool isInitStop) {
    StopAction();
    SetSkillChart();
    appendGage = 0;
    if (std::exchange(IsUsed, false)) {
        _stat->IsPowerUpSkill = false;
        for (Stat* each : SideOf(*_stat)) each->Buffs().RemoveBuffAll("PowerUp");
        _stat->Recount();
        if (!isInitStop) _stat->OnMoment(SkillCheckTime::PowerUpEnd);
        OwnerControl->SetPowerUp(false);
        SoundManager::instance->StopLoopSound();
    }
    OnChange();
}
