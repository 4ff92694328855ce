/*
 * Declares a record of treasures, each with an id, a level and a count, that are added by id and
 * then enchanted.
 */
#pragma once
#include "server/data/GameData.h"

namespace BackendData::GameData {

ROW(TreasureData,
    int TreasureLevel = 0;
    int TreasureID = 0;
    int TreasureCount = 0;
);

ROW(UserTreasureRow, Live<TreasureData> TreasureList = {};);

// The lord's treasures.
class UserTreasure : public Base::Record<UserTreasureRow> {
public:
    UserTreasure() { name = "UserTreasure"; }

    // Null when the list has no such id.
    TreasureData* GetTreasure(int id);
    void AddTreasure(int id, int count);
    // Raises the level by one, with no price or limit tested here; an id that is not in the list
    // gains nothing.
    void EnchantTreasure(int id);
    void RemoveTreasure() {}  // what was once owned stays owned

private:
    void SetServerDataToLocal(const Json& row) override;
};

}
