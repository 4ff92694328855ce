#include "social/chat/ChatBar.layout.h"

#include <ranges>

#include "core/ui/UIManager.h"
#include "social/chat/UIChatManager.h"

class UIChatPopup;

// The chat's last lines on the battle screen; older ones move out at the top.
class ChatBar : public layout::ChatBar {
public:
    void OpenChatPopup() { UI->ShowPopupUI<UIChatPopup>(); }

private:
    void Started() override {
        if (UIChatManager::current) UIChatManager::current->log.OnChange += {this, [this] { _isStale = true; }};
    }

    void Update() override {
        if (!std::exchange(_isStale, false)) return;
        auto& all = UIChatManager::current->log.List(EnumMenuType::Total);
        _hint->SetActive(all.empty());
        _lines.Fill(all | std::views::take(3) | std::views::reverse, [](Label& line, const ChatItem& item) {
            if (item.IsPlayers()) {
                line.isRich = false;
                line.color = item.kind == ChatItem::World ? Color::Hex(0xE2CFA3) : item.HeadingColor();
                line.text = Text("{0}: {1}", item.Heading(), item._messageInfo.text);
            } else {
                item.ShowSystemText(line, "승급");
            }
            if (item.kind != ChatItem::Deed) Shorten(line);
        });
    }

    // To one line: a second one could be made to look like somebody else's.
    static void Shorten(Label& line) {
        constexpr float room = 580;
        if (line.Wants(INFINITY).x <= room) return;
        string whole = line.text, fitting;
        for (string_view rest = whole; !rest.empty(); fitting = line.text) {
            TakeCharacter(rest);
            line.text = whole.substr(0, whole.size() - rest.size()) + "…";
            if (line.Wants(INFINITY).x > room) break;
        }
        line.text = fitting;
    }

    bool _isStale = false;
};
COMPONENT(ChatBar);
