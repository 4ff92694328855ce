#pragma once
#include "screens/events/parts/RewardTile.layout.h"

// A reward on a track: a day of a calendar, a number of spins or lines. A touch describes it, unless it is due.
// In a layout: card=140 is the width of its picture, named=true writes the item's name below that.
class RewardTile : public layout::RewardTile {
public:
    enum State { Waiting, Next, Due, Taken };
    static State StateOf(bool isTaken, bool isReached) { return isTaken ? Taken : isReached ? Due : Waiting; }

    Event<> take;                        // at a touch, unless it is taken
    string ground = "DailyRewardFrame";  // while it waits

    void Show(string caption, int itemNum, float count, State state);

private:
    void Bind(Binder& bind) override;
    void Clicked() override;

    State _state = Waiting;
};
