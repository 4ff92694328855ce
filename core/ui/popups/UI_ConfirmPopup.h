#pragma once
#include "core/ui/popups/UI_ConfirmPopup.layout.h"

// The shared question. UI->Confirm(text) asks it in one line.
class UI_ConfirmPopup : public layout::UI_ConfirmPopup {
public:
    Action<> OnCancleAction, OnConfirmAction;
    Later<bool> Answer;             // comes when it has closed; not confirmed is no
    bool IsNoCloseConfirm = false;  // it stays open after a yes

    void SetTitleText(string_view text) { titleText->text = text; }
    void SetContentText(string_view text);
    void SetBackButtonText(string_view text) { cancleButton->text = text; }
    void SetConfirmButtonText(string_view text) { confirmButton->text = text; }
    void OnCancle();
    void OnConfirm();

private:
    void Init() override { IsNoCloseConfirm = false; }
    bool AwaitsAnswer() const override { return !_isConfirmed; }
    void Disabled() override;
    bool _isConfirmed = false;
};
