#pragma once
#include "core/defs/Kinds.h"
#include "social/chat/ChatItem.h"
#include "social/chat/UIChatList.layout.h"

// One row of the chat: a player's line, or the system's.
class UIChatList : public layout::UIChatList {
public:
    void SetData(EnumChatType enumChatType, const Chat::Message& messageInfo, bool is_my);  // in the window's lists
    string SetViewData(EnumChatType enumChatType, const Chat::Message& line, bool is_my);   // in the channel view
    void SetGuildData(const Chat::Message& messageInfo, bool is_my);
    bool IsEqual(uint64_t index, string_view tag) const { return Index == index && Tag == tag; }
    void SetMessage(string_view message) { Message->text = message; }
    void OnReportButton();

private:
    void ObjectControl(EnumChatType chatType);
    void SetPlayerLine(const Chat::Message& message, string_view name, Color nameColor, Color textColor = White);
    void SetSystemLine(string_view text);

    uint64_t Index = 0;  // with the tag, it names a player's line
    string Tag;
};
