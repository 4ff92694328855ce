#include "social/chat/UIChatPopup.layout.h"

#include "core/res/SoundManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/widgets/Emblem.h"
#include "core/ui/widgets/ToggleButton.h"
#include "services/Service.h"
#include "social/chat/UIChatManager.h"
#include "social/chat/UIReportManager.h"
#include "social/rank/Appearance.h"

class UIJoinChannelManager;

// One line in the window: a player's, or the system's.
class ChatList : public layout::ChatList {
public:
    void SetData(const ChatItem& item) {
        _message = item._messageInfo;
        bool isPlayers = item.IsPlayers();
        _emblem->SetActive(isPlayers);
        _normalTextObj->SetActive(isPlayers);
        _systemSign->SetActive(!isPlayers);
        ReportButton->SetActive(isPlayers && _message.gamerName != Service::Nickname());
        if (!isPlayers) return item.ShowSystemText(*Message, "진급");

        auto his = Appearance::Of("0|" + _message.avatar);  // flag and mark, without a level
        _emblem->Show(his.flag, his.mark);
        Name->text = item.Heading();
        Name->color = item.HeadingColor();
        DateTime sent;
        Time->text = TryParse(_message.time, sent) ? sent.AddHours(Clock::koreaHours).ToString() : "";
        Message->isRich = false;
        Message->color = White;
        Message->text = _message.text;
    }
    void OnReportButton() { UI->ShowPopupNewUI<UIReportManager>()->SetData(_message); }

private:
    Chat::Message _message;
};
COMPONENT(ChatList);

// The chat window: four lists, the newest line first, below the field in which the player writes.
class UIChatPopup : public layout::UIChatPopup {
public:
    void SetMenuChat() {
        if (NowMenu() == EnumMenuType::Normal && SendGroup() == UIChatManager::guild) Choose(UIChatManager::world);
        if (NowMenu() == EnumMenuType::Guild) Choose(UIChatManager::guild);
        ChatContent->box.scrolled = 0;
        _isStale = true;
    }
    void SendChatMessage() {
        if (_chat->SendChatMessage(SendGroup(), ChatInput->text)) ChatInput->text.clear();
    }
    void OnClickJoinChannel() { UI->ShowPopupNewUI<UIJoinChannelManager>(); }
    void LeaveChannel() { _chat->GetChatClient().Leave(SendGroup()); }

private:
    void Init() override {
        _chat->log.OnChange += {this, [this] { _isStale = true; }};
        _chat->OnChannelsChange += {this, &UIChatPopup::CheckGuildChatUI};
        ChatInput->submit += {this, [this](const string&) { SendChatMessage(); }};
        _chatDropdownType->changed += {this, [this](int) { Choose(SendGroup()); }};
        CheckGuildChatUI();
        _toggleButton->HandleToggle(0);
        _toggleButton->change += {this, [] { SoundManager::instance->PlaySound("UI_MenuChange"); }};
        Update();
    }

    void Update() override {
        if (!std::exchange(_isStale, false)) return;
        auto& lines = _chat->log.List(NowMenu());
        _rows.Fill(lines, [](ChatList& row, const ChatItem& item) { row.SetData(item); });
        _emptyText->SetActive(lines.empty());
    }

    void CheckGuildChatUI() {
        string chosen = SendGroup();
        vector<string> before = std::exchange(_groups, _chat->SendGroups());
        auto& options = _chatDropdownType->options;
        options.clear();
        for (const string& group : _groups)
            options.push_back(group == UIChatManager::world   ? "일반"
                              : group == UIChatManager::guild ? "길드"
                                                              : "#" + group);
        _chatDropdownType->Close();
        Choose(chosen);
        if (SendGroup() != chosen) ChatInput->text.clear();  // it was not meant for the world
        for (const string& group : _groups)                  // who has just entered a channel wants to write there
            if (group != UIChatManager::guild && !std::ranges::count(before, group)) Choose(group);

        bool hasGuild = std::ranges::count(_groups, UIChatManager::guild);
        guildTab->SetActive(hasGuild);
        if (!hasGuild && NowMenu() == EnumMenuType::Guild) _toggleButton->HandleToggle(0);
    }

    void Choose(string_view group) {
        auto found = std::ranges::find(_groups, group);
        _chatDropdownType->value = found == _groups.end() ? 0 : int(found - _groups.begin());
        leaveChannelButton->SetActive(SendGroup() != UIChatManager::world && SendGroup() != UIChatManager::guild);
    }

    EnumMenuType NowMenu() const { return EnumMenuType(_toggleButton->GetNowToggleIndex()); }
    const string& SendGroup() const { return _groups.at(_chatDropdownType->value); }

    Ref<UIChatManager> _chat = UIChatManager::current;
    vector<string> _groups{string(UIChatManager::world)};  // of the dropdown's options
    bool _isStale = false;
};
COMPONENT(UIChatPopup);
