#include "screens/equipment/panels/UI_OptionPanelItem.layout.h"

#include "core/ui/widgets/UI_AlarmPoint.h"
#include "screens/shared/options/UI_OptionRoller.h"

class UI_OptionPanelItem : public layout::UI_OptionPanelItem {
    void RefreshUI() override {
        _roller->Show<EquipOptions>(_itemID);
        _roller->_alarmPoint->OnOffPointImage(Forge::LacksOptions(Item()));
    }
};
COMPONENT(UI_OptionPanelItem);
