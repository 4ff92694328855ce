#pragma once

// Values under keys, in a file on this device: one folder for each nickname, one file for each name.
// A file that cannot be read is set aside and counts as missing.
class SaveFile {
public:
    SaveFile(string_view nickname, string_view name);

    bool Exists() const { return _exists; }
    bool Has(string_view key) const { return _values.Has(key); }
    // False, and nothing changed, without the key. Throws, naming file and key, when its value is no T.
    template <class T> bool Load(string_view key, T& to) const {
        if (!Has(key)) return false;
        try {
            T value{};
            Read(_values[key], value);
            to = std::move(value);
        } catch (const std::exception& error) {
            throw std::runtime_error(Text("{0}: {1}: {2}", _path, key, error.what()));
        }
        return true;
    }
    template <class T> SaveFile& Set(string_view key, const T& value) {
        _values.Set(key, Write(value));
        return *this;
    }
    void Save();                       // all or nothing; throws
    void SetAside(string_view fault);  // and begins an empty one

private:
    string _path;
    Json _values = Json::Record();
    bool _exists = false;
};
