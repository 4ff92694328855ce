#include "social/chat/ChatBar.h"

#include "social/chat/UIChatManager.h"

COMPONENT(ChatBar);

// To one line: a second one could be made to look like somebody else's.
static void Shorten(Label& line, float room) {
    if (line.Wants(INFINITY).x <= room) return;
    string whole = line.text, fitting;
    for (string_view rest = whole; !rest.empty(); fitting = line.text) {
        TakeCharacter(rest);
        line.text = whole.substr(0, whole.size() - rest.size()) + "…";
        if (line.Wants(INFINITY).x > room) break;
    }
    line.text = fitting;
}

void ChatBar::Show(bool isNormalChat, string_view nickName, string_view content) {
    constexpr float leastWidth = 560, margins = 88;
    _nicknameText->SetActive(isNormalChat);
    _contentText->SetActive(isNormalChat);
    _systemText->SetActive(!isNormalChat);
    _nicknameText->text = nickName;
    (isNormalChat ? _contentText : _systemText)->text = content;
    if (isNormalChat) Shorten(*_contentText, std::max(Area().width, leastWidth) - margins);
}

void ChatBar::OpenChatPopup() { ChatUI->OpenChatPopup(); }
