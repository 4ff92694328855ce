#pragma once
#include "core/Above.h"
#include "core/defs/Kinds.h"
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
inline Request<string()> LastSaveTime{"LastSaveTime"};
inline Event<> OnSaveStamped;  // the rows have not been taken yet
inline Request<void(const string& time)> RestoreSaveTime{"RestoreSaveTime"};
inline Event<> SendDataReport;
inline Request<Later<Reply>()> SavePVPData{"SavePVPData"};  // takes the snapshot anew, and writes its row
inline Request<double()> GetNowCombat{"GetNowCombat"};

// During play
inline Event<> StopBattle;  // after an error
inline Event<> PollAdminPost, RefreshPost;
inline Request<bool()> RefreshIfNewDay{"RefreshIfNewDay"};
inline Request<vector<string>()> OwedCoupons{"OwedCoupons"};
inline Request<void(const string& code)> OweCoupon{"OweCoupon"};
// Strikes an owed code off and grants its gifts. False when it is not owed.
inline Request<bool(const string& code, const Map<int, float>& gifts)> PayCoupon{"PayCoupon"};
inline Request<Later<std::optional<Reply>>(Define::RankType)> UploadScore{"UploadScore"};

}
