/*
 * Holds one leaderboard and fetches its top rows and the player's own row. GetRankList loads the
 * top rows and, once they are read, starts GetMyRank. Each has its own time stamp, so a fetch
 * within the waiting time is skipped unless it is forced. Both answer true when there was nothing
 * to do, as for a player below the needed stage.
 */
#include "social/rank/RankTableItem.h"

#include "core/Above.h"
#include "core/defs/Constants.h"
#include "core/ui/UIManager.h"
#include "core/ui/popups/AlertUI.h"
#include "records/profile/UserData.h"
#include "server/Fault.h"
#include "services/Service.h"

namespace BackendData::Rank {

static bool IsRanked() { return UserData->ClearStage >= Constants::ClearStageRankUpdateLevel; }

static bool NeedsFetch(DateTime last, bool isForce) {
    return isForce || Clock::KoreaNow() - last >= Constants::RankReUpdateTimeSecond;
}

// A failed reply gives false without a word to the player; a reply that cannot be read also opens
// the error window.
static bool Reads(const Reply& reply, string_view functionName, auto read) {
    if (!reply.IsSuccess()) return false;
    string fault = FaultOf(read);
    if (!fault.empty()) UI->AlertUI().OpenErrorUI("RankTableItem", functionName, fault);
    return fault.empty();
}

RankTableItem::RankTableItem(const Json& row) : RankTableRow{} {
    Read<RankTableRow>(row, *this);
    // Read apart from the other fields, so that an unknown kind throws an error that names the
    // board.
    if (!FaultOf([&] { Read(row["rankType"], rankType); }).empty())
        throw std::runtime_error(Text("[{0}] - 지정되지 않은 RankType 입니다.", uuid));
}

vector<RankUserItem> RankTableItem::ReadRows(const Json& rows) const {
    vector<RankUserItem> items;
    Read(rows, items);
    for (size_t i = 0; i < items.size(); ++i) {
        items[i].tableName = table;
        // The column with the extra data has a different name from board to board, so it is read
        // by hand. Items and rows share their index.
        if (rows[i].Has(extraDataColumn)) Read(rows[i][extraDataColumn], items[i].extraData);
    }
    return items;
}

Later<bool> RankTableItem::GetRankList(bool isForce) {
    if (!IsRanked()) co_return true;
    if (!NeedsFetch(UpdateTime, isForce)) {
        static bool isTold = false;  // every board would repeat it at every start
        if (!std::exchange(isTold, true)) Log("중복된 랭킹 데이터 불러오기");
        co_return true;
    }
    Reply reply = co_await Service::TopRanks(uuid);
    auto read = [&] {
        Read(reply.body["totalCount"], totalUserCount);
        UserList = ReadRows(reply.Rows());
    };
    if (!Reads(reply, "GetRankList", read)) co_return false;
    Log("새 랭킹 데이터 불러오기 성공");
    // Stamped only after a good read, so a failed fetch may be tried again at once.
    UpdateTime = Clock::KoreaNow();
    GetMyRank(isForce);
    co_return true;
}

Later<bool> RankTableItem::GetMyRank(bool isForce) {
    if (!IsRanked() || !NeedsFetch(MyRankUpdateTime, isForce)) co_return true;
    Reply reply = co_await Service::OwnRank(uuid);
    // Stamped on any reply, unlike the list's time: after a failure the next unforced try waits.
    MyRankUpdateTime = Clock::KoreaNow();
    // Emptied first, so that a failure leaves no outdated place behind. An empty row list makes
    // at(0) throw and counts as a fault.
    MyRankItem.reset();
    bool isRanked = Reads(reply, "GetMyRank", [&] { MyRankItem = ReadRows(reply.Rows()).at(0); });
    if (isRanked) Log("내 랭킹 데이터 불러오기 성공");
    // The player's display is told even if the fetch failed, because the place may just have been
    // emptied.
    if (title == ToText(Define::RankType::Stage)) {
        Above::UpdateUserUI();
        Above::UpdateUserAvatarImageAndFlagImage();
    }
    co_return isRanked;
}

}
