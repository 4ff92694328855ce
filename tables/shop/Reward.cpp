/*
 * Reads reward rows whose prizes lie in numbered columns, and looks prizes and unlock conditions
 * up in them. The plain cells must be read first, since ItemCount and PremiumConditionType decide
 * which numbered columns are read.
 */
#include "tables/shop/Reward.h"

#include "tables/Cell.h"

namespace BackendData::Chart::Reward {

static void Parse(string_view text, RewardItem& to) {
    auto pieces = Split(text, ',');
    // Exactly one comma is expected: "12,5" gives item 12 with a count of 5.
    if (pieces.size() != 2) throw std::invalid_argument(Text("'{0}' is not an item and its count", text));
    ::Parse(pieces[0], to.ItemNum);
    ::Parse(pieces[1], to.Count);
}

static vector<RewardItem> ReadTrack(const Json& from, string_view prefix, int steps) {
    vector<RewardItem> track;
    // Columns count from 1, as days do: prefix "P" with 3 steps reads P1, P2 and P3. Day is set
    // here because Parse fills only the other two fields.
    for (int day = 1; day <= steps; ++day)
        ReadCell(from, Text("{0}{1}", prefix, day), track.emplace_back(RewardItem{day}));
    return track;
}

void Read(const Json& from, Item& to) {
    ::Read<Cells>(from, to);
    ExpectDateOrNone("StartTime", to.StartTime);
    ExpectDateOrNone("EndTime", to.EndTime);
    to.normalItems = ReadTrack(from, "", to.ItemCount);
    if (to.PremiumConditionType != "None") to.premiumItems = ReadTrack(from, "P", to.ItemCount);
}

Found<const Item> Manager::GetItem(MainType mainType, SubType subType) const {
    return First([&](const Item& item) { return item.MainType == mainType && item.SubType == subType; });
}

const RewardItem* Manager::GetRewardItemByDay(string_view rewardName, int64_t day, bool isPremium) const {
    auto item = GetItem(rewardName);
    if (!item) return nullptr;
    auto& track = isPremium ? item->premiumItems : item->normalItems;
    // Day 1 lies at index 0. Days outside the track give null, and so does every day of a premium
    // track that was not read.
    return day >= 1 && day <= std::ssize(track) ? &track[day - 1] : nullptr;
}

int64_t Manager::GetUnlockCondition(MainType mainType, SubType subType, int64_t passNum) const {
    auto item = GetItem(mainType, subType);
    // With a start of 10 and a step of 5, pass 2 unlocks at 20.
    return item ? item->GetUnlockCondition(passNum) : std::numeric_limits<int64_t>::max();
}

}
