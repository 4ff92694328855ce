#pragma once

// Pays for the time in which the game was closed, or in the background, as if the lord had fought on.
class OfflineRewardManager : public Singleton<OfflineRewardManager> {
public:
    Routine GetOfflineRewardFromGameStart();  // waits for the measurement, and pays it once

    static float GetMonsterKillTime(double offlineTime);
    static Map<int, float> GetOfflineRewardItem(float monsterCount);

private:
    void Created() override;
    Later<double> CheckOfflineTime();
    void Pay(double seconds);

    std::optional<Later<double>> _offlineTime;
};
