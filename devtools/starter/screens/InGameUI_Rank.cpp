/*
 * Shows one leaderboard at a time, chosen by a row of buttons. ChangeButton notes the choice,
 * draws what the table already holds, waits for the list and the player's place, and draws again.
 * RefreshUI does all the drawing from selectedUUIDNum and that table.
 */
#include "devtools/starter/screens/InGameUI_Rank.layout.h"

#include "core/defs/Constants.h"
#include "devtools/starter/screens/InGamePopupUI.h"
#include "devtools/starter/screens/InGameUI_BottomUI.h"
#include "records/profile/UserData.h"
#include "services/Service.h"
#include "social/rank/Rank.h"

using BackendData::Rank::RankUserItem;

class InGameUI_RankItem : public layout::InGameUI_RankItem {
public:
    void Init(const RankUserItem& user) {
        rankText->text = user.rank;
        nickNameText->text = user.nickname;
        rankScoreText->text = "스코어 : " + user.score;
    }
};
COMPONENT(InGameUI_RankItem);

// The first ten of each leaderboard, and the player's own place.
class InGameUI_Rank : public layout::InGameUI_Rank, public InGamePopupUI {
public:
    Routine ChangeButton(int selectNum) {
        selectedUUIDNum = selectNum;
        _emptyText->text = "랭킹을 불러오는 중입니다.";
        RefreshUI();
        // Both requests stay with this table even if another button is pressed during the wait;
        // RefreshUI then draws the table chosen last.
        Ref<BackendData::Rank::RankTableItem> table = Rank->List()[selectNum].get();
        bool isLoaded = co_await table->GetRankList(false);
        co_await table->GetMyRank(false);
        _emptyText->text = isLoaded ? "아직 순위에 오른 군주가 없습니다." : "랭킹을 불러오지 못했습니다.";
        // Takes precedence over both texts above. RefreshUI shows the text only while the table
        // has no users.
        if (constexpr int gate = Constants::ClearStageRankUpdateLevel; UserData->ClearStage < gate)
            _emptyText->text = Text("스테이지를 {0}개 클리어하면 랭킹에 참여할 수 있습니다.", gate);
        RefreshUI();
    }

private:
    void Init() override {
        selectedUUIDButtons.Fill(Rank->List(), [](Button& button, auto& table) { button.text = table->title; });
    }
    // Needs at least one leaderboard, which RightButtonGroupManager checks before it opens this
    // popup.
    void Open() override { ChangeButton(0); }

    void RefreshUI() override {
        constexpr size_t shown = 10;
        for (int index = 0; Button * button : selectedUUIDButtons.InUse())
            button->object.box.tint = index++ == selectedUUIDNum ? chosenGrey : White;
        auto& table = *Rank->List()[selectedUUIDNum];
        // 25 users fill ten rows, four users fill four.
        _rows.FillSome(int(std::min(table.UserList.size(), shown)),
                       [&](auto& row, int index) { row.Init(table.UserList[index]); });
        _emptyText->SetActive(table.UserList.empty());
        // A player without a rank appears by nickname, with dashes for rank and score.
        _myInGameUI_RankItem->Init(
            table.MyRankItem.value_or(RankUserItem{.nickname = Service::Nickname(), .score = "-", .rank = "-"}));
    }

    int selectedUUIDNum = 0;
};
COMPONENT(InGameUI_Rank);
