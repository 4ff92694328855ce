/*
 * Shows the total spirit level, the skill sockets of the current preset, and the buttons that turn
 * presets or empty the sockets. SetPagiTotalLevel is the one redraw that a refresh, a reset and
 * the equip event all lead to. Sockets count from 1, presets from 0. Opening a socket and turning
 * presets are both refused outside the normal stage.
 */
#include "screens/lord/spirit/UI_PagiDetail.layout.h"

#include "battle/stage/StageManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "records/profile/UserData.h"
#include "records/skill/UserSkill.h"
#include "screens/lord/growth/GrowthList.h"
#include "screens/lord/spirit/UI_PagiSpecialSkillPopup.h"
#include "screens/quests/guide/Gleam.h"
#include "tables/growth/Pagi.h"
#include "tables/skills/PagiSkill.h"

// One socket in one of three states: filled with a skill, open but empty with a plus, or locked
// with the level that opens it.
class UI_PagiSkillSlotItem : public layout::UI_PagiSkillSlotItem {
public:
    void SetUI(int socketNum) {
        bool isOpen = UserSkill->IsPagiSlotOpen(socketNum);
        auto skill = Chart::PagiSkill->GetItem(UserSkill->GetEquipPagiSkillID(socketNum));
        // A skill counts only while its socket is open, so one that is still recorded for a closed
        // socket shows as a lock.
        bool isFilled = isOpen && skill;
        _skillImage->SetActive(isFilled);
        _emptySlot->SetActive(!isFilled);
        _gleam->Show(isOpen);
        if (isFilled) {
            _skillImage->sprite = {skill->ImageName};
            _activeSkillName->text = skill->SkillName;
            return;
        }
        _stateImage->sprite = {isOpen ? "sign-plus" : "sign-lock"};
        _activeSkillName->text = isOpen ? "<#8FE8A8>장착 가능"
                                        : Text("<size=28><#CDB58A>패기 종합 레벨 {0}\n달성 시 잠금 해제",
                                               Chart::Pagi->GetSocketLevel(socketNum));
    }
};
COMPONENT(UI_PagiSkillSlotItem);

// The spirit stats, and the sockets for spirit skills that their sum opens.
class UI_PagiDetail : public layout::UI_PagiDetail {
public:
    void RefreshUI() override {
        _list->RefreshUI();
        SetPagiTotalLevel();
    }

    void SetPagiTotalLevel() {
        _pagiTotalLevel->text = Text("패기 종합 레벨 : {0}", UserData->GetTotalPagiStatLevel());
        // The preset is counted from 0 but shown from 1.
        _slotNumText->text = Text("{0}", UserSkill->NowPagiSkillSlot + 1);
        // The reset stays off until the loop finds at least one socket with a skill in it.
        _skillResetButton->isOff = true;
        // An item's place in the list is its socket number, so the order in the layout matters.
        for (int socket = 1; auto& item : _pagiSkillList) {
            if (UserSkill->GetEquipPagiSkillID(socket) > 0) _skillResetButton->isOff = false;
            item->SetUI(socket++);
        }
    }

    void OpenPagiSkillPopup(int socketNum) {
        StageType running = StageManager::instance->StageType;
        // These two refuse without a word. They must be asked first, since RefuseInFight would
        // announce them as a dungeon.
        if (running == StageType::GUILD_DG01 || running == StageType::PVP) return;
        if (RefuseInFight("도전 중에는 불가능합니다.")) return;
        // The popup learns its socket only after it has been opened, and redraws itself for it
        // then.
        UI->ShowPopupUI<UI_PagiSpecialSkillPopup>()->SetNowSelectSkillSlot(socketNum);
    }

    void OnNextSlotButton() { TurnPreset(1); }
    void OnPrevSlotButton() { TurnPreset(-1); }

    void ResetSkillSlot() {
        UserSkill->SetPagiSkillReset();
        SetPagiTotalLevel();
    }

private:
    // Skills are equipped in the popup; this event brings the change back to the sockets here.
    void Init() override { UserSkill->HandlePagiSkillEquipChange += {this, &UI_PagiDetail::SetPagiTotalLevel}; }

    static void TurnPreset(int by) {
        if (RefuseInFight("도전 시 변경이 불가능합니다.")) return;
        int count = UserSkill->PagiPresetCount;
        // Adding count keeps the remainder from going below zero: with 3 presets, one back from 0
        // is (0 - 1 + 3) % 3 = 2.
        UserSkill->SetPagiSkillSlot((UserSkill->NowPagiSkillSlot + by + count) % count);
    }

    // True means that the player has been told and the caller must stop. Whatever is neither the
    // normal stage nor a boss is called a dungeon in the message.
    static bool RefuseInFight(string_view words) {
        StageType running = StageManager::instance->StageType;
        if (running == StageType::Normal) return false;
        Announce(Text("{0} {1}", running == StageType::Boss ? "보스" : "던전", words));
        return true;
    }
};
COMPONENT(UI_PagiDetail);
