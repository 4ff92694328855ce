#include "screens/events/newcomers/TenMinutes.layout.h"

#include "core/ui/UIManager.h"
#include "core/ui/items/UI_ItemItem.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/TimeText.h"
#include "records/reward/UserReward.h"
#include "screens/events/newcomers/Gifts.h"

static string TimeLeft() { return Define::Util::GetTimeToStringExceptHour(TenMinutes::SecondsLeft()); }

class UI_NewTenMinEventPopup : public layout::UI_NewTenMinEventPopup {
public:
    void GetReward() {
        ClosePopupUI();
        TenMinutes::Claim();
    }

private:
    void Shown() override {
        _gifts.Fill(TenMinutes::Gift(), [](auto& card, auto& gift) { card.SetItem(gift.first, gift.second); });
        CountDown();
    }

    Routine CountDown() {
        claimButton->SetActive(false);
        while (!TenMinutes::IsDue()) {
            timeText->text = TimeLeft();
            co_await Seconds(0.25f);
        }
        _hourglass->SetActive(false);
        timeText->SetActive(false);
        claimButton->SetActive(true);
    }
};
COMPONENT(UI_NewTenMinEventPopup);

// The battle screen's button. It counts the time played until the gift is due, and goes when that is taken.
class UI_NewTenMinEventPanel : public layout::UI_NewTenMinEventPanel {
    void Started() override { SetActive(TenMinutes::IsOffered()); }
    void Clicked() override { UI->ShowPopupNewUI<UI_NewTenMinEventPopup>(); }

    void FixedStep() override {
        if (!TenMinutes::IsOffered()) return SetActive(false);
        if (!TenMinutes::IsDue()) UserReward->AddNewbieSecond(Time::fixedStep);
        int left = TenMinutes::IsDue() ? -1 : TenMinutes::SecondsLeft();
        if (std::exchange(_shown, left) == left) return;
        _caption->text = left < 0 ? "수령 가능" : TimeLeft() + " 남음";
        _alarmPoint->OnOffPointImage(left < 0);
    }

    std::optional<int> _shown;
};
COMPONENT(UI_NewTenMinEventPanel);
