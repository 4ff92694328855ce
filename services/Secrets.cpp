/*
 * Makes random secrets, hashes them and keeps them in files of the device folder. Digest and
 * HashPassword both run Argon2id, but only Digest gives the same result for the same input, as a
 * look-up needs; a password hash is checked with IsPassword.
 */
#include "services/Secrets.h"

#include <argon2.h>
#include <unistd.h>

#include <filesystem>

static string Hex(const uint8_t (&bytes)[32]) {
    string hex;
    // High half first: 0x3f gives "3f", so 32 bytes make 64 characters.
    for (uint8_t byte : bytes) hex += {"0123456789abcdef"[byte >> 4], "0123456789abcdef"[byte & 15]};
    return hex;
}

static void Check(int result) {
    if (result != ARGON2_OK) throw std::runtime_error(argon2_error_message(result));
}

string Secrets::New() {
    uint8_t bytes[32];
    if (getentropy(bytes, sizeof bytes) != 0) throw std::runtime_error("the system has no random source");
    return Hex(bytes);
}

string Secrets::Digest(string_view secret) {
    constexpr string_view salt = "look-up digest";
    uint8_t bytes[32];
    Check(argon2id_hash_raw(1, ARGON2_MIN_MEMORY, 1, secret.data(), secret.size(), salt.data(), salt.size(), bytes,
                            sizeof bytes));
    return Hex(bytes);
}

string Secrets::HashPassword(string_view password, bool isCheap) {
    constexpr uint32_t passes = 2, kibibytes = 19 * 1024, hashBytes = 32;
    // A new salt makes equal passwords hash differently. The encoded result carries salt and
    // costs, so IsPassword needs no isCheap.
    string salt = New();
    char hash[256];
    Check(argon2id_hash_encoded(passes, isCheap ? ARGON2_MIN_MEMORY : kibibytes, 1, password.data(), password.size(),
                                salt.data(), salt.size(), hashBytes, hash, sizeof hash));
    return hash;
}

bool Secrets::IsPassword(string_view password, const string& hash) {
    return argon2id_verify(hash.c_str(), password.data(), password.size()) == ARGON2_OK;
}

static string FileOf(string_view name) { return Text("{0}/{1}", Device::folder, name); }

string Secrets::Kept(string_view name) { return Device::folder.empty() ? "" : Files::Read(FileOf(name)).value_or(""); }

void Secrets::Keep(string_view name, string_view secret) {
    if (Device::folder.empty() || secret == Kept(name)) return;
    if (secret.empty()) std::filesystem::remove(FileOf(name));
    else Files::Write(FileOf(name), secret);
}

// Kept answers empty for a missing file and for an unreadable one. The check tells them apart,
// since otherwise a new secret would replace the old.
string Secrets::KeptOrNew(string_view name) {
    // It may be an account's only key.
    if (!Device::folder.empty() && !Files::Read(FileOf(name)) && exists(std::filesystem::symlink_status(FileOf(name))))
        throw std::runtime_error(FileOf(name) + " cannot be read");
    string secret = Kept(name);
    // Without a device folder Keep does nothing, so each call gives another secret.
    if (secret.empty()) Keep(name, secret = New());
    return secret;
}
