/*
 * Holds the SQL for the tables and for bringing older data up to date. Tables that version 2
 * changed stand apart in schemaOf2, so that the upgrade from version 1 can make them between its
 * two parts. Code writes only to scores; triggers carry each change over to bands. A band is the
 * score rounded to three digits: 12345 falls into 12300 and 12399 into 12400. Deleting a guild
 * takes its members, applications and goods with it, but SQLite does so only on a connection that
 * has foreign_keys switched on.
 */
#pragma once

namespace Embedded {

// The version equals the user_version that the last upgrade sets. A change to the tables needs a
// higher number, an upgrade text that ends with it, and the same change in the texts for new data,
// just as logins stands both in sessions and in upgradeFrom2. In the step from version 1, the old
// tables are renamed first because the new ones take their names. Copying the old scores fires
// scoreAdded, which fills bands, so bands needs no copy of its own.
constexpr int applicationId = 0x4C6F7264, schemaVersion = 3;

// Times are texts in ISO form, which sort as they should. Ids are such times too.
constexpr const char* schema = R"(
CREATE TABLE state (status INTEGER NOT NULL, lastId INTEGER NOT NULL);
INSERT INTO state VALUES (0, 0);

CREATE TABLE logins (
    kind TEXT, name TEXT, player TEXT NOT NULL, passwordHash TEXT, PRIMARY KEY (kind, name)) WITHOUT ROWID;
CREATE TABLE sessions (
    digest TEXT PRIMARY KEY, player TEXT NOT NULL, isCurrent INTEGER NOT NULL,
    logins INTEGER NOT NULL DEFAULT 0) WITHOUT ROWID;
CREATE INDEX sessionsOfPlayer ON sessions (player);

-- A row is kept cell by cell, so that an update touches only what it changes.
CREATE TABLE playerRows (
    number INTEGER PRIMARY KEY, id TEXT NOT NULL UNIQUE, owner TEXT NOT NULL, tableName TEXT NOT NULL,
    updatedAt TEXT NOT NULL);
CREATE INDEX rowsOfPlayer ON playerRows (owner, tableName);
CREATE TABLE cells (playerRow INTEGER NOT NULL, name TEXT NOT NULL, value TEXT NOT NULL, UNIQUE (playerRow, name));

CREATE TABLE logs (player TEXT NOT NULL, name TEXT NOT NULL, columns TEXT NOT NULL, at TEXT NOT NULL, keptUntil TEXT);
CREATE INDEX logsByEnd ON logs (keptUntil);
CREATE TABLE events (
    id INTEGER PRIMARY KEY AUTOINCREMENT, audience TEXT NOT NULL, kind TEXT NOT NULL, body TEXT NOT NULL,
    at TEXT NOT NULL);

CREATE TABLE mails (
    id TEXT PRIMARY KEY, player TEXT NOT NULL, type TEXT NOT NULL, title TEXT NOT NULL, content TEXT NOT NULL,
    items TEXT NOT NULL, expires TEXT NOT NULL);
CREATE INDEX mailsOfPlayer ON mails (player, type);
CREATE TABLE usedCoupons (player TEXT, code TEXT, PRIMARY KEY (player, code)) WITHOUT ROWID;

CREATE TABLE guilds (
    id TEXT PRIMARY KEY, name TEXT NOT NULL UNIQUE COLLATE NOCASE, goodsCount INTEGER NOT NULL, columns TEXT NOT NULL);
CREATE TABLE members (
    player TEXT PRIMARY KEY, guild TEXT NOT NULL REFERENCES guilds ON DELETE CASCADE, position TEXT NOT NULL,
    joinedAt TEXT NOT NULL);
CREATE INDEX membersOfGuild ON members (guild);
CREATE TABLE applications (
    guild TEXT NOT NULL REFERENCES guilds ON DELETE CASCADE, player TEXT NOT NULL, UNIQUE (guild, player));
CREATE TABLE goods (
    guild TEXT REFERENCES guilds ON DELETE CASCADE, counter INTEGER, player TEXT, amount INTEGER NOT NULL,
    updatedAt TEXT NOT NULL, PRIMARY KEY (guild, counter, player)) WITHOUT ROWID;

-- A channel's id is the audience of its events. Its number is a text: it may not fit a signed integer.
CREATE TABLE channels (
    id TEXT PRIMARY KEY, groupName TEXT NOT NULL, name TEXT NOT NULL, number TEXT NOT NULL, capacity INTEGER NOT NULL,
    passwordHash TEXT NOT NULL, UNIQUE (groupName, name, number));
CREATE TABLE chatters (
    channel TEXT REFERENCES channels ON DELETE CASCADE, player TEXT, sinceEvent INTEGER NOT NULL, seenAt TEXT NOT NULL,
    PRIMARY KEY (channel, player)) WITHOUT ROWID;
CREATE INDEX chattersByPlayer ON chatters (player);
CREATE TABLE messages (
    id INTEGER PRIMARY KEY AUTOINCREMENT, audience TEXT NOT NULL, sender TEXT NOT NULL, body TEXT NOT NULL);
CREATE INDEX messagesOfAudience ON messages (audience);
)";

