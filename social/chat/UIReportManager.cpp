/*
 * Shows the reasons as dropdown texts and, once one is confirmed, passes its key with the stored
 * index and tag to the callback from SetData.
 */
#include "social/chat/UIReportManager.h"

COMPONENT(UIReportManager);

void UIReportManager::SetData(uint64_t index, string_view tag, const Map<string, string>& reasons, Report onReport) {
    Index = index;
    Tag = tag;
    OnReport = std::move(onReport);
    reportDict = reasons;
    _reasonDropdown->options.clear();
    for (auto& [key, text] : reasons) _reasonDropdown->options.push_back(text);
}

void UIReportManager::Quote(const Chat::Message& message) {
    _nameText->text = message.gamerName;
    _messageText->text = message.text;
}

void UIReportManager::OnClickReport() {
    // The dropdown knows only texts, so the key is found by comparing them; texts must differ to
    // be told apart.
    auto chosen = std::ranges::find_if(
        reportDict, [&](auto& reason) { return reason.second == _reasonDropdown->options.at(_reasonDropdown->value); });
    if (chosen != reportDict.end()) OnReport(Index, Tag, chosen->first);
    ClosePopupUI();
}
