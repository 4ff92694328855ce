/*
 * Builds a channel key from the window's inputs and hands it to one of the two callbacks that
 * SetData stored, then closes the window even if the input was refused.
 */
#include "social/chat/UIJoinChannelManager.h"

#include <charconv>

COMPONENT(UIJoinChannelManager);

// Gives 0 unless the whole trimmed text is a number that fits T: "12a" stops early, and an
// overflow leaves the initial 0.
template <class T> static T NumberIn(const Input& input) {
    string_view text = Trim(input.text);
    T number = 0;
    return std::from_chars(text.begin(), text.end(), number).ptr == text.end() ? number : 0;
}

void UIJoinChannelManager::SetData(Create onCreateChannel, Join onJoinChannel) {
    OnCreateChannel = std::move(onCreateChannel);
    OnJoinChannel = std::move(onJoinChannel);
}

Chat::ChannelKey UIJoinChannelManager::Key() const {
    const string& name = ChannelNameInput->text;
    return {ChannelGroupInput->text, name.empty() ? "default" : name, NumberIn<uint64_t>(*ChannelNumberInput)};
}

void UIJoinChannelManager::OnClickCreateSend() {
    Chat::ChannelKey key = Key();
    auto capacity = NumberIn<uint32_t>(*ChannelMaxCountInput);
    // A capacity that cannot be read arrives as 0 and fails here too.
    if (!key.group.empty() && capacity >= 2) OnCreateChannel(key, capacity, ChannelPasswordInput->text);
    ClosePopupUI();
}

void UIJoinChannelManager::OnClickJoinSend() {
    if (!Key().group.empty()) OnJoinChannel(Key(), ChannelPasswordInput->text);
    ClosePopupUI();
}
