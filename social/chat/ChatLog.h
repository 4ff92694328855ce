#pragma once
#include <array>
#include <deque>

#include "services/Chat.h"

ENUM(EnumMenuType, Total, System, Normal, Guild);

// One line of the chat.
struct ChatItem {
    enum Kind { World, Guild, Channel, Whisper, Notice, Deed, Alarm };  // players write the first four
    Kind kind;
    Chat::Message _messageInfo;

    bool IsPlayers() const { return kind < Notice; }
    string Heading() const;  // of a player's line: where he wrote it, and his name
    Color HeadingColor() const;
    void ShowSystemText(Label& label, string_view rankUpVerb) const;
};

// The last lines of each of the window's lists, the newest first.
class ChatLog {
public:
    Event<> OnChange;

    const std::deque<ChatItem>& List(EnumMenuType menu) const { return _lists[size_t(menu)]; }
    void AddChatList(const ChatItem& item);
    void Hide(const Chat::Message& message);  // its text takes the place of what was written
    void Delete(const Chat::Message& message);
    void ForgetGuild();

private:
    void RemoveIf(auto is);
    std::array<std::deque<ChatItem>, 4> _lists;
};
