#pragma once
#include "services/Chat.h"
#include "social/chat/UIReportManager.layout.h"

// Asks for the reason, and reports a message to the operators.
class UIReportManager : public layout::UIReportManager {
public:
    void SetData(const Chat::Message& message);
    void OnClickReport();

private:
    Chat::Message _message;
    vector<string> _reasonKeys;  // of the dropdown's options
};
