/*
 * Helpers that wait for a service call and boil its reply down to a status, a body or a short
 * string that a test can compare in one line. Body expects success, Status takes any outcome.
 */
#pragma once
#include "tests/services/Served.h"

// Short ways to look at replies.
inline Json J(string_view text) { return Json::Parse(text); }
inline int Status(const Service::Query& call) { return call.Blocking().status; }

inline Json Body(const Reply& reply) {
    // EXPECT_TRUE does not end the test, so a refused call is noted and its body is returned all
    // the same.
    EXPECT_TRUE(reply.IsSuccess()) << reply.ToString();
    return reply.body;
}
inline Json Body(const Service::Query& call) { return Body(call.Blocking()); }

// One column of all rows: "a b c".
inline string ColumnOf(const Json& rows, string_view name) {
    string cells;
    for (auto& row : rows.Items()) cells += (cells.empty() ? "" : " ") + row[name].Text();
    return cells;
}

inline string IdOf(string_view nickname) {
    return Body(Knobs::As(nickname, Service::Account()))["row"]["inDate"].Text();
}
inline void Operate(string_view call, string_view values) { Body(Knobs::Operate(call, J(values))); }
