#pragma once

// The damage meter: what the lord and each partner have dealt in this stage, by their actors' ids.
class AppendDamageManager : public Singleton<AppendDamageManager> {
public:
    double totalDamages = 0;
    Event<int> OnChangeDamage;
    Event<> OnClear;

    void AddAppendDamage(int id, double value);
    vector<std::pair<int, double>> GetDamageList() const;  // the highest first
    void ClearDamage();

    // Nothing in the game calls these yet.
    double GetDamage(int id) const { return appendDamages.Get(id); }

private:
    Map<int, double> appendDamages;
};
