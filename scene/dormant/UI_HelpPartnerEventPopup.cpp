#include "scene/dormant/UI_HelpPartnerEventPopup.layout.h"

#include "battle/actors/PartnerManager.h"
#include "records/partner/UserPartner.h"
#include "server/BackendManager.h"

// Grants an hour of a helper's time, unless some is left.
class UI_HelpPartnerEventPopup : public layout::UI_HelpPartnerEventPopup {
public:
    void GetReward() {
        UserPartner->AddHelperTime(3600);
        Backend->UpdateAllGameData();
        ClosePopupUI();
        PartnerManager::instance->StartSpawnHelperParnter();
    }
};
COMPONENT(UI_HelpPartnerEventPopup);
