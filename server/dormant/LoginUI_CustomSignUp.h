#pragma once
#include "server/dormant/LoginUI_CustomSignUp.layout.h"

class LoginUI_CustomSignUp : public layout::LoginUI_CustomSignUp {
public:
    void OnClickSignUpButton();

private:
    void InitUI() override { ShowUI(); }
    Routine Request();

    Routine _request;
};
