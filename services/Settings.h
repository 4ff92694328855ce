#pragma once

// Keys, ids and numbers of the outside services, from content/settings.json. A settings.json in the device's folder
// goes before it, key by key. To ask for one that is in neither is an error.
namespace Settings {
string GetString(string_view key);
int GetInt(string_view key);
Json GetJson(string_view key);
}
