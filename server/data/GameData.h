#pragma once
#include <memory>

#include "server/data/Normal.h"
#include "services/Reply.h"

namespace Service {
struct RowUpdate;
}

namespace BackendData::Base {

// A player's table: one row on the service, which is always written whole.
class GameData : public Normal {
public:
    string updatedAt;                 // the service's own column
    string LastLocalDataTime;         // of the local file
    bool IsChangedLocalData = false;  // it differs from that file

    const string& GetTableName() const { return name; }
    virtual string_view GetColumnName() const { return {}; }  // that holds its data; empty: the whole row does
    const string& GetInDate() const { return _inDate; }       // the row's id; empty until it is read or inserted
    virtual Json GetParam() const = 0;
    // The row as a score's upload writes it. None from a table that has no scores, or may not be saved.
    virtual std::optional<Json> GetRankParam() const { return {}; }

    // A table is filled from the player's row. A fault throws, naming table and column: then nothing is read, and
    // the table is never saved, so that the row stays as it is.
    void Load(const Json& row);
    // Or it is filled for a new player: this is the row to insert, and the service answers with its id.
    Json StartNew();
    void Inserted(string inDate);
    bool CanSave() const { return !_inDate.empty() && !_isUnreadable; }

    // Who changes a table marks it. A save takes Unsaved() and, once the service has accepted it, hands it to Saved():
    // what has changed in between keeps its mark.
    struct Snapshot {
        Json row;
        uint64_t changes;
    };
    void MarkChanged() {
        ++_changes;
        IsChangedLocalData = true;
    }
    void MarkGrown();  // likewise, where the lord's numbers come from it
    bool IsChangedData() const { return _changes != _savedChanges; }
    std::optional<Snapshot> Unsaved() const;  // none when there is nothing to save, or nothing may be saved
    void Saved(const Snapshot& snapshot) { _savedChanges = std::max(_savedChanges, snapshot.changes); }

    // These write the row whether it is marked or not, and leave the mark.
    Service::RowUpdate GetTransactionUpdateValue() const;
    Later<Reply> Update();

    // Reads the LocalColumns() from the logged-in player's file of this table on this device. False without that file.
    // He can edit it: so a row of the service is never replaced. A fault throws, and changes nothing.
    virtual bool SetLocalDataToLocal();
    virtual void SaveLocalData() {}  // no table writes its file

    // Nothing in the game calls these yet.
    Reply UpdateNoAsync();  // like Update(), and waits for the answer

protected:
    void ClearChanged() {
        _savedChanges = _changes;
        IsChangedLocalData = false;
    }
    virtual void Clear() {}  // forgets what a local file has brought
    virtual vector<string_view> LocalColumns() const { return {}; }
    virtual void InitializeData() {}                         // where a new player differs from the row's defaults
    virtual void SetServerDataToLocal(const Json& row) = 0;  // all columns or none
    virtual void Loaded() {}                                 // after a row was read; the design tables are there

private:
    string _inDate;
    uint64_t _changes = 0, _savedChanges = 0;
    bool _isUnreadable = false;
};

// A player's table whose fields are the columns of a ROW. A field's default is what a row without that column means.
template <Row Columns> class Record : public GameData, public Columns {
public:
    Record() : Columns{} {}
    Json GetParam() const override { return Write<Columns>(*this); }

protected:
    void Clear() override { static_cast<Columns&>(*this) = {}; }
    void SetServerDataToLocal(const Json& row) override {
        Columns columns{};
        Read(row, columns);
        static_cast<Columns&>(*this) = std::move(columns);
    }
};

}

// The saved tables by the name that the loading screen shows, in the order in which they are read and written.
inline Map<string, std::unique_ptr<BackendData::Base::GameData>> GameDataList;
