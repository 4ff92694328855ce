#pragma once
#include "screens/events/games/DailyTickets.layout.h"

// The tickets of the bingo or the puzzle: those held, and the three that each day gives.
class DailyTickets : public layout::DailyTickets {
public:
    Event<> claimed;

    void Show(int ticketID);
    void Claim();

private:
    int _ticketID = 0;
};
