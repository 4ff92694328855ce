/*
 * Keeps what the game stores for a player as rows in named tables, each row split into cells of
 * JSON text. The calls first find a row's number, by its id or as the newest of the caller's rows
 * in a table, and then go through WriteCells or ReadRow. UpdateRow is where a row chosen by id is
 * checked against its owner. NewRow, UpdateRow and CellOf also serve the leaderboards and the
 * sample world.
 */
#include "services/embedded/Areas.h"

namespace Embedded {

constexpr size_t longestName = 100;

// Columns that are not named keep their cells, so an update merges and does not replace. A cell
// whose value is the same is not written again, but updatedAt moves in any case.
static void WriteCells(const Call& call, int64_t row, const Json& columns) {
    for (auto& [name, value] : columns.Members()) {
        // ReadRow takes these names from playerRows; as cells they would stand in the row twice.
        if (name == "inDate" || name == "owner_inDate" || name == "updatedAt") continue;  // the service's own
        if (name.size() > longestName) Refuse(400, "bad column name");
        call.db.Run(
            "INSERT INTO cells VALUES (?, ?, ?) ON CONFLICT DO UPDATE SET value = excluded.value"
            " WHERE value != excluded.value",
            {row, name, Storable(value, name)});
    }
    call.db.Run("UPDATE playerRows SET updatedAt = ? WHERE number = ?", {call.Now(), row});
}

static Json ReadRow(const Call& call, int64_t number) {
    // The row is put together as text and parsed once. The number must belong to a row, as the
    // result of First is used without a test.
    string text =
        call.db
            .First("SELECT id AS inDate, owner AS owner_inDate, updatedAt FROM playerRows WHERE number = ?", {number})
            ->Dump();
    // The closing brace is taken off, each cell is appended after a comma, and the brace is put
    // back at the end: {"inDate":"a"} with a cell gold of 5 becomes {"inDate":"a","gold":5}.
    // Values go in unquoted because they are already JSON.
    text.pop_back();
    for (auto& cell :
         call.db.List("SELECT name, value FROM cells WHERE playerRow = ? ORDER BY rowid", {number}).Items())
        text += Text(",{0}:{1}", cell["name"].Dump(), cell["value"].Text());
    return Json::Parse(text + "}");
}

static int64_t NewestRow(const Call& call, string_view table) {
    int64_t row =
        call.db.NumberOf("SELECT max(number) FROM playerRows WHERE owner = ? AND tableName = ?", {call.player, table});
    // Without rows max gives null, which reads as 0; real row numbers begin at 1.
    if (!row) Refuse(404, Text("no row in {0}", table), "NotFound");
    return row;
}

int64_t NewRow(const Call& call, string_view table, const Json& columns) {
    // The empty updatedAt only satisfies NOT NULL until WriteCells sets the time.
    int64_t row = call.db.NumberOf("INSERT INTO playerRows VALUES (NULL, ?, ?, ?, '') RETURNING number",
                                   {call.NewId(), call.player, table});
    WriteCells(call, row, columns);
    return row;
}

// Takes table, rowId and columns from the call's values. Both refusals come before the first
// write: 404 for an id that is not in this table, 403 for a row that another player owns.
int64_t UpdateRow(const Call& call) {
    string table = call.Words("table"), id = call.Words("rowId");
    int64_t row = call.db.NumberOf("SELECT number FROM playerRows WHERE id = ? AND tableName = ?", {id, table});
    if (!row) Refuse(404, Text("no such row in {0}", table), "NotFound");
    if (call.db.TextOf("SELECT owner FROM playerRows WHERE number = ?", {row}) != call.player)
        Refuse(403, "the row is another player's", "Forbidden");
    WriteCells(call, row, call.Record("columns"));
    return row;
}

Json CellOf(const Call& call, int64_t row, string_view column) {
    string text = call.db.TextOf("SELECT value FROM cells WHERE playerRow = ? AND name = ?", {row, column});
    // A missing cell gives a null Json, which UploadScore relies on to tell that there is no
    // extraData.
    return text.empty() ? Json() : Json::Parse(text);
}

static Reply OwnRows(Call& call) {
    Json numbers =
        call.db.List("SELECT number FROM playerRows WHERE owner = ? AND tableName = ? ORDER BY number DESC LIMIT ?",
                     {call.player, call.Words("table"), call.Number("limit", 1, INT32_MAX)});
    Json rows = Json::List();
    for (auto& row : numbers.Items()) rows.Add(ReadRow(call, std::stoll(row["number"].Text())));
    return Done("rows", std::move(rows));
}

static Reply Insert(Call& call) {
    int64_t row = NewRow(call, call.CleanWords("table", longestName), call.Record("columns"));
    return Done("inDate", call.db.TextOf("SELECT id FROM playerRows WHERE number = ?", {row}));
}

static Reply Update(Call& call) {
    UpdateRow(call);
    return Done();
}

static Reply UpdateOwnRow(Call& call) {
    // No test of the owner is needed, since NewestRow looks only among the caller's rows.
    WriteCells(call, NewestRow(call, call.Words("table")), call.Record("columns"));
    return Done();
}

static Reply TransactionRead(Call& call) {
    Json rows = Json::List();
    // The rows come in the order of the tables asked for. One table without a row refuses the
    // whole call.
    for (auto& table : call.List("tables")) rows.Add(ReadRow(call, NewestRow(call, table.Text())));
    return Done("Responses", std::move(rows));
}

static Reply TransactionWrite(Call& call) {
    // Each update's values are put into the call, so UpdateRow sees it as a single update and
    // checks its owner too.
    for (auto& update : call.List("updates")) UpdateRow(call.With(update));
    return Done();
}

static Reply Flush(Call& call) {
    // The id is not used; it is taken for the write that comes with it.
    call.NewId();  // a commit that writes nothing does not wait for the disk
    return Done();
}

// What the knobs show of a player, also while he could not ask himself.
static Reply ReadRows(Call& call) {
    // OwnRows reads for call.player, so the named player is put there first.
    call.player = call.Words("playerId");
    return OwnRows(call);
}

Handlers RowCalls() {
    return {
        HANDLER(OwnRows, Player, Reads),         HANDLER(Insert, Player, Writes),
        HANDLER(Update, Player, Writes),         HANDLER(UpdateOwnRow, Player, Writes),
        HANDLER(TransactionRead, Player, Reads), HANDLER(TransactionWrite, Player, Writes),
        HANDLER(Flush, Anybody, Syncs),          ORDER(ReadRows, Reads, "playerId table limit"),
    };
}

}
