#pragma once
#include "screens/events/calendars/CalendarPanel.layout.h"

struct Calendar;

// The days of a calendar, and the button that claims the next.
class CalendarPanel : public layout::CalendarPanel {
public:
    void Claim();
    void OnDay(int day);

private:
    virtual const Calendar& Track() const;
    virtual string Caption(int day) const { return Text("Day {0}", day); }
    virtual string Headline(int claimed, int days) const { return Text("출석 {0}/{1}", claimed, days); }
    void Redraw() override;
};
