#pragma once

// A board of 4 x 4 cells, numbered from 1 row by row. A ticket opens one by lot; three lines end the board.
// What is refused says why. The page saves, and shows the result when the service has answered.
namespace Bingo {

constexpr int CellCount = 16, LineCount = 10, LinesToWin = 3;

bool IsOpen(int cell);
bool IsComplete(int line);  // from 0: the rows, the columns, the falling and the rising diagonal
int GetBingoCount();

int OpenCell();         // its number, or 0
bool Claim(int lines);  // the rewards go in their order
bool Reset();
bool HasWork();  // a ticket to take or to spend, or a reward

}
