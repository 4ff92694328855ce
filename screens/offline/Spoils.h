#pragma once

// What so many kills bring without a fight, at the stage after the cleared one.
namespace Spoils {

int64_t StageLevel();
Map<int, float> Expected(float kills);  // on average; OfflineRewardManager::GetOfflineRewardItem rolls them

}
