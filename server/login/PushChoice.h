#pragma once
#include "services/Service.h"

// Whether the player who is logged in wants push notices. He chooses before there is a record to hold it, and the
// game may end in between: so it waits on the device.
namespace PushChoice {

inline string Key() { return "PushChoice " + Service::PlayerId(); }

inline void Keep(bool isPushAlarm) { Prefs::SetInt(Key(), isPushAlarm); }
inline std::optional<bool> Kept() {
    if (!Prefs::HasKey(Key())) return {};
    return Prefs::GetInt(Key()) != 0;
}
inline void Forget() { Prefs::DeleteKey(Key()); }

}
