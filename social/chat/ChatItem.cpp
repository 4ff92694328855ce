#include "social/chat/ChatItem.h"

#include "social/chat/EventLines.h"

string ChatItem::SetData(EnumChatType enumChatType, MessageInfo messageInfo) {
    _enumChatType = enumChatType;
    _messageInfo = std::move(messageInfo);
    if (!EventLines::HasNumbers(enumChatType)) return _messageInfo->text;
    return EventLines::Sentence(_messageInfo->gamerName, _messageInfo->text, "승급");
}

// A tag without effect breaks up whatever tag the bracket would begin.
string ChatText::Literal(string text) { return Replace(std::move(text), "<", "<</sprite>"); }

string ChatText::Sender(const Chat::Message& message, bool isGuild, int timeSize) {
    string sender = (isGuild ? "[길드] " : "") + Literal(message.gamerName);
    DateTime sent;
    if (!TryParse(message.time, sent)) return sender;
    return Text("{0} <size={1}>({2})</size>", sender, timeSize, sent.AddHours(Clock::koreaHours).ToString());
}
