#pragma once
#include "records/guild/GuildItem.h"

namespace BackendData::Guild {

// The player's own guild. It lives on the service: this is what was last heard of it, and is never saved.
class MyGuild : public Owner {
public:
    static inline Event<> OnChange;      // he has joined or left, or the guild was read anew
    static inline Event<> OnRaidScored;  // raised by the raid, when the service has its score
    static inline Event<> OnNews;        // others have changed who is in the guild; it has been read anew

    MyGuild();
    const GuildItem* GetGuildItem() const { return _guildItem ? &*_guildItem : nullptr; }
    bool IsMaster() const;
    bool IsViceMaster() const;

    void SetGuildItem(std::optional<GuildItem> item);  // the lord's stats follow
    void SetSkills(Map<int, int> skillList);
    void GetMyGuildItem();  // asks the service, unless a guild is held
    Later<bool> Reload();   // false: there was no answer, and what is held stays
    Routine HearNews();     // the service's, and after a pause: it may have kept none so long

private:
    std::optional<GuildItem> _guildItem;
    Later<bool> _asking;
};

}
inline Ref<BackendData::Guild::MyGuild> MyGuild;
