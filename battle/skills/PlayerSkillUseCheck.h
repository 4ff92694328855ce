#pragma once
#include <deque>

#include "core/util/Timer.h"
#include "tables/skills/PlayerSkill.h"

class LordControl;

// Cool times behind skill buttons, for the active page of a lord. The HUD casts through SkillSet instead.
class PlayerSkillUseCheck : public Component {
public:
    struct PlayerSkillSetting {
        const Chart::PlayerSkill::Item* skillItem = nullptr;  // none in an empty slot
        float skillCoolTime = 0;
        Scheduler::TimerBuffer skillBuffer{0};
    };

    Event<int /*slot*/, const Scheduler::TimerBuffer&> OnChangedSkillTimer;
    Event<int /*skillID*/> OnSkillButtonClicked;
    Event<int /*slot*/, bool /*isAuto*/> OnUsedSkill;  // it is ready; a lord who casts it answers with UsedSkill()

    void UsedSkill(int skillIndex) { RunSkillCoolTime(skillIndex); }

    // Nothing in the game calls these yet.
    void Init(LordControl& owner);
    void SetPlayerSkillSetting();  // all are ready
    int GetSkillNumBySlotIndex(int index) const;
    bool IsAvaliableUseSkillButton(int index) const;
    void UseSkill(int skillIndex, bool isAuto);
    void HandlOnSkillCoolTime(float value, int index);  // another length
    void AddEvent() {}
    void RemoveEvent() {}
    void Release() {}
    void HandleOnSkillCoolDecreaseRatio(float) {}

private:
    void ConvertSkillTime(int index);
    void RunSkillCoolTime(int skillIndex);

    Ref<LordControl> playerControl;
    std::deque<PlayerSkillSetting> playerSkillSettings;  // by slot
};

class PVPPlayerSkillUseCheck : public PlayerSkillUseCheck {};  // the opponent's; his page is that of his snapshot

class SkillUseCheck : public Component {};
