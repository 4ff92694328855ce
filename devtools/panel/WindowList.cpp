#include "core/ui/UIManager.h"
#include "core/ui/items/UI_ItemGetPopup.h"
#include "devtools/panel/WindowList.layout.h"

namespace {

struct Window {
    const char *caption, *className;
    void (*fill)(UI_Popup&) = nullptr;  // for one that needs something to show
};

// The windows that no menu offers.
const Window windows[] = {
    // The fight
    {"배속 버프", "UI_SpeedUpPopup"},
    {"패배", "UI_DefeatedPopup"},

    // Growth
    {"군대", "UI_ArmyPopup"},
    {"장수 상세", "PartnerDetailHost"},
    {"관직 목록", "RankListHost"},
    {"보물", "TreasureHost"},
    {"스킬 상세", "SkillDetailHost"},

    // Quests and draws

    // Shop and events
    {"핫딜 목록", "UI_HotdealPopup"},
    {"지원군", "UI_HelpPartnerEventPopup"},

    // Guild, ranks and chat

    // Start and settings
    {"수량 선택", "UI_ItemGetPopup", [](UI_Popup& popup) { static_cast<UI_ItemGetPopup&>(popup).SetItemNum(5002); }},
};

}

class WindowChoice : public layout::WindowChoice {};
COMPONENT(WindowChoice);

class WindowList : public layout::WindowList {
public:
    void Open(int index) {
        ClosePopupUI();
        UI_Popup* popup = UI->ShowPopupNewUI(windows[index].className);
        if (windows[index].fill) windows[index].fill(*popup);
    }

private:
    void Init() override {
        _choices.Fill(windows, [](WindowChoice& choice, const Window& window) {
            choice.text = window.caption;
            choice.object.name = Text("open_{0}", window.className);
        });
    }
};
COMPONENT(WindowList);
