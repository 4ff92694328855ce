#pragma once
#include "server/Gift.h"
#include "services/Service.h"

namespace BackendData::Post {

ROW(Letter, string title; string content; DateTime expirationDate; string inDate; vector<Gift> items;);
struct PostItem : Letter {
    Service::PostType PostType;

    string TimeLeft() const;
};

// The player's mail, reached as Post->.
class Manager : public Singleton<Manager> {
public:
    bool isNewPostAlamr = false;  // there is mail that the mailbox has not listed yet
    Event<> HandleNewPost;        // it was announced
    Event<> OnChange;             // of the mail that is held, or of that flag
    Event<> OnReceived;

    // Post.cpp
    const Map<string, PostItem>& Dictionary() const { return _dictionary; }  // by inDate, as they were fetched
    bool HasPost() const { return isNewPostAlamr || !_dictionary.empty(); }
    // Answers with the fault, or with an empty text. Unforced, rank mail is not asked for within ten minutes of a
    // fetch.
    Later<string> GetPostList(Service::PostType postType, bool isForce);
    Routine GetImmediatelyPost();  // fetches all kinds
    void RemovePost(string_view inDate) { _dictionary.Remove(string(inDate)); }

    // Receiving.cpp
    void ReceiveItem(string inDate) { Start({std::move(inDate)}, false); }
    void ReceiveAll();
    void PayOwedMail(bool isLogged = false);  // what the service has given out, and the player has not got yet

private:
    void Created() override;
    void Store(const Json& postList, Service::PostType postType);
    Routine PollAdminPost();
    Routine AnnounceWhenFetched(Later<string> fetch);
    void AnnounceNewPost();
    void Start(vector<string> inDates, bool isAll);
    Routine Receive(vector<PostItem> mails, bool isAll);

    Map<string, PostItem> _dictionary;
    DateTime _rankPostUpdateTime;  // of the last fetch of either kind
    Routine _receiving;
};

}
inline constexpr BackendData::Post::Manager::Instance Post;
