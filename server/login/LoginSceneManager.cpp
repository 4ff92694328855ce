#include "server/login/LoginSceneManager.h"

#include <charconv>

#include "core/PlayerOptionManager.h"
#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/popups/AlertUI.h"
#include "core/util/TimeText.h"
#include "engine/ui/screen.h"
#include "server/StaticManager.h"
#include "server/data/GameData.h"
#include "server/login/DateTimeFinder.h"
#include "server/login/LoginUI_Policy.h"
#include "server/login/VersionCheckManager.h"
#include "services/Phone.h"
#include "services/Service.h"
#include "services/Settings.h"

class LoginUI_CustomLogin;
class LoginUI_Nickname;

COMPONENT(LoginSceneManager);

constexpr int newAccount = 201, restricted = 403;

static string RestrictionNotice(string_view between) {
    return Text("비정상 플레이로 인해 게임 접속이 제한되었습니다.{0}이의 제기 시 {1}으로 문의하세요.", between,
                Settings::GetString("supportEmail"));
}

static bool CheckIsAvailablePolicy() {
    return PlayerOptionManager::instance->GetServicePolicy() && PlayerOptionManager::instance->GetPrivacyPolicy();
}

void LoginSceneManager::Created() {
    Instance = this;
    versionText->text = Text("v{0}", Device::appVersion);
    Tween::Fade(_touchStartText->object, 0.45f, 0.9f,
                {.ease = Ease::InOutQuad, .backAndForth = true, .realTime = true});
}

void LoginSceneManager::Started() {
    if (StaticManager::HasErrorBackTitle()) return void(QuitAfterError());
    Device::KeepAwake(true);
    PlayerOptionManager::instance->TargetFrameChange();
    PlayerOptionManager::instance->SetSoundOption();
    SoundManager::instance->PlaySound("BGM");
    if (Backend->_isSuccessInit) LoginWithBackendToken();
}

Routine LoginSceneManager::QuitAfterError() {
    co_await UI->OpenWarning("서버에 접속할 수 없습니다. 게임을 다시 시작해주세요.");
    Game::isQuitting = true;
}

void LoginSceneManager::Show(Offer offer) {
    loginButtonGroup->SetActive(offer == Offer::Logins);
    touchStartButton->SetActive(offer == Offer::Start);
    logoutButton->SetActive(offer == Offer::Start);
    Screen::Settle();
}

void LoginSceneManager::Begin(Routine (LoginSceneManager::*action)()) {
    if (!_action.IsRunning()) _action = (this->*action)();
}

Routine LoginSceneManager::LoginWithBackendToken() {
    if (!co_await CheckVersion()) co_return;
    LoadingIcon icon;
    Reply reply = co_await Service::LogInWithToken();
    if (reply.IsSuccess()) co_return AuthorizeProcess(!CheckIsAvailablePolicy());
    SetButton();
    if (reply.status == restricted) Announce(RestrictionNotice(" "));
}

static uint64_t PartOf(const vector<string_view>& parts, size_t index) {
    string_view part = index < parts.size() ? parts[index] : "";
    uint64_t number = 0;
    return std::from_chars(part.begin(), part.end(), number).ptr == part.end() ? number : 0;
}

int LoginSceneManager::CompareVersions(string_view a, string_view b) {
    auto left = Split(a, '.'), right = Split(b, '.');
    for (size_t i = 0; i < std::max(left.size(), right.size()); ++i)
        if (PartOf(left, i) != PartOf(right, i)) return PartOf(left, i) > PartOf(right, i) ? 1 : -1;
    return 0;
}

Later<bool> LoginSceneManager::CheckVersion() {
    std::optional<string> latest;
    while (!(latest = VersionCheckManager::LatestVersion())) {
        if (co_await UI->Confirm("서버에 접속할 수 없습니다.\n다시 시도하시겠습니까?")) continue;
        Game::isQuitting = true;
        co_return false;
    }
    if (CompareVersions(Device::appVersion, *latest) >= 0) co_return true;
    LoadingIcon icon;
    if (co_await AppUpdate::IsAvailable()) co_await AppUpdate::Install();
    _versionManager->Open(false);  // also for who comes back from the store without the update
    co_return false;
}

Routine LoginSceneManager::LogInAsGuest() {
    LoadingIcon icon;
    Reply reply = co_await Service::LogInAsGuest();
    if (reply.IsSuccess()) AuthorizeProcess(reply.status == newAccount || !CheckIsAvailablePolicy());
}

