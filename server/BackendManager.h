#pragma once
#include "core/defs/Define.h"
#include "services/Reply.h"

// The game's one connection to the service, reached as Backend->.
class BackendManager : public Singleton<BackendManager> {
public:
    bool _isErrorOccured = false;  // play, saving and the periodic jobs stand still until the next start

    // BackendManager.cpp
    void StopUpdate();
    void BackToTitle(string_view warning);  // while one such warning is open, it stays the only one
    void StartAnew();                       // at the title: nothing of the play before goes on, and no error holds
    Later<bool> CheckNowTime();             // false when the connection has been given up
    Later<bool> WaitForServerTime();        // checks until it has set the clock; false after an error

    // Saving.cpp
    // Sends the changed tables; with none, that is a success. After an error, and before the stage scene, it is
    // refused, and who waits for it ends.
    Later<Reply> UpdateAllGameData();

    // Jobs.cpp
    void StartUpdate();  // in place of those that are running
    // To every leaderboard of that type. None when nothing was sent, else the last reply.
    Later<std::optional<Reply>> UpdateUserRankScore(Define::RankType rankType);

    // Logs.cpp
    Routine InsertLog(LogType logType, Json contents, int day);  // a text, or a record of values
    void SendBugReport(string_view className, string_view functionName, string_view errorInfo, int repeatCount = 3);
    Later<bool> WriteReport(string name, Json columns, int day, int repeatCount = 1);  // beside the queue

    // Coupons.cpp
    Later<bool> InputCoupon(string couponID);

private:
    void Created() override;
    void Destroyed() override;
    void SetErrorHandler();
    void AddNotification();
    void OnServiceError(string_view inPlay, string_view atTitle, Action<> confirmedAtTitle);
    Routine Warn(string text, bool isAutoConfirm, Action<> confirmed);
    void OnError(const string& what);

    bool MaySave() const;
    Later<Reply> Save();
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

    int GetServerTimeFailCount = 0;
    double _lastSaveRequestTime = 0;  // Time::realNow: neither a set clock nor a pause makes a save look slow
    Routine _warning;
    vector<Routine> _jobs;
};
inline constexpr BackendManager::Instance Backend;
