/*
 * The old entries go as soon as an answer arrives, whatever it says. Of two rows with one name the
 * first stays, and the second is only logged.
 */
#include "server/data/AllChart.h"

#include "server/Fault.h"
#include "services/Service.h"

namespace BackendData::Chart {

Later<string> AllChart::BackendLoad() {
    Reply reply = co_await Service::TableList();
    LogDebug(reply.ToString());
    _chartDictionary.Clear();
    co_return FaultOf(reply, [&] {
        for (auto& row : reply.Rows().Items()) {
            string table = row["chartName"].Text(), id = row["selectedChartFileId"].Text();
            if (_chartDictionary.Contains(table)) Log(Text("동일한 차트 키 값이 존재합니다 : {0} - {1}", table, id));
            else _chartDictionary[table] = id;
        }
    });
}

}
