/*
 * Checks the way from the title to the stage: the order of the requests, what happens when one of
 * them fails, what a second start replaces and how long it all takes. Most tests restart the game,
 * prepare the service's answers through Knobs, press start, and then look at the scene, the
 * warning and the calls sent. The order counts, because a fault takes effect on the requests that
 * follow it.
 */
#include "records/profile/UserData.h"
#include "server/data/Expression.h"
#include "social/post/Post.h"
#include "social/rank/Rank.h"
#include "tables/growth/Rank.h"
#include "tests/app/Started.h"

using Loading = Playing;

TEST_F(Loading, AsksInOrderAndHoldsMailAndLeaderboards) {
    vector<string> calls;
    Restart();
    Knobs::OnCall = {this, [&](const string& call, const Json& values) {
        // Table reads are known by their file and mail requests by their type, since the bare call
        // name would be the same for each of them.
        calls.push_back(values.Has("fileId") ? values["fileId"].Text()
                        : values.Has("type") ? values["type"].Text() + " mail"
                                             : call);
    }};
    TouchStart();
    // Drops what was asked before the bundled read, which becomes index 0, so TableList is
    // expected at 1. Without a bundled read the list ends up empty and the next line stops the
    // test before any indexing.
    calls.erase(calls.begin(), std::ranges::find(calls, "TransactionRead"));
    ASSERT_GE(calls.size(), 85);
    for (auto [step, call] : Map<int, string>{{1, "TableList"},
                                              {2, "Equipment"},
                                              {60, "TrainingSchool"},
                                              {61, "Admin mail"},
                                              {62, "Rank mail"},
                                              {82, "ConstValue"},
                                              {83, "RankTables"},
                                              {84, "ServerTime"}})
        EXPECT_EQ(calls[step], call);
    // Asks the service directly, so the game's mail is compared with what is really waiting there.
    auto waiting = [](Service::PostType type) { return Service::MailList(type).Blocking().body["postList"].size(); };
    EXPECT_EQ(Post->Dictionary().size(), waiting(Service::PostType::Admin) + waiting(Service::PostType::Rank));
    EXPECT_FALSE(Post->Dictionary().begin()->second.items.empty());
    EXPECT_EQ(Rank->List().at(0)->title, "Stage");
    // The handler refers to the local list of calls and must be gone before that list is.
    Knobs::OnCall.Clear();
}

TEST_F(Loading, FallsBackToSingleReads) {
    UserData->AddDiamond(40);
    Backend->UpdateAllGameData();
    Run(0.1f);
    // A successful reply with the rows of one table only. It must lead to single reads just as the
    // plain 500 does.
    Json tooFew = Service::TransactionRead({"UserData"}).Blocking().body;
    for (Reply reply : {Reply{500}, Reply{200, {}, {}, tooFew}}) {
        Restart();
        Knobs::Answer("TransactionRead", reply);
        TouchStart();
        EXPECT_EQ(Game::scene, Scenes::stage);
        EXPECT_EQ(UserData->Jewel, 40);
        EXPECT_EQ(sent["OwnRows"].size(), 1 + 8);
        // A failed bundled read must not pass for a new player, whose missing rows would be
        // inserted.
        EXPECT_TRUE(sent["Insert"].empty());
    }
}

