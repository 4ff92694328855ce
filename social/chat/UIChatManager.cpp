#include "social/chat/UIChatManager.h"

#include "core/Above.h"
#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "engine/draw/glyphs.h"
#include "records/guild/MyGuild.h"
#include "records/profile/UserData.h"
#include "services/Service.h"
#include "social/Operators.h"
#include "social/chat/ChatBar.h"
#include "social/chat/EventLines.h"
#include "social/chat/UIChatPopup.h"
#include "social/chat/UIJoinChannelManager.h"
#include "social/chat/UIReportManager.h"

COMPONENT(UIChatManager);

void UIChatManager::Created() { ChatUI = this; }

void UIChatManager::Started() {
    _bar = Object::FindAny<ChatBar>(true);
    _chatPopup = Make<UIChatPopup>(&UI->Root());
    _chatPopup->SendButton->click += {this, &UIChatManager::SendChatMessage};
    _chatPopup->ChatInput->submit += {this, &UIChatManager::SendChatMessage};
    _chatPopup->JoinChannelButton->click += {this, &UIChatManager::OnClickJoinChannel};
    _chatPopup->_chatDropdownType->changed += {this, &UIChatManager::SetChatSendType};
    SetToggleEvent();

    ChatClient = Chat::Connect(*this, Text("{0}|{1}", UserData->FlagNum, UserData->FlagMarkNum));
    Above::ChatContents += {this, &UIChatManager::ChatContents};
    MyGuild->OnChange += {this, &UIChatManager::FollowGuild};
    Service::OnGuildApplicant += {this, [this] { ShowGuildAlarm("새 길드 가입 요청이 왔습니다."); }};
    Service::OnGuildApproved += {this, [this] { ShowGuildAlarm("길드 가입 요청이 승인됐습니다."); }};
    FollowGuild();
    CoSendSystemMessage();
}

void UIChatManager::SetToggleEvent() {
    _chatPopup->_toggleButton->HandleToggle(0);
    _chatPopup->_toggleButton->ToggleOnAction += {this, [this](int index, Button&) {
        auto menu = EnumMenuType(index);
        _chatPopup->LoadLargeData(menu, true);
        if (menu == EnumMenuType::Guild) WriteTo(guild);
        if (menu == EnumMenuType::Normal && _nowSendType == guild) WriteTo(world);  // rooms show there too
        SoundManager::instance->PlaySound("UI_MenuChange");
    }};
}

void UIChatManager::SetDropDownType(int type) { _chatPopup->_chatDropdownType->SetValue(type); }

void UIChatManager::SetChatSendType(int type) {
    _nowSendType = _sendTypes.at(type);
    Log(ChatText::Title(_nowSendType) + " 채팅");
    MakeCurrent(_nowSendType);
}

void UIChatManager::WriteTo(string_view group) {
    auto place = std::ranges::find(_sendTypes, group);
    SetDropDownType(place == _sendTypes.end() ? 0 : int(place - _sendTypes.begin()));
}

// What was typed for a channel that has gone was not meant for the world.
void UIChatManager::OfferSendTypes() {
    vector<string> groups{string(world)};
    if (MyGuild->GetGuildItem()) groups.emplace_back(guild);
    for (auto& [group, channel] : ChannelList)
        if (group != world && group != guild) groups.push_back(group);
    if (groups == _sendTypes) return;

    _sendTypes = std::move(groups);
    Dropdown& sendType = *_chatPopup->_chatDropdownType;
    sendType.Close();
    sendType.options.clear();
    for (auto& group : _sendTypes) sendType.options.push_back(ChatText::Title(group));
    if (!std::ranges::count(_sendTypes, _nowSendType)) _chatPopup->ChatInput->text.clear();
    WriteTo(_nowSendType);
}

void UIChatManager::SetMenuChat(EnumMenuType menuType) { _chatPopup->LoadLargeData(menuType, false); }

void UIChatManager::OpenChatPopup() {
    UI->ShowPopupUI<UIChatPopup>();
    CheckGuildChatUI();
}

string UIChatManager::SetSimpleText(bool isNormalChat, string_view nickName, string content) {
    if (!isNormalChat && ChatText::IsSystem(nickName)) content = Text("<#00ff00>공지사항 - {0}</color>", content);
    if (_bar) _bar->Show(isNormalChat, nickName, content);
    return content;
}

