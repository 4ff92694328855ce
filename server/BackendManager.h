#pragma once
#include <functional>

#include "core/defs/Kinds.h"
#include "services/Reply.h"

// The game's one connection to the service, reached as Backend->.
class BackendManager : public Singleton<BackendManager> {
public:
    bool _isSuccessInit = false;  // the service has started

    // Whether play goes on. Nothing but a new start makes it better.
    enum class Play {
        Goes,
        ErrorOccured,   // an exception has broken something off: nothing is saved any more
        ErrorBackTitle  // the connection is lost: every save is refused, and the title only offers to quit
    };
    void Stop(Play why);  // play, saving and the periodic jobs
    bool IsErrorOccured() const { return _play != Play::Goes; }
    bool HasErrorBackTitle() const { return _play == Play::ErrorBackTitle; }

    // BackendManager.cpp
    static void RefuseToStart(string_view warning);  // and quits when the player has read it
    void ConnectBackendNotification();
    void ExecuteOnMainThread(std::function<void()> action);  // from any thread; in the next frame
    void RefreshPost();                                      // fetches all mail now, and announces it
    void StopUpdate() { Stop(Play::ErrorOccured); }
    void BackToTitle(string_view warning);  // while one such warning is open, it stays the only one
    void StartAnew();                       // at the title: nothing of the play before goes on, and no error holds
    Later<bool> CheckNowTime();             // false when the connection has been given up
    Later<bool> WaitForServerTime();        // asks until it is told, without counting failures; false after an error

    // Saving.cpp
    // Sends the changed tables as they are at the frame's end, so never half of an operation. With none, that is a
    // success. After an error, and before the stage scene, it is refused, and who waits for it ends.
    Later<Reply> UpdateAllGameData();
    void SendDueSaves();               // without waiting for that
    Routine UpdateAllGameDataForce();  // also on the way back to the title
    Later<Reply> UpdatePVPGameData();  // the player as others' opponent

    // Jobs.cpp
    void StartUpdate();  // in place of those that are running
    // To every leaderboard of that type. None when nothing was sent, else the last reply.
    Later<std::optional<Reply>> UpdateUserRankScore(Define::RankType rankType);
    bool AttendanceCheck();  // whether a new day has begun, and what it limits was reset
    void DayRefresh() {}

    // Logs.cpp
    Routine InsertLog(LogType logType, Json contents, int day);  // a text, or a record of values
    void SendBugReport(string_view className, string_view functionName, string_view errorInfo, int repeatCount = 3);
    Later<bool> WriteReport(string name, Json columns, int day, int repeatCount = 1);  // beside the queue

    // Coupons.cpp
    Later<bool> InputCoupon(string couponID);

    // Nothing in the game calls these yet.
    std::optional<Reply> UpdateAllGameDataNoAnsyc();  // at once, waiting for the answer; none when nothing was sent
    void UpdateAllLocalGameData();
    Routine RefreshToken();
    Routine CoStartServerUpdateCheck();   // forces a save when the last is over 15 minutes old
    Routine UpdateGameDataTransaction();  // saves every 15 minutes

private:
    void Created() override;
    void Update() override;
    void AfterUpdate() override { SendDueSaves(); }
    void SetErrorHandler();
    void AddNotification();
    void OnServiceError(string_view inPlay, string_view atTitle, Action<> confirmedAtTitle);
    Routine Warn(string text, bool isAutoConfirm, Action<> confirmed);
    void OnError(const Game::Failure& failure);

    bool MaySave() const;
    bool AdmitSave(string_view kind);
    void RefuseSave(string_view occasion);
    Later<Reply> SaveAtFrameEnd();
    struct Sent;
    Later<Sent> SendMarkedTables();
    Later<Reply> Save(string preLastSaveTime);
    void SaveOnLeaving();
    Later<bool> SaveBeforeQuit();
    void WatchSaveTime();
    void FailSave(string_view warning);

    void StopJobs();
    template <class Pause> Routine Repeat(double seconds, Action<> job);
    Routine CheckDays();
    Routine CheckServerStatus();

    Routine CoStartReSendLog(LogType logType, Json param, int day);
    Routine SendNotDataSave(string functionName);

    Later<bool> Redeem(string code);
    void PayOwedCoupons();

    Play _play = Play::Goes;
    vector<Routine> _dueSaves;
    int GetServerTimeFailCount = 0;
    double _lastSaveRequestTime = 0;  // Time::realNow: neither a set clock nor a pause makes a save look slow
    Routine _warning;
    vector<Routine> _jobs;
};
inline constexpr BackendManager::Instance Backend;
