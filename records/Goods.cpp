#include "records/Goods.h"

#include "records/equipment/UserEquipment.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/profile/UserData.h"

namespace Goods {

const Place* PlaceOf(int itemID) {
    static constexpr Place places[] = {
        {Exp, [] { return 0.0; }, [](double count) { UserData->UpdateUserData(0, float(count)); }},
        {Gold, [] { return double(UserData->Money); }, [](double count) { UserData->AddMoney(float(count)); }},
        {Diamond, [] { return double(UserData->Jewel); },
         [](double count) { UserData->AddDiamond(Truncate<int64_t>(count)); }},
        {Honor, [] { return double(UserData->Honor); },
         [](double count) { UserData->AddHonor(Truncate<int64_t>(count)); }},
        {Crystal, [] { return double(UserData->Crystal); }, [](double count) { UserData->AddCrystal(float(count)); }},
        {Dice, [] { return double(UserData->Dice); }, [](double count) { UserData->UpdateUserDice(float(count)); }},
        {EnchantStone, [] { return double(UserEquipment->EquipmentStone); },
         [](double count) { UserEquipment->AddStone(float(std::trunc(count))); },
         [](double count) { UserEquipment->AddStone(-float(count)); }},
        {PuzzleTicket, [] { return double(UserFamiliyEvent->PuzzleTicketCount); },
         [](double count) {
        UserFamiliyEvent->AddPuzzleTicket(float(count));
        UserData->HandleGoodChange(PuzzleTicket, UserFamiliyEvent->PuzzleTicketCount);
    }, [](double count) { UserFamiliyEvent->RemovePuzzleTicket(float(count)); }},
        {BingoTicket, [] { return double(UserFamiliyEvent->BingoTicketCount); },
         [](double count) {
        UserFamiliyEvent->AddBingoTicket(float(count));
        UserData->HandleGoodChange(BingoTicket, UserFamiliyEvent->BingoTicketCount);
    }, [](double count) { UserFamiliyEvent->RemoveBingoTicket(float(count)); }},
    };
    for (auto& place : places)
        if (place.itemID == itemID) return &place;
    return nullptr;
}

double Owned(int itemID) {
    auto place = PlaceOf(itemID);
    return place ? place->owned() : UserData->GoodsDicts.Get(itemID);
}

bool Pay(int itemID, double price) {
    if (!(price >= 0 && price <= Owned(itemID))) return false;
    if (auto place = PlaceOf(itemID)) place->Take(price);
    else UserData->RemoveGood(itemID, float(price));
    return true;
}

void Charge(int itemID, double price) {
    if (!Pay(itemID, price)) throw std::logic_error(Text("{0} of item {1} cannot be paid", price, itemID));
}

}
