#include "social/chat/UIChatManager.h"

#include "core/Above.h"
#include "core/ui/AlarmManager.h"
#include "records/guild/MyGuild.h"
#include "records/profile/UserData.h"
#include "services/Service.h"
#include "social/Operators.h"
#include "social/chat/EventLines.h"

COMPONENT(UIChatManager);

void UIChatManager::Created() { current = this; }

void UIChatManager::Started() {
    ChatClient = Chat::Connect(*this, Text("{0}|{1}", UserData->FlagNum, UserData->FlagMarkNum));
    Above::ChatContents += {this, &UIChatManager::ChatContents};
    MyGuild->OnChange += {this, &UIChatManager::FollowGuild};
    Service::OnGuildApplicant += {this, [this] { AddAlarm("새 길드 가입 요청이 왔습니다."); }};
    Service::OnGuildApproved += {this, [this] { AddAlarm("길드 가입 요청이 승인됐습니다."); }};
    FollowGuild();
    CoSendSystemMessage();
}

// The service itself takes who leaves a guild out of its channel, which is named by the guild's id.
void UIChatManager::FollowGuild() {
    auto* own = MyGuild->GetGuildItem();
    if (!own) log.ForgetGuild();
    else if (ChannelList.Get(guild).name != own->inDate) ChatClient->JoinGuildChannel();
    OnChannelsChange();
}

vector<string> UIChatManager::SendGroups() const {
    vector<string> groups{string(world)};
    if (MyGuild->GetGuildItem()) groups.emplace_back(guild);
    for (auto& [group, key] : ChannelList)
        if (group != world && group != guild) groups.push_back(group);
    return groups;
}

bool UIChatManager::SendChatMessage(string_view group, string_view text) {
    auto refuse = [](string_view why) {
        Announce(why, AnnounceType::Warning);
        return false;
    };
    text = Trim(text);
    if (text.empty()) return false;
    if (EventLines::GetChatContentType(text) != EnumChatType::Normal) return refuse("보낼 수 없는 내용입니다.");
    auto* channel = ChannelList.Find(group);
    if (!channel) {
        if (group == guild) FollowGuild();
        return refuse("채널에 연결되어 있지 않습니다.");
    }
    ChatClient->Send(*channel, text);
    return true;
}

void UIChatManager::ChatContents(EnumChatType type, int contentNumber, int subContentNumber) {
    string line = EventLines::Write(type, contentNumber, subContentNumber);
    if (!line.empty() && !PrevChatBan && !IsOperator(Service::Nickname())) _systemMessageQueue.push_back(line);
}

Routine UIChatManager::CoSendSystemMessage() {
    for (;; co_await RealSeconds(5)) {
        auto* channel = ChannelList.Find(world);
        if (!channel || _systemMessageQueue.empty()) continue;
        ChatClient->Send(*channel, _systemMessageQueue.front());
        _systemMessageQueue.pop_front();
    }
}
