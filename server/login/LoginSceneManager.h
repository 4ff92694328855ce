#pragma once
#include "server/login/AccountGate.h"
#include "server/login/LoginSceneManager.layout.h"
#include "services/Reply.h"

// The title: checks the version, logs the player in, has him consent and name himself, and starts the game.
class LoginSceneManager : public layout::LoginSceneManager {
public:
    static inline Ref<LoginSceneManager> Instance;

    void FederationLogin() { Begin(&LoginSceneManager::StartGoogleLogin); }
    static std::optional<string> GetTokens();
    void GuestLogin() { Begin(&LoginSceneManager::LogInAsGuest); }
    void CustomLogin();
    Routine DeleteGuest();
    void OnLogout() { Begin(&LoginSceneManager::LogOut); }
    void OnTouchStart();
    static int CompareVersions(string_view a, string_view b);  // 1 when a is newer; a part that is no number is 0

    // For the panels. After a success the way goes on from here; a refusal is theirs to explain.
    Later<Reply> LogIn(string id, string password);
    Later<Reply> SignUp(string id, string password);
    Later<Reply> SignUpOnly(string id, string password);  // he logs in by himself
    Later<Reply> CreateNickname(string nickname);
    Later<bool> RegisterPush(string token);

    // Nothing in the game calls these yet.
    void GameServicesLogin() { Begin(&LoginSceneManager::LogInByGameServices); }  // signs in only when he is not yet
    static DateTime GetNearLocalSaveDateTime();  // the first moment there is, without a local save

private:
    enum class Offer { Nothing, Logins, Start };

    void Created() override;
    void Started() override;
    void Show(Offer offer);
    void SetButton() { Show(Offer::Logins); }
    void OnTouchStartButton() { Show(Offer::Start); }
    void Begin(Routine (LoginSceneManager::*action)());  // unless another one is under way
    Routine QuitAfterError();
    Routine LoginWithBackendToken();
    Later<bool> CheckVersion();
    Routine LogInAsGuest();
    Routine StartGoogleLogin();
    Routine LogInByGameServices();
    Routine LogOut();
    void AuthorizeProcess(bool needsConsent);
    void GetPolicy();
    void CheckNickName();
    Routine GoNextScene();

    AccountGate _gate;
    Routine _action;
};
