#include "battle/skills/PlayerSkillManager.h"

#include "battle/skills/PlayerCountrySkillManager.h"
#include "battle/stats/Buff.h"
#include "battle/stats/LordStat.h"
#include "core/Above.h"
#include "core/PlayerOptionManager.h"
#include "records/skill/UserSkill.h"

COMPONENT(PlayerSkillManager);

constexpr float headStart = 0.75f;  // of the first power-up

void PlayerSkillManager::Attach(LordControl& owner) {
    SkillSet::Attach(owner);
    isFirstGameStart = true;
    _stat->Buffs().OnChange += {this, [this] { OnChangeBuffs(); }};
    Above::AddPartnerBatchBuffs += {this, [this] {
        RefreshPassiveBuff();
        AddBuffPassiveSkillByCheckTime(SkillCheckTime::PartnerBatch);
    }};
    UserSkill->HandleSkillLevelChange += {this, &SkillSet::RefreshPassiveBuff};
    UserSkill->HandleSkillEquipChange += {this, [this] {
        SetPlayerActiveSkill();
        SetPlayerPassiveSkill();
    }};
    SetPlayerActiveSkill();
    PlayerCountrySkillManager::instance->Attach();
}

void PlayerSkillManager::StartStage() {
    SkillSet::StartStage();
    if (std::exchange(isFirstGameStart, false)) powerUpSkill.PlusGage(headStart);
}

bool PlayerSkillManager::IsAutoSkill() const { return PlayerOptionManager::instance->GetAutoSkillOption(); }
bool PlayerSkillManager::IsAutoPowerUp() const { return PlayerOptionManager::instance->GetAutoPowerOption(); }

void PlayerSkillManager::SkillSlotChange(int slotNum) {
    if (slotNum == UserSkill->NowSkillSlot) return;
    AllRemoveSkillBuff();
    UserSkill->SetSkillSlot(slotNum);
    SetPlayerPassiveSkill();
    ResetPassiveCoolTime();
    SetPlayerActiveSkill();
    OnChangeSkill();
}

vector<BuffIcon> PlayerSkillManager::GetBuffIcons() const {
    vector<BuffIcon> icons;
    if (!_stat) return icons;
    const Buff& buffs = _stat->Buffs();
    for (auto& row : Chart::PlayerSkill->List()) {
        if (row.BuffTime <= 0 || row.BuffType.empty()) continue;
        string name = Text("{0}_{1}", row.SkillID, row.BuffType[0]);
        if (auto* oldest = buffs.GetFirstBuffItem(name))
            icons.push_back(
                {row.SkillID, buffs.GetCountSkillBuffType(name), oldest->buffStartTime, oldest->buffDuration});
    }
    return icons;
}
