#pragma once
#include "core/ui/AlarmManager.layout.h"
#include "core/ui/toasts/ToastQueue.h"

// The game's toasts. A new text takes the place of the last of its kind; only notices wait their turn.
class AlarmManager : public Singleton<AlarmManager, layout::AlarmManager> {
public:
    void ShowAnnounce(string_view text, AnnounceType announceType = AnnounceType::Normal);
    void ShowCombatAnnounce(string_view text, AnnounceType announceType);    // Normal: it rose; Warning: it fell
    void ShowNotice(string_view text, AnnounceType = AnnounceType::Normal);  // all notices look alike

    // Nothing in the game calls these yet.
    void ShowAnnounceQuest(string_view, AnnounceType) {}  // quests have no toast of their own

private:
    void Created() override;

    ToastQueue _noticeTextQueue;
};

inline void Announce(string_view text, AnnounceType type = AnnounceType::Normal) {
    AlarmManager::instance->ShowAnnounce(text, type);
}

// Tells the player the reason, if there is one: if (Refuse(GetRefusal(product))) return;
inline bool Refuse(string_view reason, AnnounceType type = AnnounceType::Warning) {
    if (!reason.empty()) Announce(reason, type);
    return !reason.empty();
}
