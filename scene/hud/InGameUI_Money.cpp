#include "scene/hud/InGameUI_Money.layout.h"

#include "core/ui/UIManager.h"
#include "core/util/NumberToString.h"
#include "records/profile/UserData.h"
#include "screens/shared/UI_NeedCountPanel.h"

// Gold and diamonds. They stay bright above a large window, unless it brings a purse of its own.
class InGameUI_Money : public layout::InGameUI_Money {
    void Started() override {
        UserData->HandleJustMoneyChange += {this, &InGameUI_Money::UpdateUI};
        UserData->HandleJustJewelChange += {this, &InGameUI_Money::UpdateUI};
        UI->OnStackChange += {this, [this] { canvas->order = UI->GetMoneyOrder(); }};
        UI_NeedCountPanel::HandleAnyShown += {this, [this](bool isShown) { SetActive(!isShown); }};
        UpdateUI();
    }

    void UpdateUI() {
        _moneyText->text = Extension::ToMoneyStringCount(UserData->Money);
        _jewelText->text = UserData->Jewel < 1'000'000 ? Extension::FormatCurrencyNumber(UserData->Jewel)
                                                       : Extension::ToMoneyStringCount(UserData->Jewel);
    }
};
COMPONENT(InGameUI_Money);
