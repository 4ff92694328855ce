#pragma once
#include "core/defs/Kinds.h"
#include "social/chat/ChannelView.h"

class ChatBar;
class UIChatPopup;

// The player in chat, for as long as the stage scene runs. Reached as ChatUI->.
class UIChatManager : public Component, Chat::Listener {
public:
    static constexpr string_view world = "global", guild = "guild";  // channel groups

    Ref<UIChatPopup> _chatPopup;
    Map<string, ChannelInfo> ChannelList;  // by group
    string CurrentChannelName;

    // UIChatManager.cpp
    static EnumChatType GetChatContentType(string_view content);  // by the tag that it begins with; else Normal
    void ChatContents(EnumChatType enumChatType, int contentNumber, int subContentNumber);
    void SendChatMessage();
    void JoinGuildChannel();
    void CheckGuildChatUI();
    void SetDropDownType(int type);  // by its place among the channels that the player can write to
    void SetMenuChat(EnumMenuType menuType);
    string SetSimpleText(bool isNormalChat, string_view nickName, string content);
    void OpenChatPopup();
    void OnReportButton(uint64_t index, string_view tag);

    // Arrival.cpp
    void OnChannelSelected(string_view channelName);

    // Nothing in the game calls these yet.
    Chat::Client* GetChatClient() const { return ChatClient.get(); }
    void MakeMyItemGetChatScroll(int /*itemNumber*/) {}
    void LeaveGuildChannel();

private:
    // UIChatManager.cpp
    void Created() override;
    void Started() override;
    void Update() override { ChatClient->Pump(); }
    void Destroyed() override { ChatClient.reset(); }
    void SetToggleEvent();
    void SetChatSendType(int type);
    void OfferSendTypes();
    void WriteTo(string_view group);
    void FollowGuild();
    void OnClickJoinChannel();
    void SendReportChat(uint64_t index, const string& tag, const string& reason);
    void SendCreatePrivateChannel(const Chat::ChannelKey& key, uint32_t maxCount, const string& password);
    void SendJoinChannel(const Chat::ChannelKey& key, const string& password);
    Routine CoSendSystemMessage();

    // Arrival.cpp
    void OnJoinChannel(const Chat::Channel& channel) override;
    void OnLeaveChannel(const Chat::ChannelKey& key) override;
    void OnJoinChannelPlayer(const Chat::ChannelKey& key, const string& gamerName, const string& avatar) override;
    void OnLeaveChannelPlayer(const Chat::ChannelKey& key, const string& gamerName, const string&) override;
    void OnChatMessage(const Chat::Message& message) override;
    void OnWhisperMessage(const Chat::Message& whisper) override;
    void OnHideMessage(const Chat::Message& message) override;
    void OnDeleteMessage(const Chat::Message& message) override;
    void OnSuccess(Chat::Success) override;
    void OnError(const Chat::Error& error) override;
    void MakeCurrent(string_view group);
    void CreateGuildChannelChat(string_view channelName);
    void ShowGuildMessage(const MessageInfo& message);
    void ShowWorldMessage(const MessageInfo& message);
    void ShowEventLine(const ChatItem& item, const string& sentence);
    void ShowGuildAlarm(string_view text);
    Routine ShowEventToasts();
    Chat::Message KeepSystemLine(string_view text);
    ChannelInfo* ChannelOf(const Chat::Message& message);
    ChannelView& View() const;

    std::unique_ptr<Chat::Client> ChatClient;
    Ref<ChatBar> _bar;
    vector<string> _sendTypes;   // the groups that the dropdown offers
    string _nowSendType{world};  // the one that it names
    std::deque<string> _systemMessageQueue;
    bool PrevChatBan = false;  // until a line of his own comes back
    std::deque<string> _eventToasts;
    Routine _toasting;
};

inline Ref<UIChatManager> ChatUI;
