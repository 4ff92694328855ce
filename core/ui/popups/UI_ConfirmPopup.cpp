#include "core/ui/popups/UI_ConfirmPopup.h"

COMPONENT(UI_ConfirmPopup);

void UI_ConfirmPopup::OnCancle() {
    _isConfirmed = false;
    OnCancleAction();
    Dismiss();
}

void UI_ConfirmPopup::OnConfirm() {
    _isConfirmed = true;
    OnConfirmAction();
    if (!IsNoCloseConfirm) Dismiss();
}

void UI_ConfirmPopup::Disabled() {
    OnCancleAction = OnConfirmAction = nullptr;
    IsNoCloseConfirm = false;
    std::exchange(Answer, {}).Set(std::exchange(_isConfirmed, false));
}
