#include "server/login/LoginUI_CustomLogin.layout.h"

#include "core/ui/AlarmManager.h"
#include "server/login/LoginSceneManager.h"

class LoginUI_CustomLogin : public layout::LoginUI_CustomLogin {
public:
    void OnClickLoginButton() {
        if (string_view missing = Missing(); !missing.empty()) ShowAlertUI(missing);
        else if (!_request.IsRunning()) _request = LogIn();
    }

    void OnClickSignUpButton() {
        if (!Refuse(Missing()) && !_request.IsRunning()) _request = SignUp();
    }

private:
    void InitUI() override { ShowUI(); }

    string_view Missing() const {
        if (idInput->text.empty()) return "아이디가 비어있습니다.";
        return passwordInput->text.empty() ? "패스워드가 비어있습니다." : "";
    }

    Routine LogIn() {
        Reply reply = co_await LoginSceneManager::Instance->LogIn(idInput->text, passwordInput->text);
        if (reply.IsSuccess()) CloseUI();
        else Explain(reply);
    }

    Routine SignUp() {
        Reply reply = co_await LoginSceneManager::Instance->SignUpOnly(idInput->text, passwordInput->text);
        if (reply.IsSuccess()) Announce("회원가입이 완료되었습니다. 로그인해 주세요.", AnnounceType::Reward);
        else Refuse(reply.status == 409 ? "중복된 아이디입니다." : "회원가입에 실패하였습니다.");
    }

    void Explain(const Reply& reply) {
        bool isBlocked = reply.status == 403;
        if (isBlocked && !reply.Says("blocked user")) return;
        if (isBlocked) ShowAlertUI("해당 계정이 차단당했습니다\n차단사유 : " + reply.errorCode);
        else if (reply.status != 401) ShowAlertUI("로그인에 실패하였습니다\n" + reply.ToString());
        else if (reply.Says("bad customId")) ShowAlertUI("존재하지 않는 아이디입니다.");
        else if (reply.Says("bad customPassword")) ShowAlertUI("비밀번호가 올바르지 않습니다.");
        else if (reply.Says("maintenance")) ShowAlertUI("서버 점검중입니다.");
        Announce(Text("해당 계정은 {0} 인해 접속이 불가능합니다.", ReasonOf(reply)),
                 isBlocked ? AnnounceType::Warning : AnnounceType::Normal);
    }

    static string_view ReasonOf(const Reply& reply) {
        if (reply.status == 403) return "이용 제한으로";
        if (reply.status != 401) return "서버 오류로";
        if (reply.Says("bad customId")) return "잘못된 아이디로";
        if (reply.Says("bad customPassword")) return "잘못된 비밀번호로";
        return reply.Says("maintenance") ? "서버 점검으로" : "인증 오류로";
    }

    Routine _request;
};
COMPONENT(LoginUI_CustomLogin);
