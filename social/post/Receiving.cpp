// The service forgets a mail when it gives it out, and the items are safe only with the save after that. So they are
// first saved as owed. Whatever then fails, a mail that is owed and gone is paid, by the save that strikes it off.
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "records/reward/UserReward.h"
#include "screens/rewards/RewardManager.h"
#include "server/BackendManager.h"
#include "social/post/Post.h"
#include "tables/events/EventPost.h"

namespace BackendData::Post {

static RewardManager::Items ItemsOf(const Letter& mail) {
    constexpr int firstBundle = 100001, lastBundle = 100005;
    RewardManager::Items items;
    for (auto [itemID, count] : mail.items) {
        if (itemID < firstBundle || itemID > lastBundle) Gain(items[itemID], count);
        else if (auto bundle = ::Chart::EventPost->GetItem(itemID))
            for (size_t i = 0; i < bundle->Components.size(); ++i)
                Gain(items[bundle->Components[i]], bundle->ComponentsCount[i]);
    }
    return items;
}

static void TellFailure() { Announce("우편 수령에 실패했습니다.", AnnounceType::Warning); }

void Manager::ReceiveAll() {
    vector<string> inDates;
    for (auto& [inDate, mail] : _dictionary) inDates.push_back(inDate);
    Start(std::move(inDates), true);
}

void Manager::Start(vector<string> inDates, bool isAll) {
    vector<PostItem> mails;
    for (auto& inDate : inDates)
        if (auto* mail = _dictionary.Find(inDate)) mails.push_back(*mail);
    if (!mails.empty() && !_receiving.IsRunning()) _receiving = Receive(std::move(mails), isAll);
}

Routine Manager::Receive(vector<PostItem> mails, bool isAll) {
    LoadingIcon icon;
    auto askedBefore = UserReward->OwedMail;
    for (auto& mail : mails) UserReward->OwedMail[mail.inDate] = ItemsOf(mail);
    UserReward->MarkChanged();
    if (!(co_await Backend->UpdateAllGameData()).IsSuccess()) co_return TellFailure();

    bool hasFailed = false;
    for (auto& mail : mails) {
        Reply reply = co_await Service::ReceiveMail(mail.PostType, mail.inDate);
        LogDebug(reply.ToString());
        if (reply.IsSuccess()) RemovePost(mail.inDate);
        else hasFailed = true;
        bool hasExpired = reply.status == 404 && !askedBefore.Contains(mail.inDate);
        if (hasExpired && UserReward->OwedMail.Remove(mail.inDate)) UserReward->MarkChanged();
        if (reply.status == 0) break;  // each further one would wait as long
    }
    OnChange();
    PayOwedMail(isAll);
    if (!hasFailed) co_return OnReceived();
    TellFailure();
    GetImmediatelyPost();  // tells which of them are still there
}

void Manager::PayOwedMail(bool isLogged) {
    RewardManager::Items items;
    vector<string> gone;
    for (auto& [inDate, owed] : UserReward->OwedMail) {
        if (_dictionary.Contains(inDate)) continue;
        gone.push_back(inDate);
        for (auto [itemID, count] : owed) Gain(items[itemID], count);
    }
    if (gone.empty()) return;
    for (auto& inDate : gone) UserReward->OwedMail.Remove(inDate);
    UserReward->MarkChanged();
    RewardManager::instance->GetRewardItem(items, true);
    if (isLogged) Backend->InsertLog(LogType::GetPost, "수령완료", 7);
    Backend->UpdateAllGameData();
}

}
