#pragma once
#include "screens/events/newcomers/FirstWeekPanel.layout.h"

// The missions of one day of a FirstWeek, below its total rewards. It begins on the latest day that is open.
class FirstWeekPanel : public layout::FirstWeekPanel {
public:
    void SetDayUI(int day);
    void OnMission(int place);  // claims it, or leads to where it advances
    void GetReward(int place);  // of the totals
    void GetAllReward();

protected:
    void RefreshContentUI() override;

private:
    int nowDay = 0;
};
