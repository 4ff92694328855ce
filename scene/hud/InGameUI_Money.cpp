#include "scene/hud/InGameUI_Money.layout.h"

#include "core/ui/UIManager.h"
#include "core/util/NumberToString.h"
#include "records/profile/UserData.h"

// Gold and diamonds. They stay bright above a large window.
class InGameUI_Money : public layout::InGameUI_Money {
    void Started() override {
        UserData->HandleJustMoneyChange += {this, &InGameUI_Money::UpdateUI};
        UserData->HandleJustJewelChange += {this, &InGameUI_Money::UpdateUI};
        UI->OnStackChange += {this, [this] { canvas->order = UI->GetMoneyOrder(); }};
        UpdateUI();
    }

    void UpdateUI() {
        _moneyText->text = Extension::ToMoneyStringCount(UserData->Money);
        _jewelText->text = Extension::ToMoneyStringCount(UserData->Jewel);
    }
};
COMPONENT(InGameUI_Money);
