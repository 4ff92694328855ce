#include "core/defs/Constants.h"
#include "core/util/TimeText.h"
#include "server/Hooks.h"
#include "server/StaticManager.h"
#include "server/data/ConstValue.h"
#include "services/Service.h"

void BackendManager::StartUpdate() {
    StopJobs();
    if (IsErrorOccured()) return;
    _jobs = {
        Repeat<RealSeconds>(Constants::RankReUpdateTimeSecond,
                            {this, [this] { UpdateUserRankScore(Define::RankType::Stage); }}),
        Repeat<Seconds>(600, {this, [] { Above::PollAdminPost(); }}),
        Repeat<RealSeconds>(60, {this, [] { Above::AddMission(Define::MissionContentType::GamePlayTime, 1); }}),
        CheckDays(),
        Repeat<RealSeconds>(120, {this, &BackendManager::CheckServerStatus}),
    };
    PayOwedCoupons();
}

void BackendManager::StopJobs() {
    for (Routine& job : std::exchange(_jobs, {})) job.Stop();
}

template <class Pause> Routine BackendManager::Repeat(double seconds, Action<> job) {
    for (;;) {
        co_await Pause(seconds);
        job();
    }
}

Later<std::optional<Reply>> BackendManager::UpdateUserRankScore(Define::RankType rankType) {
    if (!MaySave()) co_return std::nullopt;  // an upload writes the player's row
    co_return co_await Above::UploadScore(rankType);
}

Routine BackendManager::CheckDays() {
    for (co_await NextFrame();;) {
        AttendanceCheck();
        co_await RealSeconds(std::min(60.0, Util::SecondsToMidnight()));  // what is done after midnight counts
    }
}

bool BackendManager::AttendanceCheck() { return !HasErrorBackTitle() && Above::RefreshIfNewDay(); }

Routine BackendManager::CheckServerStatus() {
    Reply reply = co_await Service::ServerStatus();
    int status = 0;
    if (reply.IsSuccess()) Read(reply.body["serverStatus"], status);
    if (status != Service::maintenanceStatus) co_return;
    LogDebug("점검중");
    BackToTitle("현재 서버 점검중입니다. 타이틀로 돌아갑니다.");
}

Routine BackendManager::RefreshToken() {
    constexpr double period = 8 * 3600, retrySeconds = 15;
    for (int failures = 0; failures < 3;) {
        co_await Seconds(failures ? retrySeconds : period);
        Reply reply = co_await Service::RenewToken();
        failures = reply.IsSuccess() ? 0 : failures + 1;
        if (!reply.Says("bad refreshToken")) continue;
        Warn("중복 로그인이 발생했습니다. 타이틀로 돌아갑니다.", true, {this, [] { UI->ChangeScene(Scenes::login); }});
        break;
    }
    InsertLog(LogType::FailRefreshToken, "토큰만료", 10);
    BackToTitle("토큰 재발급에 문제가 발생하였습니다. 타이틀로 돌아갑니다.");
}

constexpr double quarterHour = 900;

Routine BackendManager::CoStartServerUpdateCheck() {
    co_await RealSeconds(quarterHour);
    if (Chart::ConstValue->GetValue(Const::CONST_DATA_SAVE_CHECK, 0) == 0) co_return;
    for (;;) {
        co_await RealSeconds(quarterHour);
        if (Game::scene == Scenes::login) co_await RealSeconds(quarterHour);
        if (Clock::KoreaNow() - Util::ToDateTime(Above::LastSaveTime()) > quarterHour) UpdateAllGameDataForce();
    }
}

Routine BackendManager::UpdateGameDataTransaction() {
    for (co_await RealSeconds(quarterHour); !IsErrorOccured(); co_await RealSeconds(quarterHour)) UpdateAllGameData();
    RefuseSave("코루틴 종료");
}
