#include "social/rank/RankTableItem.h"

#include "core/Above.h"
#include "core/defs/Constants.h"
#include "core/ui/UIManager.h"
#include "core/ui/popups/AlertUI.h"
#include "records/profile/UserData.h"
#include "server/Fault.h"
#include "services/Service.h"

namespace BackendData::Rank {

static bool NeedsFetch(DateTime last, bool isForce) {
    if (UserData->ClearStage < Constants::ClearStageRankUpdateLevel) return false;
    return isForce || Clock::KoreaNow() - last >= Constants::RankReUpdateTimeSecond;
}

static bool Reads(const Reply& reply, string_view functionName, auto read) {
    if (!reply.IsSuccess()) return false;
    string fault = FaultOf(read);
    if (!fault.empty()) UI->AlertUI().OpenErrorUI("RankTableItem", functionName, fault);
    return fault.empty();
}

RankTableItem::RankTableItem(const Json& row) : RankTableRow{} { Read<RankTableRow>(row, *this); }

vector<RankUserItem> RankTableItem::ReadRows(const Json& rows) const {
    vector<RankUserItem> items;
    Read(rows, items);
    for (size_t i = 0; i < items.size(); ++i)
        if (rows[i].Has(extraDataColumn)) Read(rows[i][extraDataColumn], items[i].extraData);
    return items;
}

Later<bool> RankTableItem::GetRankList(bool isForce) {
    if (!NeedsFetch(UpdateTime, isForce)) co_return true;
    Reply reply = co_await Service::TopRanks(uuid);
    if (!Reads(reply, "GetRankList", [&] { UserList = ReadRows(reply.Rows()); })) co_return false;
    UpdateTime = Clock::KoreaNow();
    GetMyRank(isForce);
    co_return true;
}

Later<bool> RankTableItem::GetMyRank(bool isForce) {
    if (!NeedsFetch(MyRankUpdateTime, isForce)) co_return true;
    Reply reply = co_await Service::OwnRank(uuid);
    MyRankUpdateTime = Clock::KoreaNow();
    MyRankItem.reset();
    bool isRanked = Reads(reply, "GetMyRank", [&] { MyRankItem = ReadRows(reply.Rows()).at(0); });
    Above::UpdateUserUI();
    co_return isRanked;
}

}
