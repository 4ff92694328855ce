#pragma once

// The wheel's rules. Every ten spins earn an extra draw; the fifth is a premium one, and begins the round anew.
namespace Roulette {

constexpr int AdSpinsADay = 3, SpinsForExtra = 10, ExtraCount = 5;
constexpr char AdsContent[] = "ADS_ROULLETTE";

struct Prize {
    int rouletteNum;
    Map<int, float> granted;
};

double Price();  // diamonds
int SpinsLeft();
int AdSpinsLeft();
string_view Refusal(bool byAd);  // empty when it may turn
// Takes the price, draws, grants without a popup, and saves. None when it is refused.
std::optional<Prize> Spin(bool byAd);

int ExtrasTaken();  // in this round
bool IsExtraDue();
bool ClaimExtra();

}
