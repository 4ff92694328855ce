#include "server/data/GameData.h"

#include "server/data/LocalForm.h"
#include "services/SaveFile.h"

namespace BackendData::Base {

void GameData::Load(const Json& row) {
    _isUnreadable = true;
    ReadPart(name, [&] {
        string inDate = row["inDate"].Text(), time = row["updatedAt"].Text();
        SetServerDataToLocal(row);
        _inDate = inDate;
        updatedAt = time;
    });
    _isUnreadable = false;
    _savedChanges = _changes;
    Loaded();
}

Json GameData::StartNew() {
    if (_isUnreadable) throw std::logic_error(name + ": the player has a row already");
    updatedAt = Clock::KoreaNow().ToUsString();
    InitializeData();
    return GetParam();
}

void GameData::Inserted(string inDate) { _inDate = std::move(inDate); }

std::optional<GameData::Snapshot> GameData::Unsaved() const {
    if (!CanSave() || !IsChangedData()) return {};
    return Snapshot{GetParam(), _changes};
}

bool GameData::SetLocalDataToLocal(string_view nickname) {
    if (nickname.empty() || nickname == "." || nickname == "..") return false;
    SaveFile file(nickname, name);
    if (!file.Exists()) return false;
    if (LocalColumns().empty()) return true;

    Json row = GetParam();
    for (string_view column : LocalColumns())
        if (Json value; file.Load(column, value)) row.Set(column, LocalForm::ToPlain(value));
    ReadPart(name, [&] { SetServerDataToLocal(row); });
    file.Load("LastLocalDataTime", LastLocalDataTime);
    return true;
}

}
