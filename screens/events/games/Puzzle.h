#pragma once

// A board of covered prizes. A ticket uncovers one, or replaces the board. Both save, and take nothing when refused.
namespace Puzzle {

bool HasTicket();
bool Uncover(int cell);
bool Reset();
bool HasWork();  // a ticket to take or to spend

}
