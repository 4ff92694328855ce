/*
 * Ties each timed event's progress to the season it was made in. FollowSeasons runs for new and
 * loaded records alike, and EnterSeason compares the stored season with the event table. Only
 * where they differ is that event's part cleared, so one event's change leaves the others alone.
 */
#include "records/event/UserFamiliyEvent.h"

#include "records/Notices.h"
#include "records/reward/UserReward.h"
#include "tables/events/BlossomEvent.h"
#include "tables/events/BlossomEventMission.h"
#include "tables/events/PuzzleEvent.h"

namespace BackendData::GameData {

void UserFamiliyEvent::InitializeData() {
    // The base call comes first and sets LastInitTime.
    EventProgress::InitializeData();
    FollowSeasons();
}

void UserFamiliyEvent::Loaded() {
    FollowSeasons();
    CheckRows(Chart::BlossomEventMission, EventMissionCounts);
    for (int rewardID : PuzzleEventRewards) CheckRow(Chart::PuzzleEvent, rewardID);
}

// False when the progress is of this season already. An event without a row keeps what it has.
bool UserFamiliyEvent::EnterSeason(int& season, int eventNum) {
    // The season is a reference into the row. A stored -1 against EventVer 3 becomes 3 and returns
    // true, so the caller clears; at the next start 3 equals 3 and nothing is lost.
    auto event = CheckRow(Chart::BlossomEvent, eventNum);
    if (!event || season == event->EventVer) return false;
    MarkChanged();
    season = event->EventVer;
    return true;
}

// This asks for no save: one during loading would stamp the account before its time away is measured.
void UserFamiliyEvent::FollowSeasons() {
    if (EnterSeason(PartnerEventSpawnEventNum, PartnerSpawnEvent)) {
        PartnerSpawnCount = 0;
        PartnerEventGetRewards.clear();
    }
    // Kept aside because EnterSeason overwrites it, and renewing the passes needs both seasons.
    int lastSeason = ExchangeEventNum;
    if (EnterSeason(ExchangeEventNum, ExchangeEvent)) {
        EventItemCount = 0;
        ExchangeRewardCount.Clear();
        for (int missionID : Chart::BlossomEventMission->GetItemList(ExchangeEvent))
            if (EventMissionCounts.Contains(missionID)) GetMissionRewards[missionID] = 0;
        ::UserReward->RenewTimedPasses(lastSeason, ExchangeEventNum);
    }
    if (EnterSeason(PuzzleEventNum, PuzzleEvent)) {
        PuzzleTicketCount = 0;
        PuzzleEventRewards.clear();
        PuzzleEventOpenNumRewards.clear();
        // If no board can be drawn it stays empty, and GetPuzzleIndex answers 0 for its cells.
        DrawPuzzle();
    }
    if (EnterSeason(BingoEventNum, BingoEvent)) {
        BingoTicketCount = 0;
        GetBingoRewardCount = 0;
        BingoEventOpenNumRewards.clear();
    }
    if (EnterSeason(RoulletEventNum, RoulletEvent)) AppendRoulletCount = GetRoulletRewardCount = TodayRoulletCount = 0;
}

void UserFamiliyEvent::RefreshOtherDay() {
    EventProgress::RefreshOtherDay();
    // Only the day's spins end here; AppendRoulletCount carries over.
    TodayRoulletCount = 0;
}

}
