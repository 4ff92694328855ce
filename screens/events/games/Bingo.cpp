/*
 * Holds the rules of the bingo board over the opened cells, tickets and taken rewards kept in
 * UserFamiliyEvent. Lines are not stored but counted from the open cells on each call, so they
 * cannot drift from the board. Opening, claiming and resetting each check these counts before they
 * change the record.
 */
#include "screens/events/games/Bingo.h"

#include "core/ui/AlarmManager.h"
#include "records/event/UserFamiliyEvent.h"
#include "screens/events/games/DailyTickets.h"

namespace Bingo {

// The page places its line marks by these indexes, so the order must stay the same in both.
constexpr std::array<int, 4> lines[LineCount] = {{1, 2, 3, 4},   {5, 6, 7, 8},   {9, 10, 11, 12}, {13, 14, 15, 16},
                                                 {1, 5, 9, 13},  {2, 6, 10, 14}, {3, 7, 11, 15},  {4, 8, 12, 16},
                                                 {1, 6, 11, 16}, {4, 7, 10, 13}};

static int Claimed() { return UserFamiliyEvent->GetBingoRewardCount; }

static bool Fail(string_view why, AnnounceType kind = AnnounceType::Normal) {
    Announce(why, kind);
    return false;
}

bool IsOpen(int cell) { return Holds(UserFamiliyEvent->BingoEventOpenNumRewards, cell); }
bool IsComplete(int line) { return All(lines[line], IsOpen); }
int GetBingoCount() {
    return int(std::ranges::count_if(lines, [](auto& line) { return All(line, IsOpen); }));
}

int OpenCell() {
    if (UserFamiliyEvent->BingoTicketCount < 1) return Fail("빙고 이용권이 부족합니다.");
    if (GetBingoCount() >= LinesToWin) return Fail("3줄 빙고를 모두 완성하였습니다.", AnnounceType::Reward);
    vector<int> closed;
    for (int cell = 1; cell <= CellCount; ++cell)
        if (!IsOpen(cell)) closed.push_back(cell);
    // There is at least one closed cell here: a full board has ten lines, and the check above
    // stops at three.
    int cell = closed[Random::Range(0, int(closed.size()))];
    UserFamiliyEvent->OpenBingo(cell);
    return cell;
}

// With no reward taken, asking for 3 is refused with a word about 2. Lines not yet complete are
// refused silently.
bool Claim(int lines) {
    if (lines > Claimed() + 1) return Fail(Text("{0}줄 보상을 먼저 수령해야합니다.", lines - 1));
    return GetBingoCount() >= lines && UserFamiliyEvent->GetBingoReward(lines);
}

bool Reset() {
    if (GetBingoCount() < LinesToWin) return Fail("3줄 이상 빙고를 완성해야 가능합니다.");
    if (Claimed() < LinesToWin) return Fail("모든 빙고 보상을 수령 후 초기화하세요.");
    UserFamiliyEvent->ClearBingo();
    return true;
}

bool HasWork() {
    // Capped because a board can hold more lines than there are rewards: with 4 lines and 3
    // rewards taken, nothing is left to do.
    return DailyTickets::IsDue(Goods::BingoTicket) || UserFamiliyEvent->BingoTicketCount >= 1 ||
           std::min(GetBingoCount(), LinesToWin) > Claimed();
}

}
