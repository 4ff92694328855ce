/*
 * Looks a key up in the two settings files in turn and parses them again for each request, keeping
 * nothing in between.
 */
#include "services/Settings.h"

template <class T> static T Get(string_view key) {
    for (const string& path : {Device::folder + "/settings.json", Files::FindContent("settings.json")}) {
        auto text = Files::Read(path);
        if (!text) continue;
        try {
            Json settings = Json::Parse(*text);
            if (!settings.Has(key)) continue;
            T value{};
            Read(settings[key], value);
            return value;
        } catch (const std::exception& error) {
            // A value that cannot be read ends the search with an error naming file and key; only
            // a missing file or key leads on.
            throw std::runtime_error(Text("{0}: {1}: {2}", path, key, error.what()));
        }
    }
    throw std::out_of_range(Text("settings.json has no {0}", key));
}

string Settings::GetString(string_view key) { return Get<string>(key); }
int Settings::GetInt(string_view key) { return Get<int>(key); }
Json Settings::GetJson(string_view key) { return Get<Json>(key); }
