/*
 * Serves all messages with one window, which OpenUI fills and shows. Errors stop play first and
 * pass GoTitle as the action of the confirm button; while one is open, information and warnings
 * are turned away. OpenErrorUI then adds the detail, a log entry and a report. CloseUI alone does
 * not run the action, OnConfirm does.
 */
#include "core/ui/popups/AlertUI.h"

#include "core/Above.h"
#include "core/defs/Display.h"
#include "core/ui/UIManager.h"
#include "engine/base/secrets.h"
#include "engine/ui/screen.h"

COMPONENT(AlertUI);

void AlertUI::OpenAlertUI(string_view title, string_view infoText) { OpenUI(Kind::Information, title, infoText, {}); }

void AlertUI::OpenWarningUI(string_view titleText, string_view infoText, Action<> clickConfirmButton) {
    OpenUI(Kind::Warning, titleText, infoText, std::move(clickConfirmButton));
}

void AlertUI::OpenErrorUI(string_view className, string_view functionName, string_view errorDetail) {
    // The window, the log and the report all take this text, not errorDetail itself.
    string detail = HideSecrets(errorDetail);
    OpenErrorUIWithText("에러 발생!", "오류가 발생하였습니다.\n타이틀로 돌아갑니다.");
    _errorDetailText->text = Text("{0} : {1}\n{2}", className, functionName, detail);
    LogError(_errorDetailText->text);
    // OpenUI has done this already, but before the detail was filled in. The button that opens the
    // detail appears only when there is some, so it has to be decided again.
    CloseDetailGroup();
    Above::SendBugReport(className, functionName, detail);
}

void AlertUI::OpenErrorUIWithText(string_view title, string_view content) {
    Above::StopUpdate();
    OpenUI(Kind::Error, title, content, {this, &AlertUI::GoTitle});
}

void AlertUI::OpenUI(Kind kind, string_view titleText, string_view infoText, Action<> clickConfirmButton) {
    if (IsActive() && _kind == Kind::Error && kind != Kind::Error) return;  // play has stopped: the way out must stay
    _kind = kind;
    // In the order of Kind, whose value is the index.
    constexpr Color tints[] = {Define::Rgb(61, 138, 0), Define::Rgb(255, 0, 0), Define::Rgb(135, 0, 0)};
    _alertTitleText->object.box.tint = tints[int(kind)];
    _warningSign->SetActive(kind != Kind::Information);
    _alertTitleText->text = titleText;
    _alertInfoText->text = infoText;
    _clickConfirmButton = std::move(clickConfirmButton);
    CloseDetailGroup();
    SetActive(true);
    Screen::Settle(true);
}

void AlertUI::ShowDetail(bool isShown) {
    _errorDetailGroup->SetActive(isShown);
    _closeDetailInfoButton->SetActive(isShown);
    _openDetailInfoButton->SetActive(!isShown && !_errorDetailText->text.empty());
}

void AlertUI::CloseUI() {
    // Otherwise the next message would offer the detail of this one.
    _errorDetailText->text.clear();
    SetActive(false);
    Screen::Settle();
}

void AlertUI::OnConfirm() {
    CloseUI();
    // The window is closed and the field emptied before the action runs, so the action can open
    // this window again with an action of its own.
    std::exchange(_clickConfirmButton, {})();
}

void AlertUI::GoTitle() {
    UI->SetLoadingIcon(false);
    UI->ChangeScene(Scenes::login);
}
