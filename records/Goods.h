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

// The only way to a good, in whichever record it lies. What records offer by its number comes here.
double Owned(int itemID);
void Add(int itemID, double count);
void Take(int itemID, double count);  // even more than he has
[[nodiscard]] bool Pay(int itemID,
                       double price);   // false, and nothing is taken, when it is more than he has or below 0
void Charge(int itemID, double price);  // for who has checked already: throws where Pay refuses
inline Event<int> OnChange;             // the number of the good; experience is none
}
