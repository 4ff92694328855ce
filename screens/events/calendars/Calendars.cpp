// The pages of the three calendars.
#include "screens/events/calendars/Calendars.layout.h"

#include "core/Catalog.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/NumberToString.h"
#include "core/util/TimeText.h"
#include "screens/events/calendars/Calendar.h"

using Day = Chart::Reward::RewardItem;

// A finished track gets an empty text, as no claim is left to wait for. The lineBreak goes right
// before the remaining time, so "\n" gives two lines and "" gives one.
static string StateText(const Calendar& calendar, string_view lineBreak) {
    if (calendar.IsOver()) return {};
    return calendar.IsDue() ? "보상 수령 가능" : Text("보상 수령까지 {0}{1} 남음", lineBreak, Util::TimeToMidnight());
}

// Days up to Claimed() are taken, and the day after it is then set to Due or Next. With 6 days
// claimed, 1 to 6 are taken, 7 is the next and also gets the red ground, since 7 % 7 is 0, and 8
// stays plain.
static void ShowDay(RewardTile& tile, string caption, const Calendar& calendar, const Day& day) {
    auto state = RewardTile::StateOf(day.Day <= calendar.Claimed(), false);
    if (day.Day == calendar.Claimed() + 1) state = calendar.IsDue() ? RewardTile::Due : RewardTile::Next;
    tile.ground = day.Day % 7 == 0 ? "Frame_Horse_Red" : "SpawnEventFrame01";
    tile.Show(std::move(caption), day.ItemNum, day.Count, state);
}

class UI_DailyRewardPanel : public layout::UI_DailyRewardPanel {
public:
    void GetRewardItem() {
        // Claim() tells the player itself why it refuses, so a false needs no answer here.
        if (DailyCalendar.Claim()) Cheer();
    }

private:
    void RefreshContentUI() override {
        uI_DailyRewardItems.Fill(DailyCalendar.Days(), [](RewardTile& tile, const Day& day) {
            ShowDay(tile, Text("Day {0}", day.Day), DailyCalendar, day);
        });
        _countText->text = Text("출석 {0}/{1}", DailyCalendar.Claimed(), DailyCalendar.Days().size());
        dailyRewardRemainText->text = StateText(DailyCalendar, "\n");
        dailyGetButton->isOff = !DailyCalendar.IsDue();
        // Reads the button's state, so it has to come after the line that sets isOff.
        getDailyRewardButtonPoint->OnOffPointImage(!dailyGetButton->isOff);
    }
};
COMPONENT(UI_DailyRewardPanel);

class UI_WeakRewardItem : public layout::UI_WeakRewardItem {
public:
    // The day's item must be in the catalog, since its grade and name are read from there. The
    // focus frame goes to the day after the last one claimed.
    void SetUI(const Day& day) {
        auto item = catalog->FindItem(day.ItemNum).value();
        object.box.frame.name = day.Day == NewbieCalendar.Claimed() + 1 ? "WeakRewardFocusFrame" : "WeakRewardFrame";
        // Compares addresses, not day numbers. The caller must therefore pass an element of Days()
        // itself; a copy would not count as the last day.
        object.box.grow = &day == &NewbieCalendar.Days().back();
        rewardGradeImage->sprite = {"CardBG_" + item.Grade};
        rewardItemImage->sprite = {std::to_string(day.ItemNum)};
        rewardGetImage->SetActive(day.Day <= NewbieCalendar.Claimed());
        textAmount->text = Text("{0} {1}개", item.ItemName, Extension::ToMoneyStringCount(day.Count));
        textDay->text = Text("DAY {0}", day.Day);
    }
};
COMPONENT(UI_WeakRewardItem);

class UI_WeekRewardPanel : public layout::UI_WeekRewardPanel {
public:
    void GetReward() {
        if (NewbieCalendar.Claim()) Cheer();
    }

private:
    void RefreshContentUI() override {
        weakRewardItems.Fill(NewbieCalendar.Days(), [](auto& item, const Day& day) { item.SetUI(day); });
        int days = int(NewbieCalendar.Days().size());
        // With nothing claimed this reads 1 of the days; the cap stops it from going past the last
        // day once all are claimed.
        _titleText->text = Text("신규 보상 {0}/{1}", std::min(NewbieCalendar.Claimed() + 1, days), days);
        _remainTimeText->text = StateText(NewbieCalendar, "\n");
        _rewardButton->SetActive(!NewbieCalendar.IsOver());
        _rewardButton->isOff = !NewbieCalendar.IsDue();
        _rewardAlarmButton->OnOffPointImage(!_rewardButton->isOff);
    }
};
COMPONENT(UI_WeekRewardPanel);

class UI_WeakEventRewardItem : public layout::UI_WeakEventRewardItem {
public:
    // Raised only after a claim has paid, so a listener need not ask for the outcome.
    Event<> OnRewardAction;

    void SetUI(const Day& day) {
        bool isNext = day.Day == WeekCalendar.Claimed() + 1;
        describes = true;
        ShowDay(*this, Text("{0} 일", day.Day), WeekCalendar, day);
        // Comes after ShowDay, which hands the plain count to the tile, so that this shortened
        // form has the last word.
        SetCountText("x" + Extension::ToMoneyStringCount(day.Count));
        getImage->SetActive(!isNext);
        // The button appears on the next day's tile alone, and only when it is due. That is why
        // GetReward needs no day number.
        rewardGetButton->SetActive(isNext && WeekCalendar.IsDue());
        object.scale = {isNext ? 1 : 0.9f, isNext ? 1 : 0.9f, 1};
    }

    void GetReward() {
        if (WeekCalendar.Claim()) OnRewardAction();
    }
};
COMPONENT(UI_WeakEventRewardItem);

class UI_WeekEventPanel : public layout::UI_WeekEventPanel {
    void RefreshContentUI() override {
        weakRewardItems.Fill(WeekCalendar.Days(), [](auto& item, const Day& day) { item.SetUI(day); });
        _remainGetTimeText->text = StateText(WeekCalendar, "");
    }
};
COMPONENT(UI_WeekEventPanel);
