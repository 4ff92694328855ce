#include "screens/events/newcomers/UI_NewTenMinEventPanel.h"

#include "core/ui/UIManager.h"
#include "core/util/TimeText.h"
#include "screens/events/newcomers/Gifts.h"

class UI_NewTenMinEventPopup;
COMPONENT(UI_NewTenMinEventPanel);

void UI_NewTenMinEventPanel::Clicked() { UI->ShowPopupNewUI<UI_NewTenMinEventPopup>(); }

void UI_NewTenMinEventPanel::Started() {
    if (TenMinutes::IsOffered()) ShowTime();
    else CountOnHidden();
}

void UI_NewTenMinEventPanel::FixedStep() {
    if (!TenMinutes::IsOffered()) return CountOnHidden();
    TenMinutes::Count(Time::fixedStep);
    ShowTime();
}

// What is hidden gets no steps, so it counts those that fit into the frames.
void UI_NewTenMinEventPanel::CountOnHidden() {
    SetActive(false);
    Game::OnFrame += {this, [this] {
        for (_uncounted += Time::delta; _uncounted >= Time::fixedStep; _uncounted -= Time::fixedStep)
            if (!TenMinutes::Count(Time::fixedStep)) return object.Destroy();
    }};
}

void UI_NewTenMinEventPanel::ShowTime() {
    int left = TenMinutes::IsDue() ? -1 : TenMinutes::SecondsLeft();
    if (std::exchange(_shown, left) == left) return;
    _caption->text = left < 0 ? "수령 가능" : Define::Util::GetTimeToStringExceptHour(left) + " 남음";
}
