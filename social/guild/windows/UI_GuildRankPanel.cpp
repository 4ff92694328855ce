/*
 * Draws the guild leaderboard out of GuildLists, which holds both the ranking and the own guild's
 * place. LoadLargeData asks for the ranking, and RefreshUI draws what is held at that moment: the
 * scroller, the top three and the own guild's row. The same SetData fills all of these rows, so a
 * change there shows in each place.
 */
#include "social/guild/windows/UI_GuildRankPanel.layout.h"

#include "core/defs/Display.h"
#include "core/ui/widgets/Emblem.h"
#include "records/guild/MyGuild.h"
#include "social/guild/GuildLists.h"

using BackendData::Guild::GuildRankItem;

class UI_GuildRankingItem : public layout::UI_GuildRankingItem {
public:
    void SetData(const GuildRankItem& row) {
        auto* own = MyGuild->GetGuildItem();
        // The own guild is recognised by its name, and without a guild no row is marked.
        bool isMineRank = own && own->guildName == row.guildName;
        if (rankText) rankText->text = row.rank;
        nameText->text = row.guildName;
        scoreText->text = row.score == "-" ? "순위 없음" : row.score;
        levelTextText->text = Text("LV.{0}", row.level);
        _emblem->ShowGuild(row.flag, row.mark);
        object.box.tint = isMineRank ? Define::RANK_MY_BACK_IMAGE : White;
        if (_ownPaper) _ownPaper->SetActive(isMineRank);
    }
};
COMPONENT(UI_GuildRankingItem);

// The raid's leaderboard.
class UI_GuildRankPanel : public layout::UI_GuildRankPanel {
public:
    void LoadLargeData() override { GuildLists->GetGuildRankList(); }

    void RefreshUI() override {
        auto& rows = GuildLists->ranking.value;
        scroller->Refresh(rows.size());
        _emptyText->SetActive(rows.empty());
        // Places without a row are hidden: with two rows, place stops at 2 and the third item goes
        // dark.
        for (size_t place = 0; auto& item : {rank01, rank02, rank03}) {
            item->SetActive(place < rows.size());
            if (place < rows.size()) item->SetData(rows[place++]);
        }
        auto* guild = MyGuild->GetGuildItem();
        myGuildRank->SetActive(guild);
        if (!guild) return;
        // Without a fetched place, a row with dashes is made up from the guild's own record. Flag,
        // mark and level come from that record either way.
        GuildRankItem own = GuildLists->myRank.value_or(GuildRankItem{{guild->inDate, guild->guildName, "-", "", "-"}});
        own.SetExtraData(guild->flag, guild->mark, guild->level);
        myGuildRank->SetData(own);
    }

private:
    void Created() override {
        // The scroller keeps no rows of its own. It reads the ranking by index when it draws, so
        // Refresh must be told the new size whenever the list changes.
        scroller->Show(_items, 0, [](auto& item, int index) { item.SetData(GuildLists->ranking.value.at(index)); });
    }
};
COMPONENT(UI_GuildRankPanel);
