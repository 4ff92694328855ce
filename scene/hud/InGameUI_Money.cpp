#include "scene/hud/InGameUI_Money.layout.h"

#include "core/ui/UIManager.h"
#include "core/util/Holds.h"
#include "core/util/NumberToString.h"
#include "records/profile/UserData.h"

// Gold and diamonds. They stay bright above a large window.
class InGameUI_Money : public layout::InGameUI_Money {
    void Started() override {
        PurseHold::OnReleased += {this, &InGameUI_Money::UpdateUI};
        UserData->HandleMoneyChange += {this, &InGameUI_Money::UpdateGold};
        UserData->HandleJewelChange += {this, &InGameUI_Money::UpdateRuby};
        UI->OnStackChange += {this, [this] { canvas->order = UI->GetMoneyOrder(); }};
        UpdateUI();
    }

    void UpdateUI() {
        UpdateGold();
        UpdateRuby();
    }

    void UpdateGold() {
        if (!PurseHold::IsHeld()) _moneyText->text = Extension::ToMoneyStringCount(UserData->Money);
    }

    void UpdateRuby() {
        if (!PurseHold::IsHeld()) _jewelText->text = Extension::ToMoneyStringCount(UserData->Jewel);
    }
};
COMPONENT(InGameUI_Money);
