#include "server/login/LoginUI_Policy.h"

#include "core/PlayerOptionManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "server/BackendManager.h"
#include "server/login/LoginSceneManager.h"
#include "server/login/PushChoice.h"
#include "services/Phone.h"
#include "services/Service.h"

COMPONENT(LoginUI_Policy);

static void StoreConsents(bool isGiven) {
    PlayerOptionManager::instance->SetServicePolicy(isGiven);
    PlayerOptionManager::instance->SetPrivacyPolicy(isGiven);
}

void LoginUI_Policy::InitUI() {
    StoreConsents(false);
    FetchTexts();
    FetchToken();
}

Routine LoginUI_Policy::FetchTexts() {
    Reply reply = co_await Service::Policies();
    if (IsBackendError(reply) || !reply.body.Has("policy")) {
        Backend->SendBugReport("LoginUI_Policy", "FetchTexts", reply.ToString());
        co_return RetryAfter("오류가 발생했습니다.");
    }
    auto textOf = [policy = reply.body["policy"]](string_view name, string_view otherwise) {
        return policy.Has(name) ? Replace(policy[name].Text(), "&nbsp;", "\n") : string(otherwise);
    };
    _terms = textOf("terms", "입력된 서비스이용약관이 존재하지 않습니다.");
    _privacy = textOf("privacy", "입력된 개인정보처리방침이 존재하지 않습니다.");
    policyInfoButtonGroup->HandleToggle(0);
    ShowUI();
}

Routine LoginUI_Policy::FetchToken() {
    token = co_await Push::Token();
    if (!token.empty()) Service::RegisterPushToken(token).Direct();
}

void LoginUI_Policy::ClickPolicyInfoButton(int index) {
    for (auto [button, isChosen] : {std::pair{termsButton, index == 0}, {privacyButton, index == 1}})
        button->object.box.tint = GetUIColor(isChosen ? UIColor::SelectButtonColor : UIColor::NonSelectedButtonColor);
    policyInfoText->text = index == 0 ? _terms : _privacy;
    policyScroll->box.scrolled = 0;
}

void LoginUI_Policy::CheckAgreeButtonIsActive() {
    acceptButton->isPressable = serviceAgreeToggle->isOn && personalAgreeToggle->isOn;
    acceptButton->object.box.tint =
        GetUIColor(acceptButton->isPressable ? UIColor::BaseColor : UIColor::NonActiveColor);
}

void LoginUI_Policy::PushAllAgreeButton() {
    for (Toggle* box : {serviceAgreeToggle, personalAgreeToggle, pushAgreeToggle}) box->SetOn(true);
}

void LoginUI_Policy::AcceptPolicy() {
    if (_accepting.IsRunning()) return;
    StoreConsents(true);
    _accepting = AfterAccept(pushAgreeToggle->isOn);
}

Routine LoginUI_Policy::AfterAccept(bool isPushAlarm) {
    if (isPushAlarm && !co_await LoginSceneManager::Instance->RegisterPush(token)) {
        isPushAlarm = false;
        co_await UI->OpenWarning(
            "푸시 알람이 정상적으로 처리되지 않았습니다.\n이후 설정에서 푸시 알람을 설정해주시기 바랍니다.");
    }
    if (isPushAlarm && !Push::IsPermitted()) {
        Later<bool> answer = Push::AskPermission();
        co_await RealSeconds(1);
        co_await answer;  // the choice stands, whatever it is
    }
    PushChoice::Keep(isPushAlarm);
    CloseUI();
    CompleteAction();
}
