#pragma once

// The event's wheel: three free spins a day, and three rewards for so many spins. The last begins the round anew.
namespace EventRoulette {

constexpr int RewardCount = 3;

struct Prize {
    int rouletteNum;
    Map<int, float> granted;
};

int SpinsLeft();
string_view Refusal();  // empty when it may turn
// These draw, grant without a popup, and save. They ask no limit, and answer none when a drawn slot has no row.
std::optional<Prize> Draw();
std::optional<Prize> DrawOrdinary(int count);  // at least one spin of the wheel that turns for diamonds

bool IsReached(int reward);  // from 1
bool Claim(int reward);      // in their order
bool HasWork();              // a free spin, or a reward

}
