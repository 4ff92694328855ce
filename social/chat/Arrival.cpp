// What the chat service tells, and where it is shown.
#include "core/PlayerOptionManager.h"
#include "core/ui/AlarmManager.h"
#include "core/util/TimeText.h"
#include "services/Service.h"
#include "social/Operators.h"
#include "social/chat/UIChatList.h"
#include "social/chat/UIChatManager.h"
#include "social/chat/UIChatPopup.h"

using ChatText::Literal;

constexpr int timeSize = 26;  // on the bar

static bool IsOwn(const Chat::Message& message) { return message.gamerName == Service::Nickname(); }

static MessageInfo Keep(ChannelInfo& channel, const Chat::Message& message) {
    channel.messages.push_back(std::make_shared<Chat::Message>(message));
    if (channel.messages.size() >= ChannelView::NumberCount) channel.messages.pop_front();
    return channel.messages.back();
}

ChannelView& UIChatManager::View() const { return *_chatPopup->channelView; }

void UIChatManager::OnJoinChannel(const Chat::Channel& channel) {
    const string& group = channel.key.group;
    if (ChannelList.Contains(group)) return;
    ChannelInfo& joined = ChannelList[group] = {channel.key, channel.capacity, channel.players};
    for (auto& message : channel.messages) Keep(joined, message);
    View().ShowChannels(ChannelList);
    OfferSendTypes();
    if (group == guild) CreateGuildChannelChat(group);
    if (group == guild || group == world) MakeCurrent(_nowSendType);
    else WriteTo(group);  // he has just asked for it
}

void UIChatManager::MakeCurrent(string_view group) {
    CurrentChannelName = group;
    View().ShowPlayers(ChannelList.Find(group));
}

void UIChatManager::CreateGuildChannelChat(string_view channelName) {
    auto* channel = ChannelList.Find(channelName);
    if (!channel) return;
    View().ClearRows();
    View().ShowPlayers(channel);
    if (channelName != guild) return;
    for (auto& message : channel->messages) {
        _chatPopup->Remove(*message);  // it may have been shown before
        ShowGuildMessage(message);
    }
}

void UIChatManager::OnChannelSelected(string_view channelName) {
    auto* channel = ChannelList.Find(channelName);
    if (!channel) return;
    Log("채팅 채널 선택 " + channel->key.name);
    CreateGuildChannelChat(channelName);
    SetMenuChat(EnumMenuType::Total);
    WriteTo(channelName);
    MakeCurrent(channelName);
}

void UIChatManager::OnLeaveChannel(const Chat::ChannelKey& key) {
    if (!ChannelList.Remove(key.group)) return;
    View().ShowChannels(ChannelList);
    OfferSendTypes();
    if (key.group != CurrentChannelName) return;
    if (ChannelList.empty()) View().ClearRows();
    MakeCurrent(_nowSendType);
}

void UIChatManager::OnJoinChannelPlayer(const Chat::ChannelKey& key, const string& gamerName, const string& avatar) {
    auto* channel = ChannelList.Find(key.group);
    if (!channel) return;
    channel->players[gamerName] = avatar;
    if (key.group == CurrentChannelName) View().ShowPlayers(channel);
}

void UIChatManager::OnLeaveChannelPlayer(const Chat::ChannelKey& key, const string& gamerName, const string&) {
    auto* channel = ChannelList.Find(key.group);
    if (channel && channel->players.Remove(gamerName) && key.group == CurrentChannelName) View().ShowPlayers(channel);
}

void UIChatManager::OnChatMessage(const Chat::Message& message) {
    auto* channel = ChannelList.Find(message.channel.group);
    if (!channel) return;
    if (message.channel.group == guild) ShowGuildMessage(Keep(*channel, message));
    else ShowWorldMessage(Keep(*channel, message));
}

void UIChatManager::ShowGuildMessage(const MessageInfo& message) {
    if (IsOwn(*message)) PrevChatBan = false;
    ChatItem item;
    SetSimpleText(true, ChatText::Sender(*message, timeSize), item.SetData(EnumChatType::GuildChat, message));
    _chatPopup->AddChatList(EnumMenuType::Guild, item);
}

void UIChatManager::ShowWorldMessage(const MessageInfo& message) {
    ChatItem item;
    string text = item.SetData(GetChatContentType(message->text), message);
    if (item._enumChatType != EnumChatType::Normal) return ShowEventLine(item, text);

    const string& sender = message->gamerName;
    bool isOwn = IsOwn(*message), isSystem = isOwn ? IsOperator(sender) : ChatText::IsSystem(sender);
    if (isOwn) PrevChatBan = false;
    text = isSystem ? SetSimpleText(false, sender, Literal(text))
                    : SetSimpleText(true, ChatText::Sender(*message, timeSize), text);
    _chatPopup->AddChatList(isSystem ? EnumMenuType::System : EnumMenuType::Normal, item);
    if (isSystem && !isOwn) AlarmManager::instance->ShowNotice(text);
}

