#include "social/chat/UIReportManager.h"

#include "social/chat/UIChatManager.h"

COMPONENT(UIReportManager);

void UIReportManager::SetData(const Chat::Message& message) {
    _message = message;
    _nameText->text = message.gamerName;
    _messageText->text = message.text;
    for (auto& [key, text] : UIChatManager::current->GetChatClient().ReportReasons()) {
        _reasonKeys.push_back(key);
        _reasonDropdown->options.push_back(text);
    }
}

void UIReportManager::OnClickReport() {
    if (size_t chosen = _reasonDropdown->value; chosen < _reasonKeys.size())
        UIChatManager::current->GetChatClient().Report(_message.index, _message.tag, _reasonKeys[chosen]);
    ClosePopupUI();
}
