#include "core/ui/UIManager.h"
#include "core/ui/popups/AlertUI.h"
#include "engine/base/secrets.h"
#include "server/BackendManager.h"
#include "server/data/ConstValue.h"
#include "services/Service.h"

// The name of an entry's one value; the operators search by it, spaces and all. Kinds without one are never written.
static const Map<LogType, string_view> logString = {
    {LogType::Purchase, "구매"},
    {LogType::QuestClear, "퀘스트"},
    {LogType::StoreGetItem, "수령"},
    {LogType::StoreCouponItem, "쿠폰"},
    {LogType::UseCheat, "치트"},
    {LogType::StageClear, "스테이지 "},
    {LogType::LevelUp, "레벨 "},
    {LogType::HttpRequestException, "인터넷 끊김"},
    {LogType::FailRefreshToken, "토큰 재발급 실패 "},
    {LogType::GetPost, "우편 수령 "},
    {LogType::TimeOut, "타임 아웃 "},
    {LogType::GetItem, "아이템 획득 "},
    {LogType::ChangeSSSSItem, "아이템 교환 "},
    {LogType::DecomposeItem, "아이템 분해 "},
    {LogType::ChowalItem, "아이템 초월 "},
};

Routine BackendManager::InsertLog(LogType logType, Json contents, int day) {
    const string_view* key = logString.Find(logType);
    if (!key) co_return;
    Json param = contents.IsRecord() ? contents.Copy() : Json::Record({{*key, contents}});
    Reply reply = co_await Service::WriteLog(ToText(logType), param, day);
    if (!reply.IsSuccess()) CoStartReSendLog(logType, param, day);
}

Routine BackendManager::CoStartReSendLog(LogType logType, Json param, int day) {
    co_await NextFrame();
    LogDebug("로그 재발송 시작");
    for (int count = 1; count <= 3; ++count, co_await Seconds(1)) {
        if ((co_await Service::WriteLog(ToText(logType), param, day)).IsSuccess()) co_return;
        LogDebug(Text("로그 {0}번 재발송", count));
    }
}

Later<bool> BackendManager::WriteReport(string name, Json columns, int day, int repeatCount) {
    if (Service::PlayerId().empty()) {
        UI->AlertUI().SetYetLoginErrorText();
        co_return false;
    }
    for (; repeatCount > 0; --repeatCount)
        if ((co_await Service::WriteLog(name, columns, day).Direct()).IsSuccess()) co_return true;
    co_return false;
}

void BackendManager::SendBugReport(string_view className, string_view functionName, string_view errorInfo,
                                   int repeatCount) {
    if (repeatCount < 1) return;
    Json columns =
        Json::Record({{"className", className}, {"functionName", functionName}, {"errorPath", HideSecrets(errorInfo)}});
    WriteReport("error", columns, 7, repeatCount);
}

Routine BackendManager::SendNotDataSave(string functionName) {
    if (Chart::ConstValue->GetValue(Const::CONST_DATA_SAVE_LOG, 0) == 0) co_return;
    Json columns = Json::Record({{"저장 멈춤", functionName}});
    if (!co_await WriteReport("NotSaveLog", columns, 3)) SendBugReport("", functionName, "", 2);
}
