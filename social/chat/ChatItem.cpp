#include "social/chat/ChatItem.h"

#include "social/chat/EventLines.h"
#include "social/chat/UIChatManager.h"

string ChatItem::SetData(EnumChatType enumChatType, MessageInfo messageInfo) {
    _enumChatType = enumChatType;
    _messageInfo = std::move(messageInfo);
    if (!EventLines::HasNumbers(enumChatType)) return _messageInfo->text;
    return EventLines::Sentence(_messageInfo->gamerName, _messageInfo->text, "승급");
}

// A tag without effect breaks up whatever tag the bracket would begin.
string ChatText::Literal(string text) { return Replace(std::move(text), "<", "<</sprite>"); }

string ChatText::Title(string_view group) {
    return group == UIChatManager::world ? "일반" : group == UIChatManager::guild ? "길드" : string(group);
}

string ChatText::Sender(const Chat::Message& message, int timeSize) {
    const string& group = message.channel.group;
    string sender = Literal(message.gamerName);
    if (group != UIChatManager::world) sender = Text("[{0}] {1}", Literal(Title(group)), sender);
    DateTime sent;
    if (!TryParse(message.time, sent)) return sender;
    return Text("{0} <size={1}>({2})</size>", sender, timeSize, sent.AddHours(Clock::koreaHours).ToString());
}
