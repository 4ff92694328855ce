#include "server/login/AccountGate.h"

#include "core/ui/UIManager.h"
#include "services/Service.h"

constexpr string_view table = "UserServerData";
constexpr char disconnected[] = "서버와 연결이 끊겼습니다. 다시 접속해주세요.";
constexpr double windowMinutes = 30, lockMinutes = 15;
constexpr int mostCounted = 8, forgivenAbove = 15;

// A column that is missing or unreadable is the type's default: no device, the first date, 0.
template <class T> static T ColumnOf(const Json& row, string_view column) {
    try {
        T value{};
        Read(row[column], value);
        return value;
    } catch (const std::exception&) {
        return {};
    }
}

static string LockWarning(DateTime limit) {
    int minutes = Truncate<int>((limit - Clock::KoreaNow()) / 60);
    return Text("계속적인 로그인 시도로 인해 <#ff0000>{0}분</color>동안\n 로그인이 불가능합니다.", minutes);
}

Later<bool> AccountGate::Pass() {
    Reply reply = co_await ReadRow();
    if (!reply.IsSuccess()) co_return co_await Refuse(disconnected, false);
    if (reply.Rows().size() == 0) co_return true;

    Json row = reply.Rows()[0];
    DateTime now = Clock::KoreaNow();
    auto limit = ColumnOf<DateTime>(row, "LoginLimitTime"), check = ColumnOf<DateTime>(row, "CheckLoginTime");
    // What lies farther ahead was stamped by a clock that was wrong: it locks nobody, and begins no window.
    if (limit > now && limit <= now.AddMinutes(lockMinutes)) co_return co_await Refuse(LockWarning(limit), true);

    int count = ColumnOf<int>(row, "AppendLoginTime");
    if (count > forgivenAbove) count = 0;
    bool isNewWindow = std::abs(now - check) >= windowMinutes * 60;
    if (!isNewWindow && count > mostCounted) {
        limit = now.AddMinutes(lockMinutes);
        Json lock = Json::Record({{"AppendLoginTime", count + 1}, {"LoginLimitTime", limit.ToString()}});
        bool isLocked = co_await Write(lock);
        co_return co_await Refuse(isLocked ? LockWarning(limit) : disconnected, false);
    }

    Json claim = Json::Record({{"DeviceID", Device::Id()}, {"IsForceLoadData", false}});
    if (ColumnOf<string>(row, "DeviceID") == Device::Id() && !ColumnOf<bool>(row, "IsForceLoadData"))
        claim.Set("CheckLoginTime", (isNewWindow ? now : check).ToString())
            .Set("LoginLimitTime", DateTime().ToString())
            .Set("AppendLoginTime", isNewWindow ? 0 : count + 1);
    co_return co_await Write(claim) || co_await Refuse(disconnected, true);
}

Later<Reply> AccountGate::ReadRow() {
    LoadingIcon icon;
    co_return co_await Service::OwnRows(table, 1);
}

Later<bool> AccountGate::Write(Json columns) {
    LoadingIcon icon;
    co_return (co_await Service::UpdateOwnRow(table, columns).Direct()).IsSuccess();
}

Later<bool> AccountGate::Refuse(string warning, bool quits) {
    co_await UI->OpenWarning(warning);
    if (quits) Game::isQuitting = true;
    co_return false;
}
