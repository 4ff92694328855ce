/*
 * Drives the developer tools through a running game: the tap gesture, key shortcuts, the layout
 * watcher, the cheats and the side scene. The tests act as a user would, with pointer, key or file
 * changes, then step frames by hand and read the result from UI, Time or the records. Key state is
 * shared and stays set, so a test that presses keys also clears them.
 */
#include <filesystem>

#include "devtools/panel/Cheats.h"
#include "devtools/panel/DevTools.h"
#include "devtools/panel/SideScene.h"
#include "engine/device/keys.h"
#include "engine/motion/figure/figure.h"
#include "engine/ui/screen.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "tables/growth/RankStat.h"
#include "tests/app/Started.h"

TEST_F(Playing, TenTapsOnTheFieldWithinOneCheckOpenTheTestPanel) {
    DevTools::Install();
    // Two bursts of nine must open nothing although they add up to eighteen. The 2.1 seconds of
    // frames after a burst keep its taps from counting towards the next.
    for (int taps : {9, 9, 10}) {
        EXPECT_FALSE(UI->Top());
        for (Vec2 field{960, 700}; taps > 0; --taps) {
            Screen::PointerDown(field);
            Screen::PointerUp(field);
        }
        for (int frame = 0; frame < 21; ++frame) Game::Frame(0.1f);
    }
    EXPECT_TRUE(UI->Top());
    DevTools::CheatWindowActive(false);
    EXPECT_FALSE(UI->Top());
}

TEST_F(Playing, KeysChangeTheTimeScaleAndTheLastOneWins) {
    DevTools::Install();
    for (auto [key, scale] : {std::pair{"A", 0.99f}, {"S", 0.99f}, {"D", 1.f}}) {  // each stays down
        Keys::Press(key);
        Game::Frame(0.01f);
        EXPECT_FLOAT_EQ(Time::scale, scale) << key;
    }
    // Held keys outlast the loop, and a later frame would still act on them.
    Keys::held.clear();
}

TEST_F(Running, ASavedLayoutFileBringsTheGamesLayoutsInAgain) {
    MakeFrom("t: Object\nhead: Label size=11");
    Label& title = *Make("head").Get<Label>();
    DevTools::WatchLayouts();
    Run(1);
    EXPECT_EQ(title.size, 11);
    string file = LayoutFiles().at(0);
    // The content stays the same; a newer write time alone has to set off the reload. The run
    // before it shows that watching by itself leaves the label at 11.
    std::filesystem::last_write_time(file, std::filesystem::last_write_time(file) + std::chrono::seconds(1));
    Run(1);
    EXPECT_GT(title.size, 11);
}

TEST_F(Playing, CheatsStopAtTheirLimits) {
    // The third press must change nothing: 1501 is the last level, and the total is that level
    // times the number of stat rows.
    for (int level : {1500, 1501, 1501}) {
        Cheats::RankStat();
        EXPECT_EQ(UserData->GetRankTotalStatLevel(), level * int(Chart::RankStat->List().size()));
    }
    for (int press = 0; press < 8; ++press) Cheats::HandleHorseLevelUp();
    EXPECT_EQ(UserData->HorseRank, 4) << "the next needs stats above their cap";
    EXPECT_EQ(UserData->GetHorseStatData(1)->HorseStatLevel, 300);

    Cheats::SetSpeed(3);
    EXPECT_FLOAT_EQ(Time::fixedStep, 0.06f);
    Cheats::SetSpeed(1);

    Cheats::OpenContent();
    EXPECT_EQ(UserData->ClearStage, 400);
    EXPECT_EQ(UserQuest->QuestID, 500);
}

TEST_F(Playing, TheTestScenesPartsWorkByThemselves) {
    DevTools::Install();
    SideScene::Open("TestScene");
    Run(0.1f);
    Vec3 start = Find("walker")->position;
    for (auto key : {"W", "D", "Space"}) Keys::Press(key);
    Run(0.1f);
    Keys::held.clear();
    Run(3.5f);
    EXPECT_EQ(Find("walker")->position.x, start.x);
    EXPECT_GT(Find("walker")->position.y, start.y + 5);
    EXPECT_TRUE(Any(std::array{0, 1}, [](int) {
        Game::Frame(0.01f);
        return Find("striker")->Get<Figure>()->State() == "Attack";
    }));

    Map<string, bool> shown;
    // Eight looks a quarter second apart cover two seconds. Sprite names are the keys, so repeats
    // collapse and three different pictures must remain.
    for (int look = 0; look < 8; ++look, Run(0.25f))
        shown[SideScene::current->object.FindBelow("picture")->Get<Image>()->sprite.name] = true;
    EXPECT_EQ(shown.size(), 3);

    Object& sparks = *KeptRoot().FindBelow("touch-particles");
    for (int touch = 0; touch < 4; ++touch) {
        Vec2 point{400.f + 200 * touch, 500};
        Screen::PointerDown(point);
        Screen::PointerUp(point);
        // Three particles take turns: touches 0 to 3 use children 0, 1, 2 and then 0 again.
        EXPECT_EQ(sparks.Children()[touch % 3]->position.x, Camera::ScreenToWorld(point).x) << touch;
    }

    auto project = Service::Projects().at(0);
    EXPECT_TRUE(Service::Start(project.clientAppId, project.signatureKey).IsSuccess());
    // A wrong key is refused with 401, yet the session started before it stays up.
    EXPECT_EQ(Service::Start(project.clientAppId, "another").status, 401);
    EXPECT_TRUE(Service::IsStarted());

    EnterAgain();
    EXPECT_TRUE(KeptRoot().FindBelow("touch-particles"));
}
