#pragma once
#include "core/Above.h"
#include "services/Reply.h"

// What the connection tells and asks the layers that know the records, the mail and the stage.
namespace Above {

// Loading. A step answers with its fault, or with an empty text.
inline Event<> InitInGameData;  // forget the player who was here before
inline Request<Later<string>()> LoadAdminPost{"LoadAdminPost"}, LoadRankPost{"LoadRankPost"},
    LoadRankTables{"LoadRankTables"};
inline Event<> InGameStart;  // all is loaded, and nothing has been saved yet

// Saving
inline Request<string()> StampSaveTime{"StampSaveTime"};  // answers the time before
inline Event<> OnSaveStamped;                             // the rows have not been taken yet
inline Request<void(const string& time)> RestoreSaveTime{"RestoreSaveTime"};
inline Event<> SendDataReport;

// During play
inline Event<> StopBattle;  // after an error
inline Event<> AttendanceCheck, PollAdminPost;
inline Request<void(const Map<int, float>& gifts)> GiveCouponGifts{"GiveCouponGifts"};
inline Request<Later<std::optional<Reply>>(Define::RankType)> UploadScore{"UploadScore"};

}
