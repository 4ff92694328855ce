/*
 * Turns a number of kills into experience, gold and the drops of the stage that StageLevel names.
 * Of holds the shared sum, and its two callers differ only in how a chance becomes a number of
 * drops: Expected takes the average, GetOfflineRewardItem rolls the dice. Neither hands anything
 * out.
 */
#include "screens/offline/Spoils.h"

#include "battle/drops/KillWorth.h"
#include "records/Goods.h"
#include "records/profile/UserData.h"
#include "screens/offline/OfflineRewardManager.h"
#include "tables/stages/Stage.h"

namespace Spoils {

// dropped(percent) tells how many of the kills leave a drop of that chance.
static Map<int, float> Of(float kills, auto dropped) {
    KillWorth worth = KillWorth::At(StageLevel(), KillWorth::Way::Away);
    Map<int, float> spoils{{Goods::Exp, std::floor(worth.exp * kills)}, {Goods::Gold, std::floor(worth.gold * kills)}};
    // Amounts are rounded down, and what stays below 1 gets no entry. The sum is added up, so an
    // item listed twice is counted twice.
    for (auto [itemID, percent, count] : Chart::Stage->GetItem(StageLevel())->DropItemList)
        if (float amount = std::floor(worth.CountOf(itemID, count) * dropped(percent * worth.luck)); amount >= 1)
            spoils[itemID] += amount;
    return spoils;
}

// Once the last stage is cleared there is no next one, so it stays at the last.
int64_t StageLevel() { return std::min(UserData->ClearStage + 1, Chart::Stage->MaxStageNum()); }

Map<int, float> Expected(float kills) {
    // Luck can lift a chance above 100, but a kill counts at most once: 200 kills at 2.5 percent
    // give 5, at 150 percent 200.
    return Of(kills, [kills](float percent) { return kills * std::min(percent, 100.f) / 100; });
}

}

Map<int, float> OfflineRewardManager::GetOfflineRewardItem(float monsterCount) {
    return Spoils::Of(monsterCount, [monsterCount](float percent) {
        int drops = 0;
        // One roll for each whole kill, so 12.7 kills roll 12 times. This runs for every listed
        // item, and the work grows with kills times items.
        for (int left = Truncate<int>(monsterCount); left > 0; --left) drops += Random::Range(0.f, 100.f) < percent;
        return float(drops);
    });
}
