#pragma once
#include "server/Gift.h"
#include "services/Service.h"

namespace BackendData::Post {

ROW(Letter, string title; string content; DateTime expirationDate; string inDate; vector<Gift> items;);
struct PostItem : Letter {
    Service::PostType PostType;
};

// The player's mail, reached as Post->.
class Manager : public Singleton<Manager> {
public:
    bool isNewPostAlamr = false;  // there is mail that the mailbox has not listed yet
    Event<> HandleNewPost;        // it was announced
    Event<> OnChange;             // of the mail that is held, or of that flag

    // Post.cpp
    const Map<string, PostItem>& Dictionary() const { return _dictionary; }  // by inDate, the newest first
    bool HasPost() const { return isNewPostAlamr || !_dictionary.empty(); }
    Routine GetImmediatelyPost();  // fetches all kinds

    // Receiving.cpp
    void ReceiveItem(string inDate) { Start({std::move(inDate)}); }
    void ReceiveAll();
    void PayOwedMail();  // what the service has given out, while the game did not live to hear or to save it

private:
    void Created() override;
    Later<string> GetPostList(Service::PostType postType);  // answers with the fault, or with an empty text
    Routine PollAdminPost();
    Routine AnnounceWhenFetched(Later<string> fetch);
    void AnnounceNewPost();
    void Start(vector<string> inDates);
    Routine Receive(vector<PostItem> mails);

    Map<string, PostItem> _dictionary;
    Routine _receiving;
};

}
inline constexpr BackendData::Post::Manager::Instance Post;
