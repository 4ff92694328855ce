#pragma once
#include "server/Gift.h"
#include "services/Service.h"

namespace BackendData::Post {

ROW(Letter, string title; string content; DateTime expirationDate; string inDate; vector<Gift> items;);
struct PostItem : Letter {
    Service::PostType PostType;
};

// The mail that has been fetched, reached as Post->.
class Manager : public Singleton<Manager> {
public:
    bool isNewPostAlamr = false;  // there is mail that the mailbox has not listed yet
    Event<> HandleNewPost;

    const Map<string, PostItem>& Dictionary() const { return _dictionary; }  // by inDate
    // Adds what is new. Answers with the fault, or with an empty text.
    Later<string> GetPostList(Service::PostType postType, bool isForce);

private:
    void Created() override;
    Routine PollAdminPost();
    void AnnounceNewPost();

    Map<string, PostItem> _dictionary;
    DateTime _rankPostUpdateTime;
};

}
inline constexpr BackendData::Post::Manager::Instance Post;
