#pragma once
#include "core/dormant/AnnounceManager.layout.h"
#include "core/ui/toasts/Toast.h"

// Short toasts that do not replace each other.
class AnnounceManager : public Singleton<AnnounceManager, layout::AnnounceManager> {
public:
    Routine ShowAnnounce(string text, AnnounceType announceType);
    void ShowAnnounceQuest(string_view, AnnounceType) {}  // quests have no toast of their own
};
