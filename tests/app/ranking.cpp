#include "records/profile/UserData.h"
#include "server/BackendManager.h"
#include "social/rank/Rank.h"
#include "social/rank/UI_RankingPopup.h"
#include "tests/app/Started.h"

class Ranking : public Playing {
protected:
    Ranking() { UserData->ClearStage = 20; }
    static Ref<UI_RankingPopup> Open() {
        auto popup = UI->ShowPopupUI<UI_RankingPopup>();
        popup->SetRankMenuType(Define::RankType::DG02);
        Run(0.5f);
        return popup;
    }
    static string First() { return Find("_rank01")->FindBelow("nameText")->Get<Label>()->text; }
};

TEST_F(Ranking, RowsThatNameWhatDoesNotExistAreStillListed) {
    std::pair<string_view, string_view> cheats[] = {
        {"관우", "-1|99|-7|2147483647|77|9999|99|99"}, {"장비", "5|1|1"}, {"조운", ""}};
    for (auto [name, extraData] : cheats) {
        Json columns = Json::Record({{"DG02_LEVEL", 1e30}, {"extraData", extraData}});
        string row = Knobs::As(name, Service::Insert("UserData", columns)).body["inDate"].Text();
        ASSERT_TRUE(Knobs::As(name, Service::UploadScore("dg02-day", "UserData", row, columns)).IsSuccess());
    }
    EXPECT_GT(Open()->scroller->Count(), 3);
    EXPECT_EQ(First(), "관우");
}

TEST_F(Ranking, AFailureIsToldAndOnlyASuccessIsKept) {
    Knobs::Fail("TopRanks", 500, "broken", Knobs::always);
    auto popup = Open();
    EXPECT_EQ(popup->_emptyText->text, "랭킹을 불러오지 못했습니다.");
    Knobs::Answer("TopRanks", {}, 0);
    sent.Clear();
    for (int look = 0; look < 2; ++look) {
        popup->SetRankMenuType(Define::RankType::DG02);
        Run(0.5f);
        EXPECT_HAS(First(), "붉은노을 (");
    }
    EXPECT_EQ(sent["TopRanks"].size(), 1);
    Rank->GetForceRank();
    Run(0.5f);
    EXPECT_EQ(sent["TopRanks"].size(), 1 + Rank->List().size());
}

TEST_F(Ranking, TheOwnRowShowsWhatWasUploadedAndALookUploadsNothing) {
    UserData->ClearStage = 539;
    int level = UserData->Level;
    Backend->UpdateUserRankScore(Define::RankType::Stage);
    Run(1);
    EXPECT_HAS(Rank->GetStageRank()->rank, "2");
    UserData->SetLevel(77);
    sent.Clear();
    auto popup = Open();
    auto shownLevel = [] { return Find("rankMyItemUI")->FindBelow("levelTextText")->Get<Label>()->text; };
    EXPECT_EQ(shownLevel(), "LV.77");
    popup->SetRankMenuType(Define::RankType::Stage);
    Run(0.5f);
    EXPECT_EQ(shownLevel(), Text("LV.{0}", level));
    EXPECT_FALSE(sent.Contains("UploadScore"));
}

TEST_F(Ranking, ATableOfAnUnknownKindIsNamed) {
    Json row = Service::RankTables().Blocking().Rows()[0].Copy().Set("uuid", "x").Set("rankType", "team");
    EXPECT_EQ(ErrorOf([&] { BackendData::Rank::RankTableItem table(row); }), "[x] - 지정되지 않은 RankType 입니다.");
}
