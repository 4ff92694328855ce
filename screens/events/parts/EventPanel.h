#pragma once
#include "screens/events/parts/EventPanel.layout.h"

// The page of an event. It is drawn when it is shown, and after a claim.
// In a layout: event=9 takes name and period from that row of BlossomEvent.
class EventPanel : public layout::EventPanel {
public:
    Event<> OnRewardAction;  // after a claim

    void RefreshUI() final;
    virtual void RefreshMissionID(int missionID);
    static void RefreshShown();  // for a window in which missions advance, as it closes above the page
    void Cheer();                // after a claim: redraws, and the officer rejoices

protected:
    void Bind(Binder& bind) override;

    int _eventNum = 0;

private:
    virtual void RefreshContentUI() {}
    Routine Rejoice();

    Routine _cheering;
};
