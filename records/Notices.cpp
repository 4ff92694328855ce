#include "records/Notices.h"

#include "core/defs/Constants.h"
#include "server/BackendManager.h"
#include "services/Service.h"

void LogMissingRow(string_view table, int id) { LogOnce(Text("{0} has no row {1}: it is skipped", table, id)); }

void LogRareGain(int itemID, int64_t count) {
    if (Define::Util::IsCheckSaveID(Service::Nickname()))
        Backend->InsertLog(LogType::GetItem, Json::Record({{"Num", itemID}, {"Count", count}}), 10);
}
