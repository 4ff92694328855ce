/*
 * Fetches the reward brackets when the popup is set up and fills one line for each, with its range
 * of places, its reward count and its item.
 */
#include "social/guild/windows/UI_GuildRankRewardPopup.layout.h"

#include "core/ui/items/ItemCard.h"
#include "social/guild/GuildLists.h"
#include "social/rank/UI_DGRankRewardItem.h"

// What the places of the raid's leaderboard earn. The service pays them by mail.
class UI_GuildRankRewardPopup : public layout::UI_GuildRankRewardPopup {
    void Init() override { GetRankRewardList(); }

    Routine GetRankRewardList() {
        auto brackets = co_await GuildLists->GetRankRewardList();
        _lines.Fill(brackets, [](auto& line, auto& bracket) {
            line.SetUIDetail(bracket.startRank, bracket.endRank, bracket.rewardItemCount);
            // A bracket from 1 to 1 is a single place and gets the trophy; one from 4 to 10 gets
            // the common sign.
            line._rankImage->sprite = {bracket.startRank == bracket.endRank ? "sign-trophy" : "sign-rank"};
            // SetItem's answer decides whether the card is shown at all.
            line._item->SetActive(line._item->SetItem(bracket.rewardItems.ItemID));
        });
    }
};
COMPONENT(UI_GuildRankRewardPopup);
