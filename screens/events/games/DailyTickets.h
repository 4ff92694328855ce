#pragma once
#include "screens/events/games/DailyTickets.layout.h"

// The tickets of the bingo or the puzzle: those held, and the three that each day of the event gives. A game that is
// left running over its end gets no more of them: the next start would take them away.
class DailyTickets : public layout::DailyTickets {
public:
    Event<> claimed;

    static bool IsDue(int ticketID);
    void Show(int ticketID);
    void Claim();

private:
    int _ticketID = 0;
};
