#include "social/chat/ChatLog.h"

#include "core/defs/Display.h"
#include "services/Service.h"
#include "social/Operators.h"
#include "social/chat/EventLines.h"

constexpr size_t AllChatLimitCount = 100, LimitCount = 50;

string ChatItem::Heading() const {
    const string& name = _messageInfo.gamerName;
    switch (kind) {
        case Guild: return "[길드] " + name;
        case Whisper: return "[귓속말] " + name;
        case Channel: return Text("[#{0}] {1}", _messageInfo.channel.group, name);
        default: return name;
    }
}

Color ChatItem::HeadingColor() const {
    if (kind == Guild) return Define::BPartnerAbilColor;
    if (kind == Whisper) return Color::Hex(0xE3A8FF);
    return _messageInfo.gamerName == Service::Nickname() ? Color::Hex(0x8FE3A0) : Define::UI_CHAT_OTHERNAME;
}

void ChatItem::ShowSystemText(Label& label, string_view rankUpVerb) const {
    const string &sender = _messageInfo.gamerName, &text = _messageInfo.text;
    label.isRich = kind == Deed;
    label.color = kind == Notice ? Green : kind == Alarm ? Define::UI_CHAT_OTHERNAME : White;
    label.text = kind == Deed     ? EventLines::Sentence(sender, text, rankUpVerb)
                 : kind == Notice ? Text("{0} - {1}", IsOperator(sender) ? sender : "공지사항", text)
                                  : text;
}

void ChatLog::AddChatList(const ChatItem& item) {
    using enum EnumMenuType;
    EnumMenuType own = item.kind == ChatItem::Guild ? Guild : item.IsPlayers() ? Normal : System;
    for (EnumMenuType menu : {Total, own}) {
        auto& list = _lists[size_t(menu)];
        list.push_front(item);
        if (list.size() > (menu == Total ? AllChatLimitCount : LimitCount)) list.pop_back();
    }
    OnChange();
}

static bool Holds(const ChatItem& item, const Chat::Message& message) {
    return item._messageInfo.index == message.index && item._messageInfo.tag == message.tag;
}

void ChatLog::Hide(const Chat::Message& message) {
    for (auto& list : _lists)
        for (ChatItem& item : list) {
            if (!Holds(item, message)) continue;
            item._messageInfo.text = message.text;
            if (item.kind == ChatItem::Deed) item.kind = ChatItem::Alarm;
        }
    OnChange();
}

void ChatLog::RemoveIf(auto is) {
    for (auto& list : _lists) std::erase_if(list, is);
    OnChange();
}

void ChatLog::Delete(const Chat::Message& message) {
    RemoveIf([&](const ChatItem& item) { return Holds(item, message); });
}

void ChatLog::ForgetGuild() {
    RemoveIf([](const ChatItem& item) { return item.kind == ChatItem::Guild; });
}
