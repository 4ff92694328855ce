#include "scene/hud/skills/InGameUI_Skill.layout.h"

#include "battle/skills/PlayerCountrySkillManager.h"
#include "battle/skills/PlayerSkillManager.h"
#include "battle/stage/StageManager.h"
#include "core/PlayerOptionManager.h"
#include "core/defs/Constants.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/ContentLock.h"
#include "core/ui/UIManager.h"
#include "records/skill/UserSkill.h"
#include "scene/hud/AutoSwitch.h"
#include "scene/hud/Refusal.h"
#include "scene/hud/skills/SkillSlots.h"
#include "screens/shared/Windows.h"
#include "screens/skill/UI_SkillPopup.h"

static constexpr PlayerSkillManager::Instance Skills;
static constexpr PlayerOptionManager::Instance Options;

// The skill bar: rage and the countries' skills on the left, the page of the lord's own on the right.
class InGameUI_Skill : public layout::InGameUI_Skill {
public:
    void TryStartSkill(int slot) {
        if (Windows::RefuseIfLocked(ContentLockType::SkillMenu)) return;
        if (!Skills->playerSkills[slot].SkillNum) OpenSkills(SkillMenu::Active);
        else Skills->StartSkill(slot);
    }

    void OpenPassiveSkillPopup() {
        if (!Windows::RefuseIfLocked(ContentLockType::SkillMenu)) OpenSkills(SkillMenu::Passive);
    }

    void OnPrevSlotButton() { TurnPage(-1); }
    void OnNextSlotButton() { TurnPage(1); }

    // The cells are only touched: nothing is dragged, swapped or lit up.
    void AddEvent() {}
    void HandleOnReleaseButton(int) {}
    void ResetSkillSlot(int) {}
    void HandleOnSkillButtonDrag(bool) {}
    void StartCheckUseAutoSkill(bool) {}
    void SetSkillHighlight(bool) {}
    void ChangeSkillSlot(int, int) {}

private:
    void TurnPage(int steps) {
        constexpr int pages = BackendData::GameData::UserSkill::PresetCount;
        StageType type = StageManager::instance->StageType;
        if (type == StageType::Normal) Skills->SkillSlotChange((UserSkill->NowSkillSlot + steps + pages) % pages);
        else if (type == StageType::Boss) Announce("보스 도전 시 변경이 불가능합니다.");
        else Announce("던전 도전 시 변경이 불가능합니다.");
    }

    void OpenSkills(SkillMenu menu) {
        if (!RefuseOutsideFarming()) UI->ShowPopupUI<UI_SkillPopup>()->SetOpenMenuNum(menu);
    }

    void Started() override {
        for (Event<>* change : {&Skills->OnChangeSkill, &PlayerCountrySkillManager::instance->OnChange,
                                &StageManager::instance->OnStageSet, &Above::RefreshSkillSlotUIByRank,
                                &ContentLockManager::instance->OnCheck})
            *change += {this, &InGameUI_Skill::ShowSlots};
        Skills->OnChangeBuffs += {this, &InGameUI_Skill::ShowBuffs};
        Options->OnAutoChange += {this, &InGameUI_Skill::ShowSwitches};
        _autoSkillButton->switched += {this, &InGameUI_Skill::ChangeAutoSkill};
        _powerUpButton->switched += {this, &InGameUI_Skill::ChangeAutoPowerUp};
        ShowSlots();
        ShowBuffs();
        ShowSwitches();
    }

    void ChangeAutoSkill(bool isAuto) {
        Options->SetAutoSkillOption(isAuto);
        if (isAuto) Above::AddQuestValue(Define::QuestType::AutoSkill, 1);
    }

    void ChangeAutoPowerUp(bool isAuto) {
        Options->SetAutoPowerUpOption(isAuto);
        if (isAuto) Above::AddQuestValue(Define::QuestType::AutoRange, 1);
    }

    void ShowSlots() {
        _slotNumText->text = std::to_string(UserSkill->NowSkillSlot + 1);
        for (int slot = 0; slot < SkillSet::SlotCount; ++slot) {
            _stageSkillSlot[slot]->SetSkillImage(Skills->playerSkills[slot], Define::UnLockActiveSkillSlotLevel[slot]);
            _stagePassiveSkillSlot[slot]->SetSkillImage(Skills->playerPassive[slot],
                                                        Define::UnLockPassiveSkillSlotLevel[slot]);
        }
        for (auto& skill : PlayerCountrySkillManager::instance->playerSkills)
            _countries[skill.SkillSlotNum]->Show(skill, Define::PartnerCountryType(skill.SkillSlotNum));
    }

    void ShowBuffs() {
        _stageBuffSkillSlot.Fill(Skills->GetBuffIcons(), [](auto& icon, auto& buff) { icon.Show(buff); });
    }

    void ShowSwitches() {
        _autoSkillButton->Show(Options->GetAutoSkillOption());
        _powerUpButton->Show(Options->GetAutoPowerOption());
    }
};
COMPONENT(InGameUI_Skill);