TEST_F(Loading, StopsAtTheFirstFaultAndLeavesTheRowsAlone) {
    std::tuple<void (*)(), string, bool> cases[] = {
        {[] { Knobs::Fail("TableList", 500, "no list"); }, "no list", false},
        {[] { Knobs::Answer("TableList", {200}); }, "차트에 Equipment에 대한 정보가 존재하지 않습니다.", false},
        {[] { Knobs::Fail("TableContents", 503, "busy"); }, "게임을 다시 시작해주세요. status 503", true},
        {[] { Knobs::SetCell("Expression", 2, ColumnsOf<Chart::Expression::Item>()[0].name, "Nothing"); },
         "Expression, row 2", true},
        {[] { Knobs::Fail("MailList", 500, "no mail"); }, "no mail", false},
        {[] { Knobs::Fail("RankTables", 500, "no ranks"); }, "no ranks", false},
        {[] {
        // The bundled read failing alone only leads to single reads, so those have to fail as well
        // before loading stops.
        Knobs::Fail("TransactionRead", 500);
        Knobs::Fail("OwnRows", 500, "no rows");
    }, "no rows", false},
        {[] { Service::UpdateOwnRow("UserData", Json::Record({{"Money", "much"}})).Blocking(); }, "UserData: Money",
         false},
    };
    for (auto& [spoil, warning, quits] : cases) {
        // The login gate counts starts that follow closely on each other, as the login tests show.
        // The pause keeps these restarts from adding up to a lock.
        MoveClock(1800);
        Restart();
        Press("touchStartButton");
        // Set after the press, so that the fault meets the loading and not the title before it.
        spoil();
        Run(3);
        EXPECT_EQ(Game::scene, Scenes::loading);
        EXPECT_HAS(Warning(), warning);
        EXPECT_EQ(UI->GetStackCount(), 1);
        // A load that stopped halfway must not write, or it could replace good rows with
        // incomplete ones.
        EXPECT_TRUE(sent["Insert"].empty() && sent["Update"].empty() && sent["TransactionWrite"].empty());
        Press("confirmButton");
        Run(0.5f);
        EXPECT_EQ(Game::isQuitting, quits) << warning;
        // Confirming does one of two things: it quits, or it leaves the title button to go back
        // with.
        EXPECT_EQ(Find("titleButton") != nullptr, !quits);
    }
}

TEST_F(Loading, GoesOnWithoutLeaderboards) {
    Restart();
    // A 404 means there are no leaderboards and only brings an alert, while the 500 in the test
    // above stops the loading.
    Knobs::Fail("RankTables", 404, "rank not found");
    TouchStart();
    EXPECT_EQ(Game::scene, Scenes::stage);
    EXPECT_EQ(TextOf("_alertTitleText"), "랭킹이 존재하지 않습니다.");
}

TEST_F(Loading, ASecondStartInOneRunReplacesAll) {
    // Sizes from the first start. A second start that appended instead of replacing would make
    // them grow.
    size_t ranks = Chart::Rank->List().size(), boards = Rank->List().size(), stats = UserData->LevelUpStatList.size();
    // Received at the service without telling the game, so only a fresh load can empty its mail.
    for (auto& [id, mail] : Post->Dictionary()) Service::ReceiveMail(mail.PostType, id);
    Json list = Service::TableList().Blocking().body.Copy();
    // A second entry for Rank, placed last. If it won over the first, its file could not be found.
    list["rows"].Add(Json::Record({{"chartName", "Rank"}, {"selectedChartFileId", "the first entry counts"}}));
    Knobs::Answer("TableList", {200, {}, {}, list});
    Knobs::SetCell("Rank", 1, "RankName", "새 이름");
    EnterAgain();
    EXPECT_EQ(Game::scene, Scenes::stage);
    EXPECT_EQ(Chart::Rank->List().size(), ranks);
    EXPECT_EQ(Chart::Rank->List()[0].RankName, "새 이름");
    EXPECT_EQ(Rank->List().size(), boards);
    EXPECT_EQ(UserData->LevelUpStatList.size(), stats);
    EXPECT_TRUE(Post->Dictionary().empty());
}

TEST_F(Loading, TakesLessThanTwoSecondsOfFramesAtEveryFrameRate) {
    for (int option : {0, 1, 2}) {
        Prefs::SetInt("FrameTargetOption", option);
        Restart();
        Run(0.6f);
        Tap("touchStartButton");
        int frames = 0;
        // The frame length follows the chosen rate, so frames stand for time: at 60 a second the
        // limit below is 108 frames, or 1.8 seconds.
        for (; Game::scene != Scenes::stage && frames < 200; ++frames) Game::Frame(1.f / float(Device::frameRate));
        EXPECT_LT(frames, 1.8 * Device::frameRate) << Device::frameRate;
    }
}

TEST_F(Loading, AnErrorDuringTheFadeFromTheTitleLeadsBackThere) {
    Restart();
    Press("touchStartButton");
    // Arrives right after the press, while the title is still fading out.
    Knobs::Push("maintenance");
    Run(3);
    EXPECT_EQ(Game::scene, Scenes::login);
    EXPECT_HAS(Warning(), "서버에 접속할 수 없습니다.");
}
