/*
 * Tests a rune's opening in the table against the player's total of points.
 */
#include "records/sums/SoleStat.h"

#include "records/equipment/UserEquipment.h"

namespace BackendData::Chart::SoleStat {

bool GetIsOpenSoleRune(int itemID) { return Chart::SoleStat->IsOpenAt(itemID, UserEquipment->GetTotalSolePoint()); }

}
