#include "screens/shop/passes/UI_PassItem.h"

#include "core/ui/AlarmManager.h"
#include "core/ui/items/UI_ItemInfoSetting.h"
#include "core/util/NumberToString.h"
#include "records/sums/Reward.h"
#include "screens/shop/UI_ShopRewardItem.h"

COMPONENT(UI_PassItem);

using namespace Passes;

void UI_PassItem::SetPassItem(const Page& page, int step) {
    _pageName = page.Reward_Step;
    _passItemNum = step;
    for (auto [track, card] : {std::pair{Normal, _normalButton}, {Premium, _premiumButton}}) {
        auto& reward = GetRewards(page, track).at(step - 1);
        card->SetUI(reward.ItemNum, reward.Count);
        card->_itemCountText->text = ToFixed(reward.Count, 0);
        card->_itemInfoSetting->SetItemNum(0);  // a touch claims
    }
    passConditionText->text = std::to_string(page.GetUnlockCondition(step));
    _progressSlider->SetActive(step < page.ItemCount);
}

void UI_PassItem::RefreshUI() {
    const Page& page = *Chart::Reward->GetItem(_pageName);
    int64_t beyond = Chart::Reward::GetProgress(page) - page.GetUnlockCondition(_passItemNum);
    levelImage->sprite = {beyond < 0 ? "PassNotClearIcon" : "PassClearIcon"};
    _progressSlider->value = std::clamp(float(beyond) / float(std::max(1, page.ConditionNum)), 0.f, 1.f);
    normalShadow->SetActive(IsClaimed(page, Normal, _passItemNum));
    premiumShadow->SetActive(IsClaimed(page, Premium, _passItemNum));
    premiumLockImage->SetActive(!Chart::Reward::IsPremiumBought(page));
}

void UI_PassItem::Claim(Track track) {
    const Page& page = *Chart::Reward->GetItem(_pageName);
    if (Passes::Claim(page, track, _passItemNum)) return OnClaimed();
    Refuse(GetRefusal(page, track, _passItemNum),
           IsClaimed(page, track, _passItemNum) ? AnnounceType::Normal : AnnounceType::Warning);
}
