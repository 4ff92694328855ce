#include "server/login/LoginUI_Nickname.layout.h"

#include "core/defs/Constants.h"
#include "core/ui/AlarmManager.h"
#include "server/login/LoginSceneManager.h"

// Why the game does not take this name; empty when it does.
static string_view RefusalOf(string_view name) {
    std::u32string characters = Characters(name);
    if (name.empty()) return "닉네임이 비어있습니다.";
    if (Length16(name) < 2) return "2자 이상의 닉네임을 사용해야 합니다.";
    if (Length16(name) > 10) return "닉네임은 10자를 초과할 수 없습니다.";
    if (Any(Constants::NicknameCheckWords, [&](string_view word) { return Lower(word) == Lower(name); }))
        return "해당 닉네임은 사용할 수 없습니다.";
    if (!All(characters, [](char32_t c) { return IsHangul(c) || IsAsciiLetterOrDigit(c) || IsSpace(c); }))
        return "부적절한 단어가 포함된 닉네임입니다.";
    return Any(characters, IsSpace) ? "단어에 공백 문자가 있습니다." : "";
}

static string_view RefusalOf(const Reply& reply) {
    if (reply.status == 409) return "중복된 닉네임입니다.";
    if (reply.status != 400) return {};
    if (reply.Says("undefined nickname")) return "닉네임이 비어있습니다.";
    if (reply.Says("bad nickname is too long")) return "20자 이상은 입력할 수 없습니다.";
    if (reply.Says("bad beginning or end")) return "닉네임이 앞 혹은 뒤에 공백이 존재합니다";
    return "알 수 없는 에러입니다.";
}

class LoginUI_Nickname : public layout::LoginUI_Nickname {
public:
    void OnClickCreateNicknameButton() {
        if (!_request.IsRunning()) _request = Request(nicknameInput->text);
    }

private:
    void InitUI() override {
        ShowUI();
        object.scale = {0, 0, 1};
        Tween::Scale(object, 1, 0.5f, {.ease = Ease::OutBack});
    }

    Routine Request(string name) {
        string_view refusal = RefusalOf(name);
        if (refusal.empty()) {
            Reply reply = co_await LoginSceneManager::Instance->CreateNickname(name);
            if (reply.IsSuccess()) co_return CloseUI();
            refusal = RefusalOf(reply);
        }
        Refuse(refusal);
    }

    Routine _request;
};
COMPONENT(LoginUI_Nickname);
