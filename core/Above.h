#pragma once
#include "core/defs/Define.h"

// What lower layers ask of higher ones. Nothing happens until somebody answers.
namespace Above {
inline Event<Define::QuestType, int> AddQuestValue;
inline Event<> UpdateAllStat;
inline Event<bool> RefreshCombat;                    // and shows the difference
inline Event<const Map<int, float>&> GetRewardItem;  // item numbers and amounts

inline Action<Later<bool>> SaveBeforeQuit;           // sets whether all is saved
inline Event<> StopUpdate;                           // play and saving, after an error
inline Event<string, string, string> SendBugReport;  // class, function, detail
inline Event<bool> SetCameraPositionByMode;          // true: raised, away from the fight
}
