#include "scene/hud/InGameUI_Money.layout.h"

#include "core/util/NumberToString.h"
#include "records/profile/UserData.h"

class InGameUI_Money : public layout::InGameUI_Money {
    void Started() override {
        UserData->HandleJustMoneyChange += {this, &InGameUI_Money::UpdateUI};
        UserData->HandleJustJewelChange += {this, &InGameUI_Money::UpdateUI};
        UpdateUI();
    }

    void UpdateUI() {
        _moneyText->text = NumberToString::ToCurrencyString(UserData->Money);
        _jewelText->text = Extension::FormatCurrencyNumber(UserData->Jewel);
    }
};
COMPONENT(InGameUI_Money);
