#include "screens/lord/growth/UI_StatDetail.h"

#include "core/ui/widgets/ToggleButton.h"
#include "records/profile/UserData.h"
#include "screens/shared/LevelUpButton.h"

COMPONENT(UI_StatDetail);

// The price only decides how the button looks: a reset takes nothing, and its grey does not stop a touch.
void UI_StatDetail::Created() {
    _refreshButton->SetItemType(ItemType::Money);
    _refreshButton->SetDoubleCount(1000);
    _refreshButton->_needItemImage->SetActive(false);
}

void UI_StatDetail::RefreshStat() { UserData->UpdateUserStatReset(); }
