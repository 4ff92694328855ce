#include "core/ui/popups/UI_ConfirmPopup.h"

COMPONENT(UI_ConfirmPopup);

// Pure green does not read on parchment: a question that has it, or its fellow red, lies on lacquer.
void UI_ConfirmPopup::SetContentText(string_view text) {
    contentText->text = text;
    if (!Contains(Lower(text), "#00ff00") && !Contains(Lower(text), "#ff0000")) return;
    _ground->box.frame = {"plate"};
    _ground->box.tile = {};
    contentText->color = Color::Hex(0xF4E8CB);
}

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
