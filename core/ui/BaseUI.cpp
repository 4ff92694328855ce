#include "core/ui/BaseUI.h"

#include "core/defs/Display.h"
#include "core/ui/popups/AlertUI.h"
#include "services/Reply.h"

COMPONENT(BaseUI);

constexpr string_view errorTitle = "알림";

void BaseUI::OpenUI() {
    _loading.emplace();
    object.position = {0, 3000, 0};
    InitUI();
}

void BaseUI::ShowUI() {
    object.position = {};
    _loading.reset();
}

void BaseUI::ShowAlertUI(string_view text) {
    Log(text);
    UI->AlertUI().OpenWarningUI(errorTitle, text);
}

void BaseUI::RetryAfter(string_view warning) {
    _loading.reset();
    UI->AlertUI().OpenWarningUI(errorTitle, warning, {this, &BaseUI::OpenUI});
}

bool BaseUI::IsBackendError(const Reply& reply) {
    (reply.IsSuccess() ? LogDebug : Log)(reply.ToString());
    return !reply.IsSuccess();
}

Color BaseUI::GetUIColor(UIColor uiColor) {
    switch (uiColor) {
        case UIColor::BaseColor: return Define::Rgb(255, 236, 144);
        case UIColor::NonActiveColor: return Define::Rgb(140, 140, 140);
        case UIColor::SelectButtonColor: return Define::Rgb(181, 255, 167);
        case UIColor::NonSelectedButtonColor: return White;
    }
    throw std::out_of_range("uiColor");
}
