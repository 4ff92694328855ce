#include "screens/events/parts/EventPanel.h"

#include "core/ui/UI_Popup.h"
#include "engine/motion/figure/figure.h"
#include "screens/events/Events.h"
#include "tables/events/BlossomEvent.h"

COMPONENT(EventPanel);

void EventPanel::Bind(Binder& bind) {
    layout::EventPanel::Bind(bind);
    bind("event", _eventNum);
}

Routine EventPanel::RefreshAfter(Ref<UI_Popup> window) {
    if (!window) co_return;
    co_await Until([window] { return !window || !window->IsActive(); });
    RefreshUI();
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
