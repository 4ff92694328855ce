#pragma once
#include "core/ui/popups/AlertUI.layout.h"

// The one window for information, warnings and errors, above all popups and across scenes: UI->AlertUI().
class AlertUI : public layout::AlertUI {
public:
    void OpenAlertUI(string_view title, string_view infoText);
    void OpenWarningUI(string_view titleText, string_view infoText, Action<> clickConfirmButton = {});
    // The last resort: play stops, a report goes out, and the only way on leads to the title.
    void OpenErrorUI(string_view className, string_view functionName, string_view errorDetail);
    void OpenErrorUIWithText(string_view title, string_view content);  // without a report
    void SetYetLoginErrorText() { _alertTitleText->text += "(로그인 X)"; }
    void GoTitle();

    void OnConfirm();
    void CloseUI();
    void OpenDetailGroup() { ShowDetail(true); }
    void CloseDetailGroup() { ShowDetail(false); }

private:
    enum class Kind { Information, Warning, Error };
    void ShowDetail(bool isShown);
    void OpenUI(Kind kind, string_view titleText, string_view infoText, Action<> clickConfirmButton);

    Kind _kind = Kind::Information;
    Action<> _clickConfirmButton;
};
