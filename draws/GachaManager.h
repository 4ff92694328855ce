#pragma once
#include "draws/RandomData.h"
#include "tables/draws/RandomReward.h"

ENUM(SpawnMenu, Weapon, Amullet, Ring, Skill, Partner, Bracelete, None);

// What a summon has brought. The player has it already.
struct SpawnResult {
    struct Card {
        int itemID = 0, count = 0;
        string grade;
        bool isNew = false;
        bool isRare = false;  // it is worth a save and a fanfare
    };

    SpawnMenu menu = SpawnMenu::None;
    int count = 0;
    vector<Card> cards = {};  // one for each of ten pieces of equipment; else one for all copies of an item
    float leafCount = 0;
    bool isAds = false;
    bool isForceStop = false;  // it took the last ticket: an automatic repeat must not go on with diamonds
};

// The rules of summoning. Price and result change the records in one step, so no save holds one without the other.
namespace GachaManager {

constexpr int AdsPerDay = 3;

int64_t GetNeedCountGacha(SpawnMenu menu, int count);  // diamonds for 10, 30 or 100; else -1
int GetTicket(SpawnMenu menu, int count);              // the good that pays for 30 or 100; else 0
bool CheckPossibleTicket(SpawnMenu menu, int count);
bool CanPay(SpawnMenu menu, int count);
std::optional<SpawnResult> Spawn(SpawnMenu menu, int count);  // for a ticket, or else diamonds; none without either
SpawnResult SpawnFree(SpawnMenu menu, int count);

int GetAdsSpawnCount(SpawnMenu menu);
int GetAdsLeft(SpawnMenu menu);
std::optional<SpawnResult> SpawnAdsReward(SpawnMenu menu);  // none beyond the day's limit

// Equipment has summon levels, each with a bonus.
struct Progress {
    int level = 1;
    int64_t count = 0, need = 0;  // towards the next level
    const Chart::RandomReward::Item* bonus = nullptr;
    bool isBonusDue = false;
};
bool IsEquipment(SpawnMenu menu);
Progress GetProgress(SpawnMenu menu);
void ClaimBonus(SpawnMenu menu);

RandomData GetRandomData(SpawnMenu menu, int level);          // what the summon draws from, and the windows show
Map<string, double> GetGradeOdds(SpawnMenu menu, int level);  // percent, the lowest grade first
Map<int, double> GetStarOdds(SpawnMenu menu, int level);

}
