#pragma once
#include "social/chat/ChatBar.layout.h"

// The chat's last line on the battle screen: a sender and his text, or the system's.
class ChatBar : public layout::ChatBar {
public:
    void Show(bool isNormalChat, string_view nickName, string_view content);
    void OpenChatPopup();
};
