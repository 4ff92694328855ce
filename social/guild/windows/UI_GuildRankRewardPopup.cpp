#include "social/guild/windows/UI_GuildRankRewardPopup.layout.h"

#include "core/ui/items/ItemCard.h"
#include "social/guild/GuildLists.h"

class UI_GuildDGRankRewardItem : public layout::UI_GuildDGRankRewardItem {
public:
    void SetUIDetail(const BackendData::Guild::RankRewardItem& bracket) {
        bool isOnePlace = bracket.startRank == bracket.endRank;
        _rankImage->sprite = {isOnePlace ? "sign-trophy" : "sign-rank"};
        rankText->text = isOnePlace ? Text("{0}등 길드 보상", bracket.startRank)
                                    : Text("{0}~{1}등 길드 보상", bracket.startRank, bracket.endRank);
        countText->text = std::to_string(bracket.rewardItemCount);
        _item->SetActive(_item->SetItem(bracket.rewardItems.ItemID));
    }
};
COMPONENT(UI_GuildDGRankRewardItem);

// What the places of the raid's leaderboard earn. The service pays them by mail.
class UI_GuildRankRewardPopup : public layout::UI_GuildRankRewardPopup {
    void Init() override { GetRankRewardList(); }

    Routine GetRankRewardList() {
        auto brackets = co_await GuildLists->GetRankRewardList();
        _lines.Fill(brackets, [](auto& line, auto& bracket) { line.SetUIDetail(bracket); });
    }
};
COMPONENT(UI_GuildRankRewardPopup);
