#pragma once
#include "core/defs/Stats.h"
#include "screens/shared/options/OptionSet.h"

// The seven dice of a page. Each office rank opens one.
class DiceOptions : public OptionSet {
public:
    explicit DiceOptions(int page);
    vector<OptionLine> Lines() const override;
    OptionOdds Odds() const override;

private:
    void SetLock(int line, bool isLock) override;
    bool Draw() override;
    int _page;
};

// The lines of a piece of equipment: as many as its grade allows, once it is owned.
class EquipOptions : public OptionSet {
public:
    explicit EquipOptions(int itemID);
    vector<OptionLine> Lines() const override;
    OptionOdds Odds() const override;
    bool LacksWantedStat() const override;

private:
    void SetLock(int line, bool isLock) override;
    bool Draw() override;
    void CountMissions(int cost, bool isAuto) const override;
    int _itemID;
};

// The six lines of a costume, which open with its level.
class CostumeOptions : public OptionSet {
public:
    explicit CostumeOptions(int costumeID);
    vector<OptionLine> Lines() const override;
    OptionOdds Odds() const override;
    bool IsWanted(Define::StatType stat) const override;
    void SetWanted(Define::StatType stat, bool isWanted) override;
    bool LacksWantedStat() const override;

private:
    void SetLock(int line, bool isLock) override;
    bool Draw() override;
    void CountMissions(int cost, bool isAuto) const override;
    int _costumeID;
};
