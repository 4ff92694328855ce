#pragma once
#include "screens/shared/RouletteWheel.layout.h"

// A wheel of ten prizes. It only shows a draw: pay the prize before it turns, so that nothing can come between.
class RouletteWheel : public layout::RouletteWheel {
public:
    static constexpr int FieldCount = 10;

    void SetPrizes(const auto& rows) {  // of a roulette's table
        _fields.Clear();
        for (auto& row : rows)
            if (row.RouletteNum <= FieldCount) AddPrize(row.RouletteNum, row.ItemNum, row.RewardCount);
    }
    Routine Spin(int rouletteNum, bool isSkipped) { return _turning = Turn(rouletteNum, isSkipped); }
    bool IsSpinning() const { return _turning.IsRunning(); }

private:
    void AddPrize(int rouletteNum, int itemNum, float count);
    Routine Turn(int rouletteNum, bool isSkipped);

    Routine _turning;
};
