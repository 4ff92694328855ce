#pragma once
#include <unordered_map>

struct sqlite3;
struct sqlite3_stmt;

namespace Embedded {

// A statement is a literal: nothing from outside can become part of one.
struct Sql {
    const char* text;
    consteval Sql(const char* text) : text(text) {}
};

// The service's file. Every failure throws and names it.
class Database {
public:
    using Values = std::initializer_list<TextValue>;

    explicit Database(string path);  // a damaged or foreign file is left as it is
    Database(const Database&) = delete;
    ~Database();

    bool IsEmpty();
    void MakeTables();
    void Upgrade();                // from an earlier version; in a transaction
    void WaitForDisk(bool waits);  // at the commits from now on, so that they outlive a power cut

    int Run(Sql sql, Values values = {});  // how many rows it has changed
    // Rows are records with the names of the statement's columns, without those that are null.
    Json List(Sql sql, Values values = {});
    std::optional<Json> First(Sql sql, Values values = {});
    string TextOf(Sql sql, Values values = {});     // of a statement with one cell; empty without
    int64_t NumberOf(Sql sql, Values values = {});  // 0 without

    // Taken back, unless it is committed. Only one game at a time can be in one that writes.
    class Transaction {
    public:
        Transaction(Database& database, bool writes);
        Transaction(const Transaction&) = delete;
        ~Transaction();
        void Commit() { _database.Run("COMMIT"); }

    private:
        Database& _database;
    };

private:
    void Open();
    void Close();
    void RunScript(const string& script);
    void Each(Sql sql, Values values, auto each);
    [[noreturn]] void Fail(string_view what) const;

    string _path;
    bool _waitsForDisk = false;
    sqlite3* _file = nullptr;
    std::unordered_map<const char*, sqlite3_stmt*> _statements;
};

}
