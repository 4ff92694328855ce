#pragma once

class UI_Popup;

// The windows that the battle screen leads to, by the names of their classes.
namespace Menu {

UI_Popup* Open(string_view window);  // none when its lock or the running stage refuses; a toast tells why
bool IsUnlocked(string_view window);

}
