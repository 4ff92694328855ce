#pragma once
#include <array>
#include <deque>

#include "social/chat/ChatItem.h"
#include "social/chat/UIChatPopup.layout.h"

// The chat window: four lists, the newest line first. It gathers lines while it is hidden too.
class UIChatPopup : public layout::UIChatPopup {
public:
    const std::deque<ChatItem>& List(EnumMenuType menuType) const { return _lists[size_t(menuType)]; }
    EnumMenuType NowMenu() const { return _nowMenu; }

    void AddChatList(EnumMenuType menuType, const ChatItem& item);  // and to Total
    void Remove(const Chat::Message& message);
    void LoadLargeData(EnumMenuType menuType, bool isForce);  // shows that list from its top
    void SetNowMenyType(EnumMenuType menuNum, bool isForce);  // redraws only when it is forced

private:
    void Shown() override { LoadLargeData(_nowMenu, true); }

    std::array<std::deque<ChatItem>, 4> _lists;
    EnumMenuType _nowMenu = EnumMenuType::Total;
};
