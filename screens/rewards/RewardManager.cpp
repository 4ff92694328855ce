#include "screens/rewards/RewardManager.h"

#include "core/Above.h"
#include "core/Catalog.h"
#include "core/ui/UIManager.h"
#include "draws/RandomManager.h"
#include "records/Amounts.h"
#include "records/Rewards.h"
#include "records/partner/UserPartner.h"
#include "screens/rewards/UI_RewardPopup.h"
#include "tables/dungeons/DG02.h"
#include "tables/dungeons/DG03.h"

COMPONENT(RewardManager);

using Items = RewardManager::Items;
using BackendData::Chart::RewardItemClass;

void RewardManager::Created() {
    Rewards::OnGiven += {this, &RewardManager::Announce};
    Above::GetDungeonReward = {this, GetDungeonReward};
    Above::PickDG03RandomPartner = {this, PickDG03RandomPartner};
    Above::PickDG03RandomStones = {this, PickDG03RandomStones};
}

Items RewardManager::GetRewardItem(int itemNum, float itemCount, bool isShowRewardPopup) {
    return Rewards::Give({{itemNum, itemCount}}, isShowRewardPopup);
}

Items RewardManager::GetRewardItem(const Items& rewards, bool isShowRewardPopup) {
    return Rewards::Give(rewards, isShowRewardPopup);
}

Items RewardManager::GetRewardItem(const vector<RewardItemClass>& rewards, bool isShowRewardPopup) {
    Items items;
    Add(items, rewards);
    return GetRewardItem(items, isShowRewardPopup);
}

Items RewardManager::GetPartnerChangeItem(int itemNum, float itemCount, bool isShowRewardPopup) {
    auto item = Chart::Item->GetItem(itemNum);
    if (!item || item->ItemType != Define::ItemType::Partner || !(itemCount >= 1)) return {};
    UserPartner->AddPartner(itemNum, Truncate<int64_t>(itemCount), true);
    Items granted{{itemNum, itemCount}};
    Rewards::OnGiven(granted, isShowRewardPopup);
    return granted;
}

void RewardManager::Announce(const Items& granted, bool isShowRewardPopup) {
    for (auto [itemNum, count] : granted) OnAddItems(itemNum, count);
    if (isShowRewardPopup) ShowRewards(granted);
}

void RewardManager::ShowRewards(const Items& items) {
    if (!items.empty()) UI->ShowPopupNewUI<UI_RewardPopup>()->ShowPopup(items);
}

void RewardManager::Add(Items& sum, const vector<RewardItemClass>& rewards, float times) {
    for (auto& reward : rewards) Gain(sum[reward.Id], reward.Count * times);
}

double RewardManager::GetNowItemCount(int itemNum) {
    auto item = catalog->FindItem(itemNum);
    return item ? catalog->OwnedCount(*item) : 0;
}

Items RewardManager::GetDungeonReward(EnumDungeonType type, double clearLevel, int64_t count) {
    return Rewards::OfDungeon(type, clearLevel, count);
}

Items RewardManager::GetGuildDungeonReward(double clearLevel) { return Chart::DG02->GetClearGuildDGReward(clearLevel); }

Items RewardManager::PickDG03RandomPartner(int level, int64_t count) {
    const auto& row = *Chart::DG03->GetItem(level);
    const string& grade = Chart::Item->GetItem(row.DropItemList.at(0))->Grade;
    int64_t pulls = count * Truncate<int>(row.DropItemCount.at(0));
    Items picked;
    for (int partnerID : RandomManager::instance->GetPartnerMakeRandomList(grade, pulls, false)) ++picked[partnerID];
    return picked;
}

Items RewardManager::PickDG03RandomStones(int level, int64_t count) {
    const auto& row = *Chart::DG03->GetItem(level);
    return Rewards::Draw(row.SoulStoneNums, float(count * row.TotalSoulStoneCount));
}
