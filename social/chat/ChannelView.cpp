#include "social/chat/ChannelView.h"

#include "social/chat/UIChatList.h"
#include "social/chat/UIChatManager.h"

COMPONENT(ChannelView);

void ChannelView::ShowChannels(const Map<string, ChannelInfo>& channels) {
    ChannelContent.Fill(channels, [this](Button& entry, auto& channel) {
        string group = entry.object.name = channel.first;
        entry.text = ChatText::Title(group);
        entry.click = {this, [group] { ChatUI->OnChannelSelected(group); }};
    });
    MarkShown();
}

void ChannelView::ShowPlayers(const ChannelInfo* channel) {
    const ChannelInfo none, &shown = channel ? *channel : none;
    _shownGroup = shown.key.group;
    ChannelUserCount->text = Text("{0} / {1}", shown.players.size(), shown.capacity);
    UserContent.Fill(shown.players, [](Label& entry, auto& player) { entry.text = player.first; });
    MarkShown();
}

void ChannelView::MarkShown() {
    for (Button* entry : ChannelContent.InUse()) entry->isOn = entry->object.name == _shownGroup;
}

UIChatList& ChannelView::AddRow() {
    _rows.push_back(Make<UIChatList>(ChatContent));
    _rows.back()->object.SetSiblingIndex(0);
    if (_rows.size() >= NumberCount) {
        _rows.front()->object.Destroy();
        _rows.pop_front();
    }
    ChatContent->box.scrolled = 0;
    _emptyText->SetActive(false);
    return *_rows.back();
}

UIChatList* ChannelView::FindRow(const Chat::Message& message) const {
    for (auto& row : _rows)
        if (row->IsEqual(message.index, message.tag)) return row;
    return nullptr;
}

void ChannelView::RemoveRow(const Chat::Message& message) {
    UIChatList* found = FindRow(message);
    if (!found) return;
    std::erase_if(_rows, [&](auto& row) { return row == found; });
    found->object.Destroy();
    _emptyText->SetActive(_rows.empty());
}

void ChannelView::ClearRows() {
    for (auto& row : std::exchange(_rows, {})) row->object.Destroy();
    _emptyText->SetActive(true);
}
