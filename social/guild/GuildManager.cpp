/*
 * Holds what the guild deeds share: the test of a used-up allowance and the sending of a change.
 * Send announces the outcome but charges and counts nothing, so callers must do that from the
 * reply.
 */
#include "social/guild/GuildManager.h"

#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "records/account/UserServerData.h"
#include "records/guild/MyGuild.h"
#include "server/Hooks.h"

COMPONENT(GuildManager);

void GuildManager::Created() {
    Above::InitInGameData += {this, [this] { StopRoutines(); }};
}

bool GuildManager::IsUsedUp(Content content) {
    bool isOnce = content == Content::Attend || content == Content::SkillRefresh;
    // With a DoCount of 3, the third use exhausts it.
    int limit = isOnce ? 1 : Chart::GuildContent->GetItem(content)->DoCount;
    return UserServerData->GetGuildContentsCount(content) >= limit;
}

void GuildManager::Say(string_view text, AnnounceType type) {
    // Empty words keep an outcome silent.
    if (!text.empty()) Announce(text, type);
}

Later<Reply> GuildManager::Send(Service::Change call, Words words) {
    LoadingIcon icon;
    Reply reply = co_await call;
    if (reply.IsSuccess()) Say(words.success);
    else if (auto* why = words.refusals.Find(reply.status)) Say(*why, words.refusalType.value_or(words.failureType));
    else Say(words.failure, words.failureType);
    // Who is refused may have been expelled, let in or demoted without having heard of it.
    if (reply.status / 100 == 4) co_await MyGuild->Reload();
    co_return reply;
}
