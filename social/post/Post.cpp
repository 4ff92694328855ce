#include "social/post/Post.h"

#include "server/BackendManager.h"
#include "server/Fault.h"
#include "server/Hooks.h"

COMPONENT(BackendData::Post::Manager);

namespace BackendData::Post {

using Service::PostType;

void Manager::Created() {
    Above::InitInGameData += {this, [this] {
                                  _dictionary.Clear();
                                  isNewPostAlamr = false;
                              }};
    Above::LoadAdminPost += {this, [this](Later<string>& fault) { fault = GetPostList(PostType::Admin, true); }};
    Above::LoadRankPost += {this, [this](Later<string>& fault) { fault = GetPostList(PostType::Rank, true); }};
    Above::PollAdminPost += {this, &Manager::PollAdminPost};
    Service::OnNewMail += {this, &Manager::AnnounceNewPost};
}

Later<string> Manager::GetPostList(PostType postType, bool isForce) {
    if (!isForce && postType == PostType::Rank && Clock::KoreaNow() < _rankPostUpdateTime.AddMinutes(10)) co_return "";
    Reply reply = co_await Service::MailList(postType);
    co_return FaultOf(reply, [&] {
        _rankPostUpdateTime = Clock::KoreaNow();
        for (auto& mail : reply.body["postList"].Items()) {
            PostItem item{{}, postType};
            Read<Letter>(mail, item);
            if (!_dictionary.Contains(item.inDate)) _dictionary[item.inDate] = item;
        }
    });
}

Routine Manager::PollAdminPost() {
    size_t held = _dictionary.size();
    string fault = co_await GetPostList(PostType::Admin, false);
    if (!fault.empty()) Backend->SendBugReport("Post.Manager", "PollAdminPost", fault);
    else if (_dictionary.size() > held) AnnounceNewPost();
}

void Manager::AnnounceNewPost() {
    if (Backend->_isErrorOccured) return;
    isNewPostAlamr = true;
    HandleNewPost();
}

}
