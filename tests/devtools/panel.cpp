#include "devtools/panel/Cheats.h"
#include "devtools/panel/DevTools.h"
#include "engine/ui/screen.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "tables/growth/RankStat.h"
#include "tests/app/Started.h"

TEST_F(Playing, TenTapsOnTheFieldWithinOneCheckOpenTheTestPanel) {
    DevTools::Install();
    for (int taps : {9, 9, 10}) {
        EXPECT_FALSE(UI->Top());
        for (Vec2 field{960, 700}; taps > 0; --taps) {
            Screen::PointerDown(field);
            Screen::PointerUp(field);
        }
        for (int frame = 0; frame < 21; ++frame) Game::Frame(0.1f);
    }
    EXPECT_TRUE(UI->Top());
}

TEST_F(Playing, CheatsStopAtTheirLimits) {
    for (int level : {1500, 1501, 1501}) {
        Cheats::RankStat();
        EXPECT_EQ(UserData->GetRankTotalStatLevel(), level * int(Chart::RankStat->List().size()));
    }
    for (int press = 0; press < 8; ++press) Cheats::HandleHorseLevelUp();
    EXPECT_EQ(UserData->HorseRank, 4) << "the next needs stats above their cap";
    EXPECT_EQ(UserData->GetHorseStatData(1)->HorseStatLevel, 300);

    Cheats::OpenContent();
    EXPECT_EQ(UserData->ClearStage, 400);
    EXPECT_EQ(UserQuest->QuestID, 500);
}
