/*
 * Keeps the held copy of the player's guild in step with the service. Two service events,
 * subscribed in the constructor, lead to Reload: an approval only while no guild is held and no
 * earlier request runs, a change whatever is held. Reload hands its result to SetGuildItem, which
 * stores it and tells the listeners.
 */
#include "records/guild/MyGuild.h"

#include "core/Above.h"
#include "core/ui/AlarmManager.h"
#include "server/Fault.h"
#include "services/Guilds.h"
#include "services/Service.h"

namespace BackendData::Guild {

MyGuild::MyGuild() {
    Service::OnGuildApproved += {this, &MyGuild::GetMyGuildItem};
    Service::OnGuildChanged += {this, &MyGuild::HearNews};
}

bool MyGuild::IsMaster() const { return _guildItem && _guildItem->masterInDate == Service::PlayerId(); }

bool MyGuild::IsViceMaster() const {
    return _guildItem && Any(_guildItem->viceMasterList, [](auto& vice) { return vice.inDate == Service::PlayerId(); });
}

void MyGuild::SetGuildItem(std::optional<GuildItem> item) {
    if (!item && !_guildItem) return;
    _guildItem = std::move(item);
    OnChange();
    Above::Grown(!_guildItem);  // only the loss is announced
}

void MyGuild::SetSkills(Map<int, int> skillList) {
    if (!_guildItem) return;
    _guildItem->skillList = std::move(skillList);
    OnChange();
    Above::Grown(true);
}

void MyGuild::GetMyGuildItem() {
    if (!_guildItem && !_asking.IsRunning()) _asking = Reload();
}

Routine MyGuild::HearNews() {
    if (co_await Reload()) OnNews();
}

Later<bool> MyGuild::Reload() {
    constexpr int inNoGuild = 412;
    Reply reply = co_await Service::MyGuild();
    std::optional<GuildItem> item;
    // Status 412 is an answer too: item stays empty and the held guild is dropped below. With
    // another status the body must parse, or the held guild stays as it was.
    if (reply.status != inNoGuild) {
        if (string fault = FaultOf(reply, [&] { item.emplace().SetData(reply.body["guild"]); }); !fault.empty()) {
            Log("MyGuild: " + fault);
            co_return false;
        }
    }
    // Worked out before SetGuildItem, which overwrites the old guild this compares with.
    bool isOut = _guildItem && !item;  // by others: his own leaving is known at once
    SetGuildItem(std::move(item));
    if (isOut) Announce("길드에서 나오게 되었습니다.", AnnounceType::Warning);
    co_return true;
}

}
