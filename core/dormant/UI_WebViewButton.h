#pragma once
#include "services/Settings.h"

// Holds a web address. The game has no web view, so nothing shows it.
class UI_WebViewButton : public Component {
public:
    string url = Settings::GetString("communityUrl");

    void ShowUrlFullScreen() {}
    void ShowUrlPopupDefault() {}
    void ShowUrlPopupPositionSize() {}
    void ShowUrlPopupMargins() {}
    void OnCallback() {}

private:
    void Bind(Binder& bind) override { bind("url", url); }
};
