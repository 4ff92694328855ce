#pragma once
#include "core/defs/Kinds.h"
#include "services/Chat.h"

ENUM(EnumMenuType, Total, System, Normal, Guild);

using MessageInfo = std::shared_ptr<Chat::Message>;  // shared by its channel and the window's lists

// One line of the chat window.
struct ChatItem {
    MessageInfo _messageInfo;
    EnumChatType _enumChatType = EnumChatType::Normal;

    string SetData(EnumChatType enumChatType, MessageInfo messageInfo);  // returns its text for the bar and the toast
};

// How the bar and the rows show what others have written.
namespace ChatText {

string Literal(string text);                                // within a rich text, it shows as it was typed
string Title(string_view group);                            // of a channel
string Sender(const Chat::Message& message, int timeSize);  // with the time of day in Korea
inline bool IsSystem(string_view sender) { return Lower(sender) == "system"; }

}
