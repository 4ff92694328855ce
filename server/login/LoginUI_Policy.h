#pragma once
#include "server/login/LoginUI_Policy.layout.h"

// Takes the consent to the terms and to the privacy policy, and the choice about push notices.
class LoginUI_Policy : public layout::LoginUI_Policy {
public:
    Action<> CompleteAction;

    void ClickPolicyInfoButton(int index);
    void CheckAgreeButtonIsActive();
    void PushAllAgreeButton();
    void AcceptPolicy();

private:
    void InitUI() override;
    Routine FetchTexts();
    Routine FetchToken();
    Routine AfterAccept(bool isPushAlarm);

    string _terms, _privacy, token;
    Routine _accepting;
};
