#pragma once
#include "services/Call.h"

// What tests and the play driver can do to the embedded services. A call is named as its function is
// ("TransactionWrite", "UseCoupon"), one of another kit with the kit's name ("Ads.Load", "Store.Buy", "SignIn.Start");
// "*" is every call.
namespace Knobs {

constexpr int always = -1;

void Delay(double seconds, string_view call = "*");                // of real time, before each reply
void Answer(string_view call, const Reply& reply, int times = 1);  // in the service's place; 0 times takes it back
void Fail(string_view call, int status, string_view message = {}, int times = 1);
void Lose(string_view call, int times = 1);  // it never arrives, and fails with status 0 after half a minute

// In the next frame: maintenance, too-many-requests, other-device, status, new-mail, guild-applicant, guild-approved,
// guild-changed.
void Push(string_view event);
void SetClock(DateTime utc);  // the service's own; it runs on from there
void SetCell(string_view table, int row, string_view column, string_view text);  // of a design table; rows from 1
void SetConstant(string_view name, string_view value);                           // a row of the table ConstValue

// The call as another player makes it, answered at once: Knobs::As("관우", Service::ApproveApplicant(id)).
// A nickname that nobody has gets an account.
Reply As(string_view nickname, const Service::Query& call);
Reply Operate(string_view call, const Json& values);                  // what an operator can do: see docs/services.md
void Say(string_view nickname, string_view where, string_view text);  // in chat: global, guild or whisper

Json Stored(string_view table, string_view column);  // in the logged-in player's row; null when there is none
int CountRows(string_view table);                    // his
vector<Json> Logs(string_view name);                 // the columns of his entries in the game log, the oldest first
inline Event<string, Json> OnCall;                   // name and values of each call, as it leaves

// The same as text; throws when it is no command. "stored" and "rows" give their answer.
//     delay SECONDS [CALL] | fail CALL STATUS MESSAGE [TIMES] | lose CALL [TIMES] | push EVENT | clock UTC
//     as NICKNAME CALL [NAME], a guild call of another player about the guild or player of that name
//     cell TABLE ROW COLUMN TEXT | operate CALL JSON | stored TABLE COLUMN | rows TABLE
//     say NICKNAME global|guild|whisper "TEXT"   another player in chat; a whisper goes to the logged-in one
string Run(const vector<string>& words);

}
