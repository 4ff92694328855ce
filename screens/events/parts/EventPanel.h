#pragma once
#include "screens/events/parts/EventPanel.layout.h"

class UI_Popup;

// The page of an event. It is drawn when it is shown, and after a claim.
// In a layout: event=9 takes name and period from that row of BlossomEvent.
class EventPanel : public layout::EventPanel {
public:
    Event<> OnRewardAction;  // after a claim

    void RefreshUI() final;
    void Cheer();  // after a claim: redraws, and the officer rejoices

protected:
    void Bind(Binder& bind) override;
    Routine RefreshAfter(Ref<UI_Popup> window);  // that a link has opened, if any: progress was made there

    int _eventNum = 0;

private:
    virtual void RefreshContentUI() {}
    Routine Rejoice();

    Routine _cheering;
};
