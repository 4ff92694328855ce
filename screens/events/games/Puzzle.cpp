/*
 * Spends puzzle tickets on prizes or on a new board. Each action checks for a ticket first, and
 * logs the tickets left after the payment.
 */
#include "screens/events/games/Puzzle.h"

#include "records/event/UserFamiliyEvent.h"
#include "screens/events/Events.h"
#include "screens/events/games/DailyTickets.h"
#include "server/BackendManager.h"
#include "tables/events/PuzzleEvent.h"

namespace Puzzle {

constexpr int LogDays = 5;

bool HasTicket() { return UserFamiliyEvent->PuzzleTicketCount >= 1; }

bool Uncover(int cell) {
    auto prize = Chart::PuzzleEvent->GetItem(UserFamiliyEvent->GetPuzzleIndex(cell));
    // The order matters: OpenPuzzleIndexNumber changes the board, so it is tried last, when a
    // ticket and a prize are known to exist. If it refuses, no ticket has been taken yet.
    if (!HasTicket() || !prize || !UserFamiliyEvent->OpenPuzzleIndexNumber(cell)) return false;
    UserFamiliyEvent->RemovePuzzleTicket(1);
    Backend->InsertLog(LogType::GetItem,
                       Json::Record({{"GetItemByPuzzle", cell}, {"PuzzleTicket", UserFamiliyEvent->PuzzleTicketCount}}),
                       LogDays);
    Events::Pay({{prize->RewardItemNum, prize->RewardCount}});
    return true;
}

bool Reset() {
    if (!HasTicket()) return false;
    // The ticket goes first, for the new board is saved at once.
    UserFamiliyEvent->RemovePuzzleTicket(1);
    // Without a new board the ticket taken above is put back.
    if (!UserFamiliyEvent->GetPuzzlePan()) {
        UserFamiliyEvent->AddPuzzleTicket(1);
        return false;
    }
    Backend->InsertLog(LogType::GetItem, Json::Record({{"RefreshPuzzle", UserFamiliyEvent->PuzzleTicketCount}}),
                       LogDays);
    return true;
}

bool HasWork() { return DailyTickets::IsDue(Goods::PuzzleTicket) || HasTicket(); }

}
