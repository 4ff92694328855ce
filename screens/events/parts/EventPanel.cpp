#include "screens/events/parts/EventPanel.h"

#include "engine/motion/figure/figure.h"
#include "screens/events/Events.h"
#include "tables/events/BlossomEvent.h"

COMPONENT(EventPanel);

void EventPanel::Bind(Binder& bind) {
    layout::EventPanel::Bind(bind);
    bind("event", _eventNum);
}

void EventPanel::RefreshShown() {
    if (auto* page = Object::FindAny<EventPanel>()) page->RefreshContentUI();
}

void EventPanel::RefreshMissionID(int) {
    if (IsActive()) RefreshContentUI();
}

void EventPanel::RefreshUI() {
    if (auto event = Chart::BlossomEvent->GetItem(_eventNum)) {
        _ribbon->text = event->EventName;
        _periodText->text = Events::PeriodText(_eventNum);
    }
    RefreshContentUI();
}

void EventPanel::Cheer() {
    RefreshUI();
    OnRewardAction();
    _cheering.Stop();
    _cheering = Rejoice();
}

Routine EventPanel::Rejoice() {
    _host->Play("victory");
    co_await Seconds(2.5f);
    _host->Play("idle");
}
