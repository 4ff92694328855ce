#include "server/data/GameData.h"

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

}