void UIChatManager::ShowEventLine(const ChatItem& item, const string& sentence) {
    constexpr size_t mostWaiting = 10;
    bool hasSentence = !sentence.empty() && item._enumChatType != EnumChatType::GetSSSSEquipment;
    if (!hasSentence || !PlayerOptionManager::instance->GetGetItemAlarmOption()) return;
    SetSimpleText(false, "", sentence);
    _chatPopup->AddChatList(EnumMenuType::System, item);
    if (IsOwn(*item._messageInfo)) return;
    _eventToasts.push_back(sentence);
    if (_eventToasts.size() > mostWaiting) _eventToasts.pop_front();
    if (!_toasting.IsRunning()) _toasting = ShowEventToasts();
}

// They wait here, not among the notices: a flood of them would keep the operators' back for ever.
Routine UIChatManager::ShowEventToasts() {
    constexpr double toastSeconds = 8.5;
    for (; !_eventToasts.empty(); co_await RealSeconds(toastSeconds)) {
        AlarmManager::instance->ShowNotice(_eventToasts.front());
        _eventToasts.pop_front();
    }
}

void UIChatManager::ShowGuildAlarm(string_view text) {
    ChatItem item;
    auto line = std::make_shared<Chat::Message>(Chat::Message{.text = string(text)});
    SetSimpleText(false, "", item.SetData(EnumChatType::GuildAlarm, line));
    _chatPopup->AddChatList(EnumMenuType::System, item);
}

void UIChatManager::OnWhisperMessage(const Chat::Message& whisper) {
    auto* channel = ChannelList.Find(CurrentChannelName);
    if (!channel) return;
    Chat::Message line = whisper;
    line.channel = channel->key;
    line.text = "[귓속말] " + whisper.text;
    Keep(*channel, line);
    View().AddRow().SetViewData(GetChatContentType(line.text), line, IsOwn(line));
}

// A whisper names no channel: it is kept by the one that was current.
ChannelInfo* UIChatManager::ChannelOf(const Chat::Message& message) {
    for (auto& [group, channel] : ChannelList)
        if (Any(channel.messages, [&](auto& kept) { return kept->IsSame(message); })) return &channel;
    return nullptr;
}

void UIChatManager::OnHideMessage(const Chat::Message& message) {
    if (UIChatList* row = View().FindRow(message)) row->SetMessage(message.text);
    if (auto* channel = ChannelOf(message))
        for (auto& kept : channel->messages)
            if (kept->IsSame(message)) kept->text = message.text;
}

void UIChatManager::OnDeleteMessage(const Chat::Message& message) {
    Log("채팅 삭제");
    View().RemoveRow(message);
    if (auto* channel = ChannelOf(message))
        std::erase_if(channel->messages, [&](auto& kept) { return kept->IsSame(message); });
    _chatPopup->Remove(message);
}

Chat::Message UIChatManager::KeepSystemLine(string_view text) {
    Chat::Message line{{}, "SYSTEM", "Girl_5", string(text), Util::LocalNow().ToString()};
    if (auto* channel = ChannelList.Find(CurrentChannelName)) {
        line.channel = channel->key;
        Keep(*channel, line);
    }
    return line;
}

void UIChatManager::OnSuccess(Chat::Success) {
    View().AddRow().SetViewData(EnumChatType::Alarm, KeepSystemLine("신고 처리가 완료되었습니다."), false);
}

// Why nobody was let into a channel. Other errors are only kept.
static const Map<Chat::ErrorKind, string_view> refusals = {
    {Chat::ErrorKind::WrongPassword, "비밀번호가 올바르지 않습니다."},
    {Chat::ErrorKind::ChannelNotFound, "존재하지 않는 채널입니다."},
    {Chat::ErrorKind::ChannelFull, "채널 정원이 가득 찼습니다."},
    {Chat::ErrorKind::ChannelExists, "이미 존재하는 채널입니다."},
};

void UIChatManager::OnError(const Chat::Error& error) {
    string line(ToText(error.kind));
    if (error.kind == Chat::ErrorKind::ChatBan) {
        if (error.secondsLeft == 0) return;
        string end = Util::LocalNow().AddSeconds(double(error.secondsLeft)).ToString();
        line += Text(" : {0} 까지", end);
        Announce(Text("채팅이 {0}까지 금지됐습니다.", end), AnnounceType::Warning);
        PrevChatBan = true;
    } else if (auto& key = error.channel) {
        line += Text(" : {0} / {1} / {2}", key->group, key->name, std::to_string(key->number));
    }
    KeepSystemLine(line);
    Refuse(refusals.Get(error.kind));
}
