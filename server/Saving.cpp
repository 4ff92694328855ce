#include "server/Hooks.h"
#include "server/StaticManager.h"
#include "server/data/ConstValue.h"
#include "server/data/GameData.h"
#include "services/Service.h"

using BackendData::Base::GameData;

namespace {

constexpr char offline[] = "인터넷 연결이 끊겨 타이틀로 돌아갑니다.";
constexpr char disconnected[] = "서버와 와 연결이 끊겼습니다. 타이틀로 돌아갑니다.";

// The marked tables, as they are now.
struct MarkedTables {
    vector<Service::RowUpdate> updates;
    string info;  // their names, for a report

    MarkedTables() {
        for (auto& [title, table] : GameDataList)
            if (auto unsaved = table->Unsaved()) {
                updates.push_back({table->GetTableName(), table->GetInDate(), unsaved->row});
                info += table->GetTableName() + "\n";
                last = table.get();
                snapshot = *unsaved;
            }
    }
    // Several go together or not at all.
    Service::Change Send() const {
        if (updates.size() > 1) return Service::TransactionWrite(updates);
        return Service::Update(updates[0].table, updates[0].rowId, updates[0].columns);
    }
    // A transaction leaves the marks: its tables go out again with every later save.
    void Accepted() const {
        if (updates.size() == 1 && last) last->Saved(snapshot);
    }

    Ref<GameData> last;
    GameData::Snapshot snapshot{};
};

// Before the stage scene the records are half loaded, or still those of the play before.
bool AreRecordsLoaded() { return Game::scene != Scenes::login && Game::scene != Scenes::loading; }

Later<Reply> NeverSaved() {
    Later<Reply> refused;
    refused.Lose();
    return refused;
}

}

struct BackendManager::Sent {
    Reply reply;
    bool isTransaction = false;
    Ref<GameData> last;
};

bool BackendManager::MaySave() const { return AreRecordsLoaded() && !IsErrorOccured(); }

bool BackendManager::AdmitSave(string_view kind) {
    if (HasErrorBackTitle() && Game::scene != Scenes::login) RefuseSave(kind);
    return MaySave();
}

void BackendManager::RefuseSave(string_view occasion) {
    SendNotDataSave(Text("{0} : {1}", occasion, Clock::KoreaNow().ToString()));
    BackToTitle(disconnected);
}

static string StampSave() {  // answers the time of the save before
    string before = Above::StampSaveTime();
    Above::OnSaveStamped();
    return before;
}

Later<Reply> BackendManager::UpdateAllGameData() { return AdmitSave("AllGameData") ? SaveAtFrameEnd() : NeverSaved(); }

Later<Reply> BackendManager::SaveAtFrameEnd() {
    string preLastSaveTime = StampSave();
    co_await _dueSaves.emplace_back();
    co_return co_await (MaySave() ? Save(preLastSaveTime) : NeverSaved());
}

void BackendManager::SendDueSaves() {
    for (Routine& save : std::exchange(_dueSaves, {})) save.Set();
}

Routine BackendManager::UpdateAllGameDataForce() {
    co_await _dueSaves.emplace_back();
    if (!AreRecordsLoaded() || _play == Play::ErrorOccured) co_return;
    string preLastSaveTime = StampSave();
    auto [reply, isTransaction, last] = co_await SendMarkedTables();
    if (!isTransaction && reply.IsSuccess() && last) last->SaveLocalData();
    if (!isTransaction || reply.IsSuccess()) co_return;
    Above::RestoreSaveTime(preLastSaveTime);
    if (reply.status != 0 && !reply.Says("HttpRequestException")) co_return;
    InsertLog(LogType::HttpRequestException, "인터넷", 10);
    FailSave(offline);
}

Later<Reply> BackendManager::Save(string preLastSaveTime) {
    auto [reply, isTransaction, last] = co_await SendMarkedTables();
    if (isTransaction && reply.IsSuccess()) {
        LogDebug("----세이브 응답 시간 변경----");
        WatchSaveTime();
        Above::SendDataReport();
    } else if (isTransaction) {
        Above::RestoreSaveTime(preLastSaveTime);
        if (!reply.body.Has("trouble")) FailSave(offline);  // else its own notice follows
    }
    co_return reply;
}

Later<BackendManager::Sent> BackendManager::SendMarkedTables() {
    MarkedTables changes;
    if (changes.updates.empty()) co_return Sent{Reply{200}};
    bool isTransaction = changes.updates.size() > 1;
    if (isTransaction) _lastSaveRequestTime = Time::realNow;
    Reply reply = co_await changes.Send();
    string outcome = reply.ToString() + "\n" + changes.info;
    LogDebug(outcome);
    if (reply.IsSuccess()) changes.Accepted();
    else SendBugReport("BackendManager", "UpdateAllGameData", outcome);
    co_return Sent{reply, isTransaction, changes.last};
}

std::optional<Reply> BackendManager::UpdateAllGameDataNoAnsyc() {
    if (!MaySave()) return {};
    MarkedTables changes;
    if (changes.updates.empty()) return {};
    Service::FinishQueue();  // an older save must not come after it
    Reply reply = changes.Send().Blocking();
    if (reply.IsSuccess()) changes.Accepted();
    return reply;
}

Later<Reply> BackendManager::UpdatePVPGameData() {
    if (!AdmitSave("PVPGameData")) co_return co_await NeverSaved();
    Reply reply = co_await Above::SavePVPData();
    if (!reply.IsSuccess()) {
        SendBugReport("BackendManager", "UpdatePVPGameData", reply.ToString());
        BackToTitle(disconnected);
    }
    co_return reply;
}

void BackendManager::UpdateAllLocalGameData() {
    if (HasErrorBackTitle()) return;
    for (auto& [title, table] : GameDataList) table->SaveLocalData();
    LogDebug("로컬 데이터 업데이트");
}

void BackendManager::WatchSaveTime() {
    float limit = Chart::ConstValue->GetValue(Const::CONST_SERVER_TIME_VALUE, 0);
    if (limit == 0 || HasErrorBackTitle() || Time::realNow - _lastSaveRequestTime <= limit) return;
    SendBugReport("BackendManager", "WatchSaveTime", "데이터 요청 시간");
    FailSave("서버 요청 중 오류가 발생해 타이틀로 돌아갑니다.");
}

void BackendManager::FailSave(string_view warning) {
    if (Game::scene == Scenes::login) Stop(Play::ErrorBackTitle);
    else BackToTitle(warning);
}

// A game in the background may be ended without a word. At the end, the services send what is still queued.
void BackendManager::SaveOnLeaving() {
    if (MaySave()) Save(StampSave());
}

Later<bool> BackendManager::SaveBeforeQuit() {
    if (!MaySave()) co_return false;
    co_return (co_await Save(StampSave())).IsSuccess();
}
