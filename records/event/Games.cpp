/*
 * Runs the puzzle, the bingo and the roulette on the row of UserFamiliyEvent. Tickets for the
 * puzzle and the bingo pass through one pair of helpers that take the balance by reference. Each
 * game keeps what was opened or counted beside what was paid, and a round starts afresh once its
 * last reward is taken or a new board is drawn.
 */
#include "records/Goods.h"
#include "records/Rewards.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/profile/UserData.h"
#include "tables/draws/EventRouletteRandom.h"
#include "tables/events/BingoEvent.h"
#include "tables/events/PuzzleEvent.h"

namespace BackendData::GameData {

constexpr int LastBingoReward = 3, LastRoulletReward = 3;

// Listeners are told even when the count adds nothing.
void UserFamiliyEvent::AddTickets(int itemID, float& tickets, float count) {
    if (count > 0) {
        MarkChanged();
        Gain(tickets, count);
    }
    ::UserData->HandleGoodChange(itemID, tickets);
    Goods::OnChange(itemID);
}

void UserFamiliyEvent::RemoveTickets(int itemID, float& tickets, float count) {
    // Written as a negation so that NaN is turned away too.
    if (!(count > 0)) return;
    MarkChanged();
    // Stops at 0: taking 5 from 2 leaves 0 and reports nothing, so the balance is checked
    // beforehand, as OpenBingo does.
    tickets = std::max(0.f, tickets - count);
    Goods::OnChange(itemID);
}

// The old board goes only once a new one exists. The record is not marked here: GetPuzzlePan does
// so through UpdateData, FollowSeasons through EnterSeason.
bool UserFamiliyEvent::DrawPuzzle() {
    vector<int> board = Chart::PuzzleEvent->GetGeneratePuzzleBoard();
    if (board.empty()) return false;
    PuzzleEventRewards = std::move(board);
    PuzzleEventOpenNumRewards.clear();
    return true;
}

bool UserFamiliyEvent::GetPuzzlePan() {
    if (!DrawPuzzle()) return false;
    UpdateData();
    return true;
}

bool UserFamiliyEvent::IsGetBestPuzzleReward() const {
    return Any(PuzzleEventOpenNumRewards, [this](int cell) {
        auto row = Chart::PuzzleEvent->GetItem(GetPuzzleIndex(cell));
        return row && row->TopReward;
    });
}

bool UserFamiliyEvent::OpenBingo(int cell) {
    // The ticket test must stay first, because AddOnce already opens the cell. A cell opened
    // before costs no ticket.
    if (BingoTicketCount < 1 || !AddOnce(BingoEventOpenNumRewards, cell)) return false;
    RemoveBingoTicket(1);
    return true;
}

bool UserFamiliyEvent::GetBingoReward(int lines) {
    auto row = Chart::BingoEvent->GetItem(lines);
    // Payments only go up: after 2 lines, 1 is refused and 3 is paid. Going straight to 3 gives up
    // the rewards for 1 and 2.
    if (!row || GetBingoRewardCount >= lines) return false;
    MarkChanged();
    GetBingoRewardCount = lines;
    Rewards::Give({{row->RewardItemNum, row->RewardCount}}, true);
    return true;
}

void UserFamiliyEvent::ClearBingo() {
    MarkChanged();
    if (GetBingoRewardCount < LastBingoReward) return;
    BingoEventOpenNumRewards.clear();
    GetBingoRewardCount = 0;
}

// One count is for the day; the other runs on across days until the last extra reward.
void UserFamiliyEvent::AddTodayRoulletCount() {
    MarkChanged();
    Gain(TodayRoulletCount, 1);
    Gain(AppendRoulletCount, 1);
}

bool UserFamiliyEvent::GetRoulletAppendReward(int num) {
    auto row = Chart::EventRouletteRandom->GetAppendRewardItem(num);
    // Spins are compared, not spent, so the same spins count towards all the extra rewards of a
    // round.
    if (!row || AppendRoulletCount < row->NeedCount) return false;
    GetAppendRoulletRewardCount(num);
    Rewards::Give({{row->ItemNum, row->RewardCount}}, true);
    return true;
}

void UserFamiliyEvent::GetAppendRoulletRewardCount(int num) {
    MarkChanged();
    // Taking reward 3 starts a new round from 0; the day's count stays.
    if (num >= LastRoulletReward) AppendRoulletCount = GetRoulletRewardCount = 0;
    else ++GetRoulletRewardCount;
}

}
