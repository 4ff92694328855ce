#include "server/BackendManager.h"

#include <mutex>

#include "core/ui/AlarmManager.h"
#include "core/ui/popups/AlertUI.h"
#include "core/util/ServerTime.h"
#include "server/Hooks.h"
#include "server/StaticManager.h"
#include "services/Community.h"
#include "services/Service.h"
#include "services/Settings.h"

COMPONENT(BackendManager);

void BackendManager::Created() {
    if (Reply reply = Service::Start(); !reply.IsSuccess()) {
        LogError("The game service does not start: " + reply.ToString());
        return RefuseToStart("저장된 데이터를 열 수 없습니다.\n게임을 종료합니다.");
    }
    SetErrorHandler();
    _isSuccessInit = true;
    Community::Start();
    Community::OnMenuCode += {this, [](const string& code) {
        Community::Close();
        LogDebug(code);
    }};

    Above::SaveBeforeQuit = {this, &BackendManager::SaveBeforeQuit};
    Above::StopUpdate = {this, &BackendManager::StopUpdate};
    Above::SendBugReport = {this, [this](auto... texts) { SendBugReport(texts...); }};

    Game::OnError += {this, &BackendManager::OnError};
    Device::OnPause += {this, [this](bool isPaused) {
        if (isPaused) SaveOnLeaving();
    }};
    Device::OnFocus += {this, [this](bool hasFocus) {
        if (hasFocus) CheckNowTime();
    }};
    Device::OnQuit += {this, [this] {
        SaveOnLeaving();
        Service::DisconnectNotices();
        Service::FinishQueue();  // without its display the game has no further frame
    }};
}

void BackendManager::RefuseToStart(string_view warning) {
    UI->AlertUI().OpenWarningUI("알림", warning, {UI, [] { Game::isQuitting = true; }});
}

static std::mutex queueLock;
static vector<std::function<void()>> executionQueue;

void BackendManager::ExecuteOnMainThread(std::function<void()> action) {
    if (!action) throw std::invalid_argument("action");
    std::lock_guard lock(queueLock);
    executionQueue.push_back(std::move(action));
}

void BackendManager::Update() {
    for (;;) {
        std::unique_lock lock(queueLock);
        if (executionQueue.empty()) return;
        auto action = std::move(executionQueue.front());
        executionQueue.erase(executionQueue.begin());
        lock.unlock();
        action();
    }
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

void BackendManager::ConnectBackendNotification() {
    Service::OnNoticesConnected += {this, [this](bool isIn, const string& reason) {
        if (isIn) AddNotification();
        else Log("No realtime notices: " + reason);
    }};
    Service::ConnectNotices();
}

// Mail, chat and guild listen to the service themselves for the rest.
void BackendManager::AddNotification() {
    auto toast = [this](string_view text) { ExecuteOnMainThread([text] { Announce(text, AnnounceType::Reward); }); };
    Service::OnGuildApplicant += {this, [toast] { toast("새 길드 가입 요청이 왔습니다"); }};
    Service::OnGuildApproved += {this, [toast] { toast("길드 가입 요청이 승인됐습니다."); }};
}

void BackendManager::RefreshPost() {
    if (!IsErrorOccured()) Above::RefreshPost();
}

// What fails in every frame opens the window only once, and what fails because play has stopped not at all.
void BackendManager::OnError(const Game::Failure& failure) {
    if (IsErrorOccured() || Game::IsClosing()) return;
    auto& [className, functionName, place, what] = failure;
    UI->AlertUI().OpenErrorUI(className, functionName, Text("{0}\n{1} {2}", what, Game::scene, place));
}

void BackendManager::StartAnew() {
    StopRoutines();
    _play = Play::Goes;
}

void BackendManager::Stop(Play why) {
    LogDebug("자동 저장을 중지합니다.");
    _play = std::max(_play, why);
    StopJobs();
    Above::StopBattle();
}

void BackendManager::BackToTitle(string_view warning) {
    if (_warning.IsRunning()) return;
    Stop(Play::ErrorBackTitle);
    _warning = Warn(string(warning), true, {this, [] { UI->ChangeScene(Scenes::login); }});
}

void BackendManager::OnServiceError(string_view inPlay, string_view atTitle, Action<> confirmedAtTitle) {
    if (Game::scene != Scenes::login) return BackToTitle(inPlay);
    Stop(Play::ErrorBackTitle);
    if (!_warning.IsRunning()) _warning = Warn(string(atTitle), false, confirmedAtTitle);
}

Routine BackendManager::Warn(string text, bool isAutoConfirm, Action<> confirmed) {
    co_await UI->OpenWarning(text, isAutoConfirm);
    confirmed();
}

Later<bool> BackendManager::CheckNowTime() {
    constexpr int mostFailures = 4;
    bool isKnown = Util::FollowServerTime(co_await Service::ServerTime());
    GetServerTimeFailCount = isKnown ? 0 : GetServerTimeFailCount + 1;
    if (GetServerTimeFailCount <= mostFailures) co_return true;
    BackToTitle("서버와 접속이 원활하지 않습니다. 타이틀로 돌아갑니다.");
    co_return false;
}

Later<bool> BackendManager::WaitForServerTime() {
    constexpr double retrySeconds = 3;
    for (; !IsErrorOccured(); co_await RealSeconds(retrySeconds))
        if (Util::FollowServerTime(co_await Service::ServerTime())) co_return !IsErrorOccured();
    co_return false;
}
