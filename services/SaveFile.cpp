/*
 * Keeps a record of values in memory and in one JSON file. The constructor loads it, Set changes
 * only memory, and Save writes the whole record. Without a device folder the path stays empty and
 * nothing reaches the disk.
 */
#include "services/SaveFile.h"

#include <filesystem>

// No name can lead out of the folder, and no two share a file, also where the file system ignores letter case.
static string Encoded(string_view name) {
    // The underscore keeps an empty name from giving an empty path part; "Ab" becomes "_%41b".
    string encoded = "_";
    for (char c : name)
        encoded += (c >= 'a' && c <= 'z') || (c >= '0' && c <= '9') ? string(1, c) : Text("%{0:02X}", uint8_t(c));
    return encoded;
}

SaveFile::SaveFile(string_view nickname, string_view name) {
    if (Device::folder.empty()) return;
    _path = Text("{0}/saves/{1}/{2}.json", Device::folder, Encoded(nickname), Encoded(name));
    // If the look-up itself fails, the file counts as missing.
    std::error_code ignored;
    if (!std::filesystem::exists(_path, ignored)) return;
    try {
        auto text = Files::Read(_path);
        if (!text) throw std::runtime_error("it cannot be opened");
        Json kept = Json::Parse(*text);
        if (!kept.IsRecord()) throw std::runtime_error("it holds no record");
        _values = kept;
        _exists = true;
    } catch (const std::exception& error) {
        SetAside(Text("{0} is unreadable: {1}", _path, error.what()));
    }
}

void SaveFile::SetAside(string_view fault) {
    std::error_code ignored;
    string aside = _path + ".unreadable";
    // Files set aside earlier are kept: the next gets .unreadable2, then .unreadable3.
    for (int n = 2; std::filesystem::exists(aside, ignored); ++n) aside = Text("{0}.unreadable{1}", _path, n);
    std::filesystem::rename(_path, aside, ignored);
    LogError(Text("{0}; the file is set aside", fault));
    _values = Json::Record();
    _exists = false;
}

void SaveFile::Save() {
    if (!_path.empty()) Files::Write(_path, _values.Text());
    _exists = true;
}
