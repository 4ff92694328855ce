/*
 * Shows one leaderboard at a time as a podium, a list and the player's own row. A tab press runs
 * through OnTab, Press and LoadLargeData into the SetRankItem coroutine, which draws the rows
 * already held, waits for the service, and draws again. ShowPlace fills what podium and list rows
 * share, and each row class adds its own parts. _nowRankType decides how scores are read, so it
 * must be set before any row is drawn.
 */
#include "social/rank/UI_RankingPopup.h"

#include "battle/models/InteligentFX.h"
#include "battle/models/PlayerModel.h"
#include "core/defs/Constants.h"
#include "core/defs/Display.h"
#include "core/res/SoundManager.h"
#include "core/ui/widgets/Emblem.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/util/NumberToString.h"
#include "records/profile/UserData.h"
#include "server/Fault.h"
#include "server/data/ConstValue.h"
#include "services/Service.h"
#include "social/rank/Appearance.h"
#include "social/rank/Rank.h"
#include "tables/growth/Rank.h"
#include "tables/stages/Stage.h"

using BackendData::Rank::RankUserItem;
using Define::RankType;

// A dash means unranked. Damage scores are logarithms scaled by a constant and are turned back
// here: were the constant 1000, a score of 6000 would show as 10^6.
static string ScoreText(RankType rankType, const string& score) {
    if (score == "-") return "순위 없음";
    if (rankType == RankType::Stage) {
        int64_t stage;
        // A score that does not parse gives an empty text, and the unset stage is never read.
        return FaultOf([&] { Parse(score, stage); }).empty() ? Chart::Stage->GetFullStageRankName(stage) : "";
    }
    double value = std::strtod(score.c_str(), nullptr);
    double damage = std::pow(10, value / Chart::ConstValue->GetValue(Const::CONST_RANK_LOG_VALUE));
    // A huge score makes pow infinite; the cap keeps the number finite for formatting.
    return Extension::ToMoneyStringCount(std::min<double>(damage, std::numeric_limits<float>::max()));
}

// What the podium and the list both show.
static Appearance ShowPlace(auto& place, RankType rankType, const RankUserItem& row) {
    static const Map<string_view, string> medals = {{"1", "slot-amber"}, {"2", "slot-azure"}, {"3", "slot-jade"}};
    auto his = Appearance::Of(row.extraData);
    auto office = Chart::Rank->GetItem(his.rank);
    place.rankText->text = row.rank;
    place.rankText->object.box.frame = {medals.Get(row.rank)};
    place.nameText->text = row.nickname;
    place.scoreText->text = ScoreText(rankType, row.score);
    place.levelTextText->text = his.level > 0 ? Text("LV.{0}", his.level) : "";
    if (office) place.nameText->text += Text(" ({0})", office->RankName);
    place._emblem->Show(his.flag, his.mark);
    return his;
}

// A row of the list.
class UI_RankingPopupItem_Ver02 : public layout::UI_RankingPopupItem_Ver02 {
public:
    void SetData(RankType rankType, const RankUserItem& row, bool isMineRank) {
        Appearance his = ShowPlace(*this, rankType, row);
        // The player's own row may carry no costume, as when SetMyRankItem makes one up from
        // level, flag and mark; his present look is used then.
        _faceImage->sprite = {Text("{0}_Slot", (isMineRank && !his.hasCostume ? Appearance::Own() : his).CostumeID())};
        bool hasOwnName = row.nickname == Service::Nickname();
        object.box.tint = hasOwnName ? Define::RANK_MY_BACK_IMAGE : White;
        _ownPaper->SetActive(hasOwnName);
    }
};
COMPONENT(UI_RankingPopupItem_Ver02);

// A place on the podium.
class UI_RankingPopupItem : public layout::UI_RankingPopupItem {
public:
    void SetData(RankType rankType, const RankUserItem& row) {
        Appearance his = ShowPlace(*this, rankType, row);
        // Works on the text ShowPlace has just written, so it must come after it.
        scoreText->text = Replace(scoreText->text, ") ", ")\n");  // the difficulty above the stage
        _model->SetActive(his.hasCostume);
        _model->ChangeModelByHorse(0);  // not that of the one before, if his own does not exist
        _model->ChangeModelByCostumeNum(his.CostumeID(), his.horse, his.weapon);
        _inteligentFX->SetParticleFX(his.book);
    }
};
COMPONENT(UI_RankingPopupItem);

