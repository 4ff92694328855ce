/*
 * Receives mail through Post while the server refuses, answers emptily or fails to save, and
 * checks that each gift is paid once. A mail is first saved as owed, then asked for, then paid;
 * what is interrupted after the first step is paid at the next start. Post keeps the listed mails
 * by inDate, and UserReward keeps the owed ones. The later tests cover expiry, the alarm dot,
 * logging and how often lists are fetched.
 */
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "records/reward/UserReward.h"
#include "screens/badges/UI_AlarmPointManager.h"
#include "screens/rewards/RewardManager.h"
#include "social/post/Post.h"
#include "tests/app/Started.h"

// The welcome mail holds 1,600 diamonds: 500, 100, and 1,000 in a bundle.
class Mail : public Playing {
protected:
    static double Diamonds() { return RewardManager::GetNowItemCount(5002); }
    // Restarts before comparing, so the amounts come from what was saved and what the start itself
    // pays, not from the memory of the run before.
    void ExpectAllPaidOnce() {
        Restart();
        TouchStart();
        EXPECT_EQ(Diamonds(), before + 1600);
        EXPECT_FALSE(Post->HasPost());
        EXPECT_TRUE(UserReward->OwedMail.empty());
    }
    // Read while the fixture is built, before the test body, so that tests compare gains and not
    // totals.
    double before = Diamonds();
};

TEST_F(Mail, WhatIsRefusedStaysAndTheRestIsPaid) {
    Knobs::Fail("ReceiveMail", 500, "broken", 2);
    Post->ReceiveAll();
    Post->ReceiveAll();
    Run(1);
    // Five requests, two of them refused, leave two mails. The second ReceiveAll came while the
    // first was at work and sent nothing of its own.
    EXPECT_EQ(sent["ReceiveMail"].size(), 5);
    EXPECT_EQ(Post->Dictionary().size(), 2);
    EXPECT_LT(Diamonds(), before + 1600);
    Post->ReceiveAll();
    Run(1);
    ExpectAllPaidOnce();
}

TEST_F(Mail, ALostAnswerLosesNothing) {
    // The binding copies the entry, so inDate and mail stay usable after Post has dropped it.
    auto [inDate, mail] = *std::ranges::find_if(Post->Dictionary(), [](auto& entry) {
        return Any(entry.second.items, [](Gift gift) { return gift.itemID == 5002 && gift.itemCount == 100; });
    });
    // Takes the mail past Post: the server has handed it out, but Post still lists it and will get
    // only empty answers about it.
    Service::ReceiveMail(mail.PostType, inDate).Blocking();
    Knobs::Answer("ReceiveMail", {});
    Knobs::Answer("MailList", {}, 2);  // of both kinds
    for (int tries = 0; tries < 2; ++tries) {
        Post->ReceiveItem(inDate);
        Run(1);
    }
    // However the two tries share the work, the 100 diamonds may come only once.
    EXPECT_EQ(Diamonds(), before + 100);
    Post->ReceiveAll();
    Run(1);
    ExpectAllPaidOnce();
}

TEST_F(Mail, WhatCouldNotBeSavedIsPaidAtTheNextStart) {
    // The fault starts with the request itself, so the earlier write of what is owed succeeds and
    // the later one with the payment does not.
    Knobs::OnCall = {this, [](const string& call, const Json&) {
        if (call == "ReceiveMail") Knobs::Fail("TransactionWrite", 500, "broken", Knobs::always);
    }};
    Post->ReceiveAll();
    Run(1);
    EXPECT_HAS(Warning(), "타이틀로 돌아갑니다");
    ExpectAllPaidOnce();
    // A second restart shows that the debt was cleared when it was paid.
    ExpectAllPaidOnce();
}

TEST_F(Mail, NothingIsAskedForUntilItIsSavedAsOwed) {
    // The one failure hits the first write, which records the debt; without that record no request
    // may go out.
    Knobs::Fail("TransactionWrite", 500, "broken");
    Post->ReceiveAll();
    Run(1);
    EXPECT_TRUE(sent["ReceiveMail"].empty());
}

