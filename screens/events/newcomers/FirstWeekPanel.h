#pragma once
#include "screens/events/newcomers/FirstWeekPanel.layout.h"

// The missions of one day of a FirstWeek, below its total rewards. It begins on the latest day that is open.
class FirstWeekPanel : public layout::FirstWeekPanel {
public:
    void SetDayUI(int day);
    void ClaimTotal(int place);
    void ClaimAll();

protected:
    void Redraw() override;

private:
    void Claim(const vector<int>& ids);

    int _day = 0;
    vector<int> _totalIDs;
};
