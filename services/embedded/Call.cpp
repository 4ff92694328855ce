#include "services/embedded/Call.h"

namespace Embedded {

void Refuse(int status, string_view message, string_view errorCode, Json body) {
    throw Reply{status, string(message), string(errorCode), std::move(body)};
}

Reply Done(string_view name, Json value) {
    Json body = Json::Record();
    body.Set(name, std::move(value));
    return Done(std::move(body));
}

bool IsClean(string_view text, size_t longest, bool mayHaveLines) {
    if (text.size() > longest * 3 || Length16(text) > longest) return false;
    if (Json::Parse(Json(text).Dump()).Text() != text) return false;  // writing replaces what is not UTF-8
    std::u32string characters = Characters(text);
    return !Any(characters, [&](char32_t c) {
        bool isControl = c < 0x20 || (c >= 0x7F && c <= 0x9F);
        bool breaksOrTurnsText = (c >= 0x2028 && c <= 0x202E) || (c >= 0x2066 && c <= 0x2069);
        return (isControl || breaksOrTurnsText) && !(mayHaveLines && c == '\n');
    });
}

bool IsPlainName(string_view name) {
    std::u32string characters = Characters(name);
    return Trim(name) == name && IsClean(name, name.size()) &&
           All(characters, [](char32_t c) { return IsHangul(c) || IsAsciiLetterOrDigit(c) || c == ' '; });
}

string Storable(const Json& value, string_view name) {
    constexpr size_t mostBytes = 1 << 20;
    string text = value.Dump();
    if (text.size() > mostBytes) Refuse(400, Text("bad {0} is too large", name));
    return text;
}

static void Require(bool isGood, string_view name) {
    if (!isGood) Refuse(400, Text("bad {0}", name));
}

Json Call::Value(string_view name) const {
    if (!values.Has(name)) Refuse(400, Text("undefined {0}", name));
    return values[name];
}

string Call::Words(string_view name) const {
    Json value = Value(name);
    Require(value.IsText(), name);
    return value.Text();
}

string Call::CleanWords(string_view name, size_t longest, bool mayHaveLines) const {
    string words = Words(name);
    Require(!words.empty() && IsClean(words, longest, mayHaveLines), name);
    return words;
}

int64_t Call::Number(string_view name, int64_t least, int64_t most) const {
    int64_t number = 0;
    try {
        Read(Value(name), number);
    } catch (const std::invalid_argument&) {
        Require(false, name);
    }
    Require(number >= least && number <= most, name);
    return number;
}

Json Call::Record(string_view name) const {
    Json value = Value(name);
    Require(value.IsRecord(), name);
    return value;
}

vector<Json> Call::List(string_view name) const {
    Json value = Value(name);
    Require(value.IsList(), name);
    return value.Items();
}

Call Call::With(Json other) const {
    Call call = *this;
    call.values = std::move(other);
    return call;
}

string Call::NewId() const {
    DateTime id{db.NumberOf("UPDATE state SET lastId = max(lastId + 1, ?) RETURNING lastId", {now.milliseconds})};
    return id.ToIsoString();
}

string Call::NicknameOf(string_view playerId) const {
    return db.TextOf("SELECT nickname FROM players WHERE id = ?", {playerId});
}

string Call::PlayerNamed(string_view nickname) const {
    return db.TextOf("SELECT id FROM players WHERE nickname = ?", {nickname});
}

string Call::NamedPlayer() const {
    string id = values.Has("gamerId")
                    ? db.TextOf("SELECT id FROM players WHERE number = ?", {Number("gamerId", 0, INT64_MAX)})
                    : PlayerNamed(Words("nickname"));
    if (id.empty()) Refuse(404, "player not found");
    return id;
}

void Call::Tell(string_view audience, string_view kind, const Json& body) const {
    db.Run("INSERT INTO events (audience, kind, body, at) VALUES (?, ?, ?, ?)", {audience, kind, body.Dump(), Now()});
}

int64_t Call::LastEvent() const { return db.NumberOf("SELECT seq FROM sqlite_sequence WHERE name = 'events'"); }

Json WithParsed(Json rows, string_view column) {
    for (auto& row : rows.Items()) row.Set(column, Json::Parse(row[column].Text()));
    return rows;
}

}
