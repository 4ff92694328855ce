#include "battle/skills/PlayerSkillUseCheck.h"

#include "battle/actors/LordControl.h"
#include "battle/stats/LordStat.h"

COMPONENT(PlayerSkillUseCheck);
COMPONENT(PVPPlayerSkillUseCheck);
COMPONENT(SkillUseCheck);

static std::span<const int> PageOf(LordControl* lord) {
    return lord ? lord->stat->Leader()->growth().ActiveSkills() : std::span<const int>();
}

void PlayerSkillUseCheck::Init(LordControl& owner) {
    playerControl = &owner;
    SetPlayerSkillSetting();
}

void PlayerSkillUseCheck::SetPlayerSkillSetting() {
    playerSkillSettings.clear();
    for (int index = 0; int skillID : PageOf(playerControl)) {
        auto& setting = playerSkillSettings.emplace_back();
        setting.skillItem = Chart::PlayerSkill->GetItem(skillID);
        HandlOnSkillCoolTime(setting.skillItem ? setting.skillItem->CoolTime : 0, index++);
    }
    if (playerControl) playerControl->attack->SetSkill(PageOf(playerControl));
}

void PlayerSkillUseCheck::HandlOnSkillCoolTime(float value, int index) {
    playerSkillSettings.at(index).skillCoolTime = value;
    ConvertSkillTime(index);
}

void PlayerSkillUseCheck::ConvertSkillTime(int index) {
    auto& [row, coolTime, buffer] = playerSkillSettings.at(index);
    buffer.time = coolTime;
    if (!buffer.isRunningTimer || buffer.timer > coolTime) buffer.timer = coolTime;
}

int PlayerSkillUseCheck::GetSkillNumBySlotIndex(int index) const {
    auto page = PageOf(playerControl);
    return size_t(index) < page.size() ? page[index] : 0;
}

bool PlayerSkillUseCheck::IsAvaliableUseSkillButton(int index) const {
    auto& buffer = playerSkillSettings.at(index).skillBuffer;
    return buffer.time <= buffer.timer;
}

void PlayerSkillUseCheck::UseSkill(int skillIndex, bool isAuto) {
    int skillID = GetSkillNumBySlotIndex(skillIndex);
    if (skillID < 1) return;
    OnSkillButtonClicked(skillID);
    if (IsAvaliableUseSkillButton(skillIndex)) OnUsedSkill(skillIndex, isAuto);
}

void PlayerSkillUseCheck::RunSkillCoolTime(int skillIndex) {
    auto& buffer = playerSkillSettings.at(skillIndex).skillBuffer;
    Scheduler::Timer::instance->TimerStart(
        buffer, {this, [this, skillIndex, &buffer] { OnChangedSkillTimer(skillIndex, buffer); }});
}
