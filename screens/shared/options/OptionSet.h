#pragma once
#include "core/defs/Stats.h"

class PlayerOptionManager;

struct OptionLine {
    string grade;  // empty: never rolled
    Define::StatType stat = Define::StatType::None;
    float value = 0;
    bool isLock = false;
    string condition;  // what opens it; empty when it is open
};

struct OptionOdds {
    struct Range {
        Define::StatType stat;
        float min, max;
    };
    vector<Range> stats;
    Map<string, float> grades;  // each with its chance in percent
};

// Lines that are rolled for dice until they please: those of a dice page, of an item or of a costume.
class OptionSet {
public:
    enum class Outcome { Refused, Rolled, Wanted };
    struct Terms {
        int price;  // of a roll, and again for each locked line
        string (PlayerOptionManager::*getStopGrade)() const;
        void (PlayerOptionManager::*setStopGrade)(string_view);
        vector<string_view> stopGrades = {"S", "SS", "SSS"};
        bool isDice = false;  // its lines are worded apart
        string_view oddsWindow = "UI_DiceAbilOption";
    };
    const Terms terms;

    virtual ~OptionSet() = default;
    virtual vector<OptionLine> Lines() const = 0;
    virtual OptionOdds Odds() const = 0;

    int GetNowNeedCount() const;
    string Refusal() const;  // what the player is told when he lacks dice or open lines; else empty
    bool CanPay() const;
    bool IsAllLockItem() const;  // every open line is locked: a roll does nothing
    bool CanRoll() const { return Refusal().empty() && !IsAllLockItem(); }
    void ToggleLock(int line);
    Outcome Roll(bool isAuto);  // pays, and counts the missions

    // Automatic rolls stop at a wanted stat of this grade or a higher one.
    string StopGrade() const;
    void SetStopGrade(string_view grade);
    virtual bool IsWanted(Define::StatType stat) const;
    virtual void SetWanted(Define::StatType stat, bool isWanted);
    virtual bool LacksWantedStat() const { return false; }  // and needs one to roll automatically

protected:
    explicit OptionSet(Terms terms) : terms(std::move(terms)) {}
    virtual void CountMissions(int cost, bool isAuto) const;

private:
    virtual void SetLock(int line, bool isLock) = 0;
    virtual bool Draw() = 0;  // false at a wanted option
};
