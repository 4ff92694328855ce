#pragma once
#include "services/Reply.h"

// Stands between the title and the game: locks out who starts again and again, and claims the account for this device.
// All that it knows lies in the account's row, so it holds across restarts and devices.
class AccountGate : public Owner {
public:
    Later<bool> Pass();  // false once the player has confirmed why not

private:
    Later<Reply> ReadRow();
    Later<bool> Write(Json columns);
    Later<bool> Refuse(string warning, bool quits);
};
