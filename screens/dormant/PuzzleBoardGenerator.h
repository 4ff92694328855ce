#pragma once
#include "core/util/Chance.h"

// For trying out a mix of prizes: lays them on a board, and writes that to the log.
class PuzzleBoardGenerator : public Component {
public:
    struct PuzzleItem {
        int RewardID, PossibleCount;
    };
    static constexpr int BOARD_WIDTH = 5, BOARD_HEIGHT = 5;

    vector<PuzzleItem> puzzleItems;
    vector<int> puzzleList;

    void GeneratePuzzleList();  // keeps the last board when the counts do not fill one
    void PrintPuzzleList() const;
    template <class T> static void ShuffleList(vector<T>& list) { Extension::Shuffle(list); }

private:
    void Started() override;
};
