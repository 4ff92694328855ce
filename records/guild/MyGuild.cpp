#include "records/guild/MyGuild.h"

#include "core/Above.h"
#include "records/sums/NewbieEventMission.h"
#include "services/Guilds.h"
#include "services/Service.h"

namespace BackendData::Guild {

MyGuild::MyGuild() {
    Above::IsInGuild += {this, [this](bool& isInGuild) { isInGuild = _guildItem.has_value(); }};
    Service::OnGuildApproved += {this, &MyGuild::GetMyGuildItem};
}

void MyGuild::SetGuildItem(std::optional<GuildItem> item) {
    if (!item && !_guildItem) return;
    _guildItem = std::move(item);
    OnChange();
    Above::UpdateAllStat();
    Above::RefreshCombat(!_guildItem);  // only the loss is announced
}

void MyGuild::GetMyGuildItem() {
    if (!_guildItem && !_asking.IsRunning()) _asking = Ask();
}

Routine MyGuild::Ask() {
    Reply reply = co_await Service::MyGuild();
    if (!reply.IsSuccess()) co_return;
    GuildItem item;
    item.SetData(reply.body["guild"]);
    SetGuildItem(std::move(item));
}

}