// The service itself takes who leaves a guild out of its channel, which is named by the guild's id. Its news of that
// may have been missed.
void UIChatManager::FollowGuild() {
    auto* own = MyGuild->GetGuildItem();
    auto* joined = ChannelList.Find(guild);
    bool isIn = own && joined && joined->key.name == own->inDate;
    if (joined && !isIn) OnLeaveChannel(Chat::ChannelKey(joined->key));
    if (own && !isIn) JoinGuildChannel();
    CheckGuildChatUI();
}

void UIChatManager::JoinGuildChannel() {
    if (ChatClient) ChatClient->JoinGuildChannel();
}

void UIChatManager::LeaveGuildChannel() {
    if (ChatClient) ChatClient->Leave(guild);
}

void UIChatManager::CheckGuildChatUI() {
    bool hasGuild = MyGuild->GetGuildItem();
    _chatPopup->guildTab->SetActive(hasGuild);
    OfferSendTypes();
    if (hasGuild) return;
    if (auto* channel = ChannelList.Find(guild)) channel->messages.clear();
    if (_chatPopup->NowMenu() == EnumMenuType::Guild) _chatPopup->_toggleButton->HandleToggle(0);
}

EnumChatType UIChatManager::GetChatContentType(string_view content) { return EventLines::TypeOf(content); }

void UIChatManager::SendChatMessage() {
    ChatContents(_nowSendType == guild ? EnumChatType::GuildChat : EnumChatType::Normal, 0, 0);
    _chatPopup->ChatInput->text.clear();
    _chatPopup->ChatInput->Focus();
}

// Nobody would see a line of emoji alone: what no font has is left out.
static bool LooksEmpty(string_view text) {
    return !Any(Characters(text), [](char32_t character) {
        return character != U' ' && Glyphs::AdvanceOf(TextStyle::Font::sans, character) > 0;
    });
}

void UIChatManager::ChatContents(EnumChatType enumChatType, int contentNumber, int subContentNumber) {
    if (!ChatClient) return;
    if (enumChatType == EnumChatType::Normal || enumChatType == EnumChatType::GuildChat) {
        MakeCurrent(enumChatType == EnumChatType::GuildChat ? guild : _nowSendType);
        auto* channel = ChannelList.Find(CurrentChannelName);
        string_view text = _chatPopup->ChatInput->text;
        if (!channel || LooksEmpty(text)) return;
        if (GetChatContentType(text) != EnumChatType::Normal) Refuse("보낼 수 없는 내용입니다.");
        else ChatClient->Send(channel->key, text);
    } else if (EventLines::HasNumbers(enumChatType) && !PrevChatBan && !IsOperator(Service::Nickname()) &&
               ChannelList.Contains(world)) {
        _systemMessageQueue.push_back(EventLines::Write(enumChatType, contentNumber, subContentNumber));
    }
}

Routine UIChatManager::CoSendSystemMessage() {
    for (;; co_await RealSeconds(5)) {
        if (PrevChatBan) _systemMessageQueue.clear();
        auto* channel = ChannelList.Find(world);
        if (!channel || _systemMessageQueue.empty()) continue;
        ChatClient->Send(channel->key, _systemMessageQueue.front());
        _systemMessageQueue.pop_front();
    }
}

void UIChatManager::OnReportButton(uint64_t index, string_view tag) {
    auto popup = UI->ShowPopupNewUI<UIReportManager>();
    popup->SetData(index, tag, ChatClient->ReportReasons(), {this, &UIChatManager::SendReportChat});
    for (auto& [group, channel] : ChannelList)
        for (auto& message : channel.messages)
            if (message->index == index && message->tag == tag) popup->Quote(*message);
}

void UIChatManager::SendReportChat(uint64_t index, const string& tag, const string& reason) {
    ChatClient->Report(index, tag, reason);
}

void UIChatManager::OnClickJoinChannel() {
    UI->ShowPopupNewUI<UIJoinChannelManager>()->SetData({this, &UIChatManager::SendCreatePrivateChannel},
                                                        {this, &UIChatManager::SendJoinChannel});
}

void UIChatManager::SendCreatePrivateChannel(const Chat::ChannelKey& key, uint32_t maxCount, const string& password) {
    ChatClient->CreatePrivateChannel(key, maxCount, password);
}

void UIChatManager::SendJoinChannel(const Chat::ChannelKey& key, const string& password) {
    if (key.number == 0 && password.empty()) ChatClient->JoinOpenChannel(key.group, key.name);
    else ChatClient->JoinPrivateChannel(key, password);
}
