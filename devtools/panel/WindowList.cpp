#include "core/dormant/UI_ItemGetPopup.h"
#include "core/ui/UIManager.h"
#include "devtools/panel/WindowList.layout.h"
#include "scene/hud/banners/InGameUI_Announce.h"
#include "scene/hud/banners/InGameUI_Reward.h"
#include "screens/summon/UI_SpawnResultPopup.h"

namespace {

struct Window {
    const char *caption, *className;
    void (*fill)(UI_Popup&) = nullptr;  // for one that needs something to show
};

// The windows that no menu offers.
const Window windows[] = {
    {"배속 버프", "UI_SpeedUpPopup"},
    {"패배", "UI_DefeatedPopup"},
    {"군대", "UI_ArmyPopup"},
    {"장수 상세", "PartnerDetailHost"},
    {"관직 목록", "RankListHost"},
    {"보물", "TreasureHost"},
    {"스킬 상세", "SkillDetailHost"},
    {"보물 소환 결과", "UI_SpawnResultPopup",
     [](UI_Popup& popup) {
    static_cast<UI_SpawnResultPopup&>(popup).SpawnTreasureRandomItem({3, 1, 4, 1, 5, 9, 2, 6, 5, 3});
}},
    {"핫딜 목록", "UI_HotdealPopup"},
    {"지원군", "UI_HelpPartnerEventPopup"},
    {"수량 선택", "UI_ItemGetPopup", [](UI_Popup& popup) { static_cast<UI_ItemGetPopup&>(popup).SetItemNum(5002); }},
};

// The parts of the battle screen that the game leaves hidden.
const struct {
    const char *caption, *className;
    void (*show)(Object&);
} strips[] = {
    {"보상 띠", "InGameUI_Reward",
     [](Object& strip) { strip.Get<InGameUI_Reward>()->StartAciton(Map<int, double>{{5001, 12000}, {5002, 300}}); }},
    {"알림 줄", "InGameUI_Announce",
     [](Object& strip) {
    auto& line = *strip.Get<InGameUI_Announce>();
    line.StartFandeOut();
    line.SetAnnounce("적이 몰려옵니다!");
    line.StartFadeIn();
}},
    {"메뉴 띠", "InGameUI_Menu", [](Object& strip) { strip.SetActive(!strip.IsActiveSelf()); }},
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

    void ShowStrip(int index) {
        if (Object* strip = SceneRoot().FindBelow(strips[index].className)) strips[index].show(*strip);
        UI->CloseAllPopupUI();
    }

private:
    void Init() override {
        auto name = [](WindowChoice& choice, auto& entry) {
            choice.text = entry.caption;
            choice.object.name = Text("open_{0}", entry.className);
        };
        _choices.Fill(windows, name);
        _strips.Fill(strips, name);
    }
};
COMPONENT(WindowList);
