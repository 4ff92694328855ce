#include "social/chat/UIChatManager.h"

#include "core/Above.h"
#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/widgets/ToggleButton.h"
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

constexpr int worldOption = 0, guildOption = 1;  // of the dropdown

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
        if (menu == EnumMenuType::Guild) SetDropDownType(guildOption);
        if (menu == EnumMenuType::Normal) SetDropDownType(worldOption);
        SoundManager::instance->PlaySound("UI_MenuChange");
    }};
}

void UIChatManager::SetDropDownType(int type) { _chatPopup->_chatDropdownType->SetValue(type); }

void UIChatManager::SetChatSendType(int type) {
    _nowSendType = type == worldOption ? EnumMenuType::Normal : EnumMenuType::Guild;
    Log(type == worldOption ? "일반 채팅" : "길드 채팅");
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

// The service itself takes who leaves a guild out of its channel, which is named by the guild's id.
void UIChatManager::FollowGuild() {
    auto* own = MyGuild->GetGuildItem();
    auto* joined = ChannelList.Find(guild);
    if (own && (!joined || joined->key.name != own->inDate)) JoinGuildChannel();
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
    Dropdown& sendType = *_chatPopup->_chatDropdownType;
    _chatPopup->guildTab->SetActive(hasGuild);
    if (hasGuild) {
        if (sendType.options.size() == 1) sendType.options.push_back("길드");
        return;
    }
    if (_nowSendType == EnumMenuType::Guild) _chatPopup->ChatInput->text.clear();  // it was not meant for the world
    SetDropDownType(worldOption);
    sendType.Close();
    sendType.options.resize(1);
    if (auto* channel = ChannelList.Find(guild)) channel->messages.clear();
    if (_chatPopup->NowMenu() == EnumMenuType::Guild) _chatPopup->_toggleButton->HandleToggle(0);
}

EnumChatType UIChatManager::GetChatContentType(string_view content) { return EventLines::TypeOf(content); }

void UIChatManager::SendChatMessage() {
    ChatContents(_nowSendType == EnumMenuType::Guild ? EnumChatType::GuildChat : EnumChatType::Normal, 0, 0);
    _chatPopup->ChatInput->text.clear();
    _chatPopup->ChatInput->Focus();
}

void UIChatManager::ChatContents(EnumChatType enumChatType, int contentNumber, int subContentNumber) {
    if (!ChatClient) return;
    CurrentChannelName = enumChatType == EnumChatType::GuildChat ? guild : world;
    auto* channel = ChannelList.Find(CurrentChannelName);
    if (!channel) return;

    if (enumChatType == EnumChatType::Normal || enumChatType == EnumChatType::GuildChat) {
        string_view text = _chatPopup->ChatInput->text;
        if (GetChatContentType(text) != EnumChatType::Normal) Refuse("보낼 수 없는 내용입니다.");
        else if (!text.empty()) ChatClient->Send(channel->key, text);
    } else if (EventLines::HasNumbers(enumChatType) && !PrevChatBan && !IsOperator(Service::Nickname())) {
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

void UIChatManager::SendJoinChannel(const Chat::ChannelKey& key) { ChatClient->JoinOpenChannel(key.group, key.name); }
