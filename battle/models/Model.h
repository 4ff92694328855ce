#pragma once
#include "engine/motion/figure/figure.h"

// A figure that is dressed from the design tables and the player's records: on the field, or in a window.
//     Model lord width=400 height=480 scale=-1,1
// What has no row leaves it as it was.
class Model : public Figure {
public:
    static constexpr Color shade = Color::Hex(0x9C7CE0);  // the tint of a double, or nobody could tell them apart

    void InitModel();  // the player's lord as he fights: costume or rank, weapon and horse
    // These keep the horse. Without a weapon's number they take the player's; a costume of its own art brings one.
    void ChangeModelByRankNum(int rankNum, std::optional<int> weaponNum = {});
    void ChangeModelByCostumeNum(int costumeNum, std::optional<int> weaponNum = {});
    void ChangeModelByHorse(int horseRank);  // 0: on foot

    void ShowPartner(int partnerID);
    void ShowEnemy(int enemyID);

private:
    void SetLookOnHorse(string_view look);
};
