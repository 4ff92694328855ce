#pragma once

// What so many summons earn at each summon level.
namespace Define {

struct SpawnBonusState {
    int Level, Count, RewardItem, RewardCount;
};
struct SpawnPartnerBonusState {
    int Level, Count;
    string_view RewardGrade;
    int RewardCount;
};

constexpr SpawnBonusState WeaponSpawnReward[] = {{1, 30, 11, 1},   {2, 80, 13, 1},   {3, 150, 15, 1},  {4, 300, 17, 1},
                                                 {5, 500, 19, 1},  {6, 700, 21, 1},  {7, 1000, 23, 1}, {8, 1300, 25, 1},
                                                 {9, 1500, 27, 1}, {10, 1000, 29, 1}};
constexpr SpawnBonusState AmulletSpawnReward[] = {
    {1, 30, 211, 1},  {2, 80, 213, 1},   {3, 150, 215, 1},  {4, 300, 217, 1},  {5, 500, 219, 1},
    {6, 700, 221, 1}, {7, 1000, 223, 1}, {8, 1300, 225, 1}, {9, 1500, 227, 1}, {10, 1000, 229, 1}};
constexpr SpawnPartnerBonusState PartnerSpawnReward[] = {
    {1, 10, "D", 1},  {2, 30, "D", 2},  {3, 80, "D", 3},  {4, 160, "C", 1},  {5, 250, "C", 2},
    {6, 350, "C", 3}, {7, 500, "B", 1}, {8, 700, "B", 2}, {9, 1000, "B", 3}, {10, 300, "A", 1}};

}
