#pragma once

// The item numbers that the rules know by name.
namespace Goods {
constexpr int Exp = 5000, Gold = 5001, Diamond = 5002, Honor = 5003, Crystal = 5004, EnchantStone = 5005, Dice = 5006;
constexpr int LuckyLeaves = 5008, Brother = 5009, Mile = 5010, Feather = 5011, EvolutionStone = 5013, GrowPotion = 5014;
constexpr int Fodder = 5007, Pagi = 5028, GuildCoin = 5029, BookEnchant = 5032, LegendPartner = 10026;
constexpr int TobalTicket = 5031;
constexpr int PuzzleTicket = 5015, BingoTicket = 5016, AdminPoint = 5030;
constexpr int FirstCountryBatch = 5022, PartnerBatch = 5026;    // for troops: one for each country, then one for any
constexpr int FirstSpawnTicket = 5070, LastSpawnTicket = 5081;  // two for each summon menu: 30 draws, then 100
constexpr int Dye = 5018;
constexpr int AdFree = 9500, MonthProduct01 = 9502, MonthProduct02 = 9503;

// Where a good lies that has a field of its own. All others are in UserData's GoodsDicts.
struct Place {
    int itemID;
    double (*owned)();
    void (*add)(double count);
    void (*remove)(double count) = nullptr;  // unless that is to add a negative count

    void Take(double count) const { remove ? remove(count) : add(-count); }
};
const Place* PlaceOf(int itemID);

// Of any good, in whichever record it lies.
double Owned(int itemID);
[[nodiscard]] bool Pay(int itemID,
                       double price);   // false, and nothing is taken, when it is more than he has or below 0
void Charge(int itemID, double price);  // for who has checked already: throws where Pay refuses
}
