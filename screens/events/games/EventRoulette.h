#pragma once

// The event's wheel: three free spins a day, and three rewards for so many spins. The last begins the round anew.
namespace EventRoulette {

constexpr int RewardCount = 3;

struct Prize {
    int rouletteNum;
    Map<int, float> granted;
};

int SpinsLeft();
string_view Refusal();        // empty when it may turn
std::optional<Prize> Spin();  // draws, grants without a popup, and saves; none when it is refused
bool IsReached(int reward);   // from 1
bool Claim(int reward);       // in their order
bool HasReward();

}
