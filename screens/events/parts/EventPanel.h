#pragma once
#include "screens/events/parts/EventPanel.layout.h"

// The page of an event. While it shows it redraws by itself, for the clock and the fight move on.
// In a layout: event=9 takes name and period from that row of BlossomEvent.
class EventPanel : public layout::EventPanel {
public:
    Event<> OnRewardAction;  // after a claim

    void RefreshUI() final;

protected:
    void Bind(Binder& bind) override;
    void Cheer();  // the officer rejoices at a claim

    int _eventNum = 0;

private:
    virtual void RefreshContentUI() {}
    virtual bool IsInSuspense() const { return false; }  // it is not redrawn meanwhile
    void Enabled() final { KeepFresh(); }
    Routine KeepFresh();
    Routine Rejoice();

    Routine _cheering;
};
