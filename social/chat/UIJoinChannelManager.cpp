#include "social/chat/UIJoinChannelManager.layout.h"

#include "core/ui/AlarmManager.h"
#include "social/chat/UIChatManager.h"

// Makes a private channel, or joins one. Without a number and a password it joins the open one of that name.
class UIJoinChannelManager : public layout::UIJoinChannelManager {
public:
    void OnClickCreateSend() {
        uint32_t capacity = NumberIn(*ChannelMaxCountInput);
        if (RefuseWithoutGroup()) return;
        if (capacity < 2) return Announce("최대 인원은 2명 이상이어야 합니다.");
        Client().CreatePrivateChannel(Key(), capacity, ChannelPasswordInput->text);
        ClosePopupUI();
    }

    void OnClickJoinSend() {
        if (RefuseWithoutGroup()) return;
        Chat::ChannelKey key = Key();
        const string& password = ChannelPasswordInput->text;
        if (ChannelNumberInput->text.empty() && password.empty()) Client().JoinOpenChannel(key.group, key.name);
        else Client().JoinPrivateChannel(key, password);
        ClosePopupUI();
    }

private:
    static Chat::Client& Client() { return UIChatManager::current->GetChatClient(); }
    static uint32_t NumberIn(const Input& input) { return uint32_t(std::max(std::atoi(input.text.c_str()), 0)); }

    Chat::ChannelKey Key() const {
        string_view name = Trim(ChannelNameInput->text);
        return {string(Trim(ChannelGroupInput->text)), string(name.empty() ? "default" : name),
                NumberIn(*ChannelNumberInput)};
    }

    bool RefuseWithoutGroup() const {
        if (!Key().group.empty()) return false;
        Announce("채널 그룹을 입력해주세요.");
        return true;
    }
};
COMPONENT(UIJoinChannelManager);
