#include "server/loading/Loader.h"

#include "server/Fault.h"
#include "server/data/AllChart.h"
#include "services/Service.h"

Later<string> Loader::TransactionRead() {
    vector<string> names;
    for (auto& [title, table] : GameDataList) names.push_back(table->GetTableName());
    Reply reply = co_await Service::TransactionRead(names);
    // Only their order tells whose the rows are: with one missing, none can be trusted.
    if (reply.IsSuccess() && reply.body.Has("Responses") && reply.body["Responses"].size() == names.size())
        for (size_t i = 0; i < names.size(); ++i) _rows[names[i]] = reply.body["Responses"][i];
    co_return "";
}

Later<string> Loader::BackendChartDataLoad(Ref<BackendData::Base::Chart> table) {
    string fileID = Chart::ChartInfo->Dictionary().Get(table->GetChartFileName());
    if (fileID.empty()) co_return Text("차트에 {0}에 대한 정보가 존재하지 않습니다.", table->GetChartFileName());
    Reply reply = co_await Service::TableContents(fileID);
    LogDebug(Text("{0} {1} : {2}", table->GetChartFileName(), fileID, reply.ToString()));
    string fault = FaultOf(reply, [&] { table->LoadChartDataTemplate(reply.Rows()); });
    co_return fault.empty() ? "" : string(chartFault) + fault;
}

Later<string> Loader::BackendGameDataLoad(Ref<GameData> table) {
    if (const Json* row = _rows.Find(table->GetTableName())) co_return FaultOf([&] { table->Load(*row); });
    Reply reply = co_await Service::OwnRows(table->GetTableName(), 1);
    LogDebug(Text("{0} : {1}", table->GetTableName(), reply.ToString()));
    if (reply.IsSuccess() && reply.Rows().size() == 0) co_return co_await BackendInsert(table);
    co_return FaultOf(reply, [&] { table->Load(reply.Rows()[0]); });
}

Later<string> Loader::BackendInsert(Ref<GameData> table) {
    Json row;
    if (string fault = FaultOf([&] { row = table->StartNew(); }); !fault.empty()) co_return fault;
    Reply reply = co_await Service::Insert(table->GetTableName(), row);
    LogDebug(Text("{0} : {1}", table->GetTableName(), reply.ToString()));
    co_return FaultOf(reply, [&] { table->Inserted(reply.body["inDate"].Text()); });
}
