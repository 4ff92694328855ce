/*
 * Opens the services on a fresh temporary folder and logs a guest in; the destructor closes them
 * before it deletes the folder. The helpers add rows through the service, or straight into its
 * database file.
 */
#pragma once
#include <filesystem>

#include "services/Service.h"
#include "services/Services.h"
#include "services/embedded/Database.h"

// A logged-in player on a temporary folder, whose design tables lie in it too.
struct Session {
    string folder = std::filesystem::temp_directory_path() / "bench-XXXXXX";

    Session() {
        // mkdtemp() replaces the six X in place, so from here on the folder holds its real path.
        Device::Open(mkdtemp(folder.data()));
        Services::Open(folder, {.tables = folder});
        Must(Service::LogInAsGuest());
    }
    ~Session() {
        Services::Close();
        Device::Open({});
        std::filesystem::remove_all(folder);
    }
    static Json Must(const Service::Query& call) {
        Reply reply = call.Blocking();
        if (!reply.IsSuccess()) throw std::runtime_error(reply.ToString());
        return reply.body;
    }
    static string Insert(string_view table) { return Must(Service::Insert(table, Json::Record()))["inDate"].Text(); }

    void AddRankedPlayers(int64_t count) const {
        Embedded::Database file(folder + "/service/service.db");
        // The first row comes without a test, so the count must be at least 1; a count of 3 gives
        // p1, p2 and p3.
        file.Run(
            "WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < ?)"
            " INSERT INTO players (id, nickname, lastLogin) SELECT 'p' || i, 'player' || i, '' FROM n",
            {count});
        // Reads back the players just added, so it comes second. 7919 and 720 share no factor, so
        // 720 successive numbers take the scores 0 to 719 without a repeat.
        file.Run(
            "INSERT INTO scores SELECT 'stage', id, number * 7919 % 720, id, '57|3|12|4|2|5|1|0', NULL FROM players"
            " WHERE id LIKE 'p%'");
    }
};
