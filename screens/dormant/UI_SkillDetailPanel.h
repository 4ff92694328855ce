#pragma once
#include "core/defs/Items.h"
#include "records/equipment/UserEquipment.h"
#include "screens/dormant/UI_SkillDetailPanel.layout.h"

enum class SkillMenu;
ENUM(SkillDetailMenu, Enchant, Dismantle, None);

// A skill's name, level, text and plain cool time, for any window.
class UI_SkillDetailPanel : public layout::UI_SkillDetailPanel {
public:
    Action<> EquipEvent;
    SkillDetailMenu _skillDetailMenu = SkillDetailMenu::None;

    void UpdateUI(SkillMenu menuType, int skillID);
    void UpdateEnchantDetail();

    // Nothing in the game calls these yet.
    void UpdateDismantalDetail() {}
    void EquipItem(Define::EnumEquipmentType type, const BackendData::GameData::ItemData* itemData);

private:
    int _nowSkillID = 0;
};
