#include "scene/hud/banners/InGameUI_Reward.h"

#include "core/util/NumberToString.h"

COMPONENT(UI_RewardItemSlot);
COMPONENT(InGameUI_Reward);

constexpr float fadeSeconds = 0.2f;

void UI_RewardItemSlot::SetItem(int, double itemCount) {
    _rewardCount->text = Extension::ToMoneyStringCount(itemCount);
}

void UI_RewardItemSlot::StartTweenAnim() {
    StopTweenAnim();
    Object &rays = _rays->object, &picture = _itemImage->object;
    rays.rotation = 0;
    picture.scale = {1, 1, 1};
    Tween::To(object, rays.rotation, 90, 2, {.ease = Ease::Linear, .backAndForth = true});
    Tween::To(object, picture.scale, {1.12f, 1.12f, 1}, 0.3f, {.backAndForth = true});
}

void InGameUI_Reward::StartAciton(const Map<int, double>& rewardItems) {
    _rewardItemSlots.Fill(rewardItems, [](auto& slot, auto& reward) { slot.SetItem(reward.first, reward.second); });
    Unfold();
}

void InGameUI_Reward::StartAciton(const decltype(Chart::Quest::Item::RewardItem)& rewardItems) {
    _rewardItemSlots.Fill(rewardItems, [](auto& slot, auto& reward) { slot.SetItem(reward.Id, reward.Count); });
    Unfold();
}

void InGameUI_Reward::Unfold() {
    SetActive(true);
    Tween::Stop(object);
    object.alpha = 0;
    Tween::Fade(object, 1, fadeSeconds);
    FadeOut(1);
    for (auto* slot : _rewardItemSlots.InUse()) slot->StartTweenAnim();
}

void InGameUI_Reward::HideUI() {
    _rewardItemSlots.Clear();
    Tween::Stop(object);
    if (IsActive()) FadeOut(0);
}

void InGameUI_Reward::StopItem() {
    for (auto* slot : _rewardItemSlots.InUse()) slot->StopTweenAnim();
}

Routine InGameUI_Reward::FadeOut(float delay) {
    co_await Tween::Fade(object, 0, fadeSeconds, {.delay = delay});
    StopItem();
    _rewardItemSlots.Clear();
    SetActive(false);
}
