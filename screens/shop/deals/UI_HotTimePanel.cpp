#include "core/ui/UIManager.h"
#include "core/util/TimeText.h"
#include "records/reward/UserReward.h"
#include "screens/shop/deals/UI_HotTimePanel.layout.h"

// Counts down the hot time, and is grey without one.
class UI_HotTimePanel : public layout::UI_HotTimePanel {
public:
    void OpenHotTimePopup() { UI->ShowPopupUI("UI_HotTimePopup"); }

private:
    void Tick() override {
        double left = UserReward->GetNowHotTime() - Clock::KoreaNow();
        _sign->object.box.isGrey = left <= 0;
        _caption->text = left <= 0 ? "축복 효과 Off" : Define::Util::GetTimeToStringHour(left);
    }
};
COMPONENT(UI_HotTimePanel);
