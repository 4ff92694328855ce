#include "server/BackendManager.h"

#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "server/Hooks.h"
#include "services/Community.h"
#include "services/Service.h"
#include "services/Settings.h"

COMPONENT(BackendManager);

void BackendManager::Created() {
    if (Reply reply = Service::Start(); !reply.IsSuccess()) {
        LogError("The game service does not start: " + reply.ToString());
        Game::isQuitting = true;
        return;
    }
    SetErrorHandler();
    AddNotification();
    Community::Start();
    Community::OnMenuCode += {this, [](const string& code) { Community::Close(), LogDebug(code); }};

    Above::UpdateAllGameData += {this, &BackendManager::UpdateAllGameData};
    Above::SaveBeforeQuit = {this, &BackendManager::SaveBeforeQuit};
    Above::StopUpdate += {this, &BackendManager::StopUpdate};
    Above::InsertLog += {this, &BackendManager::InsertLog};
    Above::SendBugReport += {this, [this](string className, string functionName, string detail) {
                                 SendBugReport(className, functionName, detail);
                             }};

    Device::OnPause += {this, &BackendManager::OnPause};
    Device::OnFocus += {this, [this](bool hasFocus) {
                            if (hasFocus) CheckNowTime();
                        }};
    Device::OnQuit += {this, [] { Service::DisconnectNotices(); }};
}

void BackendManager::SetErrorHandler() {
    Action<> quit{this, [] { Game::isQuitting = true; }};
    Action<> openBoard{this, [] { Community::OpenBoard(Settings::GetInt("maintenanceBoard")); }};
    auto onMaintenance = [=, this] {
        OnServiceError("현재 서버 점검중입니다. 타이틀로 돌아갑니다.",
                       "현재 서버가 <#ff0000>점검</color>상태이므로 접속이 불가능합니다.\n"
                       "자세한 사항은 <#00ff00>게시판</color>에서 확인 가능합니다.",
                       openBoard);
    };
    auto onTooManyRequests = [=, this] {
        InsertLog(LogType::UseCheat, "요청", 10);
        OnServiceError("비정상적인 행동이 감지되었습니다. 타이틀로 돌아갑니다.",
                       "비정상적인 행동이 감지되었습니다. 접속이 불가능합니다.", quit);
    };
    auto onOtherDeviceLogin = [=, this] {
        InsertLog(LogType::FailRefreshToken, "토큰만료", 10);
        OnServiceError("다른 기기에서 로그인이 감지되었습니다. 타이틀로 돌아갑니다.",
                       "다른 기기에서 로그인이 감지되었습니다. 접속이 불가능합니다.", quit);
    };
    Service::OnMaintenance += {this, onMaintenance};
    Service::OnTooManyRequests += {this, onTooManyRequests};
    Service::OnOtherDeviceLogin += {this, onOtherDeviceLogin};
    Service::OnStatusChanged += {this, [](int status) { LogDebug(Text("server status {0}", status)); }};
}

// Mail, chat and guild listen to the service themselves for the rest.
void BackendManager::AddNotification() {
    static auto toast = [](string_view text) { AlarmManager::instance->ShowAnnounce(text, AnnounceType::Reward); };
    Service::OnGuildApplicant += {this, [] { toast("새 길드 가입 요청이 왔습니다"); }};
    Service::OnGuildApproved += {this, [] { toast("길드 가입 요청이 승인됐습니다."); }};
    Service::OnNoticesConnected += {this, [](bool isIn, const string& reason) {
                                        if (!isIn) Log("No realtime notices: " + reason);
                                    }};
}

void BackendManager::StopUpdate() {
    LogDebug("자동 저장을 중지합니다.");
    _isErrorOccured = true;
    StopJobs();
    Above::StopBattle();
}

void BackendManager::BackToTitle(string_view warning) {
    StopUpdate();
    HasErrorBackTitle = true;
    if (!_warning.IsRunning()) _warning = Warn(string(warning), true, {this, [] { UI->ChangeScene(Scenes::login); }});
}

void BackendManager::OnServiceError(string_view inPlay, string_view atTitle, Action<> confirmedAtTitle) {
    if (Game::scene != Scenes::login) return BackToTitle(inPlay);
    StopUpdate();
    HasErrorBackTitle = true;
    if (!_warning.IsRunning()) _warning = Warn(string(atTitle), false, confirmedAtTitle);
}

Routine BackendManager::Warn(string text, bool isAutoConfirm, Action<> confirmed) {
    co_await UI->OpenWarning(text, isAutoConfirm);
    confirmed();
}

Later<bool> BackendManager::CheckNowTime() {
    constexpr int mostFailures = 4;
    Reply reply = co_await Service::ServerTime();
    GetServerTimeFailCount = reply.IsSuccess() ? 0 : GetServerTimeFailCount + 1;
    if (GetServerTimeFailCount <= mostFailures) co_return true;
    BackToTitle("서버와 접속이 원할하지 않습니다. 타이틀로 돌아갑니다.");
    co_return false;
}

Routine BackendManager::OnPause(bool isPaused) {
    constexpr double shortestAbsence = 3 * 60;
    auto pausedAt = std::exchange(_stopPauseGameTime, {});
    if (Game::scene != Scenes::stage) co_return;
    if (isPaused) {
        _stopPauseGameTime = Clock::KoreaNow();
        co_return;
    }
    double away = pausedAt ? Clock::KoreaNow() - *pausedAt : 0;
    if (co_await CheckNowTime() && !_isErrorOccured && away > shortestAbsence) Above::GetPauseReward(away);
}
