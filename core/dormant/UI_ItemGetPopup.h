#pragma once
#include "core/dormant/UI_ItemGetPopup.layout.h"

// Asks how many of an item. The count stays between 1 and the most; when the most is 0, so is the count.
class UI_ItemGetPopup : public layout::UI_ItemGetPopup {
public:
    Action<int64_t> OnGetCount;

    void SetItemNum(int num);
    void SetMaxCount(int64_t possibleMaxCount);
    void SetNowCount(int64_t nowCount);
    void OnSweepMin() { SetNowCount(1); }
    void OnSweepMinus() { SetNowCount(_nowCount - 1); }
    void OnSweepPlus() { SetNowCount(_nowCount + (_nowCount < _possibleMaxCount)); }
    void OnSweepMax() { SetNowCount(_possibleMaxCount); }
    void OnSweepButton();

private:
    int64_t _nowCount = 1, _possibleMaxCount = std::numeric_limits<int64_t>::max();
};
