/*
 * Lists the whole table of spirit skills for one chosen socket. SetNowSelectSkillSlot stores the
 * socket and redraws, and each row keeps the number for its own equip button. Equipping goes
 * through UserSkill, whose event redraws the list, so a row does not update itself. A skill
 * depends on the total level, a socket on being open, and the two are checked apart.
 */
#include "screens/lord/spirit/UI_PagiSpecialSkillPopup.h"

#include "core/Above.h"
#include "core/ui/AlarmManager.h"
#include "records/profile/UserData.h"
#include "records/skill/UserSkill.h"
#include "screens/quests/guide/Gleam.h"
#include "tables/growth/Pagi.h"
#include "tables/skills/PagiSkill.h"

class UI_PagiSkillItem : public layout::UI_PagiSkillItem {
public:
    void SetPagiSkillUI(const Chart::PagiSkill::Item& skill, int slotNum) {
        _skillID = skill.SkillID;
        nowSelectSkillSlot = slotNum;
        _skillImage->sprite = {skill.ImageName};
        _nameText->text = skill.SkillName;
        _detailText->text = Chart::PagiSkill->GetSkillDetailText(_skillID);

        // Reaching the needed level exactly is enough.
        bool isOpen = UserData->GetTotalPagiStatLevel() >= skill.NeedTotalLevel;
        _skillImage->object.box.isGrey = !isOpen;
        _lockDetailText->text =
            isOpen ? "<#8FE8A8>장착 중"
                   : Text("패기 종합 레벨 <#ff0000>{0}</color> 달성 시 장착 가능", skill.NeedTotalLevel);
        // The label and the button exclude each other: the label shows for a locked or an equipped
        // skill, the button only for an unlocked one that is in no socket.
        _lockDetailText->SetActive(!isOpen || IsEquipped());
        _equipButton->SetActive(isOpen && !IsEquipped());
        _gleam->Show(UserSkill->IsPagiSlotFree(slotNum));
    }

    void EquipSkill() {
        // The button depends on the skill's level and not on the socket, so a closed socket is
        // turned away here, when it is pressed.
        if (!UserSkill->IsPagiSlotOpen(nowSelectSkillSlot)) return Announce("해당 슬롯을 현재 사용할 수 없습니다.");
        // The normal stage restarts only when the skill was really set; a refused change leaves
        // the fight running.
        if (UserSkill->SetPagiSkill(nowSelectSkillSlot, _skillID)) Above::RestartNormalStage();
    }

private:
    // Looks through every socket, not just the chosen one, so a skill that sits in another socket
    // offers no button here.
    bool IsEquipped() const {
        for (int slot = 1; slot <= Chart::Pagi->socketCount; ++slot)
            if (UserSkill->GetEquipPagiSkillID(slot) == _skillID) return true;
        return false;
    }

    int _skillID = 0, nowSelectSkillSlot = 0;
};
COMPONENT(UI_PagiSkillItem);
COMPONENT(UI_PagiSpecialSkillPopup);

void UI_PagiSpecialSkillPopup::Init() {
    UserSkill->HandlePagiSkillEquipChange += {this, &UI_PagiSpecialSkillPopup::RefreshUI};
}

void UI_PagiSpecialSkillPopup::SetNowSelectSkillSlot(int slotNum) {
    SelectSkillSlot = slotNum;
    RefreshUI();
}

void UI_PagiSpecialSkillPopup::RefreshUI() {
    LogDebug("UI_PagiSpecialSkillPopup Refresh");
    _titleText->text = Text("패기 스킬 {0}", SelectSkillSlot);
    _pagiSkillLists.Fill(Chart::PagiSkill->List(),
                         [this](UI_PagiSkillItem& item, auto& skill) { item.SetPagiSkillUI(skill, SelectSkillSlot); });
}
