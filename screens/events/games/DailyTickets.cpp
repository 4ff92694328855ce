/*
 * Shows and pays the daily tickets of the game whose ticket ID Show was given. IsDue joins two
 * conditions, that the game's event is running and that UserReward still has the tickets to give.
 * Any ID other than the bingo ticket is handled as the puzzle's.
 */
#include "screens/events/games/DailyTickets.h"

#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/TimeText.h"
#include "records/Goods.h"
#include "records/reward/UserReward.h"
#include "screens/events/Events.h"
#include "screens/shared/GoodChip.h"
#include "tables/events/BlossomEvent.h"

COMPONENT(DailyTickets);

constexpr float TicketsADay = 3;

static bool IsRunning(int ticketID) {
    return Chart::BlossomEvent->IsEventOkTime(ticketID == Goods::BingoTicket ? Events::Bingo : Events::Puzzle);
}

bool DailyTickets::IsDue(int ticketID) {
    return IsRunning(ticketID) && (ticketID == Goods::BingoTicket ? UserReward->IsGetBingoTicketReward()
                                                                  : UserReward->IsGetPuzzleTicketReward());
}

void DailyTickets::Show(int ticketID) {
    _ticketID = ticketID;
    bool isDue = IsDue(ticketID);
    _purse->SetGood(ticketID);
    ticketButton->text = Text("{0}개 받기", TicketsADay);
    ticketButton->isOff = !isDue;
    _dot->OnOffPointImage(isDue);
    _stateText->text = isDue                 ? "보상 수령 가능"
                       : IsRunning(ticketID) ? Util::TimeToMidnight() + "후 수령 가능"
                                             : Events::SeasonOverText();
}

void DailyTickets::Claim() {
    // Asked again, because the event may have ended since Show drew the button.
    if (!IsDue(_ticketID)) return;
    if (_ticketID == Goods::BingoTicket) UserReward->GetBingoReward();
    else UserReward->GetPuzzleReward();
    Events::Pay({{_ticketID, TicketsADay}});
    // Raised last, so that listeners hear of it only after the tickets have been handed to
    // Events::Pay.
    claimed();
}
