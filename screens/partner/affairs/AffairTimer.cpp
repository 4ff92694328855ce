/*
 * Turns an end time and a task's length into a countdown with a filling bar. Start sets both;
 * after that Update compares the clock in each frame, but redraws only when the whole second has
 * changed.
 */
#include "screens/partner/affairs/AffairTimer.h"

#include "core/util/TimeText.h"

COMPONENT(AffairTimer);

string AffairTimer::DurationText(float seconds) {
    // Minutes are rounded up: 5401 seconds become 91, shown as 1 hour and 31 minutes.
    int minutes = Truncate<int>(std::ceil(seconds / 60));
    return "<sprite=sign-time> " + Util::GetRemainTimeString(minutes / 60, minutes % 60);
}

void AffairTimer::Start(string_view endTime, float seconds) {
    _end = Util::ToDateTime(endTime);
    // At least 1, because ShowRemaining divides by it.
    _seconds = std::max(seconds, 1.f);
    ShowRemaining();
}

void AffairTimer::Update() {
    double remaining = _end - Clock::KoreaNow();
    if (remaining < 0) Ended();
    else if (std::floor(remaining) != _shown) ShowRemaining();
}

void AffairTimer::ShowRemaining() {
    _shown = std::max(std::floor(_end - Clock::KoreaNow()), 0.0);
    // With 45 of 60 seconds left the bar stands at 0.25. The time left stops at 0, so it cannot
    // pass 1.
    value = 1 - float(_shown) / _seconds;
    text = "완료까지 " + Define::Util::GetTimeToString(_shown);
}
