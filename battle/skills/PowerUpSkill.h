#pragma once

class LordStat;
class LordControl;

// A lord's rage. His blows fill its gauge; while it runs his side is faster, and he strikes harder.
class PowerUpSkill : public Owner {
public:
    float appendGage = 0;      // full from 1 on
    bool IsUsed = false;       // it is running
    bool IsUsable = true;      // the first needs no full gauge
    bool IsOnCounting = true;  // else its gauge and its time stand still
    Event<> OnChange;          // of the gauge, and when it starts or stops
    Event<> StartAction, StopAction;

    void Attach(LordControl& owner, LordStat& stat);
    void Step(bool startsByItself);
    void PlusGage(float ratio);
    void StartSkill();
    void StopSkill(bool isInitStop);         // true: without the passive skills that its end brings
    void SetSkillChart() { m_useTime = 0; }  // its time begins anew

    // Nothing in the game calls these yet.
    void PushPowerUpSkill() {}

private:
    Ref<LordControl> OwnerControl;
    Ref<LordStat> _stat;
    float m_useTime = 0, TotalTime = 0;
};
