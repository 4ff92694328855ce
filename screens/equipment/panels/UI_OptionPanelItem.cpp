#include "screens/equipment/panels/UI_OptionPanelItem.layout.h"

#include "screens/shared/options/UI_OptionRoller.h"

class UI_OptionPanelItem : public layout::UI_OptionPanelItem {
    void RefreshUI() override { _roller->Show<EquipOptions>(_itemID); }
};
COMPONENT(UI_OptionPanelItem);
