#pragma once
#include "screens/events/UI_DailyRewardPopup.layout.h"

// The hub of daily rewards and timed events. Its tabs come and go with their events, also while it is open.
class UI_DailyRewardPopup : public layout::UI_DailyRewardPopup {
public:
    void Choose(int page);  // of EventHub::Pages()
    void Choose(string_view panel);
    void RefreshUI() override;
    void ClosePopupUI() override;

private:
    bool RefuseWhileSpinning() const;
    void ShowPage(int page);

    int _page = 0;
    Map<int, Ref<Object>> _panels;  // each is made when it is first chosen
};
