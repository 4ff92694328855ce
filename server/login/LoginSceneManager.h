#pragma once
#include "server/login/AccountGate.h"
#include "server/login/LoginSceneManager.layout.h"
#include "services/Reply.h"

// The title: checks the version, logs the player in, has him consent and name himself, and starts the game.
class LoginSceneManager : public layout::LoginSceneManager {
public:
    static inline Ref<LoginSceneManager> Instance;

    void FederationLogin() { Begin(&LoginSceneManager::LogInFederated); }
    void GuestLogin() { Begin(&LoginSceneManager::LogInAsGuest); }
    void CustomLogin();
    Routine DeleteGuest();
    void OnLogout() { Begin(&LoginSceneManager::LogOut); }
    void OnTouchStart();

    // For the panels. After a success the way goes on from here; a refusal is theirs to explain.
    Later<Reply> LogIn(string id, string password);
    Later<Reply> SignUp(string id, string password);
    Later<Reply> CreateNickname(string nickname);
    Later<bool> RegisterPush(string token);
    void CustomSignUp(string_view id);

private:
    enum class Offer { Nothing, Logins, Start };

    void Created() override;
    void Started() override;
    void Show(Offer offer);
    void Begin(Routine (LoginSceneManager::*action)());  // unless another one is under way
    Routine QuitAfterError();
    Routine LoginWithBackendToken();
    Later<bool> CheckVersion();
    Routine LogInAsGuest();
    Routine LogInFederated();
    Routine LogOut();
    void AuthorizeProcess(bool needsConsent);
    void CheckNickName();
    Routine GoNextScene();

    AccountGate _gate;
    Routine _action;
};
