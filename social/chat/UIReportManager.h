#pragma once
#include "services/Chat.h"
#include "social/chat/UIReportManager.layout.h"

// Asks for the reason why a message is reported to the operators.
class UIReportManager : public layout::UIReportManager {
public:
    using Report = Action<uint64_t /*index*/, string /*tag*/, string /*reason*/>;

    void SetData(uint64_t index, string_view tag, const Map<string, string>& reasons, Report onReport);
    void Quote(const Chat::Message& message);
    void OnClickReport();

private:
    uint64_t Index = 0;
    string Tag;
    Report OnReport;
    Map<string, string> reportDict;  // the text of each key
};
