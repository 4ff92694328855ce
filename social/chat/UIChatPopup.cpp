/*
 * Keeps chat lines in one deque per menu and draws the current one. AddChatList and Remove change
 * the deques first and then force a reload, which draws nothing while the window is inactive.
 */
#include "social/chat/UIChatPopup.h"

#include "core/ui/widgets/ToggleButton.h"
#include "social/chat/UIChatList.h"

COMPONENT(UIChatPopup);

constexpr size_t AllChatLimitCount = 100, LimitCount = 50;

void UIChatPopup::AddChatList(EnumMenuType menuType, const ChatItem& item) {
    auto add = [&](EnumMenuType menu, size_t limit) {
        auto& list = _lists[size_t(menu)];
        // Drops the oldest line before the insert, so the limit holds: with 50 kept, the back one
        // goes and the new one takes the front.
        if (list.size() >= limit) list.pop_back();
        list.push_front(item);
    };
    if (menuType != EnumMenuType::Total) {
        add(EnumMenuType::Total, AllChatLimitCount);
        add(menuType, LimitCount);
    }
    LoadLargeData(_nowMenu, true);
}

void UIChatPopup::Remove(const Chat::Message& message) {
    size_t removed = 0;
    // A line sits both in Total and in its own menu, so all the lists are searched.
    for (auto& list : _lists)
        removed += std::erase_if(list, [&](const ChatItem& item) { return item._messageInfo->IsSame(message); });
    if (removed) LoadLargeData(_nowMenu, true);
}

void UIChatPopup::LoadLargeData(EnumMenuType menuType, bool isForce) {
    if (isForce || menuType != _nowMenu) SetNowMenyType(menuType, true);
}

void UIChatPopup::SetNowMenyType(EnumMenuType menuNum, bool isForce) {
    _nowMenu = menuNum;
    // The menu is remembered even when nothing is drawn; Shown() later draws it by force.
    if (!isForce || !IsActive()) return;
    for (auto& tab : _toggleButton->Tabs()) tab->isOn = tab->Value<int>() == int(menuNum);
    _emptyText->SetActive(List(menuNum).empty());
    scroller->Show(_rows, List(menuNum).size(), [this, menuNum](UIChatList& row, int index) {
        const ChatItem& item = List(menuNum).at(index);
        row.SetData(item._enumChatType, *item._messageInfo, false);
    });
}
