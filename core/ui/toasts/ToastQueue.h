#pragma once
#include <deque>

#include "core/ui/toasts/Toast.h"

// Texts that wait for one toast, to be shown one after the other.
class ToastQueue : public Owner {
public:
    void Add(Toast& toast, string_view text, Toast::Timing timing);

private:
    Routine ShowAll(Ref<Toast> toast);

    std::deque<std::pair<string, Toast::Timing>> _waiting;
    Routine _showing;
};
