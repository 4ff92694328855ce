#include "screens/lord/book/BookBox.h"

#include "core/util/NumberToString.h"
#include "records/reward/UserReward.h"
#include "records/sums/BookRankReward.h"
#include "screens/rewards/RewardManager.h"
#include "server/BackendManager.h"

string BookBox::ContentsText(const Chart::BookRankReward::Item& box) {
    string feathers = Text("마법의 깃털 {0}~{1}개", ToFixed(box.MinCount, 0), ToFixed(box.MaxCount, 0));
    if (box.MinCount02 < 1) return feathers + " 무작위 획득";
    int mostDye = box.MaxCount02 - 1;  // the draw leaves out its upper end
    string dye = mostDye > box.MinCount02 ? Text("{0}~{1}", box.MinCount02, mostDye) : Text("{0}", box.MinCount02);
    return Text("{0}, 마법의 염색약 {1}개 무작위 획득", feathers, dye);
}

bool BookBox::Open() {
    auto& box = *Chart::BookRankReward::GetNowLevelItem();
    if (!UserReward->GetAddBookFeatherReward()) return false;
    Map<int, float> gift{{box.GetItemNum, Random::Range(box.MinCount, box.MaxCount)}};
    if (box.MinCount02 >= 1) gift[box.GetItemNum02] += float(Random::Range(box.MinCount02, box.MaxCount02));
    RewardManager::instance->GetRewardItem(gift, true);
    Backend->UpdateAllGameData();
    return true;
}
