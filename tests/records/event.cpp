/*
 * Seasonal events are tested through the one record they share, UserFamiliyEvent: exchange,
 * partner, puzzle, bingo and roulette. SetSeasons writes the table of current seasons,
 * PlayEverything gives the record something to lose, and ChangedSince names the columns that
 * differ from an earlier row. The first tests combine these to show what a load clears when a
 * season has moved on, and what it must leave alone. The later ones follow each event's own
 * payments, with tickets, refusals and rewards already taken.
 */
#include "tables/draws/EventRouletteRandom.h"
#include "tables/events/BingoEvent.h"
#include "tables/events/BlossomEvent.h"
#include "tables/events/BlossomEventMission.h"
#include "tables/events/BlossomEventReward.h"
#include "tables/events/PuzzleEvent.h"
#include "tests/records/Player.h"

namespace {

class Events : public Player {
protected:
    // Each event's season is its own number, but for one that has moved on.
    static void SetSeasons(int movedOn = 0) {
        string rows = "EventNum,EventVer,StartDate,EndDate,ExchangeStartDate,ExchangeEndData";
        // Only the event that moved on differs from its number: SetSeasons(9) gives it season 109
        // and leaves 5, 7, 10 and 11 as they are.
        for (int event : {5, 7, 9, 10, 11})
            rows += Text("\n{0},{1},None,None,None,None", event, event + 100 * (event == movedOn));
        Fill(Chart::BlossomEvent, rows);
    }
    static void PlayEverything() {
        auto& events = *UserFamiliyEvent;
        events.EventItemCount = events.GetBingoRewardCount = events.GetRoulletRewardCount = 1;
        events.ExchangeRewardCount = {{1, 1}};
        events.PartnerSpawnCount = events.TodayRoulletCount = events.AppendRoulletCount = 1;
        events.PuzzleTicketCount = events.BingoTicketCount = 1;
        events.PartnerEventGetRewards = events.PuzzleEventOpenNumRewards = events.BingoEventOpenNumRewards = {1};
        events.EventMissionCounts = {{1, 1}, {2, 1}};
        events.GetMissionRewards = {{1, 1}, {2, 1}};
        // The fields were written directly, so the record has to be told that it changed.
        events.MarkChanged();
    }
    // Each name is followed by a space, hence the trailing one in the expected texts. The order is
    // that of the record's own columns.
    static string ChangedSince(const Json& before) {
        string columns;
        for (auto& [name, value] : UserFamiliyEvent->GetParam().Members())
            if (value.Dump() != before[name].Dump()) columns += name + " ";
        return columns;
    }
};

TEST_F(Events, ALifeStory) {
    LiveThrough({
        [] { UserFamiliyEvent->AddEventMission(101, 10); },
        [] { UserFamiliyEvent->AddEventGetMissionCount(101); },
        [] { UserFamiliyEvent->AddEventItemCount(5000); },
        [] { UserFamiliyEvent->AddEventExchangeGetCount(2, 1); },
        [] { UserFamiliyEvent->AddPartnerSpawnEventCount(100); },
        [] { UserFamiliyEvent->AddPartnerGetReward(1); },
        [] { UserData->AddGood(5015, 2.5f); },
        [] { UserData->RemoveGood(5015, 1); },
        [] { UserFamiliyEvent->OpenPuzzleIndexNumber(24); },
        [] { UserFamiliyEvent->GetPuzzlePan(); },
        [] { UserData->AddGood(5016, 2); },
        [] { UserFamiliyEvent->OpenBingo(4); },
        [] { UserFamiliyEvent->GetBingoReward(3); },
        [] { UserFamiliyEvent->ClearBingo(); },
        [] { UserFamiliyEvent->AddTodayRoulletCount(); },
        [] { UserFamiliyEvent->GetAppendRoulletRewardCount(1); },
        [] { UserFamiliyEvent->RefreshOtherDay(); },
    });
    // Item 5015 is the puzzle ticket and 5016 the bingo ticket: 2.5 - 1 leaves 1.5, and opening a
    // bingo cell takes one of 2.
    EXPECT_EQ(std::tuple(UserFamiliyEvent->PuzzleTicketCount, UserFamiliyEvent->BingoTicketCount), std::tuple(1.5f, 1));
}

TEST_F(Events, TheFirstDaysProgressIsThereAtTheSecondStart) {
    // The seasons must be there before the record is created, so that the new record starts with
    // their numbers. Otherwise the Load below would take the first day's progress for that of an
    // old season.
    SetSeasons();
    CreateGameData();
    EXPECT_EQ(UserFamiliyEvent->StartNew()["PuzzleEventRewards"].size(), 25u);
    PlayEverything();
    Json row = UserFamiliyEvent->GetParam().Set("inDate", "1").Set("updatedAt", "");
    UserFamiliyEvent->Load(row);
    EXPECT_EQ(ChangedSince(row), "");
    EXPECT_FALSE(UserFamiliyEvent->IsChangedData());
    EXPECT_EQ(Heard(), "");
}

TEST_F(Events, ANewSeasonClearsItsOwnEventOnceAndAsksForNoSave) {
    Fill(Chart::BlossomEventMission, "MissionID,EventNum\n1,1\n2,5");
    // The row is saved under the old season and loaded under the new one. Mission counts stay, and
    // so do the other events' columns.
    for (auto [event, cleared] : Cases<int, string>{
             {5, "ExchangeRewardCount GetMissionRewards ExchangeEventNum EventItemCount "},
             {7, "PartnerEventGetRewards PartnerSpawnCount PartnerEventSpawnEventNum "},
             {9, "PuzzleEventRewards PuzzleEventOpenNumRewards PuzzleEventNum PuzzleTicketCount "},
             {10, "BingoEventNum BingoTicketCount GetBingoRewardCount BingoEventOpenNumRewards "},
             {11, "RoulletEventNum AppendRoulletCount GetRoulletRewardCount TodayRoulletCount "},
         }) {
        SCOPED_TRACE(event);
        SetSeasons();
        Restart();
        PlayEverything();
        Save();
        SetSeasons(event);
        Restart();
        EXPECT_EQ(ChangedSince(StoredRow("UserFamilyEvent")), cleared);
        // Mission 1 belongs to event 1, so its claim outlives even the new season of event 5,
        // which drops that of mission 2.
        EXPECT_TRUE(UserFamiliyEvent->IsGetEventMissionReward(1));
        EXPECT_EQ(UserFamiliyEvent->PuzzleEventRewards.size(), 25u);
        // Clearing happens while loading and must not ask for a save. The stored row stays old
        // until the next one, and a restart after that must find nothing more to clear.
        EXPECT_EQ(Heard(), "");
        ExpectToSurviveRestart();
        EXPECT_FALSE(UserFamiliyEvent->IsChangedData());
    }
}

TEST_F(Events, AnOldRowWithoutSeasons) {
    SetSeasons();
    PlayEverything();
    Json row = UserFamiliyEvent->GetParam().Set("inDate", "1").Set("updatedAt", "");
    for (auto season :
         {"ExchangeEventNum", "PartnerEventSpawnEventNum", "PuzzleEventNum", "BingoEventNum", "RoulletEventNum"})
        row.Remove(season);
    auto kept = [&] {
        auto& events = *UserFamiliyEvent;
        events.Load(row);
        return IDs{events.EventItemCount, int(events.PartnerSpawnCount), int(events.PuzzleTicketCount),
                   int(events.BingoTicketCount), events.AppendRoulletCount};
    };
    // A row without ExchangeEventNum is taken as season 5 and keeps its items. The other four have
    // no such number to fall back on and are cleared.
    EXPECT_EQ(kept(), (IDs{1, 0, 0, 0, 0})) << "its exchange is that of season 5";
    // With no rows there is no current season to compare with, so nothing is cleared.
    Fill(Chart::BlossomEvent, "EventNum");
    EXPECT_EQ(kept(), (IDs{1, 1, 1, 1, 1})) << "events without a row";
}

TEST_F(Events, ABoardThatCannotBeDrawnLeavesNoOldOneBehind) {
    // The prizes fill 24 cells and the board has 25. The draw fails, and the board he has stays as
    // it was.
    Fill(Chart::PuzzleEvent, "RewardID,PossibleCount\n1,24");
    EXPECT_FALSE(UserFamiliyEvent->GetPuzzlePan());
    EXPECT_EQ(UserFamiliyEvent->PuzzleEventRewards.size(), 25u);
    // A new season clears the old board, and the table still cannot fill another, so an empty one
    // is saved.
    SetSeasons();
    Restart();
    Save();
    EXPECT_EQ(StoredRow("UserFamilyEvent")["PuzzleEventRewards"].Dump(), "[]");
}

TEST_F(Events, ANewDayClearsOnlyMissionsAndTodaysSpins) {
    PlayEverything();
    Json before = UserFamiliyEvent->GetParam();
    UserFamiliyEvent->RefreshOtherDay();
    EXPECT_EQ(ChangedSince(before), "EventMissionCounts GetMissionRewards TodayRoulletCount ");
}

TEST_F(Events, AMissionPaysItsFirstRewardAndSaves) {
    Fill(Chart::BlossomEventMission,
         "MissionID,RewardItem\n"
         R"(1,"[{""Type"":""Item"",""Id"":5002,""Count"":50},{""Type"":""Item"",""Id"":5001,""Count"":1}]")");
    Hear("One", UserFamiliyEvent->OnChangeMission);
    Hear("Count", UserFamiliyEvent->OnChangeMissionCount);
    Hear("All", UserFamiliyEvent->OnChangeAllMission);
    UserFamiliyEvent->AddEventMission(1, 3);
    EXPECT_EQ(Heard(), "Count, One 1");
    // Of the mission's two rewards only the first is paid, and the record is saved after it. An
    // unknown mission pays and saves nothing, though both events are still raised.
    UserFamiliyEvent->AddEventGetMissionCount(1);
    EXPECT_EQ(Heard(), R"(GetRewardItem {"5002":50.0} 1, UpdateAllGameData, Count, All)");
    UserFamiliyEvent->AddEventGetMissionCount(77);
    EXPECT_EQ(Heard(), "Count, All");
}

TEST_F(Events, AnExchangeIsNeverFree) {
    Fill(Chart::BlossomEventReward, "RewardID,RewardItemNum,RewardItemCount,NeedItemCount\n1,5002,10,4");
    Rewards::Grant(5033, 11);
    // He has 11 items and each exchange costs 4: three would cost 12, and 4 * 2^30 wraps to 0 in
    // 32 bits. Zero, a negative count and an unknown reward are refused as well, and no event is
    // raised.
    for (auto [rewardID, count] : Cases<int, int>{{1, 0}, {1, -1}, {77, 1}, {1, 3}, {1, 1 << 30}})
        UserFamiliyEvent->AddEventExchangeGetCount(rewardID, count);
    EXPECT_EQ(Heard(), "");
    // The notice needs a moment of running before its text can be read. It says that the goods for
    // the exchange do not suffice.
    Run(0.5f);
    EXPECT_EQ(TextOf("alarmText"), "교환에 필요한 재화가 부족합니다.");

    Hear("Exchanged", UserFamiliyEvent->OnChangeEventExchange);
    UserFamiliyEvent->AddEventExchangeGetCount(1, 2);
    EXPECT_EQ(Heard(), R"(GetRewardItem {"5002":20.0} 1, Exchanged)");
    EXPECT_EQ(UserFamiliyEvent->EventItemCount, 3);
    EXPECT_EQ(Write(UserFamiliyEvent->ExchangeRewardCount).Dump(), R"({"1":2})");
}

TEST_F(Events, ThePuzzleHidesItsBestPrize) {
    Fill(Chart::PuzzleEvent, "RewardID,PossibleCount,TopReward\n1,24,False\n2,1,True");
    // This short board has a prize without a row, 77, and leaves the other cells without one. Such
    // cells, and even cell -1, open once like the rest and hold reward 0. The best prize counts as
    // found when cell 2 is opened.
    UserFamiliyEvent->PuzzleEventRewards = {1, 77, 2};
    for (auto [cell, rewardID, opens, isFound] : Cases<int, int, bool, bool>{{0, 1, true, false},
                                                                             {0, 1, false, false},
                                                                             {1, 77, true, false},
                                                                             {3, 0, true, false},
                                                                             {-1, 0, true, false},
                                                                             {2, 2, true, true}}) {
        EXPECT_EQ(UserFamiliyEvent->GetPuzzleIndex(cell), rewardID);
        EXPECT_EQ(UserFamiliyEvent->OpenPuzzleIndexNumber(cell), opens) << cell;
        EXPECT_EQ(UserFamiliyEvent->IsGetBestPuzzleReward(), isFound) << cell;
    }
    // A new board closes all cells, and it alone asks for a save; opening them did not.
    EXPECT_TRUE(UserFamiliyEvent->GetPuzzlePan());
    EXPECT_FALSE(UserFamiliyEvent->IsOpenPuzzleIndex(0));
    EXPECT_EQ(Heard(), "UpdateAllGameData");
}

TEST_F(Events, TheBingoTakesWholeTicketsAndPaysEachLineOnce) {
    Fill(Chart::BingoEvent, "RewardID,RewardItemNum,RewardCount\n1,5002,1\n2,5002,10\n3,5002,100");
    auto& events = *UserFamiliyEvent;
    // Half a ticket opens nothing and is kept. With 1.5 the cell opens and 0.5 is left; another
    // ticket makes 1.5 again, but an open cell takes nothing.
    for (auto [tickets, cell, opens, left] :
         Cases<float, int, bool, float>{{0.5f, 4, false, 0.5f}, {1, 4, true, 0.5f}, {1, 4, false, 1.5f}}) {
        events.AddBingoTicket(tickets);
        EXPECT_EQ(events.OpenBingo(cell), opens);
        EXPECT_EQ(events.BingoTicketCount, left);
    }
    for (auto [lines, diamonds, openCells] :
         Cases<int, int, size_t>{{2, 10, 1}, {2, 10, 1}, {1, 10, 1}, {4, 10, 1}, {3, 110, 0}, {1, 111, 0}}) {
        events.GetBingoReward(lines);
        events.ClearBingo();
        EXPECT_EQ(UserData->Jewel, diamonds) << lines;
        EXPECT_EQ(events.BingoEventOpenNumRewards.size(), openCells) << lines;
    }
}

TEST_F(Events, TheRoulettesThirdRewardStartsItOver) {
    Fill(Chart::EventRouletteRandom, "RouletteNum,ItemNum,RewardCount,NeedCount\n101,5002,1,2\n103,5002,10,3");
    auto& events = *UserFamiliyEvent;
    // Reward 1 is row 101 and needs two spins, so the first try fails. Reward 2 has no row and
    // changes nothing. The third pays 10 and sets both the spins and the rewards taken to 0, while
    // the day's count goes on to 4.
    for (auto [num, diamonds, spins, taken] :
         Cases<int, int, int, int>{{1, 0, 1, 0}, {1, 1, 2, 1}, {2, 1, 3, 1}, {3, 11, 0, 0}}) {
        events.AddTodayRoulletCount();
        events.GetRoulletAppendReward(num);
        EXPECT_EQ(std::tuple(UserData->Jewel, events.AppendRoulletCount, events.GetRoulletRewardCount),
                  std::tuple(diamonds, spins, taken));
    }
    EXPECT_EQ(events.TodayRoulletCount, 4);
}

}
