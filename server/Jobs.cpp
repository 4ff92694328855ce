#include "core/defs/Constants.h"
#include "server/BackendManager.h"
#include "server/Hooks.h"
#include "services/Service.h"

void BackendManager::StartUpdate() {
    StopJobs();
    if (_isErrorOccured) return;
    _jobs = {
        Repeat<RealSeconds>(Constants::RankReUpdateTimeSecond,
                            {this, [this] { UpdateUserRankScore(Define::RankType::Stage); }}),
        Repeat<Seconds>(600, {this, [] { Above::PollAdminPost(); }}),
        Repeat<RealSeconds>(60, {this, [] { Above::AddMission(Define::MissionContentType::GamePlayTime, 1); }}),
        CheckDays(),
        Repeat<RealSeconds>(120, {this, &BackendManager::CheckServerStatus}),
    };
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
    for (co_await NextFrame();; co_await RealSeconds(60)) Above::AttendanceCheck();
}

Routine BackendManager::CheckServerStatus() {
    Reply reply = co_await Service::ServerStatus();
    int status = 0;
    if (reply.IsSuccess()) Read(reply.body["serverStatus"], status);
    if (status == Service::maintenanceStatus) BackToTitle("현재 서버 점검중입니다. 타이틀로 돌아갑니다.");
}
