#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::PuzzleEvent {

ROW(Item,
    int RewardID;
    int RewardItemNum;
    float RewardCount;
    int PossibleCount;  // cells that hold it
    int PuzzlePanNum;  // its board
    bool TopReward;
);

// The prizes hidden in the puzzle boards.
class Manager : public Base::Table<Item, &Item::RewardID> {
public:
    static constexpr int cellCount = 25;

    // The RewardID of each cell; empty when the drawn board does not add up.
    vector<int> GetGeneratePuzzleBoard() const;
};

}
namespace Chart {
inline Ref<BackendData::Chart::PuzzleEvent::Manager> PuzzleEvent;
}
