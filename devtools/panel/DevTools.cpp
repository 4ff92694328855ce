#include "devtools/panel/DevTools.h"

#include "core/ui/UIManager.h"
#include "devtools/panel/SideScene.h"
#include "engine/device/keys.h"
#include "engine/ui/screen.h"
#include "server/dormant/LoginUI_CustomSignUp.h"
#include "server/login/LoginSceneManager.h"

class CheatManager;

COMPONENT(DevTools);

// A slows the game, S speeds it up, D brings it back.
class TimeController : public Component {
    static constexpr float difference = 0.01f;

    void Update() override {
        if (Game::scene != Scenes::stage || SideScene::current) return;
        if (Keys::IsHeld("A")) Time::scale = std::max(Time::scale - difference, 0.f);
        if (Keys::IsHeld("S")) Time::scale += difference;
        if (Keys::IsHeld("D")) Time::scale = 1;
    }
};
COMPONENT(TimeController);

void DevTools::CheatWindowActive(bool isActive) {
    if (!isActive) {
        if (UI_Popup* top = UI->Top(); top && top->object.name == "CheatManager") top->ClosePopupUI();
        return;
    }
    Object* hud = SceneRoot().FindBelow("hud");  // hidden during the intro
    if (hud && hud->IsActive() && !SideScene::current) UI->ShowPopupUI<CheatManager>();
}

// The title has no test panel, and one window that none of its buttons opens.
static void OpenSignUp() {
    LoginSceneManager& title = *LoginSceneManager::Instance;
    if (title.loginButtonGroup->IsActive() && title._loginUICanvas->Children().empty())
        UI->OpenUI<LoginUI_CustomSignUp>(*title._loginUICanvas);
}

void DevTools::Install() {
    LoadLayouts(Files::DevLayouts());
    Object& tools = Object::Create("DevTools", &KeptRoot());
    tools.Add<DevTools>();
    tools.Add<TimeController>();
}

void DevTools::Created() {
    Screen::OnTouch += {this, [this](Vec2 point) { currentClickCount += !Screen::ObjectAt(point); }};
    Keys::OnDown += {this, [](string_view key) {
        if (key == "F1") LoginSceneManager::Instance ? OpenSignUp() : CheatWindowActive(true);
    }};
    CheckCheatOpen();
}

Routine DevTools::CheckCheatOpen() {
    for (;;) {
        if (std::exchange(currentClickCount, 0) > 9) CheatWindowActive(true);
        co_await Seconds(2);
    }
}
