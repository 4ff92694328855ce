#pragma once

// Plays the clips of the animator beside it, for a monster that only stands in the picture.
class StageNormalEnemyAnim : public Component {
public:
    Event<> UnitTypeChanged;

    // Nothing in the game calls these yet.
    void PlayAnimation(string_view name);  // the first clip whose name contains it, in any case
    bool isRideHorse() const { return _horse; }
    void isRideHorse(bool isRiding);

private:
    bool _horse = false;
};

// Such a monster does not fight.
class StageNormalEnemyAttack : public Component {};
class StageNormalEnemyControl : public Component {};
class StageNormalEnemyMove : public Component {};
