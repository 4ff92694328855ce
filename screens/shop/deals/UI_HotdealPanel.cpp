#include "core/Above.h"
#include "core/ui/UIManager.h"
#include "core/util/TimeText.h"
#include "screens/shop/Products.h"
#include "screens/shop/deals/Hotdeals.h"
#include "screens/shop/deals/UI_HotDealSystemPopup.h"
#include "screens/shop/deals/UI_HotdealPanel.layout.h"

// Counts down the deal that was opened last; it is hidden while none is on sale.
class UI_HotdealPanel : public layout::UI_HotdealPanel {
public:
    void OpenHotDealPopup() { UI->ShowPopupNewUI<UI_HotDealSystemPopup>()->SetHotdealItem(_nowHotdealNum); }

private:
    void Started() override {
        Above::CheckHotdealProgress += {this, &UI_HotdealPanel::Tick};
        Products::HandleDelivered += {this, [this] { Tick(); }};
        Tick();
    }

    void Tick() override {
        auto running = Hotdeals::GetRunning();
        SetActive(!running.empty());
        if (running.empty()) return;
        _nowHotdealNum = running.back();
        _caption->text =
            Define::Util::GetTimeToStringHour(Hotdeals::GetRemainSeconds(*Chart::Hotdeal->GetItem(_nowHotdealNum)));
    }

    int _nowHotdealNum = 0;
};
COMPONENT(UI_HotdealPanel);
