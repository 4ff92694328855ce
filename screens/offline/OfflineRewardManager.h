#pragma once

class UI_OfflineRewardPopup;

// Pays for the time in which the game was closed, in the background or on a sleeping computer, as if the lord had
// fought on. That time is the service's, and stays owed until it is paid, whatever is saved or fails meanwhile.
class OfflineRewardManager : public Singleton<OfflineRewardManager> {
public:
    bool isPowerSaving = false;  // that screen sums up all gains itself

    Routine GetOfflineRewardFromGameStart();  // waits for the measurement, and pays it once

    static float GetMonsterKillTime(double offlineTime);
    static Map<int, float> GetOfflineRewardItem(float monsterCount);  // Spoils.cpp; it grants nothing

private:
    void Created() override;
    void Update() override;
    Routine CheckOfflineTime();
    void OnPause(bool isPaused);
    void BeginAbsence(DateTime when);
    Routine GetPauseReward();
    double Absence() const;  // whole seconds
    void EndAbsence();
    void Settle(double shortest);

    std::optional<DateTime> _absentSince;
    std::optional<DateTime> _backAt;  // of a start: what passes until it is paid is no absence
    double _lastFrame = 0;            // by Clock::SteadySeconds
    bool _isPaused = false;
    bool _hasPlayBegun = false;  // not during the intro: its end pays
    Routine _measuring;
    Ref<UI_OfflineRewardPopup> _unread;
};