TEST_F(Mail, WhatHasExpiredGoesUnpaid) {
    Knobs::SetClock(Clock::TrueUtcNow().AddHours(4));
    double dice = RewardManager::GetNowItemCount(5006);
    Post->ReceiveAll();
    Run(1);
    EXPECT_EQ(RewardManager::GetNowItemCount(5006), dice);
    EXPECT_FALSE(Post->HasPost());
}

TEST_F(Mail, TheDotStaysForWhatIsNotFetchedYetAndGoesWithWhatHasExpired) {
    auto& dot = *UI_AlarmPointManager::instance->GetAlarmPoint(AlarmPoint::PostMenuButton);
    auto poll = [] { Post->GetPostList(Service::PostType::Admin, false), Run(0.5f); };
    UI->ShowPopupUI("UI_PostPopup");
    Post->ReceiveAll();
    Run(1);
    UI->CloseAllPopupUI();
    EXPECT_FALSE(dot.IsOnPoint());

    // Announces mail without sending any, so the poll finds nothing new and must still leave the
    // dot on.
    Service::OnNewMail("", "");
    Run(0.1f);
    poll();
    EXPECT_TRUE(dot.IsOnPoint());

    Knobs::Operate("SendMail", Json::Parse(R"({"title":"곧","content":"","items":{"5002":1},"days":0.001})"));
    Run(0.5f);
    Post->GetImmediatelyPost();
    Run(0.5f);
    EXPECT_TRUE(dot.IsOnPoint());
    // 0.001 days are 86.4 seconds, so 100 seconds are enough for the mail to expire.
    Knobs::SetClock(Clock::TrueUtcNow().AddSeconds(100));
    poll();
    EXPECT_FALSE(dot.IsOnPoint());
}

TEST_F(Mail, ABundleIsPaidOnceAndOnlyReceivingAllIsLogged) {
    Knobs::Operate("SendMail", Json::Parse(R"({"title":"꾸러미","content":"","items":{"100004":1},"days":1})"));
    Post->GetImmediatelyPost();
    Run(1);
    auto logs = [&] {
        return Where(sent["WriteLog"], [](auto& log) { return Contains(log.Dump(), "수령완료"); }).size();
    };
    // The mail just sent is taken from the end of the dictionary.
    Post->ReceiveItem(std::prev(Post->Dictionary().end())->first);
    Run(1);
    EXPECT_EQ(Diamonds(), before + 1000);
    EXPECT_EQ(logs(), 0);
    Post->ReceiveAll();
    Run(1);
    EXPECT_EQ(logs(), 1);
}

TEST_F(Mail, ABadMailKeepsWhatWasReadAndDropsNothing) {
    size_t held = Post->Dictionary().size();
    Reply reply = Service::MailList(Service::PostType::Admin).Blocking();
    Json good = reply.body["postList"][0].Copy().Set("inDate", "new"), list = Json::List();
    list.Add(good);
    // The broken mail, without items, follows the good one, so the fault appears when one mail has
    // already been read.
    list.Add(good.Copy().Set("inDate", "bad").Remove("items"));
    reply.body.Set("postList", list);
    Knobs::Answer("MailList", reply);
    Post->isNewPostAlamr = true;
    Post->GetImmediatelyPost();
    Run(1);
    // The replaced list names none of the held mails, yet they stay and the good one joins them.
    // The flag set above also has to survive an incomplete reading.
    EXPECT_EQ(Post->Dictionary().size(), held + 1);
    EXPECT_TRUE(Post->isNewPostAlamr);
}

TEST_F(Mail, RankMailIsAskedForOnceInTenMinutes) {
    // The minutes add up: nothing is asked at 9, and one request goes out at 11.
    for (auto [minutes, asked] : {std::pair{9, 0}, {2, 1}}) {
        MoveClock(minutes * 60);
        Post->GetPostList(Service::PostType::Rank, false);
        Run(0.2f);
        EXPECT_EQ(sent["MailList"].size(), asked);
    }
}
