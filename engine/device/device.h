#pragma once
#include "engine/base/event.h"

// The phone, or the computer that stands in for it.
namespace Device {
constexpr string_view appVersion = "1.0.0";
constexpr char appName[] = "군주의 행진";
inline string folder;        // what the game keeps on this device; without one, nothing is kept
inline int frameRate = 60;   // aimed at: 15, 30 or 60
inline Event<bool> OnPause;  // true when the game goes to the background, false when it is back
inline Event<bool> OnFocus;
inline Event<> OnQuit;  // the last call before the end

void Open(const string& folder);  // reads what was kept there
const string& Id();               // the same at every start
float Battery();                  // 0 to 1; -1 when there is none
void KeepAwake(bool isAwake);
void SetClipboard(string_view text);
string Clipboard();
void OpenUrl(string_view url);
}

// The player's options, kept on the device.
namespace Prefs {
bool HasKey(string_view key);
int GetInt(string_view key, int otherwise = 0);
float GetFloat(string_view key, float otherwise = 0);
string GetString(string_view key, string_view otherwise = {});
void SetInt(string_view key, int value);
void SetFloat(string_view key, float value);
void SetString(string_view key, string_view value);
void DeleteKey(string_view key);
}
