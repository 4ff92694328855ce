#include "screens/events/games/DailyTickets.h"

#include "core/ui/widgets/UI_AlarmPoint.h"
#include "records/Goods.h"
#include "records/reward/UserReward.h"
#include "screens/events/Events.h"
#include "screens/shared/GoodChip.h"

COMPONENT(DailyTickets);

constexpr float TicketsADay = 3;

void DailyTickets::Show(int ticketID) {
    _ticketID = ticketID;
    bool isDue =
        ticketID == Goods::BingoTicket ? UserReward->IsGetBingoTicketReward() : UserReward->IsGetPuzzleTicketReward();
    _purse->SetGood(ticketID);
    ticketButton->text = Text("{0}개 받기", TicketsADay);
    ticketButton->isOff = !isDue;
    _dot->OnOffPointImage(isDue);
    _stateText->text = isDue ? "보상 수령 가능" : Events::TimeToMidnight() + "후 수령 가능";
}

void DailyTickets::Claim() {
    if (!(_ticketID == Goods::BingoTicket ? UserReward->GetBingoReward() : UserReward->GetPuzzleReward())) return;
    Events::Pay({{_ticketID, TicketsADay}});
    claimed();
}
