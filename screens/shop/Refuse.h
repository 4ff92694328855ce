#pragma once
#include "core/ui/AlarmManager.h"

// Tells the player the reason, if there is one: if (Refuse(GetRefusal(product))) return;
inline bool Refuse(const string& reason, AnnounceType type = AnnounceType::Warning) {
    if (!reason.empty()) AlarmManager::instance->ShowAnnounce(reason, type);
    return !reason.empty();
}
