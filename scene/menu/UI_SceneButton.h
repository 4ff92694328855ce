#pragma once
#include "scene/menu/UI_SceneButton.layout.h"

// Opens a window of the menu, and is faint until its content opens: opens=UI_ShopPopup
class UI_SceneButton : public layout::UI_SceneButton {
    void Bind(Binder& bind) override;
    void Started() override;
    void Clicked() override;
    void ShowLock();
    void ShowPointer();

    string _window;
};
