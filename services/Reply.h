#pragma once

// What the game service answers. One that never came is a failure with status 0.
// Times in it are universal time in ISO form. Ids ("inDate") are the times at which their things were made.
struct Reply {
    int status = 0;
    string message{};
    string errorCode{};
    Json body = Json::Record();  // plain values: the flattened form

    bool IsSuccess() const { return status / 100 == 2; }
    bool Says(string_view words) const { return Contains(message, words); }
    Json Rows() const { return body.Has("rows") ? body["rows"] : Json::List(); }
    string ToString() const;  // status, error code and message; never the body, which may be large or private

    // Nothing in the game calls these yet.
    string StatusCode() const { return std::to_string(status); }

    // The body with the type of each value: {"S": "text"}, {"N": "12"}, {"BOOL": true}, {"L": [...]}, {"M": {...}}.
    // "rows" stays a list of records, whose columns are typed.
    Json Typed() const;
};
