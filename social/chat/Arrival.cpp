// What the chat service tells, and where it is shown.
#include "core/PlayerOptionManager.h"
#include "core/ui/AlarmManager.h"
#include "services/Service.h"
#include "social/Operators.h"
#include "social/chat/EventLines.h"
#include "social/chat/UIChatManager.h"

void UIChatManager::OnJoinChannel(const Chat::Channel& channel) {
    const string& group = channel.key.group;
    ChannelList[group] = channel.key;
    if (group == guild) {
        log.ForgetGuild();
        for (auto& message : channel.messages) log.AddChatList({ChatItem::Guild, message});
    } else if (group != world) {
        AddAlarm(Text("#{0} 채널에 입장했습니다.", group));
    }
    OnChannelsChange();
}

void UIChatManager::OnLeaveChannel(const Chat::ChannelKey& key) {
    ChannelList.Remove(key.group);
    OnChannelsChange();
}

void UIChatManager::OnChatMessage(const Chat::Message& message) {
    const string& group = message.channel.group;
    if (!ChannelList.Contains(group)) return;
    if (message.gamerName == Service::Nickname()) PrevChatBan = false;
    if (group == world) OnWorldMessage(message);
    else log.AddChatList({group == guild ? ChatItem::Guild : ChatItem::Channel, message});
}

void UIChatManager::OnWorldMessage(const Chat::Message& message) {
    bool isSystem = Lower(message.gamerName) == "system";
    if (isSystem) AlarmManager::instance->ShowNotice(Text("<#00ff00>공지사항 - {0}</color>", message.text));
    if (isSystem || IsOperator(message.gamerName)) log.AddChatList({ChatItem::Notice, message});
    else if (EventLines::GetChatContentType(message.text) != EnumChatType::Normal) OnEventLine(message);
    else log.AddChatList({ChatItem::World, message});
}

void UIChatManager::OnEventLine(const Chat::Message& message) {
    string sentence = EventLines::Sentence(message.gamerName, message.text, "승급");
    if (sentence.empty() || !PlayerOptionManager::instance->GetGetItemAlarmOption()) return;
    log.AddChatList({ChatItem::Deed, message});

    // Toasts wait their turn: a flood of these would keep the operators' notices back for ever.
    constexpr double toastSeconds = 8.5;
    if (message.gamerName == Service::Nickname() || Time::realNow < _nextEventToast) return;
    _nextEventToast = Time::realNow + toastSeconds;
    AlarmManager::instance->ShowNotice(sentence);
}

void UIChatManager::AddAlarm(string_view text) {
    ChatItem item{ChatItem::Alarm, {}};
    item._messageInfo.text = text;
    log.AddChatList(item);
}

void UIChatManager::OnSuccess(Chat::Success) {
    constexpr string_view confirmation = "신고 처리가 완료되었습니다.";
    AddAlarm(confirmation);
    Announce(confirmation);
}

static string Explain(const Chat::Error& error) {
    switch (error.kind) {
        using enum Chat::ErrorKind;
        case ChatBan:
            return Text("채팅이 {0}까지 금지됐습니다.",
                        Clock::KoreaNow().AddSeconds(double(error.secondsLeft)).ToString());
        case InvalidMessage: return "보낼 수 없는 내용입니다.";
        case InvalidChannel: return "사용할 수 없는 채널입니다.";
        case ChannelNotFound: return "채널을 찾을 수 없습니다.";
        case ChannelExists: return "이미 있는 채널입니다.";
        case ChannelFull: return "채널의 인원이 가득 찼습니다.";
        case WrongPassword: return "비밀번호가 맞지 않습니다.";
        case NotInGuild: return "길드에 가입되어 있지 않습니다.";
        case MessageNotFound: return "메시지를 찾을 수 없습니다.";
        default: return "채팅 서버에 연결하지 못했습니다.";
    }
}

void UIChatManager::OnError(const Chat::Error& error) {
    Announce(Explain(error), AnnounceType::Warning);
    if (error.kind != Chat::ErrorKind::ChatBan) return;
    PrevChatBan = true;
    _systemMessageQueue.clear();
}
