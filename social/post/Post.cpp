/*
 * Keeps the player's mail in step with the service. GetPostList fetches one kind and Store merges
 * it into _dictionary; the hooks set in Created, the poll and GetImmediatelyPost all go through
 * it. Faults travel back as text, and an empty text means success. AnnounceNewPost raises the flag
 * and the alarm point, and GetImmediatelyPost takes the flag down again when it fetches.
 */
#include "social/post/Post.h"

#include "screens/badges/BadgeTree.h"
#include "screens/badges/UI_AlarmPointManager.h"
#include "server/BackendManager.h"
#include "server/Fault.h"
#include "server/Hooks.h"

COMPONENT(BackendData::Post::Manager);

namespace BackendData::Post {

using Service::PostType;

string PostItem::TimeLeft() const {
    // Part hours are cut off and expired mail counts as 0. With 23.9 hours left it says 23 hours,
    // with 50 hours 2 days.
    int hours = std::max(Truncate<int>((expirationDate - Clock::UtcNow()) / 3600), 0);
    return hours < 24 ? Text("{0}시간 남음", hours) : Text("{0}일 남음", hours / 24);
}

void Manager::Created() {
    Above::InitInGameData += {this, [this] {
        // Running fetches are stopped before the clearing, or one of them could still store its
        // mail afterwards.
        StopRoutines();
        _dictionary.Clear();
        isNewPostAlamr = false;
    }};
    Above::LoadAdminPost = {this, [this] { return GetPostList(PostType::Admin, true); }};
    Above::LoadRankPost = {this, [this] { return GetPostList(PostType::Rank, true); }};
    Above::PollAdminPost += {this, &Manager::PollAdminPost};
    Above::RefreshPost += {this, [this] {
        for (auto* load : {&Above::LoadAdminPost, &Above::LoadRankPost}) AnnounceWhenFetched((*load)());
    }};
    Above::HasPost = {this, [this] { return HasPost(); }};
    Service::OnNewMail += {this, [this](const string& title, const string& content) {
        LogDebug(Text("{0}: {1}", title, content));
        AnnounceNewPost();
    }};
}

Later<string> Manager::GetPostList(PostType postType, bool isForce) {
    constexpr double rankPostSeconds = 600;
    if (!isForce && postType == PostType::Rank && Clock::KoreaNow() - _rankPostUpdateTime < rankPostSeconds)
        co_return "";
    Log(Text("{0}우편", ToText(postType)));
    Reply reply = co_await Service::MailList(postType);
    LogDebug(reply.ToString());
    // Any successful reply starts the wait for rank mail, even if its list then turns out to be
    // unreadable.
    if (reply.IsSuccess()) _rankPostUpdateTime = Clock::KoreaNow();
    string fault = FaultOf(reply, [&] { Store(reply.body["postList"], postType); });
    OnChange();
    if (auto* dot = UI_AlarmPointManager::instance->GetAlarmPoint(AlarmPoint::PostMenuButton); dot && !HasPost())
        dot->OnOffPointImage(false);  // the last mail has expired
    co_return fault;
}

// Only a list that was read to its end tells what is gone: an owed mail that is dropped here gets paid.
void Manager::Store(const Json& postList, PostType postType) {
    ExpectList(postList);
    // Starts with all held mail of this kind and strikes off what the list still names. With A and
    // B held and a list of B and C, A is removed, C is added and B stays as it was.
    vector<string> gone;
    for (auto& [inDate, mail] : _dictionary)
        if (mail.PostType == postType) gone.push_back(inDate);
    for (auto& entry : postList.Items()) {
        Letter letter{};
        Read(entry, letter);
        std::erase(gone, letter.inDate);
        if (!_dictionary.Contains(letter.inDate)) _dictionary[letter.inDate] = {letter, postType};
    }
    for (auto& inDate : gone) RemovePost(inDate);
}

Routine Manager::GetImmediatelyPost() {
    Log("새로운 우편 도착");
    // The flag is lowered before the fetches, so an announcement that arrives meanwhile is kept.
    // If a fetch fails, a flag that was up before is raised again.
    bool wasAnnounced = std::exchange(isNewPostAlamr, false);
    for (PostType postType : {PostType::Admin, PostType::Rank})
        if (!(co_await GetPostList(postType, true)).empty()) isNewPostAlamr |= wasAnnounced;
    OnChange();
    // Comes after both fetches, because owed mail is paid once it is missing from _dictionary.
    PayOwedMail();
}

Routine Manager::PollAdminPost() {
    // A copy, since the fetch changes _dictionary; a key that is missing from the copy is new
    // mail.
    auto held = _dictionary;
    string fault = co_await GetPostList(PostType::Admin, false);
    if (!fault.empty()) Backend->SendBugReport("Post.Manager", "PollAdminPost", fault);
    else if (Any(_dictionary, [&](auto& entry) { return !held.Contains(entry.first); })) AnnounceNewPost();
}

Routine Manager::AnnounceWhenFetched(Later<string> fetch) {
    if ((co_await fetch).empty()) AnnounceNewPost();
}

void Manager::AnnounceNewPost() {
    if (Backend->IsErrorOccured()) return;
    // Set before the events go out, because their listeners read it through HasPost.
    isNewPostAlamr = true;
    UI_AlarmPointManager::instance->OnAlarmPoint(AlarmPoint::PostMenuButton);
    OnChange();
    HandleNewPost();
}

}
