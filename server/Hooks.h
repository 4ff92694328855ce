#pragma once
#include "core/Above.h"
#include "services/Reply.h"

// What the connection asks of the layers that know the records, the mail and the stage.
namespace Above {

// Loading. A step answers with its fault, or with an empty text.
inline Event<> InitInGameData;  // forget the player who was here before
inline Event<Later<string>&> LoadAdminPost, LoadRankPost, LoadRankTables;
inline Event<> InGameStart;  // all is loaded, and nothing has been saved yet

// Saving
inline Event<string&> StampSaveTime;  // answers the time before
inline Event<string> RestoreSaveTime;
inline Event<> SendDataReport;

// During play
inline Event<> StopBattle;                           // after an error
inline Event<Define::StatType, float&> GetLordStat;  // as the battle has summed it up
inline Event<> AttendanceCheck, PollAdminPost;
inline Event<Define::RankType, Later<std::optional<Reply>>&> UploadScore;

}
