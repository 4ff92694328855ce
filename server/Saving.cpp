#include "server/Hooks.h"
#include "server/StaticManager.h"
#include "server/data/ConstValue.h"
#include "server/data/GameData.h"
#include "services/Service.h"

using BackendData::Base::GameData;

// Before the stage scene the records are half loaded, or still those of the play before.
bool BackendManager::MaySave() const {
    if (Game::scene == Scenes::login || Game::scene == Scenes::loading) return false;
    return !StaticManager::HasErrorBackTitle && !_isErrorOccured;
}

Later<Reply> BackendManager::UpdateAllGameData() {
    if (MaySave()) return Save();
    if (StaticManager::HasErrorBackTitle && Game::scene != Scenes::login) {
        SendNotDataSave("AllGameData : " + Clock::KoreaNow().ToString());
        BackToTitle("서버와 와 연결이 끊겼습니다. 타이틀로 돌아갑니다.");
    }
    Later<Reply> refused;
    refused.Lose();
    return refused;
}

Later<Reply> BackendManager::Save() {
    string preLastSaveTime = Above::StampSaveTime(), info;
    Above::OnSaveStamped();
    vector<std::pair<Ref<GameData>, GameData::Snapshot>> changed;
    vector<Service::RowUpdate> updates;
    for (auto& [title, table] : GameDataList)
        if (auto unsaved = table->Unsaved()) {
            changed.emplace_back(table.get(), *unsaved);
            updates.push_back({table->GetTableName(), table->GetInDate(), unsaved->row});
            info += table->GetTableName() + "\n";
        }
    if (updates.empty()) co_return Reply{200};

    if (updates.size() == 1) {
        Reply reply = co_await Service::Update(updates[0].table, updates[0].rowId, updates[0].columns);
        auto& [table, snapshot] = changed[0];
        if (!reply.IsSuccess()) SendBugReport("BackendManager", "UpdateAllGameData", reply.ToString() + "\n" + info);
        else if (table) table->Saved(snapshot);
        co_return reply;
    }

    // A transaction leaves the marks: its tables go out again with every later save.
    _lastSaveRequestTime = Time::realNow;
    Reply reply = co_await Service::TransactionWrite(updates);
    if (reply.IsSuccess()) {
        WatchSaveTime();
        Above::SendDataReport();
    } else {
        SendBugReport("BackendManager", "UpdateAllGameData", reply.ToString() + "\n" + info);
        Above::RestoreSaveTime(preLastSaveTime);
        FailSave("인터넷 연결이 끊겨 타이틀로 돌아갑니다.");
    }
    co_return reply;
}

void BackendManager::WatchSaveTime() {
    float limit = Chart::ConstValue->GetValue(Const::CONST_SERVER_TIME_VALUE, 0);
    if (limit == 0 || StaticManager::HasErrorBackTitle || Time::realNow - _lastSaveRequestTime <= limit) return;
    SendBugReport("BackendManager", "WatchSaveTime", "데이터 요청 시간");
    FailSave("서버 요청 중 오류가 발생해 타이틀로 돌아갑니다.");
}

void BackendManager::FailSave(string_view warning) {
    if (Game::scene != Scenes::login) return BackToTitle(warning);
    StopUpdate();
    StaticManager::HasErrorBackTitle = true;
}

// A game in the background may be ended without a word. At the end, the services send what is still queued.
void BackendManager::SaveOnLeaving() {
    if (MaySave()) Save();
}

Later<bool> BackendManager::SaveBeforeQuit() {
    if (!MaySave()) co_return false;
    co_return (co_await Save()).IsSuccess();
}
