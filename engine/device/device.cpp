#include "engine/device/device.h"

#include <SDL.h>

#include <filesystem>

static Json prefs = Json::Record();

static string PrefsFile() { return Device::folder + "/prefs.json"; }

void Device::Open(const string& place) {
    folder = place;
    prefs = Json::Record();
    auto text = Files::Read(PrefsFile());
    if (!text) return;
    try {
        Json kept = Json::Parse(*text);
        if (!kept.IsRecord()) throw std::runtime_error("it holds no record");
        prefs = kept;
    } catch (const std::exception& error) {
        LogError(Text("{0} is unreadable and set aside: {1}", PrefsFile(), error.what()));
        std::error_code ignored;
        std::filesystem::rename(PrefsFile(), PrefsFile() + ".unreadable", ignored);
    }
}

const string& Device::Id() {
    static string id, ofFolder;
    if (!id.empty() && ofFolder == folder) return id;
    ofFolder = folder;
    id = Files::Read(folder + "/id").value_or("");
    if (!id.empty()) return id;
    id = Text("{0:016x}{1:016x}", Random::Next() >> 1, Random::Next() >> 1);
    if (!folder.empty()) Files::Write(folder + "/id", id);
    return id;
}

// Without a window, as under the play driver, the world outside is left alone.
static bool HasWindow() { return SDL_WasInit(SDL_INIT_VIDEO); }

float Device::Battery() {
    int percent = -1;
    if (HasWindow()) SDL_GetPowerInfo(nullptr, &percent);
    return percent < 0 ? -1 : float(percent) / 100;
}

void Device::KeepAwake(bool isAwake) {
    if (HasWindow()) isAwake ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
}

static string ownClipboard;

void Device::SetClipboard(string_view text) {
    ownClipboard = text;
    if (HasWindow()) SDL_SetClipboardText(ownClipboard.c_str());
}
string Device::Clipboard() {
    if (!HasWindow()) return ownClipboard;
    std::unique_ptr<char, decltype(&SDL_free)> text(SDL_GetClipboardText(), SDL_free);
    return text ? text.get() : "";
}

void Device::OpenUrl(string_view url) {
    if (!HasWindow() || SDL_OpenURL(string(url).c_str()) != 0) Log(Text("nothing here opens {0}", url));
}

static void Keep() {
    try {
        if (!Device::folder.empty()) Files::Write(PrefsFile(), prefs.Text());
    } catch (const std::exception& error) {
        LogOnce(error.what());  // the options still hold for this run
    }
}

template <class T> static T Get(string_view key, T otherwise) {
    T value;
    try {
        if (!prefs.Has(key)) return otherwise;
        Read(prefs[key], value);
    } catch (const std::invalid_argument&) {
        return otherwise;
    }
    return value;
}
static void Set(string_view key, const Json& value) {
    if (prefs.Has(key) && prefs[key].Text() == value.Text()) return;
    prefs.Set(key, value);
    Keep();
}

bool Prefs::HasKey(string_view key) { return prefs.Has(key); }
int Prefs::GetInt(string_view key, int otherwise) { return Get(key, otherwise); }
float Prefs::GetFloat(string_view key, float otherwise) { return Get(key, otherwise); }
string Prefs::GetString(string_view key, string_view otherwise) { return Get(key, string(otherwise)); }
void Prefs::SetInt(string_view key, int value) { Set(key, value); }
void Prefs::SetFloat(string_view key, float value) { Set(key, value); }
void Prefs::SetString(string_view key, string_view value) { Set(key, value); }
void Prefs::DeleteKey(string_view key) {
    prefs.Remove(key);
    Keep();
}
