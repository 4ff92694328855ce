#include "server/login/LoginUI_CustomLogin.layout.h"

#include "core/ui/AlarmManager.h"
#include "server/login/LoginSceneManager.h"

class LoginUI_CustomLogin : public layout::LoginUI_CustomLogin {
public:
    void OnClickLoginButton() {
        if (idInput->text.empty()) ShowAlertUI("아이디가 비어있습니다.");
        else if (passwordInput->text.empty()) ShowAlertUI("패스워드가 비어있습니다.");
        else if (!_request.IsRunning()) _request = Request();
    }

    void OnClickSignUpButton() { LoginSceneManager::Instance->SignUpOnly(idInput->text, passwordInput->text); }

private:
    void InitUI() override { ShowUI(); }

    Routine Request() {
        Reply reply = co_await LoginSceneManager::Instance->LogIn(idInput->text, passwordInput->text);
        if (reply.IsSuccess()) CloseUI();
        else Explain(reply);
    }

    void Explain(const Reply& reply) {
        bool isBlocked = reply.status == 403;
        if (isBlocked && !reply.Says("blocked user")) return;
        if (isBlocked) ShowAlertUI("해당 계정이 차단당했습니다\n차단사유 : " + reply.errorCode);
        else if (reply.status != 401) ShowAlertUI("로그인에 실패하였습니다\n" + reply.ToString());
        else if (reply.Says("bad customId")) ShowAlertUI("존재하지 않는 아이디입니다.");
        else if (reply.Says("bad customPassword")) ShowAlertUI("비밀번호가 올바르지 않습니다.");
        else if (reply.Says("maintenance")) ShowAlertUI("서버 점검중입니다.");
        Announce(Text("해당 계정은 {0}로 인해 접속이 불가능합니다.", reply.errorCode),
                 isBlocked ? AnnounceType::Warning : AnnounceType::Normal);
    }

    Routine _request;
};
COMPONENT(LoginUI_CustomLogin);
