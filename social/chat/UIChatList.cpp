#include "social/chat/UIChatList.h"

#include "core/defs/Display.h"
#include "core/ui/widgets/Emblem.h"
#include "social/Operators.h"
#include "social/chat/EventLines.h"
#include "social/chat/UIChatManager.h"
#include "social/rank/Appearance.h"

COMPONENT(UIChatList);

using ChatText::Literal;

constexpr int timeSize = 30;

static Color NameColor(bool is_my) { return is_my ? Green : Define::UI_CHAT_OTHERNAME; }

static string Notice(string_view heading, const string& text) {
    return Text("<#00FF00>{0} - {1}</color>", heading, Literal(text));
}

// The operators may have put a text of theirs in the place of an event line.
static string SystemText(const Chat::Message& line) {
    if (UIChatManager::GetChatContentType(line.text) == EnumChatType::Normal) return Literal(line.text);
    return EventLines::Sentence(line.gamerName, line.text, "진급");
}

void UIChatList::SetData(EnumChatType enumChatType, const Chat::Message& messageInfo, bool is_my) {
    const string& sender = messageInfo.gamerName;
    if (ChatText::IsSystem(sender)) SetSystemLine(Notice("공지사항", messageInfo.text));
    else if (enumChatType == EnumChatType::GuildChat) SetGuildData(messageInfo, is_my);
    else if (enumChatType != EnumChatType::Normal) SetSystemLine(SystemText(messageInfo));
    else if (IsOperator(sender)) SetSystemLine(Notice(sender, messageInfo.text));
    else SetPlayerLine(messageInfo, ChatText::Sender(messageInfo, timeSize), NameColor(is_my));
}

string UIChatList::SetViewData(EnumChatType enumChatType, const Chat::Message& line, bool is_my) {
    if (enumChatType != EnumChatType::Normal) {
        SetSystemLine(SystemText(line));
        return _systemMessage->text;
    }
    SetPlayerLine(line, Literal(line.gamerName), NameColor(is_my));
    return line.text;
}

void UIChatList::SetGuildData(const Chat::Message& messageInfo, bool is_my) {
    SetPlayerLine(messageInfo, ChatText::Sender(messageInfo, timeSize), Define::BPartnerAbilColor,
                  is_my ? Color::Hex(0x0000FF) : White);
}

void UIChatList::SetPlayerLine(const Chat::Message& message, string_view name, Color nameColor, Color textColor) {
    ObjectControl(EnumChatType::Normal);
    Index = message.index;
    Tag = message.tag;
    auto his = Appearance::Of("0|" + message.avatar);  // flag and mark, without a level
    _emblem->Show(his.flag, his.mark);
    Name->text = name;
    Name->color = nameColor;
    Message->color = textColor;
    SetMessage(message.text);
}

void UIChatList::SetSystemLine(string_view text) {
    ObjectControl(EnumChatType::Alarm);
    Index = 0;
    Tag.clear();
    _systemMessage->text = text;
}

void UIChatList::ObjectControl(EnumChatType chatType) {
    bool isNormal = chatType == EnumChatType::Normal;
    _ground->box.axes[Box::Down].size = Box::Length::Units(isNormal ? 110 : 70);
    _normalTextObj->SetActive(isNormal);
    _systemTextObj->SetActive(!isNormal);
}

void UIChatList::OnReportButton() {
    if (Index != 0 && !Tag.empty()) ChatUI->OnReportButton(Index, Tag);
}
