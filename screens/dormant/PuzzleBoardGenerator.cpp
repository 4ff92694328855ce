/*
 * Builds a shuffled board of reward IDs from the wanted counts when it starts, and logs it.
 */
#include "screens/dormant/PuzzleBoardGenerator.h"

COMPONENT(PuzzleBoardGenerator);

void PuzzleBoardGenerator::Started() {
    GeneratePuzzleList();
    PrintPuzzleList();
}

void PuzzleBoardGenerator::GeneratePuzzleList() {
    constexpr int cellCount = BOARD_WIDTH * BOARD_HEIGHT;
    vector<int> cells;
    // Negative counts add nothing. The cap of 26 on a board of 25 keeps a huge count small, yet
    // still fails the size check.
    for (auto& item : puzzleItems)
        cells.insert(cells.end(), std::clamp(item.PossibleCount, 0, cellCount + 1), item.RewardID);
    if (cells.size() != cellCount) return LogError("아이템 총 개수가 퍼즐판 크기와 맞지 않습니다.");
    ShuffleList(cells);
    puzzleList = std::move(cells);
}

void PuzzleBoardGenerator::PrintPuzzleList() const {
    string line = "Generated Puzzle List: ";
    for (int rewardID : puzzleList) line += Text("{0} ", rewardID);
    Log(line);
}
