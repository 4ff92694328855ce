#include "records/Goods.h"

#include "records/equipment/UserEquipment.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/profile/UserData.h"

namespace Goods {

double Owned(int itemID) {
    switch (itemID) {
        case Exp: return 0;
        case Gold: return UserData->Money;
        case Diamond: return double(UserData->Jewel);
        case Honor: return double(UserData->Honor);
        case Crystal: return UserData->Crystal;
        case Dice: return UserData->Dice;
        case EnchantStone: return UserEquipment->EquipmentStone;
        case PuzzleTicket: return UserFamiliyEvent->PuzzleTicketCount;
        case BingoTicket: return UserFamiliyEvent->BingoTicketCount;
        default: return UserData->GoodsDicts.Get(itemID);
    }
}

void Add(int itemID, double count) {
    switch (itemID) {
        case Exp: return UserData->UpdateUserData(0, float(count));
        case Gold: return UserData->AddMoney(float(count));
        case Diamond: return UserData->AddDiamond(Truncate<int64_t>(count));
        case Honor: return UserData->AddHonor(Truncate<int64_t>(count));
        case Crystal: return UserData->AddCrystal(float(count));
        case Dice: return UserData->UpdateUserDice(float(count));
        case EnchantStone: return UserEquipment->AddStone(float(std::trunc(count)));
        case PuzzleTicket: return UserFamiliyEvent->AddPuzzleTicket(float(count));
        case BingoTicket: return UserFamiliyEvent->AddBingoTicket(float(count));
        default: return UserData->ChangeGood(itemID, float(count));
    }
}

void Take(int itemID, double count) {
    switch (itemID) {
        case Exp: return UserData->ChangeGood(itemID, float(-count));  // no level is taken back
        case EnchantStone: return UserEquipment->AddStone(float(-count));
        case PuzzleTicket: return UserFamiliyEvent->RemovePuzzleTicket(float(count));
        case BingoTicket: return UserFamiliyEvent->RemoveBingoTicket(float(count));
        default: return Add(itemID, -count);
    }
}

bool Pay(int itemID, double price) {
    if (!(price >= 0 && price <= Owned(itemID))) return false;
    Take(itemID, price);
    return true;
}

void Charge(int itemID, double price) {
    if (!Pay(itemID, price)) throw std::logic_error(Text("{0} of item {1} cannot be paid", price, itemID));
}

}