COMPONENT(UI_RankingPopup);

// The tab index is the number of the RankType, and OnTab casts it back, so the buttons must keep
// the order of the enum.
void UI_RankingPopup::SetRankMenuType(RankType rankType) { _toggleButton->HandleToggle(int(rankType)); }

void UI_RankingPopup::OnTab() {
    // A press still waiting is dropped, so tabs tapped in quick succession load just the last
    // board.
    _pressing.Stop();
    _pressing = Press(RankType(_toggleButton->GetNowToggleIndex()));
}

Routine UI_RankingPopup::Press(RankType rankType) {
    if (isInit) {
        co_await RealSeconds(0.1f);  // until the tab has sunk in
        SoundManager::instance->PlaySound("UI_MenuChange");
    }
    LoadLargeData(rankType);
}

void UI_RankingPopup::LoadLargeData(RankType rankType) {
    _nowRankType = rankType;
    _sceneImage->sprite = {_nowRankType == RankType::Stage ? "Stage_01" : "Stage_DG02"};
    // An earlier load must end first: resuming after its wait, it would draw the old board's rows
    // with the new board's score format.
    _loading.Stop();
    _loading = SetRankItem();
}

Routine UI_RankingPopup::SetRankItem() {
    Ref<BackendData::Rank::RankTableItem> board = Rank->Find(_nowRankType);
    // Drawn before any check, so the own row is filled even when the list stays empty.
    SetMyRankItem(board ? board->MyRankItem : std::nullopt);
    if (!board) co_return ShowList({}, "랭킹이 존재하지 않습니다.");
    // Below the required stage count the coroutine ends here, and nothing is requested.
    if (constexpr int gate = Constants::ClearStageRankUpdateLevel; UserData->ClearStage < gate)
        co_return ShowList({}, Text("스테이지를 {0}개 클리어하면 랭킹에 참여할 수 있습니다.", gate));

    ShowList(board->UserList, "랭킹을 불러오는 중입니다.");
    bool isLoaded = co_await board->GetRankList(false);
    // After a failed request the rows already held stay visible; the failure text appears only if
    // there are none.
    ShowList(board->UserList, isLoaded ? "아직 순위에 오른 군주가 없습니다." : "랭킹을 불러오지 못했습니다.");
    co_await board->GetMyRank(false);
    SetMyRankItem(board->MyRankItem);
}

void UI_RankingPopup::ShowList(const vector<RankUserItem>& rows, string_view whyEmpty) {
    // The list callback reads this copy by index and not the parameter, which may be a temporary.
    // It must be replaced before the scroller is shown.
    rankUserItems = rows;
    _emptyText->text = rows.empty() ? whyEmpty : "";
    scroller->Show(_items, rows.size(), [this](UI_RankingPopupItem_Ver02& item, int index) {
        item.SetData(_nowRankType, rankUserItems[index], false);
    });
    // The first three rows also stay in the list. With two rows the third place is hidden, and
    // with none the whole podium is.
    for (size_t index = 0; auto& place : {_rank01, _rank02, _rank03}) {
        place->SetActive(index < rows.size());
        if (index < rows.size()) place->SetData(_nowRankType, rows[index]);
        ++index;
    }
}

// Without a ranked row one is made up with dashes for score and rank, which ScoreText shows as
// unranked. Level 120, flag 3 and mark 7 give the extra data "120|3|7".
void UI_RankingPopup::SetMyRankItem(const std::optional<RankUserItem>& row) {
    string extraData = Text("{0}|{1}|{2}", UserData->Level, UserData->FlagNum, UserData->FlagMarkNum);
    rankMyItemUI->SetData(_nowRankType, row.value_or(RankUserItem{"", Service::Nickname(), "-", "", "-", extraData}),
                          true);
}
