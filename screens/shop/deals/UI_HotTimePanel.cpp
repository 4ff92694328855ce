/*
 * Reads the remaining hot time anew on each Tick instead of counting by itself, so a lamp used in
 * the popup shows up here without a message.
 */
#include "core/ui/UIManager.h"
#include "core/util/TimeText.h"
#include "screens/shop/deals/HotTime.h"
#include "screens/shop/deals/UI_HotTimePanel.layout.h"

// The popup's class is defined in its own .cpp and has no header, so its name is declared here for
// the call that opens it.
class UI_HotTimePopup;

// Counts down the hot time, and is grey without one.
class UI_HotTimePanel : public layout::UI_HotTimePanel {
public:
    void OpenHotTimePopup() { UI->ShowPopupUI<UI_HotTimePopup>(); }

    void ReadRemainTime() {
        double left = HotTime::GetRemainSeconds();
        _sign->object.box.isGrey = left <= 0;
        _caption->text = left <= 0 ? "축복 효과 Off" : Define::Util::GetTimeToStringHour(left);
    }

private:
    void Tick() override { ReadRemainTime(); }
};
COMPONENT(UI_HotTimePanel);
