#include "server/dormant/LoginUI_CustomSignUp.h"

#include "core/ui/popups/AlertUI.h"
#include "server/login/LoginSceneManager.h"

COMPONENT(LoginUI_CustomSignUp);

static void Refuse(string_view text) { UI->AlertUI().OpenWarningUI("회원가입 실패", text); }

void LoginUI_CustomSignUp::OnClickSignUpButton() {
    if (idInput->text.empty()) Refuse("아이디가 비어있습니다.");
    else if (passwordInput->text.empty()) Refuse("비밀번호가 비어있습니다.");
    else if (passwordInput->text != passwordCheckInput->text) Refuse("비밀번호가 일치하지 않습니다.");
    else if (!_request.IsRunning()) _request = Request();
}

Routine LoginUI_CustomSignUp::Request() {
    Reply reply = co_await LoginSceneManager::Instance->SignUp(idInput->text, passwordInput->text);
    if (reply.IsSuccess()) CloseUI();
    else if (reply.status == 409) Refuse("중복된 아이디입니다.");
    else Refuse("예기치 못한 에러가 발생했습니다.\n" + reply.ToString());
}
