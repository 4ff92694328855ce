/*
 * Draws one of the distinct boards, lays out its prizes by PossibleCount and shuffles them.
 */
#include "tables/events/PuzzleEvent.h"

#include "core/util/Chance.h"

namespace BackendData::Chart::PuzzleEvent {

vector<int> Manager::GetGeneratePuzzleBoard() const {
    vector<int> boards;
    for (const Item& item : List())
        if (std::find(boards.begin(), boards.end(), item.PuzzlePanNum) == boards.end())
            boards.push_back(item.PuzzlePanNum);
    if (boards.empty()) return {};

    int board = boards[Random::Range(0, int(boards.size()))];
    vector<int> cells;
    // The clamp turns a negative count into no cells and cuts a huge one to 26, which still fails
    // the size test below.
    for (const Item& item : List())
        if (item.PuzzlePanNum == board)
            cells.insert(cells.end(), std::clamp(item.PossibleCount, 0, cellCount + 1), item.RewardID);
    if (cells.size() != cellCount) return {};
    Extension::Shuffle(cells);
    return cells;
}

}
