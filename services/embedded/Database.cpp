#include "services/embedded/Database.h"

#include <sqlite3.h>

#include <filesystem>

#include "services/embedded/Schema.h"

namespace Embedded {

static string_view TextAt(sqlite3_stmt* row, int column) {
    auto text = reinterpret_cast<const char*>(sqlite3_column_text(row, column));
    return {text, size_t(sqlite3_column_bytes(row, column))};
}

static Json RecordOf(sqlite3_stmt* row) {
    Json record = Json::Record();
    for (int i = 0; i < sqlite3_column_count(row); ++i) {
        int type = sqlite3_column_type(row, i);
        if (type == SQLITE_INTEGER) record.Set(sqlite3_column_name(row, i), int64_t(sqlite3_column_int64(row, i)));
        else if (type == SQLITE_FLOAT) record.Set(sqlite3_column_name(row, i), sqlite3_column_double(row, i));
        else if (type != SQLITE_NULL) record.Set(sqlite3_column_name(row, i), TextAt(row, i));
    }
    return record;
}

static int Bind(sqlite3_stmt* statement, int place, const TextValue& value) {
    if (value.kind == TextValue::Whole) return sqlite3_bind_int64(statement, place, value.whole);
    if (value.kind == TextValue::Real) return sqlite3_bind_double(statement, place, value.real);
    const char* text = value.words.empty() ? "" : value.words.data();  // no pointer would bind null
    return sqlite3_bind_text64(statement, place, text, value.words.size(), SQLITE_STATIC, SQLITE_UTF8);
}

void Database::Each(Sql sql, Values values, auto each) {
    sqlite3_stmt*& statement = _statements[sql.text];
    if (!statement && sqlite3_prepare_v2(_file, sql.text, -1, &statement, nullptr) != SQLITE_OK)
        Fail(sqlite3_errmsg(_file));
    AtEnd reset = [&] { sqlite3_reset(statement); };
    int place = 0, result;
    for (auto& value : values)
        if (Bind(statement, ++place, value) != SQLITE_OK) Fail(sqlite3_errmsg(_file));
    while ((result = sqlite3_step(statement)) == SQLITE_ROW) each(statement);
    if (result != SQLITE_DONE) Fail(sqlite3_errmsg(_file));
}

Database::Database(string path) : _path(std::move(path)) {
    try {
        Open();
    } catch (...) {
        if (_file) sqlite3_db_config(_file, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, nullptr);
        Close();
        throw;
    }
}
Database::~Database() { Close(); }

void Database::Open() {
    constexpr int patienceMilliseconds = 5000, pause = 10;
    auto folder = std::filesystem::absolute(_path).parent_path();
    create_directories(folder);
    std::error_code refusal;  // by a disk that knows no modes, or by a folder's other owner
    permissions(folder, std::filesystem::perms::owner_all, refusal);  // it holds secrets
    if (refusal) LogOnce(Text("{0} may be open to others: {1}", folder.string(), refusal.message()));
    if (sqlite3_open(_path.c_str(), &_file) != SQLITE_OK) Fail(sqlite3_errmsg(_file));
    // Reading it would leave read-only files beside it, which go on blocking it when it has been made writable.
    if (sqlite3_db_readonly(_file, "main")) Fail("it cannot be written");
    sqlite3_busy_timeout(_file, patienceMilliseconds);

    if (!IsEmpty()) {
        if (NumberOf("PRAGMA application_id") != applicationId) Fail("it is not the service's");
        if (int64_t version = NumberOf("PRAGMA user_version"); version < 1 || version > schemaVersion)
            Fail("it is of another version of the service");
        if (string verdict = TextOf("PRAGMA quick_check(1)"); verdict != "ok") Fail("it is damaged: " + verdict);
    }
    // With a write-ahead log, a commit outlives a kill without waiting for the disk, and readers never wait.
    // The change to it does not heed the timeout when two games start together.
    for (int waited = 0; sqlite3_exec(_file, "PRAGMA journal_mode = WAL", {}, {}, {}) != SQLITE_OK; waited += pause) {
        if (sqlite3_errcode(_file) != SQLITE_BUSY || waited >= patienceMilliseconds) Fail(sqlite3_errmsg(_file));
        sqlite3_sleep(pause);
    }
    Run("PRAGMA synchronous = NORMAL");
    Run("PRAGMA foreign_keys = ON");
    Run("PRAGMA secure_delete = ON");
}

void Database::Close() {
    for (auto& [sql, statement] : _statements) sqlite3_finalize(statement);
    sqlite3_close(_file);
}

void Database::Fail(string_view what) const { throw std::runtime_error(Text("{0}: {1}", _path, what)); }

bool Database::IsEmpty() { return NumberOf("SELECT count(*) FROM sqlite_schema") == 0; }

void Database::RunScript(const string& script) {
    if (sqlite3_exec(_file, script.c_str(), {}, {}, {}) != SQLITE_OK) Fail(sqlite3_errmsg(_file));
}

void Database::MakeTables() {
    RunScript(Text("PRAGMA application_id = {0}; PRAGMA user_version = {1};", applicationId, schemaVersion) + schema +
              schemaOf2);
}

void Database::Upgrade() {
    if (NumberOf("PRAGMA user_version") == 1) RunScript(string(upgradeFrom1[0]) + schemaOf2 + upgradeFrom1[1]);
    if (NumberOf("PRAGMA user_version") == 2) RunScript(upgradeFrom2);
}

void Database::WaitForDisk(bool waits) {
    if (std::exchange(_waitsForDisk, waits) != waits)
        RunScript(waits ? "PRAGMA synchronous = FULL" : "PRAGMA synchronous = NORMAL");
}

int Database::Run(Sql sql, Values values) {
    Each(sql, values, [](auto) {});
    return sqlite3_changes(_file);
}

Json Database::List(Sql sql, Values values) {
    Json rows = Json::List();
    Each(sql, values, [&](auto row) { rows.Add(RecordOf(row)); });
    return rows;
}

std::optional<Json> Database::First(Sql sql, Values values) {
    std::optional<Json> first;
    Each(sql, values, [&](auto row) { first = first ? first : RecordOf(row); });
    return first;
}

string Database::TextOf(Sql sql, Values values) {
    string text;
    Each(sql, values, [&](auto row) { text = TextAt(row, 0); });
    return text;
}

int64_t Database::NumberOf(Sql sql, Values values) {
    int64_t number = 0;
    Each(sql, values, [&](auto row) { number = sqlite3_column_int64(row, 0); });
    return number;
}

Database::Transaction::Transaction(Database& database, bool writes) : _database(database) {
    database.Run(writes ? Sql("BEGIN IMMEDIATE") : Sql("BEGIN"));
}

Database::Transaction::~Transaction() {
    if (!sqlite3_get_autocommit(_database._file)) sqlite3_exec(_database._file, "ROLLBACK", {}, {}, {});
}

}
