#include "social/post/Post.h"

#include "screens/badges/BadgeTree.h"
#include "screens/badges/UI_AlarmPointManager.h"
#include "server/BackendManager.h"
#include "server/Fault.h"
#include "server/Hooks.h"

COMPONENT(BackendData::Post::Manager);

namespace BackendData::Post {

using Service::PostType;

void Manager::Created() {
    Above::InitInGameData += {this, [this] {
        StopRoutines();
        _dictionary.Clear();
        isNewPostAlamr = false;
    }};
    Above::LoadAdminPost = {this, [this] { return GetPostList(PostType::Admin); }};
    Above::LoadRankPost = {this, [this] { return GetPostList(PostType::Rank); }};
    Above::PollAdminPost += {this, &Manager::PollAdminPost};
    Above::RefreshPost += {this, [this] {
        for (auto* load : {&Above::LoadAdminPost, &Above::LoadRankPost}) AnnounceWhenFetched((*load)());
    }};
    Above::HasPost = {this, [this] { return HasPost(); }};
    Service::OnNewMail += {this, &Manager::AnnounceNewPost};
}

Later<string> Manager::GetPostList(PostType postType) {
    Reply reply = co_await Service::MailList(postType);
    vector<Letter> letters;
    string fault = FaultOf(reply, [&] { Read(reply.body["postList"], letters); });
    if (!fault.empty()) co_return fault;

    Map<string, PostItem> held;
    for (auto& [inDate, mail] : _dictionary)
        if (mail.PostType != postType) held[inDate] = mail;
    for (auto& letter : letters) held[letter.inDate] = {letter, postType};
    std::ranges::sort(held, std::greater(), [](auto& entry) -> const string& { return entry.first; });
    _dictionary = std::move(held);
    OnChange();
    co_return "";
}

Routine Manager::GetImmediatelyPost() {
    bool wasAnnounced = std::exchange(isNewPostAlamr, false);
    for (PostType postType : {PostType::Admin, PostType::Rank})
        if (!(co_await GetPostList(postType)).empty()) isNewPostAlamr |= wasAnnounced;
    OnChange();
    PayOwedMail();
}

Routine Manager::PollAdminPost() {
    auto held = _dictionary;
    string fault = co_await GetPostList(PostType::Admin);
    if (!fault.empty()) Backend->SendBugReport("Post.Manager", "PollAdminPost", fault);
    else if (Any(_dictionary, [&](auto& entry) { return !held.Contains(entry.first); })) AnnounceNewPost();
}

Routine Manager::AnnounceWhenFetched(Later<string> fetch) {
    if ((co_await fetch).empty()) AnnounceNewPost();
}

void Manager::AnnounceNewPost() {
    if (Backend->_isErrorOccured) return;
    isNewPostAlamr = true;
    UI_AlarmPointManager::instance->OnAlarmPoint(AlarmPoint::PostMenuButton);
    OnChange();
    HandleNewPost();
}

}
