#pragma once
#include "battle/models/Model.h"

// A lord.
//     PlayerModel lord width=400 height=480 scale=-1,1
class PlayerModel : public Model {
public:
    PlayerModel() { _hitedColor = {1, 0, 0}; }

    void InitModel();  // the player's as he fights: costume or rank, weapon and horse
    // Horse and weapon are the player's unless they are named; a costume of its own art brings its weapon.
    void ChangeModelByRankNum(int rankNum);
    void ChangeModelByCostumeNum(int costumeNum);
    void ChangeModelByCostumeNumNoHorse(int costumeNum);
    void ChangeModelByCostumeNum(int costumeNum, int horseNum, int weaponNum);
    void ChangeModelByRankNumAndHorse(int rankNum, int horseNum, int weaponNum);
    void ChangeModelByHorse(int horseNum);  // 0: on foot
    void SetHorse(bool value, string_view name);

    void SetPowerUp(bool isOn);  // his rage lies on him as a red light, and hits do not show
    bool IsPowerUp() const { return _isPowerUp; }
    void ChangeHitedColor() override;
    void ChangeNormalColor() override;

    // Nothing in the game calls these yet.
    void UIInitModel();  // as InitModel(), but on foot
    void ChangeModelByRankNumNoHorse(int rankNum);
    bool isHorse() const { return IsRiding(); }

private:
    void Enabled() override {}                        // a window may have tinted him
    bool WearCostume(int costumeNum, int weaponNum);  // false without its row
    void SetHorseBody(string_view name) override;

    bool _isPowerUp = false;
};
