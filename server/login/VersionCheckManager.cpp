#include "server/login/VersionCheckManager.h"

#include <charconv>

#include "services/Phone.h"
#include "services/Service.h"

COMPONENT(VersionCheckManager);

std::optional<string> VersionCheckManager::LatestVersion() {
    Reply reply = Service::LatestVersion().Blocking();
    if (reply.IsSuccess()) return reply.body["version"].Text();
    return reply.Says("OS") ? std::optional<string>("") : std::nullopt;
}

static uint64_t PartOf(const vector<string_view>& parts, size_t index) {
    string_view part = index < parts.size() ? parts[index] : "";
    uint64_t number = 0;
    return std::from_chars(part.begin(), part.end(), number).ptr == part.end() ? number : 0;
}

int VersionCheckManager::CompareVersions(string_view a, string_view b) {
    auto left = Split(a, '.'), right = Split(b, '.');
    for (size_t i = 0; i < std::max(left.size(), right.size()); ++i)
        if (PartOf(left, i) != PartOf(right, i)) return PartOf(left, i) > PartOf(right, i) ? 1 : -1;
    return 0;
}

void VersionCheckManager::Open(bool mayClose) {
    closeButton->SetActive(mayClose);
    SetActive(true);
}

void VersionCheckManager::OpenApplication() { AppUpdate::OpenStorePage(); }
