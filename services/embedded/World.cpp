#include "services/embedded/World.h"

Embedded::World::World(const string& folder)
    : folder(folder),
      terms(Files::Read(folder + "/terms.txt").value_or("")),
      privacy(Files::Read(folder + "/privacy.txt").value_or("")) {
    ReadJsonFile(folder + "/rules.json", rules);
    ReadJsonFile(folder + "/seasons.json", seasons);
    if (seasons.days < 1) throw std::runtime_error(folder + "/seasons.json: days: a season lasts at least one");
    ReadJsonFile(folder + "/leaderboards.json", leaderboards);
    ReadJsonFile(folder + "/welcome-mail.json", welcomeMail);
    ReadJsonFile(folder + "/coupons.json", coupons);
}

void Embedded::RefuseUnread(const Json& from, const Json& read) {
    if (from.IsRecord() && read.IsRecord())
        for (auto& [name, value] : from.Members()) {
            if (!read.Has(name)) throw std::invalid_argument(Text("'{0}' is unknown", name));
            ReadPart(string_view(name), [&] { RefuseUnread(value, read[name]); });
        }
    if (from.IsList() && read.IsList())
        for (size_t i = 0; i < from.size(); ++i) ReadPart(i, [&] { RefuseUnread(from[i], read[i]); });
}