// The tables that version 2 has changed.
constexpr const char* schemaOf2 = R"(
CREATE TABLE players (
    number INTEGER PRIMARY KEY AUTOINCREMENT, id TEXT NOT NULL UNIQUE, nickname TEXT UNIQUE COLLATE NOCASE,
    lastLogin TEXT NOT NULL, isSample INTEGER NOT NULL DEFAULT 0, blockedFor TEXT, pushToken TEXT, leftGuildAt TEXT,
    avatar TEXT NOT NULL DEFAULT '', chatBannedUntil TEXT);

-- The sample world's scores are lasting: they come back after each reset.
CREATE TABLE boards (uuid TEXT PRIMARY KEY, periodEnd TEXT) WITHOUT ROWID;
CREATE TABLE scores (
    board TEXT, owner TEXT, score NUMERIC NOT NULL, reachedAt TEXT NOT NULL, extraData TEXT, lasting NUMERIC,
    band REAL AS (CAST(printf('%.2e', score) AS REAL)) STORED, PRIMARY KEY (board, owner)) WITHOUT ROWID;
CREATE INDEX ranking ON scores (board, band DESC, score DESC, reachedAt, owner);

-- A band holds the scores that are the same to three digits. Who looks for his rank counts the higher bands whole.
CREATE TABLE bands (board TEXT, band REAL, size INTEGER NOT NULL, PRIMARY KEY (board, band)) WITHOUT ROWID;
CREATE TRIGGER scoreAdded AFTER INSERT ON scores BEGIN
    INSERT INTO bands VALUES (new.board, new.band, 1) ON CONFLICT DO UPDATE SET size = size + 1;
END;
CREATE TRIGGER scoreGone AFTER DELETE ON scores BEGIN
    UPDATE bands SET size = size - 1 WHERE board = old.board AND band = old.band;
END;
CREATE TRIGGER scoreMoved AFTER UPDATE ON scores WHEN new.band != old.band BEGIN
    UPDATE bands SET size = size - 1 WHERE board = old.board AND band = old.band;
    INSERT INTO bands VALUES (new.board, new.band, 1) ON CONFLICT DO UPDATE SET size = size + 1;
END;
)";

// Before and after those are made.
constexpr const char* upgradeFrom1[] = {R"(
DROP INDEX ranking;
DROP TRIGGER scoreAdded;
DROP TRIGGER scoreGone;
ALTER TABLE players RENAME TO oldPlayers;
ALTER TABLE boards RENAME TO oldBoards;
ALTER TABLE scores RENAME TO oldScores;
)",
                                        R"(
INSERT INTO players SELECT * FROM oldPlayers;
INSERT INTO boards SELECT uuid, periodEnd FROM oldBoards;
INSERT INTO scores SELECT board, owner, score, reachedAt, extraData, lasting FROM oldScores;
DROP TABLE oldPlayers;
DROP TABLE oldBoards;
DROP TABLE oldScores;
PRAGMA user_version = 2;
)"};

// Data of version 1 must pass through upgradeFrom1 first, which leaves it at 2. SQLite adds a NOT
// NULL column to a table only with a default that is not null, so sessions that already exist
// begin with 0 logins. This must not run on tables freshly made from schema: sessions has the
// column there already, and adding it again fails.
constexpr const char* upgradeFrom2 = R"(
ALTER TABLE sessions ADD COLUMN logins INTEGER NOT NULL DEFAULT 0;
PRAGMA user_version = 3;
)";

}
