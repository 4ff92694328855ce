#include "tests/services/Calls.h"

using namespace Service;

class Line : public Online {
protected:
    // Notes the answer as "name:status@frames since the call".
    Routine Note(string name, Query call) {
        int64_t asked = Time::frame;
        Reply reply = co_await call;
        heard += Text("{0}:{1}@{2} ", name, reply.status, Time::frame - asked);
    }
    Routine AskTwice() {
        co_await Note("first", ServerTime().Direct());
        co_await Note("second", ServerTime());
    }
    string heard;
};

TEST_F(Line, QueuedCallsAreAnsweredInTheirOrderInLaterFrames) {
    Note("a", ServerTime());
    Note("b", UseCoupon("wrong"));
    Note("c", ServerStatus());
    EXPECT_EQ(heard, "");
    Run(0.1f);
    EXPECT_EQ(heard, "a:200@1 b:404@1 c:200@1 ");
}

TEST_F(Line, WhatIsAskedInAnAnswerWaitsForAnotherFrame) {
    AskTwice();
    Run(0.1f);
    EXPECT_EQ(heard, "first:200@1 second:200@1 ");
}

TEST_F(Line, WhatIsAskedAtANoticeWaitsForAnotherFrame) {
    OnTooManyRequests = {this, [this] {
        Note("queued", ServerTime());
        Note("direct", ServerTime().Direct());
    }};
    Knobs::Push("too-many-requests");
    Run(0.1f);
    EXPECT_EQ(heard, "direct:200@1 queued:200@1 ");
}

TEST_F(Line, ASlowCallHoldsUpTheQueueButNotDirectAndBlockingOnes) {
    Knobs::Delay(1, "Policies");
    Note("slow", Policies());
    Note("queued", ServerTime());
    Note("direct", ServerStatus().Direct());
    Run(0.5f);
    EXPECT_EQ(Status(Policies()), 200);
    EXPECT_EQ(heard, "direct:200@1 ");
    EXPECT_EQ(sent["ServerTime"].size(), 0);
    Run(0.6f);
    EXPECT_EQ(heard, "direct:200@1 slow:200@61 queued:200@61 ");
}

TEST_F(Line, ALostCallChangesNothingAndFailsInTheEnd) {
    Knobs::Run({"lose", "Insert"});
    Note("lost", Insert("T", J("{}")));
    Note("next", ServerTime());
    Run(29);
    EXPECT_EQ(heard, "");
    Run(2);
    EXPECT_TRUE(heard.starts_with("lost:0@") && Contains(heard, "next:200@")) << heard;
    EXPECT_EQ(Knobs::Run({"rows", "T"}), "0");
}

TEST_F(Line, AFailureComesAsOftenAsItWasAskedFor) {
    Knobs::Run({"fail", "*", "503", "busy", "2"});
    Run(1);  // polls do not use it up
    EXPECT_EQ(ServerTime().Blocking().ToString(), "status 503: busy");
    EXPECT_EQ(Status(Policies()), 503);
    EXPECT_EQ(Status(ServerTime()), 200);
}

TEST_F(Line, ACallSendsWhatItWasGivenAndIsMadeEvenWhenTheGameEnds) {
    Json columns = J(R"({"Money": 1})");
    Insert("T", columns);
    columns.Set("Money", 2);
    Reopen();
    Body(LogInWithToken());
    EXPECT_EQ(Knobs::Run({"stored", "T", "Money"}), "1");
}

TEST_F(Line, TheServiceHasAClockOfItsOwn) {
    Clock::deviceError = 3600;
    EXPECT_EQ(Body(ServerTime())["utcTime"].Text(), "2027-01-06T03:00:00.000Z");
    Knobs::Run({"clock", "2027-02-01 10:00:00"});
    Game::Frame(2);
    EXPECT_EQ(Body(ServerTime())["utcTime"].Text(), "2027-02-01T10:00:02.000Z");
}

TEST_F(Line, PushedEventsComeInTheNextFrame) {
    OnMaintenance = {this, [this] { heard += "maintenance "; }};
    OnTooManyRequests = {this, [this] { heard += "too-many-requests "; }};
    OnOtherDeviceLogin = {this, [this] { heard += "other-device "; }};
    OnStatusChanged = {this, [this] { heard += "status "; }};
    OnNewMail = {this, [this] { heard += "new-mail "; }};
    OnGuildApplicant = {this, [this] { heard += "guild-applicant "; }};
    OnGuildApproved = {this, [this] { heard += "guild-approved "; }};
    OnGuildChanged = {this, [this] { heard += "guild-changed "; }};
    ConnectNotices();
    Run(0.5f);
    for (string event : {"maintenance", "too-many-requests", "other-device", "status", "new-mail", "guild-applicant",
                         "guild-approved", "guild-changed"}) {
        Knobs::Run({"push", event});
        EXPECT_EQ(heard, "");
        Game::Frame(0.01f);
        EXPECT_EQ(std::exchange(heard, {}), event + " ");
    }
}

TEST_F(Line, NoticesOutlastABrokenConnection) {
    OnNewMail = {this, [this](const string& title, const string&) { heard += title; }};
    OnNoticesConnected = {this, [this](bool isIn, const string&) { heard += isIn ? "in " : "out "; }};
    ConnectNotices();
    Run(0.5f);
    EXPECT_EQ(heard, "in ");  // and nothing of the mail that came before

    Knobs::Fail("Notices.Poll", 0, "unreachable", 3);
    Operate("SendMail", R"({"title": "gift", "content": ""})");
    Run(5);
    EXPECT_EQ(heard, "in ");
    Run(3);
    EXPECT_EQ(heard, "in gift");

    DisconnectNotices();
    Operate("SendMail", R"({"title": "unheard", "content": ""})");
    Run(1);
    EXPECT_EQ(heard, "in gift");
}

TEST_F(Line, NoticesAreGivenUpAfterAThousandTries) {
    OnNoticesConnected = {this, [this](bool isIn, const string&) { heard += isIn ? "in " : "out "; }};
    ConnectNotices();
    Run(0.5f);
    auto breakOff = [this](int tries) {
        Knobs::Fail("Notices.Poll", 0, "unreachable", tries);
        for (int frame = 0; frame < 2 * tries + 10; ++frame) Game::Frame(5);
        return std::exchange(heard, {});
    };
    EXPECT_EQ(breakOff(1000), "in ");  // the break itself, and 999 tries
    EXPECT_EQ(breakOff(1001), "out ");
    ConnectNotices();
    EXPECT_EQ(breakOff(1), "in ");
}

TEST_F(Line, BadCommandsAreNamed) {
    const std::pair<vector<string>, string> cases[] = {
        {{}, "'' with these values is no service command"},
        {{"fail", "Update"}, "'fail' with these values is no service command"},
        {{"delay", "soon"}, "'soon' is no number"},
        {{"push", "rain"}, "there is no event rain"},
        {{"operate", "Update", "{}"}, "Update: status 404: there is no call Update"},
    };
    for (auto& [words, error] : cases) EXPECT_EQ(ErrorOf([&] { Knobs::Run(words); }), error);
}
