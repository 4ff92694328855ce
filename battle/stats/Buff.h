#pragma once
#include "core/defs/Skills.h"

struct BuffItem {
    string buffName;  // it acts on every stat whose name it contains
    float buffValue;
    float buffDuration;  // below 0: for ever
    double buffStartTime;
    float effectTime;  // carried for whoever added it

    float Elapsed() const { return float(Time::now - buffStartTime); }
};

// An actor's named, timed modifiers. The Stat on the same object follows every change.
class Buff : public Component {
public:
    Event<> OnChange;

    // One of the same name is renewed, unless isPossibleEqualBuff lets them stack.
    void AddBuff(string_view buffName, float buffValue, float buffDuration, float effectTime = 0,
                 bool isPossibleEqualBuff = false);
    void RemoveBuffAll(string_view part);  // all whose name contains it

    float GetBuffValue(string_view kind, string_view except = {}) const;
    template <Enum Kind> float GetBuffValue(Kind kind) const { return GetBuffValue(ToText(kind)); }
    int GetCountSkillBuffType(string_view part) const;
    const BuffItem* GetFirstBuffItem(string_view part) const;  // the oldest
    bool IsHaveSkillBuffType(string_view part) const { return GetFirstBuffItem(part); }
    bool IsAleardyHaveSkillBuff(int skillID) const { return IsHaveSkillBuffType(std::to_string(skillID)); }

    // Nothing in the game calls these yet.
    void RemoveBuff(string_view part);  // the oldest whose name contains it
    void AllRemoveBuff() { RemoveBuffAll(""); }
    int GetEquipBuffItem(string_view buffName) const;  // how many have exactly that name
    float GetBuffEffectTime(Define::SkillBuffType kind) const;
    bool IsHaveSkillBuffType(Define::SkillBuffType kind) const { return IsHaveSkillBuffType(ToText(kind)); }

private:
    void FixedStep() override;
    void Changed();

    vector<BuffItem> buffs;
};
