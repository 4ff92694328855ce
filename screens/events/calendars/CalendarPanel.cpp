/*
 * Draws a track of rewards day by day and pays the next day on request. The base class holds the
 * whole procedure, while the panels below replace only the track, the captions or the headline.
 * Redraw reads the calendar anew and derives the tiles, the texts and the button from the days
 * claimed and from whether a claim is due.
 */
#include "screens/events/calendars/CalendarPanel.h"

#include "screens/events/Events.h"
#include "screens/events/calendars/Calendar.h"
#include "screens/events/calendars/Calendars.layout.h"
#include "screens/events/parts/RewardTile.h"

COMPONENT(CalendarPanel);

const Calendar& CalendarPanel::Track() const { return DailyCalendar; }

void CalendarPanel::Claim() {
    if (Track().Claim()) Cheer();
}

void CalendarPanel::OnDay(int day) {
    // Only the tile of the next day answers a touch: with 4 days claimed, day 5 pays if it is due,
    // and the others do nothing.
    if (day == Track().Claimed() + 1 && Track().IsDue()) Claim();
}

void CalendarPanel::Redraw() {
    const Calendar& calendar = Track();
    int claimed = calendar.Claimed(), days = int(calendar.Days().size());
    bool isDue = calendar.IsDue();
    _days.Fill(calendar.Days(), [&](RewardTile& tile, auto& reward) {
        auto state = RewardTile::StateOf(reward.Day <= claimed, false);
        // Replaces the state found above, which knows only taken from not taken.
        if (reward.Day == claimed + 1) state = isDue ? RewardTile::Due : RewardTile::Next;
        tile.ground = reward.Day % 7 == 0 ? "Frame_Horse_Red" : "SpawnEventFrame01";
        if (reward.Day == days) tile.object.box.grow = 1;
        tile.Show(Caption(reward.Day), reward.ItemNum, reward.Count, state);
    });
    _countText->text = Headline(claimed, days);
    _stateText->text = calendar.IsOver() ? "모든 보상을 받았습니다."
                       : isDue           ? "보상 수령 가능"
                                         : Text("보상 수령까지 \n{0} 남음", Events::TimeToMidnight());
    claimButton->SetActive(!calendar.IsOver());
    claimButton->isOff = !isDue;
}

class UI_DailyRewardPanel : public layout::UI_DailyRewardPanel {};
COMPONENT(UI_DailyRewardPanel);

class UI_WeekRewardPanel : public layout::UI_WeekRewardPanel {
    const Calendar& Track() const override { return NewbieCalendar; }
    string Caption(int day) const override { return Text("DAY {0}", day); }
    // Names the day to come, not the days taken: 2 of 7 claimed reads 3/7. The cap keeps a
    // finished track at 7/7 instead of 8/7.
    string Headline(int claimed, int days) const override {
        return Text("신규 보상 {0}/{1}", std::min(claimed + 1, days), days);
    }
};
COMPONENT(UI_WeekRewardPanel);

class UI_WeekEventPanel : public layout::UI_WeekEventPanel {
    const Calendar& Track() const override { return WeekCalendar; }
    string Caption(int day) const override { return Text("{0} 일", day); }
};
COMPONENT(UI_WeekEventPanel);
