#pragma once
#include "core/defs/Locks.h"

class UI_Popup;

// The windows that buttons lead to, by the names of their classes. A name that the table lacks is an error.
// Who is refused gets none, and a toast tells the player why.
namespace Windows {

UI_Popup* Open(string_view window);  // from the battle screen: asks the lock, then the running stage
// From an event's page: the same, and never in dungeons. `tabLock` is that of the tab to which the link leads.
UI_Popup* OpenLinked(string_view window, ContentLockType tabLock = ContentLockType::None);
bool IsOpen(ContentLockType lock);  // also without a lock
bool IsUnlocked(string_view window);
bool NeedsFight(string_view window);  // it opens only while a stage is fought
bool RefuseIfLocked(ContentLockType lock);

}
