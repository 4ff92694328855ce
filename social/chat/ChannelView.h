#pragma once
#include <deque>

#include "social/chat/ChannelView.layout.h"
#include "social/chat/ChatItem.h"

class UIChatList;

// A joined channel, as the chat keeps it.
struct ChannelInfo {
    Chat::ChannelKey key;
    uint32_t capacity = 0;
    Map<string, string> players;       // the avatar of each gamer name
    std::deque<MessageInfo> messages;  // the oldest first
};

// The foot of the chat window: the joined channels, who is in one of them, and what is said to the player alone.
class ChannelView : public layout::ChannelView {
public:
    static constexpr size_t NumberCount = 200;  // lines that a channel, and this view, never reach

    void ShowChannels(const Map<string, ChannelInfo>& channels);
    void ShowPlayers(const ChannelInfo* channel);  // none: "0 / 0"
    UIChatList& AddRow();
    UIChatList* FindRow(const Chat::Message& message) const;
    void RemoveRow(const Chat::Message& message);
    void ClearRows();

private:
    void MarkShown();

    std::deque<Ref<UIChatList>> _rows;  // the oldest first
    string _shownGroup;
};
