#include "records/reward/UserReward.h"
#include "screens/rewards/RewardManager.h"
#include "social/post/Post.h"
#include "tests/app/Started.h"

// The welcome mail holds 1,600 diamonds: 500, 100, and 1,000 in a bundle.
class Mail : public Playing {
protected:
    static double Diamonds() { return RewardManager::GetNowItemCount(5002); }
    void ExpectAllPaidOnce() {
        Restart();
        TouchStart();
        EXPECT_EQ(Diamonds(), before + 1600);
        EXPECT_FALSE(Post->HasPost());
        EXPECT_TRUE(UserReward->OwedMail.empty());
    }
    double before = Diamonds();
};

TEST_F(Mail, WhatIsRefusedStaysAndTheRestIsPaid) {
    Knobs::Fail("ReceiveMail", 500, "broken", 2);
    Post->ReceiveAll();
    Post->ReceiveAll();
    Run(1);
    EXPECT_EQ(sent["ReceiveMail"].size(), 5);
    EXPECT_EQ(Post->Dictionary().size(), 2);
    EXPECT_EQ(Diamonds(), before + 1500);
    Post->ReceiveAll();
    Run(1);
    ExpectAllPaidOnce();
}

TEST_F(Mail, ALostAnswerLosesNothing) {
    auto [inDate, mail] = *Post->Dictionary().begin();
    Service::ReceiveMail(mail.PostType, inDate).Blocking();
    Knobs::Answer("ReceiveMail", {});
    Post->ReceiveItem(inDate);
    Run(1);
    EXPECT_EQ(Diamonds(), before + 100);
    Post->ReceiveAll();
    Run(1);
    ExpectAllPaidOnce();
}

TEST_F(Mail, WhatCouldNotBeSavedIsPaidAtTheNextStart) {
    Knobs::OnCall = {this, [](const string& call, const Json&) {
        if (call == "ReceiveMail") Knobs::Fail("TransactionWrite", 500, "broken", Knobs::always);
    }};
    Post->ReceiveAll();
    Run(1);
    EXPECT_HAS(Warning(), "타이틀로 돌아갑니다");
    ExpectAllPaidOnce();
    ExpectAllPaidOnce();
}

TEST_F(Mail, NothingIsAskedForUntilItIsSavedAsOwed) {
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
