/*
 * Registers or deletes the device's push token at the service, and notes the player's choice once
 * that has succeeded.
 */
#include "scene/options/PushAlarm.h"

#include "core/ui/UIManager.h"
#include "records/account/UserServerData.h"
#include "services/Phone.h"
#include "services/Service.h"

COMPONENT(PushAlarm);

Later<bool> PushAlarm::Set(bool isOn) {
    // Lives as long as the routine, so it covers both waits.
    LoadingIcon icon;
    Reply reply;
    if (isOn) reply = co_await Service::RegisterPushToken(co_await Push::Token());
    else reply = co_await Service::DeletePushToken();
    if (reply.IsSuccess()) UserServerData->UpdatePushAlarm(isOn);
    co_return reply.IsSuccess();
}

Routine PushAlarm::RenewToken() {
    string token = co_await Push::Token();
    // An empty token is not sent.
    if (!token.empty() && UserServerData->IsPushAlarm) Service::RegisterPushToken(token);
}
