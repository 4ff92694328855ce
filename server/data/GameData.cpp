/*
 * Fills one player's table from the service's row, or from defaults for a new player, and writes
 * it back whole. The row's id, set by Load() or Inserted(), and the unreadable flag decide whether
 * it may be written. A running count of changes, compared with the count last saved, tells whether
 * there is anything to write.
 */
#include "server/data/GameData.h"

#include "core/Above.h"
#include "server/data/LocalForm.h"
#include "services/SaveFile.h"
#include "services/Service.h"

namespace BackendData::Base {

void GameData::Load(const Json& row) {
    // Raised before the reading and lowered after it: a throw in between leaves it up, and
    // CanSave() and StartNew() then refuse.
    _isUnreadable = true;
    ReadPart(name, [&] {
        string inDate = row["inDate"].Text(), time = row["updatedAt"].Text();
        SetServerDataToLocal(GetColumnName().empty() ? row : row[GetColumnName()]);
        _inDate = inDate;
        updatedAt = time;
    });
    _isUnreadable = false;
    // Comes before Loaded(), so that changes marked there still count as unsaved.
    _savedChanges = _changes;
    Loaded();
}

Json GameData::StartNew() {
    if (_isUnreadable) throw std::logic_error(name + ": the player has a row already");
    updatedAt = Clock::KoreaNow().ToUsString();
    Clear();
    InitializeData();
    return GetParam();
}

void GameData::MarkGrown() {
    MarkChanged();
    Above::Grown(true);
}

void GameData::Inserted(string inDate) { _inDate = std::move(inDate); }

std::optional<GameData::Snapshot> GameData::Unsaved() const {
    if (!CanSave() || !IsChangedData()) return {};
    return Snapshot{GetParam(), _changes};
}

Service::RowUpdate GameData::GetTransactionUpdateValue() const { return {name, _inDate, GetParam()}; }

static Reply NoRow() { return Reply{404}; }

Later<Reply> GameData::Update() {
    if (!CanSave()) co_return NoRow();
    auto update = GetTransactionUpdateValue();
    Reply reply = co_await Service::Update(update.table, update.rowId, update.columns);
    LogDebug(Text("{0} {1} {2} : {3}", update.table, update.rowId, Service::PlayerId(), reply.ToString()));
    co_return reply;
}

Reply GameData::UpdateNoAsync() { return CanSave() ? Service::Update(name, _inDate, GetParam()).Blocking() : NoRow(); }

bool GameData::SetLocalDataToLocal() {
    if (Service::Nickname().empty()) return false;
    SaveFile file(Service::Nickname(), name);
    if (!file.Exists() || LocalColumns().empty()) return file.Exists();

    // Held back until the columns are read, since a fault must change nothing.
    string time = LastLocalDataTime;
    file.Load("LastLocalDataTime", time);
    if (_inDate.empty()) {
        // Starts from the present values, which a column missing from the file keeps.
        Json row = GetParam();
        for (string_view column : LocalColumns())
            if (Json value; file.Load(column, value)) row.Set(column, LocalForm::ToPlain(value));
        ReadPart(Text("the local file {0}", name), [&] { SetServerDataToLocal(row); });
    }
    LastLocalDataTime = time;
    return true;
}

}
