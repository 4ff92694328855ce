#include "screens/events/newcomers/UI_NewTenMinEventPopup.layout.h"

#include "core/ui/items/UI_ItemItem.h"
#include "core/util/TimeText.h"
#include "screens/events/newcomers/Gifts.h"

class UI_NewTenMinEventPopup : public layout::UI_NewTenMinEventPopup {
public:
    void GetReward() {
        if (!TenMinutes::IsOffered()) return;
        ClosePopupUI();
        TenMinutes::Claim();
    }

private:
    void Shown() override {
        _gifts.Fill(TenMinutes::Gift(), [](auto& card, auto& gift) { card.SetItem(gift.first, gift.second); });
        CountDown();
    }

    Routine CountDown() {
        _getButton->SetActive(false);
        while (!TenMinutes::IsDue()) {
            timeText->text = Define::Util::GetTimeToStringExceptHour(TenMinutes::SecondsLeft());
            co_await Seconds(0.25f);
        }
        _hourglass->SetActive(false);
        timeText->SetActive(false);
        _getButton->SetActive(true);
    }
};
COMPONENT(UI_NewTenMinEventPopup);
