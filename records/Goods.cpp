#include "records/Goods.h"

#include "records/equipment/UserEquipment.h"
#include "records/profile/UserData.h"

double Goods::Owned(int itemID) {
    switch (itemID) {
        case Diamond: return double(UserData->Jewel);
        case Honor: return double(UserData->Honor);
        case EnchantStone: return UserEquipment->EquipmentStone;
        default: return UserData->GetGoodCount(itemID);
    }
}

bool Goods::Pay(int itemID, double price) {
    if (!(price >= 0 && price <= Owned(itemID))) return false;
    switch (itemID) {
        case Diamond: UserData->AddDiamond(-Truncate<int64_t>(price)); break;
        case Honor: UserData->AddHonor(-Truncate<int64_t>(price)); break;
        case EnchantStone: UserEquipment->AddStone(-float(price)); break;
        default: UserData->RemoveGood(itemID, float(price));
    }
    return true;
}
