#pragma once
#include "screens/events/parts/RewardTile.layout.h"

// A reward on a track: a day of a calendar, a number of spins or lines.
// In a layout: card=140 is the width of its picture.
class RewardTile : public layout::RewardTile {
public:
    enum State { Waiting, Locked, Next, Due, Taken };
    static State StateOf(bool isTaken, bool isReached, State otherwise = Waiting) {
        return isTaken ? Taken : isReached ? Due : otherwise;
    }

    Event<> take;                        // at a touch
    bool describes = false;              // a touch opens the item's information instead
    bool hasDot = false;                 // while it is due
    string ground = "DailyRewardFrame";  // while it waits

    void Show(string caption, int itemNum, float count, State state);
    void SetCountText(string count);  // in place of the one that Show writes

protected:
    void Bind(Binder& bind) override;

private:
    void Clicked() override;
};
