#pragma once
#include "core/defs/Define.h"
#include "social/chat/ChatLog.h"

// The player in chat, for as long as the stage scene runs. The bar and the window show its log.
class UIChatManager : public Component, Chat::Listener {
public:
    static inline Ref<UIChatManager> current;
    static constexpr string_view world = "global", guild = "guild";  // channel groups

    ChatLog log;
    Event<> OnChannelsChange;

    Chat::Client& GetChatClient() { return *ChatClient; }
    vector<string> SendGroups() const;  // the world, his guild if he has one, and the channels he has joined
    bool SendChatMessage(string_view group, string_view text);  // a refusal is told to the player

private:
    // UIChatManager.cpp
    void Created() override;
    void Started() override;
    void Update() override { ChatClient->Pump(); }
    void Destroyed() override { ChatClient.reset(); }
    void FollowGuild();
    void ChatContents(EnumChatType type, int contentNumber, int subContentNumber);
    Routine CoSendSystemMessage();

    // Arrival.cpp
    void OnJoinChannel(const Chat::Channel& channel) override;
    void OnLeaveChannel(const Chat::ChannelKey& key) override;
    void OnChatMessage(const Chat::Message& message) override;
    void OnWhisperMessage(const Chat::Message& message) override { log.AddChatList({ChatItem::Whisper, message}); }
    void OnHideMessage(const Chat::Message& message) override { log.Hide(message); }
    void OnDeleteMessage(const Chat::Message& message) override { log.Delete(message); }
    void OnSuccess(Chat::Success) override;
    void OnError(const Chat::Error& error) override;
    void OnWorldMessage(const Chat::Message& message);
    void OnEventLine(const Chat::Message& message);
    void AddAlarm(string_view text);

    std::unique_ptr<Chat::Client> ChatClient;
    Map<string, Chat::ChannelKey> ChannelList;  // by group
    std::deque<string> _systemMessageQueue;
    bool PrevChatBan = false;  // until a line of his own comes back
    double _nextEventToast = 0;
};
