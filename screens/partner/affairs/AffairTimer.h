#pragma once
#include "screens/partner/affairs/AffairTimer.layout.h"

// Counts down to a moment of Korea's time while it is shown.
class AffairTimer : public layout::AffairTimer {
public:
    Event<> Ended;  // in every frame after the end, until it is hidden

    static string DurationText(float seconds);  // of a whole task: an hourglass and 1시간 30분
    void Start(string_view endTime, float seconds);

private:
    void Update() override;
    void ShowRemaining();

    DateTime _end;
    float _seconds = 1;
    double _shown = 0;
};
