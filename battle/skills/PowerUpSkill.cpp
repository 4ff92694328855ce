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
    appendGage = 0;
    IsUsed = false;
    IsUsable = true;
    stat.OnPlainHit += {this, [this] { PlusGage(0); }};
}

void PowerUpSkill::PlusGage(float ratio) {
    if (appendGage >= 1 || !_stat) return;
    appendGage += float(_stat->growth().Value(Source::Deployed, Define::StatType::RangeCharge)) + gaugeStep + ratio;
    OnChange();
}

void PowerUpSkill::Step(bool startsByItself) {
    if (IsUsed) {
        if ((_remaining -= Time::fixedStep) >= 0) return;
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
    IsUsed = _stat->IsPoweredUp = true;
    _stat->UpdateStat();
    _remaining = float(_stat->growth().Value(Source::Deployed, Define::StatType::RangeTime)) + baseSeconds;
    for (Stat* each : SideOf(*_stat)) {
        each->Buffs().AddBuff("MoveSpeed_PowerUp", haste, _remaining);
        each->Buffs().AddBuff("AttackSpeed_PowerUp", haste, _remaining);
    }
    _stat->Buffs().AddBuff("AttackPowerUp", 1, _remaining);
    _stat->OnMoment(SkillCheckTime::PowerUp);

    OwnerControl->SetPowerUp(true);
    SoundManager::instance->PlaySound("RangeSound");
    SoundManager::instance->PlaySound("RangeLoopSound");
    OnChange();
}

void PowerUpSkill::StopSkill(bool isInitStop) {
    appendGage = 0;
    if (std::exchange(IsUsed, false)) {
        _stat->IsPoweredUp = false;
        for (Stat* each : SideOf(*_stat)) each->Buffs().RemoveBuffAll("PowerUp");
        _stat->Recount();
        if (!isInitStop) _stat->OnMoment(SkillCheckTime::PowerUpEnd);
        OwnerControl->SetPowerUp(false);
        SoundManager::instance->StopLoopSound();
    }
    OnChange();
}
