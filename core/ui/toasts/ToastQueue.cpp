/*
 * Lets one routine work through the waiting texts; Add starts it only when none is running, else
 * the new text just joins the end.
 */
#include "core/ui/toasts/ToastQueue.h"

void ToastQueue::Add(Toast& toast, string_view text, Toast::Timing timing) {
    _waiting.emplace_back(text, timing);
    if (!_showing.IsRunning()) _showing = ShowAll(&toast);
}

Routine ToastQueue::ShowAll(Ref<Toast> toast) {
    // A text leaves the queue only when its toast has ended, since ShowAlarm is given a mere view
    // of it.
    for (; !_waiting.empty(); _waiting.pop_front())
        co_await toast->ShowAlarm(_waiting.front().first, _waiting.front().second);
}
