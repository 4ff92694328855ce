/*
 * Loads the list of leaderboards, looks them up and uploads the player's scores. BackendLoad must
 * have filled the list before the other methods find anything in it. UploadScore checks MayUpload,
 * saves the game, sends the row and has the board fetch itself anew, so the shown list follows the
 * upload.
 */
#include "social/rank/Rank.h"

#include "core/defs/Constants.h"
#include "core/ui/UIManager.h"
#include "core/ui/popups/AlertUI.h"
#include "records/profile/UserData.h"
#include "server/BackendManager.h"
#include "server/Fault.h"
#include "server/Hooks.h"
#include "services/Service.h"
#include "social/Operators.h"
#include "social/rank/Appearance.h"

COMPONENT(BackendData::Rank::Manager);

namespace BackendData::Rank {

void Manager::Created() {
    Above::InitInGameData += {this, [this] {
        StopRoutines();
        rankTableItemList.clear();
        rankUpdateTime = {};
    }};
    Above::LoadRankTables = {this, [this] { return BackendLoad(); }};
    Above::InGameStart += {this, &Manager::GetRank};
    Above::UploadScore = {this, &Manager::UploadScore};
}

Later<string> Manager::BackendLoad() {
    Reply reply = co_await Service::RankTables();
    LogDebug(reply.ToString());
    // A service without leaderboards is no fault to the caller: the player is warned, and the
    // empty text lets loading go on.
    if (!reply.IsSuccess() && reply.Says("rank not found")) {
        UI->AlertUI().OpenWarningUI(
            "랭킹이 존재하지 않습니다.",
            "랭킹을 찾을  수 없습니다.\n게임 데이터가 생성된 이후 해당 데이터를 이용하여 랭킹을 생성해주시기 바랍니다.");
        co_return "";
    }
    co_return FaultOf(reply, [&] {
        // Rows are appended, so the list has to be empty beforehand. A row that cannot be read
        // throws, which ends the loop and becomes the returned fault.
        for (auto& row : reply.Rows().Items()) rankTableItemList.push_back(std::make_unique<RankTableItem>(row));
    });
}

void Manager::GetRank() {
    for (auto& board : rankTableItemList) board->GetRankList(false);
}

void Manager::GetForceRank() {
    for (auto& board : rankTableItemList) board->GetRankList(true);
}

RankTableItem* Manager::Find(Define::RankType rankType) const {
    for (auto& board : rankTableItemList)
        if (board->title == ToText(rankType)) return board.get();
    return nullptr;
}

const RankUserItem* Manager::GetStageRank() const {
    auto* board = Find(Define::RankType::Stage);
    // The pointer leads into the board's own optional and is good only until the board fetches the
    // player's row again.
    return board && board->MyRankItem ? &*board->MyRankItem : nullptr;
}

// The leaderboards are settled in these hours.
static bool CheckIsRankSaveFineTime() {
    int hour = Clock::KoreaNow().Hour();
    // Closed from 3:00 to 5:59 Korean time; 2:59 and 6:00 are both open.
    return hour < 3 || hour >= 6;
}

bool Manager::MayUpload(Define::RankType rankType) const {
    if (!UserData->CanSave() || IsOperator(Service::Nickname()) || !CheckIsRankSaveFineTime()) return false;
    // The stage board asks for more: a minimum stage, and enough time since the last upload.
    return rankType != Define::RankType::Stage ||
           (UserData->ClearStage >= Constants::ClearStageRankUpdateLevel &&
            Clock::KoreaNow() - rankUpdateTime >= Constants::RankReUpdateTimeSecond);
}

Later<std::optional<Reply>> Manager::UploadScore(Define::RankType rankType) {
    // Stays empty if nothing was sent, which the caller can tell from a reply that failed.
    std::optional<Reply> reply;
    if (!MayUpload(rankType)) co_return reply;
    // Several boards may share a title, and each one on the player's table gets its upload. The
    // reply of the last one is returned.
    for (auto& board : rankTableItemList) {  // they outlive this: who clears them stops it first
        if (board->title != ToText(rankType) || board->table != UserData->GetTableName()) continue;
        // The rest of the row would be half a save. So would a score without what it has paid: that is saved first.
        if (!(co_await Backend->UpdateAllGameData()).IsSuccess()) break;
        std::optional<Json> row = UserData->GetRankParam();
        if (!row) break;
        Json param = Json::Record({{"extraData", Appearance::Own().ToExtraData()}});
        // The stage board is sent the looks alone; other boards also get their score column, if
        // the row has it.
        if (rankType != Define::RankType::Stage && row->Has(board->column))
            param.Set(board->column, (*row)[board->column]);
        reply = co_await Service::UploadScore(board->uuid, board->table, UserData->GetInDate(), param);
        LogDebug(Text("UploadScore {0}: {1}", board->title, reply->ToString()));
        // Set after a failed reply too, so a failure also makes the next stage upload wait.
        rankUpdateTime = Clock::KoreaNow();
        if (!reply->IsSuccess()) Backend->SendBugReport("Rank.Manager", "UpdateUserRankScore", reply->ToString());
        // Forced, since the board may have been fetched a moment ago and would otherwise keep its
        // old list.
        board->GetRankList(true);
    }
    co_return reply;
}

}
