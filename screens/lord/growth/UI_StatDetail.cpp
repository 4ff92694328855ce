#include "screens/lord/growth/UI_StatDetail.h"

#include "core/Above.h"
#include "core/ui/widgets/ToggleButton.h"
#include "records/profile/UserData.h"

COMPONENT(UI_StatDetail);

void UI_StatDetail::RefreshStat() {
    UserData->UpdateUserStatReset();
    Above::RefreshStatAndCombat();
}