Routine LoginSceneManager::StartGoogleLogin() {
    LoadingIcon icon;
    SignIn::Result signIn = co_await SignIn::Start();
    if (!signIn.isSuccess) co_return;
    Reply reply = co_await Service::LogInFederated(signIn.token).Direct();
    if (reply.status == restricted) UI->AlertUI().OpenAlertUI("알림", RestrictionNotice("\n"));
    if (!reply.IsSuccess()) co_return;
    co_await RealSeconds(1);  // the phone's own sign-in window closes first
    AuthorizeProcess(reply.status == newAccount);
}

std::optional<string> LoginSceneManager::GetTokens() { return SignIn::Token(); }

Routine LoginSceneManager::LogInByGameServices() {
    if (!GetTokens() && !(co_await SignIn::Start()).isSuccess) co_return;
    Reply reply = co_await Service::LogInFederated(*GetTokens(), "gameservices").Direct();
    if (reply.IsSuccess()) AuthorizeProcess(reply.status == newAccount);
    else if (reply.status == restricted) Announce(RestrictionNotice(" "));
}

Routine LoginSceneManager::DeleteGuest() {
    if (_action.IsRunning()) co_return;
    if (!co_await UI->Confirm("이 기기의 게스트 기록을 삭제하시겠습니까?\n삭제한 기록은 되찾을 수 없습니다."))
        co_return;
    Service::ForgetGuest();
}

Routine LoginSceneManager::LogOut() {
    LoadingIcon icon;
    if (!(co_await Service::LogOut().Direct()).IsSuccess()) co_return;
    co_await SignIn::SignOut();
    Backend->StartAnew();  // a log that is still being sent must not become the next player's
    SetButton();
}

void LoginSceneManager::CustomLogin() {
    if (!_action.IsRunning()) UI->OpenUI<LoginUI_CustomLogin>(*_loginUICanvas);
}

Later<Reply> LoginSceneManager::LogIn(string id, string password) {
    LoadingIcon icon;
    Reply reply = co_await Service::LogIn(id, password);
    if (reply.IsSuccess() && Service::Nickname().empty()) AuthorizeProcess(false);
    else if (reply.IsSuccess()) GoNextScene();
    co_return reply;
}

Later<Reply> LoginSceneManager::SignUp(string id, string password) {
    LoadingIcon icon;
    Reply reply = co_await SignUpOnly(id, password);
    if (reply.IsSuccess()) reply = co_await Service::LogIn(id, password);
    if (reply.IsSuccess()) AuthorizeProcess(true);
    co_return reply;
}

Later<Reply> LoginSceneManager::SignUpOnly(string id, string password) {
    LoadingIcon icon;
    Reply reply = co_await Service::SignUp(id, password);
    Log("Sign-up: " + reply.ToString());
    co_return reply;
}

Later<Reply> LoginSceneManager::CreateNickname(string nickname) {
    LoadingIcon icon;
    Reply reply = co_await Service::SetNickname(nickname);
    if (reply.IsSuccess()) GoNextScene();
    co_return reply;
}

Later<bool> LoginSceneManager::RegisterPush(string token) {
    LoadingIcon icon;
    co_return (co_await Service::RegisterPushToken(token)).IsSuccess();
}

void LoginSceneManager::AuthorizeProcess(bool needsConsent) {
    Show(Offer::Nothing);
    if (needsConsent) GetPolicy();
    else CheckNickName();
}

void LoginSceneManager::GetPolicy() {
    UI->OpenUI<LoginUI_Policy>(*_loginUICanvas)->CompleteAction = {this, &LoginSceneManager::CheckNickName};
}

void LoginSceneManager::CheckNickName() {
    if (Service::Nickname().empty()) UI->OpenUI<LoginUI_Nickname>(*_loginUICanvas);
    else OnTouchStartButton();
}

void LoginSceneManager::OnTouchStart() {
    if (_action.IsRunning()) return;
    if (VersionCheckManager::LatestVersion()) GoNextScene();
    else _versionManager->Open(true);
}

Routine LoginSceneManager::GoNextScene() {
    Show(Offer::Nothing);
    Backend->StartAnew();
    SoundManager::instance->PlaySound("StartButtonSound");
    if (LoadingIcon icon; !co_await Backend->CheckNowTime()) co_return;
    if (co_await _gate.Pass()) StaticManager::ChangeScene(Scenes::loading);
    else OnTouchStartButton();
}

DateTime LoginSceneManager::GetNearLocalSaveDateTime() {
    vector<DateTime> times;
    for (auto name : {"UserSkill", "UserReward", "UserData", "UserPartner", "UserEquipment", "UserQuest"})
        for (auto& [title, table] : GameDataList)
            if (table->GetTableName() == name && table->SetLocalDataToLocal() && !table->LastLocalDataTime.empty())
                times.push_back(Util::ToDateTime(table->LastLocalDataTime));
    return DateTimeFinder::FindClosestDateTime(times);
}
