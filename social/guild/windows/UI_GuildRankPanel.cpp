#include "social/guild/windows/UI_GuildRankPanel.layout.h"

#include "core/ui/UIManager.h"
#include "core/ui/widgets/Emblem.h"
#include "records/guild/MyGuild.h"
#include "social/guild/GuildLists.h"
#include "social/guild/windows/GuildLooks.h"

class UI_GuildRankRewardPopup;
using BackendData::Guild::GuildRankItem;

class UI_GuildRankingItem : public layout::UI_GuildRankingItem {
public:
    void SetData(const GuildRankItem& row) {
        auto* guild = GuildLists->FindGuild(row.guildInDate);  // none when it is not among the newest
        if (rankText) rankText->text = row.rank;
        nameText->text = row.guildName;
        scoreText->text = row.score == "-" ? "순위 없음" : row.score + "점";
        levelText->text = guild ? Text("LV.{0}", guild->level) : "";
        _emblem->ShowGuild(guild ? guild->flag : 0, guild ? guild->mark : 0);
        object.box.tint = guild && guild == MyGuild->GetGuildItem() ? GuildLooks::highlight : Color();
    }
};
COMPONENT(UI_GuildRankingItem);

// The raid's leaderboard.
class UI_GuildRankPanel : public layout::UI_GuildRankPanel {
public:
    void Load() override { GuildLists->LoadRanking(); }

    void RefreshUI() override {
        auto& rows = GuildLists->ranking.value;
        scroller->Refresh(rows.size());
        _emptyText->SetActive(rows.empty());
        for (size_t place = 0; auto& item : {rank01, rank02, rank03}) {
            item->SetActive(place < rows.size());
            if (place < rows.size()) item->SetData(rows[place++]);
        }
        auto* guild = MyGuild->GetGuildItem();
        myGuildRank->SetActive(guild);
        if (guild)
            myGuildRank->SetData(GuildLists->myRank.value_or(GuildRankItem{guild->inDate, guild->guildName, "-", "-"}));
    }

    void OpenRewardPopup() { UI->ShowPopupNewUI<UI_GuildRankRewardPopup>(); }

private:
    void Created() override {
        scroller->Show(_items, 0, [](auto& item, int index) { item.SetData(GuildLists->ranking.value.at(index)); });
    }
};
COMPONENT(UI_GuildRankPanel);
