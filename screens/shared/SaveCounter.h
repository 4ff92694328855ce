#pragma once
#include "server/BackendManager.h"

// Small steps are saved in batches.
class SaveCounter {
public:
    int every;  // steps; 0: only when it is told to

    explicit SaveCounter(int every = 0) : every(every) {}
    Later<Reply> Save() {
        _unsaved = 0;
        return Backend->UpdateAllGameData();
    }
    void Count(int steps = 1) {
        _unsaved += steps;
        if (every && _unsaved >= every) Save();
    }
    int Unsaved() const { return _unsaved; }

private:
    int _unsaved = 0;
};
