#pragma once
#include "services/Call.h"

// The game service: accounts, rows, design tables, logs, ranks, mail and coupons. Guilds are in Guilds.h.
// Behind each call stands what the body of its reply holds, and the refusals that are its own. Any call may also be
// refused with 400 (a bad value) and 401 (not logged in, logged in elsewhere, "maintenance").
namespace Service {

constexpr int maintenanceStatus = 2;

Reply Start();  // blocking; fails, naming the file, when the service's data is damaged
ROW(Project, string name; string clientAppId; string signatureKey;);
vector<Project> Projects();                                      // that the settings offer to developers
Reply Start(string_view clientAppId, string_view signatureKey);  // as one of them; 401 when the service is another
bool IsStarted();
Query LatestVersion();  // "version"
Query ServerTime();     // "utcTime"
Query ServerStatus();   // "serverStatus": 0 while it runs
Query Policies();       // "policy": "terms", "privacy"

// A login answers 201 for a new account, and 403 "blocked user" with the reason as error code.
Change LogInWithToken();  // the one that the last login left on this device; 401 without
Change LogInAsGuest();
Change LogInFederated(string_view signInToken, string_view client = {});
Change LogIn(string_view id, string_view password);   // 401 "bad customId", "bad customPassword"
Change SignUp(string_view id, string_view password);  // 201, and he is still to log in; 409
Change RenewToken();                                  // 401 "bad refreshToken"
Change LogOut();
void ForgetGuest();

const string& PlayerId();  // empty when nobody is logged in
const string& Nickname();  // empty until one is set
Query Account();           // "row": gamerId, nickname, inDate
// 400 "undefined nickname", "bad nickname is too long", "bad beginning or end", "bad nickname"; 409 taken or reserved
Change SetNickname(string_view name);
Change RegisterPushToken(string_view token);
Change DeletePushToken();

// A player's rows. Those that are read have "inDate", "owner_inDate" and "updatedAt" beside their columns.
// An update merges: columns that are not sent stay as they are.
struct RowUpdate {
    string table, rowId;
    Json columns;
};
Query OwnRows(string_view table, int limit = 10);                          // "rows", the newest first
Change Insert(string_view table, const Json& columns);                     // "inDate"
Change Update(string_view table, string_view rowId, const Json& columns);  // 404; 403 for another player's row
Change UpdateOwnRow(string_view table, const Json& columns);               // 404
Query TransactionRead(const vector<string>& tables);                       // "Responses"; 404 when a row is missing
Change TransactionWrite(const vector<RowUpdate>& updates);                 // all or none

Query TableList();                        // "rows": chartName, selectedChartFileId
Query TableContents(string_view fileId);  // "rows", every cell a text
Change WriteLog(string_view name, const Json& columns, int daysKept);
Change SendInquiry(string_view text);

// "rows": uuid, title, table, column, rankType, date, order, isReset, extraDataColumn, extraDataType, and for those
// that are reset rankStartDateAndTime, rankEndDateAndTime. Without any: 404 "rank not found".
Query RankTables();
// "totalCount" and "rows": gamerInDate, nickname, score, index, rank, extraData. A player without a score: 404.
Query TopRanks(string_view uuid, int limit = 100);
Query OwnRank(string_view uuid);
Query RankOf(string_view uuid, string_view playerId);
// Updates the row, and ranks the player by what the row then holds. Its "extraData": 3 to 8 integers joined by "|".
Change UploadScore(string_view uuid, string_view table, string_view rowId, const Json& columns);

ENUM(PostType, Admin, User, Rank, Coupon);
// "postList": inDate, title, content, expirationDate, and "items" of {"item": {"ItemID"}, "itemCount"}.
Query MailList(PostType type);
Change ReceiveMail(PostType type, string_view mailId);  // 404
Query CheckCoupon(string_view code);                    // 404 used or wrong
// "itemObject", like a mail's items. 404 used or wrong; the refusal of a used one has its "itemObject" too.
Change UseCoupon(string_view code);

// What the service tells unasked: on the main thread, at the start of a frame.
inline Event<> OnMaintenance, OnTooManyRequests, OnOtherDeviceLogin;
inline Event<int> OnStatusChanged;

// These only come between ConnectNotices and DisconnectNotices. A broken connection is tried again after one to
// five seconds, a thousand times at most.
void ConnectNotices();
void DisconnectNotices();
inline Event<bool, string> OnNoticesConnected;  // the player is let in; or why not, or not any more
inline Event<string, string> OnNewMail;         // title, content
inline Event<> OnGuildApplicant, OnGuildApproved;
inline Event<> OnGuildChanged;  // others have changed who is in his guild, or in which position

}
