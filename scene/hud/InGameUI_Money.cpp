#include "scene/hud/InGameUI_Money.layout.h"

#include "core/ui/UIManager.h"
#include "core/util/NumberToString.h"
#include "records/profile/UserData.h"
#include "screens/shared/PurseHold.h"

// Gold and diamonds. They stay bright above a large window.
class InGameUI_Money : public layout::InGameUI_Money {
    void Started() override {
        PurseHold::OnReleased += {this, &InGameUI_Money::UpdateUI};
        UserData->HandleJustMoneyChange += {this, &InGameUI_Money::UpdateUI};
        UserData->HandleJustJewelChange += {this, &InGameUI_Money::UpdateUI};
        UI->OnStackChange += {this, [this] { canvas->order = UI->GetMoneyOrder(); }};
        UpdateUI();
    }

    void UpdateUI() {
        if (PurseHold::IsHeld()) return;
        _moneyText->text = Extension::ToMoneyStringCount(UserData->Money);
        _jewelText->text = Extension::ToMoneyStringCount(UserData->Jewel);
    }
};
COMPONENT(InGameUI_Money);
